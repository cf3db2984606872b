#pragma once

// Lifts a popup's panel while the on-screen keyboard is open, and lowers it shortly after the keyboard has
// closed. The template raises the panel by its property "lift".

#include <optional>

#include "engine/Clock.h"
#include "engine/Tween.h"
#include "ui/UIComponent.h"

class KeyboardUIAdjuster : public ClosableComponent {
 public:
  // How far the panel is lifted. If it would pass the top edge, this is shortened for good.
  double MoveUpDistance = 400;
  double MoveUpDuration = 0.4;
  double CloseDelay = 0.25;

  // For tests: says whether a keyboard is open, in place of the platform. Without a value the platform is
  // asked again.
  static void SetKeyboardVisible(std::optional<bool> isVisible);

 protected:
  void OnCreate() override;
  void OnEnable() override { FollowKeyboard(); }
  void OnDisable() override;

 private:
  void FollowKeyboard();
  void MoveUIUp();
  void DelayedClose();
  void MoveUIDown();

  Part<QQuickItem> uiRoot_{this, "Panel"};
  Property<double> lift_{this, "lift"};
  bool movedUp_ = false;
  std::optional<ClockTimer> closeRoutine_;
  Tween tween_;
};
