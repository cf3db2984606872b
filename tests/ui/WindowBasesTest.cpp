/*
 * Checks how a window places its canvases in the drawing order and how swipes are turned into
 * steps back. The gesture keeps an entry for each window that has registered one, and a long left
 * swipe calls the newest; with no window open, swipes open or close the side menu. The callbacks
 * append words to a string that Swipe returns and empties, so the words of one swipe don't mix
 * with those of the next.
 */
#include <gtest/gtest.h>

#include "engine/scene/TextFieldItem.h"
#include "support/Wait.h"
#include "support/stage/Stage.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/BasePopup.h"
#include "ui/SwipeBackGesture.h"

namespace {

class PlainWnd : public BaseCanvasWnd {};
REGISTER_COMPONENT(PlainWnd);

struct FormPopup : BasePopup {
  using BasePopup::BindClose;
};
REGISTER_COMPONENT(FormPopup);

struct SwipeBackGestureTest : testing::Test {
  SwipeBackGestureTest() {
    swipe.OpenLobbySidebar = [this] { told += "open "; };
    swipe.CloseLobbySidebar = [this] { told += "close "; };
    // Open raises this count and nothing lowers it, so even after a Destroy the gesture is told of
    // the same number of windows.
    swipe.OpenWindows = [this] { return windows; };
  }
  // The default start lies below the list, which is 100 high, so the list takes no part unless a
  // test starts on it.
  std::string Swipe(QPointF by, QPointF from = {195, 500}) {
    stage.Finger.Press(from);
    stage.Finger.Release(from + by);
    return std::exchange(told, {});
  }
  std::shared_ptr<PlainWnd> Open(const std::string& name) {
    const auto window = stage.Make(R"(SceneObject { component: "PlainWnd" })")->FindComponent<PlainWnd>();
    swipe.PushSwipeRightToLeft(*window, [this, name] { told += name; });
    ++windows;
    return window;
  }

  Stage stage;
  SwipeBackGesture& swipe = *stage
                                 .Make(R"(SceneObject {
    component: "SwipeBackGesture"
    ScrollView { horizontal: true; width: 390; height: 100 }
  })")
                                 ->GetComponent<SwipeBackGesture>();
  const QPointF left{-150, 0}, right{150, 0}, onTheList{195, 50};
  std::string told;
  int windows = 0;
};

}  // namespace

TEST(BaseCanvasWndTest, OneCanvasTakesTheOrderAndSeveralAddIt) {
  Stage stage;
  auto* const single = stage.Make(
      R"(CanvasObject { component: "PlainWnd"; sortingOrder: 5; CanvasObject { visible: false } })");
  // A lone canvas takes the layer itself in place of its 5; the hidden nested one doesn't count.
  single->GetComponent<PlainWnd>()->SetLayer(600);
  EXPECT_EQ(single->z(), 600);

  auto* const pair =
      stage.Make(R"(CanvasObject { component: "PlainWnd"; CanvasObject { sortingOrder: 10 } })")
          ->GetComponent<PlainWnd>();
  pair->SetLayer(600);
  // With several canvases each call adds its layer to the order they have: 0 + 600 + 650 = 1250
  // and 10 + 600 + 650 = 1260, so their distance of 10 stays.
  pair->SetLayer(650);
  EXPECT_EQ(pair->CanvasList[0]->SortingOrder(), 1250);
  EXPECT_EQ(pair->CanvasList[1]->SortingOrder(), 1260);
}

TEST_F(SwipeBackGestureTest, WithoutAWindowALongFlatSwipeMovesTheSideMenu) {
  EXPECT_EQ(Swipe({108, 0}), "");
  // The way must be longer than 108 and flat enough: 109 by 72 is a ratio of about 1.51 and
  // counts, 109 by 73 is about 1.49 and doesn't.
  EXPECT_EQ(Swipe({109, 72}), "open ");
  EXPECT_EQ(Swipe({109, 73}), "");
  EXPECT_EQ(Swipe(left), "close ");
  EXPECT_EQ(Swipe(right, onTheList), "");
  EXPECT_EQ(Swipe(left, onTheList), "close ");
}

