/*
 * A tapped row doesn't mark itself: it passes its index to the click action, and PopListSelect
 * answers with SetSelected.
 */
#pragma once

// A row of the list-select popup.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "shell/list_select/ListSelectRequest.h"
#include "ui/pictures/PictureSlot.h"

class PopListSelectUnit : public SceneComponent {
 public:
  Part<ButtonItem> Button{this, "Button"};
  Part<PictureSlot> Icon{this, "Icon"};
  Part<TextItem> Text{this, "Text"};

  // SetSelected writes this together with selectedProperty_. Setting it directly would leave the
  // two apart.
  bool IsSelected = false;

  void SetData(int index, const PopListSelectUnitData& data, std::function<void(int index)> clickAction);
  void SetSelected(bool isSelected);

 private:
  Subscription tap_;
  Property<bool> selectedProperty_{this, "selected"};
};
