#pragma once

// The home page's strip of the live notifications. It turns to the next by itself while it can be seen and
// nobody drags it; a tap opens the one on show. Without any it hides.

#include "engine/Clock.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class PushNotification : public UIComponent {
 public:
  // Long enough to read one.
  static constexpr int JumpMilliseconds = 7000;

  Part<ScrollerEX> Scroller{this, "NotificationScroller"};

  // Never fails.
  Task<> SetData();
  // Stops the timer, and begins a whole interval anew if told to.
  void RepeatControl(bool isRepeat);
  void ScrollerJump();
  int CurrDataIndex() const;

 protected:
  void OnCreate() override;
  void OnEnable() override { RepeatControl(true); }
  void OnDisable() override { RepeatControl(false); }

 private:
  ClockTimer timer_;
};
