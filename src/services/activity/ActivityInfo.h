/*
 * Maps one reply onto a struct. Fields pairs the JSON names with the members, and the larger parts
 * are Refs to types from the included headers. ActivityInfoAsync delivers the struct, and
 * HasJackpot condenses its jackpot part into one answer.
 */
#pragma once

// The switches and settings of the activities that have a place of their own in the lobby.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/RedeemCodes.h"
#include "services/activity/ActivitySummaries.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/activity/welcome/RegisterWheel.h"
#include "services/jackpot/JackpotInfo.h"

struct ActivityInfoData {
  Ref<JackpotInfo> JackpotInfoData;
  Ref<RedeemCodeStatus> RedeemCodeStatusData;
  QString SportReWaterActivityId;
  bool IsCashVoucher = false;
  Ref<RegisterWheelInfo> RegisterWheelInfoData;
  Ref<RookieConfigInfo> RookieConfigData;
  Ref<MyActivityBounds> MyBoundsData;
  Ref<RegisterBonus> RegisterBonusData;
  bool IsLoginBonusActive = false;
  bool IsVIPActive = false;
  Ref<RecommendWheel> RecommendWheelData;
  bool IsParticipateSignInTask = false;

  // Whether any part of the jackpot is open.
  bool HasJackpot() const {
    // The null test must come first: && stops there, so a reply without a jackpot part gives false
    // and nothing is dereferenced. After that one part is enough, so Exchange alone gives true.
    return JackpotInfoData &&
           (JackpotInfoData->Lottery || JackpotInfoData->Exchange || JackpotInfoData->Ranking);
  }

  // Some names differ from their members: "signTaskActive" fills IsParticipateSignInTask. A member
  // can be renamed freely, its string can't.
  static constexpr auto Fields() {
    using R = ActivityInfoData;
    return NumbersSkipNull(
        Field("jackpotInfoResult", &R::JackpotInfoData),
        Field("redeemCodeConfigResult", &R::RedeemCodeStatusData),
        Field("sportReWaterActivityId", &R::SportReWaterActivityId), Field("cashVoucher", &R::IsCashVoucher),
        Field("registerWheelInfoResult", &R::RegisterWheelInfoData),
        Field("rookieConfigResult", &R::RookieConfigData), Field("myBounds", &R::MyBoundsData),
        Field("registerBonus", &R::RegisterBonusData), Field("loginBonusActive", &R::IsLoginBonusActive),
        Field("vipActive", &R::IsVIPActive), Field("recommendWheel", &R::RecommendWheelData),
        Field("signTaskActive", &R::IsParticipateSignInTask));
  }
};

namespace ActivityService {

// The reply is cached for a short time.
Task<ApiReply<ActivityInfoData>> ActivityInfoAsync();

}  // namespace ActivityService
