/*
 * Describes the sign-in calendar and the calls that read and claim it. SignProcessData is the
 * state to start from: its SignVersion and the Day of a list entry are what the claims take. A
 * daily or a cumulative reward goes through GetSignRewardAsync, told apart by SignType; a missed
 * day goes through ReSignCheckAsync and ReSignAsync. Both claims answer with SignRewardData. The
 * Fields tables tie members to JSON keys, so a member may be renamed but a key may not.
 */
#pragma once

// The daily sign-in: a reward for each day of a cycle, and a second row for numbers of signed days.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

// Tells which row a claim is for, and with it how its day is meant: a day of the cycle for
// DAILY_SIGN, a number of signed days for CUMULATE_SIGN.
enum class SignType { DAILY_SIGN, CUMULATE_SIGN };
template <>
inline constexpr auto EnumTexts<SignType> = std::to_array<EnumText<SignType>>({
    {SignType::DAILY_SIGN},
    {SignType::CUMULATE_SIGN},
});
template <>
inline constexpr SignType EnumFallback<SignType> = SignType::DAILY_SIGN;

// UN_SIGN is not open yet, RE_SIGN was missed, and Audit counts as CAN_SIGN.
enum class SignStatus { UN_SIGN, FINISHED_SIGN, RE_SIGN, CAN_SIGN, Audit };
// The entries have no text of their own, unlike those of VIPRewardType, so treat the enumerator
// names, mixed-case Audit included, as part of the server's format.
template <>
inline constexpr auto EnumTexts<SignStatus> = std::to_array<EnumText<SignStatus>>({
    {SignStatus::UN_SIGN},
    {SignStatus::FINISHED_SIGN},
    {SignStatus::RE_SIGN},
    {SignStatus::CAN_SIGN},
    {SignStatus::Audit},
});
template <>
inline constexpr SignStatus EnumFallback<SignStatus> = SignStatus::UN_SIGN;

// What it takes to sign a missed day; with FALSE it can't be done.
enum class ReSignWayType { DEPOSIT_RESIGN, BET_RESIGN, PLATFORM_COIN_RESIGN, FALSE = 99 };
template <>
inline constexpr auto EnumTexts<ReSignWayType> = std::to_array<EnumText<ReSignWayType>>({
    {ReSignWayType::DEPOSIT_RESIGN},
    {ReSignWayType::BET_RESIGN},
    {ReSignWayType::PLATFORM_COIN_RESIGN},
    {ReSignWayType::FALSE},
});
template <>
inline constexpr ReSignWayType EnumFallback<ReSignWayType> = ReSignWayType::FALSE;

// One entry of either row: the same record serves SignDayList and CumulateSignDayList, so what Day
// means depends on the list it sits in. In the cumulative list a Day of 7 stands for seven signed
// days, not for the seventh day of the cycle.
struct SignDayData {
  int32_t Day = 0;  // in the cumulative list, the signed days needed
  SignStatus Status{};
  Decimal RewardAmount;
  QString IconPath;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("day", &SignDayData::Day), Field("signStatus", &SignDayData::Status),
                           Field("rewardAmount", &SignDayData::RewardAmount),
                           Field("iconPath", &SignDayData::IconPath));
  }
};

