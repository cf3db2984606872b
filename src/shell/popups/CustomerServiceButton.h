#pragma once

// The floating button that leads to customer service.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"

class CustomerServiceButton : public SceneComponent {
 public:
  Part<ButtonItem> Button{this, "Button"};

 protected:
  void OnCreate() override;

 private:
  Subscription tap_;
};
