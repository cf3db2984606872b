/*
 * Writes numbers, dates and durations by the habits of a culture, and reads typed numbers back. A
 * number's format is first turned into a NumberShape, which says which digits appear, and then
 * filled with the digits of the rounded value. Times and durations share FillPattern, which walks
 * the pattern and calls back for each run of equal characters. The cultures are rows of one
 * constant table, so what Find, Invariant and OfDevice hand out stays valid for the whole run of
 * the program.
 */
#include "core/text/Culture.h"

#include <QLocale>
#include <algorithm>

#include "core/common/VersionInfo.h"

namespace {

// The values stand in the order of Culture's fields. Invariant() takes the first row, so that one
// must stay in front. The date patterns are read by FillPattern, where "tt" is the half of the
// day.
constexpr std::array kCultures = {
    Culture{"",
            u'.',
            u',',
            3,
            "MM/dd/yyyy",
            "HH:mm",
            "HH:mm:ss",
            {"AM", "PM"},
            {"January", "February", "March", "April", "May", "June", "July", "August", "September", "October",
             "November", "December"}},
    Culture{"en-US",
            u'.',
            u',',
            3,
            "M/d/yyyy",
            "h:mm tt",
            "h:mm:ss tt",
            {"AM", "PM"},
            {"January", "February", "March", "April", "May", "June", "July", "August", "September", "October",
             "November", "December"}},
    Culture{
        "zh-CN",
        u'.',
        u',',
        3,
        "yyyy/M/d",
        "HH:mm",
        "HH:mm:ss",
        {"上午", "下午"},
        {"一月", "二月", "三月", "四月", "五月", "六月", "七月", "八月", "九月", "十月", "十一月", "十二月"}},
    Culture{"pt-BR",
            u',',
            u'.',
            3,
            "dd/MM/yyyy",
            "HH:mm",
            "HH:mm:ss",
            {"AM", "PM"},
            {"janeiro", "fevereiro", "março", "abril", "maio", "junho", "julho", "agosto", "setembro",
             "outubro", "novembro", "dezembro"}},
    Culture{"th-TH",
            u'.',
            u',',
            3,
            "d/M/yyyy",
            "HH:mm",
            "HH:mm:ss",
            {"AM", "PM"},
            {"มกราคม", "กุมภาพันธ์", "มีนาคม", "เมษายน", "พฤษภาคม", "มิถุนายน", "กรกฎาคม", "สิงหาคม", "กันยายน",
             "ตุลาคม", "พฤศจิกายน", "ธันวาคม"}},
    Culture{
        "hi-IN",
        u'.',
        u',',
        2,
        "dd-MM-yyyy",
        "HH:mm",
        "HH:mm:ss",
        {"पूर्वाह्न", "अपराह्न"},
        {"जनवरी", "फ़रवरी", "मार्च", "अप्रैल", "मई", "जून", "जुलाई", "अगस्त", "सितंबर", "अक्तूबर", "नवंबर", "दिसंबर"}},
    Culture{"id-ID",
            u',',
            u'.',
            3,
            "dd/MM/yyyy",
            "HH:mm",
            "HH:mm:ss",
            {"AM", "PM"},
            {"Januari", "Februari", "Maret", "April", "Mei", "Juni", "Juli", "Agustus", "September",
             "Oktober", "November", "Desember"}},
    Culture{"bn-BD",
            u'.',
            u',',
            2,
            "dd-MM-yyyy",
            "HH:mm",
            "HH:mm:ss",
            {"AM", "PM"},
            {"জানুয়ারী", "ফেব্রুয়ারী", "মার্চ", "এপ্রিল", "মে", "জুন", "জুলাই", "আগস্ট", "সেপ্টেম্বর", "অক্টোবর",
             "নভেম্বর", "ডিসেম্বর"}},
};

// The invariant one, then one for each language that the client knows.
static_assert(std::ranges::equal(
    kCultures, EnumTexts<VersionInfo::Languages>, {},
    [](const Culture& culture) { return std::string_view(culture.Name); },
    &EnumText<VersionInfo::Languages>::Text));

// Which digits of a number are written.
struct NumberShape {
  int WholeDigits = 1;  // the least number of digits before the separator
  // Zeros fill the decimals up to MinPlaces; the value is rounded to MaxPlaces.
  int MinPlaces = 0;
  int MaxPlaces = 0;
  bool IsGrouped = false;
  // The value is multiplied by 100 before it is rounded.
  bool IsPercentage = false;
  QString Before, After;  // written around the number as they stand
};

// Reads a standard format, which is a letter with an optional count, or else a pattern of digits.
// "#,##0.##" gives one whole digit at least, groups, and between no and two decimals, so that
// 1234.5 becomes "1,234.5" in en-US.
NumberShape ShapeOf(const QString& format) {
  NumberShape shape;
  // An empty format counts as "G". What follows a "G" is not looked at.
  const char16_t letter = format.isEmpty() ? u'G' : format[0].toUpper().unicode();
  if (letter == u'G') {
    shape.MaxPlaces = Decimal::kMaxScale;
    return shape;
  }
  if (letter == u'N' || letter == u'F' || letter == u'P') {
    // A letter alone means two decimals: "N" is "N2".
    const int places = format.size() > 1 ? format.mid(1).toInt() : 2;
    shape.MinPlaces = shape.MaxPlaces = places;
    shape.IsGrouped = letter != u'F';
    shape.IsPercentage = letter == u'P';
    if (shape.IsPercentage) shape.After = u'%';
    return shape;
  }
  shape.WholeDigits = 0;
  bool isBehindPoint = false;
  bool hasDigits = false;
  for (const QChar c : format) {
    if (c == u'0' || c == u'#') {
      hasDigits = true;
      if (isBehindPoint) {
        ++shape.MaxPlaces;
        // A 0 makes the places before it necessary too: "0.#0" writes two decimals at least.
        if (c == u'0') shape.MinPlaces = shape.MaxPlaces;
      } else if (c == u'0' || shape.WholeDigits > 0) {
        // Once a 0 has been seen, each # behind it counts like one: "0###" asks for four digits,
        // "###0" for one.
        ++shape.WholeDigits;
      }
    } else if (c == u'.' && !isBehindPoint) {
      isBehindPoint = true;
    } else if (c == u',') {
      shape.IsGrouped = true;
    } else {
      // Other characters are kept as text, before or behind the number depending on whether a
      // digit has come yet. A percent sign is kept and also scales the value.
      if (c == u'%') shape.IsPercentage = true;
      (hasDigits ? shape.After : shape.Before) += c;
    }
  }
  return shape;
}

void Group(QString& whole, const Culture& culture) {
  int step = 3;
  // Goes from right to left, so an insertion doesn't move the places still to come, and stops
  // before 0, so no separator leads. With higher groups of two, 1234567 is cut at 4 and then at 2:
  // "12,34,567".
  for (qsizetype at = whole.size() - step; at > 0; at -= step) {
    whole.insert(at, QChar(culture.GroupSeparator));
    step = culture.HigherGroupSize;
  }
}

// Whether the digits are grouped in threes, or in twos before the last three.
bool IsWellGrouped(const QString& whole, QChar separator) {
  // Both ways of grouping pass in every culture, as does a text without separators. The last group
  // must have three digits, which is what tells a grouped number from a misplaced decimal
  // separator.
  const QStringList groups = whole.split(separator);
  if (groups.size() == 1) return true;
  const auto isInner = [](const QString& group) { return group.size() == 2 || group.size() == 3; };
  return !groups.first().isEmpty() && !groups.first().startsWith(u'0') && groups.last().size() == 3 &&
         std::all_of(groups.begin() + 1, groups.end(), isInner);
}

// A value with more digits than asked for stays whole.
QString Padded(int64_t value, int digits) {
  return QString::number(value).rightJustified(digits, u'0');
}

// Walks a date pattern: runs of one letter are fields, a backslash or quotes keep what follows as it is.
template <class WriteField>
QString FillPattern(const QString& pattern, WriteField writeField) {
  QString result;
  for (qsizetype i = 0; i < pattern.size();) {
    const QChar c = pattern[i];
    if (c == u'\\') {
      // A backslash at the very end adds nothing, since mid() is then empty.
      result += pattern.mid(i + 1, 1);
      i += 2;
    } else if (c == u'\'' || c == u'"') {
      const qsizetype end = pattern.indexOf(c, i + 1);
      // A quote that is never closed keeps the whole rest of the pattern as text.
      result += pattern.mid(i + 1, end < 0 ? -1 : end - i - 1);
      i = end < 0 ? pattern.size() : end + 1;
    } else {
      qsizetype end = i + 1;
      while (end < pattern.size() && pattern[end] == c) ++end;
      const auto length = static_cast<int>(end - i);
      const QString field = writeField(c.unicode(), length);
      // A null string from writeField means that the character is no field, so the run is copied.
      // That is how "-", ":" and blanks get through without a backslash.
      result += field.isNull() ? pattern.mid(i, length) : field;
      i = end;
    }
  }
  return result;
}

}  // namespace

