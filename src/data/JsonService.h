#pragma once

#include "core/assets/SiteFile.h"

namespace JsonService {

// Reads the site's setting file from the asset host into SiteSettingData, which keeps its values when the
// file can't be had. From a file that isn't genuine it leaves out the values that lead to other servers.
Task<HostAnswer> LoadSiteSettingInfo();

}  // namespace JsonService
