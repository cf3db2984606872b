#include "engine/scene/TypedAmount.h"

#include <QStringList>
#include <algorithm>

namespace {

constexpr qsizetype kMostDecimals = 2;

bool IsSeparator(QChar letter) {
  return letter == u'.' || letter == u',';
}

// The digits and separators, without the currency beside them and the blanks between them. Anything else in
// between, as in "100 ~ 500" or "5k", may mean another amount.
std::optional<QString> FigureIn(const QString& typed) {
  const auto isDigit = [](QChar letter) { return letter.isDigit(); };
  const auto first = std::find_if(typed.begin(), typed.end(), isDigit);
  if (first == typed.end()) {
    const QString lone = typed.trimmed();
    return lone.size() == 1 && IsSeparator(lone.front()) ? std::optional(lone) : std::nullopt;
  }
  const auto end = std::find_if(typed.rbegin(), typed.rend(), isDigit).base();

  QString figure;
  const QString before = QString(typed.begin(), first - typed.begin()).trimmed();
  if (before.contains(u'-') || before.contains(u'\u2212')) return std::nullopt;
  // The point of ".5", but not that of "Rs.500".
  if (!before.isEmpty() && IsSeparator(before.back()) &&
      (before.size() == 1 || !before[before.size() - 2].isLetter()))
    figure += before.back();
  for (auto letter = first; letter != end; ++letter) {
    if (letter->isDigit()) {
      figure += QChar(u'0' + letter->digitValue());
    } else if (IsSeparator(*letter)) {
      figure += *letter;
    } else if (!letter->isSpace() && *letter != u'\'' && *letter != u'\u2019') {
      return std::nullopt;
    }
  }
  if (end != typed.end() && end->isLetter()) return std::nullopt;
  if (end + 1 == typed.end() && IsSeparator(*end)) figure += *end;
  return figure;
}

// Groups of three or, as in "1,50,000", of two before the last one.
bool IsGrouped(const QStringList& groups, bool takesPairs, bool isComplete) {
  if (groups.front().isEmpty() || groups.front().size() > 3 || groups.front().startsWith(u'0')) return false;
  for (qsizetype i = 1; i < groups.size(); ++i) {
    const bool isPair = takesPairs && groups[i].size() == 2 && (!isComplete || i + 1 < groups.size());
    if (groups[i].size() != 3 && !isPair) return false;
  }
  return true;
}

}  // namespace

std::optional<QString> TypedAmount::Read(const QString& typed, QChar separator) {
  const auto figure = FigureIn(typed);
  if (!figure) return std::nullopt;
  QStringList groups;
  QString marks;
  qsizetype begin = 0;
  for (qsizetype i = 0; i <= figure->size(); ++i) {
    if (i < figure->size() && !IsSeparator((*figure)[i])) continue;
    groups << figure->mid(begin, i - begin);
    if (i < figure->size()) marks += (*figure)[i];
    begin = i + 1;
  }
  if (marks.isEmpty()) return figure;

  const QChar last = marks.back();
  const QChar grouping = marks.front();
  const bool takesPairs = grouping == u',' && separator != u',';
  // Some keypads have only one separator, so it is the decimal one until three digits follow. After the
  // site's own these are too many decimals.
  if (groups.back().size() > kMostDecimals) {
    const bool groupsAll = marks.count(grouping) == marks.size() && (marks.size() > 1 || last != separator);
    if (!groupsAll || !IsGrouped(groups, takesPairs, true)) return std::nullopt;
    return groups.join(QString());
  }
  const QString decimals = groups.takeLast();
  marks.chop(1);
  if (!marks.isEmpty() &&
      (marks.count(grouping) != marks.size() || !IsGrouped(groups, takesPairs, last != grouping)))
    return std::nullopt;
  return groups.join(QString()) + separator + decimals;
}
