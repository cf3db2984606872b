#pragma once

// Stands where a screen will be: its template says the screen's name, and its buttons close it.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"

class StandIn : public SceneComponent {
 public:
  Part<ButtonItem> CloseButton{this, "CloseButton"};

  void SetData(std::function<void()> closeAction) {
    tap_ = CloseButton->Clicked.Subscribe(std::move(closeAction));
  }

 private:
  Subscription tap_;
};
