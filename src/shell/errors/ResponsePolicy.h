#pragma once

// What happens to every exchange before a screen sees it: no network, a lost session, a server that is down
// and any other unexpected status are told to the player here. The popup manager installs both hooks.

#include <array>

#include "core/api/ApiResponse.h"

namespace ResponsePolicy {

// A login ends by any of these. The player is told why, and may log in again:
inline constexpr std::array kSessionLostStatuses = {401, 403, 606, 610};  // of HTTP
inline constexpr int kSessionLostCode = 1001;                             // in the body
// Another device has taken it over, by the code in the body: LobbyScene logs out and closes what is open.
inline constexpr std::array kKickOutCodes = {"403", "606"};

Ref<ApiRequest> OnRequest(Ref<ApiRequest> request);
Ref<ApiResponse> OnResponse(Ref<ApiResponse> response);

}  // namespace ResponsePolicy
