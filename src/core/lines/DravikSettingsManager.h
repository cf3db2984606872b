#pragma once

#include "core/common/Ref.h"
#include "core/lines/DravikSettings.h"
#include "engine/Task.h"

namespace DravikSettingsManager {

// Reads the file once; fails when it is missing or invalid, and gives none when it is empty. The call after
// one that gave nothing reads again.
Task<Ref<DravikSettings>> LoadSettingsAsync();
// The next load reads the file again.
void CleanCache();

}  // namespace DravikSettingsManager
