#pragma once

// Which medal's prize table the lucky draw shows. A medal is an id in DicPrizeDatas; none is empty.

#include "services/activity/vip/VIPRoulette.h"

namespace RouletteTables {

// The player's, and without a medal the first. None when his has no table.
QString CurrentMedal(const RoulettePrizeData& prizes);
// The current one on its own tier, else the tier's highest.
QString MedalOnTier(const RoulettePrizeData& prizes, RouletteType tier);
RouletteType TierOf(const RoulettePrizeData& prizes, const QString& medal);

}  // namespace RouletteTables
