/*
 * Describes an activity as common facts plus one optional part for each kind of offer, and
 * declares the calls that fetch one activity or the popup list. Both calls give the same
 * ActivityDetailData, so a popup and a detail screen can share their code. Once the fields are
 * filled, AfterRead settles the turnover, and ExtJson opens the loose extra settings on demand.
 */
#pragma once

// The full description of one activity. A screen reads the member of its kind; the others are missing.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/offers/AppDownload.h"
#include "services/activity/offers/BetRebates.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/offers/LossCovers.h"
#include "services/activity/offers/PerRebate.h"
#include "services/activity/offers/RecommendCoin.h"
#include "services/activity/offers/Rookie.h"
#include "services/activity/referral/Referrals.h"
#include "services/activity/vip/VIPLevels.h"
#include "services/activity/vip/VIPRoulette.h"
#include "services/rewards/ActivityBonus.h"
#include "services/rewards/ActivityType.h"
#include "services/rewards/ExtJsonDetailData.h"

// ActivityType tells which of the Ref members to look for. Check that member before use all the
// same, since nothing here ties the two together.
struct ActivityDetailData {
  QString ActivityId;
  ::ActivityType ActivityType{};
  QString ActivityName;
  QString ActivityImage;
  QString ActivityPopImage;
  Decimal Audit;  // the turnover that the bonus asks for
  // Both times are kept as the server's text, not as timestamps. They need parsing before they can
  // be compared or shifted to another zone.
  QString StartTime;
  QString EndTime;
  bool ShowAgainSwitch = false;  // the popup can be hidden for the rest of the day
  // Freeze is the default here, and NullSkipped keeps it when the reply gives null. Such an
  // activity then falls under the rule in AfterRead.
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::Freeze;
  Decimal UnfreezeAudit;
  bool IsRecommendCoinRedeem = false;
  bool IsBetPointRedeem = false;
  JsonValue _ExtJson;
  // Many members bear the name of their type, so the type is written with a leading :: to reach
  // the global one.
  Ref<::VIPDetailData> VIPDetailData;
  Ref<::RecommendDetailData> RecommendDetailData;
  Ref<::CommissionDetailData> CommissionDetailData;
  Ref<::RouletteDetailData> RouletteDetailData;
  Ref<::DayFirstRechargeDetailData> DayFirstRechargeDetailData;
  Ref<FirstRechargeCashbackData> FirstRechargeCashback;
  Ref<::ProfitLossDetailData> ProfitLossDetailData;
  Ref<::RebackWaterDetailData> RebackWaterDetailData;
  Ref<::SevenDayBonusDetailData> SevenDayBonusDetailData;
  Ref<::ThreeRechargeBonusDetailData> ThreeRechargeBonusDetailData;
  Ref<::AppDownloadData> AppDownloadData;
  Ref<RookieDetailVoData> RookieDetailVo;
  Ref<RecommendCoinDetailVoData> RecommendCoinDetailVo;
  Ref<ProfitLossWeekData> ProfitLossWeek;
  // This member and the next have the same type, and only their keys tell deposits from
  // withdrawals. Swapping the keys would compile and show the wrong offer.
  Ref<PerRebateDetailData> PerRechargeRebateDetail;
  Ref<PerRebateDetailData> PerWithdrawRebateDetail;

  // Wraps the raw JSON anew on each call, so hold on to the result when reading several settings.
  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }
  // Some servers name the turnover of a frozen bonus only in UnfreezeAudit.
  void AfterRead() {
    // Has to run after the fields are read. With Freeze, Audit 0 and UnfreezeAudit 5, Audit
    // becomes 5; an Audit of 2 stays 2. Since Freeze is the default, the rule also applies when no
    // send way was given. Running it again changes nothing.
    if (BonusSendWay == ActivityBonusSendWayEnum::Freeze && Audit.IsZero()) Audit = UnfreezeAudit;
  }

  // Some keys differ from the members they fill: wheel fills RouletteDetailData and sevenRecharge
  // fills SevenDayBonusDetailData. A mistyped key would leave its part missing, which looks just
  // like an activity of another kind.
  static constexpr auto Fields() {
    using R = ActivityDetailData;
    return NumbersSkipNull(
        Field("activityId", &R::ActivityId), Field("activityType", &R::ActivityType),
        Field("activityName", &R::ActivityName), Field("activityImage", &R::ActivityImage),
        Field("activityPopImage", &R::ActivityPopImage), Field("audit", &R::Audit),
        Field("startTime", &R::StartTime), Field("endTime", &R::EndTime),
        Field("showAgainSwitch", &R::ShowAgainSwitch), Field("bonusSendWay", &R::BonusSendWay, NullSkipped),
        Field("unfreezeAudit", &R::UnfreezeAudit), Field("recommendCoinRedeem", &R::IsRecommendCoinRedeem),
        Field("betPointRedeem", &R::IsBetPointRedeem), Field("extJson", &R::_ExtJson, NullSkipped),
        Field("vip", &R::VIPDetailData), Field("recommend", &R::RecommendDetailData),
        Field("commission", &R::CommissionDetailData), Field("wheel", &R::RouletteDetailData),
        Field("dayFirstRecharge", &R::DayFirstRechargeDetailData),
        Field("firstRechargeCashback", &R::FirstRechargeCashback),
        Field("profitLoss", &R::ProfitLossDetailData), Field("rebackWater", &R::RebackWaterDetailData),
        Field("sevenRecharge", &R::SevenDayBonusDetailData),
        Field("threeRecharge", &R::ThreeRechargeBonusDetailData), Field("appDownload", &R::AppDownloadData),
        Field("rookieDetailVo", &R::RookieDetailVo),
        Field("recommendCoinDetailVo", &R::RecommendCoinDetailVo),
        Field("profitLossWeek", &R::ProfitLossWeek),
        Field("perRechargeRebateDetailVo", &R::PerRechargeRebateDetail),
        Field("perWithdrawRebateDetailVo", &R::PerWithdrawRebateDetail));
  }
};

namespace ActivityService {

// The id is the ActivityId of an activity, in text form, and is sent on as it is without a check
// for an empty one.
Task<ApiReply<ActivityDetailData>> GetActivityDetailsAsync(const QString& activityId);
// The activities among the entry popups.
Task<ApiReply<std::vector<ActivityDetailData>>> GetActivityPopupAsync();

}  // namespace ActivityService
