#pragma once

#include "kit/activity/StandardBanner.h"
#include "services/activity/ActivityDetail.h"

// The activity's own picture, else the platform's for that kind ("commission", "recommend") and the language.
inline QString ReferralBannerUrl(const ActivityDetailData& detail, const QString& kind) {
  return detail.ActivityPopImage.isNull() ? StandardBannerUrl(kind) : detail.ActivityPopImage;
}
