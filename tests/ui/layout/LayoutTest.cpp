/*
 * Checks how layout helpers size, stack and place items in a scene built from QML text. A test
 * makes its scene through the fixture, finds items by objectName, changes them through their C++
 * interface and compares the outcome with worked numbers. Time moves on through the stage's Pass
 * and Settle, which is what makes figures in mid-animation predictable.
 */
#include <gtest/gtest.h>

#include "engine/scene/PictureItem.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextItem.h"
#include "support/stage/MotionStage.h"
#include "ui/layout/AutoCanvasSortingOrder.h"
#include "ui/layout/AutoScrollViewContentLayout.h"
#include "ui/layout/CollapsiblePanel.h"
#include "ui/layout/LayoutElementMax.h"
#include "ui/layout/OrderLayerManager.h"
#include "ui/layout/UIMoneBehaviourUtils.h"

namespace {

class LayoutTest : public testing::Test {
 protected:
  // The text becomes the body of a root 390 wide, so it can hold several siblings side by side.
  SceneObject* Make(const QByteArray& qml) { return stage.Make("SceneObject { width: 390; " + qml + " }"); }

  MotionStage stage;
};

TEST_F(LayoutTest, AnElementFollowsItsContentWithinItsBounds) {
  Make(R"(LayoutElementMax { objectName: "Box"; maxHeight: 300; autoMinWidthByParent: true
    Item { objectName: "Content"; width: 50; height: 450 } })");
  auto& box = *stage.Find<LayoutElementMax>("Box");
  // The width comes from the parent's 390 rather than the content's 50, and the height of 450 is
  // cut to the maximum of 300.
  EXPECT_EQ(box.size(), QSizeF(390, 300));
  QSizeF told;
  box.SetOnRectSizeChangedAction([&](QSizeF size) { told = size; });
  // A maximum of -1 means no limit, so the height returns to the content's 450 and the action
  // hears of it at once.
  box.SetMaxHeight(-1);
  EXPECT_EQ(told, QSizeF(390, 450));
  stage.Find("Content")->setHeight(120);
  EXPECT_EQ(box.height(), 120);
  // The action writes to a local variable, while the box lives on in the stage after the test body
  // ends, so the action has to be taken off first.
  box.SetOnRectSizeChangedAction({});
}

TEST_F(LayoutTest, AScrollViewTakesItsContentsSize) {
  struct Case {
    QSizeF Content;
    double MaxHeight;
    QSizeF View;
  };
  // With a MaxHeight of 0 the view's own 800 is the limit, so 900 becomes 800; a MaxHeight of 850
  // takes its place. The width has no such limit and grows from 500 to 700.
  for (const Case& test : {Case{{300, 600}, 0, {300, 600}}, Case{{700, 900}, 0, {700, 800}},
                           Case{{700, 900}, 850, {700, 850}}}) {
    SceneObject* const made = Make(R"(ScrollView { objectName: "View"; width: 500; height: 800
      Item { objectName: "Content"; width: 500; height: 800 }
      AutoScrollViewContentLayout { objectName: "Auto"; enableAuto: true; enableWidth: true
        enableHeight: true } })");
    stage.Window.grabWindow();
    stage.Find<AutoScrollViewContentLayout>("Auto")->MaxHeight = test.MaxHeight;
    stage.Find("Content")->setSize(test.Content);
    stage.Window.grabWindow();
    EXPECT_EQ(stage.Find("View")->size(), test.View);
    // The next round uses the same object names, so this tree has to go first.
    made->Destroy();
  }
}

TEST_F(LayoutTest, APanelFoldsInAQuarterSecondAndIgnoresClicksMeanwhile) {
  Make(R"(CollapsiblePanel { objectName: "Panel"; width: 300
    Item { objectName: "Content"; width: 1; height: 84 } })");
  auto& panel = *stage.Find<CollapsiblePanel>("Panel");
  int clicks = 0;
  panel.SetData([&] { ++clicks; });
  stage.Tap("ToggleButton");
  EXPECT_EQ(stage.Find("ArrowIcon")->rotation(), 180);
  stage.Pass(0.125);
  // The panel is 156 high when open and 56 when folded, so 100 unfold; after 0.125 of 0.25 seconds
  // half of that is open.
  EXPECT_EQ(panel.OpenHeight(), 50);
  // This tap still reaches the click callback, hence two clicks, but does not turn the panel
  // round: it goes on to its full height.
  stage.Tap("ToggleButton");
  stage.Pass(0.126);
  EXPECT_EQ(panel.height(), 156);
  EXPECT_EQ(clicks, 2);

  stage.Find("Content")->setHeight(184);
  LayOutNow(&panel);
  EXPECT_EQ(panel.height(), 256);
  panel.SetExpanded(false);
  stage.Settle();
  EXPECT_EQ(panel.height(), 56);
}

