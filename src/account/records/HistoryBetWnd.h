#pragma once

// The player's bets by kind of game and days, under the totals of that choice.

#include "core/json/OrderedMap.h"
#include "kit/records/RecordList.h"
#include "ui/BaseCanvasWnd.h"

class HistoryBetWnd : public BaseCanvasWnd {
 public:
  Part<RecordList> Bets{this, "Bets"};

  void SetData(Action backAction);

 private:
  Task<std::optional<RecordPage>> FetchPage(RecordFilter filter, PageRequest page);

  // Those of the first reply that has any.
  OrderedMap<QString> apiTypes_;
};
