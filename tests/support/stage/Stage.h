#pragma once

// A phone-sized window with the scene layer open, for tests that load real templates and play with them.
// Texts, colours and the templates that load by key come straight from the source folders, so nothing has to
// be downloaded.

#include <QQuickWindow>

#include "core/common/VersionInfo.h"
#include "engine/scene/Scene.h"
#include "support/DataFolder.h"
#include "support/player/Keyboard.h"
#include "support/player/Pointer.h"
#include "support/stage/SourceAssets.h"
#include "support/watch/MistakeWatch.h"

class Stage {
 public:
  explicit Stage(QSize size = {390, 844});
  ~Stage();

  // Both take effect in templates that are loaded afterwards.
  static void UseLanguage(VersionInfo::Languages language);
  static void UseSkin(VersionInfo::Skin skin);

  // Loads a template by its path in the repository, such as "tests/gallery/pages/Basics.qml".
  SceneObject* Load(const QString& path);
  // Loads a template from its text, which may use QtQuick, Scene and Ui without importing them.
  SceneObject* Make(const QByteArray& qml);

  // The first visible item of that object name, or null.
  template <class Item = QQuickItem>
  Item* Find(const QString& name) const {
    return qobject_cast<Item*>(FindVisible(Window.contentItem(), name));
  }
  // Taps the first visible item of that name. Throws when there is none.
  void Tap(const QString& name);

  // Waits until nothing moves, then saves pictures of the window in build/screens/, in a dark and a light
  // skin. Faults that the look check finds in either fail the test.
  QImage Save(const QString& name);

  MistakeWatch Mistakes;
  DataFolder Data;
  SourceAssets Assets;
  QQuickWindow Window;
  Pointer Finger{&Window};
  Keyboard Keys{&Window};

 private:
  static QQuickItem* FindVisible(QQuickItem* root, const QString& name);

  int madeTemplates_ = 0;
};
