#include "kit/rewards/RewardIcon.h"

REGISTER_COMPONENT(RewardIcon);

void RewardIcon::Show(const ActivityBonusData& line) {
  // In the order of RouletteBonusItemType.
  static constexpr const char* kArt[] = {"empty", "coins",  "coins", "star", "ticket",
                                         "gift",  "trophy", "gift",  "gem"};
  art_.Set(line.BonusArt.isEmpty() ? kArt[static_cast<int>(line.BonusItemType)] : line.BonusArt);
  if (line.IconPath.isEmpty() || !line.BonusArt.isEmpty()) return Picture->Clear();
  Picture->Load(line.IconPath);
}
