#pragma once

// Which full-page advertisements a player gets to see.

#include "services/site/AdvertisementModels.h"

struct UserActivityStatusData;

namespace AdvertisementRules {

bool IsHiddenToday(const QString& id);
void HideToday(const QString& id, bool isHidden);

// What the record says in the player's language, which may be nothing.
I18NAdUnitData TextsOf(const PlayerPopUpUnitData& ad);
// The site's records that have something to show this player now, in their order.
std::vector<PlayerPopUpUnitData> Due(const Ref<PlayerPopUpConfigData>& config,
                                     std::vector<PlayerPopUpUnitData> ads);
// The activities that suit a player best; one of them is drawn.
std::vector<PopADUnitData> Candidates(std::vector<PopADUnitData> ads,
                                      const Ref<UserActivityStatusData>& status);

}  // namespace AdvertisementRules
