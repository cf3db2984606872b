#include "services/PlayerSession.h"

#include "services/ServiceCaches.h"

namespace PlayerSession {
namespace {

uint64_t currentSession = 0;

}  // namespace

Ticket::Ticket() : session_(currentSession) {}

bool Ticket::IsCurrent() const {
  return session_ == currentSession;
}

Event<>& Changed() {
  static Event<> changed;
  return changed;
}

void Change() {
  ++currentSession;
  ServiceCaches::Clear();
  Changed().Raise();
}

}  // namespace PlayerSession