const Culture* Culture::Find(const QString& name) {
  // The name must match exactly, in case and with a hyphen.
  for (const auto& culture : kCultures) {
    if (name == QLatin1String(culture.Name)) return &culture;
  }
  return nullptr;
}

const Culture& Culture::Invariant() {
  return kCultures.front();
}

const Culture& Culture::OfDevice() {
  // QLocale names a locale "pt_BR", the table "pt-BR". A known language with another country, such
  // as "en-GB", isn't found and gets the invariant culture.
  const Culture* const own = Find(QLocale::system().name().replace(u'_', u'-'));
  return own ? *own : Invariant();
}

QString Culture::Format(const Decimal& value, const QString& format) const {
  const NumberShape shape = ShapeOf(format);
  const Decimal scaled = shape.IsPercentage ? value * Decimal(100) : value;
  // Rounding comes before the number is split, so that a carry reaches the whole digits: 9.996 as
  // "F2" is "10.00".
  const Decimal rounded = scaled.Round(shape.MaxPlaces, Rounding::AwayFromZero).Trimmed();

  const QString digits = rounded.Abs().ToString();
  QString whole = digits.section(u'.', 0, 0);
  QString places = digits.section(u'.', 1);
  // A lone 0 is dropped and comes back just where the format asks for a digit: 0.5 is "0.5" with
  // "0.##" but ".5" with "#.##".
  if (whole == u'0') whole.clear();
  whole = whole.rightJustified(shape.WholeDigits, u'0');
  places = places.leftJustified(shape.MinPlaces, u'0');

  // Grouping follows the padding, so that filled-in zeros are grouped as well: 5 with "0,000" is
  // "0,005" in en-US.
  if (shape.IsGrouped) Group(whole, *this);
  QString text = shape.Before + whole;
  if (!places.isEmpty()) text += QChar(DecimalSeparator) + places;
  text += shape.After;
  // The sign goes in front of the text from the pattern too. A value that was rounded to nothing
  // loses it: -0.004 as "F2" is "0.00".
  return rounded.IsNegative() && !rounded.IsZero() ? u'-' + text : text;
}

