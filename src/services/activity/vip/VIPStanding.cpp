/*
 * Reads a player's VIP standing and sends the claims for what waits there. Both standing calls use
 * the GetVIPPlayer2 path and differ in the record they fill and in MayGiveNone(). The two claims
 * take the same body and differ only in the URL, which decides whether the record ids are taken as
 * chests or as gifts.
 */
#include "services/activity/vip/VIPStanding.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<MyVIPInfoData>> GetMyVIPInfoDataAsync(const QString& activityId) {
  return Call(ApiPaths::With(ApiPaths::GetVIPPlayer2, activityId)).AsForm().Get<MyVIPInfoData>();
}

Task<ApiReply<VIPPlayer2Data>> GetVIPPlayer2(const QString& id) {
  // With MayGiveNone() a reply can come back without data, so callers must handle that case.
  return Call(ApiPaths::With(ApiPaths::GetVIPPlayer2, id)).AsForm().MayGiveNone().Get<VIPPlayer2Data>();
}

Task<ApiReply<ActivityReceiveRewardData>> ApplyVIPRewardAsync(const QString& activityMessageId,
                                                              const QStringList& recordIds) {
  return Call(ApiPaths::ApplyVIPRewardUrl)
      .Once()
      .Post<ActivityReceiveRewardData>(ApplyVIPRewardRequestData{activityMessageId, recordIds});
}

Task<ApiReply<ActivityReceiveRewardData>> ApplyVIPSpacialRewardAsync(const QString& activityMessageId,
                                                                     const QStringList& recordIds) {
  return Call(ApiPaths::ApplyVIPSpecialRewardUrl)
      .Once()
      .Post<ActivityReceiveRewardData>(ApplyVIPRewardRequestData{activityMessageId, recordIds});
}

Task<ApiReply<VIPPromotionInfoData>> VIPPromotionInfoAsync(const QString& oldLevel, const QString& newLevel) {
  return Call(ApiPaths::VIPPromotionInfoUrl)
      .Query("old", oldLevel)
      .Query("new", newLevel)
      .Get<VIPPromotionInfoData>();
}

}  // namespace ActivityService
