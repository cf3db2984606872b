#pragma once

#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/UserNotices.h"
#include "kit/AfterUnknown.h"
#include "localization/MessageLibrary.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"

// Reads how many coins the player has left after a write. It waits first, because right after the write the
// server may still tell the old figure. Null when he has been logged out meanwhile.
inline Task<Ref<AmountInfo>> CoinsLeft(PlayerSession::Owner player) {
  co_await Delay(kBookingMilliseconds);
  DropKeptBalances();
  const auto amounts = co_await DataOrLog("the coins left", AccountService::GetAmountInfo());
  co_return player.Now() == PlayerSession::Presence::Here ? amounts : nullptr;
}

// Whether an unanswered spending went through: then the player has fewer coins than before. If not, he is
// told, unless he has been logged out, and where his coins can't be read `close` runs.
template <class T, class Close>
Task<bool> HasSpent(PlayerSession::Owner player, Answer<T> answer, Decimal coinsBefore, Close close) {
  if (answer.IsUnknown()) {
    const auto amounts = co_await FiguresAfterUnknown([&] { return CoinsLeft(player); }, close);
    if (amounts && amounts->UsableCurrency < coinsBefore) co_return true;
    if (player.Now() != PlayerSession::Presence::Here) co_return false;
  }
  UserNotices::ToastNoAnswer(answer.WasNeverSent, MessageLibrary::GetTextString("JackpotOutcomeUnknown"));
  co_return false;
}
