#pragma once

// Today's jackpot ranking on the home page: its prize, the time that is left, and the best players below the
// player's own row.

#include "engine/scene/Property.h"
#include "services/jackpot/JackpotRankModels.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/text/CountdownText.h"

struct RankUnitMatchScheduleCellViewData {
  Ref<JackpotRankData> Data;  // none after a failure
  std::function<Task<>()> Retry;
};

class RankUnitMatchSchedule : public RecordCell<RankUnitMatchScheduleCellViewData> {
 public:
  static constexpr size_t LIST_COUNT = 10;

  Part<::CountdownText> CountdownText{this, "CountdownText"};
  Part<TextItem> TotalText{this, "TotalText"};
  Part<ScrollerEX> RankEX{this, "MatchList"};
  Part<ButtonItem> RetryButton{this, "RankRetryButton"};

 protected:
  void OnCreate() override;
  void Show(const RankUnitMatchScheduleCellViewData& panel) override;

 private:
  Property<bool> showsAward_{this, "award"};
  Property<bool> isEmpty_{this, "empty"};
  Property<bool> hasFailed_{this, "failed"};
};
