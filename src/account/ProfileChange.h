#pragma once

#include <functional>

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/PlayerModels.h"

namespace ProfileChange {

// The player's profile, which is fetched if it isn't loaded yet. Null when it can't be had, of which the
// player has been told.
Task<Ref<PlayerInfoData>> NeedProfile();

// Waits for a change of the profile, and tells whether it was made. If the answer is lost, `isMade` looks for
// it in a fresh profile. After a failure the player is told, with `ifNot` if the server gives no reason.
Task<bool> Make(const char* place, Task<ApiReply<bool>> change,
                std::function<bool(const PlayerInfoData&)> isMade, QString ifNot = {});

}  // namespace ProfileChange
