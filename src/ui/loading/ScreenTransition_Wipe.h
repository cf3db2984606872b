#pragma once

// A wipe that covers the screen and uncovers it again. Its template draws the property "way": from 0 to 1 the
// screen is covered, from 1 to 2 it comes free. Each half ends by the clock, also while no frames are drawn.

#include <functional>

#include "engine/Clock.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"

class ScreenTransition_Wipe : public SceneComponent {
 public:
  static constexpr int kCoverMilliseconds = 160;
  static constexpr int kUncoverMilliseconds = 200;

  void Cover(std::function<void()> previousEnd) { Play(0, kCoverMilliseconds, std::move(previousEnd)); }
  void Uncover(std::function<void()> finalEnd) { Play(1, kUncoverMilliseconds, std::move(finalEnd)); }

 protected:
  void OnDestroy() override;

 private:
  void Play(double from, int milliseconds, std::function<void()> ended);

  Subscription frames_;
  ClockTimer end_;
  Property<double> wayProperty_{this, "way"};
};
