#include "ui/fonts/CustomFont.h"

#include <QGuiApplication>

#include "core/assets/AssetsLoad.h"
#include "core/common/VersionInfo.h"
#include "engine/assets/InstalledFonts.h"
#include "ui/fonts/LoadAssetsKyesPath.h"

namespace {

// The family that templates ask for (Style.font).
const QString kTemplateFamily = QStringLiteral("Roboto");
// The device's own Chinese font, because one is too large to download. It is named here, or Qt would draw the
// punctuation in any font.
const QString kChineseFamily = QStringLiteral("Droid Sans Fallback");

Task<FontAsset> LoadFont(QString role, QStringList keys) {
  const auto loaded = co_await AssetsLoad::LoadAssetsAsync<FontAsset>(keys);
  loaded.AsyncHandle.Release();
  if (!loaded.IsSuccess)
    throw std::runtime_error(QStringLiteral("Load %1 FontStyle fail:%2").arg(role, loaded.Msg).toStdString());
  co_return loaded.Assets;
}

}  // namespace

void CustomFont::Install() {
  InstalledFonts::Install();
  // Every text takes the letters that the templates' family lacks from the fonts of the languages. The order
  // is the same in each, so that a text looks alike whatever the application speaks.
  for (const auto& font : EnumTexts<VersionInfo::FontStyle>) {
    const QString family = InstalledFonts::Family(EnumExtensions::GetEnumDescription(font.Value));
    if (!family.isEmpty() && family != kTemplateFamily) QFont::insertSubstitution(kTemplateFamily, family);
  }
  QFont::insertSubstitution(kTemplateFamily, kChineseFamily);
  // The program's font becomes the default one: empty texts are measured in that, and another would have to
  // be found and opened for them.
  QFont plain(kTemplateFamily);
  plain.setPixelSize(13);
  QGuiApplication::setFont(plain);
}

FontAsset CustomFont::GetFontStyle(CustomFontContents contents) {
  switch (contents) {
    case CustomFontContents::Custom:
      return FontStyle;
    case CustomFontContents::API:
      return FontAPIStyle;
    case CustomFontContents::Special:
      return FontSpecialStyle;
  }
  return {};
}

void CustomFont::SetFont(CustomFontContents type, FontAsset font) {
  if (type == CustomFontContents::Special) {
    FontSpecialStyle = std::move(font);
  } else if (type == CustomFontContents::API) {
    FontAPIStyle = std::move(font);
  } else {
    FontStyle = std::move(font);
  }
}

FontAsset CustomFont::GetSdfFontStyle(CustomFontSdfContents contents) {
  return contents == CustomFontSdfContents::Bengali ? FontSdfBengaliStyle : FontAsset();
}

void CustomFont::SetFontSdf(CustomFontSdfContents, FontAsset font) {
  // Qt makes distance fields itself, of the plain font.
  font.Family = InstalledFonts::Family(EnumExtensions::GetEnumDescription(VersionInfo::FontStyle::Bengali));
  FontSdfBengaliStyle = std::move(font);
}

Task<> CustomFont::LoadCustomFontStyleAsync() {
  for (const auto& role : EnumTexts<CustomFontContents>) {
    const FontAsset font = co_await LoadFont(EnumExtensions::GetEnumName(role.Value),
                                             LoadAssetsKyesPath::LoadFontStyle(role.Value));
    SetFont(role.Value, font);
  }
}

Task<> CustomFont::LoadCustomFontSdfStyleAsync() {
  for (const auto& role : EnumTexts<CustomFontSdfContents>) {
    const FontAsset font = co_await LoadFont(EnumExtensions::GetEnumName(role.Value),
                                             LoadAssetsKyesPath::LoadFontSdfStyle(role.Value));
    SetFontSdf(role.Value, font);
  }
}

Task<> CustomFont::KeepForNextStart() {
  const auto load =
      AssetSystem::Instance().LoadAssets<FontAsset>({VersionSetup::Version.PreLoadAddressable()});
  co_await load.Assets;
  load.Handle.Release();
}
