/*
 * Works out scale and offset from the whole elapsed time and not from the last frame, so rounding
 * doesn't add up. UpDown and Move are summed into one translation and the scale has its own
 * transform, which lets them run together.
 */
#include "ui/motion/DotAnimation.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(DotAnimation, "DotAnimation");

namespace {

// A movement from 0 to 1 and back.
double Yoyo(double elapsed, double seconds) {
  // One round takes twice the given seconds: with 2 seconds, an elapsed 3 gives phase 1.5 and so
  // 0.5, on the way back.
  const double phase = std::fmod(elapsed / seconds, 2);
  return phase < 1 ? phase : 2 - phase;
}

}  // namespace

void DotAnimation::Step(double seconds) {
  elapsed_ += seconds;
  if (Runs(ScaleYoyo)) {
    const double scale = 1 + (scaleAmount - 1) * Yoyo(elapsed_, tweenTime);
    QQuickScale& transform = Own(scale_);
    transform.setOrigin(Middle());
    transform.setXScale(scale);
    transform.setYScale(scale);
  }
  QPointF place;
  if (Runs(UpDown)) place += moveAmount * Yoyo(elapsed_, moveTime);
  if (Runs(Move)) {
    static const QEasingCurve kDefaultEasing(QEasingCurve::OutQuad);
    place += moveMAmount * kDefaultEasing.valueForProgress(std::min(1.0, elapsed_ / moveMTime));
  }
  if (Runs(UpDown) || Runs(Move)) {
    Own(place_).setX(place.x());
    Own(place_).setY(place.y());
  }
  // Only Move has an end. elapsed_ is not reset, so a finished Move that is shown again goes
  // straight to its end place.
  if (!Runs(ScaleYoyo) && !Runs(UpDown) && elapsed_ >= moveMTime) Stop();
}
