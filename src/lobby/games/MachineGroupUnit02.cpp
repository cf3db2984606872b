/*
 * Shows each game on a pooled tile and delays the covers a little more from tile to tile.
 */
#include "lobby/games/MachineGroupUnit02.h"

namespace {

// The covers are asked for in reading order, and none waits long.
constexpr int kCoverStepMilliseconds = 30;
constexpr size_t kMostCoverSteps = 21;

}  // namespace

REGISTER_COMPONENT(MachineGroupUnit02);

void MachineGroupUnit02::SetData(std::span<const GameMachineContent> games,
                                 const CommonMachineUnit::ClickAction& onClick, int delayLoad,
                                 bool isShowCollectButton) {
  tiles_.Resize(games.size(), *TileTemplate, TileRoot.Get());
  count_.Set(static_cast<int>(games.size()));
  for (size_t i = 0; i < games.size(); ++i) {
    // The wait stops growing at tile 21: tile 5 gets delayLoad + 150 ms, tile 21 and those after
    // it delayLoad + 630 ms.
    const int delay = delayLoad + kCoverStepMilliseconds * static_cast<int>(std::min(i, kMostCoverSteps));
    tiles_[i].Object()->setProperty("place", static_cast<int>(i));
    tiles_[i].SetData(games[i], isShowCollectButton, delay).SetClick(onClick);
  }
}
