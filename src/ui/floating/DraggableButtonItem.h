#pragma once

// A button that keeps the finger when it moves. It clicks unless the finger went further than a tap's wobble.

#include "engine/scene/ButtonItem.h"

class DraggableButtonItem : public ButtonItem {
  Q_OBJECT

 public:
  static constexpr double DragThreshold = 16;

  using ButtonItem::ButtonItem;

  Event<const PointerEvent&> Pressed;
  Event<const PointerEvent&> Dragged;
  // Raised at the end of every press, also of one that was cancelled.
  Event<> Released;

  bool IsCanClick() const { return isCanClick_; }
  // The press goes on, but won't click.
  void CancelClick() { isCanClick_ = false; }

  void OnPress(const PointerEvent& event) override;
  void OnPressCancelled() override;
  void OnRelease(const PointerEvent&) override { EndPress(); }
  void OnClick(const PointerEvent& event) override;
  bool TakesDrag(const PointerEvent&) override { return isHeld_; }
  void OnBeginDrag(const PointerEvent& event) override { OnDrag(event); }
  void OnDrag(const PointerEvent& event) override;

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  void EndPress();

  bool isHeld_ = false;
  bool isCanClick_ = false;
  bool isCarried_ = false;
};
