#include "services/account/BetHistory.h"

#include "core/api/ApiPaths.h"
#include "data/LobbyGameListData.h"
#include "services/ServiceCall.h"

SiteTime HistoryBetData::BetTime() const {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(BetTimeTimestamp);
}

SiteTime HistoryBetData::PayoutTime() const {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(PayoutTimeTimestamp);
}

SiteTime HistoryBetData::LastUpdateTime() const {
  return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(LastUpdateTimeTimestamp);
}

namespace AccountService {

Task<ApiReply<HistoryBetList>> GetHistoryBetList(const QString& apiTypeId, int pageNumber, int pageSize,
                                                 int64_t startTime, int64_t endTime) {
  return ServiceCall(ApiPaths::GetHistoryBet)
      .MayGiveNone()
      .Post<HistoryBetList>(HistoryBetModel{apiTypeId, pageNumber, pageSize, startTime, endTime});
}

}  // namespace AccountService
