#include <gtest/gtest.h>

#include <QQuickWindow>

#include "engine/scene/Scene.h"
#include "support/Screen.h"
#include "support/Wait.h"
#include "ui/Skin.h"

// TEMPLATE=path.qml shows one template while it is being drawn.
TEST(GalleryTest, ShowsOneTemplate) {
  const QString path = qEnvironmentVariable("TEMPLATE");
  if (path.isEmpty()) GTEST_SKIP();
  RegisterUi();
  QQuickWindow window;
  window.resize(390, 844);
  window.show();
  Scene::Instantiate(QUrl::fromLocalFile(path), window.contentItem());
  WaitUntil([] { return false; }, 400);
  SaveScreen(window, QFileInfo(path).baseName());
}
