/*
 * Reads the player's money and brings it up to date after it has moved. A refresh drops the cached
 * replies, fetches the profile and plans a second look, since the first may still bring old
 * figures. The timers are static, so all callers share them.
 */
#include "data/Balance.h"

#include "data/DataOrLog.h"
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

Task<Ref<AvailableBalanceResult>> ReadBalance() {
  const auto amounts = co_await DataOrLog("GetAvailableBalance", AccountService::GetAmountInfo());
  co_return amounts ? amounts->AvailableBalanceResult : nullptr;
}

Task<> RefreshBalance() {
  LookForLateFigures();
  DropKeptBalances();
  return PlayerInformation::Instance().RefreshPlayerInfoData();
}

void LookForLateFigures() {
  static ClockTimer onceMore;
  // The ticket is taken now and not when the timer fires, so that a look planned for one player
  // does nothing for the next.
  onceMore = Clock::Instance().After(kBookingMilliseconds, [session = PlayerSession::Ticket()] {
    if (!session.IsCurrent()) return;
    // The first refresh may have put the old figures back into the cache.
    DropKeptBalances();
    Forget("the second look", PlayerInformation::Instance().RefreshPlayerInfoData());
    RefreshReddots();
  });
}

void RefreshAfterOffer() {
  const auto refresh = [] { Forget("the refresh after an offer", RefreshBalance()); };
  // Offers that end together share these timers, and so one refresh.
  static ClockTimer soon, aMinuteLater;
  soon = Clock::Instance().After(2000, refresh);
  aMinuteLater = Clock::Instance().After(60'000, refresh);
}
