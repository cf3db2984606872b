#pragma once

#include "engine/Event.h"

// Tells whether the device has a network at all. Where the platform can't tell, it counts as having one.
namespace Reachability {

bool IsOnline();

// The device has a network again. Heard only after the first question above.
inline Event<> Returned;

// For tests: true pulls the plug.
void SetUnplugged(bool unplugged);

}  // namespace Reachability
