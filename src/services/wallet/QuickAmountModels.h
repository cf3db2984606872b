/*
 * Describes which bonus belongs to which channel and amount. A QuickAmountPromosModel asks about
 * one channel, and the QuickAmountBonus that answers holds one QuickAmountBonusData per amount.
 * That record carries both a plain bonus and rebate figures, and ShownBonus() chooses between them
 * by ActivityType, so callers should go through it and not read BonusAmount directly.
 * PayAccountMaxBonuData and RechargePromos give the coarser view, by channel only.
 */
#pragma once

// The bonuses that channels and amounts promise, for deposits and withdrawals alike.

#include "core/json/Json.h"
#include "services/rewards/ActivityType.h"

enum class QuickAmountTimesType { none, onlyOnce, oncePerDay };
// Maps the enumerators to the server's texts. The texts are fixed by the server, so a new
// enumerator needs its own row.
template <>
inline constexpr auto EnumTexts<QuickAmountTimesType> = std::to_array<EnumText<QuickAmountTimesType>>({
    {QuickAmountTimesType::none, ""},
    {QuickAmountTimesType::onlyOnce, "10"},
    {QuickAmountTimesType::oncePerDay, "01"},
});
// The fallback matches the initial value of QuickAmountBonusData::TimesType, so both lead to the
// same state.
template <>
inline constexpr QuickAmountTimesType EnumFallback<QuickAmountTimesType> = QuickAmountTimesType::none;

enum class RebateBonusTypeType { Fixed, Rate };
template <>
inline constexpr auto EnumTexts<RebateBonusTypeType> = std::to_array<EnumText<RebateBonusTypeType>>({
    {RebateBonusTypeType::Fixed, "fixed"},
    {RebateBonusTypeType::Rate, "rate"},
});
// Fixed is also where PerRebateBonusType starts, so the fallback and an untouched record agree.
template <>
inline constexpr RebateBonusTypeType EnumFallback<RebateBonusTypeType> = RebateBonusTypeType::Fixed;

struct QuickAmountPromosModel {
  QString RechargeType;  // the channel's code
  // Optional, so that naming no amounts stays distinct from sending an empty list.
  std::optional<std::vector<Decimal>> QuickAmounts;

  static constexpr auto Fields() {
    using Self = QuickAmountPromosModel;
    return std::tuple(Field("rechargeType", &Self::RechargeType),
                      Field("quickAmounts", &Self::QuickAmounts, NullSkipped));
  }
};

struct QuickAmountBonusData {
  Decimal Amount;
  QString ActivityName;
  ::ActivityType ActivityType = ::ActivityType::None;
  // Counts for activities other than the two rebate types; for those ShownBonus() takes
  // PerRebateBonusAmount.
  Decimal BonusAmount;
  QuickAmountTimesType TimesType = QuickAmountTimesType::none;
  QString ActivityId;
  QString ActivityImage;
  RebateBonusTypeType PerRebateBonusType = RebateBonusTypeType::Fixed;
  Decimal PerRebateBonusAmount;
  // Zero or less means that no rate was given, and RebateRate() then works it out. A rebate of 5 %
  // is 5 here, but 105 in PayAccountMaxBonuData::MaxBonus.
  Decimal PerRebateBonusRate;  // in percent

  // The bonus that the amount's button promises.
  Decimal ShownBonus() const;
  // The rebate in percent, worked out from the amounts where the server names none.
  Decimal RebateRate() const;

  static constexpr auto Fields() {
    using Self = QuickAmountBonusData;
    // NumbersSkipNull covers the number fields; activityType is an enum and so carries its own
    // NullSkipped.
    return NumbersSkipNull(
        Field("amount", &Self::Amount), Field("activityName", &Self::ActivityName),
        Field("activityType", &Self::ActivityType, NullSkipped), Field("bonusAmount", &Self::BonusAmount),
        Field("timesType", &Self::TimesType), Field("activityId", &Self::ActivityId),
        Field("activityImage", &Self::ActivityImage), Field("perRebateBonusType", &Self::PerRebateBonusType),
        Field("perRebateBonusAmount", &Self::PerRebateBonusAmount),
        Field("perRebateBonusRate", &Self::PerRebateBonusRate));
  }
};

struct QuickAmountBonus {
  QString RechargeType;
  std::vector<QuickAmountBonusData> AmountBonusList;

  static constexpr auto Fields() {
    using Self = QuickAmountBonus;
    return std::tuple(Field("rechargeType", &Self::RechargeType),
                      Field("amountBonuses", &Self::AmountBonusList));
  }
};

// The largest bonus of one channel.
struct PayAccountMaxBonuData {
  QString PayAccountName;
  QString PayChannelCode;
  Decimal MaxBonus;  // in percent with the amount itself: 105 adds 5 %

  static constexpr auto Fields() {
    using Self = PayAccountMaxBonuData;
    return std::tuple(Field("payAccountName", &Self::PayAccountName),
                      Field("payChannelCode", &Self::PayChannelCode),
                      Field("maxBonus", &Self::MaxBonus, NullSkipped));
  }
};

// The channels that take part in deposit promotions.
struct RechargePromos {
  // Kept beside the list and not merged into it, so a reader has to look at both.
  bool AllRechargeType = false;
  QStringList RechargeTypes;

  static constexpr auto Fields() {
    using Self = RechargePromos;
    return std::tuple(Field("allRechargeType", &Self::AllRechargeType, NullSkipped),
                      Field("rechargeTypes", &Self::RechargeTypes));
  }
};
