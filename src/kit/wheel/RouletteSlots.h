#pragma once

// Which prize stands on which of the roulette's twelve slots.

#include "services/activity/vip/VIPRoulette.h"

namespace RouletteSlots {

inline constexpr int kAwardCount = 12;

// Fills the twelve slots with one prize of each kind, over and over. "No prize" and a custom prize are always
// among them. Empty without items.
std::vector<RouletteBonusItemData> Of(std::vector<RouletteBonusItemData> items, bool isLiveSite);
// The first slot of that kind; the last slot when none has it.
int IndexOf(const std::vector<RouletteBonusItemData>& filled, RouletteBonusItemType kind);

}  // namespace RouletteSlots
