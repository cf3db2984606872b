#pragma once

// What a player may do on one wheel of the VIP roulette.

#include "core/json/Json.h"
#include "engine/Clock.h"

// The three wheels. The number is also the wheel's place in RoulettePrizeData::VIPRouletteDatas.
enum class RouletteType { Silver, Gold, Diamond };

enum class VIPLevelToDrawState { NotReachedDraw, NextTime, CanDraw };

struct DrawStateData {
  QString NotReachedDrawCount;  // set while the player's grade is below this wheel
  int64_t NextTimeTicks = -1;   // -1 for none
  Decimal CanDrawCount = -1;    // -1 when unknown

  // The server doesn't send it: the roulette window sets it.
  RouletteType Type = RouletteType::Silver;

  SiteTime NextTime() const;
  // What the player may do on this wheel. It is CanDraw even when no draws are left.
  VIPLevelToDrawState State() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("wheelNum", &DrawStateData::NotReachedDrawCount),
                           Field("nextTime", &DrawStateData::NextTimeTicks),
                           Field("times", &DrawStateData::CanDrawCount));
  }
};
