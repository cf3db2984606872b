/*
 * Sends touches, mouse drags and taps into a stage's window and checks which button, page or Qt
 * item answers. TouchScreen builds the touch events and remembers the fingers between them, while
 * the stage's own pointer serves the cases that need only one. The fixture lays out the scene and
 * notes the name of each clicked button in clicked, which the tests compare with the expected
 * order. Positions follow from that layout, so a change to the rows also changes the numbers in
 * the tests.
 */
#include <gtest/gtest.h>
#include <qpa/qwindowsysteminterface.h>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/ScrollViewItem.h"
#include "support/stage/MotionStage.h"

namespace {

// Sends touches as a window system does: each event names all fingers that are down.
class TouchScreen {
 public:
  explicit TouchScreen(QWindow* window) : window_(window) {}

  void Press(int finger, QPointF at) { Send(finger, at, QEventPoint::Pressed); }
  void Move(int finger, QPointF at) { Send(finger, at, QEventPoint::Updated); }
  // Lifts the finger where it last was. The entry is erased only after sending, as the event must
  // still name the lifted finger. The finger has to be down, or at() throws.
  void Release(int finger) {
    Send(finger, down_.at(finger), QEventPoint::Released);
    down_.erase(finger);
  }
  void Tap(int finger, QPointF at) {
    Press(finger, at);
    Release(finger);
  }
  void Cancel() {
    QWindowSystemInterface::handleTouchCancelEvent<Synchronous>(window_, Device());
    // Without this, the next event would name the cancelled fingers as stationary.
    down_.clear();
  }

 private:
  using Synchronous = QWindowSystemInterface::SynchronousDelivery;

  static const QPointingDevice* Device() {
    // Made and registered once, at the first touch, and owned by the application, so that all
    // tests share one device.
    static const auto* const device = [] {
      auto* const made = new QPointingDevice("screen", 7, QInputDevice::DeviceType::TouchScreen,
                                             QPointingDevice::PointerType::Finger,
                                             QInputDevice::Capability::Position, 10, 0, {}, {}, qApp);
      QWindowSystemInterface::registerInputDevice(made);
      return made;
    }();
    return device;
  }

  // Records the finger's place and rebuilds the whole list from down_. With finger 2 down,
  // Press(1, at) sends 1 as pressed and 2 as stationary where it last was. The map sorts by id, so
  // the order in the list doesn't tell which finger came first.
  void Send(int finger, QPointF at, QEventPoint::State state) {
    down_[finger] = at;
    QList<QWindowSystemInterface::TouchPoint> points;
    for (const auto& [id, position] : down_) {
      auto& point = points.emplace_back();
      point.id = id;
      point.state = id == finger ? state : QEventPoint::Stationary;
      point.area = QRectF(window_->mapToGlobal(position) - QPointF(1, 1), QSizeF(2, 2));
    }
    QWindowSystemInterface::handleTouchEvent<Synchronous>(window_, Device(), points);
  }

  QWindow* window_;
  std::map<int, QPointF> down_;
};

class PointerRouterTest : public testing::Test {
 protected:
  // Makes a scrolling page with two rows of 200 in view and more below, and an item of Qt's own beside the
  // page.
  PointerRouterTest() {
    root = stage.Make(R"(SceneObject { anchors.fill: parent
      property int nativeClicks: 0
      ScrollView { objectName: "Page"; width: 390; height: 400
        ButtonItem { objectName: "First"; width: 390; height: 200 }
        ButtonItem { objectName: "Second"; y: 200; width: 390; height: 200 }
        Item { width: 1; height: 3000 } }
      MouseArea { y: 500; width: 390; height: 100; onClicked: ++parent.nativeClicks }
      SceneObject { objectName: "Cover"; anchors.fill: parent; shield: true; visible: false } })");
    page = stage.Find<ScrollViewItem>("Page");
    for (const char* name : {"First", "Second"})
      listening.push_back(Button(name)->Clicked.Subscribe([this, name] { clicked += name; }));
  }
  ButtonItem* Button(const char* name) const { return root->findChild<ButtonItem*>(name); }

  // Declared before screen, which takes its window, and before listening, so that the
  // subscriptions end while the stage still exists.
  MotionStage stage;
  TouchScreen screen{&stage.Window};
  SceneObject* root;
  ScrollViewItem* page;
  std::vector<Subscription> listening;
  QStringList clicked;
};

TEST_F(PointerRouterTest, AFingerTapsOnceAndFlings) {
  screen.Tap(1, {50, 50});
  screen.Tap(1, {50, 550});
  screen.Tap(1, {50, 250});
  EXPECT_EQ(clicked, QStringList({"First", "Second"}));
  EXPECT_EQ(root->property("nativeClicks"), 1);

  screen.Press(1, {50, 390});
  // Six moves lead from 380 to 280 after the press at 390. The way up to the first move doesn't
  // scroll, so the offset is 100 and not 110. The release comes while the finger still moves 20
  // units in 16 ms, so the page runs on.
  for (int y = 380; y >= 280; y -= 20) {
    stage.Pass(0.016);
    screen.Move(1, QPointF(50, y));
  }
  EXPECT_EQ(page->Offset().y(), 100);
  screen.Release(1);
  stage.Settle();
  EXPECT_GT(page->Offset().y(), 400);
  EXPECT_EQ(clicked.size(), 2);
}

