#include "ui/fonts/CustomFont.h"

#include <QFont>
#include <QFontDatabase>

#include "core/assets/AssetsLoad.h"
#include "core/common/VersionInfo.h"
#include "ui/fonts/LoadAssetsKyesPath.h"

namespace {

// The family that templates ask for (Style.font).
const QString kTemplateFamily = QStringLiteral("Roboto");
// The device's own: such a font is too large to download. Unnamed, it would leave the punctuation to any
// font.
const QString kChineseFamily = QStringLiteral("Droid Sans Fallback");

// Every text takes the letters that the templates' family lacks from the language's font.
void FallBackTo(const QString& family) {
  QFont::removeSubstitutions(kTemplateFamily);
  if (VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_zh_CN) {
    QFont::insertSubstitution(kTemplateFamily, kChineseFamily);
  } else if (!family.isEmpty() && family != kTemplateFamily) {
    QFont::insertSubstitution(kTemplateFamily, family);
  }
}

// The loads are never released: a font is read when the first text needs it.
Task<FontAsset> LoadFont(QString role, QStringList keys) {
  const auto loaded = co_await AssetsLoad::LoadAssetsAsync<FontAsset>(keys);
  if (!loaded.IsSuccess)
    throw std::runtime_error(QStringLiteral("Load %1 FontStyle fail:%2").arg(role, loaded.Msg).toStdString());
  static auto* const kept = new std::vector<AssetHandle>;
  kept->push_back(loaded.AsyncHandle);
  co_return loaded.Assets;
}

}  // namespace

FontAsset CustomFont::GetFontStyle(CustomFontContents contents) {
  switch (contents) {
    case CustomFontContents::Custom:
      return FontStyle = FontStyle.Installed();
    case CustomFontContents::API:
      return FontAPIStyle = FontAPIStyle.Installed();
    case CustomFontContents::Special:
      return FontSpecialStyle = FontSpecialStyle.Installed();
  }
  return {};
}

void CustomFont::SetFont(CustomFontContents type, FontAsset font) {
  if (type == CustomFontContents::Special) {
    FontSpecialStyle = std::move(font);
  } else if (type == CustomFontContents::API) {
    FontAPIStyle = std::move(font);
  } else {
    // Where the device has the templates' family, a second copy of its regular weight adds nothing.
    const bool isAtHand = VersionSetup::Version.UseFont == VersionInfo::FontStyle::Roboto &&
                          !QFontDatabase::styles(kTemplateFamily).isEmpty();
    FontStyle = isAtHand ? std::move(font) : font.Installed();
    FallBackTo(FontStyle.Family);
  }
}

FontAsset CustomFont::GetSdfFontStyle(CustomFontSdfContents contents) {
  if (contents != CustomFontSdfContents::Bengali) return {};
  return FontSdfBengaliStyle = FontSdfBengaliStyle.Installed();
}

void CustomFont::SetFontSdf(CustomFontSdfContents, FontAsset font) {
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
