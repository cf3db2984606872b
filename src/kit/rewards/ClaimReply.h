#pragma once

#include "data/AnswerOf.h"
#include "data/UserNotices.h"
#include "kit/rewards/Claim.h"
#include "services/PlayerSession.h"
#include "ui/UIComponent.h"

// The answer to any request that pays, also a refusal. Null when none came, of which the player is told if he
// waits for it, and when another player has logged in meanwhile. If the same player has only been logged out,
// or has logged in anew, a success still comes. Unless the request was paid, the waiting rewards are fetched
// anew, since they may have gone.
template <class Data>
Task<Answer<Data>> ClaimReply(const char* place, Task<ApiReply<Data>> request) {
  const PlayerSession::Ticket session;
  const PlayerSession::Owner owner;
  const Answer<Data> reply = co_await AnswerOf(place, std::move(request));
  if (!session.IsCurrent()) {
    // Until the profile of the new login has come, this may still be the player who sent the claim. The popup
    // with the reward waits for that profile.
    const bool mayBeHis = !owner.IsVisitor() && owner.Now() != PlayerSession::Presence::Replaced;
    if (!mayBeHis || !reply || !reply->IsSuccess()) co_return Answer<Data>();
    co_return reply;
  }
  if (!reply && !Unasked::IsNow())
    UserNotices::ToastNoAnswer(reply.WasNeverSent, TextOf("ClaimOutcomeUnknown"));
  if (reply.IsUnknown() || (reply && !reply->IsSuccess())) RefreshAfterClaim();
  co_return reply;
}

// The outcome of a claim that had no answer.
template <class Data>
ClaimOutcome OutcomeWithout(const Answer<Data>& reply) {
  return reply.WasNeverSent ? ClaimOutcome::NotPaid : ClaimOutcome::Unknown;
}

// Whether the reply proves that the reward was paid.
template <class Data>
bool IsPaid(const ApiReply<Data>& reply, PaymentProof proof = PaymentProof::Flag) {
  if (!reply || !reply->IsSuccess()) return false;
  if (!reply->Data) return proof == PaymentProof::Success;
  return reply->Data->IsPaid(proof != PaymentProof::Flag);
}

// The outcome of a claim. Tells the player of a refusal, and of a success that doesn't prove a payment.
template <class Data>
ClaimOutcome OutcomeOf(const Answer<Data>& reply, PaymentProof proof = PaymentProof::Flag) {
  if (!reply) return OutcomeWithout(reply);
  if (!UserNotices::Accepted(reply)) return ClaimOutcome::NotPaid;
  if (IsPaid(reply, proof)) return ClaimOutcome::Paid;
  // The player has been logged out meanwhile, and nobody else may read of his claim.
  if (!PlayerSession::IsLogin()) return ClaimOutcome::Unknown;
  UserNotices::ToastRefusal(TextOf("FirstRechargeCashbackFail"));
  RefreshAfterClaim();
  return ClaimOutcome::NotPaid;
}