TEST_F(PointerRouterTest, TheFingerThatCameFirstPlaysUntilItLifts) {
  screen.Press(2, {50, 390});
  screen.Move(2, {50, 380});
  // Finger 1 comes second, but stands first in the events that name both. The page follows finger
  // 2 from 380 to 360, and the 30 units of finger 1 add nothing.
  screen.Press(1, {300, 50});
  screen.Move(2, {50, 360});
  screen.Move(1, {300, 20});
  EXPECT_EQ(page->Offset().y(), 20);
  screen.Release(2);
  EXPECT_FALSE(page->IsDragging());
  // The finger that is left doesn't inherit the drag, so its 80 units downwards leave the offset
  // at 20.
  screen.Move(1, {300, 100});
  EXPECT_EQ(page->Offset().y(), 20);

  // A finger that is left lying on the screen doesn't keep another one from tapping.
  screen.Tap(3, {50, 250});
  screen.Release(1);
  EXPECT_EQ(clicked, QStringList({"Second"}));
}

TEST_F(PointerRouterTest, AGestureThatIsTakenAwayLetsGoOfWhatItHeld) {
  screen.Press(1, {50, 50});
  EXPECT_TRUE(Button("First")->IsPressed());
  screen.Cancel();
  EXPECT_FALSE(Button("First")->IsPressed());

  // The mouse's button was released where the window didn't hear of it.
  stage.Grab({50, 390}, {0, -1});
  const Task<> lifted = PointerRouter::UntilLifted();
  EXPECT_FALSE(lifted.IsDone());
  Clock::Instance().Advance(5000);
  EXPECT_TRUE(lifted.IsDone()) << "fresh figures would never come";
  const QPointF at(50, 100);
  // A move with no button held tells that the drag is over. It lies 290 above the place of the
  // grab, so a page that still followed the pointer would scroll far.
  QMouseEvent hover(QEvent::MouseMove, at, at, Qt::NoButton, Qt::NoButton, Qt::NoModifier);
  QCoreApplication::sendEvent(&stage.Window, &hover);
  EXPECT_FALSE(page->IsDragging());
  EXPECT_EQ(page->Offset().y(), 0);
  EXPECT_TRUE(clicked.isEmpty());
}

TEST_F(PointerRouterTest, ASwipeAcrossARowIsNoTapButAWobbleIs) {
  stage.Drag({20, 50}, {200, 0});
  EXPECT_TRUE(clicked.isEmpty());
  stage.Drag({20, 50}, {5, 0});
  EXPECT_EQ(clicked, QStringList({"First"}));
}

TEST_F(PointerRouterTest, ADragThatBeginsAskewStillScrolls) {
  stage.Grab({50, 390}, {1, 0});
  stage.Pull({0, -200});
  EXPECT_EQ(page->Offset().y(), 180);
}

TEST_F(PointerRouterTest, AButtonThatMovesUnderTheFingerIsStillTheOneTapped) {
  stage.Finger.Press({50, 210});
  // The press at 210 lies on the second row, which begins at 200. Now that row begins at 230 and
  // the first one reaches down to there, so the release lies on the first. The button that was
  // pressed gets the click all the same.
  Button("Second")->setY(230);
  Button("First")->setHeight(230);
  stage.Finger.Release({52, 210});
  EXPECT_EQ(clicked, QStringList({"Second"}));
}

TEST_F(PointerRouterTest, AButtonThatIsOutOfReachWhenTheFingerLiftsIsNotClicked) {
  const std::tuple<QObject*, const char*, bool> changes[] = {
      {Button("First"), "visible", false},
      {page, "enabled", false},
      {root->findChild<QObject*>("Cover"), "visible", true}};
  // Each change comes between press and release: the button is hidden, its page is disabled, or a
  // shield covers it. It is undone afterwards, as the next case has to be able to press the same
  // button.
  for (const auto& [item, property, value] : changes) {
    stage.Finger.Press({50, 50});
    item->setProperty(property, value);
    stage.Finger.Release({50, 50});
    item->setProperty(property, !value);
    EXPECT_FALSE(Button("First")->IsPressed());
  }
  EXPECT_EQ(clicked, QStringList());
}

TEST_F(PointerRouterTest, NoTapIsCalmRightAfterOneThatTheButtonsDidNotSee) {
  root->setProperty("waitsForPause", true);
  // The web engine opens a window of its own for a page's drop-down list.
  QQuickWindow list;
  list.show();
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"in another window", [&] { Pointer(&list).TapAfter(300, {}); }},
      {"that closes",
       [&] {
         FingerTime::Pass(300);
         list.hide();
       }},
      {"by a second finger",
       [&] {
         screen.Press(1, {50, 550});
         FingerTime::Pass(300);
         screen.Tap(2, {300, 550});
         screen.Release(1);
       }},
  };
  // Each case begins with a tap on Qt's own MouseArea, and 300 ms later something else happens.
  // Measured from that first tap, the next one would come after 799 ms and count. It is refused
  // because only 499 ms have passed since the later event, while a full 500 ms are enough. The
  // order matters, as the second case hides the window that the first one taps.
  for (const auto& [name, tap] : cases) {
    stage.Finger.Tap({50, 550});
    tap();
    stage.Finger.TapAfter(499, {50, 50});
    EXPECT_EQ(clicked, QStringList()) << name;
    stage.Finger.TapAfter(500, {50, 50});
    EXPECT_EQ(std::exchange(clicked, {}), QStringList({"First"})) << name;
  }
}

}  // namespace
