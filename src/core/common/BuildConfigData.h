#pragma once

// The choices that the build fixes in assets/built_in/BuildConfigData.json: skin, layout, default language,
// and the languages that each skin supports. The skin of the running program is chosen here, too, and is
// never written back.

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
  // Throws with what is wrong in it.
  static BuildConfigData Read(const QByteArray& file);
  // Which layout's sites may choose the skin. Layout_Normal has none of its own, and keeps the build's.
  static VersionInfo::Layout LayoutOf(VersionInfo::Skin skin);
  const SupportSkin& CurrentSkin() const { return supportSkins.at(static_cast<size_t>(UseSkin)); }
};
