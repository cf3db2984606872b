#include "services/site/CommunityService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace CommunityService {
namespace {

Task<ApiReply<std::vector<CommunityUnitData>>> GetLinks(const QString& path, const QString& key) {
  return ServiceCall(path)
      .AsForm()
      .Kept(key, std::numeric_limits<int32_t>::max())
      .Get<std::vector<CommunityUnitData>>();
}

}  // namespace

Task<ApiReply<std::vector<CommunityUnitData>>> GetCommunityListAsync() {
  return GetLinks(ApiPaths::GetCommunityListUrl, CommunityInfoCacheKey);
}

Task<ApiReply<std::vector<CommunityUnitData>>> GetCommunityPromotionListAsync() {
  return GetLinks(ApiPaths::GetCommunityPromotionListUrl, CommunityPromotionCacheKey);
}

}  // namespace CommunityService
