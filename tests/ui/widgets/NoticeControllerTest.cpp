/*
 * Runs a strip of moving notices on a stepped clock and checks its words, speed and rest. Two
 * texts follow each other without a gap, and frames are asked for only while there is something to
 * see move.
 */
#include "ui/widgets/NoticeController.h"

#include "support/fixtures/WidgetFixture.h"

namespace {

struct NoticeControllerTest : WidgetFixture {
  TextItem& Text(size_t index) const { return *Bar->MsgTexts.All().at(index); }
  QStringList Words(size_t index) const { return Text(index).Text().simplified().split(' '); }

  NoticeController* Bar = Place<NoticeController>("NoticeBar { width: 350 }");
};

TEST_F(NoticeControllerTest, CleansTheNoticesAndRepeatsThemUntilTheStripIsFull) {
  Bar->SetData({"o\r\nne", "", "two🎉", "🎉"});
  // The break inside a word goes, as do emoji and empty notices. The two that are left then
  // repeat, the later one first.
  EXPECT_EQ(Words(0).mid(0, 3), QStringList({"two", "one", "two"}));
  EXPECT_NE(Words(0).last(), Words(1).first());
  EXPECT_GE(Text(0).width(), Bar->MaskNoticeRect->width());
  EXPECT_FALSE(Find("CloseBtn"));

  // An empty list keeps the notices that were there, unlike a list whose notices all have no
  // width.
  Bar->SetData({});
  EXPECT_EQ(Words(0).first(), "two");
}

TEST_F(NoticeControllerTest, RunsAtItsSpeedAndNeverLeavesAGap) {
  Bar->SetData(
      {"A short one", "A notice that is a good deal longer than the strip through which it has to run"});
  Pass(1);
  EXPECT_NEAR(Text(0).x(), -80, 0.01);
  for (int frame = 0; frame < 3000; ++frame) {
    // Every 500th frame lasts a minute, 4,800 pixels at 80 a second, so the texts must close up
    // even after a long stall.
    Clock::Instance().StepFrame(frame % 500 == 0 ? 60 : 0.03);
    const size_t first = Text(0).x() < Text(1).x() ? 0 : 1;
    ASSERT_LE(Text(first).x(), 0);
    ASSERT_NEAR(Text(first).x() + Text(first).width(), Text(1 - first).x(), 0.01);
    ASSERT_GE(Text(1 - first).x() + Text(1 - first).width(), Bar->MaskNoticeRect->width());
  }
}

TEST_F(NoticeControllerTest, NoticesWithoutWidthLeaveTheStripEmptyAndAtRest) {
  Bar->SetData({"before"});
  Bar->SetData({"", "\n", "🎉", QString(QChar(0x200B))});
  EXPECT_EQ(Text(0).Text(), "");
  EXPECT_FALSE(WantsFrames());
}

TEST_F(NoticeControllerTest, MovesOnlyWhileItCanBeSeen) {
  EXPECT_FALSE(WantsFrames());
  Bar->Object()->setWidth(0);
  Bar->SetData({"news"}, Note("closed"));
  EXPECT_FALSE(WantsFrames());
  Bar->Object()->setWidth(350);
  EXPECT_GE(Text(0).width(), Bar->MaskNoticeRect->width());
  Pass(0.5);
  Page->SetActive(false);
  EXPECT_FALSE(WantsFrames());
  Page->SetActive(true);
  Pass(0.5);
  // Half a second before the pause and half after it make 80 pixels, so the strip goes on from
  // where it stood.
  EXPECT_NEAR(Text(0).x(), -80, 0.01);

  Bar->Object()->setProperty("closable", true);
  Tap("CloseBtn");
  EXPECT_EQ(Notes, QStringList{"closed"});
}

}  // namespace
