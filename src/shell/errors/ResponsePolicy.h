#pragma once

// What happens to every exchange before a screen sees it: no network, a lost session, a server that is down
// and any other unexpected status are told to the player here. The popup manager installs both hooks.

#include "core/api/ApiResponse.h"

namespace ResponsePolicy {

Ref<ApiRequest> OnRequest(Ref<ApiRequest> request);
Ref<ApiResponse> OnResponse(Ref<ApiResponse> response);

}  // namespace ResponsePolicy
