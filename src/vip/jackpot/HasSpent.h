#pragma once

#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/UserNotices.h"
#include "kit/AfterUnknown.h"
#include "localization/MessageLibrary.h"
#include "services/account/AccountService.h"

// Reads how many coins the player has left after a write. It waits first, because right after the write the
// server may still tell the old figure.
inline Task<Ref<AmountInfo>> CoinsLeft() {
  co_await Delay(kBookingMilliseconds);
  DropKeptBalances();
  co_return co_await DataOrLog("the coins left", AccountService::GetAmountInfo());
}

// Whether an unanswered spending went through: then the player has fewer coins than before. If not, he is
// told, and where his coins can't be read `close` runs.
template <class T, class Close>
Task<bool> HasSpent(Answer<T> answer, Decimal coinsBefore, Close close) {
  if (answer.IsUnknown()) {
    const auto amounts = co_await FiguresAfterUnknown(CoinsLeft, close);
    if (amounts && amounts->UsableCurrency < coinsBefore) co_return true;
  }
  UserNotices::ToastNoAnswer(answer.WasNeverSent, MessageLibrary::GetTextString("JackpotOutcomeUnknown"));
  co_return false;
}
