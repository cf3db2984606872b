#pragma once

// What a player may do on one wheel of the VIP roulette.

#include "core/json/Json.h"
#include "engine/Clock.h"

// Also the place of the table in RoulettePrizeData::VIPRouletteDatas.
enum class RouletteType { Silver, Gold, Diamond };

enum class VIPLevelToDrawState { NotReachedDraw, NextTime, CanDraw };

struct DrawStateData {
  QString NotReachedDrawCount;  // set while the player's grade is below this wheel
  int64_t NextTimeTicks = -1;   // -1 for none
  Decimal CanDrawCount = -1;    // -1 when unknown

  // Not sent: the roulette window sets it.
  RouletteType Type = RouletteType::Silver;

  SiteTime NextTime() const;
  // CanDraw also with no draws left.
  VIPLevelToDrawState State() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("wheelNum", &DrawStateData::NotReachedDrawCount),
                           Field("nextTime", &DrawStateData::NextTimeTicks),
                           Field("times", &DrawStateData::CanDrawCount));
  }
};
