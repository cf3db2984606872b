#pragma once

#include "core/assets/FilePathMgr.h"
#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"

// The platform's own title picture for a kind of activity, such as "commission", in the player's language.
inline QString StandardBannerUrl(const QString& kind) {
  return FilePathMgr::GetActivityImaegPath(
      QStringLiteral("/images/sales-promotion/page-banner/activity_img_banner_%1/h5/%2.png")
          .arg(kind, EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage)));
}
