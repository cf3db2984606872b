/*
 * Fetches one ranking and, if the server reports success, stores it in the list for its type: Day
 * in the recent winners, other types in the weekly elite.
 */
#include "data/game/RankData.h"

Task<> RankData::GetRankData(RankType type) {
  const auto rank = co_await RankService::GetRank(type);
  if (!rank->IsSuccess()) co_return;
  (type == RankType::Day ? rankUnitRecentWinnerData : rankUnitWeeklyEliteData) = rank->Data;
}
