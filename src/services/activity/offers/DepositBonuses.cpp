/*
 * Sends the requests of the deposit bonuses, each built by Call in a single expression.
 */
#include "services/activity/offers/DepositBonuses.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<JsonValue>> SevenDayRechargeApplyAsync(const QString& id) {
  return Call(ApiPaths::SevenDayRechargeApplyUrl).Once().Post<JsonValue>(IdRequestData{id});
}

Task<ApiReply<ActivityReceiveRewardData>> GetCashBackReceiveAsync() {
  // A GET that claims a reward, so it carries Once() just as the application above does.
  return Call(ApiPaths::GetCashBackReceive).Once().Get<ActivityReceiveRewardData>();
}

Task<ApiReply<Decimal>> GetMaxBonusWithAllChannelAsync() {
  return Call(ApiPaths::GetMaxBonusWithAllChannelUrl).AsForm().Get<Decimal>();
}

}  // namespace ActivityService
