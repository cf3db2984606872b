#pragma once

// PendingLogout tells that the player is logging out. The server ends the login before the client hears of
// it. What it refuses in between is no reason to tell the player that he was thrown out.

#include <optional>

#include "services/PlayerSession.h"

class PendingLogout {
 public:
  // Begins a logout, which is under way until the login has ended.
  static void Begin() { session_.emplace(); }
  static bool IsUnderWay() { return session_ && session_->IsCurrent(); }

 private:
  static inline std::optional<PlayerSession::Ticket> session_;
};
