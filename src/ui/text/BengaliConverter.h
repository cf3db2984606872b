#pragma once

// Rewrites Bengali from Unicode into the layout of legacy fonts, whose Bengali glyphs sit in place of Latin
// ones. Only needed where a text is drawn with such a font; see TextExtensions::StringTranscode.

#include <QString>
#include <span>

namespace BengaliConverter {

struct Pair {
  const char16_t* Unicode;
  const char16_t* Legacy;
};

QString Convert(const QString& line);
// The layouts "somewherein", "boisakhi" and "bangsee" have no font here and so no pairs; every other name
// gives those of "bijoy".
std::span<const Pair> GetMapping(const QString& mode);

QString NormalizeVowels(QString input);
// Puts vowel signs in front of their cluster and the reph behind it.
QString RearrangeCharacters(QString text);
QString ConvertToHtmlEntities(const QString& input, bool hex);

bool IsConsonant(QChar character);
bool IsPreKar(QChar character);
bool IsHalant(QChar character);
bool IsAscii(QChar character);
// Four digits in upper case.
QString ToHex(QChar character);

}  // namespace BengaliConverter
