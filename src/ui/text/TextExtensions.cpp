/*
 * Prepares texts for the screen: converts them for legacy fonts, strips tags and unwanted
 * characters, and turns codes, numbers and moments into words. The conversion hangs on
 * UsesLegacyFonts and the current language; while the flag is off, StringTranscode, StringDecode
 * and SetInputFieldText change nothing. Words and colours of keys come from MessageLibrary.
 */
#include "ui/text/TextExtensions.h"

#include <QRegularExpression>

#include "core/text/Culture.h"
#include "core/text/HindiCorrector.h"
#include "engine/Clock.h"
#include "engine/scene/TextItem.h"
#include "localization/HtmlColor.h"
#include "localization/MessageLibrary.h"
#include "services/game/GameModels.h"
#include "ui/text/BengaliConverterTools.h"
#include "ui/text/CountDown.h"

namespace {

bool IsLanguage(VersionInfo::Languages language) {
  return VersionSetup::Version.UseLanguage == language;
}

// Vowel signs and tone marks of these scripts are part of the spelling.
bool IsSpellingMark(char32_t codePoint) {
  const auto script = QChar::script(codePoint);
  return script == QChar::Script_Thai || script == QChar::Script_Devanagari ||
         script == QChar::Script_Bengali;
}

// Decides by Unicode category. Pictures such as U+1F600 are Symbol_Other, their skin tones
// Symbol_Modifier, and the variation selector that may follow them is a non-spacing mark of no
// listed script, so all three go.
bool IsShown(char32_t codePoint) {
  switch (QChar::category(codePoint)) {
    case QChar::Mark_NonSpacing:
      return IsSpellingMark(codePoint);
    case QChar::Other_Surrogate:
    case QChar::Symbol_Modifier:
    case QChar::Symbol_Other:
    case QChar::Other_NotAssigned:
      return false;
    default:
      return true;
  }
}

}  // namespace

QString TextExtensions::StringTranscode(const QString& text) {
  if (!UsesLegacyFonts) return text;
  if (IsLanguage(VersionInfo::Languages::Lang_hi_IN)) return HindiCorrector::Correct(text);
  if (!IsLanguage(VersionInfo::Languages::Lang_BN_BD)) return text;
  // This text goes into a message that other programs show.
  if (text == QStringLiteral("{SiteName} এ যোগ দিন, প্রচুর পুরস্কার পান!")) return text;
  return BengaliConverterTools::ExceptionHandle(text);
}

QString TextExtensions::StringDecode(const QString& text) {
  return UsesLegacyFonts && IsLanguage(VersionInfo::Languages::Lang_hi_IN) ? HindiCorrector::Decode(text)
                                                                           : text;
}

void TextExtensions::SetInputFieldText(QObject* inputField) {
  // Bengali stays as typed. For languages other than Hindi StringTranscode returns its argument,
  // so only Hindi text can change here.
  if (!inputField || !UsesLegacyFonts || IsLanguage(VersionInfo::Languages::Lang_BN_BD)) return;
  inputField->setProperty("text", StringTranscode(inputField->property("text").toString()));
}

void TextExtensions::SetTextSubstring(TextItem* uiText, const QString& content, int maxLineCount) {
  uiText->setWrapMode(QQuickText::Wrap);
  // Qt Quick elides only where the item has a width set, so the caller must see to that.
  uiText->setElideMode(QQuickText::ElideRight);
  uiText->setMaximumLineCount(maxLineCount);
  uiText->SetText(content);
}

void TextExtensions::SetTextOverflowEllipsis(TextItem* text) {
  text->setElideMode(QQuickText::ElideRight);
  text->setMaximumLineCount(1);
}

QColor TextExtensions::GetKeyToColor(const QString& colorKey) {
  const QColor color = ParseHtmlColor(MessageLibrary::GetSystemColor(colorKey));
  // A colour that can't be parsed is invalid, and callers still get one they can paint with.
  return color.isValid() ? color : QColor::fromRgbF(0.5F, 0.5F, 0.5F);
}

