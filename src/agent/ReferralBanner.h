#pragma once

#include "core/assets/FilePathMgr.h"
#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"
#include "services/activity/ActivityDetail.h"

// The activity's own picture, else the platform's for that kind ("commission", "recommend") and the language.
inline QString ReferralBannerUrl(const ActivityDetailData& detail, const QString& kind) {
  if (!detail.ActivityPopImage.isNull()) return detail.ActivityPopImage;
  return FilePathMgr::GetActivityImaegPath(
      QStringLiteral("/images/sales-promotion/page-banner/activity_img_banner_%1/h5/%2.png")
          .arg(kind, EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage)));
}
