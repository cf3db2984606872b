/*
 * Steps the launch progress bar through single frames on a manual clock and compares the
 * percentages it shows. A test sets a wait and a range, then Frames() moves the clock and reads
 * the label after each step, so the pace of the climb is checked along with its end. The fixture
 * returns the clock to real time for later tests.
 */
#include "start/LoadingProgressBar.h"

#include <gtest/gtest.h>

#include "data/LobbyGameListData.h"
#include "support/stage/Stage.h"

namespace {

class LoadingProgressBarTest : public testing::Test {
 protected:
  LoadingProgressBarTest() { Clock::Instance().SetManual(UtcTime()); }
  ~LoadingProgressBarTest() override { Clock::Instance().SetReal(); }

  // Lets frames pass and returns the percentage that shows after each.
  std::string Frames(int count) {
    QStringList shown;
    for (int frame = 0; frame < count; ++frame) {
      Clock::Instance().StepFrame();
      shown << bar->PercentageText->Text();
    }
    return shown.join(' ').toStdString();
  }

  Stage stage;
  LoadingProgressBar* bar =
      stage.Load("assets/built_in/LaunchProgress.qml")->GetComponent<LoadingProgressBar>();
};

TEST_F(LoadingProgressBarTest, ClimbsToItsTargetAndThenAsksForNoFrames) {
  // With a wait of 2 the bar moves on every third frame, by 1 at most: from 2 it goes to 2.5 and
  // stops there.
  bar->SetWaitFrame(2);
  bar->SetRange(2.5F, 0);
  EXPECT_EQ(Frames(10), "0% 0% 1% 1% 1% 2% 2% 2% 2.5% 2.5%");
  EXPECT_FALSE(Clock::Instance().WantsFrames());

  bar->SetWaitFrame(0);
  bar->SetRange(99, 75);
  EXPECT_EQ(Frames(8), "75% 77% 77% 79% 79% 80% 80% 81%");
  EXPECT_NEAR(bar->Progress->property("value").toDouble(), 0.81, 1e-6);
}

TEST_F(LoadingProgressBarTest, NeverGoesBack) {
  bar->SetRange(99, 50);
  // Both ends of this range lie below the 50 already shown, so it changes nothing.
  bar->SetRange(44, 25);
  EXPECT_EQ(Frames(2), "50% 50%");
  bar->SetRange(99, -1);
  bar->Pause();
  EXPECT_EQ(Frames(2), "50% 50%");
  EXPECT_FALSE(Clock::Instance().WantsFrames());
}

TEST_F(LoadingProgressBarTest, WritesStateSizeAndName) {
  bar->SetLoadState("Downloading.");
  bar->RefreshLoadStateAndDownloadSize("1KB");
  // An empty size leaves the last one standing.
  bar->RefreshLoadStateAndDownloadSize("");
  EXPECT_EQ(bar->LoadStateText->Text(), "Downloading:1KB");

  LobbyGameListData::Instance().GameName = "Demo";
  bar->SetRemindText();
  EXPECT_EQ(bar->LogoText->Text(), "Demo APP");
  EXPECT_TRUE(bar->RemindText->Text().startsWith("Welcome to Demo APP\n V"));
}

}  // namespace
