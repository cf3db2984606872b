#pragma once

// One game from the tap on its tile to the way back: the link, the look at the balance, the window, and what
// the lobby does afterwards. LobbyScene::OpenPlayGameWnd starts it.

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

  // Dropped while a game is open or on its way.
  static void Start(LobbyScene& lobby, Request request);

  PlayGameLaunch(LobbyScene& lobby, Request request);

 private:
  // Null once the lobby is gone or another player has come.
  LobbyScene* Lobby() const;

  Task<> Run();
  Task<> GetGameLink();
  // The server's own words, where it sent any.
  void OnGameLinkError(const QString& message) const;
  // False when there is nothing to ask.
  bool AskAboutBalance();
  Task<> LoadPlayGameWnd();
  void Leave() const;

  std::weak_ptr<LobbyScene> lobby_;
  PlayerSession::Ticket session_;
  Request request_;
  Ref<GameLink> gameLink_;
  // The window takes it over. If none opens it goes with the launch, whatever ends that.
  std::shared_ptr<void> moneyInGame_;
  // What has come in since the link was asked for isn't in the game yet.
  Subscription deposits_, lateReturns_;
  bool hasNewMoney_ = false;
  bool isWaiting_ = false;
};
