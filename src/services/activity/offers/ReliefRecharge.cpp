/*
 * Loads the relief offer and draws its reward.
 */
#include "services/activity/offers/ReliefRecharge.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<ReliefRechargeData>> GetReliefRechargeInfoAsync() {
  return Call(ApiPaths::GetReliefRechargeInfo).Get<ReliefRechargeData>();
}

Task<ApiReply<Decimal>> GetReliefRechargeRewardAsync(const QString& messageId) {
  auto call = Call(ApiPaths::GetReliefRechargeReward);
  // Only a null string drops the parameter: QString() sends none, while a non-null "" is still
  // sent as an empty messageId.
  if (!messageId.isNull()) call.Query("messageId", messageId);
  // Marked Once although it is a GET, because the request performs a draw.
  return call.Once().Get<Decimal>();
}

}  // namespace ActivityService
