#pragma once

// LastWithdrawal follows the player's newest withdrawal, whichever page has ordered it. Before its order is
// answered, nobody knows what can be ordered next. Once the server no longer lists it as under review, it has
// been decided: the player is then led to his transactions, also on a page that he opens later.

#include <optional>

#include "core/common/Singleton.h"
#include "data/Balance.h"
#include "data/SentWrite.h"
#include "engine/Clock.h"

class LastWithdrawal : public Singleton<LastWithdrawal> {
 public:
  SentWrite Order;

  void TakePlaced(const PlayerSession::Owner& owner) {
    expectedBy_ = owner;
    listedFrom_ = Clock::Instance().Milliseconds() + kBookingMilliseconds;
  }
  // The server has named a withdrawal of the present player under review.
  void TakeUnderReview() {
    expectedBy_.emplace();
    listedFrom_ = 0;
  }
  // Nobody knows whether the order was placed: the server's list will tell.
  void TakeUnknown() { expectedBy_.reset(); }
  // The player has read that his withdrawal was decided. While the server's list may still lack a new order,
  // the decision on that order is yet to come.
  void TakeToldDecision() {
    if (Clock::Instance().Milliseconds() >= listedFrom_) expectedBy_.reset();
  }

  // Whether the present player has a withdrawal that the server will decide, or has decided.
  bool IsExpected() const { return expectedBy_ && expectedBy_->Now() == PlayerSession::Presence::Here; }

 private:
  std::optional<PlayerSession::Owner> expectedBy_;
  // Before this moment the server's list may not hold the newest order yet.
  int64_t listedFrom_ = 0;
};
