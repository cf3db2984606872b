#include "services/account/FundRecords.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/Timestamps.h"

SiteTime PlayerAccountDetailData::Time() const {
  return SiteTimeOf(Timestamp);
}

namespace AccountService {

Task<ApiReply<PlayerAccountDetail>> GetPlayerAccountDetails(UtcTime startTime, UtcTime endTime,
                                                            const QString& type, int pageNumber) {
  const PlayerAccountDetailQueryModel query{
      {}, pageNumber, 10, startTime.time_since_epoch().count(), endTime.time_since_epoch().count(), type};
  return ServiceCall(ApiPaths::GetPlayerAccountDetails).MayGiveNone().Post<PlayerAccountDetail>(query);
}

}  // namespace AccountService
