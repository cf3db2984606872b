#pragma once

// What an activity pays, and where it goes.

#include "core/json/Json.h"
#include "core/numbers/Decimal.h"

enum class ActivityBonusSendWayEnum { Freeze, Withdraw, None };
template <>
inline constexpr auto EnumTexts<ActivityBonusSendWayEnum> =
    std::to_array<EnumText<ActivityBonusSendWayEnum>>({
        {ActivityBonusSendWayEnum::Freeze, "freeze"},
        {ActivityBonusSendWayEnum::Withdraw, "withdraw"},
        {ActivityBonusSendWayEnum::None, "None"},
    });
template <>
inline constexpr auto EnumFallback<ActivityBonusSendWayEnum> = ActivityBonusSendWayEnum::None;

// Which reward popup to show.
enum class PopupType { UNAUDITED, LIVE_COINS, WITHDRAWN_BONUS, AUDIT_FREE_BONUS };
template <>
inline constexpr auto EnumTexts<PopupType> = std::to_array<EnumText<PopupType>>({
    {PopupType::UNAUDITED},
    {PopupType::LIVE_COINS},
    {PopupType::WITHDRAWN_BONUS},
    {PopupType::AUDIT_FREE_BONUS},
});
template <>
inline constexpr auto EnumFallback<PopupType> = PopupType::UNAUDITED;

enum class ReceiveStatus { UnReceived, Received, NoData };
template <>
inline constexpr auto EnumTexts<ReceiveStatus> = std::to_array<EnumText<ReceiveStatus>>({
    {ReceiveStatus::UnReceived, "00"},
    {ReceiveStatus::Received, "01"},
    {ReceiveStatus::NoData, "99"},
});
template <>
inline constexpr auto EnumFallback<ReceiveStatus> = ReceiveStatus::NoData;

// The reply to a claim.
struct ActivityReceiveRewardData {
  std::optional<bool> IsReceiveStatus;  // whether the reward was paid; not every server says it
  ::PopupType PopupType = ::PopupType::UNAUDITED;
  // How a frozen reward can be unlocked.
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;

  // `ifUnsaid` is the answer where the flag is missing.
  bool IsPaid(bool ifUnsaid) const { return IsReceiveStatus.value_or(ifUnsaid); }

  static constexpr auto Fields() {
    using R = ActivityReceiveRewardData;
    return AllSkipNull(Field("receiveStatus", &R::IsReceiveStatus), Field("popupType", &R::PopupType),
                       Field("recommendCoinRedeem", &R::IsUseRecommendCoinRedeem),
                       Field("betPointRedeem", &R::IsUseBetPointRedeem));
  }
};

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
template <>
inline constexpr auto EnumTexts<RouletteBonusItemType> = std::to_array<EnumText<RouletteBonusItemType>>({
    {RouletteBonusItemType::Null, "thank"},
    {RouletteBonusItemType::FixedBrl, "fixedBrl"},
    {RouletteBonusItemType::RandomBrl, "randomBrl"},
    {RouletteBonusItemType::RandomJackpot, "randomJackpot"},
    {RouletteBonusItemType::Coupon, "coupon"},
    {RouletteBonusItemType::Custom, "custom"},
    {RouletteBonusItemType::VIPWheel, "vip_wheel"},
    {RouletteBonusItemType::Other, "other"},
    {RouletteBonusItemType::FixedLive, "fixedLive"},
});
template <>
inline constexpr auto EnumFallback<RouletteBonusItemType> = RouletteBonusItemType::Null;

// Whether such a prize is shown as a plain number and not as a sum of money.
constexpr bool IsCounted(RouletteBonusItemType kind) {
  switch (kind) {
    case RouletteBonusItemType::RandomJackpot:
    case RouletteBonusItemType::VIPWheel:
    case RouletteBonusItemType::FixedLive:
      return true;
    case RouletteBonusItemType::Null:
    case RouletteBonusItemType::FixedBrl:
    case RouletteBonusItemType::RandomBrl:
    case RouletteBonusItemType::Coupon:
    case RouletteBonusItemType::Custom:
    case RouletteBonusItemType::Other:
      return false;
  }
}

// One line of a reward popup.
struct ActivityBonusData {
  RouletteBonusItemType BonusItemType = RouletteBonusItemType::Null;
  Decimal BonusNumber;
  QString BonusName;
  // The name of one of the client's own pictures, which is shown in place of the server's.
  QString BonusArt;
  QString IconPath;
  QString ApiTypeName;   // a coupon's kind of games
  Decimal CanDrawCount;  // draws left after one that won nothing
  // Where a sum of money lies once it was paid. RewardPlace fills in both. A frozen sum lies in the bonus
  // wallet, any other in the balance, where it may ask for turnover before a withdrawal.
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::None;
  Decimal Audit;
  // True of a sum that the site has booked as a deposit. Spare bet points may pay its turnover at once, and
  // the bonus wallet then has no card for it.
  bool IsDeposit = false;

  bool IsMoney() const {
    return BonusItemType == RouletteBonusItemType::FixedBrl ||
           BonusItemType == RouletteBonusItemType::RandomBrl;
  }
  bool IsFrozen() const { return IsMoney() && BonusSendWay == ActivityBonusSendWayEnum::Freeze; }
};
