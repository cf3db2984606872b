#pragma once

// Outside addresses of the network checks, from the site's build settings. An empty one is never called.

#include <QString>

namespace Globals {

// A well-known host whose ping tells a bad network from a bad line.
inline QString ReferenceAddress;
// The service that answers with the caller's public address and its place.
inline QString IpInfo;

}  // namespace Globals
