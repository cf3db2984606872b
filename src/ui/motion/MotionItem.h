#pragma once

// Lies in what it moves, and moves it only while the player can see that. It changes transforms of its own,
// so places, sizes and bindings of the template stay as they are.

#include <private/qquicktranslate_p.h>

#include "engine/scene/Sight.h"

class MotionItem : public QQuickItem {
  Q_OBJECT

 public:
  using QQuickItem::QQuickItem;

 protected:
  // Begins the movement anew. Called when the item is shown and when it has been changed. A hidden item
  // stands still.
  virtual void Restart();
  // Moves on. Called with each frame.
  virtual void Step(double seconds) = 0;
  // Called when the item has gone out of sight after a step.
  virtual void ComeToRest() {}
  void Stop() { frames_.Stop(); }

  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;

  // The parent's own transform of that kind, made when it is first asked for.
  template <class Transform>
  Transform& Own(QPointer<Transform>& transform) {
    if (!transform) {
      transform = new Transform(this);
      transform->appendToItem(parentItem());
    }
    return *transform;
  }
  QVector3D Middle() const;

 private:
  FramesInSight frames_;
};
