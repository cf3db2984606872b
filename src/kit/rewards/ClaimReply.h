#pragma once

#include "data/AnswerOf.h"
#include "data/UserNotices.h"
#include "kit/rewards/Claim.h"
#include "services/PlayerSession.h"
#include "ui/UIComponent.h"

// The answer to any request that pays, be it a refusal. Null when the player has changed meanwhile, and when
// no answer can be read: then it may have been paid, so the player is told and the balances are fetched anew.
template <class Data>
Task<ApiReply<Data>> ClaimReply(const char* place, Task<ApiReply<Data>> request) {
  const PlayerSession::Ticket session;
  const ApiReply<Data> reply = co_await AnswerOf(place, std::move(request));
  if (!session.IsCurrent()) co_return ApiReply<Data>();
  if (!reply) {
    UserNotices::Toast(TextOf("ClaimOutcomeUnknown"));
    RefreshAfterClaim();
  }
  co_return reply;
}

// Tells the player of a refusal, and of a success whose flag says that nothing was paid.
template <class Data>
ClaimOutcome OutcomeOf(const ApiReply<Data>& reply, bool Data::*isPaid = &Data::IsReceiveStatus) {
  if (!reply) return ClaimOutcome::Unknown;
  if (!UserNotices::Accepted(reply)) return ClaimOutcome::NotPaid;
  if (reply->Data && (*reply->Data).*isPaid) return ClaimOutcome::Paid;
  UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
  return ClaimOutcome::NotPaid;
}
