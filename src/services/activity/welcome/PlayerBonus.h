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
    return std::tuple(
        Field("phoneRewardAmount", &PlayerBonusConditionData::PhoneRewardAmount, NullSkipped),
        Field("phoneRewardState", &PlayerBonusConditionData::PhoneRewardState, NullSkipped),
        Field("emailRewardAmount", &PlayerBonusConditionData::EmailRewardAmount, NullSkipped),
        Field("emailRewardState", &PlayerBonusConditionData::EmailRewardState, NullSkipped),
        Field("withdrawAccountRewardAmount", &PlayerBonusConditionData::WithdrawAccountRewardAmount,
              NullSkipped),
        Field("withdrawAccountRewardState", &PlayerBonusConditionData::WithdrawAccountRewardState,
              NullSkipped),
        Field("nicknameRewardAmount", &PlayerBonusConditionData::NicknameRewardAmount, NullSkipped),
        Field("nicknameRewardState", &PlayerBonusConditionData::NicknameRewardState, NullSkipped));
  }
};

struct PlayerBonusRewardData {
  bool IsReceiveStatus = false;
  bool IsRewardState = false;  // something was granted
  PopupType Type{};
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  QString ActivityName;
  bool HasAudit = false;
  TaskRewardType TaskWay{};
  Decimal Amount;
  ActivityBonusSendWayEnum BonusSendWay{};

  static constexpr auto Fields() {
    return std::tuple(
        Field("receiveStatus", &PlayerBonusRewardData::IsReceiveStatus, NullSkipped),
        Field("rewardState", &PlayerBonusRewardData::IsRewardState, NullSkipped),
        Field("popupType", &PlayerBonusRewardData::Type, NullSkipped),
        Field("recommendCoinRedeem", &PlayerBonusRewardData::IsUseRecommendCoinRedeem, NullSkipped),
        Field("betPointRedeem", &PlayerBonusRewardData::IsUseBetPointRedeem, NullSkipped),
        Field("activityName", &PlayerBonusRewardData::ActivityName),
        Field("hasAudit", &PlayerBonusRewardData::HasAudit, NullSkipped),
        Field("taskWay", &PlayerBonusRewardData::TaskWay, NullSkipped),
        Field("amount", &PlayerBonusRewardData::Amount, NullSkipped),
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
    return std::tuple(
        Field("receiveStatus", &PlayerBonusTotalReward::IsReceiveStatus, NullSkipped),
        Field("popupType", &PlayerBonusTotalReward::Type, NullSkipped),
        Field("recommendCoinRedeem", &PlayerBonusTotalReward::IsUseRecommendCoinRedeem, NullSkipped),
        Field("betPointRedeem", &PlayerBonusTotalReward::IsUseBetPointRedeem, NullSkipped),
        Field("isCanReward", &PlayerBonusTotalReward::IsCanReward, NullSkipped),
        Field("totalAmount", &PlayerBonusTotalReward::TotalAmount, NullSkipped));
  }
};

namespace ActivityService {

struct TaskRewardModel {
  QString taskWay;

  static constexpr auto Fields() { return std::tuple(Field("taskWay", &TaskRewardModel::taskWay)); }
};

Task<ApiReply<PlayerBonusConditionData>> GetPlayerBonusConditionAsync();
Task<ApiReply<PlayerBonusTotalReward>> GetPlayerBonusTotalRewardAsync();
Task<ApiReply<PlayerBonusRewardData>> PlayerBonusRewardAsync(TaskRewardType type);
// Both claim.
Task<ApiReply<PlayerBonusRewardData>> GetRegisterBonusAsync();
Task<ApiReply<PlayerBonusRewardData>> GetLoginBonusAsync();

}  // namespace ActivityService
