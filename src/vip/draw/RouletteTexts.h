#pragma once

// What the lucky draw calls its prizes.

#include "services/activity/vip/VIPRoulette.h"

namespace RouletteTexts {

// The name of a kind of prize. Only a custom prize goes by its own name.
QString NameOf(RouletteBonusItemType kind, const QString& customName);

struct PrizeLine {
  QString Name;
  QString Content;
};
// The line of a prize on the page of a medal's prizes.
PrizeLine LineOf(const RouletteBonusItemData& item, const std::vector<RouletteGameAPIData>& games);

}  // namespace RouletteTexts
