#include "bonus_wallet/help/AllocationOffer.h"

#include "data/PlayerInformation.h"
#include "engine/Guard.h"
#include "services/activity/bonus_wallet/AuditBonus.h"

Task<bool> OffersAutoAllocation() {
  if (!PlayerInformation::Instance().IsLogin()) co_return false;
  try {
    const auto reply = co_await ActivityService::GetRecommendCoinRedeemAuditPointAsync();
    if (reply && reply->Data) co_return reply->Data->Active;
  } catch (...) {
    LogError("the setting of the automatic allocation", std::current_exception());
  }
  co_return false;
}
