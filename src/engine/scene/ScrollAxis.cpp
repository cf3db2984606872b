#include "engine/scene/ScrollAxis.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double kFriction = 2.2;  // the speed falls to 1/e in 1/kFriction seconds
constexpr double kRestSpeed = 12;
constexpr double kStiffness = 16;
constexpr double kHardestBounce = 2400;
// The part of the finger's way that the content follows just beyond an end.
constexpr double kGive = 0.55;

// How far the content follows a finger that has pulled it beyond an end: less and less, and never by a whole
// view. Slack turns that back into the finger's way.
double Stretch(double way, double view) {
  return way * kGive * view / (kGive * std::abs(way) + view);
}
double Slack(double stretch, double view) {
  return stretch * view / (kGive * std::max(view - std::abs(stretch), 1.0));
}

}  // namespace

double ScrollAxis::Clamped(double offset) const {
  return Endless ? offset : std::clamp(offset, 0.0, Range);
}

bool ScrollAxis::CanMove(double by) const {
  return by != 0 && (Endless || (by < 0 ? Offset > 0 : Offset < Range));
}

void ScrollAxis::Resize(double content, double view) {
  const double beyond = std::max(0.0, Overshoot());
  View = view;
  Range = std::max(0.0, content - view);
  if (!Endless) Offset = std::min(Offset, Range + beyond);
}

void ScrollAxis::Pull(double by) {
  if (!Elastic || Range <= 0 || View <= 0) {
    Offset = Clamped(Offset + by);
    return;
  }
  const double free = Clamped(Offset) + Slack(Overshoot(), View) + by;
  Offset = Clamped(free) + Stretch(free - Clamped(free), View);
}

void ScrollAxis::Step(double seconds) {
  if (Overshoot() == 0 && CanMove(Velocity)) return Roll(seconds);
  if (Elastic && Range > 0) return Spring(seconds);
  Offset = Clamped(Offset);
  Velocity = 0;
}

void ScrollAxis::Roll(double seconds) {
  const double kept = std::exp(-kFriction * seconds);
  Offset = Clamped(Offset + Velocity * (1 - kept) / kFriction);
  Velocity *= kept;
  if (!CanMove(Velocity)) Velocity = std::clamp(Velocity, -kHardestBounce, kHardestBounce);
  if (std::abs(Velocity) < kRestSpeed) Velocity = 0;
}

// A critically damped spring, solved exactly, so that a long frame can't make it swing.
void ScrollAxis::Spring(double seconds) {
  const double end = Clamped(Offset);
  const double start = Offset - end;
  const double push = Velocity + kStiffness * start;
  const double kept = std::exp(-kStiffness * seconds);
  const double stretch = (start + push * seconds) * kept;
  Velocity = (Velocity - kStiffness * push * seconds) * kept;
  Offset = end + stretch;
  if (std::abs(stretch) < 0.5 && std::abs(Velocity) < kRestSpeed) {
    Offset = end;
    Velocity = 0;
  }
}
