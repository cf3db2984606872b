#pragma once

#include <gtest/gtest.h>

#include "support/MotionStage.h"

// A stage whose time stands still.
struct WidgetFixture : testing::Test, MotionStage {
  // Makes the widget on a page that fills the window.
  QQuickItem* Place(const QByteArray& qml) {
    Page = Make("SceneObject { anchors.fill: parent\n" + qml + "\n}");
    return Page->childItems().last();
  }
  template <class T>
  T* Place(const QByteArray& qml) {
    if constexpr (std::is_base_of_v<SceneComponent, T>) {
      return SceneObject::Of(Place(qml))->GetComponent<T>();
    } else {
      return qobject_cast<T*>(Place(qml));
    }
  }
  static bool WantsFrames() { return Clock::Instance().WantsFrames(); }
  static QPointF MiddleOf(const QQuickItem* item) { return item->mapToScene(item->boundingRect().center()); }

  // An action that notes its name when it runs.
  std::function<void()> Note(const QString& name) {
    return [this, name] { Notes << name; };
  }
  QStringList Notes;
  SceneObject* Page = nullptr;
};
