#pragma once

// What happens to every exchange before a screen sees it: no network, a lost session, a server that is down
// and any other unexpected status are told to the player here. The popup manager installs both hooks.

#include "core/api/ApiResponse.h"
#include "engine/Event.h"

namespace ResponsePolicy {

Ref<ApiRequest> OnRequest(Ref<ApiRequest> request);
Ref<ApiResponse> OnResponse(Ref<ApiResponse> response);

// Some time after questions had no answer, and again while they have none. What they were to fill is empty:
// whoever shows it asks anew.
Event<>& AskAgain();

}  // namespace ResponsePolicy
