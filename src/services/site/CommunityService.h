#pragma once

// The site's groups and channels in social networks. Both lists are kept until `ServiceCaches::Clear`.

#include "core/api/ApiResult.h"
#include "engine/Task.h"

struct CommunityUnitData {
  QString Id;
  QString Name;
  QString LinkUrl;
  QString IconId;  // names the network
  QString IconUrl;
  bool Status = false;

  static constexpr auto Fields() {
    using Self = CommunityUnitData;
    return std::tuple(Field("id", &Self::Id), Field("name", &Self::Name), Field("linkUrl", &Self::LinkUrl),
                      Field("iconId", &Self::IconId), Field("iconUrl", &Self::IconUrl),
                      Field("status", &Self::Status, NullSkipped));
  }
};

struct CustomServiceData {
  QString CustomerUrl;
  bool IsInlay = false;
  QString CustomerAppUrl;

  static constexpr auto Fields() {
    using Self = CustomServiceData;
    return std::tuple(Field("customerUrl", &Self::CustomerUrl), Field("isInlay", &Self::IsInlay, NullSkipped),
                      Field("customerAppUrl", &Self::CustomerAppUrl));
  }
};

namespace CommunityService {

inline constexpr QLatin1String CommunityInfoCacheKey{"cache:CommunityInfo"};
inline constexpr QLatin1String CommunityPromotionCacheKey{"cache:CommunityPromotion"};

Task<ApiReply<std::vector<CommunityUnitData>>> GetCommunityListAsync();
// The networks in which an agent shares his invitation.
Task<ApiReply<std::vector<CommunityUnitData>>> GetCommunityPromotionListAsync();

}  // namespace CommunityService
