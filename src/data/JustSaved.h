#pragma once

// JustSaved holds a value that the server has just accepted from the player. What is read in the next seconds
// may still be the former value, so show this one instead.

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
  // The saved value. Null for another player, and once the server's own replies hold it.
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
