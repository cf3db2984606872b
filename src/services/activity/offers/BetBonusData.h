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
    return std::tuple(
        Field("bonusId", &BetBonusData::BonusId), Field("effective", &BetBonusData::Effective, NullSkipped),
        Field("amount", &BetBonusData::Amount, NullSkipped),
        Field("receiveStatus", &BetBonusData::ReceiveStatus), Field("dayDate", &BetBonusData::DayDate));
  }
};
