#pragma once

// What several kinds of activity share: a tier, and the bets that unlock a bonus.

#include "core/json/Json.h"
#include "services/Timestamps.h"

struct AwardConfigData {
  Decimal Bonus;   // a ratio or an amount, by the kind of activity
  Decimal Amount;  // from which the tier holds
  Decimal MinBet;
  Decimal MaxBonus;

  static constexpr auto Fields() {
    return std::tuple(Field("bonus", &AwardConfigData::Bonus, NullSkipped),
                      Field("amount", &AwardConfigData::Amount, NullSkipped),
                      Field("minBet", &AwardConfigData::MinBet, NullSkipped),
                      Field("maxBonus", &AwardConfigData::MaxBonus, NullSkipped));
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
    return std::tuple(Field("type", &EffectiveProgressData::Type),
                      Field("expiredTime", &EffectiveProgressData::ExpiredTimeTicks, NullSkipped),
                      Field("bonusAmount", &EffectiveProgressData::BonusAmount, NullSkipped),
                      Field("effectiveNeed", &EffectiveProgressData::EffectiveNeed, NullSkipped),
                      Field("effectiveNow", &EffectiveProgressData::EffectiveNow, NullSkipped),
                      Field("effectiveEnough", &EffectiveProgressData::EffectiveEnough, NullSkipped));
  }
};
