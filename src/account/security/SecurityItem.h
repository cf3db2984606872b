#pragma once

// One thing that makes an account safe: whether it is in order, what it pays, and the button that sees to it.

#include "ui/UIComponent.h"

class SecurityItem : public UIComponent {
 public:
  Part<ButtonItem> Button{this, "ItemButton"};
  Property<bool> IsPassed{this, "passed"};
  Property<QString> Description{this, "description"};
  // Empty for no button, and for no tag.
  Property<QString> ButtonKey{this, "buttonKey"};
  Property<QString> AwardText{this, "award"};
};
