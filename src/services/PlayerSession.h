#pragma once

// PlayerSession keeps one player's things from the next. A store empties itself when the player changes, and
// drops what was asked for before:
//
//   Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] { cards_.clear(); });
//
//   const PlayerSession::Ticket session;
//   const auto reply = co_await ...;
//   if (!session.IsCurrent()) co_return;
//
// A window that stands open, or a popup that waits for its turn, keeps its owner, and asks about him whenever
// the player may have changed:
//
//   PlayerSession::Owner owner;
//   if (owner.Renew() == PlayerSession::Presence::Replaced) Close();

#include <QString>
#include <cstdint>
#include <memory>

#include "engine/Event.h"

namespace PlayerSession {

// A Ticket stands for whoever plays when it is made, also for a visitor who isn't logged in.
class Ticket {
 public:
  Ticket();
  bool IsCurrent() const;

 private:
  uint64_t session_;
};

struct Player;

enum class Presence {
  Here,      // the owner plays; a visitor also after he has logged in
  Away,      // nobody is logged in
  Replaced,  // another player is logged in
  // The login's reply names another player, but he may be the owner: a guest who has become a member has a
  // new name. His profile will tell.
  Unclear,
};
inline bool MayBeAnother(Presence presence) {
  return presence == Presence::Replaced || presence == Presence::Unclear;
}

// An Owner stands for whoever plays when it is made. It outlives the session, and knows the player again when
// he logs in later.
class Owner {
 public:
  Owner();
  bool IsVisitor() const { return isVisitor_; }
  Presence Now() const;
  // Tells the same as Now. If a visitor has logged in since, what he has opened belongs to that player from
  // now on.
  Presence Renew();

 private:
  std::shared_ptr<const Player> player_;
  bool isVisitor_;
};

// Raised at every login and logout, after the cached replies have gone and before the screens hear of it.
Event<>& Changed();

// The player's name, from the login's reply until his profile tells it. Empty for a visitor.
QString Name();

// Only PlayerInformation calls these two.
void Change(const QString& loginName = {});
void TakeProfile(const QString& id, const QString& name);

// What AccountService needs of PlayerInformation, which it can't include. Defined in PlayerInformation.cpp.
bool IsLogin();
void LogIn(const QString& sid, const QString& name);
void SetPushToken(const QString& token);
void LogOut();

// Whether the player has typed or sent something in the login popup. Then no login counts that he hasn't
// asked for. Defined in PopLoginAndRegister.cpp.
bool IsPlayerLoggingIn();

}  // namespace PlayerSession
