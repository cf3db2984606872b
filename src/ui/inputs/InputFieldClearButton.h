#pragma once

// Empties the text field in which it lies, for another text to be typed, and shows only while there is
// something to empty.

#include <functional>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextFieldItem.h"

class InputFieldClearButton : public SceneComponent {
 public:
  Part<ButtonItem> ClearButton{this, "ClearButton"};
  // Runs when the field has been emptied.
  std::function<void()> CleanAction;

  void SetData(std::function<void()> cleanAction) { CleanAction = std::move(cleanAction); }
  void ClickClearButton();

 protected:
  void OnCreate() override;

 private:
  TextFieldItem* InputField() const { return TextFieldItem::Around(Object()); }

  Subscription clicked_;
};
