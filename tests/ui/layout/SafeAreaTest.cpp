/*
 * Checks that areas, window frames and popups keep within the part of the window that the screen
 * margins leave free, and how the path of an item is named. The margins are static state of
 * SafeArea and also reach areas that exist already, so a test can set them at any point and read
 * the new geometry straight away.
 */
#include "ui/layout/SafeArea.h"

#include "support/fixtures/WidgetFixture.h"
#include "ui/layout/UIUtils.h"

namespace {

struct SafeAreaTest : WidgetFixture {
  // The margins outlive the window, so without this the next test would begin with them.
  ~SafeAreaTest() override { SafeArea::SetScreenMargins({}); }
  static QRectF RectOf(const QQuickItem* item) { return {item->position(), item->size()}; }
};

TEST_F(SafeAreaTest, KeepsClearOfTheNotchOnTheAxesThatItConformsTo) {
  const QQuickItem* const usual = Place("SafeArea {}");
  const QQuickItem* const across = Place("SafeArea { conformX: true; conformY: false }");
  EXPECT_EQ(RectOf(usual), QRectF(0, 0, 390, 844));
  SafeArea::SetScreenMargins(QMarginsF(10, 44, 20, 34));
  // By default the vertical axis alone conforms: 844 - 44 - 34 = 766, while the side margins of 10
  // and 20 change nothing.
  EXPECT_EQ(RectOf(usual), QRectF(0, 44, 390, 766));
  EXPECT_EQ(RectOf(across), QRectF(10, 0, 360, 844));

  Window.resize(360, 640);
  Window.contentItem()->setSize({360, 640});
  EXPECT_EQ(RectOf(usual), QRectF(0, 44, 360, 562));
  // One negative margin voids the whole set, so the earlier margins stay in force: 640 - 44 - 34 =
  // 562.
  SafeArea::SetScreenMargins(QMarginsF(0, -5, 0, 0));
  EXPECT_EQ(RectOf(usual), QRectF(0, 44, 360, 562));
}

TEST_F(SafeAreaTest, AWindowKeepsItsBarAndPageClear) {
  SafeArea::SetScreenMargins(QMarginsF(0, 44, 0, 34));
  Place(R"(WindowFrame { Item { objectName: "Body"; anchors.fill: parent } })");
  EXPECT_EQ(MiddleOf(Find("BackButton")).y(), 44 + 28);
  // The bar is 56 high with its middle 28 below the margin, so the body starts at 44 + 56 = 100
  // and keeps 844 - 100 - 34 = 710.
  EXPECT_EQ(Find("Body")->mapRectToScene(Find("Body")->boundingRect()), QRectF(0, 100, 390, 710));
}

TEST_F(SafeAreaTest, ATallPopupKeepsClear) {
  SafeArea::SetScreenMargins(QMarginsF(0, 60, 0, 34));
  const QQuickItem* const popup = Place("PopupFrame { Item { width: 1; height: 2000 } }");
  EXPECT_EQ(popup->property("cardTop").toDouble(), 60 + 20);
}

using UIUtilsTest = WidgetFixture;

TEST_F(UIUtilsTest, NamesThePathOfAnItem) {
  Place(R"(Item { objectName: "A"; Item { Item { objectName: "B"; Item { objectName: "C" } } } })");
  // The unnamed item between A and B leaves no trace in the path.
  EXPECT_EQ(UIUtils::GetFullPath(Find("C")), "A/B/C");
  EXPECT_EQ(UIUtils::GetFullPath(nullptr), "Transform is null");
}

}  // namespace
