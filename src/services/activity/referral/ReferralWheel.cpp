#include "services/activity/referral/ReferralWheel.h"

#include "data/PlayerInformation.h"
#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

SiteTime RecommendWheelPlayerInfo::NextSpinTime() const {
  return SiteTimeOrMinimum(NextSpinTimeTicks);
}

namespace ActivityService {
namespace {

ServiceCall ReferralWheelCall(const QString& path) {
  ServiceCall call = Call(path).AsForm();
  const auto& player = PlayerInformation::Instance();
  if (player.IsLogin()) call.Header("sid", player.SID);
  return call;
}

}  // namespace

Task<ApiReply<RecommendWheelSpinResult>> GetRecommendRouletteSpinAsync() {
  return ReferralWheelCall(ApiPaths::GetRecommendRouletteSpinUrl).Once().Get<RecommendWheelSpinResult>();
}

Task<ApiReply<bool>> GetRecommendRouletteRedeemAsync(const QString& recordId) {
  return ReferralWheelCall(ApiPaths::GetRecommendRouletteRedeemUrl)
      .Query("recordId", recordId)
      .Once()
      .Get<bool>();
}

Task<ApiReply<RecommendWheelPlayerInfo>> GetRecommendRoulettePlayerInfoAsync() {
  return ReferralWheelCall(ApiPaths::GetRecommendRoulettePlayerInfoUrl).Get<RecommendWheelPlayerInfo>();
}

Task<ApiReply<std::vector<Tavlo::Services::RecommendTagCellData>>> RecommendWheelRanksAsync() {
  return Call(ApiPaths::RecommendWheelRankUrl)
      .AsForm()
      .Get<std::vector<Tavlo::Services::RecommendTagCellData>>();
}

}  // namespace ActivityService