TEST_F(SwipeBackGestureTest, EachEntryBelongsToItsWindow) {
  const auto a = Open("a"), b = Open("b"), c = Open("c"), d = Open("d");
  // An empty handler doesn't replace the entry that d already has, as the left swipe further down
  // shows.
  swipe.PushSwipeRightToLeft(*d, nullptr);
  EXPECT_EQ(Swipe(right), "");
  EXPECT_EQ(Swipe(left, onTheList), "");
  swipe.PopSwipeRightToLeft(*b);
  EXPECT_EQ(Swipe(left), "d");
  d->Destroy();
  EXPECT_EQ(Swipe(left), "c");
  swipe.PopSwipeRightToLeft(*c);
  // The second removal finds no entry of c and must not take another window's. The entry of b went
  // earlier, so a is next.
  swipe.PopSwipeRightToLeft(*c);
  EXPECT_EQ(Swipe(left), "a");
}

TEST_F(SwipeBackGestureTest, ASwipeThatBeginsOnWhatIsDraggedIsNotTheWindows) {
  const auto window = Open("back");
  for (const char* content : {
           "TextField { anchors.fill: parent }",
           "TextField { anchors.fill: parent; ClearButton {} }",
           "TouchArea { anchors.fill: parent }",
           "WebPage { anchors.fill: parent; MouseArea { anchors.fill: parent } }",
           "PopupFrame { component: 'FormPopup' }",
       }) {
    SceneObject* const page = stage.Make("SceneObject { anchors.fill: parent; " + QByteArray(content) + "}");
    EXPECT_EQ(Swipe(left), "") << content;
    page->Destroy();
    EXPECT_EQ(Swipe(left), "back") << content;
  }
}

TEST_F(SwipeBackGestureTest, WhatEndsTheTypingLeavesTheFormOpen) {
  ASSERT_TRUE(WaitUntil([&] { return stage.Window.isActive(); }));
  const auto window = Open("back");
  stage.Make("SceneObject { anchors.fill: parent; TextField { objectName: 'Field' } }");
  stage.Tap("Field");
  EXPECT_EQ(Swipe(left), "");
  EXPECT_FALSE(stage.Find<TextFieldItem>("Field")->IsEditing());
  EXPECT_EQ(Swipe(left), "back");

  const auto popup = stage.Make("PopupFrame { component: 'FormPopup'; TextField { objectName: 'Name' } }")
                         ->FindComponent<FormPopup>();
  popup->BindClose([this] { told += "closed"; });
  stage.Window.grabWindow();
  stage.Tap("Name");
  // The first tap outside only ends the typing; it takes a second one to close the popup.
  stage.Finger.Tap(QPointF(4, 4));
  EXPECT_EQ(told, "");
  stage.Finger.Tap(QPointF(4, 4));
  EXPECT_EQ(told, "closed");
}

TEST_F(SwipeBackGestureTest, ASwipeThatBeginsOrEndsBlockedDoesNothing) {
  bool popup = false;
  swipe.OpenPopups = [&] { return popup; };
  for (bool* block : {&popup, &swipe.IsOpenUILoading, &swipe.IsOpenUIBtnDrag}) {
    // The order matters: the second round ends with the flag off, so the next flag is tried alone.
    // A swipe that wasn't blocked would add its word to told, which isn't emptied in this loop,
    // and the last check would find it.
    for (const bool beginsBlocked : {false, true}) {
      *block = beginsBlocked;
      stage.Finger.Press({20, 500});
      *block = !beginsBlocked;
      stage.Finger.Release({300, 500});
    }
  }
  EXPECT_EQ(Swipe(right), "open ");
}
