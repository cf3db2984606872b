/*
 * Rewrites Hindi text from its logical order into the glyphs and the order in which it is shown,
 * using private use characters that a matching font must supply. All the knowledge sits in one
 * ordered table of replacements, which the Add functions fill group by group. Correct applies the
 * rows from first to last, then moves the signs that no row has placed. Decode applies the same
 * rows from last to first, so the order of the rows matters to both.
 */
#include "core/text/HindiCorrector.h"

#include <vector>

namespace {

constexpr QChar kVirama = u'\u094D';
constexpr QChar kSignI = u'\u093F';
constexpr QChar kRa = u'र';
// Correct removes each one at the end, including any that came with the text.
constexpr QChar kMarker = u'\u29EA';

struct GSUB {
  QString Source;  // in logical order, as the rows before this one have left the text
  QString Dest;
};
using Table = std::vector<GSUB>;

void Add(Table& table, std::initializer_list<GSUB> rows) {
  table.insert(table.end(), rows);
}

void AddDoubledStops(Table& table) {
  Add(table, {{"ट्ट", "\uF5A2\uF61F"},
              {"ठ्ठ", "\uF5A3\uF620"},
              {"ड्ड", "\uF5A4\uF621"},
              {"ढ्ढ", "\uF5A5\uF622"},
              {"द्द", "\uF45A"}});
}

void AddClustersWithRa(Table& table) {
  // The glyphs are numbered in the order of the string below, and consonants that take the mark
  // use up no number. A letter added or moved there would shift the glyphs of all that follow.
  char16_t glyph = u'\uF3D1';
  for (const QChar consonant : QStringView(u"कखगघचजझञटठडढणतथदधनपफबभमयलवशषसह")) {
    const bool takesMark = QStringView(u"टठडढ").contains(consonant);
    table.push_back({QString(consonant) + kVirama + kRa,
                     takesMark ? QString(consonant) + "\uF1B0" : QString(QChar(glyph++))});
  }
}

// The mark sits above the stem, and consonants have theirs in different places.
QChar RephMarkOf(QChar consonant) {
  static constexpr std::pair<QStringView, char16_t> kMarks[] = {{u"टठडढङ", u'\uF001'},
                                                                {u"छदह", u'\uF002'},
                                                                {u"ळ\u0934", u'\uF003'},
                                                                {u"क\u095E", u'\uF005'},
                                                                {u"र", u'\uF306'}};
  for (const auto& [consonants, mark] : kMarks) {
    if (consonants.contains(consonant)) return mark;
  }
  // The mark for each consonant that the table doesn't name.
  return u'\uF000';
}

void AddRephs(Table& table) {
  const auto add = [&](QStringView consonants) {
    for (const QChar consonant : consonants) {
      // U+095E is one character, but the text spells it as two, the letter and the dot below it.
      // The source must therefore be the pair.
      const QString logical = consonant == u'\u095E' ? QString("फ\u093C") : QString(consonant);
      // In the text र and the virama come before the consonant; on display their mark comes after
      // it: "र्क" becomes "क" and U+F005.
      table.push_back({QString(kRa) + kVirama + logical, QString(consonant) + RephMarkOf(consonant)});
    }
  };
  add(u"कखगघङचछजझञटठडढणतथदधन\u0929प\u095Eबभमयर");
  table.push_back({"\u0931\uF000", "\uF375\u0947"});
  add(u"लळ\u0934वशषसह");
}

void AddSpecialConjuncts(Table& table) {
  Add(table, {{"क्ष", "\uF337"},
              {"ज्ञ", "\uF338"},
              {"त्न", "\uF450"},
              {"द्ध", "\uF45B"},
              {"द्भ", "\uF45C"},
              {"द्म", "\uF45D"},
              {"द्य", "\uF45E"},
              {"द्व", "\uF45F"},
              {"ट्ठ", "\uF5A2\uF620"},
              {"स्त", "\uF35Bत"}});
}

// Gives a consonant that still has its virama its half form. This must follow the conjuncts,
// because it would take the "क्" out of "क्ष" before that row could match. The glyphs are numbered
// in the order of the letters here too.
void AddHalfForms(Table& table) {
  const auto add = [&](QStringView consonants, char16_t glyph) {
    for (const QChar consonant : consonants)
      table.push_back({QString(consonant) + kVirama, QString(QChar(glyph++))});
  };
  add(u"कखगघचछजझञणतथधनपफबभमय\u0931", u'\uF33A');
  add(u"लळव", u'\uF353');
  add(u"शषसह", u'\uF359');
}

void AddPlacedSigns(Table& table) {
  // The longer row has to come first: "कै" would otherwise use up the start of "कैं". Some sources
  // hold glyphs that earlier groups have put there, such as U+F1B0 from the clusters with र.
  Add(table, {{"कैं", "क\uF010"},
              {"लं", "ल\uF011"},
              {"ढ\u093C", "\u095D"},
              {"कु", "क\uF012"},
              {"कू", "क\uF013"},
              {"रू", "\uF555"},
              {"हु", "\uF556"},
              {"हू", "\uF557"},
              {"के", "क\uF00D"},
              {"टे", "ट\uF00E"},
              {"ट\uF1B0\u0947", "ट\uF1B0\uF00E"},
              {"रे", "र\uF00E"},
              {"ले", "ल\uF00F"},
              {"ळे", "ळ\uF00E"},
              {"\uF375\u0947", "\uF375\uF00E"},
              {"कै", "क\uF014"}});
}

// The sign goes in front, in the width of what it spans.
void AddSignsI(Table& table) {
  const auto add = [&](const QString& base, QChar glyph) { table.push_back({base + kSignI, glyph + base}); };
  // Clusters go before single consonants. The row for "ल" alone would put the sign between the
  // half क, which is U+F33A, and the ल instead of in front of both.
  for (const char* cluster : {"\uF33Aल", "\uF35Bट", "\uF353क"}) add(cluster, u'\uF31E');
  for (const QChar consonant : QStringView(u"कखगचजटठडतदधनफबभमरलवशसह")) {
    const bool isNarrow = QStringView(u"टठडदरह").contains(consonant);
    const bool isWide = QStringView(u"खजलशस").contains(consonant);
    add(consonant, isNarrow ? u'\uF310' : isWide ? u'\uF312' : u'\uF311');
  }
  for (const char* conjunct : {"\uF337", "\uF376"}) add(conjunct, u'\uF312');
}

void AddSignsII(Table& table) {
  // The sign with U+0901 comes first, since "की" and its like would take the sign away and leave
  // U+0901 alone.
  Add(table, {{"\u0940\u0901", "\uF329"},
              {"की", "क\uF32A"},
              {"टी", "ट\uF32B"},
              {"फी", "फ\uF32A"},
              {"री", "र\uF32C"},
              {"ली", "ल\uF32D"},
              {"\uF363\u0940", "\uF363\uF32A"}});
}

// Later rows build on the glyphs of earlier ones.
const Table& Substitutions() {
  // Built once, at the first use. The order of the functions below is part of the table's meaning,
  // as each group may search for what an earlier one has written.
  static const Table table = [] {
    Table rows;
    for (const auto add : {AddDoubledStops, AddClustersWithRa, AddRephs, AddSpecialConjuncts, AddHalfForms,
                           AddPlacedSigns, AddSignsI, AddSignsII}) {
      add(rows);
    }
    return rows;
  }();
  return table;
}

}  // namespace

