/*
 * Checks the three-stage deposit bonus, first as a bare state calculation and then as a window in
 * the running lobby. The window tests either play through real deposits and bets or replace the
 * answer of kDetailPath with their own JSON, then open the window and read the texts it shows. An
 * answer must be set before the window opens, since the texts are read from what it loaded.
 * Closings counts how often the window reported that it was closed.
 */
#include "activities/OfferFixture.h"
#include "activities/three_deposits/ThreeRechargeStage.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"

namespace {

struct ThreeRechargeBonusTest : OfferFixture {
  // Closing first makes a second call in the same test build the window anew with the current
  // data. A failed assertion here leaves only this helper, and the test goes on.
  void Open() {
    Lobby().CloseWnd({"ThreeRechargeBonusWnd"});
    Lobby().OpenThreeRechargeBonusWnd("three-deposits", CountClosing());
    ASSERT_TRUE(Reaches("ThreeRechargeBonusWnd"));
  }
};

// The cases fix which flag wins. CanApply beats Finish, and Finish with progress earns the reward
// even when Expire is set, while Finish without progress cannot be claimed. Expire alone beats
// bets that are enough. With no flag set, the progress decides, and without progress the stage has
// not started.
TEST(ThreeRechargeStageTest, ItsStateFollowsTheFlagsAndTheBets) {
  using enum ThreeRechargeStage::State;
  using Time = ThreeRechargeApplyTimeData;
  const EffectiveProgressData open, enough{.EffectiveEnough = true};
  const std::tuple<std::optional<Time>, std::optional<EffectiveProgressData>, ThreeRechargeStage::State>
      cases[] = {
          {std::nullopt, enough, NotStart},
          {Time{.CanApply = true, .Finish = true}, enough, Apply},
          {Time{.Finish = true, .Expire = true}, open, EarnReward},
          {Time{.Finish = true}, std::nullopt, UnableClaim},
          {Time{.Expire = true}, enough, UnableClaim},
          {Time(), std::nullopt, NotStart},
          {Time(), enough, EarnReward},
          {Time(), open, BetProgress},
      };
  for (const auto& [time, progress, state] : cases)
    EXPECT_EQ((ThreeRechargeStage{.ApplyTime = time, .Progress = progress}.GetState()), state);
}

TEST_F(ThreeRechargeBonusTest, TheCardsFollowDepositsAndBets) {
  LogInAsNewPlayer();
  Deposit(1000);
  Bet(150, 150);
  EXPECT_TRUE(PreferenceData::CheckReddotFlag("three_recharge_second"));
  Open();
  EXPECT_EQ(Texts("StageAmount"), (QStringList{"₹ 200", "+30%", "+50%"}));
  // The bonus of ₹ 200 has to be bet three times over, which makes 600, and 150 of it is done. The
  // later bet of 450 completes it.
  EXPECT_TRUE(Shows("150/600"));
  // Opening the window clears the red dot of the second stage but leaves that of the third.
  EXPECT_FALSE(PreferenceData::CheckReddotFlag("three_recharge_second"));
  EXPECT_TRUE(PreferenceData::CheckReddotFlag("three_recharge_third"));
  EXPECT_EQ(Texts("LimitText").size(), 2);
  SaveAtRest("three-deposits");

  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  Bet(450, 450);
  Open();
  EXPECT_EQ(Texts("ContentText").first(), TextOf("DayFirstRechargeWndBonusTipWithdraw"))
      << "its bets are made";
  EXPECT_EQ(Texts("LimitText").size(), 1);
}

TEST_F(ThreeRechargeBonusTest, TheTermsLieOverTheCards) {
  SiteSettingData::Instance().ThreeRechargeBetDays = 7;
  Open();
  Screen.Finger.Tap(All("TermsBtn").at(0));
  ASSERT_TRUE(Shows("(1) The least deposit, ₹ 500, earns a bonus of ₹ 100."));
  EXPECT_TRUE(Shows("a bonus of ₹ 50 takes ₹ 150"));
  EXPECT_TRUE(Shows("bets within 7 days"));
  SaveAtRest("three-deposits-terms");
  // The count is taken before the event, so the wait ends only after a new detail request has gone
  // out and the traffic has settled. Checking the terms earlier would not show that they outlive
  // the reload.
  const int asked = Sandbox.RequestCount(kDetailPath);
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(
      WaitUntil([&] { return Sandbox.RequestCount(kDetailPath) > asked && Requests.IsQuietFor(100); }));
  EXPECT_TRUE(Screen.Find("OverviewText")) << "he reads them while money moves";
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("OverviewText"); }));
  // The first press of the back button closes just the terms, so no closing is reported yet. The
  // second press leaves the window.
  EXPECT_EQ(Closings, 0);
  Tap("BackButton");
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(ThreeRechargeBonusTest, AStagesButtonLeadsToADepositAndBackToItsPlace) {
  LogInAsNewPlayer();
  Open();
  // Late answers could still change the layout, so the place is measured only when the requests
  // have gone quiet.
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  ScrollTo("ReceiveBtn");
  // The reference is used again after the visit to the deposit window, so this also relies on the
  // bonus window staying alive underneath.
  const ScrollViewItem& page = *ScrollViewItem::Around(Screen.Find("ReceiveBtn"));
  const double place = page.Offset().y();
  // At offset zero, a page that lost its place would look the same as one that kept it.
  ASSERT_GT(place, 0);
  Tap("ReceiveBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("ThreeRechargeBonusWnd"));
  LayOutNow(Screen.Window.contentItem());
  EXPECT_NEAR(page.Offset().y(), place, 1) << "he comes back to where he was";
}

TEST_F(ThreeRechargeBonusTest, EachStageTakesItsLastEntryAndItsOwnWords) {
  // The third stage is sent twice in bonusConfig, and the later entry counts: +20%, not +5%. The
  // words for the first stage must not appear, because that stage has no entry of its own.
  AnswerData(kDetailPath,
             R"({"threeRecharge":{"applyTimes":[{"type":"third","canApply":true,"canApplyTime":99}],
      "bonusConfig":[{"type":"third","bonus":5},{"type":"third","bonus":20,
      "minRecharge":1000,"maxBonus":150}]},
      "extJson":{"i18nData":{"en_US":{"isCustomCondition_first":true,"customCondition_first":"For the first",
      "isCustomCondition_third":true,"customCondition_third":"For the third",
      "isCustomRules_third":true,"customActivityRules_third":"Our rules"}}}})");
  Open();
  EXPECT_EQ(Texts("StageAmount"), QStringList{"+20%"});
  EXPECT_EQ(Texts("ContentText"), QStringList{"For the third"});
  EXPECT_EQ(Texts("LimitText"), QStringList{"Deposit by: -"});
  Tap("TermsBtn");
  EXPECT_TRUE(Shows("Get 120%"));
  // 20% of the least deposit of ₹ 1,000 would be ₹ 200, but maxBonus caps it at ₹ 150.
  EXPECT_TRUE(Shows("₹ 1,000, earns a bonus of ₹ 150."));
  EXPECT_FALSE(Texts("OverviewText").first().contains("(2)")) << "nobody can deposit ₹ 150";
  EXPECT_EQ(Texts("CustomRulesText"), QStringList{"Our rules"});

  Lobby().CloseWnd({"ThreeRechargeBonusWnd"});
  AnswerData(kDetailPath, "{}");
  Lobby().OpenThreeRechargeBonusWnd("three-deposits", CountClosing());
  EXPECT_TRUE(Shows(TextOf("AccountDetailNoDataActivities")));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  // One closing comes from CloseWnd above, the other from the window that closed by itself on
  // empty data.
  EXPECT_EQ(Closings, 2);
}

// Neither entry has a maxBonus. The example still works, as 20% of ₹ 500 is ₹ 100, but no text may
// name a highest bonus.
TEST_F(ThreeRechargeBonusTest, WithoutACapNoMoneyIsPromisedAsTheMost) {
  const auto open = [this](const char* time) {
    AnswerData(kDetailPath, QString(R"({"threeRecharge":{"applyTimes":[%1],"bonusConfig":[
        {"type":"first","bonus":20,"minRecharge":500},{"type":"second","bonus":20,"minRecharge":500}]}})")
                                .arg(time));
    Open();
  };
  open("");
  EXPECT_FALSE(Screen.Find("HeroAmount"));
  open(R"({"type":"first","canApply":true})");
  const QString example = "The least deposit, ₹ 500, earns a bonus of ₹ 100.";
  EXPECT_EQ(Texts("ContentText").first(), example);
  EXPECT_EQ(Texts("MaxBonusText"), QStringList());
  Tap("TermsBtn");
  // With a single sentence the terms carry no "(1)" in front, hence the exact comparison.
  EXPECT_EQ(Texts("OverviewText"), QStringList{example});
}

}  // namespace
