/*
 * Plays a finger on a floating button that can be carried about, and on a button that must be
 * held. The first fixture places the back gesture and the button once for each test, and Carry
 * leaves the finger down so that a test decides how the touch ends. The second fixture writes the
 * events of a hold into Notes, so that a whole press can be compared as one line of text. Both let
 * time pass by hand, which makes glides and waits exact.
 */
#include "support/fixtures/WidgetFixture.h"
#include "ui/SwipeBackGesture.h"
#include "ui/floating/UIButtonDraggable.h"
#include "ui/floating/UIButtonLongPress.h"

namespace {

struct FloatingButtonTest : WidgetFixture {
  void Carry(QPointF to) {
    Finger.Press(MiddleOf(Object));
    // This first step is far enough to turn the press into a drag, wherever the finger goes next.
    Finger.Move({200, 20});
    Finger.Move(to);
  }

  SwipeBackGesture* Gesture = Place<SwipeBackGesture>(R"(SceneObject { component: "SwipeBackGesture" })");
  UIButtonDraggable& Button =
      Place<UIButtonDraggable>("FloatingButton { x: parent ? parent.width - 290 : 0; y: 300 }")
          ->SetClick(Note("click"));
  // One test destroys the page with the button on it, and a QPointer becomes null then instead of
  // dangling.
  QPointer<SceneObject> Object = Button.Object();
};

TEST_F(FloatingButtonTest, ClicksUnlessTheFingerWentFurtherThanSixteenPixels) {
  Finger.Tap(Object);
  EXPECT_FALSE(WantsFrames());
  EXPECT_EQ(Object->position(), QPointF(100, 300));
  // The finger returns to its start, so it is the furthest distance that counts. The tap above
  // noted one click, 16 pixels add the second, and 17 add none, which is why both rounds expect
  // two.
  for (const double way : {16, 17}) {
    const QPointF start = MiddleOf(Object);
    Finger.Press(start);
    Finger.Move(start + QPointF(0, way));
    Finger.Move(start);
    Finger.Release(start);
    Settle();
    EXPECT_EQ(Notes.size(), 2);
  }
}

TEST_F(FloatingButtonTest, ParksAtTheNearerSideOrHalfOutsideAndStaysOnTheScreen) {
  // The button is 68 wide and held by its middle. A finger at 195 is in the left half of 390, and
  // at 196 in the right, where 390 - 68 = 322. At 20 the button would begin at -14, outside the
  // screen, so it parks half outside at -34. Heights are kept between 0 and 844 - 68 = 776.
  const std::pair<QPointF, QPointF> cases[] = {
      {{195, 400}, {0, 366}}, {{196, 400}, {322, 366}},  {{20, 400}, {-34, 366}},
      {{370, -50}, {356, 0}}, {{900, 2000}, {356, 776}},
  };
  for (const auto& [finger, place] : cases) {
    Button.SetLocation(*Page);
    Carry(finger);
    Finger.Release(finger);
    Pass(0.301);
    EXPECT_EQ(Object->position(), place);
    EXPECT_FALSE(WantsFrames());
  }
  Window.contentItem()->setSize({360, 640});
  // A button that is half outside stays so on the smaller screen: 360 - 34 = 326.
  EXPECT_EQ(Object->position(), QPointF(326, 572));
  EXPECT_TRUE(Notes.isEmpty());
}

TEST_F(FloatingButtonTest, SoonTucksItselfIntoTheEdgeUnlessItIsHeld) {
  Carry({300, 400});
  // Held for seven seconds, the button stays under the finger. The wait of about six seconds
  // starts when it is let go.
  Pass(7);
  EXPECT_EQ(Object->x(), 266);
  Finger.Release({300, 400});
  Pass(5.9);
  EXPECT_EQ(Object->x(), 322);
  Pass(0.5);
  EXPECT_EQ(Object->x(), 356);
  EXPECT_FALSE(WantsFrames());
}

TEST_F(FloatingButtonTest, StaysInReachWhenTheScreenShrinksBeforeItWasEverCarried) {
  Button.SetLocation(*Place("Item { x: 322; y: 760 }"));
  const QQuickItem* const inCorner =
      Place("FloatingButton { x: parent ? parent.width - 68 : 0; y: parent ? parent.height - 68 : 0 }");
  Window.contentItem()->setSize({300, 640});
  EXPECT_EQ(Object->position(), QPointF(266, 572));
  Window.contentItem()->setSize({800, 1000});
  // The smaller screen must not have broken the bindings of this button, or it would not follow
  // the corner to 800 - 68 and 1000 - 68.
  EXPECT_EQ(inCorner->position(), QPointF(732, 932));
}

TEST_F(FloatingButtonTest, HiddenOrDestroyedWhilePressedItReleasesTheBackGesture) {
  Finger.Press(MiddleOf(Object));
  EXPECT_TRUE(Gesture->IsOpenUIBtnDrag);
  Page->SetActive(false);
  EXPECT_FALSE(Gesture->IsOpenUIBtnDrag);
  Page->SetActive(true);
  Finger.Release(MiddleOf(Object));

  Carry({150, 500});
  Page->SetActive(false);
  EXPECT_FALSE(Gesture->IsOpenUIBtnDrag);
  EXPECT_FALSE(WantsFrames());
  Finger.Move({300, 100});
  Finger.Release({300, 100});
  Page->SetActive(true);
  // Hiding the page ends the drag at once, without a glide. The button is parked at the left, and
  // the later moves of the finger no longer reach it.
  EXPECT_EQ(Object->position(), QPointF(0, 466));

  Carry({150, 500});
  EXPECT_TRUE(Gesture->IsOpenUIBtnDrag);
  Page->Destroy();
  EXPECT_FALSE(Gesture->IsOpenUIBtnDrag);
  Finger.Move({300, 100});
  Finger.Release({300, 100});
  EXPECT_TRUE(Notes.isEmpty());
}

struct LongPressTest : WidgetFixture {
  void Listen(const QByteArray& qml) {
    Place(qml);
    Button = Find<UIButtonLongPress>("Hold");
    Subscriptions = {
        Button->_onTimingStrat.Subscribe(Note("start")),
        Button->_onLongPress.Subscribe(Note("long")),
        Button->_onTimingEnd.Subscribe([this](double held) { Notes << QString::number(held, 'f', 1); }),
        Button->_onCancelLongPress.Subscribe(Note("cancel")),
        Button->_onTiming.Subscribe([this](double way) { Progress = way; }),
    };
  }

