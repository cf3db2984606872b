/*
 * Opens games and lists of games through the lobby, once the login gate lets the player pass.
 * Tiles that support a trial skip that gate. For the others, the gate is handed a retry that calls
 * the same function again.
 */
#include "lobby/games/GameLaunch.h"

#include "data/PlayerInformation.h"
#include "data/UserNotices.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"

namespace GameLaunch {

namespace {

bool IsVisitor() {
  return !PlayerInformation::Instance().IsLogin();
}

bool MayOpen(const GameMachineContent& game, std::function<void()> retry) {
  return game.SupportTrial || LobbyScene::PassesLoginGate(std::move(retry));
}

}  // namespace

void TellUnknownKind(const GameMachineContent& tile) {
  Console::Error("Can't found GameInfoType. " + tile.GameName);
  UserNotices::Toast(TextOf("GameCantOpen"));
}

void Play(const GameMachineContent& game) {
  // The retry captures by value, so it holds its own copy of the game and doesn't depend on the
  // caller's reference.
  if (!MayOpen(game, [=] { Play(game); })) return;
  LobbyScene::Instance()->OpenPlayGameWnd(game.GameName, game.ApiId, game.GameId, IsVisitor());
}

void PlayOrBrowse(const GameMachineContent& tile) {
  // Play asks the gate itself, so a game goes there before the check below.
  if (tile.GameInfoType == RecommendType::GAME) return Play(tile);
  if (!tile.SupportTrial && !LobbyScene::PassesLoginGate([=] { PlayOrBrowse(tile); })) return;
  if (tile.GameInfoType != RecommendType::API) return TellUnknownKind(tile);
  LobbyScene::Instance()->OpenLobbyGameWnd(
      tile.ApiTypeId, tile.ApiId, {},
      IsVisitor() ? CategoryNavigationType::Trial : CategoryNavigationType::Normal);
}

}  // namespace GameLaunch
