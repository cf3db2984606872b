/*
 * Moves the reel by one growing number, position_: Player raises it frame by frame, and Stop hands
 * it to a tween that ends on the chosen face.
 */
#include "activities/relief/InfiniteSlotMachine.h"

#include "engine/Clock.h"

namespace {

constexpr double kFacesPerSecond = 16;
constexpr double kRunUpSeconds = 0.4;
constexpr double kLandingSeconds = 0.7;

}  // namespace

REGISTER_COMPONENT(InfiniteSlotMachine);

void InfiniteSlotMachine::SetData(const QStringList& faces) {
  faces_.Set(faces);
}

void InfiniteSlotMachine::Player() {
  isSpinning_.Set(true);
  spin_ = Clock::Instance().EachFrame([this, time = 0.0](double seconds) mutable {
    time += seconds;
    // The speed grows evenly during the run-up: 0.2 seconds in, it is half of the full one, 8
    // faces per second.
    position_.Set(position_.Get() + kFacesPerSecond * std::min(1.0, time / kRunUpSeconds) * seconds);
  });
}

void InfiniteSlotMachine::Stop(int index) {
  // The spin ends first, or it and the landing would both write the position.
  spin_.End();
  isSpinning_.Set(false);
  const double round = faces_.Get().size();
  const double from = position_.Get();
  // The nearest place of that face at least one whole face ahead, so the reel doesn't turn back to
  // reach it. With 5 faces, from 12.3 to index 2: ceil(11.3 / 5) is 3, so it lands at 2 + 15 = 17,
  // and 17 is face 2 of the fourth round.
  const double to = index + round * std::ceil((from + 1 - index) / round);
  landing_.Start(
      kLandingSeconds, [=, this](double way) { position_.Set(std::lerp(from, to, way)); }, Ease::OutBack);
}

void InfiniteSlotMachine::OnDestroy() {
  spin_.End();
  landing_.Stop();
}
