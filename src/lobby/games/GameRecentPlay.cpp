/*
 * Fills a row of game tiles from whatever FetchGames returns, and hides itself when that is null
 * or empty. A derived class can override FetchGames and keep the rest of the refresh.
 */
#include "lobby/games/GameRecentPlay.h"

#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "lobby/games/CommonMachineUnit.h"
#include "lobby/games/GameLaunch.h"
#include "services/PlayerSession.h"
#include "services/game/GameService.h"

namespace {

class RecentGameCell : public RecordCell<GameMachineContent> {
  void Show(const GameMachineContent& game) override {
    Tile->SetData(game).SetClick([](const GameMachineContent& tapped) { GameLaunch::Play(tapped); });
  }

  Part<CommonMachineUnit> Tile{this, "Tile"};
};

}  // namespace

REGISTER_COMPONENT(RecentGameCell);
REGISTER_COMPONENT(GameRecentPlay);

void GameRecentPlay::OnCreate() {
  Listen(PlayerSession::Changed(), [this] {
    // A reply still under way belongs to the former session and must not show the list again after
    // it was hidden.
    requests_.Drop();
    Object()->SetActive(false);
  });
}

Task<> GameRecentPlay::RefreshData() {
  const auto ticket = requests_.Begin();
  const auto games = co_await FetchGames();
  if (!ticket.IsLatest()) co_return;
  Object()->SetActive(games && !games->empty());
  // After a failure the old rows remain in the hidden list.
  if (games) ScrollerView->SetData(MakeRows("Game", *games));
}

Task<Ref<std::vector<GameMachineContent>>> GameRecentPlay::FetchGames() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  // Without a login, site data or the RecentWin switch, no request is sent.
  if (!PlayerInformation::Instance().IsLogin() || !site || !site->RecentWin) co_return nullptr;
  co_return co_await DataOrLog("GetRecentPlay", GameService::GetRecentPlay());
}
