#include "services/PlayerSession.h"

#include "services/ServiceCaches.h"

namespace PlayerSession {

// The player of one session. All owners that were made in it share him, so that they also know what his
// profile tells later.
struct Player {
  QString Name;
  QString Id;
  bool HasProfile = false;
};

namespace {

uint64_t currentSession = 0;
auto player = std::make_shared<Player>();

}  // namespace

Ticket::Ticket() : session_(currentSession) {}

bool Ticket::IsCurrent() const {
  return session_ == currentSession;
}

Owner::Owner() : player_(player), isVisitor_(!IsLogin()) {}

Presence Owner::Now() const {
  if (isVisitor_) return Presence::Here;
  if (!IsLogin()) return Presence::Away;
  if (player_ == player) return Presence::Here;
  if (player_->HasProfile && player->HasProfile)
    return player_->Id == player->Id ? Presence::Here : Presence::Replaced;
  if (!player_->Name.isEmpty() && player_->Name == player->Name) return Presence::Here;
  return player->HasProfile ? Presence::Replaced : Presence::Unclear;
}

Presence Owner::Renew() {
  const Presence presence = Now();
  if (presence == Presence::Here) *this = Owner();
  return presence;
}

Event<>& Changed() {
  static Event<> changed;
  return changed;
}

QString Name() {
  return player->Name;
}

void Change(const QString& loginName) {
  ++currentSession;
  player = std::make_shared<Player>(loginName);
  ServiceCaches::Clear();
  Changed().Raise();
}

void TakeProfile(const QString& id, const QString& name) {
  *player = {name, id, true};
}

}  // namespace PlayerSession
