#pragma once

// The games that count for a rebate, fetched page by page and dealt into rows. Excluded games leave no gaps,
// also across pages: every row but the very last is full.

#include "engine/Task.h"
#include "services/activity/offers/BetRebates.h"
#include "services/game/GameModels.h"

class RebackWaterGames {
 public:
  using Row = std::vector<GameMachineContent>;
  // Fetches one page of games. Null for a page that has failed.
  using FetchPage = std::function<Task<Ref<GamePageInfo>>(int pageNo)>;

  static constexpr int PAGE_SIZE = 99;
  static constexpr size_t UNIT_MAX_COUNT = 3;

  RebackWaterGames(const RebackWaterDetailData& detail, FetchPage fetch);

  // The next rows: at least one, unless the games are at their end. Absent after a failure; the next call
  // tries again.
  Task<std::optional<std::vector<Row>>> NextRows();
  bool IsAtEnd() const { return isAtEnd_; }

 private:
  QStringList excludedIds_;
  FetchPage fetch_;
  int pageNo_ = 0;
  bool isAtEnd_ = false;
  Row waiting_;
};
