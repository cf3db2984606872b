#pragma once

// The red dots that mark menus and activities with something to claim or see.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityType.h"

struct ReddotActivitiesDetailData {
  QString Id;
  ::ActivityType ActivityType{};
  QString BonusType;  // which reward of the activity: "app_download_first"

  static constexpr auto Fields() {
    using R = ReddotActivitiesDetailData;
    return std::tuple(Field("id", &R::Id), Field("activityType", &R::ActivityType, NullSkipped),
                      Field("bonusType", &R::BonusType));
  }
};

struct ReddotInfoData {
  bool IsSport = false;
  bool IsExchange = false;
  QString ExchangeId;
  bool IsRanking = false;
  bool IsVIP = false;
  bool IsSignIn = false;
  bool IsFreeze = false;
  bool IsCoupon = false;
  bool IsCashVoucher = false;
  std::vector<ReddotActivitiesDetailData> DetailDatas;
  bool IsNickname = false;

  // Whether the kind of activity has a dot for this bonus type that the player hasn't seen yet. Nothing in
  // the client calls it.
  bool CheckActivityReddot(ActivityType type, const QString& reddot) const;
  // How many loss covers and rebates wait to be claimed.
  int32_t GetGiveawayCount() const;

  static constexpr auto Fields() {
    using R = ReddotInfoData;
    return NumbersSkipNull(
        Field("sport", &R::IsSport), Field("exchange", &R::IsExchange), Field("exchangeId", &R::ExchangeId),
        Field("ranking", &R::IsRanking), Field("vip", &R::IsVIP), Field("signIn", &R::IsSignIn),
        Field("freeze", &R::IsFreeze), Field("coupon", &R::IsCoupon), Field("cashVoucher", &R::IsCashVoucher),
        Field("reddotActivitiesDetailVoList", &R::DetailDatas, NullSkipped),
        Field("nickname", &R::IsNickname));
  }
};

namespace ActivityService {

// The reply is cached for a short time.
Task<ApiReply<ReddotInfoData>> GetReddotInfoAsync();

}  // namespace ActivityService