QString HindiCorrector::Correct(const QString& text) {
  QString shown = text;
  // The marker takes the swap in place of the quote.
  shown.replace(QString(u'"') + kSignI, QString(u'"') + kMarker + kSignI + u' ');
  for (const auto& [source, dest] : Substitutions()) shown.replace(source, dest);
  // Handles the signs that no row has placed, as in "घि", which has none. A swapped sign lies
  // behind the loop's position afterwards, so it moves one step and no further. A sign after a
  // blank stays.
  for (qsizetype i = 0; i + 1 < shown.size(); ++i) {
    if (shown[i + 1] == kSignI && shown[i] != u' ') std::swap(shown[i], shown[i + 1]);
  }
  return shown.remove(kMarker);
}

QString HindiCorrector::Decode(const QString& text) {
  // Text in other languages comes back untouched, not even trimmed.
  if (!IsHindi) return text;
  QString logical = text.trimmed();
  // Backwards, or the glyphs that later rows built on would be gone before their turn.
  const Table& table = Substitutions();
  // U+F31E, U+F33A and "ल" first become U+F33A, "ल" and the sign; a later step then turns U+F33A
  // into "क्".
  for (auto row = table.rbegin(); row != table.rend(); ++row) logical.replace(row->Dest, row->Source);
  return logical;
}
