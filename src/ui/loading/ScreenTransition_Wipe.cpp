/*
 * Moves "way" by one in each half: a frame callback draws the steps, while a separate timer sets
 * the exact end value and then runs the callback.
 */
#include "ui/loading/ScreenTransition_Wipe.h"

#include "engine/Tween.h"

REGISTER_COMPONENT(ScreenTransition_Wipe);

void ScreenTransition_Wipe::Play(double from, int milliseconds, std::function<void()> ended) {
  Clock& clock = Clock::Instance();
  wayProperty_.Set(from);
  frames_ = clock.EachFrame([this, from, milliseconds, start = clock.Milliseconds()](double) {
    // After 40 of 160 ms this is 0.25. A late frame may get more than 1, which the min below cuts
    // off.
    const double passed = static_cast<double>(Clock::Instance().Milliseconds() - start) / milliseconds;
    wayProperty_.Set(from + Eased(Ease::InOut, std::min(1.0, passed)));
  });
  end_ = clock.After(milliseconds, [this, from, ended = std::move(ended)] {
    frames_.End();
    wayProperty_.Set(from + 1);
    ended();
  });
}

void ScreenTransition_Wipe::OnDestroy() {
  frames_.End();
  end_.Cancel();
}
