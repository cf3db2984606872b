#pragma once

// Small operations on texts that screens show.

#include <QColor>
#include <QString>

#include "core/numbers/Decimal.h"

class TextItem;

namespace TextExtensions {

// True converts Bengali and Hindi texts for fonts that can't shape them. The renderer shapes every script
// itself, so this stays off.
inline bool UsesLegacyFonts = false;

// The text as the current language's font draws it. Keep the raw text and convert once, where it is shown.
QString StringTranscode(const QString& text);
QString StringDecode(const QString& text);
// Converts what an input field holds.
void SetInputFieldText(QObject* inputField);

// Shows the text in at most so many lines; what is cut off ends in an ellipsis.
void SetTextSubstring(TextItem* uiText, const QString& content, int maxLineCount);
// Keeps the text on one line and cuts it where its place ends.
void SetTextOverflowEllipsis(TextItem* text);

// The skin's colour of a key; grey when it has none.
QColor GetKeyToColor(const QString& colorKey);

QString RemoveAllHtmlTags(QString text);
// Rewrites the escapes "\u1f579" of emoji, and those of four digits, as "\U0001f579".
QString ToUTF32FromPair(QString input);
// The text without emoji, and with only those combining marks that a script is written with.
QString GetLegalUnicode(const QString& text);
// "1500", "12.50"
QString RemoveDecimalsFromIntegersToString(const Decimal& number);
// The time that is left until the moment (in milliseconds since 1970) as "26:05:09". Hours count on beyond a
// day.
QString GetRemainingTime(int64_t targetTimestamp);

}  // namespace TextExtensions

namespace TextDefineConver {

// The name of a kind of games: "SLOTS". An unknown code names itself.
QString ApiTypeCodeToName(const QString& apiTypeCode);

}  // namespace TextDefineConver
