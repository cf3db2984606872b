#include "core/numbers/Decimal.h"

#include <array>
#include <boost/multiprecision/cpp_int.hpp>
#include <stdexcept>

using Whole = unsigned __int128;

namespace {

constexpr Whole kLimit = static_cast<Whole>(1) << 96;

constexpr auto kPowers = [] {
  std::array<Whole, Decimal::kMaxScale + 1> powers{};
  Whole power = 1;
  for (auto& each : powers) {
    each = power;
    power *= 10;
  }
  return powers;
}();

// The remainder of a division, compared with one half of the divisor.
enum class Rest { None, BelowHalf, Half, AboveHalf };

bool RoundsUp(Rest rest, bool odd, Rounding rounding) {
  if (rest == Rest::Half) return odd || rounding == Rounding::AwayFromZero;
  return rest == Rest::AboveHalf;
}

template <class Number>
Rest RestOf(Number remainder, Number divisor) {
  if (remainder == 0) return Rest::None;
  const Number toFull = divisor - remainder;
  return remainder < toFull ? Rest::BelowHalf : remainder == toFull ? Rest::Half : Rest::AboveHalf;
}

[[noreturn]] void Overflow() {
  throw std::overflow_error("the amount is too large");
}

}  // namespace

struct WideNumber {
  // Room for the product of two amounts and for two amounts brought to the same scale.
  using Bits = boost::multiprecision::uint256_t;

  static Bits Of(const Decimal& value, int scale) {
    return Bits{value.Digits()} * kPowers[scale - value.Scale()];
  }

  // Gives up decimal places until the number fits.
  static Decimal ToDecimal(Bits value, int scale, bool negative) {
    Bits whole = value;
    for (Bits divisor = 10; whole >= kLimit || scale > Decimal::kMaxScale; divisor *= 10) {
      if (scale == 0) Overflow();
      --scale;
      whole = value / divisor;
      if (RoundsUp(RestOf(value - whole * divisor, divisor), bit_test(whole, 0), Rounding::ToEven)) ++whole;
    }
    return Decimal(static_cast<Whole>(whole), scale, negative);
  }
};

Decimal::Decimal(Whole whole, int scale, bool negative)
    : low_(static_cast<uint64_t>(whole)),
      high_(static_cast<uint32_t>(whole >> 64)),
      scale_(static_cast<uint8_t>(scale)),
      negative_(negative && whole != 0) {}

std::optional<Decimal> Decimal::Parse(std::string_view text) {
  const auto isBlank = [](char letter) { return letter == ' ' || (letter >= '\t' && letter <= '\r'); };
  while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
  while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);

  const bool negative = text.starts_with('-');
  if (negative || text.starts_with('+')) text.remove_prefix(1);

  Whole whole = 0;
  int scale = 0;
  bool hasDigits = false;
  bool afterPoint = false;
  Rest dropped = Rest::None;  // the digits that no longer fit, compared with one half
  bool isFull = false;
  size_t at = 0;
  for (; at < text.size(); ++at) {
    const char letter = text[at];
    if (letter == '.' && !afterPoint) {
      afterPoint = true;
      continue;
    }
    if (letter < '0' || letter > '9') break;
    hasDigits = true;
    const int digit = letter - '0';
    if (!isFull && whole * 10 + digit < kLimit && (!afterPoint || scale < kMaxScale)) {
      whole = whole * 10 + digit;
      if (afterPoint) ++scale;
      continue;
    }
    if (!afterPoint) return std::nullopt;
    if (!isFull) {
      dropped = digit == 0   ? Rest::None
                : digit < 5  ? Rest::BelowHalf
                : digit == 5 ? Rest::Half
                             : Rest::AboveHalf;
    } else if (digit != 0) {
      dropped = dropped == Rest::None ? Rest::BelowHalf : dropped == Rest::Half ? Rest::AboveHalf : dropped;
    }
    isFull = true;
  }
  if (!hasDigits) return std::nullopt;

  int exponent = 0;
  if (at < text.size()) {
    if (text[at] != 'e' && text[at] != 'E') return std::nullopt;
    ++at;
    const bool down = at < text.size() && text[at] == '-';
    if (at < text.size() && (text[at] == '-' || text[at] == '+')) ++at;
    if (at == text.size()) return std::nullopt;
    for (; at < text.size(); ++at) {
      if (text[at] < '0' || text[at] > '9') return std::nullopt;
      exponent = std::min(exponent * 10 + (text[at] - '0'), 1000);
    }
    if (down) exponent = -exponent;
  }

  if (RoundsUp(dropped, whole & 1, Rounding::ToEven)) ++whole;
  scale -= exponent;
  for (; scale < 0; ++scale) {
    if (whole == 0) {
      scale = 0;
      break;
    }
    if (whole * 10 >= kLimit) return std::nullopt;
    whole *= 10;
  }
  if (scale > 2 * kMaxScale + 2) return Decimal(0, kMaxScale, false);
  // Rounding up may have taken the last number that fits beyond itself.
  if (scale == 0 && whole >= kLimit) return std::nullopt;
  return WideNumber::ToDecimal(whole, scale, negative);
}

