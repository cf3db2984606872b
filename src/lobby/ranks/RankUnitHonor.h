#pragma once

// A board of the day's or the week's biggest wins. A well filled one rolls on by itself while it can be seen.

#include "engine/Clock.h"
#include "engine/scene/Property.h"
#include "services/game/RankService.h"
#include "ui/lists/ScrollerEX.h"

struct RankUnitHonorCellViewData {
  std::vector<RankUnitData> RankUnitDatas;
};

class RankUnitHonor : public RecordCell<RankUnitHonorCellViewData> {
 public:
  static constexpr int LIST_COUNT = 10;
  // From this many wins on the board repeats them to fill its rows, and rolls.
  static constexpr int ENABLE_RANK_ANIM = 6;

  Part<ScrollerEX> UnitEX{this, "HonorList"};

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override { rotation_.Cancel(); }
  void Show(const RankUnitHonorCellViewData& board) override;

 private:
  void AwaitNextStep();
  void RankAnim();

  int nextDataIndex_ = 0;
  ClockTimer rotation_;
  Property<bool> isEmpty_{this, "empty"};
};
