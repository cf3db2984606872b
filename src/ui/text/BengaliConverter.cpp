/*
 * Turns Unicode Bengali into the codes of a legacy font in three steps that need their order.
 * NormalizeVowels splits the two-part vowels so that their front half can move,
 * RearrangeCharacters puts the characters in drawing order while they can still be told apart as
 * Bengali, and the pairs of GetMapping replace them last. Convert runs these steps on the pieces
 * between tags and copies the tags. ConvertToHtmlEntities stands apart from this path. No result
 * depends on an earlier call.
 */
#include "ui/text/BengaliConverter.h"

#include <QRegularExpression>

namespace {

// Longer clusters stand before their parts: the order counts.
constexpr BengaliConverter::Pair kBijoy[] = {
    {u"।", u"|"},
    {u"‘", u"\u00D4"},
    {u"’", u"\u00D5"},
    {u"“", u"\u00D2"},
    {u"”", u"\u00D3"},
    {u"্র্য", u"\u00AA\u00A8"},
    {u"ম্প্র", u"\u00A4c\u00D6"},
    {u"র\u200C্য", u"i\u00A8"},
    {u"ক্ষ্ম", u"\u00B2"},
    {u"ক্ক", u"\u00B0"},
    {u"ক্ট", u"\u00B1"},
    {u"ক্ত", u"\u00B3"},
    {u"ক্ব", u"K\u00A1"},
    {u"স্ক্র", u"\u00AF\u0152"},
    {u"ক্র", u"\u00B5"},
    {u"ক্ল", u"K\u00AC"},
    {u"ক্ষ", u"\u00B6"},
    {u"ক্স", u"\u00B7"},
    {u"গু", u"\u00B8"},
    {u"গ্ধ", u"\u00BB"},
    {u"গ্ন", u"M\u0153"},
    {u"গ্ম", u"M\u00A5"},
    {u"গ্ল", u"M\u00AD"},
    {u"গ্রু", u"M\u00AAy"},
    {u"ঙ্ক", u"\u00BC"},
    {u"ঙ্ক্ষ", u"\u2022\u00B6"},
    {u"ঙ্খ", u"\u2022L"},
    {u"ঙ্গ", u"\u00BD"},
    {u"ঙ্ঘ", u"\u2022N"},
    {u"চ্ছ্ব", u"\u201DQ\u00A1"},
    {u"চ্চ", u"\u201DP"},
    {u"চ্ছ", u"\u201DQ"},
    {u"চ্ঞ", u"\u201DT"},
    {u"জ্জ্ব", u"\u00BE\u00A1"},
    {u"জ্জ", u"\u00BE"},
    {u"জ্ঝ", u"\u00C0"},
    {u"জ্ঞ", u"\u00C1"},
    {u"জ্ব", u"R\u00A1"},
    {u"ঞ্চ", u"\u00C2"},
    {u"ঞ্ছ", u"\u00C3"},
    {u"ঞ্জ", u"\u00C4"},
    {u"ঞ্ঝ", u"\u00C5"},
    {u"ট্ট", u"\u00C6"},
    {u"ট্ব", u"U\u00A1"},
    {u"ট্ম", u"U\u00A5"},
    {u"ড্ড", u"\u00C7"},
    {u"ণ্ট", u"\u00C8"},
    {u"ণ্ঠ", u"\u00C9"},
    {u"ন্স", u"\u00DD"},
    {u"ণ্ড", u"\u00CA"},
    {u"ন্তু", u"\u0161\u2018"},
    {u"ণ্ব", u"Y^"},
    {u"ত্ত্ব", u"\u00CB\u00A1"},
    {u"ত্ত", u"\u00CB"},
    {u"ত্থ", u"\u00CC"},
    {u"ত্ন", u"Z\u0153"},
    {u"ত্ম", u"Z\u00A5"},
    {u"ন্ত্ব", u"\u0161\u2014\u00A1"},
    {u"ত্ব", u"Z\u00A1"},
    {u"থ্ব", u"_\u00A1"},
    {u"দ্গ", u"\u02DCM"},
    {u"দ্ঘ", u"\u02DCN"},
    {u"দ্দ", u"\u00CF"},
    {u"দ্ধ", u"\u00D7"},
    {u"দ্ব", u"\u00D8"},
    {u"দ্ভ", u"\u2122\u00A2"},
    {u"দ্ম", u"\u00D9"},
    {u"দ্রু", u"`\u00AA\u201C"},
    {u"ধ্ব", u"a\u0178"},
    {u"ধ্ম", u"a\u00A5"},
    {u"ন্ট", u"\u203AU"},
    {u"ন্ঠ", u"\u00DA"},
    {u"ন্ড", u"\u00DB"},
    {u"ন্ত্র", u"\u0161\u00BF"},
    {u"ন্ত", u"\u0161\u2014"},
    {u"স্ত্র", u"\u00AF\u00BF"},
    {u"ত্র", u"\u00CE"},
    {u"ন্থ", u"\u0161\u2019"},
    {u"ন্দ", u"\u203A`"},
    {u"ন্দ্ব", u"\u203A\u00D8"},
    {u"ন্ধ", u"\u00DC"},
    {u"ন্ন", u"b\u0153"},
    {u"ন্ব", u"\u0161^"},
    {u"ন্ম", u"b\u00A5"},
    {u"প্ট", u"\u00DE"},
    {u"প্ত", u"\u00DF"},
    {u"প্ন", u"c\u0153"},
    {u"প্প", u"\u00E0"},
    {u"প্ল", u"c\u00AD"},
    {u"প্স", u"\u00E1"},
    {u"ফ্ল", u"d\u00AC"},
    {u"ব্জ", u"\u00E2"},
    {u"ব্দ", u"\u00E3"},
    {u"ব্ধ", u"\u00E4"},
    {u"ব্ব", u"e\u0178"},
    {u"ব্ল", u"e\u00AD"},
    {u"ভ্র", u"\u00E5"},
    {u"ম্ন", u"g\u0153"},
    {u"ম্প", u"\u00A4\u00FA"},
    {u"ম্ফ", u"\u00E7"},
    {u"ম্ব", u"\u00A4^"},
    {u"ম্ভ", u"\u00A4\u00A2"},
    {u"ম্ভ্র", u"\u00A4\u00A3"},
    {u"ম্ম", u"\u00A4\u00A7"},
    {u"ম্ল", u"\u00A4\u00AD"},
    {u"্র", u"\u00AB"},
    {u"রু", u"i\u201C"},
    {u"রূ", u"i\u0192"},
    {u"ল্ক", u"\u00E9"},
    {u"ল্গ", u"\u00EA"},
    {u"ল্ট", u"\u00EB"},
    {u"ল্ড", u"\u00EC"},
    {u"ল্প", u"\u00ED"},
    {u"ল্ফ", u"\u00EE"},
    {u"ল্ব", u"j\u00A6"},
    {u"ল্ম", u"j\u00A5"},
    {u"ল্ল", u"j\u00AD"},
    {u"শু", u"\u00EF"},
    {u"শ্চ", u"\u00F0"},
    {u"শ্ন", u"k\u0153"},
    {u"শ্ব", u"k\u00A6"},
    {u"শ্ম", u"k\u00A5"},
    {u"শ্ল", u"k\u00AD"},
    {u"ষ্ক", u"\u00AE\u2039"},
    {u"ষ্ক্র", u"\u00AE\u0152"},
    {u"ষ্ট", u"\u00F3"},
    {u"ষ্ঠ", u"\u00F4"},
    {u"ষ্ণ", u"\u00F2"},
    {u"ষ্প", u"\u00AE\u00FA"},
    {u"ষ্ফ", u"\u00F5"},
    {u"ষ্ম", u"\u00AE\u00A7"},
    {u"স্ক", u"\u00AF\u2039"},
    {u"স্ট", u"\u00F7"},
    {u"স্খ", u"\u00F6"},
    {u"স্ত", u"\u00AF\u2014"},
    {u"স্তু", u"\u00AF\u2018"},
    {u"স্থ", u"\u00AF\u2019"},
    {u"স্ন", u"m\u0153"},
    {u"স্প", u"\u00AF\u00FA"},
    {u"স্ফ", u"\u00F9"},
    {u"স্ব", u"\u00AF^"},
    {u"স্ম", u"\u00AF\u00A7"},
    {u"স্ল", u"\u00AF\u00AD"},
    {u"হু", u"\u00FB"},
    {u"হ্ণ", u"n\u00E8"},
    {u"হ্ব", u"n\u0178"},
    {u"হ্ন", u"\u00FD"},
    {u"হ্ম", u"\u00FE"},
    {u"হ্ল", u"n\u00AC"},
    {u"হৃ", u"\u00FC"},
    {u"র্", u"\u00A9"},
    {u"্য", u"\u00A8"},
    {u"্", u"&"},
    {u"আ", u"Av"},
    {u"অ", u"A"},
    {u"ই", u"B"},
    {u"ঈ", u"C"},
    {u"উ", u"D"},
    {u"ঊ", u"E"},
    {u"ঋ", u"F"},
    {u"এ", u"G"},
    {u"ঐ", u"H"},
    {u"ও", u"I"},
    {u"ঔ", u"J"},
    {u"ক", u"K"},
    {u"খ", u"L"},
    {u"গ", u"M"},
    {u"ঘ", u"N"},
    {u"ঙ", u"O"},
    {u"চ", u"P"},
    {u"ছ", u"Q"},
    {u"জ", u"R"},
    {u"ঝ", u"S"},
    {u"ঞ", u"T"},
    {u"ট", u"U"},
    {u"ঠ", u"V"},
    {u"ড", u"W"},
    {u"ঢ", u"X"},
    {u"ণ", u"Y"},
    {u"ত", u"Z"},
    {u"থ", u"_"},
    {u"দ", u"`"},
    {u"ধ", u"a"},
    {u"ন", u"b"},
    {u"প", u"c"},
    {u"ফ", u"d"},
    {u"ব", u"e"},
    {u"ভ", u"f"},
    {u"ম", u"g"},
    {u"য", u"h"},
    {u"র", u"i"},
    {u"ল", u"j"},
    {u"শ", u"k"},
    {u"ষ", u"l"},
    {u"স", u"m"},
    {u"হ", u"n"},
    {u"ড়", u"o"},
    {u"ঢ়", u"p"},
    {u"য়", u"q"},
    {u"ৎ", u"r"},
    {u"০", u"0"},
    {u"১", u"1"},
    {u"২", u"2"},
    {u"৩", u"3"},
    {u"৪", u"4"},
    {u"৫", u"5"},
    {u"৬", u"6"},
    {u"৭", u"7"},
    {u"৮", u"8"},
    {u"৯", u"9"},
    {u"া", u"v"},
    {u"ি", u"w"},
    {u"ী", u"x"},
    {u"ু", u"y"},
    {u"ূ", u"~"},
    {u"ৃ", u"\u2026"},
    {u"ে", u"\u2021"},
    {u"ৈ", u"\u2030"},
    {u"ৗ", u"\u0160"},
    {u"ং", u"s"},
    {u"ঃ", u"t"},
    {u"ঁ", u"u"},
};

constexpr char16_t kRa = u'\u09B0';

}  // namespace

