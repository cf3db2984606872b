#pragma once

// The list and most of the activities' state in one reply. It has more members, which nothing reads.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/PlayerModels.h"
#include "services/activity/ActivityClaims.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/ActivityList.h"
#include "services/activity/ReddotInfo.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/activity/offers/ProfitLossDisplay.h"
#include "services/activity/offers/RedPackets.h"
#include "services/activity/offers/UnclaimedBonuses.h"

struct ActivityHomeData {
  Ref<ActivityInfoData> ActivityInfo;
  std::vector<ActivityListData> ActivityList;
  Ref<::AmountInfo> AmountInfo;
  Ref<AuditBonusCardsRecord> BonusCards;
  std::vector<PacketGivenTrigger> GivenTrigger;
  std::vector<PacketGrabTrigger> GrabTrigger;
  Ref<ProfitLossRechargeBonusResult> ProfitLossDisplayInfo;
  Ref<ReddotInfoData> ReddotInfo;
  Ref<ActivityAndUnReceiveBonusData> UnReceiveBonusResult;
  Ref<ActivityUnReceiveTip> UnReceiveTip;

  static constexpr auto Fields() {
    using R = ActivityHomeData;
    return std::tuple(
        Field("activityInfo", &R::ActivityInfo), Field("activityList", &R::ActivityList),
        Field("amountInfo", &R::AmountInfo), Field("bonusCards", &R::BonusCards),
        Field("givenTrigger", &R::GivenTrigger), Field("grabTrigger", &R::GrabTrigger),
        Field("profitLossDisplayInfo", &R::ProfitLossDisplayInfo), Field("reddotInfo", &R::ReddotInfo),
        Field("unReceiveBonusResult", &R::UnReceiveBonusResult), Field("unReceiveTip", &R::UnReceiveTip));
  }
};

namespace ActivityService {

// `customInfoId` is the id of the site's agent activity. An unreadable body gives a result without a code,
// whose message says why.
Task<ApiReply<ActivityHomeData>> GetActivityHomeDataAsync(QString customInfoId);

}  // namespace ActivityService
