/*
 * Rolls a reel by easing place_ over several full turns, with a separate delay that ends the roll.
 * SetData chooses time and distance, Roll moves the reel with the frames, and StopAfter sets the
 * exact digit even if no frame ran.
 */
#include "ui/motion/JackpotNnmber.h"

#include <QRandomGenerator>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(JackpotNnmber, "JackpotReel");

namespace {

constexpr int kDigits = 10;

// The reel may be destroyed during the delay, hence the QPointer.
Task<> StopAfter(QPointer<JackpotNnmber> reel, int end, int milliseconds) {
  co_await Delay(milliseconds);
  if (reel) reel->InitialSetting(end);
}

}  // namespace

void JackpotNnmber::SetPlace(double place) {
  if (std::exchange(place_, place) != place) Q_EMIT PlaceChanged();
}

void JackpotNnmber::InitialSetting(int digit) {
  // Comes first, or the next frame would overwrite the digit.
  frames_.Stop();
  SetPlace(digit);
}

Task<> JackpotNnmber::SetData(int end) {
  const int spread = WaitRange * 500;
  // With the defaults spread is 500, so the roll takes 2000 to 3000 milliseconds. The upper bound
  // of bounded is exclusive, hence the + 1.
  const int milliseconds =
      WaitTimeShowEnd * 1000 + spread + QRandomGenerator::global()->bounded(-spread, spread + 1);
  const double from = std::fmod(place_, kDigits);
  // The way forward to the digit: from 7.5 to 2 it is 4.5. Adding kDigits keeps the sum from being
  // negative for digits 0 to 9.
  const double rest = std::fmod(end - from + kDigits, kDigits);
  // WaitTimeShowEnd is also the number of full turns: 2 gives 20 + 4.5, so place runs from 7.5 to
  // 32 until InitialSetting makes it 2.
  Roll(from, kDigits * WaitTimeShowEnd + rest, milliseconds / 1000.0);
  return StopAfter(this, end, milliseconds);
}

void JackpotNnmber::Roll(double from, double distance, double seconds) {
  frames_.Start(this, [this, from, distance, seconds, passed = 0.0](double step) mutable {
    passed = std::min(seconds, passed + step);
    // Slows down towards the end: after half the time 0.875 of the distance is done.
    SetPlace(from + distance * (1 - std::pow(1 - passed / seconds, 3)));
    if (passed == seconds) frames_.Stop();
  });
}