std::span<const BengaliConverter::Pair> BengaliConverter::GetMapping(const QString& mode) {
  if (mode == u"somewherein" || mode == u"boisakhi" || mode == u"bangsee") return {};
  return kBijoy;
}

bool BengaliConverter::IsAscii(QChar character) {
  return character.unicode() < 128;
}

QString BengaliConverter::ToHex(QChar character) {
  return QString::number(character.unicode(), 16).toUpper().rightJustified(4, u'0');
}

// The signs for i, e and ai, which Unicode stores behind their consonant and the font needs in
// front. Those for o and au are missing because NormalizeVowels has split them by then.
bool BengaliConverter::IsPreKar(QChar character) {
  return character == u'\u09BF' || character == u'\u09C7' || character == u'\u09C8';
}

bool BengaliConverter::IsHalant(QChar character) {
  return character == u'\u09CD';
}

// Wider than its name: it also takes the nukta U+09BC, the signs U+0981 to U+0983 and U+09CE.
// RearrangeCharacters uses it to find how far the cluster behind a reph reaches.
bool BengaliConverter::IsConsonant(QChar character) {
  const char16_t c = character.unicode();
  return (c >= 0x0995 && c <= 0x09A8) || (c >= 0x09AA && c <= 0x09B0) || c == 0x09B2 ||
         (c >= 0x09B6 && c <= 0x09B9) || c == 0x09BC || (c >= 0x0981 && c <= 0x0983) || c == 0x09CE;
}

