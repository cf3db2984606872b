/*
 * Draws rectangles from QML into the fixture's window and judges them by the colours of single
 * pixels in a grabbed picture.
 */
#include <QQmlProperty>

#include "support/fixtures/WidgetFixture.h"

namespace {

struct RectangleItemTest : WidgetFixture {
  // Whether the upper left corner, of a radius of 20, has pixels between the red of the rectangle and the
  // black around it.
  bool HasSmoothCorner() {
    const QImage picture = Window.grabWindow();
    int between = 0;
    // Walks through the 20 by 20 pixels of the corner, with i % 20 as x and i / 20 as y. Red from
    // 65 to 191 counts as between, so a hard edge with only 0 and 255 adds nothing.
    for (int i = 0; i < 400; ++i) between += std::abs(picture.pixelColor(i % 20, i / 20).red() - 128) < 64;
    return between > 5;
  }
  QColor Centre() { return Window.grabWindow().pixelColor(60, 40); }
};

TEST_F(RectangleItemTest, AGradientHasSmoothCornersWithAndWithoutABorder) {
  QQuickItem* const plate = Place(R"(
      Rectangle { anchors.fill: parent; color: "black" }
      Rectangle {
          id: plate
          property color fill: "red"
          width: 120; height: 80; radius: 20
          gradient: Gradient { GradientStop { color: plate.fill } }
      })");
  EXPECT_TRUE(HasSmoothCorner());
  plate->setProperty("fill", QColor(Qt::blue));
  EXPECT_EQ(Centre(), QColor(Qt::blue));
  plate->setProperty("fill", QColor(Qt::red));
  // The width goes to 1 and back to 0, so that a border that was removed is tested too. The dotted
  // names need QQmlProperty, since setProperty doesn't resolve them.
  for (const int width : {1, 0}) {
    QQmlProperty(plate, "border.color", qmlContext(plate)).write(QColor(Qt::red));
    QQmlProperty(plate, "border.width", qmlContext(plate)).write(width);
    EXPECT_TRUE(HasSmoothCorner()) << width;
    EXPECT_EQ(Centre(), QColor(Qt::red));
  }
}

TEST_F(RectangleItemTest, ASmallDotIsRound) {
  Place(R"(
      Rectangle { anchors.fill: parent; color: "black" }
      Rectangle { width: 11 / 3; height: width; radius: width / 2; color: "red" })");
  const QImage picture = Window.grabWindow();
  // The dot is about 3.67 wide with a radius of 1.83. The middle of pixel (0, 0) is about 1.89
  // from the centre, just outside, while pixel (1, 1) lies wholly inside.
  EXPECT_LT(picture.pixelColor(0, 0).red(), 160);
  EXPECT_EQ(picture.pixelColor(1, 1), QColor(Qt::red));
}

}  // namespace
