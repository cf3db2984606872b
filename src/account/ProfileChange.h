#pragma once

#include <functional>

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/PlayerModels.h"

namespace ProfileChange {

// The profile; fetched when it isn't there yet. None when it can't be had, of which the player is told.
Task<Ref<PlayerInfoData>> NeedProfile();

// Whether the change was made. If not, the player is told, with `ifNot` where the server gives no reason.
// After a lost answer the fresh profile shows it.
Task<bool> Make(const char* place, Task<ApiReply<bool>> change,
                std::function<bool(const PlayerInfoData&)> isMade, QString ifNot = {});

}  // namespace ProfileChange