// Both signs become U+09C7 and a tail. Only U+09C7 moves later, the tail stays behind the
// consonant; the text grows by one character for each sign.
QString BengaliConverter::NormalizeVowels(QString input) {
  return input.replace(u'\u09CB', QStringLiteral("\u09C7\u09BE"))
      .replace(u'\u09CC', QStringLiteral("\u09C7\u09D7"));
}

QString BengaliConverter::RearrangeCharacters(QString text) {
  // Index behind the last cluster that was rearranged, where the walk back below stops. In অর্কতি
  // the reph goes behind ক, and its halant then stands right before ত. Without the barrier that
  // halant would look like a joint, and the sign of ত would land in front of the reph.
  qsizetype barrier = 0;
  for (qsizetype i = 0; i < text.size(); ++i) {
    if (IsPreKar(text[i]) && i >= 1) {
      // Every halant met on the way back adds itself and the consonant before it. In ক্তি the sign
      // stands at index 3, back grows from 1 to 3, and the sign goes to index 0.
      qsizetype back = 1;
      while (i - back > barrier && i - back >= 1 && IsHalant(text[i - back - 1])) back += 2;
      // A halant at the very start of the text can lead the walk to -1; the sign then stays where
      // it is.
      if (i - back >= 0) {
        const QChar sign = text[i];
        text.remove(i, 1).insert(i - back, sign);
        barrier = i + 1;
        continue;
      }
    }
    // A reph is র with a halant, unless a halant joins that র to a letter before it: in ক্র্য it
    // belongs to the cluster and stays. The bounds are there because the test and the move need a
    // character on either side.
    if (i >= 2 && i < text.size() - 1 && IsHalant(text[i]) && text[i - 1] == kRa && !IsHalant(text[i - 2])) {
      const auto isClusterPart = [&](qsizetype at) { return at + 1 < text.size() && IsConsonant(text[at]); };
      qsizetype length = 1;
      while (isClusterPart(i + length) && IsHalant(text[i + length + 1])) length += 2;
      const bool hasSign = isClusterPart(i + length) && IsPreKar(text[i + length + 1]);
      const qsizetype end = i + length + 1;
      // The new order is vowel sign, cluster, reph. For মর্তি, i is 2, length 1 and end 4: the
      // sign at 4 comes first, then ত, then র with its halant, and the rest begins at 5.
      text = text.left(i - 1) + (hasSign ? text.mid(end, 1) : QString()) + text.mid(i + 1, length) + kRa +
             text[i] + text.mid(end + (hasSign ? 1 : 0));
      // Leaves i on the halant that was moved, so that the next round doesn't take the same reph
      // again.
      i += length + (hasSign ? 1 : 0);
      barrier = i + 1;
    }
  }
  return text;
}

