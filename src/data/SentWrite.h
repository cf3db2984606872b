#pragma once

// The newest write of its kind, whichever page has sent it. Until it has been answered, nobody knows what can
// be offered next.

#include <optional>

#include "engine/Task.h"
#include "services/PlayerSession.h"

class SentWrite {
 public:
  void Take(Task<> answered) { sent_ = {std::move(answered), {}}; }
  // Ends once it has been answered, or another player plays.
  Task<> UntilAnswered() const;

 private:
  struct Sent {
    Task<> Answered;
    PlayerSession::Owner Sender;
  };
  std::optional<Sent> sent_;
};
