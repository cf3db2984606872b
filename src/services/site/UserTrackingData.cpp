#include "services/site/UserTrackingData.h"

bool UserTrackingData::IsEmpty() const {
  switch (TrackingType) {
    case ::TrackingType::meta:
      return !FacebookAds;
    case ::TrackingType::tikTok:
      return !TikTokAds;
    case ::TrackingType::appsflyer:
      return !AppsflyerAds;
    case ::TrackingType::adjust:
      return !AdjustAndroid;
    default:
      return true;
  }
}
