#include "data/Balance.h"

#include "data/PlayerInformation.h"
#include "engine/Clock.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"

void DropKeptBalances() {
  ServiceCaches::Drop({AccountService::PlayerInfoCacheKey, AccountService::AmountInfoCacheKey});
}

Event<>& BalanceInDoubt() {
  static Event<> event;
  return event;
}

Event<>& ReferralRateChange() {
  static Event<> event;
  return event;
}

Task<> RefreshBalance() {
  DropKeptBalances();
  return PlayerInformation::Instance().RefreshPlayerInfoData();
}

void RefreshAfterOffer() {
  const auto refresh = [] { Forget("the refresh after an offer", RefreshBalance()); };
  // What ends together asks once.
  static ClockTimer soon, aMinuteLater;
  soon = Clock::Instance().After(2000, refresh);
  aMinuteLater = Clock::Instance().After(60'000, refresh);
}
