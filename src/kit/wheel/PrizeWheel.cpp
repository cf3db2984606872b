#include "kit/wheel/PrizeWheel.h"

#include <cmath>

#include "engine/Tween.h"

REGISTER_COMPONENT(PrizeWheel);

namespace {

constexpr double kFullAngle = 360;

// How far a spin has come: it gathers speed in the first third and runs out slowly.
double SpinCurve(double way) {
  return 1 - std::pow(1 - way, 3) * (1 + 3 * way);
}

}  // namespace

void PrizeWheel::SetSlices(const QVariantList& slices) {
  if (slices == slices_.Get()) return;
  slices_.Set(slices);
  if (!isAnimation_) angle_.Set(0);
}

// The angle from 0 to 360 at which the slice is under the pointer.
double PrizeWheel::AngleOf(int slice) const {
  return kFullAngle * (1 - (slice + 0.5) / static_cast<double>(slices_.Get().size()));
}

void PrizeWheel::PointTo(int slice) {
  if (!isAnimation_ && !slices_.Get().isEmpty()) angle_.Set(AngleOf(slice));
}

Task<> PrizeWheel::SpinTo(int slice) {
  if (slices_.Get().isEmpty()) co_return;
  isAnimation_ = true;
  const auto ended = qScopeGuard([this] { isAnimation_ = false; });

  const double from = std::fmod(angle_.Get(), kFullAngle);
  const double to = kFullAngle * round_.Get() + AngleOf(slice);
  const auto turn = [this, from, to](double way) { angle_.Set(std::lerp(from, to, SpinCurve(way))); };
  co_await Animate(duration_.Get(), turn, Ease::Linear);
  const auto cheer = [this](double way) { cheer_.Set(way); };
  co_await Animate(waitTimeShowEnd_.Get(), cheer, Ease::Linear);
  cheer_.Set(0);
}
