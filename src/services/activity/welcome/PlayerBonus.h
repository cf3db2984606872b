#pragma once

// Small bonuses for registering, for logging in, and for each task that completes the profile.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

enum class TaskRewardType { WITHDRAW_ACCOUNT, PHONE, EMAIL, NICKNAME };
template <>
inline constexpr auto EnumTexts<TaskRewardType> = std::to_array<EnumText<TaskRewardType>>({
    {TaskRewardType::WITHDRAW_ACCOUNT},
    {TaskRewardType::PHONE},
    {TaskRewardType::EMAIL},
    {TaskRewardType::NICKNAME},
});
template <>
inline constexpr TaskRewardType EnumFallback<TaskRewardType> = TaskRewardType::WITHDRAW_ACCOUNT;

// A state is true while the reward is still to be had.
struct PlayerBonusConditionData {
  Decimal PhoneRewardAmount;
  bool PhoneRewardState = false;
  Decimal EmailRewardAmount;
  bool EmailRewardState = false;
  Decimal WithdrawAccountRewardAmount;
  bool WithdrawAccountRewardState = false;
  Decimal NicknameRewardAmount;
  bool NicknameRewardState = false;

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("phoneRewardAmount", &PlayerBonusConditionData::PhoneRewardAmount),
        Field("phoneRewardState", &PlayerBonusConditionData::PhoneRewardState),
        Field("emailRewardAmount", &PlayerBonusConditionData::EmailRewardAmount),
        Field("emailRewardState", &PlayerBonusConditionData::EmailRewardState),
        Field("withdrawAccountRewardAmount", &PlayerBonusConditionData::WithdrawAccountRewardAmount),
        Field("withdrawAccountRewardState", &PlayerBonusConditionData::WithdrawAccountRewardState),
        Field("nicknameRewardAmount", &PlayerBonusConditionData::NicknameRewardAmount),
        Field("nicknameRewardState", &PlayerBonusConditionData::NicknameRewardState));
  }
};

struct PlayerBonusRewardData {
  bool IsReceiveStatus = true;        // false denies the payment where IsRewardState is missing
  std::optional<bool> IsRewardState;  // something was granted; not every server says it
  PopupType Type{};
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  QString ActivityName;
  std::optional<bool> HasAudit;
  TaskRewardType TaskWay{};
  Decimal Amount;
  ActivityBonusSendWayEnum BonusSendWay{};

  bool IsPaid(bool ifUnsaid) const { return IsRewardState.value_or(ifUnsaid && IsReceiveStatus); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("receiveStatus", &PlayerBonusRewardData::IsReceiveStatus),
                           Field("rewardState", &PlayerBonusRewardData::IsRewardState),
                           Field("popupType", &PlayerBonusRewardData::Type, NullSkipped),
                           Field("recommendCoinRedeem", &PlayerBonusRewardData::IsUseRecommendCoinRedeem),
                           Field("betPointRedeem", &PlayerBonusRewardData::IsUseBetPointRedeem),
                           Field("activityName", &PlayerBonusRewardData::ActivityName),
                           Field("hasAudit", &PlayerBonusRewardData::HasAudit),
                           Field("taskWay", &PlayerBonusRewardData::TaskWay, NullSkipped),
                           Field("amount", &PlayerBonusRewardData::Amount),
                           Field("bonusSendWay", &PlayerBonusRewardData::BonusSendWay, NullSkipped));
  }
};

struct PlayerBonusTotalReward {
  bool IsReceiveStatus = false;
  PopupType Type{};
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  bool IsCanReward = false;
  Decimal TotalAmount;

  static constexpr auto Fields() {
    return AllSkipNull(Field("receiveStatus", &PlayerBonusTotalReward::IsReceiveStatus),
                       Field("popupType", &PlayerBonusTotalReward::Type),
                       Field("recommendCoinRedeem", &PlayerBonusTotalReward::IsUseRecommendCoinRedeem),
                       Field("betPointRedeem", &PlayerBonusTotalReward::IsUseBetPointRedeem),
                       Field("isCanReward", &PlayerBonusTotalReward::IsCanReward),
                       Field("totalAmount", &PlayerBonusTotalReward::TotalAmount));
  }
};

namespace ActivityService {

struct TaskRewardModel {
  QString taskWay;

  static constexpr auto Fields() { return std::tuple(Field("taskWay", &TaskRewardModel::taskWay)); }
};

Task<ApiReply<PlayerBonusConditionData>> GetPlayerBonusConditionAsync();
// Nothing in the client calls it.
Task<ApiReply<PlayerBonusTotalReward>> GetPlayerBonusTotalRewardAsync();
Task<ApiReply<PlayerBonusRewardData>> PlayerBonusRewardAsync(TaskRewardType type);
// These two claim the bonuses for registering and for logging in.
Task<ApiReply<PlayerBonusRewardData>> GetRegisterBonusAsync();
Task<ApiReply<PlayerBonusRewardData>> GetLoginBonusAsync();

}  // namespace ActivityService
