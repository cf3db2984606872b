#pragma once

// Keeps one player's things from the next. A store empties itself when the player changes, and drops what
// was asked for before:
//
//   Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] { cards_.clear(); });
//
//   const PlayerSession::Ticket session;
//   const auto reply = co_await ...;
//   if (!session.IsCurrent()) co_return;

#include <QString>
#include <cstdint>

#include "engine/Event.h"

namespace PlayerSession {

// Stands for whoever plays when it is made, also for a visitor who isn't logged in.
class Ticket {
 public:
  Ticket();
  bool IsCurrent() const;

 private:
  uint64_t session_;
};

// At every login and logout, after the kept replies have gone and before the screens hear of it.
Event<>& Changed();

// For the player store alone.
void Change();

// What AccountService asks of PlayerInformation, which defines these one floor up.
bool IsLogin();
void LogIn(const QString& sid);
void SetPushToken(const QString& token);
void LogOut();

// Whether the player has typed or sent something in the login popup, which defines this. Then nobody is
// logged in whom he hasn't asked for.
bool IsPlayerLoggingIn();

}  // namespace PlayerSession
