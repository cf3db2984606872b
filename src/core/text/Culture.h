#pragma once

// How numbers, dates and durations are written in the seven cultures that the client knows.

#include <QString>
#include <array>
#include <chrono>
#include <optional>

#include "core/numbers/Decimal.h"
#include "engine/Clock.h"

struct Culture {
  const char* Name;  // "pt-BR"
  char16_t DecimalSeparator;
  char16_t GroupSeparator;
  int HigherGroupSize;  // the size of the groups to the left of the first three digits
  const char* ShortDate;
  const char* ShortTime;
  const char* LongTime;
  std::array<const char*, 2> DayHalves;
  std::array<const char*, 12> Months;

  // The culture of that name. Null when the client doesn't know it.
  static const Culture* Find(const QString& name);
  // Commas between groups of three and a decimal point.
  static const Culture& Invariant();
  // The device's own, where the client knows it.
  static const Culture& OfDevice();

  // "N2" with groups and so many decimals, "F2" without groups, "G29" as short as it goes, "P0" as a
  // percentage, or a pattern of digits: "0.00", "###0.##", "0%"; of "#,###" nothing is left for 0. Halves are
  // rounded away from zero.
  QString Format(const Decimal& value, const QString& format) const;
  // "d" and "D" short date, "t" short time, "T" long time, "g" and "G" both, or a pattern: "dd-MM-yyyy
  // HH:mm:ss".
  QString Format(SiteTime time, const QString& format) const;
  // A pattern such as "hh\:mm\:ss"; hours are those beyond whole days.
  QString Format(std::chrono::milliseconds duration, const QString& format) const;
  // A number as people type it: blanks around it, a sign before or behind it, groups. A group separator
  // out of place was meant as a decimal one: "1.5" is no number where points part the groups, and never 15.
  std::optional<Decimal> Parse(const QString& text) const;
};
