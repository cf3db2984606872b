#include "ui/motion/PulseItem.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(PulseItem, "Pulse");

void PulseItem::Rewind() {
  phase_ = 0;
  Q_EMIT PhaseChanged();
  Restart();
}

void PulseItem::Restart() {
  rest_.Cancel();
  MotionItem::Restart();
}

// Goes to the resting place, if there is one, so that the item doesn't stop half way when a popup covers it.
void PulseItem::ComeToRest() {
  if (pause_ == 0) return;
  phase_ = 0;
  Q_EMIT PhaseChanged();
}

void PulseItem::Step(double passed) {
  if (phase_ == 0) OnBeat();
  phase_ += passed / seconds_;
  if (phase_ >= 1 && pause_ > 0) {
    phase_ = 0;
    Stop();
    rest_ = Clock::Instance().After(std::llround(pause_ * 1000), [this] { Restart(); });
  }
  phase_ -= std::floor(phase_);
  Q_EMIT PhaseChanged();
}