QString BengaliConverter::Convert(const QString& line) {
  static const QRegularExpression kTag(QStringLiteral("<[^>]+>"));
  const auto convertPiece = [](QString piece) {
    piece = RearrangeCharacters(NormalizeVowels(std::move(piece)));
    // Each pair runs over the whole piece before the next. ক্ত has to meet its own pair first, or
    // its characters would come out singly as K&Z. The quotation marks come first because later
    // pairs write U+2018 or U+201D as glyph codes, which the pairs for quotation marks would
    // otherwise change again.
    for (const auto& [unicode, legacy] : GetMapping("bijoy")) {
      piece.replace(QString::fromUtf16(unicode), QString::fromUtf16(legacy));
    }
    return piece;
  };
  QString result;
  qsizetype at = 0;
  // Each piece between tags is converted alone, so no cluster is joined across a tag. A "<"
  // without its ">" counts as text.
  for (auto tags = kTag.globalMatch(line); tags.hasNext();) {
    const auto tag = tags.next();
    result += convertPiece(line.mid(at, tag.capturedStart() - at)) + tag.captured();
    at = tag.capturedEnd();
  }
  return result + convertPiece(line.mid(at));
}

QString BengaliConverter::ConvertToHtmlEntities(const QString& input, bool hex) {
  QString result;
  for (const QChar c : input) {
    // Markup and ampersands pass too, so this doesn't escape a text. U+0995 gets the number x0995
    // in hex, else 2453.
    if (IsAscii(c)) {
      result += c;
    } else if (hex) {
      result += "&#x" + ToHex(c) + ';';
    } else {
      result += QStringLiteral("&#%1;").arg(int{c.unicode()});
    }
  }
  return result;
}
