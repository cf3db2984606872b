#pragma once

// Rewrites Bengali from Unicode into the layout of legacy fonts, whose Bengali glyphs sit in place of Latin
// ones. Only needed where a text is drawn with such a font; see TextExtensions::StringTranscode.

#include <QString>

namespace BengaliConverter {

QString Convert(const QString& line);

QString NormalizeVowels(QString input);
// Puts vowel signs in front of their cluster and the reph behind it.
QString RearrangeCharacters(QString text);
QString ConvertToHtmlEntities(const QString& input, bool hex);

bool IsConsonant(QChar character);
bool IsPreKar(QChar character);
bool IsHalant(QChar character);

}  // namespace BengaliConverter
