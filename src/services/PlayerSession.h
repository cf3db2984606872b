#pragma once

// Keeps one player's things from the next. A store empties itself when the player changes, and drops what
// was asked for before:
//
//   Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] { cards_.clear(); });
//
//   const PlayerSession::Ticket session;
//   const auto reply = co_await ...;
//   if (!session.IsCurrent()) co_return;
//
// What stands open or waits for its turn goes by its owner, and asks for him again whenever the player may
// have changed:
//
//   PlayerSession::Owner owner;
//   if (owner.Renew() == PlayerSession::Presence::Replaced) Close();

#include <QString>
#include <cstdint>
#include <memory>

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

struct Player;

enum class Presence {
  Here,      // he plays; also a visitor who has logged in since
  Away,      // nobody is logged in
  Replaced,  // another player is
  // Until the profile comes: the login's reply names somebody else, but a guest who has become a member is
  // still himself.
  Unclear,
};
inline bool MayBeAnother(Presence presence) {
  return presence == Presence::Replaced || presence == Presence::Unclear;
}

// Who plays when it is made. It outlives the session: a player who comes back is himself.
class Owner {
 public:
  Owner();
  bool IsVisitor() const { return isVisitor_; }
  Presence Now() const;
  // The same; and what a visitor has opened is the player's from now on, if he has logged in since.
  Presence Renew();

 private:
  std::shared_ptr<const Player> player_;
  bool isVisitor_;
};

// At every login and logout, after the kept replies have gone and before the screens hear of it.
Event<>& Changed();

// What the login's reply calls him, and his profile since it is there. Empty for a visitor.
QString Name();

// These two are for the player store alone.
void Change(const QString& loginName = {});
void TakeProfile(const QString& id, const QString& name);

// What AccountService asks of PlayerInformation, which defines these one floor up.
bool IsLogin();
void LogIn(const QString& sid, const QString& name);
void SetPushToken(const QString& token);
void LogOut();

// Whether the player has typed or sent something in the login popup, which defines this. Then nobody is
// logged in whom he hasn't asked for.
bool IsPlayerLoggingIn();

}  // namespace PlayerSession
