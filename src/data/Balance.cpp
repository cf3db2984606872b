#include "data/Balance.h"

#include "data/DataOrLog.h"
#include "data/PlayerInformation.h"
#include "engine/Clock.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"

namespace {

// So long a movement of money may take to be in the server's figures after the news of it.
constexpr int kBookingMilliseconds = 3000;

// Absent if it couldn't be had: the screens then wait for the second look.
std::optional<Decimal> lastRead;

Task<> LookOnceMore() {
  const PlayerSession::Ticket session;
  const auto before = lastRead;
  DropKeptBalances();
  const auto balance = co_await ReadBalance();
  if (balance && balance->Balance != before && session.IsCurrent())
    co_await PlayerInformation::Instance().RefreshPlayerInfoData();
}

}  // namespace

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
  const PlayerSession::Ticket session;
  const auto amounts = co_await DataOrLog("GetAvailableBalance", AccountService::GetAmountInfo());
  const auto balance = amounts ? amounts->AvailableBalanceResult : nullptr;
  if (session.IsCurrent()) lastRead = balance ? std::optional(balance->Balance) : std::nullopt;
  co_return balance;
}

Task<> RefreshBalance() {
  LookForLateFigures();
  DropKeptBalances();
  return PlayerInformation::Instance().RefreshPlayerInfoData();
}

void LookForLateFigures() {
  static ClockTimer onceMore;
  onceMore = Clock::Instance().After(kBookingMilliseconds, [session = PlayerSession::Ticket()] {
    if (session.IsCurrent() && PlayerInformation::Instance().IsLogin())
      Forget("the second look at the balance", LookOnceMore());
  });
}

void RefreshAfterOffer() {
  const auto refresh = [] { Forget("the refresh after an offer", RefreshBalance()); };
  // What ends together asks once.
  static ClockTimer soon, aMinuteLater;
  soon = Clock::Instance().After(2000, refresh);
  aMinuteLater = Clock::Instance().After(60'000, refresh);
}
