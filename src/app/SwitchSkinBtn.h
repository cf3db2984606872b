#pragma once

// A hidden control: every fifth click steps to the next skin and reloads the application. A template may
// choose another count with the property clickSwitchCount.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"

class SwitchSkinBtn : public SceneComponent {
 public:
  Part<ButtonItem> MainBtn{this, "MainBtn"};
  int ClickSwitchCount = 5;
  int ClickCount = 0;

 protected:
  void OnCreate() override;

 private:
  void CountClick();

  Subscription clicks_;
};
