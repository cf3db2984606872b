#pragma once

// Prepares the first call to the platform: forgets what an earlier run left, says who this client is, and
// points the request layer and the push channel at a server.

#include "core/common/Ref.h"
#include "core/lines/DravikSettings.h"
#include "core/lines/LineCheckState.h"
#include "core/lines/LineSwitchOptions.h"
#include "engine/Task.h"
#include "start/AssetHostTurns.h"

namespace ServerSetup {

// Whether the network that the site's server needs is there. A fixed server on this very machine needs none.
bool HasNetworkFor(const DravikSettings& settings);

// Hears how far the search for a server has come, in percent.
using OnProgress = std::function<void(float)>;

// Does all of this except for the push channel. Without a network it changes nothing.
Task<LineCheckState> LinkCheckProcess(Ref<DravikSettings> settings, std::shared_ptr<AssetHostTurns> hosts,
                                      OnProgress onProgress = nullptr);
// Points the requests at the build's fixed server, or at one that a search among the site's servers finds. A
// search that fails leaves the former server in place.
Task<LineCheckState> SetupWithLine(Ref<DravikSettings> settings, OnProgress onProgress = nullptr);
// Points the requests at the fixed server that the settings name.
LineCheckState SetupWithCustom(const DravikSettings& settings);
// Points the requests at the fixed server that a file on the asset host names for this site. Without that
// file it searches for one. Nothing in the client calls it.
Task<LineCheckState> SetupWithQALine(Ref<DravikSettings> settings, OnProgress onProgress = nullptr);

// Sets up the push channel, with the common headers as they are at this moment.
void InitWebSocketManager();

LineSwitchOptions ZwOptions(const DravikSettings& settings);

}  // namespace ServerSetup
