/*
 * Keeps the samples of the last 100 milliseconds and derives the speed from the oldest and the
 * newest.
 */
#include "engine/scene/FingerSpeed.h"

#include <algorithm>

namespace {

constexpr int64_t kMemoryMilliseconds = 100;
constexpr int64_t kShortestMilliseconds = 8;
constexpr double kFastest = 8000;

}  // namespace

void FingerSpeed::Add(QPointF position, int64_t milliseconds) {
  std::erase_if(samples_, [&](const Sample& sample) {
    return milliseconds - sample.Milliseconds > kMemoryMilliseconds;
  });
  samples_.push_back({position, milliseconds});
}

QPointF FingerSpeed::At(int64_t milliseconds) const {
  if (samples_.empty() || milliseconds - samples_.back().Milliseconds > kMemoryMilliseconds) return {};
  // Counts up to the moment asked about, so a pause lowers the speed: 30 pixels in 50 milliseconds
  // give 600 a second.
  const int64_t span = milliseconds - samples_.front().Milliseconds;
  // Also keeps the division below from a span of zero.
  if (span < kShortestMilliseconds) return {};
  const QPointF speed = (samples_.back().Position - samples_.front().Position) * 1000.0 / span;
  return {std::clamp(speed.x(), -kFastest, kFastest), std::clamp(speed.y(), -kFastest, kFastest)};
}
