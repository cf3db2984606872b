#pragma once

// Remembers the player's latest exchange until the server tells of its task. Some servers record that a
// moment later: whoever shows the exchange then asks again, unseen.

#include "engine/Clock.h"
#include "services/PlayerSession.h"

class AwaitedExchange {
 public:
  static void Begin() {
    latest_ = Exchange{{}, Clock::Instance().Milliseconds() + kMostAsks * kPauseMilliseconds};
  }
  static void End() { latest_.reset(); }
  static bool IsDue() {
    return latest_ && latest_->Session.IsCurrent() && Clock::Instance().Milliseconds() < latest_->Until;
  }
  static ClockTimer AskLater(std::function<void()> ask) {
    return Clock::Instance().After(kPauseMilliseconds, std::move(ask));
  }

 private:
  static constexpr int64_t kPauseMilliseconds = 1800;
  static constexpr int kMostAsks = 7;

  struct Exchange {
    PlayerSession::Ticket Session;
    int64_t Until;
  };
  static inline std::optional<Exchange> latest_;
};
