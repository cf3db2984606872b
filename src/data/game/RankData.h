#pragma once

// RankData holds the winners that the home page shows. Each list is absent until its first successful fetch,
// and stays when a later one fails.

#include "core/common/Singleton.h"
#include "services/game/RankService.h"

class RankData : public Singleton<RankData> {
 public:
  std::optional<std::vector<RankUnitData>> rankUnitRecentWinnerData;  // the day's winners
  std::optional<std::vector<RankUnitData>> rankUnitWeeklyEliteData;

  Task<> GetRankData(RankType type);
  void Clear() { *this = {}; }
};
