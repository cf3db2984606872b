/*
 * Fills a block with the first page of trial games, for visitors only and if the site offers
 * trials. It hides itself when there is nothing to show.
 */
#include "lobby/games/GameTrialPlay2.h"

#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "lobby/games/GameLaunch.h"
#include "services/game/GameService.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(GameTrialPlay2);

void GameTrialPlay2::OnCreate() {
  OnTap(MoreButton, OpenAll);
}

void GameTrialPlay2::OpenAll() {
  LobbyScene::Instance()->OpenLobbyGameWnd({}, {}, {}, CategoryNavigationType::Trial);
}

Task<> GameTrialPlay2::RefreshData() {
  // The ticket is taken before the early exit, so that a reply to an earlier refresh can't bring
  // the block back after a login.
  const auto ticket = requests_.Begin();
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (PlayerInformation::Instance().IsLogin() || !site || !site->TrialGame)
    co_return Object()->SetActive(false);
  const int tileCount = tileCount_.Get();
  auto request =
      GameService::GetGamePageInfo({}, {}, QStringList(), 1, tileCount, CategoryNavigationType::Trial, "");
  const auto page = co_await DataOrLog("GetGamePageInfo", std::move(request));
  if (!ticket.IsLatest()) co_return;
  Object()->SetActive(page && !page->GameMachineContentList.empty());
  if (!page) co_return;
  const std::span games(page->GameMachineContentList);
  // The reply may hold more or fewer games than asked for: with 8 tiles, 10 games are cut to 8 and
  // 5 stay 5.
  Games->SetData(games.first(std::min<size_t>(games.size(), tileCount)),
                 [](const GameMachineContent& game) { GameLaunch::Play(game); });
}
