#pragma once

// The home page's strip of the live notifications. It turns to the next by itself while it can be seen and
// nobody drags it; a tap opens the one on show. Without any it hides.

#include "engine/Clock.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class PushNotification : public UIComponent {
 public:
  // How long a notification stays before the strip turns to the next: long enough to read it.
  static constexpr int JumpMilliseconds = 7000;

  Part<ScrollerEX> Scroller{this, "NotificationScroller"};

  // Loads the notifications and shows the live ones. Never fails.
  Task<> SetData();
  // Stops the timer that turns the strip. With isRepeat a whole interval then begins anew.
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
