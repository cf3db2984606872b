#pragma once

#include "services/activity/ActivityInfo.h"
#include "services/site/PublicConfig.h"

// The text that promises a visitor something for registering: the site's own hint, else the register bonus,
// else the newcomer's bonus. A plus stands before the bonuses. Empty when nothing is promised.
QString RegisterHint(const Ref<PublicConfig>& site, const Ref<ActivityInfoData>& info);
