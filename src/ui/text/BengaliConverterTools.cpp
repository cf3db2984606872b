/*
 * Cuts a text into pieces and treats each by its kind. Split composes letters first and then walks
 * the text: placeholders and tags stay whole, runs of Bengali go through BengaliConverter::Convert
 * and the repairs, runs of other letters and digits go through the private codes, and the rest
 * passes one character at a time. ExceptionHandle joins the pieces again. The functions that fill
 * placeholders don't call Split themselves but hand the filled text to
 * TextExtensions::StringTranscode.
 */
#include "ui/text/BengaliConverterTools.h"

#include <QRegularExpression>

#include "localization/MessageLibrary.h"
#include "ui/text/BengaliConverter.h"
#include "ui/text/TextExtensions.h"

namespace {

constexpr char16_t kTha = u'\u09A5';  // the fonts keep it at its Unicode place

bool IsInBlock(QChar c) {
  return c >= u'\u0980' && c <= u'\u09FF';
}
bool IsConverted(QChar c) {
  return IsInBlock(c) && c != kTha;
}
bool IsLetterOrDigit(QChar c) {
  return c.isLetterOrNumber();
}

// Repairs of what the character table leaves half done.
constexpr std::pair<const char16_t*, const char16_t*> kReplacements[] = {
    {u"h\u09BC", u"q"},
    {u"\u201C", u"\u00E6"},
    {u"\u00AD", u"\u00F8"},
    {u"\u0161\u2014", u"\u0161\u00CD"},
    {u"\u00AB", u"\u00D6"},
    {u"\u00AF\u2014", u"\u00AF\u00CD"},
    {u"v\u00CA", u"v\u00D0"},
    {u"U\u00D6", u"U\u00AA"},
    {u"\u00D6", u"\u00AA"},
    {u"P\u00CA", u"P\u00D0"},
    {u"e\u2021li\u00D6", u"e\u2021l\u00A9i"},
    {u"DW\u2021\u09BCv", u"D\u2021ov"},
    {u"h\u2021\u09BC", u"\u2021q"},
    {u"d\u00AA", u"d\u00AB"},
};

// Letters typed as base and nukta become the one letter that the table knows.
QString Compose(QString text) {
  return text.replace(QStringLiteral("\u09A1\u09BC"), QStringLiteral("\u09DC"))
      .replace(QStringLiteral("\u09A2\u09BC"), QStringLiteral("\u09DD"))
      .replace(QStringLiteral("\u09AF\u09BC"), QStringLiteral("\u09DF"));
}

// Takes the character at begin as part of the run without testing it, so the end always lies
// behind begin and the loop in Split moves on.
qsizetype EndOfRun(const QString& text, qsizetype begin, bool (*belongs)(QChar)) {
  qsizetype end = begin + 1;
  while (end < text.size() && belongs(text[end])) ++end;
  return end;
}

// Without the closing character the whole rest of the text becomes one piece and stays as it is.
qsizetype EndBehind(const QString& text, qsizetype begin, QChar last) {
  const qsizetype found = text.indexOf(last, begin);
  return found < 0 ? text.size() : found + 1;
}

}  // namespace

QString BengaliConverterTools::ExceptionHandle(const QString& text) {
  return Split(text).join(QString());
}

QStringList BengaliConverterTools::Split(const QString& text) {
  const QString input = Compose(text);
  QStringList pieces;
  for (qsizetype i = 0, end = 0; i < input.size(); i = end) {
    const QChar c = input[i];
    if (c == u'{' || c == u'<') {
      end = EndBehind(input, i, c == u'{' ? u'}' : u'>');
      pieces += input.mid(i, end - i);
    } else if (IsConverted(c)) {
      end = EndOfRun(input, i, IsConverted);
      pieces += GetAsciiBengaliFromUnicodeText(input.mid(i, end - i));
    } else if (c != kTha && IsLetterOrDigit(c)) {
      // The letter থ is excluded because it would begin a run that takes the Bengali letters
      // behind it along unconverted.
      end = EndOfRun(input, i, IsLetterOrDigit);
      pieces += EncodeLettersToPrivateUnicode(input.mid(i, end - i));
    } else {
      end = i + 1;
      pieces += c;
    }
  }
  return pieces;
}

