#pragma once

// What an activity pays, and where it goes.

#include "core/common/Decimal.h"
#include "core/json/EnumTexts.h"

enum class ActivityBonusSendWayEnum { Freeze, Withdraw, None };
template <>
inline constexpr auto EnumTexts<ActivityBonusSendWayEnum> =
    std::to_array<EnumText<ActivityBonusSendWayEnum>>({
        {ActivityBonusSendWayEnum::Freeze, "freeze"},
        {ActivityBonusSendWayEnum::Withdraw, "withdraw"},
        {ActivityBonusSendWayEnum::None, "None"},
    });

enum class RouletteBonusItemType {
  Null,
  FixedBrl,
  RandomBrl,
  RandomJackpot,
  Coupon,
  Custom,
  VIPWheel,
  Other,
  FixedLive,
};

// One line of a reward popup.
struct ActivityBonusData {
  RouletteBonusItemType BonusItemType = RouletteBonusItemType::Null;
  Decimal BonusNumber{};
};
