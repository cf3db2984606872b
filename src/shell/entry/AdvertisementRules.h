#pragma once

// Which full-page advertisements a player gets to see.

#include "services/site/AdvertisementModels.h"

struct UserActivityStatusData;

namespace AdvertisementRules {

bool IsHiddenToday(const QString& id);
void HideToday(const QString& id, bool isHidden);

// The advertisement's texts in the player's language, which may be empty.
I18NAdUnitData TextsOf(const PlayerPopUpUnitData& ad);
// The site's advertisements that have something to show this player now, in their order.
std::vector<PlayerPopUpUnitData> Due(const Ref<PlayerPopUpConfigData>& config,
                                     std::vector<PlayerPopUpUnitData> ads);
// The activities that suit the player best. One of them is then drawn by lot.
std::vector<PopADUnitData> Candidates(std::vector<PopADUnitData> ads,
                                      const Ref<UserActivityStatusData>& status);

}  // namespace AdvertisementRules
