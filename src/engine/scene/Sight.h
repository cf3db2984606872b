#pragma once

// Tells whether the player can see an item. Animations run only while he can.

#include <QPointer>
#include <QQuickItem>

#include "engine/Clock.h"

// False when it is hidden or transparent, lies outside the window or a clipping view, lies below a canvas
// that shields the whole window or in the scene behind a popup, or the window is minimised.
bool IsInSight(const QQuickItem& item);

// Runs a step with each frame while the item is in sight, and asks for no frames while it isn't.
class FramesInSight {
 public:
  // The pause between the steps of a movement that lasts as long as its page. Each step redraws the whole
  // window, so calm movements make fewer, and all of them together at the multiples of this pause.
  static constexpr int kCalm = 50;  // milliseconds
  explicit FramesInSight(int pause = 0) : pause_(pause) {}
  FramesInSight(const FramesInSight&) = delete;
  FramesInSight& operator=(const FramesInSight&) = delete;

  // "lost" runs when the item goes out of sight after a step.
  void Start(QQuickItem* item, std::function<void(double seconds)> step, std::function<void()> lost = {});
  void Stop();

 private:
  void Look();
  void Move();
  void Rest();
  void StepAfterPause(int64_t last);

  int pause_;
  QPointer<QQuickItem> item_;
  std::function<void(double)> step_;
  std::function<void()> lost_;
  bool isMoving_ = false;
  Subscription frames_;
  ClockTimer nextStep_;
  ClockTimer nextLook_;
};
