#pragma once

// How the wheels and their popups picture and name a prize.

#include "services/activity/welcome/RegisterWheel.h"
#include "services/rewards/ActivityBonus.h"

namespace WheelPrizes {

// Names of the family of pictures.
QString ArtOf(RouletteBonusItemType kind);
QString ArtOf(VIPRewardType currency);

// A text that elsewhere follows a figure or a name, as a word of its own.
QString AsHeading(const QString& key);

// The coins, then the money; what is 0 is left out.
QStringList AmountsOf(const RegisterWheelDetail& slice);

// Only such a site pays the prizes named "Live".
bool IsLiveSite();

}  // namespace WheelPrizes
