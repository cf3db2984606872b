#pragma once

// A carousel's point for one page. The point of the present page is lit, and takes no taps.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"

class CarouselPointCellView : public SceneComponent {
 public:
  Part<ButtonItem> PointToggle{this, "PointToggle"};

  // Runs no action.
  void SetIsOn(bool isOn) { PointToggle->SetInteractable(!isOn); }
  bool IsOn() const { return !PointToggle->IsInteractable(); }
  // Sets what the player's tap on the point does.
  void SetAction(std::function<void()> action);

 private:
  Subscription taps_;
};
