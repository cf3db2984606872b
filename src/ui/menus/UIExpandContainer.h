#pragma once

// A group of a menu: a header, and entries that a tap on it folds out. In a template it is an ExpandGroup.
// Nothing in the client places it.

#include "engine/scene/ButtonItem.h"
#include "ui/menus/UIExpandSubContainer.h"
#include "ui/menus/UIExpandUnit.h"

class UIExpandContainer : public UIExpandUnit {
 public:
  // Holds the header's unit.
  Part<ButtonItem> MainItem{this, "MainItem"};
  Part<::UIExpandSubContainer> UIExpandSubContainer{this, "UIExpandSubContainer", Optional};

  // Runs after each toggle.
  std::function<void()> OnActionSwitchExpandSubContainered;

  // Nothing happens to a group without entries.
  void OnClickSwitchExpandSubContainer();

 protected:
  void OnCreate() override;

 private:
  Subscription clicks_;
};
