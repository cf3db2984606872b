#pragma once

// Money: a 96-bit whole number with a sign and the number of its decimal places, kept as typed or sent (12.50
// stays 12.50, 0.05 x 100 is 5.00). A result that doesn't fit loses decimal places first and is an
// std::overflow_error when no place is left; dividing by zero is an std::domain_error.

#include <QString>
#include <compare>
#include <concepts>
#include <cstdint>
#include <optional>
#include <string_view>

enum class Rounding { ToEven, AwayFromZero };

class Decimal {
 public:
  static constexpr int kMaxScale = 28;

  constexpr Decimal() = default;
  template <std::integral Whole>
  constexpr Decimal(Whole whole) : negative_(whole < 0) {
    const auto bits = static_cast<uint64_t>(whole);
    low_ = negative_ ? 0 - bits : bits;
  }

  // "-12.50", "1.5e3"; blanks around it are ignored. Absent when it is no number or too large.
  static std::optional<Decimal> Parse(std::string_view text);
  static std::optional<Decimal> Parse(QStringView text);

  // The number as it was typed: with all its decimal places, never with an exponent.
  QString ToString() const;
  std::string ToStdString() const;

  int Scale() const { return scale_; }
  bool IsZero() const { return low_ == 0 && high_ == 0; }
  bool IsNegative() const { return negative_; }

  // Rounded to that many decimal places; one that has fewer stays as it is.
  Decimal Round(int places = 0, Rounding rounding = Rounding::ToEven) const;
  // Toward zero.
  Decimal Truncate(int places = 0) const;
  Decimal Floor() const;
  Decimal Ceiling() const;
  Decimal Abs() const;
  // The number without the zeros at the end of its decimal places.
  Decimal Trimmed() const;

  // The number without its decimal places. Throws std::overflow_error when it doesn't fit.
  int64_t ToInt64() const;
  // An approximation for lengths and shares on the screen, never for amounts.
  double ToDouble() const;

  Decimal operator-() const;
  friend Decimal operator+(const Decimal& left, const Decimal& right);
  friend Decimal operator-(const Decimal& left, const Decimal& right) { return left + -right; }
  friend Decimal operator*(const Decimal& left, const Decimal& right);
  friend Decimal operator/(const Decimal& left, const Decimal& right);
  Decimal& operator+=(const Decimal& other) { return *this = *this + other; }
  Decimal& operator-=(const Decimal& other) { return *this = *this - other; }
  Decimal& operator*=(const Decimal& other) { return *this = *this * other; }
  Decimal& operator/=(const Decimal& other) { return *this = *this / other; }

  // Compares by value: 12.5 equals 12.50.
  friend std::weak_ordering operator<=>(const Decimal& left, const Decimal& right);
  friend bool operator==(const Decimal& left, const Decimal& right) { return (left <=> right) == 0; }

 private:
  using Whole = unsigned __int128;
  Decimal(Whole whole, int scale, bool negative);
  Whole Digits() const { return static_cast<Whole>(high_) << 64 | low_; }

  uint64_t low_ = 0;
  uint32_t high_ = 0;
  uint8_t scale_ = 0;
  bool negative_ = false;

  friend struct WideNumber;
};

// Exact constants: 0.05_m
Decimal operator""_m(const char* digits);
