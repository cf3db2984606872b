#pragma once

// Where the player's newest withdrawal stands, whichever page has ordered it. While it is on its way, nobody
// knows what can be ordered next. Once the server names none under review any more, it has been decided: the
// player is then led to his transactions, also on a page that he opens later.

#include <optional>

#include "core/common/Singleton.h"
#include "data/SentWrite.h"

class LastWithdrawal : public Singleton<LastWithdrawal> {
 public:
  SentWrite Order;

  void TakePlaced(const PlayerSession::Owner& owner) { expectedBy_ = owner; }
  // The server has named a withdrawal of the present player under review.
  void TakeUnderReview() { expectedBy_.emplace(); }
  // The server's list will tell whether there is one.
  void TakeUnknown() { expectedBy_.reset(); }
  // The player has read that it was decided.
  void TakeToldDecision() { expectedBy_.reset(); }

  // Whether the present player has a withdrawal that the server will decide, or has decided.
  bool IsExpected() const { return expectedBy_ && expectedBy_->Now() == PlayerSession::Presence::Here; }

 private:
  std::optional<PlayerSession::Owner> expectedBy_;
};
