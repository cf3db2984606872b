#pragma once

// The asset profile of a build, and where its files lie in the data folder.

#include <QString>

#include "engine/storage/Paths.h"

struct ProFileData {
  // The remote catalogues.
  static constexpr auto LanguageProfile = "Language";
  static constexpr auto CommonAssetsProfile = "CommonAssets";
  static constexpr auto NormalTemplatesfile = "NormalTemplates";
  static constexpr auto Templatesfile = "Templates";
  static constexpr auto Themefile = "Theme";

  // The variables of a profile.
  static constexpr auto ProfileRemoteVersion = "version";
  static constexpr auto ProfileLayout = "layout";
  static constexpr auto ProfileLanaguage = "language";
  static constexpr auto ProfileSkin = "skin";

  static inline QString Version;
  QString Layout;
  QString Language;
  QString Skin;
};

namespace ResouceFilesPath {

inline QString PluginsAssetsPath(const ProFileData& profile) {
  return Paths::Data() + "/Textures/Plugins/" + profile.Layout + '/' + profile.Skin + '/' + profile.Language;
}
inline QString SystemColorPath(const ProFileData& profile) {
  return Paths::Data() + "/SystemText/" + profile.Layout;
}
inline QString SystemTextPath(const ProFileData& profile) {
  return SystemColorPath(profile) + '/' + profile.Language;
}
inline QString PrefabSheetPath(const QString& layout) {
  return Paths::Data() + "/Prefabs/" + layout;
}

}  // namespace ResouceFilesPath
