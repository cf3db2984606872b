#pragma once

// Whether, where and with which figures the daily loss compensation is shown.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/offers/LossCovers.h"
#include "services/rewards/ActivityBonus.h"

struct ProfitLossRechargeBonusResult {
  bool IsProfitLossDisplay = false;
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

  static constexpr auto Fields() {
    return std::tuple(
        Field("profitLossDisplay", &ProfitLossRechargeBonusResult::IsProfitLossDisplay, NullSkipped),
        Field("profitLossDetailVo", &ProfitLossRechargeBonusResult::ProfitLossDetailVo),
        Field("showPopup", &ProfitLossRechargeBonusResult::IsShowPopup, NullSkipped),
        Field("showInHall", &ProfitLossRechargeBonusResult::IsShowInHall, NullSkipped),
        Field("messageId", &ProfitLossRechargeBonusResult::MessageId),
        Field("activityName", &ProfitLossRechargeBonusResult::ActivityName),
        Field("maxRatio", &ProfitLossRechargeBonusResult::MaxRatio, NullSkipped),
        Field("nowDayEffective", &ProfitLossRechargeBonusResult::NowDayEffective, NullSkipped),
        Field("favorableMax", &ProfitLossRechargeBonusResult::FavorableMax, NullSkipped),
        Field("bonusConfigType", &ProfitLossRechargeBonusResult::BonusConfigType, NullSkipped),
        Field("bonusSendWay", &ProfitLossRechargeBonusResult::BonusSendWay, NullSkipped));
  }
};

namespace ActivityService {

Task<ApiReply<ProfitLossRechargeBonusResult>> GetProfitLossDisplayInfoAsync();

}  // namespace ActivityService
