/*
 * Puts nested scroll views under finger, wheel and code control and checks which view moves, by
 * how much, and whether a button takes the gesture for a click. The fixture builds one page with
 * views and controls inside it, and its click counter is shared by both buttons. Pull distances
 * can be compared directly with offsets, because the small movement that starts a drag is not
 * added to them.
 */
#include <gtest/gtest.h>

#include "engine/scene/ButtonItem.h"
#include "support/stage/MotionStage.h"
#include "ui/lists/ScrollViewEX.h"

namespace {

class ScrollViewTest : public testing::Test {
 protected:
  // Makes a scrolling page, 400 high with content of 2,000: a button, a field, a strip and a box that scrolls
  // by 100.
  ScrollViewTest() {
    // At offset 0 the button lies at 0 to 100, the strip at 100 to 200, the box at 200 to 350, the
    // field at 350 to 400 and the rest below that. The points used by the tests are chosen by
    // these places.
    stage.Make(R"(SceneObject { anchors.fill: parent
      ScrollView { objectName: "Page"; width: 390; height: 400
        Column { objectName: "Column"; width: parent.width
          ButtonItem { objectName: "Button"; width: parent.width; height: 100 }
          ScrollView { objectName: "Strip"; horizontal: true; width: parent.width; height: 100
            Item { width: 1000; height: parent.height } }
          ScrollView { objectName: "Box"; width: parent.width; height: 150; Item { width: 1; height: 250 } }
          TextField { objectName: "Field"; width: parent.width; height: 50 }
          ButtonItem { objectName: "Rest"; width: parent.width; height: 1600 } } } })");
    page = stage.Find<ScrollViewEX>("Page");
    strip = stage.Find<ScrollViewEX>("Strip");
    box = stage.Find<ScrollViewEX>("Box");
    for (const char* name : {"Button", "Rest"})
      listening.push_back(stage.Find<ButtonItem>(name)->Clicked.Subscribe([this] { ++clicks; }));
  }

  MotionStage stage;
  ScrollViewEX* page;
  ScrollViewEX* strip;
  ScrollViewEX* box;
  // Declared after the stage and therefore destroyed before it, so the subscriptions go before the
  // scene that holds the buttons.
  std::vector<Subscription> listening;
  int clicks = 0;
};

TEST_F(ScrollViewTest, ADragMovesTheContentAndCancelsThePress) {
  // The normalized position counts from the far end: 1 is the top and 0 the bottom. An offset of
  // 40 in a range of 1600 thus gives 0.975.
  EXPECT_EQ(page->NormalizedPosition().y(), 1);
  stage.Grab({50, 90}, {0, -1});
  EXPECT_FALSE(stage.Find<ButtonItem>("Button")->IsPressed());
  stage.Pull({0, -40});
  stage.LetGo();
  stage.Settle();
  EXPECT_EQ(page->Offset().y(), 40);
  EXPECT_EQ(stage.Find("Button")->mapToScene({0, 0}).y(), -40);
  EXPECT_DOUBLE_EQ(page->NormalizedPosition().y(), 1 - 40.0 / 1600);
  EXPECT_EQ(clicks, 0);
  // Screen y 20 is content y 60 after the scroll, still on the button, so an ordinary tap works
  // again after the cancelled press.
  stage.Finger.Tap({50, 20});
  EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollViewTest, AFlingRollsOnAndATapStopsItWithoutAClick) {
  std::vector<bool> told;
  const auto telling = page->ScrollingChanged.Subscribe([&](bool scrolling) { told.push_back(scrolling); });
  stage.Fling({50, 90}, {0, -120});
  stage.Pass(0.3);
  const double caught = page->Offset().y();
  EXPECT_GT(caught, 400);
  // The tap lands on rolling content. It has to stop the roll where it is and be used up by that,
  // although there is a button under the finger.
  stage.Finger.Tap({50, 300});
  stage.Settle();
  EXPECT_EQ(page->Offset().y(), caught);
  EXPECT_EQ(clicks, 0);
  // The stop must not be told twice, by the tap and again by the roll that it ended.
  EXPECT_EQ(told, (std::vector{true, false}));
}

TEST_F(ScrollViewTest, TheEndsGiveAndSpringBackUnlessClamped) {
  stage.Grab({50, 20}, {0, 1});
  stage.Pull({0, 200});
  // Beyond the end the content gives way by less than the finger's 200, between 50 and 120 here.
  EXPECT_LT(page->Offset().y(), -50);
  EXPECT_GT(page->Offset().y(), -120);
  EXPECT_GT(page->NormalizedPosition().y(), 1);
  stage.LetGo();
  stage.Settle();
  EXPECT_EQ(page->Offset().y(), 0);

  stage.Fling({50, 90}, {0, -500});
  stage.Settle();
  EXPECT_EQ(page->Offset().y(), 1600);

  // Without elasticity the same kind of pull at the end leaves the offset at exactly 1600.
  page->SetElastic(false);
  stage.Grab({50, 300}, {0, -1});
  stage.Pull({0, -100});
  EXPECT_EQ(page->Offset().y(), 1600);
}

