#pragma once

#include "core/assets/SiteFile.h"

namespace JsonService {

// Reads the site's setting file from the asset host into SiteSettingData, which keeps its values when the
// file can't be had. Never fails. From a file without a valid signature it leaves out the values that name
// other servers or replace the client's own texts.
Task<HostAnswer> LoadSiteSettingInfo();

}  // namespace JsonService
