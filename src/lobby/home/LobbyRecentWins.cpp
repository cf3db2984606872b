/*
 * Merges two lists of wins from the rank store into one list of rows, and moves that list forward
 * by a timer. Refresh fills the list and starts the first wait. PlayNext starts the following wait
 * and then takes its step, so the strip keeps going until a scroll or a disable cancels the timer.
 * Snapping to a row stores its index, and the next step counts on from there.
 */
#include "lobby/home/LobbyRecentWins.h"

#include "app/UIGlobal.h"
#include "data/DataOrLog.h"
#include "data/game/RankData.h"
#include "engine/scene/Sight.h"
#include "lobby/games/CommonMachineUnit.h"
#include "lobby/home/RecentWin.h"
#include "shell/popups/DialogManager.h"

namespace {

constexpr int kWinIntervalMilliseconds = 3200;
constexpr double kWinMoveSeconds = 0.6;
// With fewer wins a loop would show the same one twice at a time.
constexpr size_t kFewestWinsToLoop = 4;

class LobbyRecentWinUnit : public RecordCell<LobbyRecentWinUnitCellViewData> {
  void Show(const LobbyRecentWinUnitCellViewData& win) override {
    CommonMachineUnit::LoadCover(*GameIconImage, win.Game.GameCover);
    GameNameText->SetText(win.Game.GameName);
    PlayerIconImage->Load(win.PlayerImageUrl);
    PlayerNameText->SetText(win.PlayerName);
    RewardText->SetText(win.ProfitAmt);
  }

  Part<PictureSlot> GameIconImage{this, "GameIconImage"};
  Part<TextItem> GameNameText{this, "GameNameText"};
  Part<PictureSlot> PlayerIconImage{this, "PlayerIconImage"};
  Part<TextItem> PlayerNameText{this, "PlayerNameText"};
  Part<TextItem> RewardText{this, "RewardAmount"};
};

}  // namespace

REGISTER_COMPONENT(LobbyRecentWinUnit);
REGISTER_COMPONENT(LobbyRecentWins);

void LobbyRecentWins::OnCreate() {
  Listen(UnitEX->RowTapped, [this](int index) {
    UIGlobal::DialogManager().ShowPopupRecentWin(UnitEX->RecordAt<LobbyRecentWinUnitCellViewData>(index));
  });
  Listen(UnitEX->Snapped, [this](int index) { selectIndex_ = index; });
  // A scroll cancels the pending step, and its end starts a full wait of 3200 ms.
  Listen(UnitEX->ScrollingChanged,
         [this](bool isScrolling) { isScrolling ? autoPlay_.Cancel() : ContinueAutoPlayNext(); });
}

void LobbyRecentWins::Refresh() {
  const RankData& ranks = RankData::Instance();
  CellRows rows;
  for (const auto* wins : {&ranks.rankUnitRecentWinnerData, &ranks.rankUnitWeeklyEliteData}) {
    // A list that is missing is passed over, and the other one still fills the strip.
    if (!*wins) continue;
    for (const RankUnitData& win : **wins)
      rows.push_back(MakeRow("LobbyRecentWinUnit", LobbyRecentWinUnitCellViewData::Of(win)));
  }
  selectIndex_ = 0;
  UnitEX->Loop = rows.size() >= kFewestWinsToLoop;
  UnitEX->SetData(std::move(rows));
  ContinueAutoPlayNext();
}

Task<> LobbyRecentWins::GetRankData(RankType type,
                                    std::function<void(std::vector<RankUnitData>)> finishAction) {
  const auto wins = co_await DataOrLog("GetRankData", RankService::GetRank(type));
  // Without wins the action isn't called at all, so a caller can't count on hearing back.
  if (wins) finishAction(*wins);
}

void LobbyRecentWins::ContinueAutoPlayNext() {
  if (IsEnabled()) autoPlay_ = Clock::Instance().After(kWinIntervalMilliseconds, [this] { PlayNext(); });
}

void LobbyRecentWins::PlayNext() {
  // The next wait starts before the checks. A strip that is dragged, out of sight or too short
  // skips this step and tries again after the next wait.
  ContinueAutoPlayNext();
  const int count = UnitEX->GetNumberOfCells();
  if (count < 2 || UnitEX->IsDragging() || !IsInSight(*UnitEX)) return;
  // Wraps at the end: with 5 rows, index 4 leads to (4 + 1) % 5 = 0. The check above keeps count
  // from being zero here.
  selectIndex_ = (selectIndex_ + 1) % count;
  UnitEX->JumpTo(selectIndex_, {.UseSpacing = false,
                                .Seconds = kWinMoveSeconds,
                                .Easing = Ease::InOut,
                                .Direction = LoopJumpDirection::Forward});
}
