/*
 * Holds the tiers of a loss compensation in two lists, one paid against a deposit and one free,
 * and apart from them the tier in force. Both lists use the same unit type, so the list in which a
 * unit stands decides how its flags are read. LossCovers.h and Participation.h embed the result.
 */
#pragma once

// The tiers of the daily loss compensation.

#include "core/common/Ref.h"

// A unit does not say to which list it belongs, yet ReceiveBonus depends on it: true closes a free
// tier but opens a deposit tier. Code that is handed a single unit must also be told its kind.
struct EffectiveRechargeBonusResultUnit {
  QString ActivityResultRecordId;  // what a claim sends
  Decimal RechargeAmount;
  Decimal Bonus;
  Decimal Ratio;
  bool Recommended = false;
  bool ReceiveBonus = false;  // a free tier: was received; a deposit tier: can be claimed now
  bool DepositProcessing = false;
  Decimal Audit;
  Decimal Multiplier;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("activityResultRecordId", &EffectiveRechargeBonusResultUnit::ActivityResultRecordId),
        Field("rechargeAmount", &EffectiveRechargeBonusResultUnit::RechargeAmount),
        Field("bonus", &EffectiveRechargeBonusResultUnit::Bonus),
        Field("ratio", &EffectiveRechargeBonusResultUnit::Ratio),
        Field("recommended", &EffectiveRechargeBonusResultUnit::Recommended),
        Field("receiveBonus", &EffectiveRechargeBonusResultUnit::ReceiveBonus),
        Field("depositProcessing", &EffectiveRechargeBonusResultUnit::DepositProcessing),
        Field("audit", &EffectiveRechargeBonusResultUnit::Audit),
        Field("multiplier", &EffectiveRechargeBonusResultUnit::Multiplier));
  }
};

struct EffectiveRechargeBonusResult {
  std::vector<EffectiveRechargeBonusResultUnit> RechargeBonusList;  // paid against a deposit
  std::vector<EffectiveRechargeBonusResultUnit> FreeBonusList;
  // An object of its own, not a position in one of the lists, and it does not tell from which list
  // it comes.
  Ref<EffectiveRechargeBonusResultUnit> EffectiveRechargeBonusVo;  // the tier in force

  static constexpr auto Fields() {
    return std::tuple(
        Field("rechargeBonusList", &EffectiveRechargeBonusResult::RechargeBonusList),
        Field("freeBonusList", &EffectiveRechargeBonusResult::FreeBonusList),
        Field("effectiveRechargeBonusVo", &EffectiveRechargeBonusResult::EffectiveRechargeBonusVo));
  }
};
