/*
 * Tests the loading overlay mostly on a clock that is moved by hand, so that timeouts and wipes
 * end at exact milliseconds. The overlay is put up directly or by a LoadingScope, and goes away by
 * a cancel, a timeout or the end of the last scope that belongs to the showing. In black mode a
 * wipe covers the screen first, and a cancel is complete when the uncovering has played out. While
 * it is up, it keeps presses, swipes and floating buttons away from the page below.
 */
#include "ui/loading/UILoading.h"

#include <gtest/gtest.h>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneManager.h"
#include "support/Wait.h"
#include "support/stage/Screen.h"
#include "support/stage/Stage.h"
#include "ui/SwipeBackGesture.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/loading/LoadingScope.h"

namespace {

constexpr int kCover = ScreenTransition_Wipe::kCoverMilliseconds;
constexpr int kUncover = ScreenTransition_Wipe::kUncoverMilliseconds;

class UILoadingTest : public testing::Test {
 protected:
  UILoadingTest() {
    clock.SetManual(UtcTime());
    // The scene below gives the first test a BackButton to tap and a swipe gesture to ask.
    stage.Make(R"(WindowFrame { title: "Below"; SceneObject { component: "SwipeBackGesture" } })");
    overlay = UILoading::CreateUniversal(SceneManager::RootLayer());
    WaitUntil([&] { return stage.Window.isExposed(); });
  }
  // The clock is shared by the whole process, so tests that run later would otherwise find it
  // standing still.
  ~UILoadingTest() override { clock.SetReal(); }

  Clock& clock = Clock::Instance();
  Stage stage;
  std::shared_ptr<UILoading> overlay;
};

// The scope lives in the coroutine's frame, so it ends when the reply comes and also when co_await
// throws.
Task<> WaitCovered(Task<> reply) {
  const LoadingScope loading;
  co_await reply;
}

}  // namespace

TEST_F(UILoadingTest, KeepsPressesSwipesAndFloatingButtonsAwayWhileShown) {
  int taps = 0;
  const auto clicks = stage.Find<ButtonItem>("BackButton")->Clicked.Subscribe([&] { ++taps; });
  overlay->Show();
  stage.Tap("BackButton");
  EXPECT_EQ(taps, 0);
  EXPECT_TRUE(SwipeBackGesture::Current()->IsOpenUILoading);
  EXPECT_FALSE(FloatingLayer::IsShown());
  stage.Save("loading/spinner");

  overlay->Cancel();
  stage.Tap("BackButton");
  EXPECT_EQ(taps, 1);
  EXPECT_FALSE(SwipeBackGesture::Current()->IsOpenUILoading);
  EXPECT_TRUE(FloatingLayer::IsShown());

  // The buttons are now hidden for a second reason, so the end of the overlay must not bring them
  // back. The reason is released at the end because it would outlast this test.
  FloatingLayer::Hide(FloatingLayer::Reason::Game);
  overlay->Show();
  overlay->Cancel();
  EXPECT_FALSE(FloatingLayer::IsShown());
  FloatingLayer::Release(FloatingLayer::Reason::Game);
}