QString Culture::Format(SiteTime time, const QString& format) const {
  const auto latin = [](const char* text) { return QString::fromUtf8(text); };
  // One letter stands for a pattern of the culture. Those patterns are longer than one character,
  // so the call back into Format goes just one level deep. A letter not listed here is read as a
  // pattern itself.
  if (format.size() == 1) {
    switch (format[0].unicode()) {
      case u'd':
      case u'D':
        return Format(time, latin(ShortDate));
      case u't':
        return Format(time, latin(ShortTime));
      case u'T':
        return Format(time, latin(LongTime));
      case u'g':
        return Format(time, latin(ShortDate) + u' ' + latin(ShortTime));
      case u'G':
        return Format(time, latin(ShortDate) + u' ' + latin(LongTime));
      default:
        break;
    }
  }
  // floor, not a cast, which would round towards zero: before 1970 the day would come out one too
  // late and the time of day negative.
  const auto day = std::chrono::floor<std::chrono::days>(time);
  const std::chrono::year_month_day date(day);
  const std::chrono::hh_mm_ss clock(time - day);
  const auto month = static_cast<unsigned>(date.month());
  const auto hour = clock.hours().count();
  return FillPattern(format, [&](char16_t field, int length) -> QString {
    switch (field) {
      case u'y':
        // "yyyy" gives 2024, "yy" gives 24.
        return length > 2 ? Padded(static_cast<int>(date.year()), length)
                          : Padded(static_cast<int>(date.year()) % 100, length);
      case u'M':
        // Up to two letters give the number, three or more the full name. Months count from 1, the
        // array from 0.
        return length > 2 ? latin(Months[month - 1]) : Padded(month, length);
      case u'd':
        return Padded(static_cast<unsigned>(date.day()), length);
      case u'H':
        return Padded(hour, length);
      case u'h':
        // Maps 0 to 12, 12 to 12 and 13 to 1.
        return Padded((hour + 11) % 12 + 1, length);
      case u'm':
        return Padded(clock.minutes().count(), length);
      case u's':
        return Padded(clock.seconds().count(), length);
      case u'f':
        // The final true lets leftJustified cut as well as fill: 45 ms is "045", of which "ff"
        // keeps "04", while "ffff" gives "0450".
        return Padded(clock.subseconds().count(), 3).leftJustified(length, u'0', true);
      case u't':
        return latin(DayHalves[hour < 12 ? 0 : 1]);
      default:
        return {};
    }
  });
}

