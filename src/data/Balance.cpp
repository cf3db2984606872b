#include "data/Balance.h"

#include "data/PlayerInformation.h"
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