TEST_F(UILoadingTest, TheFirstTimeOutStandsAndADelayedOneCallsNobody) {
  int timeouts = 0;
  // Adds 1 only if the overlay is already hidden when the callback runs, so the count checks the
  // order as well.
  overlay->OnTimeoutCallback = [&] { timeouts += !overlay->IsShow(); };
  overlay->Show(2);
  // The second call doesn't extend the first. A time of 2 ends after 2970 ms, which is 1485 for
  // each unit, so a time of 10 would have lasted 14850.
  overlay->Show(10);
  clock.Advance(2969);
  EXPECT_TRUE(overlay->IsShow());
  clock.Advance(1);
  EXPECT_EQ(timeouts, 1);

  // A time this small sets no timeout: the overlay is still up after a minute. The delayed cancel
  // then hides it without calling OnTimeoutCallback, so the count stays at 1.
  overlay->Show(0.01);
  clock.Advance(60'000);
  EXPECT_TRUE(overlay->IsShow());
  overlay->DelayCancel(1);
  clock.Advance(1485);
  EXPECT_FALSE(overlay->IsShow());
  EXPECT_EQ(timeouts, 1);

  // The callback may show the overlay again, so the cancel must not hide anything after calling
  // it.
  overlay->Cancel([&] { overlay->Show(); });
  EXPECT_TRUE(overlay->IsShow());
}

TEST_F(UILoadingTest, BlackModeCoversFirstAndRunsEveryCallbackWithoutAFrame) {
  QString told;
  overlay->SetBlackMask(0.5);
  EXPECT_EQ(overlay->BlackMaskImage->opacity(), 0.5);
  overlay->ShowBlackMode();
  EXPECT_EQ(overlay->BlackMaskImage->opacity(), 1);
  EXPECT_EQ(overlay->BlackMaskImage->Image().size(), stage.Window.size());
  // Cancelled while the cover is still closing: the covering plays to its end first, then the
  // picture is dropped and the uncovering begins. The second cancel joins in during that, and both
  // callbacks run in order at its last millisecond, giving "ab".
  overlay->Cancel([&] { told += 'a'; });
  clock.Advance(kCover);
  EXPECT_FALSE(overlay->BlackMaskImage->HasPicture());
  overlay->Cancel([&] { told += 'b'; });
  clock.Advance(kUncover - 1);
  EXPECT_EQ(told, "");
  clock.Advance(1);
  EXPECT_EQ(told, "ab");
  EXPECT_FALSE(overlay->IsShow());
}

TEST_F(UILoadingTest, EveryWipeHidesTheWholeScreenAndPlaysOnceBeforeAnyPlaysAgain) {
  // White all over, so that a spot the wipe fails to cover differs from the window's colour.
  stage.Make(R"(SceneObject { anchors.fill: parent; Rectangle { anchors.fill: parent; color: "white" } })");
  for (int round = 0; round < 2; ++round) {
    // Starts empty in each round, so three different indexes in three shows mean that no wipe was
    // repeated within the round.
    std::set<int> played;
    for (int show = 0; show < 3; ++show) {
      overlay->ShowBlackMode();
      played.insert(overlay->ScreenTransitionAnim->PreviousIndex);
      clock.StepFrame(0.09);
      SaveUnchecked(stage.Window,
                    QString("loading/wipe-%1").arg(overlay->ScreenTransitionAnim->PreviousIndex));
      // Stops one millisecond before the progress dial appears, because the dial would spoil the
      // comparison with a plain picture.
      clock.Advance(409);
      EXPECT_FALSE(stage.Find("ProgressDialAnimator"));
      const QImage covered = stage.Window.grabWindow();
      QImage plain = covered;
      plain.fill(stage.Window.color());
      EXPECT_TRUE(covered == plain);
      clock.Advance(1);
      EXPECT_TRUE(stage.Find("ProgressDialAnimator"));
      overlay->Cancel();
      clock.Advance(kUncover);
    }
    EXPECT_EQ(played.size(), 3U);
  }
  EXPECT_FALSE(clock.WantsFrames());
}

TEST_F(UILoadingTest, BlackModeMayBeginInTheMiddleOfAFrame) {
  clock.SetReal();
  // The subscription ends itself in its first call, so black mode is begun once, from within a
  // frame. The real clock is needed for frames to come by themselves.
  Subscription step = clock.EachFrame([&](double) {
    step.End();
    overlay->ShowBlackMode();
  });
  ASSERT_TRUE(WaitUntil([&] { return overlay->IsShow(); }));
  EXPECT_TRUE(overlay->BlackMaskImage->HasPicture());
  overlay->Cancel();
  EXPECT_TRUE(WaitUntil([&] { return !overlay->IsShow(); }));
}

TEST_F(UILoadingTest, TheLastScopeEndsTheOverlayHoweverItsRoutineEnds) {
  const Completion<> first, second;
  const Task<> failing = WaitCovered(first.GetTask());
  const Task<> succeeding = WaitCovered(second.GetTask());
  // The scope that began last ends first, and the overlay has to stay for the other one, which
  // then ends by an exception.
  second.Set();
  EXPECT_TRUE(overlay->IsShow());
  first.Fail(std::make_exception_ptr(std::runtime_error("no reply")));
  EXPECT_THROW(failing.Result(), std::runtime_error);
  EXPECT_FALSE(overlay->IsShow());
}

TEST_F(UILoadingTest, AScopeEndsOnlyTheShowingThatItBelongsTo) {
  LoadingScope cancelled;
  // Ends the showing that the scope belongs to, so its later End must leave the black mode alone.
  overlay->Cancel();
  auto window = LoadingScope::BlackMode();
  cancelled.End();
  clock.Advance(1000);
  EXPECT_TRUE(overlay->IsShow());

  window.End();
  // Begun while the screen is still being uncovered; the end of that wipe must not take the
  // overlay away from it.
  LoadingScope duringTheWipe;
  clock.Advance(kUncover);
  EXPECT_TRUE(stage.Find("GlobalLoading"));

  const auto skins = UILoading::CreateUniversal(SceneManager::RootLayer());
  EXPECT_EQ(UILoading::Current(), overlay.get());
  // The overlay is destroyed while shown, so it has to give the floating buttons back. The next
  // scope goes to the second overlay, and the end of the old scope must not touch that one.
  overlay->Destroy();
  EXPECT_TRUE(FloatingLayer::IsShown());
  const LoadingScope later;
  duringTheWipe.End();
  EXPECT_TRUE(skins->IsShow());
}
