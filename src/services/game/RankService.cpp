/*
 * Fetches the winners and the VIP ranking, each reply kept under a key from the header.
 */
#include "services/game/RankService.h"

#include "core/api/ApiPaths.h"
#include "core/common/EnumExtensions.h"
#include "services/ServiceCall.h"

namespace RankService {

Task<ApiReply<std::vector<RankUnitData>>> GetRank(RankType type) {
  const QString text = EnumExtensions::GetEnumMemberValue(type);
  // Day is asked for as "day" and kept under "cache:Rank_day", so the two periods do not share a
  // key.
  return ServiceCall(ApiPaths::GetRank)
      .Query("type", text)
      .Kept(RankCacheKey + "_" + text)
      .FailsWith("api error : ")
      .Get<std::vector<RankUnitData>>();
}

Task<ApiReply<VIPRankData>> GetVIPRank() {
  return ServiceCall(ApiPaths::GetVIPRank).Kept(VIPRankCacheKey).FailsWith("api error : ").Get<VIPRankData>();
}

}  // namespace RankService
