/*
 * Tests the count-down and the label that shows it, on a clock that moves only when a test
 * advances it. End times are mostly given in the site's time, which depends on the zone held by
 * the LobbyGameListData singleton. Ticks and end actions are collected in Notes, so their number
 * and order can be compared.
 */
#include "data/LobbyGameListData.h"
#include "support/fixtures/WidgetFixture.h"
#include "ui/text/CountdownText.h"

using namespace std::chrono_literals;

namespace {

struct CountDownTest : WidgetFixture {
  CountDownTest() { UseZone("GMT+08:00"); }
  // The singleton outlives the test, so the zone must not stay behind for the next one.
  ~CountDownTest() override { LobbyGameListData::Instance().SiteData = nullptr; }

  static void UseZone(const QString& zone) {
    LobbyGameListData::Instance().SiteData = PublicConfig{.TimeZone = zone};
  }
  static SiteTime In(std::chrono::milliseconds time) {
    return LobbyGameListData::Instance().ChangeTimeZoneToDateTime(Clock::Instance().Now() + time);
  }
  static void Wait(std::chrono::milliseconds time) { Clock::Instance().Advance(time.count()); }

  CountdownText* Label = Place<CountdownText>("CountdownTag {}");
};

TEST_F(CountDownTest, TicksOnceASecondWithoutFramesAndEndsOnceOnTime) {
  CountDown count;
  // What is left is rounded up: 2.5 s shows as 3, and 0 comes only with the end itself.
  count.Start(In(2500ms), [&](auto left) { Notes << QString::number(left.count()); }, Note("end"));
  Wait(2499ms);
  EXPECT_EQ(Notes, QStringList({"3", "2", "1"}));
  EXPECT_FALSE(WantsFrames());
  Wait(1ms);
  EXPECT_EQ(Notes, QStringList({"3", "2", "1", "0", "end"}));
  Wait(1h);
  EXPECT_EQ(Notes.size(), 5);
}

TEST_F(CountDownTest, CountsWholeHoursAndFollowsTheSitesClock) {
  Label->Start(In(30h));
  EXPECT_EQ(Label->Text(), "30:00:00");
  // The site's clock falls back by 2:30 h while the end time stays, so 30:00:00 becomes 32:30:00,
  // less the second waited.
  UseZone("GMT+05:30");
  Wait(1s);
  EXPECT_EQ(Label->Text(), "32:29:59");

  // A count-down to a moment shows the same in every time zone.
  Label->Start(Clock::Instance().Now() + 100h);
  UseZone("GMT-03:00");
  Wait(1s);
  EXPECT_EQ(Label->Text(), "99:59:59");

  Clock::Instance().SetManual(Clock::Instance().Now(), -3h);
  Label->Start(LocalTime::Now() + 5h);
  EXPECT_EQ(Label->Text(), "05:00:00") << "on the device's clock";
}

TEST_F(CountDownTest, IsRightAfterTheProgramStoodStill) {
  CountDown count;
  count.Start(In(3h), [&](auto left) {
    Notes << CountDown::Format(left);
    // Two hours pass inside the second tick. The third shows 3 h - 1 s - 2 h - 1 s = 00:59:58, so
    // the time left is taken from the clock and not counted down by ticks.
    if (Notes.size() == 2) Wait(2h);  // during its tick the count-down has no timer pending
  });
  Wait(1s);
  Wait(2h + 1s);
  EXPECT_EQ(Notes.mid(0, 3), QStringList({"03:00:00", "02:59:59", "00:59:58"}));
}

TEST_F(CountDownTest, RestsWhileHiddenAndCatchesUp) {
  Label->Start(In(1min), Note("end"));
  Page->SetActive(false);
  Wait(20s);
  EXPECT_EQ(Label->Text(), "00:01:00");
  Page->SetActive(true);
  EXPECT_EQ(Label->Text(), "00:00:40");

  Page->SetActive(false);
  Wait(1h);
  Page->SetActive(true);
  Wait(0s);
  EXPECT_EQ(Label->Text(), "00:00:00");
  EXPECT_EQ(Notes, QStringList{"end"});
}

TEST_F(CountDownTest, ActionsOfPassedReplacedAndDestroyedCountsNeverRun) {
  // An end that is not in the future shows zero but runs no action, even for the smallest time the
  // type can hold.
  for (const SiteTime passed : {In(0s), In(-1h), SiteTime::min()}) {
    Label->Start(passed, Note("passed"));
    EXPECT_EQ(Label->Text(), "00:00:00");
  }
  Label->Start(In(1s), Note("replaced"));
  Label->Start(In(2s), [this] { Label->Start(In(5s), Note("destroyed")); });
  Wait(3s);
  EXPECT_EQ(Label->Text(), "00:00:04");
  Page->Destroy();
  Wait(1min);
  EXPECT_EQ(Notes, QStringList());
}

}  // namespace