QString BengaliConverterTools::GetAsciiBengaliFromUnicodeText(const QString& text) {
  // A run from Split holds neither parentheses nor blanks, so this test and the splitting into
  // words below matter to direct callers only.
  if (text.contains(QStringLiteral("(র্)"))) return text;
  QString result = BengaliConverter::Convert(text);
  // Each repair works on what the earlier ones left, so their order counts. Behind a "d", U+00AB
  // turns into U+00D6, then into U+00AA, and the last pair brings U+00AB back.
  for (const auto& [from, to] : kReplacements)
    result.replace(QString::fromUtf16(from), QString::fromUtf16(to));

  QStringList words = result.split(u' ');
  for (QString& word : words) {
    // The table writes the sign U+09C7 as U+2021; where that begins a word, it takes the code
    // U+2020 instead.
    if (word.startsWith(u'\u2021')) word[0] = u'\u2020';
  }
  return words.join(u' ')
      .trimmed()
      .replace(QStringLiteral("\u00A8~"), QStringLiteral("~\u00A8"))
      .replace(QStringLiteral("\u00A8y"), QStringLiteral("y\u00A8"));
}

QString BengaliConverterTools::EncodeLettersToPrivateUnicode(QString text) {
  for (QChar& c : text) {
    // A to Z become U+E001 to U+E01A, and a to z become U+F001 to U+F01A. Digits and other letters
    // keep their codes.
    if (c >= u'A' && c <= u'Z') {
      c = QChar(0xE001 + c.unicode() - u'A');
    } else if (c >= u'a' && c <= u'z') {
      c = QChar(0xF001 + c.unicode() - u'a');
    }
  }
  return text;
}

bool BengaliConverterTools::IsEnglish(const QString& text) {
  static const QRegularExpression kEnglish(QStringLiteral("\\A[a-zA-Z0-9 ]+\\z"));
  return kEnglish.match(text).hasMatch();
}

bool BengaliConverterTools::IsBengali(const QString& text) {
  return std::any_of(text.begin(), text.end(), IsInBlock);
}

// Unlike IsEnglish, this accepts punctuation and also an empty text.
bool BengaliConverterTools::IsPureEnglishText(const QString& text) {
  return std::all_of(text.begin(), text.end(), [](QChar c) { return c >= u' ' && c <= u'~'; });
}

QString BengaliConverterTools::FormatWithAnonymousObject(const QString& format, const TextData& values) {
  static const QRegularExpression kPlaceholder(QStringLiteral("\\{\\s*(\\w+)\\s*\\}"),
                                               QRegularExpression::UseUnicodePropertiesOption);
  QString result;
  qsizetype at = 0;
  // Placeholders are sought in the format alone, so braces inside a value that was filled in
  // aren't filled in turn.
  for (auto found = kPlaceholder.globalMatch(format); found.hasNext();) {
    const auto match = found.next();
    const TextData value = values.GetPropertyValue(match.captured(1));
    result += format.mid(at, match.capturedStart() - at);
    result += value.AsText() ? AsPlainValue(*value.AsText()) : match.captured();
    at = match.capturedEnd();
  }
  return TextExtensions::StringTranscode(result + format.mid(at));
}

QString BengaliConverterTools::FixInvalidPlaceholders(const QString& key, const TextData& data) {
  // When the library has no text for the key, an empty format is filled.
  const auto text = MessageLibrary::Localizer().GetDictionaryString(false, key);
  return FormatWithAnonymousObject(text ? std::get<QString>(*text) : QString(), data);
}
