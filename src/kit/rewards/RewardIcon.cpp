#include "kit/rewards/RewardIcon.h"

#include "kit/wheel/WheelPrizes.h"

REGISTER_COMPONENT(RewardIcon);

void RewardIcon::Show(const ActivityBonusData& line) {
  using enum RouletteBonusItemType;
  // A random sum that was won is known by now, so it gets the picture of a fixed one.
  const auto kind = line.BonusItemType == RandomBrl ? FixedBrl : line.BonusItemType;
  art_.Set(line.BonusArt.isEmpty() ? WheelPrizes::ArtOf(kind) : line.BonusArt);
  if (line.IconPath.isEmpty() || !line.BonusArt.isEmpty()) return Picture->Clear();
  Picture->Load(line.IconPath);
}
