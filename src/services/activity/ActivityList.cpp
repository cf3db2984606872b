/*
 * Serves the activity list from the memory cache where it can, and posts for the player's flags
 * and the map's time limit.
 */
#include "services/activity/ActivityList.h"

#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

SiteTime ActivityMapLimitTime::EarliestTime() const {
  return SiteTimeOf(EarliestTimestamp);
}

namespace ActivityService {

Task<ApiReply<std::vector<ActivityListData>>> GetActivityListAsync() {
  using List = std::vector<ActivityListData>;
  auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
  const auto kept = cache.GetCache<ApiReply<List>>(ActivityListCacheKey);
  // A copy goes out, so a caller that changes its list leaves the cached one alone.
  if (kept && !kept->IsExpired) co_return DeepCopy(kept->Value);

  // Taken before the await, so it belongs to the moment of asking, not of the reply.
  const auto ticket = cache.GetTicket();
  const auto call = Call(ApiPaths::GetActivityListUrl).MayGiveNone().Post<List>();
  const ApiReply<List> reply = co_await call;
  // A null reply isn't cached, so the next call asks again.
  if (!reply) co_return ApiReply<List>::Make();
  cache.SetCache(ActivityListCacheKey, DeepCopy(reply), ServiceCall::kShortTime, ticket);
  co_return reply;
}

Task<ApiReply<UserActivityStatusData>> UserActivityStatusAsync() {
  return Call(ApiPaths::GetUserActivityStatusUrl).Post<UserActivityStatusData>();
}

Task<ApiReply<ActivityMapLimitTime>> GetActivityMapLimitTimeAsync() {
  return Call(ApiPaths::GetActivityMapLimitTimeUrl).Post<ActivityMapLimitTime>();
}

}  // namespace ActivityService
