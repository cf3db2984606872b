// How a JSON value without parts becomes a text, a number or the member of an enumeration.

#include <charconv>

#include "core/json/Json.h"

namespace json_detail {

namespace {

// Gives the word for a kind that error and log texts use. False and True share one word. A value
// outside the enumeration gives an empty text, so the result is never a null pointer.
const char* NameOf(Token kind) {
  switch (kind) {
    case Token::Null:
      return "Null";
    case Token::False:
    case Token::True:
      return "Boolean";
    case Token::Number:
      return "Number";
    case Token::Text:
      return "String";
    case Token::Array:
      return "StartArray";
    case Token::Object:
      return "StartObject";
  }
  return "";
}

// The sandbox shares this code and has no console of ours.
void Complain(const QString& text) {
  // The text is passed as an argument and not as the format, since it may hold percent signs that
  // came with the JSON.
  qCritical("%s", qUtf8Printable(text));
}

}  // namespace

// Ignores case for ASCII letters only. The sizes are compared first because std::equal reads as
// much of right as left is long.
bool EqualInAnyCase(std::string_view left, std::string_view right) {
  return left.size() == right.size() &&
         std::equal(left.begin(), left.end(), right.begin(), [](char one, char other) {
           if (one == other) return true;
           // Setting bit 0x20 turns 'T' (0x54) into 't' (0x74). It would also make '@' equal to a
           // backtick, so the result must lie between a and z.
           const char lower = static_cast<char>(one | 0x20);
           return lower >= 'a' && lower <= 'z' && lower == (other | 0x20);
         });
}

void RefuseScalar(const Scalar& scalar) {
  throw JsonError(std::string("can't take a value of the kind ") + NameOf(scalar.Kind));
}

void ReadText(QString& target, const Scalar& scalar) {
  switch (scalar.Kind) {
    case Token::Null:
      // A null string and not just an empty one, so that IsNothing of the QString type can tell
      // null from "".
      target = QString();
      return;
    case Token::False:
      target = QStringLiteral("false");
      return;
    case Token::True:
      target = QStringLiteral("true");
      return;
    case Token::Number:
    case Token::Text:
      target = enum_detail::ToQString(scalar.Text);
      return;
    default:
      RefuseScalar(scalar);
  }
}

bool ReadBool(const Scalar& scalar) {
  if (scalar.Kind == Token::True || scalar.Kind == Token::False) return scalar.Kind == Token::True;
  if (EqualInAnyCase(scalar.Text, "true")) return true;
  if (EqualInAnyCase(scalar.Text, "false")) return false;
  // What is neither word is taken as a number: 0.0 is false, 2 is true, and a text that isn't a
  // number throws.
  return !ReadDecimal(scalar).IsZero();
}

namespace {

// Tries from_chars first and goes through Decimal only when characters are left over or the value
// overflows. For an unsigned type -5 goes that way too, as from_chars takes no minus sign there,
// and is refused for being below the lowest.
template <class Whole>
Whole ReadWhole(const Scalar& scalar, Whole lowest, Whole highest) {
  Whole value = 0;
  const char* const end = scalar.Text.data() + scalar.Text.size();
  const auto [stop, error] = std::from_chars(scalar.Text.data(), end, value);
  if (stop != end || error != std::errc() || scalar.Text.empty()) {
    const Decimal number = ReadDecimal(scalar);  // 12.0 and 1e3 are whole numbers too
    if (number.Truncate() != number) throw JsonError("not a whole number");
    if (number < lowest || number > highest) throw JsonError("the number is too large");
    return static_cast<Whole>(number.ToInt64());
  }
  // Narrow types are parsed as 64 bits, so their range is checked here: with 127 as the highest,
  // 300 parses well and is refused.
  if (value < lowest || value > highest) throw JsonError("the number is too large");
  return value;
}

}  // namespace

int64_t ReadSigned(const Scalar& scalar, int64_t lowest, int64_t highest) {
  return ReadWhole<int64_t>(scalar, lowest, highest);
}

uint64_t ReadUnsigned(const Scalar& scalar, uint64_t highest) {
  return ReadWhole<uint64_t>(scalar, 0, highest);
}

double ReadReal(const Scalar& scalar) {
  double value = 0;
  const char* const end = scalar.Text.data() + scalar.Text.size();
  const auto [stop, error] = std::from_chars(scalar.Text.data(), end, value);
  // Refuses a text with a rest, such as 1.5x, and a number beyond the range of double, such as
  // 1e999.
  if (scalar.Text.empty() || stop != end || error != std::errc()) RefuseScalar(scalar);
  return value;
}

Decimal ReadDecimal(const Scalar& scalar) {
  const auto value = Decimal::Parse(scalar.Text);
  if (!value) RefuseScalar(scalar);
  return *value;
}

std::optional<int64_t> ReadEnum(const enum_detail::Info& info, const Scalar& scalar, const FieldRules& rules,
                                std::optional<int64_t> otherwise) {
  QString text;
  // Relies on the order of Token: the kinds before Array have a text. An array or object leaves
  // the text empty and doesn't throw here.
  if (scalar.Kind < Token::Array) ReadText(text, scalar);
  bool isNumber = false;
  // Has the range of int, so 3000000000 and 1.0 don't count as numbers in the steps below.
  const int64_t number = text.toInt(&isNumber);
  // Asks whether a fallback is set, not what it is, so 0 counts as one. The rule of the field goes
  // before that of the enumeration.
  const std::optional<int64_t> fallback = rules.Fallback  ? rules.Fallback
                                          : info.Fallback ? info.Fallback
                                                          : otherwise;

  // The strict way never uses the fallback. A number is returned even when no member has it; other
  // unknown texts throw.
  if (info.Members.empty() || rules.IsStrict) {
    const enum_detail::Member* member = info.FindText(text);
    if (!member) member = info.FindName(text);
    if (member) return member->Value;
    if (!isNumber) throw JsonError("unknown text for " + std::string(info.TypeName));
    return number;
  }

  if (!info.Reader.empty()) {
    if (text.isEmpty() && scalar.Kind < Token::Array) return fallback;
    // Here a number goes before the texts of members: if the member 5 has the text "2", then "2"
    // gives 2, while the strict way gives 5.
    if (const auto* member = info.FindName(text)) return member->Value;
    if (isNumber) return number;
    if (const auto* member = info.FindText(text)) return member->Value;
    Complain(enum_detail::ToQString(info.Reader) + QStringLiteral(" fail. enumText: ") + text);
    return fallback;
  }

  if (scalar.Kind == Token::Text) {
    if (const auto* member = info.FindText(text)) return member->Value;
    if (const auto* member = info.FindName(text)) return member->Value;
  }
  // A number must be one of the members, also in quotes: screens keep tables with a place for each.
  if (isNumber && info.FindValue(number)) return number;

  const QString typeName = enum_detail::ToQString(info.TypeName);
  const QString fallbackName = info.NameOf(fallback.value_or(0));
  switch (scalar.Kind) {
    // Null doesn't use the fallback, even if one is set. The absent result lets a plain enum field
    // keep its value.
    case Token::Null:
      Complain(QStringLiteral("[SafeEnumStringConverter] 讀取 %1 時發現 null，但目標型別不是 Nullable。")
                   .arg(typeName));
      return std::nullopt;
    case Token::Text:
      Complain(QStringLiteral("[SafeEnumStringConverter] 無法解析字串「%1」為 %2，將套用預設值【%3】。")
                   .arg(text, typeName, fallbackName));
      return fallback;
    case Token::Number:
      // Splits the numbers by their literal: 7 is reported as an integer without a member, 7.5 and
      // 7e0 as the unexpected token "Float" below.
      if (scalar.Text.find_first_of(".eE") == std::string_view::npos) {
        Complain(QStringLiteral("[SafeEnumStringConverter] 整數 %1 不存在於 %2，將套用預設值【%3】。")
                     .arg(text, typeName, fallbackName));
        return fallback;
      }
      break;
    default:
      break;
  }
  Complain(QStringLiteral("[SafeEnumStringConverter] 遇到未預期的 Token：%1，將套用預設值【%2】。")
               .arg(QString::fromUtf8(scalar.Kind == Token::Number ? "Float" : NameOf(scalar.Kind)),
                    fallbackName));
  return fallback;
}

void ReadValue(JsonValue& target, const Scalar& scalar) {
  switch (scalar.Kind) {
    case Token::Null:
      target = JsonValue();
      return;
    case Token::False:
      target = JsonValue(false);
      return;
    case Token::True:
      target = JsonValue(true);
      return;
    case Token::Number:
      target = JsonValue::Number(enum_detail::ToQString(scalar.Text));
      return;
    case Token::Text:
      target = JsonValue(enum_detail::ToQString(scalar.Text));
      return;
    default:
      RefuseScalar(scalar);
  }
}

}  // namespace json_detail
