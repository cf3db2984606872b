#pragma once

// A button that floats in its parent: a tap clicks it, a drag carries it, and when it is let go it parks at
// the nearer side, or half outside when it was pushed over the edge. So that it covers nothing for long it
// soon rests half outside, too. In a template it is a FloatingButton.

#include "engine/Clock.h"
#include "engine/Tween.h"
#include "engine/assets/Assets.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/SceneComponent.h"
#include "ui/floating/DraggableButtonItem.h"

class UIButtonDraggable : public SceneComponent {
 public:
  Part<DraggableButtonItem> ButtonComponent{this, "ButtonComponent"};
  Part<PictureItem> Icon{this, "Icon", Optional};

  UIButtonDraggable& SetClick(std::function<void()> action);
  UIButtonDraggable& SetIcon(const Sprite& sprite);
  // Goes where that item stands in its own parent.
  UIButtonDraggable& SetLocation(const QQuickItem& location);

 protected:
  void OnCreate() override;
  void OnDisable() override;

  // Presses on that button carry this one, once they can't be a click any more.
  void CarryBy(DraggableButtonItem& button);
  // The part of the button that must stay inside the parent, in the object's own coordinates.
  virtual QRectF Body() const { return Object()->boundingRect(); }
  // Called after each step of a drag that can't be a click any more.
  virtual void OnDragAfter() {}
  void KeepInside();
  // Some time after the last call, unless a press is under way.
  void AwaitRest();
  virtual void Rest();

 private:
  enum class Dock { None, LeftOutside, Left, Right, RightOutside };

  void Press(const PointerEvent& event);
  void Drag(const PointerEvent& event, bool isCanClick);
  void Release();
  void Snap();
  void GlideTo(Dock dock);
  double XOf(Dock dock) const;
  void Park();
  void Write(const char* coordinate, double value);

  std::function<void()> onClcikAction_;
  bool isDragging_ = false;
  bool wasMoved_ = false;
  QPointF pointerOffset_;
  Dock dock_ = Dock::None;
  Tween snap_;
  ClockTimer rest_;
  std::vector<Subscription> subscriptions_;
  QObject connections_;
};
