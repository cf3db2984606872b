/*
 * Models the earnings from invited friends as four independent parts: registration, betting,
 * depositing and an extra. RecommendParticipationResult holds each part through its own Ref, so
 * one can be absent without affecting the others, and a reader has to check each before use. The
 * first three parts carry running totals beside the single bonus; the extra has only its terms.
 */
#pragma once

// What inviting friends has earned so far. A part that the site doesn't offer is missing.

#include "core/common/Ref.h"

struct RecommendParticipationResultRegisterBonus {
  Decimal Bonus;
  Decimal TotalBonus;
  int32_t TotalPlayerNum = 0;

  static constexpr auto Fields() {
    return AllSkipNull(Field("bonus", &RecommendParticipationResultRegisterBonus::Bonus),
                       Field("totalBonus", &RecommendParticipationResultRegisterBonus::TotalBonus),
                       Field("totalPlayerNum", &RecommendParticipationResultRegisterBonus::TotalPlayerNum));
  }
};

struct RecommendParticipationResultBetBonus {
  // Despite the name this is a threshold and not a count of bonuses; the reward itself is in
  // Bonus.
  Decimal BonusNum;  // what a friend must bet
  Decimal Bonus;
  Decimal TotalBonus;
  int32_t TotalPlayerNum = 0;

  static constexpr auto Fields() {
    return AllSkipNull(Field("bonusNum", &RecommendParticipationResultBetBonus::BonusNum),
                       Field("bonus", &RecommendParticipationResultBetBonus::Bonus),
                       Field("totalBonus", &RecommendParticipationResultBetBonus::TotalBonus),
                       Field("totalPlayerNum", &RecommendParticipationResultBetBonus::TotalPlayerNum));
  }
};

// Plays the same role for deposits as the bet part does for bets, but its reward member is called
// RechargeBonus instead of Bonus.
struct RecommendParticipationResultRechargeBonus {
  Decimal RechargeNum;  // what a friend must deposit
  Decimal RechargeBonus;
  Decimal TotalBonus;
  int32_t TotalPlayerNum = 0;

  // The key "rechargeBonus" occurs at two levels: here it is an amount, while in
  // RecommendParticipationResult it is the object that contains this amount.
  static constexpr auto Fields() {
    return AllSkipNull(Field("rechargeNum", &RecommendParticipationResultRechargeBonus::RechargeNum),
                       Field("rechargeBonus", &RecommendParticipationResultRechargeBonus::RechargeBonus),
                       Field("totalBonus", &RecommendParticipationResultRechargeBonus::TotalBonus),
                       Field("totalPlayerNum", &RecommendParticipationResultRechargeBonus::TotalPlayerNum));
  }
};

// Unlike the other parts, the reward here is tied to a number of friends, and two flags stand
// beside it for depositing and betting.
struct RecommendParticipationResultExtraBonus {
  int32_t ExtNum = 0;  // friends
  Decimal Bonus;
  bool ExtBonusRecharge = false;
  bool ExtBonusBet = false;

  static constexpr auto Fields() {
    return AllSkipNull(Field("extNum", &RecommendParticipationResultExtraBonus::ExtNum),
                       Field("bonus", &RecommendParticipationResultExtraBonus::Bonus),
                       Field("extBonusRecharge", &RecommendParticipationResultExtraBonus::ExtBonusRecharge),
                       Field("extBonusBet", &RecommendParticipationResultExtraBonus::ExtBonusBet));
  }
};

struct RecommendParticipationResult {
  Ref<RecommendParticipationResultRegisterBonus> RegisterBonus;
  Ref<RecommendParticipationResultBetBonus> BetBonus;
  Ref<RecommendParticipationResultRechargeBonus> RechargeBonus;
  Ref<RecommendParticipationResultExtraBonus> ExtraBonus;

  // No part asks for nulls to be skipped, unlike the fields inside the parts; a missing part is
  // expressed by its Ref.
  static constexpr auto Fields() {
    return std::tuple(Field("registerBonus", &RecommendParticipationResult::RegisterBonus),
                      Field("betBonus", &RecommendParticipationResult::BetBonus),
                      Field("rechargeBonus", &RecommendParticipationResult::RechargeBonus),
                      Field("extraBonus", &RecommendParticipationResult::ExtraBonus));
  }
};
