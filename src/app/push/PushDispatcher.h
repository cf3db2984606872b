#pragma once

// The first stop of every push. Balances and news are handled here; every other type goes to the lobby, and
// waits in line while there is none.

#include <QString>
#include <deque>

#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"

class PushDispatcher : public std::enable_shared_from_this<PushDispatcher> {
 public:
  static constexpr int kLobbyLookMilliseconds = 50;

  // What can't be read or handled is logged and dropped.
  void Receive(const QString& data);

 private:
  struct Waiting {
    QString BizType;
    QString Content;
    PlayerSession::Ticket Session;
  };
  // One at a time, so that an older answer can't overwrite a newer one; pushes that come meanwhile share the
  // next.
  struct Refresh {
    Task<> (*Fetch)();
    bool IsRunning = false;
    bool IsWanted = false;
  };

  void Dispatch(const QString& bizType, const QString& content);
  Task<> Run(Refresh* refresh);
  void ServeLobby();

  static Task<> FetchPlayer();
  static Task<> FetchUnreadNews();
  // These two are defined beside the lobby.
  static bool HasLobby();
  static void HandToLobby(const QString& bizType, const QString& content);

  Refresh player_{FetchPlayer};
  Refresh unreadNews_{FetchUnreadNews};
  std::deque<Waiting> waiting_;
  ClockTimer nextLook_;
};
