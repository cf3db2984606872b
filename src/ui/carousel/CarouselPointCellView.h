#pragma once

// One page point of a carousel. The lit one is the one that takes no taps.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"

class CarouselPointCellView : public SceneComponent {
 public:
  Part<ButtonItem> PointToggle{this, "PointToggle"};

  // Runs no action.
  void SetIsOn(bool isOn) { PointToggle->SetInteractable(!isOn); }
  bool IsOn() const { return !PointToggle->IsInteractable(); }
  // For the player's taps.
  void SetAction(std::function<void()> action);

 private:
  Subscription taps_;
};