TEST_F(ScrollViewTest, TheDirectionChoosesTheViewAndAnEndHandsTheDragOn) {
  // Both drags begin on the strip. The flat one moves it by 100 sideways and leaves the page
  // alone; the steep one goes to the page, and its small sideways part is dropped.
  stage.Drag({300, 150}, {-100, -20});
  EXPECT_EQ(strip->Offset(), QPointF(100, 0));
  EXPECT_EQ(page->Offset().y(), 0);
  stage.Drag({300, 150}, {-5, -30});
  EXPECT_EQ(strip->Offset().x(), 100);
  EXPECT_EQ(page->Offset().y(), 30);

  stage.Grab({50, 300}, {0, -1});
  // The box takes the first 100 of the pull up to its own end and the page the remainder, so it
  // goes from 30 to about 130.
  stage.Pull({0, -200}, 20);
  stage.LetGo();
  stage.Settle();
  EXPECT_EQ(box->Offset().y(), 100);
  EXPECT_NEAR(page->Offset().y(), 130, 10);
}

TEST_F(ScrollViewTest, AScreenCanLeaveDragsToTheParent) {
  box->IsDisableDragging = true;
  stage.Drag({50, 300}, {0, -20});
  stage.Finger.Wheel({50, 300}, {0, -5});
  box->IsDisableDragging = false;
  box->CustomRouteToParent = [](const PointerEvent&) { return true; };
  stage.Drag({50, 300}, {0, -20});
  EXPECT_EQ(box->Offset().y(), 0);
  // Drag 20, wheel 5 and drag 20 again all went past the box to the page.
  EXPECT_EQ(page->Offset().y(), 45);
}

TEST_F(ScrollViewTest, TheWheelAndDragsWorkOverFieldsAndFinishedViews) {
  stage.Drag({50, 380}, {0, -20});
  EXPECT_EQ(page->Offset().y(), 20);
  stage.Finger.Tap({50, 20});
  // A drag that began on the field scrolls the page by 20 but must not put the cursor into the
  // field; a tap does.
  EXPECT_FALSE(stage.Find("Field")->hasFocus());
  stage.Tap("Field");
  EXPECT_TRUE(stage.Find("Field")->hasFocus());
  stage.Finger.Wheel({50, 360}, {0, -10});
  EXPECT_EQ(page->Offset().y(), 30);
  // The box can use 100 of the 150, and the remaining 50 are dropped. The next turn finds the box
  // at its end and goes to the page as a whole: 30 + 50 = 80.
  stage.Finger.Wheel({50, 250}, {0, -150});
  EXPECT_EQ(box->Offset().y(), 100);
  stage.Finger.Wheel({50, 250}, {0, -50});
  EXPECT_EQ(page->Offset().y(), 80);
}

TEST_F(ScrollViewTest, AGlideAlwaysTellsOfItsEnd) {
  int ends = 0;
  // A target beyond the range is cut to its end, 1600, and the callback still comes once.
  page->ScrollTo({0, 5000}, 0.3, Ease::Out, [&] { ++ends; });
  stage.Pass(0.1);
  EXPECT_EQ(ends, 0);
  stage.Settle();
  EXPECT_EQ(page->NormalizedPosition().y(), 0);
  EXPECT_EQ(ends, 1);

  page->ScrollTo({0, 0}, 5, Ease::Linear, [&] { ++ends; });
  // A drag takes over from the glide at 1600, and the glide's callback comes although its target
  // was not reached.
  stage.Drag({50, 200}, {0, 20});
  EXPECT_EQ(page->Offset().y(), 1580);
  EXPECT_EQ(ends, 2);

  page->ScrollTo({0, 0}, 5, Ease::Linear, [&] { ++ends; });
  // Hiding the page ends the glide at its target straight away. The clock must then have nothing
  // left to run.
  page->setVisible(false);
  EXPECT_EQ(page->Offset().y(), 0);
  EXPECT_EQ(ends, 3);
  EXPECT_FALSE(Clock::Instance().WantsFrames());
}

TEST_F(ScrollViewTest, ContentThatShrinksTakesThePositionWithIt) {
  page->SetNormalizedPosition({0, 0});
  stage.Find("Rest")->setHeight(100);
  LayOutNow(page);
  // 100 + 100 + 150 + 50 + 100 = 500, which leaves a range of 100; the old offset of 1600 is
  // brought back to that.
  EXPECT_EQ(page->implicitHeight(), 500);
  EXPECT_EQ(page->Offset().y(), 100);
}

}  // namespace
