#include "services/account/BetHistory.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/Timestamps.h"

SiteTime HistoryBetData::BetTime() const {
  return SiteTimeOf(BetTimeTimestamp);
}

SiteTime HistoryBetData::PayoutTime() const {
  return SiteTimeOf(PayoutTimeTimestamp);
}

SiteTime HistoryBetData::LastUpdateTime() const {
  return SiteTimeOf(LastUpdateTimeTimestamp);
}

namespace AccountService {

Task<ApiReply<HistoryBetList>> GetHistoryBetList(const QString& apiTypeId, int pageNumber, int pageSize,
                                                 int64_t startTime, int64_t endTime) {
  return ServiceCall(ApiPaths::GetHistoryBet)
      .MayGiveNone()
      .Post<HistoryBetList>(HistoryBetModel{apiTypeId, pageNumber, pageSize, startTime, endTime});
}

}  // namespace AccountService