struct SignProcessData {
  QString ActivityName;
  QString ActivityDescription;
  QString SignVersion;  // names the cycle in every claim
  QString CurrentVipLevel;
  Decimal VIPBonus;
  // Starts as DEPOSIT_RESIGN, the enumerator numbered 0, and not as the fallback FALSE, so the
  // initial value doesn't mean that signing a missed day is impossible.
  ReSignWayType ReSignWay{};
  Decimal ReSignAmount;
  Decimal CurrentCumulateSignDay;
  std::vector<SignDayData> SignDayList;
  std::vector<SignDayData> CumulateSignDayList;
  Decimal Audit;
  Decimal CurrentDepositAmount;
  Decimal NeedDepositAmount;
  Decimal VurrentEffectiveAmount;  // bets toward the condition
  Decimal NeedEffectiveAmount;
  bool ShowAgainSwitch = false;
  ActivityBonusSendWayEnum BonusSendWay{};
  Decimal CurrentDay;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("activityName", &SignProcessData::ActivityName),
                           Field("activityDescription", &SignProcessData::ActivityDescription),
                           Field("signVersion", &SignProcessData::SignVersion),
                           Field("currentVipLevel", &SignProcessData::CurrentVipLevel),
                           Field("vipBonus", &SignProcessData::VIPBonus),
                           Field("reSignWay", &SignProcessData::ReSignWay, NullSkipped),
                           Field("reSignAmount", &SignProcessData::ReSignAmount),
                           Field("currentCumulateSignDay", &SignProcessData::CurrentCumulateSignDay),
                           Field("signDayList", &SignProcessData::SignDayList),
                           Field("cumulateSignDayList", &SignProcessData::CumulateSignDayList),
                           Field("audit", &SignProcessData::Audit),
                           Field("currentDepositAmount", &SignProcessData::CurrentDepositAmount),
                           Field("needDepositAmount", &SignProcessData::NeedDepositAmount),
                           Field("currentEffectiveAmount", &SignProcessData::VurrentEffectiveAmount),
                           Field("needEffectiveAmount", &SignProcessData::NeedEffectiveAmount),
                           Field("showAgainSwitch", &SignProcessData::ShowAgainSwitch),
                           Field("bonusSendWay", &SignProcessData::BonusSendWay, NullSkipped),
                           Field("currentDay", &SignProcessData::CurrentDay));
  }
};

// One condition for signing a missed day. DifferenceAmount is read from the reply and not worked
// out here from TargetAmount.
struct ReSignInfoData {
  ReSignWayType ReSignWay{};
  Decimal TargetAmount;
  Decimal DifferenceAmount;  // what is still missing

  static constexpr auto Fields() {
    return AllSkipNull(Field("reSignWay", &ReSignInfoData::ReSignWay),
                       Field("targetAmount", &ReSignInfoData::TargetAmount),
                       Field("differenceAmount", &ReSignInfoData::DifferenceAmount));
  }
};

// IsAvailable starts as false, so a reply that leaves it unset counts as not available.
// ReSignInfos tells the conditions with their amounts.
struct ReSignCheckData {
  bool IsAvailable = false;
  std::vector<ReSignInfoData> ReSignInfos;

  static constexpr auto Fields() {
    return std::tuple(Field("isAvailable", &ReSignCheckData::IsAvailable, NullSkipped),
                      Field("reSignInfo", &ReSignCheckData::ReSignInfos));
  }
};

struct SignRewardData {
  std::optional<bool> Status;  // whether the reward was paid; not every server says it
  Decimal RewardAmount;
  bool ReceiveStatus = false;
  PopupType Type{};
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;

  // The caller chooses what a missing status means: with Status unset, IsPaid(true) is true and
  // IsPaid(false) is false, while a Status of false gives false for both.
  bool IsPaid(bool ifUnsaid) const { return Status.value_or(ifUnsaid); }

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("status", &SignRewardData::Status), Field("rewardAmount", &SignRewardData::RewardAmount),
        Field("receiveStatus", &SignRewardData::ReceiveStatus), Field("popupType", &SignRewardData::Type),
        Field("recommendCoinRedeem", &SignRewardData::IsUseRecommendCoinRedeem),
        Field("betPointRedeem", &SignRewardData::IsUseBetPointRedeem));
  }
};

namespace ActivityService {

struct SignRewardRequest {
  QString signVersion;
  QString signType;
  int32_t day = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("signVersion", &SignRewardRequest::signVersion),
                      Field("signType", &SignRewardRequest::signType), Field("day", &SignRewardRequest::day));
  }
};

// Shared by the check and the claim, so both name the missed day by the same signVersion and day.
struct ReSignRequest {
  QString signVersion;
  int32_t day = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("signVersion", &ReSignRequest::signVersion), Field("day", &ReSignRequest::day));
  }
};

// Whether the sign-in popup is due on the home page.
Task<ApiReply<bool>> SignHomePopAsync();
Task<ApiReply<SignProcessData>> SignProcessAsync();
Task<ApiReply<SignRewardData>> GetSignRewardAsync(const QString& signVersion, SignType type, int32_t day);
Task<ApiReply<ReSignCheckData>> ReSignCheckAsync(const QString& signVersion, int32_t day);
// Doesn't run ReSignCheckAsync itself: a caller that wants to know the conditions first has to ask
// before.
Task<ApiReply<SignRewardData>> ReSignAsync(const QString& signVersion, int32_t day);

}  // namespace ActivityService
