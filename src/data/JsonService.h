#pragma once

#include "core/assets/SiteFile.h"

namespace JsonService {

// Reads the site's setting file from the asset host into the site settings store. Never fails: without the
// file the store keeps what it had. Without its signature, what leads to other servers or words the client's
// own texts counts as absent.
Task<HostAnswer> LoadSiteSettingInfo();

}  // namespace JsonService
