#pragma once

// Lifts a popup's panel while the on-screen keyboard is open, and lowers it shortly after that has closed.
// The template draws the panel "lift" above its place.

#include <optional>

#include "engine/Clock.h"
#include "engine/Tween.h"
#include "ui/UIComponent.h"

class KeyboardUIAdjuster : public ClosableComponent {
 public:
  // A lift that would pass the top edge shortens it for good.
  double MoveUpDistance = 400;
  double MoveUpDuration = 0.4;
  double CloseDelay = 0.25;

  // For tests, which stand in for a keyboard. None gives the platform its say back.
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
