/*
 * Fills a tab, unselected at first, and hands its clicks to the owner; a click changes the look
 * only if the owner calls UpdateVisual.
 */
#include "ui/widgets/UITabButton.h"

REGISTER_COMPONENT(UITabButton);

void UITabButton::SetData(int index, const QString& text, std::function<void(UITabButton&)> onSelected) {
  UpdateVisual(false);
  TabIndex = index;
  Label->SetText(text);
  // The items are named after the text: "Slots" gives "SlotsText" and "SlotsButton".
  Label->setObjectName(text + "Text");
  Button->setObjectName(text + "Button");
  clicks_ = Button->Clicked.Subscribe([this, onSelected = std::move(onSelected)] {
    if (onSelected) onSelected(*this);
  });
}

void UITabButton::UpdateVisual(bool isSelected) {
  selected_ = isSelected;
  selectedProperty_.Set(isSelected);
}
