/*
 * Asks the server for the allocation setting, but answers false at once, without a request, for a
 * player who isn't logged in. A reply without data counts as false too.
 */
#include "bonus_wallet/help/AllocationOffer.h"

#include "data/AnswerOf.h"
#include "data/PlayerInformation.h"
#include "services/activity/bonus_wallet/AuditBonus.h"

Task<bool> OffersAutoAllocation() {
  if (!PlayerInformation::Instance().IsLogin()) co_return false;
  const auto reply = co_await AnswerOf("the setting of the automatic allocation",
                                       ActivityService::GetRecommendCoinRedeemAuditPointAsync());
  co_return reply && reply->Data && reply->Data->Active;
}
