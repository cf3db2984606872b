/*
 * Turns the seconds since the badge was last enabled into the scale of the dot and the scale and
 * opacity of the ripple, anew for each frame.
 */
#include "ui/widgets/RedPoint.h"

#include <numbers>

#include "engine/Tween.h"

REGISTER_COMPONENT(RedPoint);

void RedPoint::OnEnable() {
  Show(seconds_ = 0);
  frames_.Start(Object(), [this](double passed) { Show(seconds_ += passed); });
}

void RedPoint::Show(double seconds) {
  // Half a cosine wave: with the standard 0.6 it is 0 at the start, 1 after 0.6 seconds and 0
  // again after 1.2.
  const double breath = (1 - std::cos(seconds / Setting("breathDuration", 0.6) * std::numbers::pi)) / 2;
  (RedDot ? RedDot.Get() : Object())->setScale(std::lerp(1.0, Setting("breathScale", 1.2), breath));
  if (!Ripple) return;
  const double way = Eased(Ease::OutQuad, std::fmod(seconds / Setting("rippleDuration", 1.2), 1));
  Ripple->setScale(way * Setting("rippleScale", 2.5));
  Ripple->setOpacity(1 - way);
}

// An unset property reads as 0, so unset, zero and negative values all give the standard, and no
// duration can be a divisor of zero.
double RedPoint::Setting(const char* name, double standard) const {
  const double set = Object()->property(name).toDouble();
  return set > 0 ? set : standard;
}
