#pragma once

// A tab of a UITabGroupController. Its template draws it by the root's property `selected`.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

class UITabButton : public SceneComponent {
 public:
  Part<ButtonItem> Button{this, "Button"};
  Part<TextItem> Label{this, "Label"};

  int TabIndex = 0;

  void SetData(int index, const QString& text, std::function<void(UITabButton&)> onSelected);
  void UpdateVisual(bool isSelected);
  bool IsSelected() const { return selected_; }
  QString Text() const { return Label->Text(); }

 private:
  bool selected_ = false;
  Subscription clicks_;
  Property<bool> selectedProperty_{this, "selected"};
};
