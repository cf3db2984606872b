#pragma once

// What several kinds of activity share: a tier, and the bets that unlock a bonus.

#include "core/json/Json.h"
#include "services/Timestamps.h"

struct AwardConfigData {
  Decimal Bonus;   // a ratio or an amount, by the kind of activity
  Decimal Amount;  // the amount from which the tier holds
  Decimal MinBet;
  Decimal MaxBonus;

  static constexpr auto Fields() {
    return AllSkipNull(Field("bonus", &AwardConfigData::Bonus), Field("amount", &AwardConfigData::Amount),
                       Field("minBet", &AwardConfigData::MinBet),
                       Field("maxBonus", &AwardConfigData::MaxBonus));
  }
};

struct EffectiveProgressData {
  QString Type;  // such as "three_recharge_first"
  int64_t ExpiredTimeTicks = 0;
  Decimal BonusAmount;
  Decimal EffectiveNeed;  // valid bets
  Decimal EffectiveNow;
  bool EffectiveEnough = false;

  SiteTime ExpiredTime() const { return SiteTimeOrMinimum(ExpiredTimeTicks); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("type", &EffectiveProgressData::Type),
                           Field("expiredTime", &EffectiveProgressData::ExpiredTimeTicks),
                           Field("bonusAmount", &EffectiveProgressData::BonusAmount),
                           Field("effectiveNeed", &EffectiveProgressData::EffectiveNeed),
                           Field("effectiveNow", &EffectiveProgressData::EffectiveNow),
                           Field("effectiveEnough", &EffectiveProgressData::EffectiveEnough));
  }
};
