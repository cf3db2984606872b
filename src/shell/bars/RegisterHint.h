#pragma once

#include "services/activity/ActivityInfo.h"
#include "services/site/PublicConfig.h"

// What a visitor is promised for registering: the site's own hint, else the register bonus, else the
// newcomer's, these two after a plus. Empty for nothing.
QString RegisterHint(const Ref<PublicConfig>& site, const Ref<ActivityInfoData>& info);
