#include "core/numbers/Decimal.h"

#include <array>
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

Rest RestOf(Whole remainder, Whole divisor) {
  if (remainder == 0) return Rest::None;
  const Whole toFull = divisor - remainder;
  return remainder < toFull ? Rest::BelowHalf : remainder == toFull ? Rest::Half : Rest::AboveHalf;
}

[[noreturn]] void Overflow() {
  throw std::overflow_error("the amount is too large");
}

}  // namespace

// Room for the product of two amounts and for two amounts brought to the same scale.
struct WideNumber {
  std::array<uint32_t, 7> Limbs{};

  explicit WideNumber(Whole value) {
    for (int i = 0; i < 4; ++i) Limbs[i] = static_cast<uint32_t>(value >> (32 * i));
  }

  bool Fits() const { return (Limbs[3] | Limbs[4] | Limbs[5] | Limbs[6]) == 0; }
  Whole Low() const {
    return static_cast<Whole>(Limbs[2]) << 64 | static_cast<uint64_t>(Limbs[1]) << 32 | Limbs[0];
  }

  WideNumber Times(Whole factor) const {
    const WideNumber other(factor);
    WideNumber product(0);
    for (size_t i = 0; i < Limbs.size(); ++i) {
      uint64_t carry = 0;
      for (size_t j = 0; i + j < Limbs.size(); ++j) {
        carry += static_cast<uint64_t>(Limbs[i]) * other.Limbs[j] + product.Limbs[i + j];
        product.Limbs[i + j] = static_cast<uint32_t>(carry);
        carry >>= 32;
      }
    }
    return product;
  }

  void Add(const WideNumber& other) {
    uint64_t carry = 0;
    for (size_t i = 0; i < Limbs.size(); ++i) {
      carry += static_cast<uint64_t>(Limbs[i]) + other.Limbs[i];
      Limbs[i] = static_cast<uint32_t>(carry);
      carry >>= 32;
    }
  }

  void Subtract(const WideNumber& smaller) {
    int64_t borrow = 0;
    for (size_t i = 0; i < Limbs.size(); ++i) {
      borrow += static_cast<int64_t>(Limbs[i]) - smaller.Limbs[i];
      Limbs[i] = static_cast<uint32_t>(borrow);
      borrow >>= 32;
    }
  }

  uint32_t DivideByTen() {
    uint64_t rest = 0;
    for (size_t i = Limbs.size(); i-- > 0;) {
      rest = rest << 32 | Limbs[i];
      Limbs[i] = static_cast<uint32_t>(rest / 10);
      rest %= 10;
    }
    return static_cast<uint32_t>(rest);
  }

  std::weak_ordering operator<=>(const WideNumber& other) const {
    for (size_t i = Limbs.size(); i-- > 0;) {
      if (Limbs[i] != other.Limbs[i]) return Limbs[i] <=> other.Limbs[i];
    }
    return std::weak_ordering::equivalent;
  }

  // Gives up decimal places until the number fits.
  Decimal ToDecimal(int scale, bool negative) {
    Rest rest = Rest::None;
    while (!Fits() || scale > Decimal::kMaxScale) {
      if (scale == 0) Overflow();
      const uint32_t digit = DivideByTen();
      const bool more = rest != Rest::None;
      rest = digit == 0 && !more   ? Rest::None
             : digit < 5           ? Rest::BelowHalf
             : digit == 5 && !more ? Rest::Half
                                   : Rest::AboveHalf;
      --scale;
      if (Fits() && scale <= Decimal::kMaxScale && RoundsUp(rest, Limbs[0] & 1, Rounding::ToEven)) {
        Add(WideNumber(1));
        rest = Rest::BelowHalf;
      }
    }
    return Decimal(Low(), scale, negative);
  }

  static WideNumber Of(const Decimal& value, int scale) {
    return WideNumber(value.Digits()).Times(kPowers[scale - value.Scale()]);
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
  return WideNumber(whole).ToDecimal(scale, negative);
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
  WideNumber larger = WideNumber::Of(left, scale);
  WideNumber smaller = WideNumber::Of(right, scale);
  if (left.negative_ == right.negative_) {
    larger.Add(smaller);
    return larger.ToDecimal(scale, left.negative_);
  }
  const bool swapped = larger < smaller;
  if (swapped) std::swap(larger, smaller);
  larger.Subtract(smaller);
  return larger.ToDecimal(scale, swapped ? right.negative_ : left.negative_);
}

Decimal operator*(const Decimal& left, const Decimal& right) {
  return WideNumber(left.Digits())
      .Times(right.Digits())
      .ToDecimal(left.scale_ + right.scale_, left.negative_ != right.negative_);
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
  const Decimal result = WideNumber(quotient).ToDecimal(scale, left.negative_ != right.negative_);
  return isExact ? result : result.Trimmed();
}

std::weak_ordering operator<=>(const Decimal& left, const Decimal& right) {
  if (left.negative_ != right.negative_)
    return left.negative_ ? std::weak_ordering::less : std::weak_ordering::greater;
  const int scale = std::max(left.scale_, right.scale_);
  const auto bySize = WideNumber::Of(left, scale) <=> WideNumber::Of(right, scale);
  return left.negative_ ? 0 <=> bySize : bySize;
}

Decimal operator""_m(const char* digits) {
  const auto value = Decimal::Parse(std::string_view(digits));
  if (!value) Overflow();
  return *value;
}
