#include "services/game/GameService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace GameService {

Task<ApiReply<PublicConfig>> GetSiteDataAsync() {
  return ServiceCall(ApiPaths::GetSiteData).NeedsStatusOk().Get<PublicConfig>();
}

}  // namespace GameService
