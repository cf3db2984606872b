#pragma once

// Before the first call to the platform: forgets what an earlier run left, says who this client is, and
// points the request layer at a server.

#include "core/common/Ref.h"
#include "core/lines/DravikSettings.h"
#include "core/lines/LineCheckState.h"
#include "engine/Task.h"

namespace ServerSetup {

// Without a network it changes nothing.
Task<LineCheckState> LinkCheckProcess(Ref<DravikSettings> settings);
LineCheckState SetupWithLine(const DravikSettings& settings);
// The fixed host of the build.
LineCheckState SetupWithCustom(const DravikSettings& settings);

}  // namespace ServerSetup
