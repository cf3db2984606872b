/*
 * Sums the time of the frames in sight and derives the halo's size and opacity from it.
 */
#include "ui/pictures/RedDotEffectObj.h"

#include <cmath>
#include <numbers>

namespace {

constexpr double kSecondsOneWay = 0.4;
constexpr double kLargest = 1.8;
constexpr double kFaintest = 0.5;

}  // namespace

void RedDotEffectObj::OnEnable() {
  tweener_.Start(Object(), [this](double passed) {
    seconds_ += passed;
    // Half a cosine wave: 0 at 0 s, 1 at 0.4 s, 0 again at 0.8 s, slowing at both ends.
    const double way = (1 - std::cos(seconds_ / kSecondsOneWay * std::numbers::pi)) / 2;
    TipRect->setScale(std::lerp(1.0, kLargest, way));
    TipRect->setOpacity(std::lerp(1.0, kFaintest, way));
  });
}

REGISTER_COMPONENT(RedDotEffectObj);