QString TextExtensions::RemoveAllHtmlTags(QString text) {
  static const QRegularExpression kTag(QStringLiteral("<.*?>"));
  // The order matters. Paragraph ends become line breaks before the tags go. Entities are decoded
  // after that, so "&lt;b&gt;" survives as "<b>" instead of being removed as a tag. "&amp;" comes
  // last: "&amp;lt;" must end as "&lt;", not as "<".
  return text.replace(QStringLiteral("</p>"), QStringLiteral("\n"))
      .remove(kTag)
      .replace(QStringLiteral("&nbsp;"), QStringLiteral(" "))
      .replace(QStringLiteral("&ensp;"), QStringLiteral(" "))
      .replace(QStringLiteral("&emsp;"), QStringLiteral("\u3000"))
      .replace(QStringLiteral("&lt;"), QStringLiteral("<"))
      .replace(QStringLiteral("&gt;"), QStringLiteral(">"))
      .replace(QStringLiteral("&quot;"), QStringLiteral("\""))
      .replace(QStringLiteral("&amp;"), QStringLiteral("&"));
}

QString TextExtensions::ToUTF32FromPair(QString input) {
  // Only these codes have five digits. After any other code of four, the next digit belongs to the text.
  static const QRegularExpression kEscape(QStringLiteral("\\\\u(1[fF][a-fA-F0-9]{3})"));
  static const QRegularExpression kShortEscape(QStringLiteral("\\\\u([a-fA-F0-9]{4})"));
  return input.replace(kEscape, QStringLiteral("\\U000\\1"))
      .replace(kShortEscape, QStringLiteral("\\U0000\\1"));
}

QString TextExtensions::GetLegalUnicode(const QString& text) {
  QString legal;
  // Whole code points are needed here: an emoji beyond U+FFFF is two surrogates in a QString, and
  // neither half tells its category.
  for (const char32_t codePoint : text.toUcs4()) {
    if (IsShown(codePoint)) legal += QString::fromUcs4(&codePoint, 1);
  }
  return legal;
}

QString TextExtensions::RemoveDecimalsFromIntegersToString(const Decimal& number) {
  // 12.00 equals its truncated value, so it counts as whole and reads "12".
  const bool isWhole = number == number.Truncate();
  return Culture::OfDevice().Format(number, isWhole ? QStringLiteral("0") : QStringLiteral("0.00"));
}

QString TextExtensions::GetRemainingTime(int64_t targetTimestamp) {
  // Both sides must count milliseconds. The division below drops a started second: 1999 left gives
  // 1.
  const int64_t left = targetTimestamp - Clock::Instance().Now().time_since_epoch().count();
  return CountDown::Format(std::chrono::seconds(left / 1000));
}

QString TextDefineConver::ApiTypeCodeToName(const QString& apiTypeCode) {
  static const QHash<QString, QString> kTextKeys = {
      {QStringLiteral("FISH"), QStringLiteral("TypeFish")},
      {QStringLiteral("SLOTS"), QStringLiteral("TypeSlots")},
      {QStringLiteral("SPORTS"), QStringLiteral("TypeSports")},
      {QStringLiteral("LIVE"), QStringLiteral("TypeLiveCasino")},
      {QStringLiteral("TABLE"), QStringLiteral("TypeTable")},
      {QStringLiteral("LOTTERY"), QStringLiteral("TypeLottery")},
  };
  const auto found = kTextKeys.constFind(apiTypeCode);
  return found == kTextKeys.cend() ? apiTypeCode : MessageLibrary::GetTextString(*found);
}

void CategoryNavigation::FillName() {
  // A name that is set already wins over the one of the code.
  if (Name.isEmpty()) Name = TextDefineConver::ApiTypeCodeToName(ApiTypeCode);
}
