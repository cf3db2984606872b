#pragma once

// The device's wall clock, and the form in which moments of it are stored.

#include "engine/Clock.h"

namespace LocalTime {

inline SiteTime Now() {
  const UtcTime now = Clock::Instance().Now();
  return SiteTime(now.time_since_epoch() + Clock::Instance().LocalOffset(now));
}

// 100 nanoseconds since the beginning of the year 1.
inline constexpr SiteTime kFirst{std::chrono::local_days{std::chrono::year{1} / 1 / 1}};
constexpr int64_t ToTicks(SiteTime time) {
  return (time - kFirst).count() * 10'000;
}
constexpr SiteTime FromTicks(int64_t ticks) {
  return kFirst + std::chrono::milliseconds(ticks / 10'000);
}

}  // namespace LocalTime
