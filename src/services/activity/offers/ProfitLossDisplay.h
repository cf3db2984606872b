/*
 * Describes the reply that decides whether the loss compensation appears, in which places, and
 * with which figures. One request without arguments brings the flags, the figures and the nested
 * detail together, so a caller needs no second call to combine them.
 */
#pragma once

// Whether, where and with which figures the daily loss compensation is shown.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/offers/LossCovers.h"
#include "services/rewards/ActivityBonus.h"

struct ProfitLossRechargeBonusResult {
  // The display flags start as false, so a result that was never filled in shows nothing.
  bool IsProfitLossDisplay = false;
  // Held through a Ref, unlike the other members, which are stored by value.
  Ref<ProfitLossDetailData> ProfitLossDetailVo;
  bool IsShowPopup = false;
  bool IsShowInHall = false;
  QString MessageId;  // the activity's id
  QString ActivityName;
  Decimal MaxRatio;
  Decimal NowDayEffective;
  Decimal FavorableMax;  // the highest compensation
  ::BonusConfigType BonusConfigType{};
  ActivityBonusSendWayEnum BonusSendWay{};

  // The two enums ask for NullSkipped one by one, in addition to the NumbersSkipNull around the
  // whole list. Their {} initializers give them a defined value even when the reply brings none.
  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("profitLossDisplay", &ProfitLossRechargeBonusResult::IsProfitLossDisplay),
        Field("profitLossDetailVo", &ProfitLossRechargeBonusResult::ProfitLossDetailVo),
        Field("showPopup", &ProfitLossRechargeBonusResult::IsShowPopup),
        Field("showInHall", &ProfitLossRechargeBonusResult::IsShowInHall),
        Field("messageId", &ProfitLossRechargeBonusResult::MessageId),
        Field("activityName", &ProfitLossRechargeBonusResult::ActivityName),
        Field("maxRatio", &ProfitLossRechargeBonusResult::MaxRatio),
        Field("nowDayEffective", &ProfitLossRechargeBonusResult::NowDayEffective),
        Field("favorableMax", &ProfitLossRechargeBonusResult::FavorableMax),
        Field("bonusConfigType", &ProfitLossRechargeBonusResult::BonusConfigType, NullSkipped),
        Field("bonusSendWay", &ProfitLossRechargeBonusResult::BonusSendWay, NullSkipped));
  }
};

namespace ActivityService {

Task<ApiReply<ProfitLossRechargeBonusResult>> GetProfitLossDisplayInfoAsync();

}  // namespace ActivityService
