#pragma once

// The device's wall clock, and the form in which moments of it are stored.

#include "engine/Clock.h"

// A clock face in the device's time zone. It can be compared with neither a SiteTime nor a UtcTime.
using DeviceTime = std::chrono::time_point<struct DeviceClock, std::chrono::milliseconds>;

namespace LocalTime {

inline DeviceTime Now() {
  const UtcTime now = Clock::Instance().Now();
  return DeviceTime(now.time_since_epoch() + Clock::Instance().LocalOffset(now));
}

// The device's time with the same digits as a site's time. For writing it down, never for comparing.
constexpr SiteTime Face(DeviceTime time) {
  return SiteTime(time.time_since_epoch());
}

// The beginning of the year 1, which stands for no date.
inline constexpr SiteTime kFirst{std::chrono::local_days{std::chrono::year{1} / 1 / 1}};

// 100 nanoseconds since then.
constexpr int64_t ToTicks(DeviceTime time) {
  return (Face(time) - kFirst).count() * 10'000;
}
constexpr DeviceTime FromTicks(int64_t ticks) {
  return DeviceTime(kFirst.time_since_epoch() + std::chrono::milliseconds(ticks / 10'000));
}

}  // namespace LocalTime
