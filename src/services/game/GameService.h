#pragma once

// The site and its games.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/site/PublicConfig.h"

namespace GameService {

// An HTTP status other than 200 is an error with the status as its text.
Task<ApiReply<PublicConfig>> GetSiteDataAsync();

}  // namespace GameService