  UIButtonLongPress* Button = nullptr;
  double Progress = 0;
  std::vector<Subscription> Subscriptions;
};

TEST_F(LongPressTest, ActsAfterItsTimeUnlessThePressEndsFirst) {
  Listen(R"(HoldButton { objectName: "Hold"; width: 200 })");
  // A hold takes one second, so 0.5 and 0.7 together complete it if nothing interrupts. Moving
  // within the button is allowed. Hiding the page has to be the last case, because the loop makes
  // the button interactable again but does not show the page.
  const std::pair<std::function<void()>, QString> cases[] = {
      {[&] { Finger.Move({60, 20}); }, "start long 1.0 cancel"},
      {[&] { Finger.Release({20, 20}); }, "start 0.5 cancel"},
      {[&] { Finger.Move({20, 200}); }, "start 0.5 cancel"},
      {[&] { Button->stopTiming(); }, "start 0.5 cancel"},
      {[&] { Button->SetInteractable(false); }, "start 0.5 cancel"},
      {[&] { Page->SetActive(false); }, "start 0.5 cancel"},
  };
  for (const auto& [halfWay, story] : cases) {
    Notes.clear();
    Button->SetInteractable(true);
    Finger.Press({20, 20});
    Pass(0.5);
    EXPECT_NEAR(Progress, 0.5, 0.001);
    halfWay();
    Pass(0.7);
    EXPECT_FALSE(WantsFrames());
    // For the case that has already lifted the finger, this second release must add nothing to the
    // story.
    Finger.Release({20, 20});
    EXPECT_EQ(Notes.join(' '), story);
  }
}

TEST_F(LongPressTest, LeavesADragToTheListAroundIt) {
  Listen(R"(ScrollView { anchors.fill: parent
      Item { width: 390; height: 3000; HoldButton { objectName: "Hold"; y: 300; width: 200 } } })");
  Drag({20, 340}, {0, -20});
  Settle();
  // The list takes over the drag and scrolls by the full 20 pixels, so the hold ends before any
  // time has been counted.
  EXPECT_EQ(Button->mapToScene({}).y(), 280);
  EXPECT_EQ(Notes.join(' '), "start 0.0 cancel");
}

}  // namespace
