#pragma once

// Before the first call to the platform: forgets what an earlier run left, says who this client is, and
// points the request layer and the push channel at a server.

#include "core/common/Ref.h"
#include "core/lines/DravikSettings.h"
#include "core/lines/LineCheckState.h"
#include "core/lines/LineSwitchOptions.h"
#include "engine/Task.h"
#include "start/AssetHostTurns.h"

namespace ServerSetup {

// A fixed line on this very machine needs none.
bool HasNetworkFor(const DravikSettings& settings);

// Hears how far a search for a line has come, in percent.
using OnProgress = std::function<void(float)>;

// Without a network it changes nothing.
Task<LineCheckState> LinkCheckProcess(Ref<DravikSettings> settings, std::shared_ptr<AssetHostTurns> hosts,
                                      OnProgress onProgress = nullptr);
// Searches in the site's line family. A search that fails leaves the former line in place.
Task<LineCheckState> SetupWithLine(Ref<DravikSettings> settings, OnProgress onProgress = nullptr);
// The fixed host of the build.
LineCheckState SetupWithCustom(const DravikSettings& settings);
// The fixed host that a file on the asset host names for this site; without that file, a search.
Task<LineCheckState> SetupWithQALine(Ref<DravikSettings> settings, OnProgress onProgress = nullptr);

// With the common headers as they stand now.
void InitWebSocketManager();

LineSwitchOptions ZwOptions(const DravikSettings& settings);

}  // namespace ServerSetup
