/*
 * Builds the slots in two steps: the items are first reduced to one prize of each kind in the
 * order of OrderNum, and these are then repeated until twelve slots are full. IndexOf searches
 * that result, so it must get the filled list and not the server's.
 */
#include "kit/wheel/RouletteSlots.h"

#include <algorithm>

namespace RouletteSlots {
namespace {

using Item = RouletteBonusItemData;
using Kind = RouletteBonusItemType;

bool HasKind(const std::vector<Item>& items, Kind kind) {
  return std::ranges::find(items, kind, &Item::Type) != items.end();
}

void MakeCustom(Item& item) {
  item.Type = Kind::Custom;
  item.Icon.clear();
}

// Whether an item takes the place of an earlier one of its kind. Of fixed sums the wheel shows the smallest.
bool StandsForKind(const Item& item, const Item& earlier) {
  if (item.Type == Kind::FixedBrl && item.Bonus != earlier.Bonus) return item.Bonus < earlier.Bonus;
  // Otherwise the higher OrderNum wins, and on a tie the earlier item stays.
  return item.OrderNum > earlier.OrderNum;
}

std::vector<Item> DistinctPrizes(std::vector<Item> items, bool isLiveSite) {
  // With -1 it sorts ahead of items numbered from 0.
  if (!HasKind(items, Kind::Null)) items.push_back({.Type = Kind::Null, .Name = "Null", .OrderNum = -1});
  // This comes before the check for a custom prize, so a converted item counts as one and no
  // second is added.
  for (Item& item : items) {
    if (!isLiveSite && item.Name == "Live") MakeCustom(item);
  }
  if (!HasKind(items, Kind::Custom))
    items.push_back({.Type = Kind::Custom, .Name = "Null", .OrderNum = static_cast<int>(items.size()) + 1});
  std::ranges::stable_sort(items, {}, &Item::OrderNum);

  std::vector<Item> prizes;
  for (const Item& item : items) {
    const auto chosen = std::ranges::find(prizes, item.Type, &Item::Type);
    if (chosen == prizes.end()) {
      prizes.push_back(item);
    } else if (StandsForKind(item, *chosen)) {
      *chosen = item;
    }
  }
  return prizes;
}

}  // namespace

std::vector<Item> Of(std::vector<Item> items, bool isLiveSite) {
  if (items.empty()) return {};
  const std::vector<Item> prizes = DistinctPrizes(std::move(items), isLiveSite);
  std::vector<Item> filled;
  for (size_t slot = 0; slot < kAwardCount; ++slot) {
    filled.push_back(prizes[slot % prizes.size()]);
    // Marks the start of a third round: with five prizes slot 10 becomes custom, while with six or
    // more the number is never reached.
    if (slot == 2 * prizes.size()) MakeCustom(filled.back());
  }
  return filled;
}

int IndexOf(const std::vector<Item>& filled, Kind kind) {
  const auto slot = std::ranges::find(filled, kind, &Item::Type);
  return slot == filled.end() ? kAwardCount - 1 : static_cast<int>(slot - filled.begin());
}

}  // namespace RouletteSlots
