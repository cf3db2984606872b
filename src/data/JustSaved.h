#pragma once

// What the server has just taken from the player. All that is read in the next seconds may be from before it,
// so this goes before that.

#include "data/Balance.h"
#include "engine/Clock.h"
#include "services/PlayerSession.h"

template <class T>
class JustSaved {
 public:
  void Put(T value, PlayerSession::Ticket session = {}) {
    saved_ = {std::move(value), session, Clock::Instance().Milliseconds() + kBookingMilliseconds};
  }
  void Drop() { saved_.reset(); }
  // Null once the server can tell by itself, and for another player.
  const T* Get() const {
    const bool holds =
        saved_ && saved_->Session.IsCurrent() && Clock::Instance().Milliseconds() < saved_->Until;
    return holds ? &saved_->Value : nullptr;
  }

 private:
  struct Saved {
    T Value;
    PlayerSession::Ticket Session;
    int64_t Until;
  };
  std::optional<Saved> saved_;
};
