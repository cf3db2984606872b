/*
 * Drives small widgets with taps and a stepped clock, and compares what they report, show and
 * animate. Each test makes a stage, builds its widget from a short piece of QML and then acts on
 * it, by input, by calls or by letting time pass.
 */
#include <gmock/gmock.h>

#include "engine/Unasked.h"
#include "engine/scene/ScrollViewItem.h"
#include "support/stage/MotionStage.h"
#include "ui/pictures/RedDotEffectObj.h"
#include "ui/widgets/RedPoint.h"
#include "ui/widgets/SelectTag.h"
#include "ui/widgets/UIProgressBar.h"
#include "ui/widgets/UITabGroupController.h"

using testing::ElementsAre;

namespace {

TEST(TabBarTest, SelectsTheFirstTabAndTellsOfEveryTap) {
  MotionStage stage;
  auto& bar = *stage.Make("TabBar { width: 300 }")->GetComponent<UITabGroupController>();
  std::vector<std::string> told;
  const auto tell = [&](int index, const QString& name) {
    told.push_back(std::to_string(index) + name.toStdString());
  };
  bar.SetData({"Day", "Week", "Month"}, tell);
  stage.Tap("MonthButton");
  stage.Tap("MonthButton");
  // The first entry comes from SetData itself, which selects the first tab; the second tap on
  // Month is told too, though nothing changes.
  EXPECT_THAT(told, ElementsAre("0Day", "2Month", "2Month"));
  EXPECT_FALSE(bar.TabButtons()[0]->IsSelected());
  EXPECT_NE(stage.Find<TextItem>("DayText")->color(), stage.Find<TextItem>("MonthText")->color());
  EXPECT_NEAR(bar.ButtonsRoot->width(), 292, 3);

  bar.SetData({}, tell);
  // Without tabs there is nothing to select, so the callback stays silent.
  EXPECT_EQ(told.size(), 3u);
  EXPECT_TRUE(bar.ButtonsRoot->childItems().isEmpty());
}

TEST(TabBarTest, BringsTheSelectedTabIntoViewAndSurvivesBeingRebuiltByIt) {
  MotionStage stage;
  auto& bar = *stage.Make("TabBar { width: 200 }")->GetComponent<UITabGroupController>();
  // Selecting Friday rebuilds the bar from inside its own callback, so the tapped button is
  // replaced while its tap is still being handled.
  bar.SetData({"Monday", "Tuesday", "Wednesday", "Thursday", "Friday"}, [&](int index, const QString&) {
    if (index == 4) bar.SetData({"Other"}, {});
  });
  bar.HandleTabSelected(*bar.TabButtons()[3]);
  stage.Settle();
  const QQuickItem* const tab = stage.Find("ThursdayButton");
  // Half of the bar's 200 pixels is 100, so the chosen tab stands in the middle.
  EXPECT_NEAR(tab->mapToScene({tab->width() / 2, 0}).x(), 100, 1);
  stage.Finger.Tap({185, 24});
  EXPECT_TRUE(stage.Find("OtherButton"));
}

TEST(RetryButtonTest, TriesByItselfMoreAndMoreSeldomUntilThereIsNoFailureToSee) {
  MotionStage stage;
  auto* const button =
      stage.Make("SceneObject { RetryButton { objectName: \"Retry\" } }")->findChild<ButtonItem*>("Retry");
  int tries = 0;
  // The button is hidden after each click, as a page does while it loads.
  const Subscription loads = button->Clicked.Subscribe([&] {
    ++tries;
    // The first three clicks come from the button itself, the fourth from the player.
    EXPECT_EQ(Unasked::IsNow(), tries < 4) << "the player waits for what he has tapped";
    button->setVisible(false);
  });
  for (const double pause : {5.0, 10.0, 20.0}) {
    const int before = tries;
    stage.Pass(pause - 0.1);
    EXPECT_EQ(tries, before);
    stage.Pass(0.2);
    EXPECT_EQ(tries, before + 1);
    stage.Pass(3);
    // Showing the button again starts the next, doubled wait from zero; the 3 seconds it was
    // hidden don't count.
    button->setVisible(true);
  }
  stage.Tap("Retry");
  EXPECT_EQ(tries, 4);
  stage.Pass(60);
  EXPECT_EQ(tries, 4) << "it has come";
}

TEST(SelectTagTest, ATapSelectsOnceAndTheValueComesBackByItsType) {
  MotionStage stage;
  auto& tag = *stage.Make("SelectTag {}")->GetComponent<SelectTag>();
  EXPECT_EQ(tag.GetData<std::shared_ptr<int>>(), nullptr);
  std::vector<QString> values;
  tag.SetData(
      "Today", [&](SelectTag& tapped) { values.push_back(tapped.GetData<QString>()); }, QString("day"));
  const QColor idle = tag.Text->color();
  stage.Tap("Button");
  stage.Tap("Button");
  // A tap on a tag already selected isn't told again, so one value arrives from two taps.
  EXPECT_THAT(values, ElementsAre("day"));
  EXPECT_TRUE(tag.IsSelected());
  EXPECT_NE(tag.Text->color(), idle);
  // Asking for another type than the stored QString gives that type's empty value, here 0.
  EXPECT_EQ(tag.GetData<int>(), 0);
}

TEST(RedPointTest, BreathesAndRipplesOnlyWhileItCanBeSeen) {
  MotionStage stage;
  SceneObject* const badge = stage.Make("RedPoint {}");
  const auto scale = [dot = stage.Find("RedDot")] { return dot->scale(); };
  const auto moves = [&] {
    const double before = scale();
    Clock::Instance().Advance(300);
    return scale() != before;
  };
  Clock::Instance().Advance(600);
  EXPECT_NEAR(scale(), 1.2, 0.001);
  EXPECT_NEAR(stage.Find("Ripple")->scale(), 0.75 * 2.5, 0.001);
  Clock::Instance().Advance(650);
  EXPECT_NEAR(scale(), 1, 0.01);
  EXPECT_GT(stage.Find("Ripple")->opacity(), 0.9);
  badge->setY(-500);
  // The result is dropped: this call only gives the badge 300 ms to notice that it has moved
  // before the next one measures.
  moves();
  EXPECT_FALSE(moves()) << "scrolled away";
  badge->setY(0);
  moves();
  EXPECT_TRUE(moves());
  badge->SetActive(false);
  EXPECT_FALSE(moves());
}

TEST(RedPointTest, AllDotsShareTheirFewFrames) {
  MotionStage stage;
  std::vector<QQuickItem*> dots;
  for (const int y : {0, 20}) {
    SceneObject* const badge = stage.Make("RedPoint { y: " + QByteArray::number(y) + " }");
    dots.push_back(badge->GetComponent<RedPoint>()->RedDot.Get());
    stage.Pass(0.03);
  }
  dots.push_back(stage.Make("PulsingDot { y: 40 }")->GetComponent<RedDotEffectObj>()->TipRect.Get());
  int frames = 0;
  for (int millisecond = 0; millisecond < 1000; ++millisecond) {
    std::vector<double> before;
    for (const QQuickItem* dot : dots) before.push_back(dot->scale());
    Clock::Instance().StepFrame(0.001);
    // A step counts once however many dots change in it. The dots were made at different moments,
    // so with rhythms of their own they would change in different steps and the count would go
    // above 20, which is one change per 50 ms.
    frames += !std::ranges::equal(dots, before, {}, &QQuickItem::scale);
  }
  EXPECT_EQ(frames, 20);
}

TEST(PulseTest, OutOfSightAMovementComesToRest) {
  // Out of sight, the movement with a pause goes back to phase 0, while the one without a pause
  // doesn't.
  for (const auto& [pause, isAtRest] : {std::pair("3", true), {"0", false}}) {
    MotionStage stage;
    SceneObject* const page =
        stage.Make(QByteArray("SceneObject { width: 9; height: 9; Pulse { objectName: 'Pulse'; pause: ") +
                   pause + " } }");
    const auto phase = [&] { return stage.Find("Pulse")->property("phase").toDouble(); };
    stage.Pass(0.5);
    EXPECT_NEAR(phase(), 0.5, 0.1);
    page->setY(-500);
    stage.Pass(0.4);
    EXPECT_EQ(phase() == 0, isAtRest);
  }
}

TEST(TextProgressBarTest, BothTextsAgreeAndTheFillStaysInTheBar) {
  Stage stage;
  auto& bar = *stage.Make("TextProgressBar { width: 200 }")->GetComponent<UIProgressBar>();
  // NaN needs a case of its own, because every ordered comparison with it is false and a plain
  // clamp can let it through.
  for (const auto& [given, shown] : {std::pair(0.5, 0.5), {1.7, 1}, {-0.2, 0}, {std::nan(""), 0}}) {
    bar.SetData("50%", given);
    EXPECT_EQ(bar.FillAmountImage->property("value").toDouble(), shown);
  }
  EXPECT_EQ(bar.FrontText->Text(), "50%");
  EXPECT_EQ(bar.BackText->Text(), "50%");
}

}  // namespace
