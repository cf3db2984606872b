#pragma once

// A row of the security centre for one thing that makes an account safe: whether it is in order, what it
// pays, and the button that sees to it.

#include "ui/UIComponent.h"

class SecurityItem : public UIComponent {
 public:
  Part<ButtonItem> Button{this, "ItemButton"};
  Property<bool> IsPassed{this, "passed"};
  Property<QString> Description{this, "description"};
  // The key of the button's text, and the tag with the reward. Either is hidden while its text is empty.
  Property<QString> ButtonKey{this, "buttonKey"};
  Property<QString> AwardText{this, "award"};
};
