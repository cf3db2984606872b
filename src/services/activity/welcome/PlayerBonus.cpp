#include "services/activity/welcome/PlayerBonus.h"

#include "core/common/EnumExtensions.h"
#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<PlayerBonusConditionData>> GetPlayerBonusConditionAsync() {
  return Call(ApiPaths::GetPlayerBonusConditionUrl).AsForm().Get<PlayerBonusConditionData>();
}

Task<ApiReply<PlayerBonusTotalReward>> GetPlayerBonusTotalRewardAsync() {
  return Call(ApiPaths::GetPlayerBonusTotalRewardUrl).AsForm().Get<PlayerBonusTotalReward>();
}

Task<ApiReply<PlayerBonusRewardData>> PlayerBonusRewardAsync(TaskRewardType type) {
  return Call(ApiPaths::PlayerBonusRewardUrl)
      .Once()
      .Post<PlayerBonusRewardData>(TaskRewardModel{EnumExtensions::GetEnumName(type)});
}

Task<ApiReply<PlayerBonusRewardData>> GetRegisterBonusAsync() {
  return Call(ApiPaths::GetRegisterBonusUrl).Once().Post<PlayerBonusRewardData>();
}

Task<ApiReply<PlayerBonusRewardData>> GetLoginBonusAsync() {
  return Call(ApiPaths::GetLoginBonusUrl).Once().Post<PlayerBonusRewardData>();
}

}  // namespace ActivityService
