/*
 * Dresses a text by its keys in a set order: font, words and colour before the item completes, and
 * room for legacy letters after it. A colour key that changes later is applied at once. The font
 * and colour steps leave the template's choice where a flag forbids them, and an empty key changes
 * nothing.
 */
#include "ui/text/UITextString.h"

#include <QFontInfo>

#include "engine/scene/ItemRegistry.h"
#include "localization/MessageLibrary.h"
#include "localization/RichText.h"
#include "ui/fonts/CustomFont.h"
#include "ui/text/TextExtensions.h"

REGISTER_ITEM(UITextString, "UITextString");

namespace {

void ShowWords(TextItem& text, const QString& key) {
  if (key.isEmpty()) return;
  // An unknown key gives an empty text here, and the item keeps its words.
  const QString found = MessageLibrary::GetChangeRTFColorString(key.trimmed()).value_or(QString());
  if (!found.isEmpty()) RichText::Show(text, found);
}

}  // namespace

void UITextString::componentComplete() {
  SetFontStyle();
  SetTextContent();
  SetTextColor();
  TextItem::componentComplete();
  // Comes last because the Thai branch reads the implicit height, which depends on the font and
  // words set above.
  SetTextFontHeight();
}

void UITextString::SetColorKey(const QString& key) {
  if (std::exchange(colorKey_, key) == key) return;
  // Before completion the key is only stored; componentComplete applies it.
  if (isComponentComplete()) SetTextColor();
  Q_EMIT ColorKeyChanged();
}

void UITextString::SetFontStyle() {
  // The language's own font stands behind the template's already.
  if (NoSetFont || UseContents == Custom) return;
  using Role = CustomFont::CustomFontContents;
  const QString family = CustomFont::GetFontStyle(UseContents == API ? Role::API : Role::Special).Family;
  if (family.isEmpty()) return;
  QFont styled = font();
  styled.setFamilies({family, styled.family()});
  setFont(styled);
}

void UITextString::SetTextContent() {
  // Goes past ShowKey, which does nothing for a label until it is complete, while
  // componentComplete calls this before that.
  ShowWords(*this, TextKey());
}

void UITextString::ShowKey(TextItem& text, const QString& key) {
  // While the template is being made, its own text may still be set after the key.
  const auto* const label = qobject_cast<const UITextString*>(&text);
  if (!label || label->isComponentComplete()) ShowWords(text, key);
}

void UITextString::SetTextColor() {
  if (!NoSetColor && !colorKey_.isEmpty()) MessageLibrary::SetTextColor(this, colorKey_);
}

void UITextString::SetTextFontHeight() {
  if (NoSetFont || !TextExtensions::UsesLegacyFonts) return;
  switch (VersionSetup::Version.UseLanguage) {
    case VersionInfo::Languages::Lang_th_TH:
      setLineHeight(1);
      if (!NoSetFontHeight) setHeight(implicitHeight());
      return;
    case VersionInfo::Languages::Lang_BN_BD:
      return Enlarge(1, 6, 10);
    case VersionInfo::Languages::Lang_hi_IN:
      return Enlarge(0.7, 2, 20);
    default:
      return;
  }
}

void UITextString::Enlarge(double lineSpacing, int moreSize, double moreHeight) {
  if (!NoSetFontHeight) setHeight(height() + moreHeight);
  setLineHeight(lineSpacing);
  QFont larger = font();
  // QFontInfo gives a size in pixels even for a font that was set in points, where pixelSize() is
  // -1. At 24 pixels, 6 more make 30.
  larger.setPixelSize(QFontInfo(larger).pixelSize() + moreSize);
  setFont(larger);
}
