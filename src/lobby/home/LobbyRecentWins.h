#pragma once

// The strip of the day's and the week's big wins. It moves on by itself while it can be seen.

#include "engine/Clock.h"
#include "services/game/RankService.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class LobbyRecentWins : public UIComponent {
 public:
  Part<ScrollerEX> UnitEX{this, "WinList"};

  // From the rank store. Whether the strip shows is its page's business.
  void Refresh();
  // Asks the server instead, and passes on what it has. Nothing in the client calls it.
  static Task<> GetRankData(RankType type, std::function<void(std::vector<RankUnitData>)> finishAction);
  bool HasWins() const { return UnitEX->GetNumberOfCells() > 0; }
  int SelectIndex() const { return selectIndex_; }

 protected:
  void OnCreate() override;
  void OnEnable() override { ContinueAutoPlayNext(); }
  void OnDisable() override { autoPlay_.Cancel(); }

 private:
  void ContinueAutoPlayNext();
  void PlayNext();

  int selectIndex_ = 0;
  ClockTimer autoPlay_;
};
