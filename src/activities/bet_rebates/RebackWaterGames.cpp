/*
 * Fetches pages until at least one row is full or the games end, and keeps the remainder in
 * waiting_ for the next call.
 */
#include "activities/bet_rebates/RebackWaterGames.h"

RebackWaterGames::RebackWaterGames(const RebackWaterDetailData& detail, FetchPage fetch)
    : excludedIds_(detail.IsAllGame ? QStringList() : detail.ExcludeGameIds), fetch_(std::move(fetch)) {}

Task<std::optional<std::vector<RebackWaterGames::Row>>> RebackWaterGames::NextRows() {
  std::vector<Row> rows;
  while (rows.empty() && !isAtEnd_) {
    const Ref<GamePageInfo> page = co_await fetch_(pageNo_ + 1);
    if (!page) co_return std::nullopt;
    // Advanced only after a success, so a failed page is asked for again and the games already
    // waiting aren't lost.
    ++pageNo_;
    isAtEnd_ = !page->Paging || page->Paging->LastPage || page->GameMachineContentList.empty();
    for (const GameMachineContent& game : page->GameMachineContentList) {
      if (!excludedIds_.contains(game.GameId)) waiting_.push_back(game);
      if (waiting_.size() == UNIT_MAX_COUNT) rows.push_back(std::exchange(waiting_, {}));
    }
  }
  if (isAtEnd_ && !waiting_.empty()) rows.push_back(std::exchange(waiting_, {}));
  co_return rows;
}
