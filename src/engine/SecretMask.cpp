#include "engine/SecretMask.h"

#include <QRegularExpression>
#include <algorithm>

namespace {

constexpr QStringView kMask = u"***";
// A "code" may be one that was sent to a phone. A status is shorter than any of those.
constexpr qsizetype kLongestStatus = 3;
// So many letters are enough to judge a value by. A long line may hold "code:" thousands of times.
constexpr qsizetype kJudgedLetters = 200;

QRegularExpression Names(const char* pattern) {
  return QRegularExpression(QString::fromLatin1(pattern), QRegularExpression::CaseInsensitiveOption);
}

bool IsSecret(const QString& name) {
  static const auto kSecret = Names(
      "passw|pwd$|token$|secret|cookie|session|authorization|user-agent|"
      "device_?(no|id|udid)|captcha(id|verification)?$|pointjson|"
      "(verify|verification|sms|mail|phone|auth|security|redeem_?)code$|"
      "(auth|authentication|random|account|api_?|app|dev|private)key$|"
      "^(sid|tss|sig|code|ucode|otp|pin)$");
  return kSecret.match(name).hasMatch();
}

// Whether the value goes on to the end of the line, as those of headers do that hold blanks and semicolons.
bool FillsItsLine(const QString& name) {
  static const auto kHeader = Names("cookie|authorization|user-agent");
  return kHeader.match(name).hasMatch();
}

struct Span {
  qsizetype Begin;
  qsizetype End;
};

// JSON inside a JSON text has its quotes escaped once more.
Span QuotedValue(QStringView line, qsizetype opening, QStringView quote) {
  const qsizetype begin = opening + quote.size();
  const qsizetype escapeSize = quote.size() * 2;
  qsizetype end = begin;
  while (end < line.size() && !line.sliced(end).startsWith(quote)) {
    const bool escapesQuote = line.sliced(end).startsWith(QStringView(u"\\\\").first(quote.size()));
    end += escapesQuote ? escapeSize : 1;
  }
  return {begin, std::min(end, line.size())};
}

Span ValueAt(QStringView line, qsizetype begin, QStringView enders) {
  for (const QStringView quote : {QStringView(u"\""), QStringView(u"\\\""), QStringView(u"'")}) {
    if (line.sliced(begin).startsWith(quote)) return QuotedValue(line, begin, quote);
  }
  qsizetype end = begin;
  while (end < line.size() && !enders.contains(line[end])) ++end;
  return {begin, end};
}

QStringView EndersOf(const QString& name, QStringView separator) {
  if (separator.contains(u'"')) return u" ,{}[]\r\n";
  if (FillsItsLine(name)) return u"\r\n";
  return separator == u"=" ? QStringView(u" &\"<\r\n") : QStringView(u" \r\n");
}

// "code" and "captcha" are everyday words too: in a sentence only what looks like an answer is hidden.
bool IsHarmless(QStringView before, const QString& name, QStringView separator, QStringView value) {
  const bool isCode = name.compare(u"code", Qt::CaseInsensitive) == 0;
  if (isCode && value.size() <= kLongestStatus) return true;
  const bool isInSentence = separator.trimmed() == u":";
  if (!isInSentence || (!isCode && name.compare(u"captcha", Qt::CaseInsensitive) != 0)) return false;
  return before.endsWith(u"status ", Qt::CaseInsensitive) ||
         before.endsWith(u"error ", Qt::CaseInsensitive) ||
         std::none_of(value.begin(), value.end(), [](QChar letter) { return letter.isDigit(); });
}

}  // namespace

QString SecretMask::Apply(const QString& line) {
  static const QRegularExpression kName(QStringLiteral(R"((?<![\w-])([\w-]++)(\\?"\s*:\s*|=| ?: *))"));
  QString masked;
  qsizetype copied = 0;
  for (auto matches = kName.globalMatch(line); matches.hasNext();) {
    const auto match = matches.next();
    const QString name = match.captured(1);
    if (match.capturedStart() < copied || !IsSecret(name)) continue;
    const QStringView separator = match.capturedView(2);
    const qsizetype valueAt = match.capturedEnd();
    const QStringView enders = EndersOf(name, separator);
    const auto [begin, judgedEnd] =
        ValueAt(QStringView(line).left(valueAt + kJudgedLetters), valueAt, enders);
    const QStringView value = QStringView(line).sliced(begin, judgedEnd - begin);
    const bool isAbsent = value.isEmpty() || (value == u"null" && begin == valueAt);
    if (isAbsent || IsHarmless(QStringView(line).first(match.capturedStart()), name, separator, value))
      continue;
    masked.append(QStringView(line).sliced(copied, begin - copied)).append(kMask);
    copied = ValueAt(line, valueAt, enders).End;
  }
  return copied == 0 ? line : masked.append(QStringView(line).sliced(copied));
}