TEST_F(LayoutTest, CanvasesAreLiftedAboveTheOneAroundThem) {
  Make(R"(CanvasObject { sortingOrder: 100
    SceneObject { objectName: "Unit"; component: "AutoCanvasSortingOrder"
      CanvasObject { objectName: "First"; sortingOrder: 2 } CanvasObject { objectName: "Second" } } })");
  auto& unit = *stage.Find<SceneObject>("Unit")->GetComponent<AutoCanvasSortingOrder>();
  auto& first = *stage.Find<CanvasItem>("First");
  auto& second = *stage.Find<CanvasItem>("Second");
  // The 100 of the canvas around it, its own 2 and 1 more make 103. A recalculation starts from
  // the present value, so 101 is added once more and gives 204.
  EXPECT_EQ(first.SortingOrder(), 103);
  unit.RecalculateCanvasSortingOrder();
  EXPECT_EQ(first.SortingOrder(), 204);

  first.SetSortingOrder(3);
  second.SetSortingOrder(-5);
  unit.ResetSortOrder();
  // The lowest order becomes 0 and the distances stay: 3 - (-5) = 8.
  EXPECT_EQ(first.SortingOrder(), 8);
  EXPECT_EQ(second.SortingOrder(), 0);
}

TEST_F(LayoutTest, PopupsAreOrderedByTheirPlaces) {
  Make(R"(SceneObject { objectName: "First" } SceneObject { objectName: "Second" }
    CanvasObject { objectName: "Third" })");
  OrderLayerManager layers;
  layers.SetOrderLayerSorting(stage.Find("First"));
  layers.SetOrderLayerSorting(stage.Find("Third"));
  // An order is 10 plus 4 for each sibling that stands before the popup, here 10 + 2 * 4.
  EXPECT_EQ(stage.Find<CanvasItem>("Third")->SortingOrder(), 18);
  stage.Find<SceneObject>("First")->Destroy();
  // With the first one gone, the second stands at place 0 and the third at place 1. The third is
  // not handed in again, so this call has to renumber it too, from 18 to 14.
  layers.SetOrderLayerSorting(stage.Find("Second"));
  EXPECT_EQ(stage.Find("Second")->z(), 10);
  EXPECT_EQ(stage.Find("Third")->z(), 14);
}

TEST_F(LayoutTest, APictureIsFittedToAWidthAlsoWhenItComesLate) {
  // The image is twice as wide as high, so the exact heights are 2.5 and 3.5; both go to the even
  // neighbour, 2 and 4. Width 5 has its image before the scaling is asked for, width 7 gets it
  // afterwards.
  for (const auto& [width, height] : {std::pair(5, 2), {7, 4}}) {
    QQuickItem target;
    target.setWidth(width);
    PictureItem picture;
    const QImage image(200, 100, QImage::Format_RGB32);
    if (width == 5) picture.SetImage(image);
    UIMoneBehaviourUtils::SetImageScaling(target, picture);
    if (width == 7) picture.SetImage(image);
    EXPECT_EQ(picture.size(), QSizeF(width, height));
  }
}

TEST_F(LayoutTest, AnItemFollowsATextAndAnElementGrowsByItsLines) {
  Make(R"(Label { objectName: "Text"; x: 10; y: 20; width: 200; wrapMode: Text.Wrap }
    Label { objectName: "LastLine"; text: "end" }
    Item { objectName: "Follower"; x: 1; y: 1 } LayoutElementMax { objectName: "Box"; minHeight: 40 })");
  auto& text = *stage.Find<TextItem>("Text");
  QQuickItem& follower = *stage.Find("Follower");
  // A label holding just the last line gives its size, so the test needs no numbers that depend on
  // a font.
  const QSizeF line = stage.Find("LastLine")->size();
  UIMoneBehaviourUtils::UIFollowText(text, follower);
  EXPECT_EQ(follower.position(), QPointF(1, 1));

  text.SetText("a long first line\nsecond\nend");
  UIMoneBehaviourUtils::UIFollowText(text, follower);
  // The follower goes to the right end of the last line, at the middle of its height: two whole
  // lines and half of the third.
  EXPECT_NEAR(follower.x(), 10 + line.width(), 1);
  EXPECT_NEAR(follower.y(), 20 + 2.5 * line.height(), 1);
  text.setHAlign(QQuickText::AlignHCenter);
  UIMoneBehaviourUtils::UIFollowText(text, follower);
  // The middle of the text is at 10 + 200 / 2 = 110, and a centred line reaches half its width
  // beyond that.
  EXPECT_NEAR(follower.x(), 110 + line.width() / 2, 1);

  int lines = 0;
  auto& box = *stage.Find<LayoutElementMax>("Box");
  UIMoneBehaviourUtils::ResizeObjectByTextLines(text, box, 13, [&](int count) { lines = count; });
  EXPECT_EQ(lines, 3);
  // The minimum height of 40 covers the first line, and the two further lines add 13 each.
  EXPECT_EQ(box.height(), 66);
}

TEST_F(LayoutTest, ScrollingToAChildLeavesAnAxisWithoutRangeAlone) {
  Make(R"(ScrollView { objectName: "View"; width: 300; height: 200; horizontal: true; vertical: true
    Item { width: 250; height: 1000; Item { objectName: "Child"; x: 80; y: 400 } } })");
  auto& view = *stage.Find<ScrollViewItem>("View");
  UIMoneBehaviourUtils::ScrollToChild(view, *stage.Find("Child"), 0.3);
  stage.Pass(0.15);
  // Half the time covers 7/8 of the 400, as a cubic ease-out does: 1 - 0.5 * 0.5 * 0.5 = 0.875.
  EXPECT_NEAR(view.Offset().y(), 350, 0.1);
  stage.Settle();
  // Content 250 wide in a view of 300 has no horizontal range, so the child's x of 80 moves
  // nothing.
  EXPECT_EQ(view.Offset(), QPointF(0, 400));
}

}  // namespace