QString Culture::Format(std::chrono::milliseconds duration, const QString& format) const {
  // The sign is not written: minus 90 seconds with "mm\:ss" is "01:30".
  const auto whole = std::chrono::abs(duration);
  const auto days = std::chrono::floor<std::chrono::days>(whole);
  const std::chrono::hh_mm_ss clock(whole - days);
  return FillPattern(format, [&](char16_t field, int length) -> QString {
    switch (field) {
      case u'd':
        // Hours never exceed 23, so a duration of 25 hours needs this field to show its day:
        // "d\.hh" gives "1.01".
        return Padded(days.count(), length);
      case u'h':
        return Padded(clock.hours().count(), length);
      case u'm':
        return Padded(clock.minutes().count(), length);
      case u's':
        return Padded(clock.seconds().count(), length);
      case u'f':
        return Padded(clock.subseconds().count(), 3).leftJustified(length, u'0', true);
      default:
        return {};
    }
  });
}

std::optional<Decimal> Culture::Parse(const QString& text) const {
  QString digits = text.trimmed();
  bool isNegative = false;
  // Looks in front first, then behind, and takes one sign at most. In "-5-" the second sign is
  // left over and fails the check for digits below.
  for (const bool atEnd : {false, true}) {
    if (digits.isEmpty()) return std::nullopt;
    const QChar sign = atEnd ? digits.back() : digits.front();
    if (sign != u'-' && sign != u'+') continue;
    isNegative = sign == u'-';
    digits = (atEnd ? digits.chopped(1) : digits.mid(1)).trimmed();
    break;
  }
  const qsizetype point = digits.indexOf(QChar(DecimalSeparator));
  QString whole = point < 0 ? digits : digits.left(point);
  // A second decimal separator, or a group separator behind the first, ends up in here and is
  // refused as no digit.
  const QString places = point < 0 ? QString() : digits.mid(point + 1);
  if (!IsWellGrouped(whole, GroupSeparator)) return std::nullopt;
  whole.remove(QChar(GroupSeparator));
  const auto isNumber = [](const QString& part) {
    // Just the digits 0 to 9 count; QChar::isDigit would also let those of other scripts through.
    return std::all_of(part.begin(), part.end(), [](QChar c) { return c >= u'0' && c <= u'9'; });
  };
  // One side of the separator may be empty, so ".5" and "5." are numbers, but a separator or a
  // sign alone is not.
  if ((whole + places).isEmpty() || !isNumber(whole) || !isNumber(places)) return std::nullopt;
  // Put together again with a point, whatever the culture uses: "1.234,5" in pt-BR becomes
  // "1234.5".
  const auto value = Decimal::Parse(QString((whole.isEmpty() ? QStringLiteral("0") : whole) +
                                            (places.isEmpty() ? QString() : u'.' + places)));
  return value && isNegative ? -*value : value;
}
