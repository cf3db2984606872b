#pragma once

#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "engine/Attempt.h"
#include "services/account/AccountService.h"

// Whether an unanswered spending went through: then the player has fewer coins than before.
template <class T>
Task<bool> HasSpent(Answer<T> answer, Decimal coinsBefore) {
  if (!answer.IsUnknown()) co_return false;
  DropKeptBalances();
  const auto amounts = co_await DataOrLog("the coins left", Quietly(AccountService::GetAmountInfo));
  co_return amounts && amounts->UsableCurrency < coinsBefore;
}
