#pragma once

// How the wheels and their popups picture and name a prize.

#include "services/activity/welcome/RegisterWheel.h"
#include "services/rewards/ActivityBonus.h"

namespace WheelPrizes {

// The name of the client's own picture for that kind of prize.
QString ArtOf(RouletteBonusItemType kind);
QString ArtOf(VIPRewardType currency);

// The text of that key as a heading, though elsewhere it follows a figure or a name.
QString AsHeading(const QString& key);

// The slice's coins, then its money, as texts. An amount of 0 is left out.
QStringList AmountsOf(const RegisterWheelDetail& slice);

// Whether the site uses the live template. Only such a site pays the prizes named "Live".
bool IsLiveSite();

}  // namespace WheelPrizes
