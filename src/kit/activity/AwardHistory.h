#pragma once

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/activity/ActivityClaims.h"
#include "ui/loading/LoadingScope.h"

using AwardRecords = std::vector<RebackWaterAndProfitLossAwardRecordData>;

// An activity's daily awards, fetched behind the overlay. A visitor has none; a failure gives no list,
// because an empty one would say that nothing was ever paid.
inline Task<std::optional<AwardRecords>> FetchAwardHistory(QString activityId) {
  if (activityId.isEmpty() || !PlayerInformation::Instance().IsLogin()) co_return AwardRecords();
  const LoadingScope loading;
  co_return co_await ValueOrToast("an award's history", ActivityService::HistoryAwardRecordAsync(activityId));
}
