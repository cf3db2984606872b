/*
 * Builds lists of asset keys from the global version selection. It is read at each call and
 * nothing is cached, so a list made before a change of selection still names the old assets.
 */
#include "ui/fonts/LoadAssetsKyesPath.h"

#include "core/common/VersionInfo.h"

using EnumExtensions::GetEnumDescription;
using EnumExtensions::GetEnumName;

namespace LoadAssetsKyesPath {

QStringList LoadFontStyle(CustomFont::CustomFontContents type) {
  const VersionInfo& version = VersionSetup::Version;
  // Only Custom follows UseFont, and its own table entry is not used here. API, for instance, has
  // SquadaOne-Regular as its first key in any language.
  const bool isOfLanguage = type == CustomFont::CustomFontContents::Custom;
  return {isOfLanguage ? GetEnumDescription(version.UseFont) : GetEnumDescription(type),
          version.PreLoadAddressable()};
}

QStringList LoadFontSdfStyle(CustomFont::CustomFontSdfContents type) {
  return {GetEnumDescription(type), VersionSetup::Version.PreLoadAddressable()};
}

QStringList LoadGameMachineItemKeys(const QString& assetsName) {
  return {assetsName, GetEnumName(VersionSetup::Version.UseLayout)};
}

QStringList LoadGameConfigDataKeys() {
  const VersionInfo& version = VersionSetup::Version;
  return {version.GameConfigDataAddressable(), GetEnumName(version.UseSkin), version.PreLoadAddressable()};
}

QStringList LoadShowLobbyEffect() {
  return {GetEnumName(VersionSetup::Version.UseFestivalEffect)};
}

}  // namespace LoadAssetsKyesPath
