#pragma once

// Whether the device has a network at all. Where the platform can't tell, it has one.
namespace Reachability {

bool IsOnline();

// For tests: true pulls the plug.
void SetUnplugged(bool unplugged);

}  // namespace Reachability
