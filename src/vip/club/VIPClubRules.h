#pragma once

// What the club's screens work out from the server's records.

#include <QSet>

#include "services/activity/vip/VIPLevels.h"
#include "services/activity/vip/VIPStanding.h"

namespace VIPClubRules {

// The text of a key by which the server names a medal or a service. "otherwise" stands in for a key that this
// client doesn't have.
QString TextOfServerKey(const QString& key, const QString& otherwise);

// The grade that follows the player's. Empty at the top, and for a grade outside its level's range.
QString NextGrade(const std::vector<VIPInfoData>& levels, int place, const QString& grade);

// The chests that wait, as one sum for each kind, without those whose claim has been sent.
std::vector<VIPTreasureChestData> ChestSums(const MyVIPInfoData& standing, const QSet<QString>& sentIds = {});

struct Privilege {
  QString Art;
  QString TitleKey;
  QString Value;
};
std::vector<Privilege> PrivilegesOf(const std::vector<VIPInfoData>& levels, int place);

enum class BonusType { LevelReward, WeeklyBonus, MonthlyBonus };
struct RewardColumn {
  QString Title;
  std::optional<Decimal> VipLevelRewardsVo::* Amount;
};
// The kinds of bonus to list: the level rewards always, the others where some grade has such a bonus.
std::vector<BonusType> BonusTypesOf(const VIPPlayer2Data& standing);
// The columns in which some row has something to show.
std::vector<RewardColumn> ColumnsOf(BonusType type, const std::vector<VipLevelRewardsVo>& rows);

}  // namespace VIPClubRules
