#pragma once

// The list of the player's bets, by kind of game and days as he chooses, under their totals.

#include "core/json/OrderedMap.h"
#include "kit/records/RecordList.h"
#include "ui/BaseCanvasWnd.h"

class HistoryBetWnd : public BaseCanvasWnd {
 public:
  Part<RecordList> Bets{this, "Bets"};

  void SetData(Action backAction);

 private:
  Task<std::optional<RecordPage>> FetchPage(RecordFilter filter, PageRequest page);

  // The kinds of games, from the first reply that names any.
  OrderedMap<QString> apiTypes_;
};