std::optional<Decimal> Decimal::Parse(QStringView text) {
  const QByteArray latin = text.toLatin1();  // letters that aren't Latin become "?", and are refused
  return Parse(std::string_view(latin.constData(), static_cast<size_t>(latin.size())));
}

std::string Decimal::ToStdString() const {
  std::array<char, 32> letters;
  size_t start = letters.size();
  int places = 0;
  for (Whole rest = Digits(); rest != 0 || places <= scale_; ++places) {
    if (places == scale_ && scale_ != 0) letters[--start] = '.';
    if (rest <= UINT64_MAX) {
      const auto small = static_cast<uint64_t>(rest);
      letters[--start] = static_cast<char>('0' + small % 10);
      rest = small / 10;
    } else {
      letters[--start] = static_cast<char>('0' + static_cast<int>(rest % 10));
      rest /= 10;
    }
  }
  if (negative_) letters[--start] = '-';
  return std::string(letters.data() + start, letters.size() - start);
}

QString Decimal::ToString() const {
  return QString::fromStdString(ToStdString());
}

Decimal Decimal::Round(int places, Rounding rounding) const {
  if (places >= scale_) return *this;
  const Whole divisor = kPowers[scale_ - std::max(0, places)];
  Whole whole = Digits() / divisor;
  if (RoundsUp(RestOf(Digits() % divisor, divisor), whole & 1, rounding)) ++whole;
  return Decimal(whole, std::max(0, places), negative_);
}

Decimal Decimal::Truncate(int places) const {
  if (places >= scale_) return *this;
  return Decimal(Digits() / kPowers[scale_ - std::max(0, places)], std::max(0, places), negative_);
}

Decimal Decimal::Floor() const {
  const Decimal whole = Truncate();
  return negative_ && whole != *this ? whole - 1 : whole;
}

Decimal Decimal::Ceiling() const {
  return -(-*this).Floor();
}

Decimal Decimal::Abs() const {
  return Decimal(Digits(), scale_, false);
}

Decimal Decimal::Trimmed() const {
  Whole whole = Digits();
  int scale = scale_;
  for (; scale > 0 && whole % 10 == 0; --scale) whole /= 10;
  return Decimal(whole, scale, negative_);
}

int64_t Decimal::ToInt64() const {
  const Whole whole = Truncate().Digits();
  if (whole > static_cast<Whole>(INT64_MAX) + (negative_ ? 1 : 0)) Overflow();
  const auto bits = static_cast<uint64_t>(whole);
  return static_cast<int64_t>(negative_ ? 0 - bits : bits);
}

double Decimal::ToDouble() const {
  const double size = static_cast<double>(Digits()) / static_cast<double>(kPowers[scale_]);
  return negative_ ? -size : size;
}

Decimal Decimal::operator-() const {
  return Decimal(Digits(), scale_, !negative_);
}

Decimal operator+(const Decimal& left, const Decimal& right) {
  const int scale = std::max(left.scale_, right.scale_);
  const auto leftSize = WideNumber::Of(left, scale);
  const auto rightSize = WideNumber::Of(right, scale);
  if (left.negative_ == right.negative_)
    return WideNumber::ToDecimal(leftSize + rightSize, scale, left.negative_);
  return leftSize < rightSize ? WideNumber::ToDecimal(rightSize - leftSize, scale, right.negative_)
                              : WideNumber::ToDecimal(leftSize - rightSize, scale, left.negative_);
}

Decimal operator*(const Decimal& left, const Decimal& right) {
  return WideNumber::ToDecimal(WideNumber::Of(left, left.scale_) * right.Digits(), left.scale_ + right.scale_,
                               left.negative_ != right.negative_);
}

Decimal operator/(const Decimal& left, const Decimal& right) {
  if (right.IsZero()) throw std::domain_error("an amount was divided by zero");
  const Whole divisor = right.Digits();
  Whole quotient = left.Digits() / divisor;
  Whole remainder = left.Digits() % divisor;
  int scale = left.scale_ - right.scale_;
  const bool isExact = remainder == 0;
  while (remainder != 0 || scale < 0) {
    if (scale == Decimal::kMaxScale) break;
    const Whole next = quotient * 10 + remainder * 10 / divisor;
    if (next >= kLimit) {
      if (scale < 0) Overflow();
      break;
    }
    quotient = next;
    remainder = remainder * 10 % divisor;
    ++scale;
  }
  if (RoundsUp(RestOf(remainder, divisor), quotient & 1, Rounding::ToEven)) ++quotient;
  const Decimal result = WideNumber::ToDecimal(quotient, scale, left.negative_ != right.negative_);
  return isExact ? result : result.Trimmed();
}

std::weak_ordering operator<=>(const Decimal& left, const Decimal& right) {
  if (left.negative_ != right.negative_)
    return left.negative_ ? std::weak_ordering::less : std::weak_ordering::greater;
  const int scale = std::max(left.scale_, right.scale_);
  const auto bySize = WideNumber::Of(left, scale).compare(WideNumber::Of(right, scale)) <=> 0;
  return left.negative_ ? 0 <=> bySize : bySize;
}

Decimal operator""_m(const char* digits) {
  const auto value = Decimal::Parse(std::string_view(digits));
  if (!value) Overflow();
  return *value;
}
