/*
 * Closes a part of the gap between currentValue_ and targetValue_ with each frame and writes the
 * rounded percentage to the parent label, until the gap is within kClose.
 */
#include "ui/motion/NumberAnimation.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/TextItem.h"

REGISTER_ITEM(NumberAnimation, "PercentRoll");

namespace {

constexpr double kClose = 0.01;

}  // namespace

void NumberAnimation::SetTargetValue(double percent) {
  targetValue_ = percent;
  if (isComponentComplete()) Restart();
}

void NumberAnimation::Restart() {
  MotionItem::Restart();
  // Already there, so no frame is needed and the label keeps its text.
  if (std::abs(currentValue_ - targetValue_) <= kClose) Stop();
}

void NumberAnimation::Step(double seconds) {
  // A frame of 0.02 seconds closes a fifth of the gap, from 0 to 10 for a target of 50. The clamp
  // keeps a frame longer than 0.1 seconds from overshooting.
  currentValue_ += (targetValue_ - currentValue_) * std::clamp(10 * seconds, 0.0, 1.0);
  if (auto* const label = qobject_cast<TextItem*>(parentItem()))
    label->SetText(QStringLiteral("%1%").arg(std::llrint(currentValue_)));
  if (std::abs(currentValue_ - targetValue_) <= kClose) Stop();
}
