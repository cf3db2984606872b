#pragma once

// One day's bonus of a rebate or a loss cover.

#include "core/json/Json.h"
#include "services/rewards/ActivityBonus.h"

struct BetBonusData {
  QString BonusId;  // what a claim sends
  Decimal Effective;
  Decimal Amount;
  ::ReceiveStatus ReceiveStatus = ::ReceiveStatus::NoData;
  QString DayDate;  // as the server writes it

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("bonusId", &BetBonusData::BonusId), Field("effective", &BetBonusData::Effective),
        Field("amount", &BetBonusData::Amount), Field("receiveStatus", &BetBonusData::ReceiveStatus),
        Field("dayDate", &BetBonusData::DayDate));
  }
};
