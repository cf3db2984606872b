#pragma once

// What the build fixes: skin, layout, default language, and the languages that each skin supports. The skin
// of the running program is chosen here too; nothing is written back.

#include <vector>

#include "core/common/VersionInfo.h"

struct BuildConfigData {
  struct SupportSkin {
    // The first is what a player gets whose language isn't offered.
    std::vector<VersionInfo::Languages> SupportsLanguages;
  };

  VersionInfo::Skin UseSkin;
  VersionInfo::Layout UseLayout;
  VersionInfo::Languages UseLanguage;
  std::vector<SupportSkin> supportSkins;  // in the order of VersionInfo::Skin

  static BuildConfigData& BuildConfig();
  const SupportSkin& CurrentSkin() const { return supportSkins.at(static_cast<size_t>(UseSkin)); }
};
