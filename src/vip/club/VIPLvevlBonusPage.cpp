/*
 * Lists the medals' rewards under a tab for each kind of bonus. SetData keeps its own filtered and
 * sorted copy of the standing, then fills the tabs. A tab's callback runs ShowBonusType, which
 * rebuilds the panels from that copy, so both members must be set before the tab group is.
 */
#include "vip/club/VIPLvevlBonusPage.h"

#include "data/PlayerInformation.h"

REGISTER_COMPONENT(VIPLvevlBonusPage);

void VIPLvevlBonusPage::SetData(Ref<VIPDetailData> vipDetail, Ref<VIPPlayer2Data> player2Data,
                                Action backAction) {
  BindBack(std::move(backAction));
  VIPDetail = std::move(vipDetail);
  // A null standing leaves the previous copy in place, and the steps below work on that.
  if (player2Data) Player2Data = *player2Data;
  auto& medals = Player2Data.VipLevelRewardsVoMap;
  std::erase_if(medals, [](const auto& medal) { return medal.second.VipLevelRewardsVos.empty(); });
  // The sort is stable, so entries with the same medal keep the order in which they came.
  std::ranges::stable_sort(medals, {}, [](const auto& medal) { return medal.second.MedalId; });
  isEmpty_.Set(medals.empty());
  if (const auto& player = PlayerInformation::Instance().PlayerData()) playerIcon_.Set(player->ProfileIcon);

  // The text keys of the tabs, in the order of BonusType.
  static constexpr const char* kTabKeys[] = {"VipClubLevelReward", "VipClubWeeklyBonus",
                                             "VipClubMonthlyBonus"};
  const auto types = VIPClubRules::BonusTypesOf(Player2Data);
  QStringList names;
  for (const auto type : types) names << TextOf(kTabKeys[static_cast<int>(type)]);
  // The index counts the tabs shown, not the enum's values. With no weekly bonus, tab 1 is the
  // monthly one, so the callback keeps its own copy of the list.
  TabGroup->SetData(names, [this, types](int index, const QString&) { ShowBonusType(types[index]); });
}

void VIPLvevlBonusPage::ShowBonusType(VIPClubRules::BonusType type) {
  BonusItems.Clear();
  for (const auto& [grades, medal] : Player2Data.VipLevelRewardsVoMap) {
    VIPLevelBonusBonus& panel = BonusItems.Add();
    // The callback knows its panel by address and shuts all the others, so a tap never leaves two
    // tables open.
    panel.SetData(VIPDetail->VIPInfoDatas, type, grades, Player2Data.VipGrade, medal, [this, &panel] {
      for (const auto& other : BonusItems)
        if (other.get() != &panel) other->SetExpanded(false);
    });
  }
  // A visitor has no grade by which a table would open, so the first one does.
  if (Player2Data.VipGrade.isEmpty() && !BonusItems.empty()) (*BonusItems.begin())->SetExpanded(true);
}
