#pragma once

// Whether the player can see an item, for what moves only while he can.

#include <QPointer>
#include <QQuickItem>

#include "engine/Clock.h"

// False when it is hidden or transparent, lies outside the window or a clipping view, lies below a canvas
// that shields the whole window or in the scene behind a popup, or the window is minimised.
bool IsInSight(const QQuickItem& item);

// Runs a step with each frame while the item is in sight, and asks for no frames while it isn't.
class FramesInSight {
 public:
  FramesInSight() = default;
  FramesInSight(const FramesInSight&) = delete;
  FramesInSight& operator=(const FramesInSight&) = delete;

  // "lost" runs when the item goes out of sight after a step.
  void Start(QQuickItem* item, std::function<void(double seconds)> step, std::function<void()> lost = {});
  void Stop();

 private:
  void Look();

  QPointer<QQuickItem> item_;
  std::function<void(double)> step_;
  std::function<void()> lost_;
  Subscription frames_;
  ClockTimer nextLook_;
};
