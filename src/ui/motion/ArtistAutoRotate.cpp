/*
 * Scales a steady turn by a factor that depends on the time run so far, and hands each frame's
 * share to Turn. That time is kept over a restart, so the falloff goes on where it was.
 */
#include "ui/motion/ArtistAutoRotate.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(ArtistAutoRotate, "AutoRotate");

double ArtistAutoRotate::Factor() const {
  switch (Falloff) {
    case Constant:
      return 1;
    case Linear:
      // Leaves 0.6 of the speed after 4 seconds and nothing after 10, when Step stops the frames.
      return std::max(0.0, 1 - 0.1 * elapsedTime_);
    case Exponential:
      return std::exp(-0.5 * elapsedTime_);
    case CustomCurve:
      return 1 - CustomFalloffCurve.valueForProgress(std::fmod(elapsedTime_, 1));
  }
  return 1;
}

void ArtistAutoRotate::Step(double seconds) {
  elapsedTime_ += seconds;
  // Normalized, so the length of Direction doesn't change the speed.
  Turn(Direction.normalized() * (Speed * Factor() * seconds));
  if (Falloff == Linear && Factor() == 0) Stop();
}
