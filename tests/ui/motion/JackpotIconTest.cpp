/*
 * Checks the number that a jackpot icon draws and the way its reels show it. The first test calls
 * the static generator alone; the second loads the real banner, lets the reels run on the manual
 * clock and compares them with the number drawn last. It then counts the icon's later moves while
 * the banner is visible and while it is hidden.
 */
#include <gtest/gtest.h>

#include "support/stage/MotionStage.h"
#include "ui/motion/Jackpot_indexIcon.h"

namespace {

TEST(JackpotIconTest, ItsNumberHasThreeDigitsWithinTheLimits) {
  for (const auto& [mix, max, least, most] :
       {std::tuple(0, 6, '0', '6'), {5, 20, '5', '9'}, {8, 3, '3', '3'}, {-4, 0, '0', '0'}}) {
    for (int i = 0; i < 50; ++i) {
      const int number = Jackpot_indexIcon::GenerateThreeDigitNumber(mix, max);
      const QString& text = Jackpot_indexIcon::LastGeneratedNumber;
      // The text keeps leading zeros that the number loses: "007" belongs to 7.
      ASSERT_EQ(text.size(), 3);
      EXPECT_EQ(text.toInt(), number);
      for (const QChar digit : text) EXPECT_TRUE(digit >= least && digit <= most) << text.toStdString();
    }
  }
}

TEST(JackpotIconTest, ItRollsToItsNumberAndMovesNowAndThenWhileItIsSeen) {
  MotionStage stage;
  QQuickItem* const scene = stage.Load("assets/templates/vip/jackpot/pool/JackpotBanner.qml");
  auto* const icon = scene->findChild<Jackpot_indexIcon*>();
  ASSERT_TRUE(icon);
  int moves = 0;
  QObject::connect(icon, &Jackpot_indexIcon::run, [&] { ++moves; });
  scene->setProperty("offered", true);
  icon->playAni();
  stage.Pass(4);
  QString shown;
  for (const JackpotNnmber* reel : icon->JackpotNnmbers) shown += QString::number(reel->Place());
  EXPECT_EQ(shown, Jackpot_indexIcon::LastGeneratedNumber);
  EXPECT_FALSE(Clock::Instance().WantsFrames() && !scene->isVisible());

  icon->playRandomAnimation();
  // A thousand seconds, long enough for the random pauses to end at least once.
  Clock::Instance().Advance(1'000'000);
  EXPECT_GT(moves, 0);
  scene->setVisible(false);
  moves = 0;
  Clock::Instance().Advance(1'000'000);
  EXPECT_EQ(moves, 0);
  EXPECT_FALSE(Clock::Instance().WantsFrames());
}

}  // namespace
