/*
 * Checks the common frame of an activity window through a minimal subclass that only draws the
 * activity's id and supplies a description. The frame loads the detail, hands it to Draw, offers a
 * reload when loading fails, and links to other activities. Tests open the window through the
 * lobby and steer its replies with sandbox faults.
 */
#include "kit/activity/ActivityPageWnd.h"

#include "support/fixtures/PlayFixture.h"

namespace {

class SampleActivityWnd : public ActivityPageWnd {
  Part<TextItem> ownText_{this, "OwnText"};

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    co_return ownText_->SetText("Drawn: " + detail->ActivityId);
  }
  QString DescriptionOf(const ActivityDetailData&) const override {
    return "Deposit once, and a share of it comes back to you.";
  }
};
// The sample's QML template names the class as a component, so it has to be registered before the
// window can be built.
REGISTER_COMPONENT(SampleActivityWnd);

struct ActivityPageWndTest : PlayFixture {
  void Open(const QString& activityId) {
    Screen.Assets.AddTemplate("Sample", "tests/kit/activity/SampleActivityWnd.qml");
    Lobby().ShowWnd<SampleActivityWnd>({"Sample"}, [this] { ++closings; }, activityId);
  }
  // Counts closings over the whole test, so a second window raises the same number.
  int closings = 0;
};

}  // namespace

TEST_F(ActivityPageWndTest, ShowsTheActivityAndItsStripLeadsToTheNext) {
  LogIn();
  Open("cashback");
  ASSERT_TRUE(Reaches("Sample"));
  EXPECT_TRUE(Shows("Drawn: cashback"));
  EXPECT_TRUE(
      WaitUntil([&] { return Screen.Find<PictureSlot>("Cover")->GetStatus() == PictureSlot::Shown; }));
  Save("kit/activity-window");

  ScrollTo("ActivityMenu");
  const QQuickItem* const strip = Screen.Find("ActivityMenu");
  // Aims 60 from the right end at half height, to hit an entry other than the activity being
  // shown.
  Screen.Finger.Tap(strip->mapToScene({strip->width() - 60, strip->height() / 2}));
  ASSERT_TRUE(WaitUntil([&] { return closings == 1 && !Lobby().LastOpenActivityId.isEmpty(); }));
  EXPECT_NE(Lobby().LastOpenActivityId, "cashback");
}

TEST_F(ActivityPageWndTest, AFailedLoadOffersAnotherTryAndNoIdGoesBack) {
  // The body isn't JSON, so the detail can't be read.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/detail"}, {"body", "broken"}}));
  Open("cashback");
  ASSERT_TRUE(Reaches("Sample"));
  Save("kit/activity-failed");
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  EXPECT_TRUE(Shows("Drawn: cashback"));
  Tap("BackButton");

  // Without an id the window closes by itself. That is the second closing, after the tap on the
  // back button.
  Open({});
  EXPECT_TRUE(WaitUntil([&] { return closings == 2; }));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(ActivityPageWndTest, ThePlayerBeforeLeavesNoFiguresBehind) {
  LogIn();
  Open("cashback");
  ASSERT_TRUE(Shows("Drawn: cashback"));
  // Set before the logout, so the reload that the logout causes is bound to fail. A successful one
  // would draw the same text again and hide figures left over from the player before.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activity/detail"}, {"body", "broken"}}));
  LogOut();
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("ReloadButton") != nullptr; }));
  EXPECT_FALSE(Screen.Find("OwnText"));
}
