#pragma once

// PlayGameLaunch leads a game from the tap on its tile to the way back: the link, the look at the balance,
// the window, and what the lobby does afterwards. LobbyScene::OpenPlayGameWnd starts it.

#include "engine/Event.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/game/GameModels.h"

class LobbyScene;

class PlayGameLaunch : public std::enable_shared_from_this<PlayGameLaunch> {
 public:
  using Action = std::function<void()>;

  struct Request {
    QString Name;
    QString ApiId;
    QString GameId;  // empty for the provider's own lobby
    bool IsTrial = false;
    Action FinsihAction;
    Action CloseAction;
  };

  // Does nothing while a game is open or on its way.
  static void Start(LobbyScene& lobby, Request request);
  // Whether a game is yet to open, also while the player is asked about his low balance.
  static bool IsUnderWay();

  PlayGameLaunch(LobbyScene& lobby, Request request);

 private:
  // Null once the lobby is gone or another player has come.
  LobbyScene* Lobby() const;

  Task<> Run();
  Task<> GetGameLink();
  // Tells the player why there is no link, in the server's own words where it sent any.
  void OnGameLinkError(const QString& message) const;
  // Asks a player with a low balance whether he wants to deposit first. False when there is nothing to ask.
  bool AskAboutBalance();
  Task<> LoadPlayGameWnd();
  void Leave() const;

  std::weak_ptr<LobbyScene> lobby_;
  PlayerSession::Ticket session_;
  Request request_;
  Ref<GameLink> gameLink_;
  // Keeps the player's money in the game, see GameMoney. The window takes it over. If none opens, it ends
  // with the launch.
  std::shared_ptr<void> moneyInGame_;
  // These notice money that comes in after the link was asked for, which isn't in the game yet.
  Subscription deposits_, lateReturns_;
  bool hasNewMoney_ = false;
  bool isWaiting_ = false;
  bool hasOpened_ = false;
};
