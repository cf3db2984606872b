/*
 * Compares pictures of items that were hidden for a while with pictures of items that were visible
 * from the start. Each call of Look replaces the scene and leaves its root in Root, which the test
 * uses to change the item afterwards.
 */
#include <gtest/gtest.h>

#include "engine/scene/SceneManager.h"
#include "support/stage/Stage.h"

namespace {

struct HiddenItemsTest : testing::Test, Stage {
  QImage Look(const QString& qml, bool isVisible, const QString& content) {
    SceneManager::UnloadScene();
    Root = Make("SceneObject { anchors.fill: parent\n" +
                qml.arg(isVisible ? "true" : "false", content).toUtf8() + "\n}");
    return Window.grabWindow();
  }

  SceneObject* Root = nullptr;
};

}  // namespace

// Hidden items aren't drawn. When they show again, their changes must be drawn.
TEST_F(HiddenItemsTest, LookAsIfTheyHadAlwaysBeenShown) {
  const std::pair<const char*, const char*> cases[] = {
      {"text", R"(Label { objectName: "Item"; visible: %1; text: "%2" })"},
      {"name", R"(ArtItem { objectName: "Item"; visible: %1; name: "%2"; width: 90; height: 90 })"},
  };
  for (const auto& [property, qml] : cases) {
    const QImage empty = Look(qml, true, "");
    const QImage full = Look(qml, true, "bell");
    // If both pictures were equal, the comparisons below would prove nothing.
    EXPECT_NE(full, empty) << qml;

    EXPECT_EQ(Look(qml, false, "bell"), empty) << qml;
    auto* const item = Root->findChild<QQuickItem*>("Item");
    ASSERT_TRUE(item);
    item->setVisible(true);
    EXPECT_EQ(Window.grabWindow(), full) << qml;

    item->setVisible(false);
    item->setProperty(property, "");
    // Draws a frame while the item is hidden and already changed. Without it, the change and the
    // showing would reach the same frame, and a change lost in between would go unnoticed.
    Window.grabWindow();
    item->setVisible(true);
    EXPECT_EQ(Window.grabWindow(), empty) << qml;
  }
}
