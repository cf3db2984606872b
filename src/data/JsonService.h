#pragma once

#include "engine/Task.h"

namespace JsonService {

// Reads the site's setting file from the asset host into the site settings store. Never fails: without the
// file the store keeps what it had. False when the host has given neither the file nor word that there is
// none.
Task<bool> LoadSiteSettingInfo();

}  // namespace JsonService
