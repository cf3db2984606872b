#include "data/SentWrite.h"

#include "engine/Attempt.h"

Task<> SentWrite::UntilAnswered() const {
  const auto sent = sent_;
  if (sent && sent->Sender.Now() != PlayerSession::Presence::Replaced)
    co_await Attempt("an earlier write", [&] { return sent->Answered; });
}
