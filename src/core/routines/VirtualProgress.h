#pragma once

// A figure that climbs by itself, for a bar that must move while nothing can be measured.
// Nothing in the client calls it.

#include <optional>

#include "engine/Clock.h"

class VirtualProgress {
 public:
  int VirtualProgressStart = 0;
  int VirtualProgressEnd = 100;
  int VirtualProgressIncrement = 10;
  float VirtualProgressInterval = 0.5F;  // seconds
  // The figure waits here; without one, at the end. One below the figure ends the run.
  std::optional<int> VirtualProgressMaximumAllowed;

  Event<float> OnProgressChange;

  // Takes the first step at once. A later run goes on from where the last one stopped.
  void UpdateProgress();
  void Stop() { next_.Cancel(); }

 private:
  std::optional<int> value_;
  ClockTimer next_;
};
