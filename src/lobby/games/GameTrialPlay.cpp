/*
 * Turns the recent games row into one of trial games by overriding where the games come from.
 */
#include "lobby/games/GameTrialPlay.h"

#include "data/DataOrLog.h"
#include "data/PlayerInformation.h"
#include "lobby/games/GameTrialPlay2.h"
#include "services/game/GameService.h"

REGISTER_COMPONENT(GameTrialPlay);

namespace {

constexpr int kTrialStripGames = 4;

}  // namespace

void GameTrialPlay::OnCreate() {
  // The base call is needed, as it hides the row when the session changes.
  GameRecentPlay::OnCreate();
  OnTap(MoreButton, GameTrialPlay2::OpenAll);
}

Task<Ref<std::vector<GameMachineContent>>> GameTrialPlay::FetchGames() {
  // Null makes the inherited refresh hide the row, so a logged-in player costs no request.
  if (PlayerInformation::Instance().IsLogin()) co_return nullptr;
  auto request = GameService::GetGamePageInfo({}, {}, QStringList(), 1, kTrialStripGames,
                                              CategoryNavigationType::Trial, "");
  const auto page = co_await DataOrLog("GetGamePageInfo", std::move(request));
  if (!page) co_return nullptr;
  co_return std::make_shared<std::vector<GameMachineContent>>(page->GameMachineContentList);
}
