#pragma once

// The server ends a login before the client hears of it. What it refuses in between is the player's own
// doing, and no reason to tell him that he was thrown out.

#include <optional>

#include "services/PlayerSession.h"

class PendingLogout {
 public:
  // Lasts until the login has ended.
  static void Begin() { session_.emplace(); }
  static bool IsUnderWay() { return session_ && session_->IsCurrent(); }

 private:
  static inline std::optional<PlayerSession::Ticket> session_;
};
