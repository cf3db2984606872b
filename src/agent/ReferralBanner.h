#pragma once

#include "kit/activity/StandardBanner.h"
#include "services/activity/ActivityDetail.h"

// The address of a referral activity's banner: its own picture, else the platform's for that kind
// ("commission", "recommend") and the player's language.
inline QString ReferralBannerUrl(const ActivityDetailData& detail, const QString& kind) {
  return detail.ActivityPopImage.isNull() ? StandardBannerUrl(kind) : detail.ActivityPopImage;
}
