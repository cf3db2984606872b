#pragma once

// What all parts of the jackpot share: its switches and coin, and how bets earn coins.

#include "core/json/Json.h"

struct JackpotInfo {
  bool Lottery = false;
  bool Exchange = false;
  bool Ranking = false;
  QString CurrencyName;
  QString CurrencyImg;  // Base64
  Decimal PoolAmount;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("lottery", &JackpotInfo::Lottery), Field("exchange", &JackpotInfo::Exchange),
        Field("ranking", &JackpotInfo::Ranking), Field("currencyName", &JackpotInfo::CurrencyName),
        Field("currencyImg", &JackpotInfo::CurrencyImg), Field("poolAmount", &JackpotInfo::PoolAmount));
  }
};

// Each BetCount staked on this kind of game earns Bond coins.
struct JackpotBetReturnRatio {
  QString ApiTypeId;
  QString ApiTypeName;
  Decimal BetCount;
  Decimal Bond;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("apiTypeId", &JackpotBetReturnRatio::ApiTypeId),
                           Field("apiTypeName", &JackpotBetReturnRatio::ApiTypeName),
                           Field("betcount", &JackpotBetReturnRatio::BetCount),
                           Field("bond", &JackpotBetReturnRatio::Bond));
  }
};

struct PlayGameBetBonusData {
  Decimal TotalAmount;

  static constexpr auto Fields() {
    return std::tuple(Field("totalAmount", &PlayGameBetBonusData::TotalAmount, NullSkipped));
  }
};
