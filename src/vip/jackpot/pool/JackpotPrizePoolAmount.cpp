/*
 * Copies the pool from the shared activity store into properties for the template, at creation, on
 * enabling, on a pushed figure and on a change of login. Until isSeen_ is true, a Refresh with a
 * positive pool also starts a wait for the figure to be in sight. Nothing here sets isSeen_ back.
 */
#include "vip/jackpot/pool/JackpotPrizePoolAmount.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "ui/text/Money.h"

namespace {

// How long the figure must be in sight before its reels spin: a page shows for a moment before its first
// popup covers it.
constexpr int kGlanceMilliseconds = 300;

}  // namespace

REGISTER_COMPONENT(JackpotPrizePoolAmount);

QString JackpotPrizePoolAmount::FormatAmount(const Decimal& amount) {
  return LobbyGameListData::Instance().MoneyPattern().Format(amount.Round(2, Rounding::AwayFromZero),
                                                             QStringLiteral("N0"));
}

void JackpotPrizePoolAmount::OnCreate() {
  Listen(ActivityData::Instance().JackpotPoolChange, [this] { Refresh(); });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] { Refresh(); });
  Refresh();
}

void JackpotPrizePoolAmount::Refresh() {
  const Decimal pool = ActivityData::Instance().JackpotPool();
  // Set before figure_, so that the template knows whether to roll by the time the new figure
  // arrives.
  rolls_.Set(IsInSight(*Object()));
  sign_.Set(Money::Sign());
  figure_.Set(pool > 0 ? FormatAmount(pool) : QString());
  if (pool <= 0 || isSeen_.Get()) return;
  // The first frame in sight ends the watch and starts the timer. If the figure is out of sight
  // when the timer ends, Refresh begins the wait again.
  firstSight_.Start(Object(), [this](double) {
    firstSight_.Stop();
    sightLasts_ = Clock::Instance().After(kGlanceMilliseconds,
                                          [this] { IsInSight(*Object()) ? isSeen_.Set(true) : Refresh(); });
  });
}
