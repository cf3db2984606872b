#pragma once

#include "data/AnswerOf.h"
#include "data/UserNotices.h"
#include "kit/rewards/Claim.h"
#include "services/PlayerSession.h"
#include "ui/UIComponent.h"

// The answer to any request that pays, be it a refusal. Null when the player has changed meanwhile, and when
// none came: the player is told if he waits for it. Of one who has only been logged out, or in anew, a
// success still comes. Unless it was paid, what the client took for due may have gone, so that it is fetched
// anew.
template <class Data>
Task<Answer<Data>> ClaimReply(const char* place, Task<ApiReply<Data>> request) {
  const PlayerSession::Ticket session;
  const PlayerSession::Owner owner;
  const Answer<Data> reply = co_await AnswerOf(place, std::move(request));
  if (!session.IsCurrent()) {
    // Until the new login's profile comes it may be he: the news waits for that.
    const bool mayBeHis = !owner.IsVisitor() && owner.Now() != PlayerSession::Presence::Replaced;
    if (!mayBeHis || !reply || !reply->IsSuccess()) co_return Answer<Data>();
    co_return reply;
  }
  if (!reply && !Unasked::IsNow())
    UserNotices::ToastNoAnswer(reply.WasNeverSent, TextOf("ClaimOutcomeUnknown"));
  if (reply.IsUnknown() || (reply && !reply->IsSuccess())) RefreshAfterClaim();
  co_return reply;
}

// When no answer came.
template <class Data>
ClaimOutcome OutcomeWithout(const Answer<Data>& reply) {
  return reply.WasNeverSent ? ClaimOutcome::NotPaid : ClaimOutcome::Unknown;
}

// A success pays, unless it says that it doesn't.
template <class Data>
bool IsPaid(const ApiReply<Data>& reply) {
  return reply && reply->IsSuccess() && (!reply->Data || reply->Data->IsPaid());
}

// Tells the player of a refusal, and of a success that says that nothing was paid.
template <class Data>
ClaimOutcome OutcomeOf(const Answer<Data>& reply) {
  if (!reply) return OutcomeWithout(reply);
  if (!UserNotices::Accepted(reply)) return ClaimOutcome::NotPaid;
  if (IsPaid(reply)) return ClaimOutcome::Paid;
  UserNotices::ToastRefusal(TextOf("FirstRechargeCashbackFail"));
  RefreshAfterClaim();
  return ClaimOutcome::NotPaid;
}
