#pragma once

#include "core/common/Ref.h"
#include "core/lines/DravikSettings.h"
#include "engine/Task.h"

namespace DravikSettingsManager {

// Reads the file once; fails when it is missing or invalid, and gives none when it is empty. The call after
// one that gave nothing reads again. From then on the site's own certificate authority is trusted: ask no
// server before, for a connection keeps the authorities that it began with.
Task<Ref<DravikSettings>> LoadSettingsAsync();
// The next load reads the file again.
void CleanCache();

}  // namespace DravikSettingsManager
