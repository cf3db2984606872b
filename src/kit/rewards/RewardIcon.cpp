#include "kit/rewards/RewardIcon.h"

#include "core/common/EnumTable.h"

REGISTER_COMPONENT(RewardIcon);

void RewardIcon::Show(const ActivityBonusData& line) {
  using enum RouletteBonusItemType;
  static constexpr EnumTable<RouletteBonusItemType, const char*> kArt{{{Null, "empty"},
                                                                       {FixedBrl, "coins"},
                                                                       {RandomBrl, "coins"},
                                                                       {RandomJackpot, "star"},
                                                                       {Coupon, "ticket"},
                                                                       {Custom, "gift"},
                                                                       {VIPWheel, "trophy"},
                                                                       {Other, "gift"},
                                                                       {FixedLive, "gem"}}};
  art_.Set(line.BonusArt.isEmpty() ? kArt[line.BonusItemType] : line.BonusArt);
  if (line.IconPath.isEmpty() || !line.BonusArt.isEmpty()) return Picture->Clear();
  Picture->Load(line.IconPath);
}
