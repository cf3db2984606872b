#pragma once

// What inviting friends has earned so far. A part that the site doesn't offer is missing.

#include "core/common/Ref.h"

struct RecommendParticipationResultRegisterBonus {
  Decimal Bonus;
  Decimal TotalBonus;
  int32_t TotalPlayerNum = 0;

  static constexpr auto Fields() {
    return std::tuple(
        Field("bonus", &RecommendParticipationResultRegisterBonus::Bonus, NullSkipped),
        Field("totalBonus", &RecommendParticipationResultRegisterBonus::TotalBonus, NullSkipped),
        Field("totalPlayerNum", &RecommendParticipationResultRegisterBonus::TotalPlayerNum, NullSkipped));
  }
};

struct RecommendParticipationResultBetBonus {
  Decimal BonusNum;  // what a friend must bet
  Decimal Bonus;
  Decimal TotalBonus;
  int32_t TotalPlayerNum = 0;

  static constexpr auto Fields() {
    return std::tuple(
        Field("bonusNum", &RecommendParticipationResultBetBonus::BonusNum, NullSkipped),
        Field("bonus", &RecommendParticipationResultBetBonus::Bonus, NullSkipped),
        Field("totalBonus", &RecommendParticipationResultBetBonus::TotalBonus, NullSkipped),
        Field("totalPlayerNum", &RecommendParticipationResultBetBonus::TotalPlayerNum, NullSkipped));
  }
};

struct RecommendParticipationResultRechargeBonus {
  Decimal RechargeNum;  // what a friend must deposit
  Decimal RechargeBonus;
  Decimal TotalBonus;
  int32_t TotalPlayerNum = 0;

  static constexpr auto Fields() {
    return std::tuple(
        Field("rechargeNum", &RecommendParticipationResultRechargeBonus::RechargeNum, NullSkipped),
        Field("rechargeBonus", &RecommendParticipationResultRechargeBonus::RechargeBonus, NullSkipped),
        Field("totalBonus", &RecommendParticipationResultRechargeBonus::TotalBonus, NullSkipped),
        Field("totalPlayerNum", &RecommendParticipationResultRechargeBonus::TotalPlayerNum, NullSkipped));
  }
};

struct RecommendParticipationResultExtraBonus {
  int32_t ExtNum = 0;  // friends
  Decimal Bonus;
  bool ExtBonusRecharge = false;
  bool ExtBonusBet = false;

  static constexpr auto Fields() {
    return std::tuple(
        Field("extNum", &RecommendParticipationResultExtraBonus::ExtNum, NullSkipped),
        Field("bonus", &RecommendParticipationResultExtraBonus::Bonus, NullSkipped),
        Field("extBonusRecharge", &RecommendParticipationResultExtraBonus::ExtBonusRecharge, NullSkipped),
        Field("extBonusBet", &RecommendParticipationResultExtraBonus::ExtBonusBet, NullSkipped));
  }
};

struct RecommendParticipationResult {
  Ref<RecommendParticipationResultRegisterBonus> RegisterBonus;
  Ref<RecommendParticipationResultBetBonus> BetBonus;
  Ref<RecommendParticipationResultRechargeBonus> RechargeBonus;
  Ref<RecommendParticipationResultExtraBonus> ExtraBonus;

  static constexpr auto Fields() {
    return std::tuple(Field("registerBonus", &RecommendParticipationResult::RegisterBonus),
                      Field("betBonus", &RecommendParticipationResult::BetBonus),
                      Field("rechargeBonus", &RecommendParticipationResult::RechargeBonus),
                      Field("extraBonus", &RecommendParticipationResult::ExtraBonus));
  }
};
