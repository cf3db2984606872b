/*
 * Turns pointer calls into Pressed, Dragged and Released, and tracks whether the press may still
 * click. OnPress arms the flags, OnDrag disarms the click past the threshold, and EndPress closes
 * the press for both release and cancellation.
 */
#include "ui/floating/DraggableButtonItem.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(DraggableButtonItem, "DraggableButtonItem");

void DraggableButtonItem::OnPress(const PointerEvent& event) {
  ButtonItem::OnPress(event);
  isHeld_ = isCanClick_ = true;
  isCarried_ = false;
  Pressed.Raise(event);
}

void DraggableButtonItem::OnDrag(const PointerEvent& event) {
  if (!isHeld_) return;
  // A Moved() of (12, 12) measures about 17 and passes 16. The click then stays lost until the
  // next press, even if the finger returns.
  if (std::hypot(event.Moved().x(), event.Moved().y()) > DragThreshold) {
    isCarried_ = true;
    CancelClick();
  }
  Dragged.Raise(event);
}

void DraggableButtonItem::OnPressCancelled() {
  CancelClick();
  EndPress();
}

void DraggableButtonItem::EndPress() {
  ButtonItem::OnPressCancelled();
  // The exchange keeps a second call silent, so Released is raised once per press.
  if (std::exchange(isHeld_, false)) Released.Raise();
}

void DraggableButtonItem::OnClick(const PointerEvent& event) {
  if (isCanClick_) ButtonItem::OnClick(event);
}

void DraggableButtonItem::itemChange(ItemChange change, const ItemChangeData& value) {
  ButtonItem::itemChange(change, value);
  // A group that is carried folds the very button away that the finger holds.
  if (change == ItemVisibleHasChanged && !value.boolValue && !isCarried_) OnPressCancelled();
}
