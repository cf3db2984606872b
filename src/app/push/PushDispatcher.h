#pragma once

// PushDispatcher holds the push channel and takes every push. It handles balances and news itself; every
// other type goes to the lobby, and waits in line while there is none.

#include <QString>
#include <deque>

#include "app/push/PushConnection.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"

class PushDispatcher : public std::enable_shared_from_this<PushDispatcher> {
 public:
  static constexpr int kLobbyLookMilliseconds = 50;

  // A push that can't be read or handled is logged and dropped.
  void Receive(const QString& data);
  // Opens the channel when a player is logged in, unless it is kept open already.
  void FollowLogin() { connection_.FollowLogin(); }

 private:
  struct Waiting {
    QString BizType;
    QString Content;
    PlayerSession::Ticket Session;
  };
  // A fetch that pushes ask for. Only one runs at a time, so that an older answer can't overwrite a newer
  // one. Pushes that come meanwhile share the next.
  struct Refresh {
    Task<> (*Fetch)();
    bool IsRunning = false;
    bool IsWanted = false;
  };

  // Fetches what pushes would have told while there was no channel.
  void CatchUp();
  void Dispatch(const QString& bizType, const QString& content);
  Task<> Run(Refresh* refresh);
  void ServeLobby();

  static Task<> FetchPlayer();
  static Task<> FetchUnreadNews();
  // Defined in LobbyPushes.cpp.
  static bool HasLobby();
  static void HandToLobby(const QString& bizType, const QString& content);

  Refresh player_{FetchPlayer};
  Refresh unreadNews_{FetchUnreadNews};
  std::deque<Waiting> waiting_;
  ClockTimer nextLook_;
  PushConnection connection_{[this] { CatchUp(); }};
};
