#pragma once

// Before the first call to the platform: forgets what an earlier run left, says who this client is, and
// points the request layer at a server.

#include "core/common/Ref.h"
#include "core/lines/DravikSettings.h"
#include "core/lines/LineCheckState.h"
#include "engine/Task.h"
#include "start/AssetHostTurns.h"

namespace ServerSetup {

// Without a network it changes nothing.
Task<LineCheckState> LinkCheckProcess(Ref<DravikSettings> settings, std::shared_ptr<AssetHostTurns> hosts);
LineCheckState SetupWithLine(const DravikSettings& settings);
// The fixed host of the build.
LineCheckState SetupWithCustom(const DravikSettings& settings);

}  // namespace ServerSetup
