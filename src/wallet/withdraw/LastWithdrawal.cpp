/*
 * Lets a caller wait until the newest sent withdrawal is answered, or go on at once if its sender
 * was replaced.
 */
#include "wallet/withdraw/LastWithdrawal.h"

#include "engine/Attempt.h"

void LastWithdrawal::TakeSent(Task<> answered) {
  sent_ = {std::move(answered), {}};
}

Task<> LastWithdrawal::UntilAnswered() const {
  const auto sent = sent_;
  if (sent && sent->Sender.Now() != PlayerSession::Presence::Replaced)
    co_await Attempt("an earlier withdrawal", [&] { return sent->Answered; });
}
