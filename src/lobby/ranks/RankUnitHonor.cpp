/*
 * Shows a board of wins, each of which starts its game when tapped, and moves it on by itself when
 * there are enough of them. Show builds the rows and decides whether they loop. From then on
 * AwaitNextStep sets a timer, and RankAnim sets the next one and slides by a row.
 */
#include "lobby/ranks/RankUnitHonor.h"

#include "engine/Console.h"
#include "engine/scene/Sight.h"
#include "lobby/games/CommonMachineUnit.h"
#include "lobby/games/GameLaunch.h"
#include "lobby/ranks/GameOfWin.h"
#include "ui/text/Money.h"

namespace {

constexpr int kHonorStepMilliseconds = 3000;
constexpr double kHonorMoveSeconds = 0.6;

class RankUnitHonorUnit : public RecordCell<RankUnitData> {
  void Show(const RankUnitData& win) override {
    if (win.GameCover.isEmpty()) Console::Warning("[Warning] RankHonorItemUnit - iconUrl is null");
    CommonMachineUnit::LoadCover(*GameIconImage, win.GameCover);
    GameNameText->SetText(win.GameName);
    PlayerIconImage->Load(win.ProfileIcon);
    PlayerNameText->SetText(TextOf("HomePlayerJustWon", {{"PlayerID", win.Nickname}}));
    RewardText->SetText(Money::Text(win.Payout));
    isMaintained_.Set(win.Status == u"MAINTAIN");
  }

  Part<PictureSlot> GameIconImage{this, "GameIconImage"};
  Part<TextItem> GameNameText{this, "GameNameText"};
  Part<PictureSlot> PlayerIconImage{this, "PlayerIconImage"};
  Part<TextItem> PlayerNameText{this, "PlayerNameText"};
  Part<TextItem> RewardText{this, "RewardAmount"};
  Property<bool> isMaintained_{this, "maintained"};
};

}  // namespace

REGISTER_COMPONENT(RankUnitHonorUnit);
REGISTER_COMPONENT(RankUnitHonor);

void RankUnitHonor::OnCreate() {
  RecordCell::OnCreate();
  // The game is read from the tapped row's own record, so a row that repeats a win works like the
  // first.
  Keep(UnitEX->RowTapped.Subscribe(
      [this](int index) { GameLaunch::Play(GameOfWin(UnitEX->RecordAt<RankUnitData>(index))); }));
}

void RankUnitHonor::OnEnable() {
  RecordCell::OnEnable();
  AwaitNextStep();
}

void RankUnitHonor::Show(const RankUnitHonorCellViewData& board) {
  const int totalCount = std::min<int>(std::ssize(board.RankUnitDatas), LIST_COUNT);
  UnitEX->Loop = totalCount >= ENABLE_RANK_ANIM;
  CellRows rows;
  // A looping board is filled up to LIST_COUNT by starting over: with four wins, position 4 shows
  // win 0 again and position 5 win 1. Without a loop each win appears once.
  for (int position = 0; position < (UnitEX->Loop ? LIST_COUNT : totalCount); ++position)
    rows.push_back(MakeRow("RankHonorItemUnit", board.RankUnitDatas[position % totalCount]));
  isEmpty_.Set(rows.empty());
  UnitEX->SetData(std::move(rows));
  nextDataIndex_ = 0;
  AwaitNextStep();
}

void RankUnitHonor::AwaitNextStep() {
  // Show and OnEnable can both come while a step is pending. Cancelling it first keeps a single
  // timer running.
  rotation_.Cancel();
  if (UnitEX->Loop) rotation_ = Clock::Instance().After(kHonorStepMilliseconds, [this] { RankAnim(); });
}

void RankUnitHonor::RankAnim() {
  // The next step is planned before the look at visibility, so a board that is out of sight skips
  // its move but carries on once it is seen again.
  AwaitNextStep();
  if (!IsInSight(*UnitEX)) return;
  // The first step leads to the row that shows already, so a board stands still for two steps at first.
  UnitEX->JumpTo(
      nextDataIndex_,
      {.Seconds = kHonorMoveSeconds, .Easing = Ease::InOut, .Direction = LoopJumpDirection::Forward});
  // Wrapping at LIST_COUNT fits, because steps are only planned for a looping board, which has
  // exactly that many rows.
  nextDataIndex_ = (nextDataIndex_ + 1) % LIST_COUNT;
}
