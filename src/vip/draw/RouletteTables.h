#pragma once

// Chooses the medal whose prize table the lucky draw shows. A medal is an id in DicPrizeDatas, and an empty
// text stands for none.

#include "services/activity/vip/VIPRoulette.h"

namespace RouletteTables {

// The player's medal, or the first one if he has no medal. None when his has no table.
QString CurrentMedal(const RoulettePrizeData& prizes);
// The medal whose table a tier's wheel shows: the current one on its own tier, else the tier's highest.
QString MedalOnTier(const RoulettePrizeData& prizes, RouletteType tier);
RouletteType TierOf(const RoulettePrizeData& prizes, const QString& medal);

}  // namespace RouletteTables
