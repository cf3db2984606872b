#pragma once

// The strip of the day's and the week's big wins. It moves on by itself while it can be seen.

#include "engine/Clock.h"
#include "services/game/RankService.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class LobbyRecentWins : public UIComponent {
 public:
  Part<ScrollerEX> UnitEX{this, "WinList"};

  // Takes the wins from the rank store. The home page decides whether the strip shows.
  void Refresh();
  // Asks the server for the wins, and hands them to the action. Nothing in the client calls it.
  static Task<> GetRankData(RankType type, std::function<void(std::vector<RankUnitData>)> finishAction);
  bool HasWins() const { return UnitEX->GetNumberOfCells() > 0; }
  // The win in view. Nothing in the client calls it.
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
