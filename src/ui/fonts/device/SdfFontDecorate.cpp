/*
 * Fits a text's font families at creation and after each change of the text, loading fonts for
 * missing characters first.
 */
#include "ui/fonts/device/SdfFontDecorate.h"

#include "ui/fonts/device/DeviceFontAssetCreator.h"
#include "ui/fonts/device/EmojiSpriteReplacer.h"

REGISTER_COMPONENT(SdfFontDecorate);

void SdfFontDecorate::OnCreate() {
  if (DeviceFontSingleton::GetFont().Families().isEmpty()) return;
  TextItem* const text = EmojiText.Get();
  // With the text as context, the connection ends when the text is destroyed, so the captured
  // pointer stays valid.
  QObject::connect(text, &QQuickText::textChanged, text, [text] { FitFont(*text); });
  FitFont(*text);
}

void SdfFontDecorate::FitFont(TextItem& text) {
  DeviceFontAssetCreator& fonts = DeviceFontSingleton::GetFont();
  // No candidate has emoji: looking for one would load them all.
  fonts.LoadMoreFont(
      fonts.Missing(EmojiSpriteReplacer::WithoutEmojis(text.Text().remove("<u>").remove("</u>"))));
  QFont font = text.font();
  font.setFamilies(fonts.Families());
  text.setFont(font);
}
