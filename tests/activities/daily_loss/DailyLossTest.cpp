/*
 * Checks the daily loss compensation as a window and as a popup: what it promises, what it pays
 * and how it copes with claims that fail or were made elsewhere. Details come either from the
 * sandbox through DetailOf, where real claims change the balance, or from DetailWith, where a test
 * writes just the members it cares about. OpenWindow counts closings, and OpenPopup also counts in
 * NextSteps how often the sequence of popups was told to go on. Both counters run through the
 * whole test.
 */
#include "activities/OfferFixture.h"
#include "activities/daily_loss/DailyLossOffer.h"
#include "services/activity/ActivityClaims.h"

struct DailyLossTest : OfferFixture {
  static constexpr const char* kPopup = "PopupDailyLossCompensation";

  // The members land inside profitLoss, after a comma, and the two closing braces are added here.
  // They must be at least one bare pair, such as "favorableMax":90.
  static Ref<ActivityDetailData> DetailWith(const QByteArray& members) {
    return Json::Read<ActivityDetailData>(QByteArray(
        R"({"activityId":"comeback","profitLoss":{"bonusConfigType":"profit_loss_first_recharge",)" +
        members + "}}"));
  }
  void OpenWindow(const Ref<ActivityDetailData>& detail) {
    Lobby().OpenDailyLossCompensationWnd(detail, CountClosing());
    ASSERT_TRUE(Reaches("DailyLossCompensationWnd"));
  }
  // Doesn't wait for the popup to open, because a test also hands it a detail with which the
  // sequence moves on by itself.
  void OpenPopup(const Ref<ActivityDetailData>& detail) {
    Dialogs().ShowPopupDailyLossCompensation(detail, [this] { ++NextSteps; }, CountClosing());
  }
  int NextSteps = 0;
};

TEST_F(DailyLossTest, TheFreeBonusAndThatOfADepositArePaidOnce) {
  LogIn();
  // Read before anything is claimed, since the first entries of both lists give the sum that the
  // balance must have grown by at the end.
  const auto bonuses = DetailOf("comeback")->ProfitLossDetailData->EffectiveRechargeBonusResult;
  Deposit(500);
  const Decimal before = Balance();
  OpenWindow(DetailOf("comeback"));
  EXPECT_TRUE(Shows(TextOf("DailyLossCompensationReceive")));
  SaveAtRest("daily-loss");
  for (const char* button : {"ReceiveBtn", "ConfirmBtn"}) {
    TapSlowly(button);
    ASSERT_TRUE(Opens("PopupActivityBonus"));
    Dialogs().ClearAllPopupDialog();
    // The page has to drop the button that paid before the next round starts, or the second tap
    // could meet a page that is still reloading.
    EXPECT_TRUE(WaitUntil([&] { return !Screen.Find(button); }));
  }
  EXPECT_EQ(Balance(), before + bonuses->FreeBonusList[0].Bonus + bonuses->RechargeBonusList[0].Bonus);
  EXPECT_TRUE(Shows(TextOf("DailyLossNothingToClaim")));
}

TEST_F(DailyLossTest, TheSummaryCutsItsRefundAndTheReminderFollowsTheRows) {
  // 10% of 123.45 is 12.345. The refund is cut to 12.34, where rounding up would promise 12.35.
  OpenWindow(DetailWith(R"("nowDayEffective":123.45,"maxRatio":10,"effectiveRechargeBonusResult":{})"));
  EXPECT_EQ(Texts("MaxRefundText"), QStringList{"+₹ 12.34"});
  EXPECT_TRUE(Shows("up to 10% of it"));
  EXPECT_FALSE(Screen.Find("TimeText"));
  Tap("BackButton");

  // The day's win is no promise of money.
  OpenWindow(DetailWith(R"("nowDayEffective":-123.45,"maxRatio":10,"effectiveRechargeBonusResult":{})"));
  // Builds the expected text from whole hundredths with the same formatter as money elsewhere. For
  // the win, -12.345 is cut towards zero to -1234 hundredths, and the plus sign still stands in
  // front of the negative amount.
  const auto hundredths = [](int amount) { return Money::Text(Decimal(amount) / 100); };
  EXPECT_EQ(Texts("TodayLossText"), QStringList{hundredths(-12345)});
  EXPECT_EQ(Texts("MaxRefundText"), QStringList{'+' + hundredths(-1234)});
  SaveAtRest("daily-loss-win");
  Tap("BackButton");

  // Each case adds a row's state that outranks the one before: an empty row gives the general
  // promise, a deposit in process replaces it, and a bonus ready to claim wins over both.
  const std::pair<QByteArray, const char*> cases[] = {
      {"{}", "get up to ₹ 90 back"},
      {R"({},{"depositProcessing":true})", "being processed"},
      {R"({"receiveBonus":true},{"depositProcessing":true})", "Claim it now"}};
  for (const auto& [rows, words] : cases) {
    OpenWindow(DetailWith(R"("favorableMax":90,"effectiveRechargeBonusResult":{"rechargeBonusList":[)" +
                          rows + "]}"));
    EXPECT_TRUE(Shows(words)) << words;
    EXPECT_TRUE(Screen.Find("TimeText"));
    Tap("BackButton");
  }
}

TEST_F(DailyLossTest, AfterAReloadTheMainButtonLeadsToTheNewDepositAlone) {
  // The first row is claimable and in process at once, the second asks for a deposit. The amount
  // of the second row is what the main button must pass on.
  const auto offerOf = [](const QByteArray& amount) {
    return DetailWith(R"("effectiveRechargeBonusResult":{"rechargeBonusList":[
        {"receiveBonus":true,"depositProcessing":true,"bonus":5},{"rechargeAmount":)" +
                      amount + "}]}");
  };
  OpenWindow(offerOf("500"));
  auto* const offer = Screen.Find<SceneObject>("Offer")->GetComponent<DailyLossOffer>();
  std::vector<Decimal> deposits;
  // Records the amounts in place of opening the deposit page, so the test sees every call the
  // button makes.
  offer->OpenDeposit = [&](Decimal amount) { deposits.push_back(amount); };
  offer->SetData(*offerOf("1000")->ProfitLossDetailData);
  Tap("DepositButton");
  // Exactly one entry is expected. A handler left over from the first data would add 500 to the
  // list or call twice.
  EXPECT_EQ(deposits, std::vector<Decimal>{1000});
}

TEST_F(DailyLossTest, APaidClaimIsCelebratedAlsoWhenTheReloadFails) {
  LogIn();
  OpenWindow(DetailOf("comeback"));
  // The request succeeds with code 200, yet the bonus wasn't received, so this must end like a
  // refusal.
  Answer("/activity-api/effective/receive", R"({"code":"200","data":{"receiveStatus":false}})");
  Tap("ReceiveBtn");
  EXPECT_TRUE(Shows(TextOf("FirstRechargeCashbackFail")));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  ASSERT_TRUE(WaitUntil([] { return !UILoading::Current()->IsShow(); }));

  // Now the claim gets through and just the reload of the detail fails. The player still sees the
  // bonus, the page offers a reload instead of the spent button, and the window stays open.
  Answer(kDetailPath, R"({"code":"500","message":"Gone"})");
  Tap("ReceiveBtn");
  EXPECT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("ReloadButton") && !Screen.Find("ReceiveBtn"); }));
  EXPECT_EQ(Closings, 0);
}

TEST_F(DailyLossTest, WhatWasClaimedElsewhereIsNoLongerOffered) {
  LogIn();
  const auto detail = DetailOf("comeback");
  OpenWindow(detail);
  const auto& free = detail->ProfitLossDetailData->EffectiveRechargeBonusResult->FreeBonusList;
  // Claims the bonus through the service behind the window's back. Its button is now out of date
  // and must go after the refused tap.
  ASSERT_TRUE(Await(ActivityService::ReceiveBonus(free[0].ActivityResultRecordId))->IsSuccess());
  Tap("ReceiveBtn");
  EXPECT_TRUE(Shows(TextOf("FirstRechargeCashbackFail")));
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("ReceiveBtn"); }));
}

TEST_F(DailyLossTest, ThePopupLetsTheSequenceGoOnUnlessItLeavesForADeposit) {
  LogIn();
  OpenPopup(DetailWith(R"("effectiveRechargeBonusResult":{"freeBonusList":[{"receiveBonus":true}]})"));
  // With this bare row both callbacks run without a tap, so the sequence isn't held up.
  EXPECT_TRUE(WaitUntil([&] { return NextSteps == 1 && Closings == 1; }));

  OpenPopup(DetailOf("comeback"));
  ASSERT_TRUE(Opens(kPopup));
  SaveAtRest("daily-loss-popup");
  TapSlowly("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/activity/receiveBonus"), 1);
  Tap("CloseButton");
  ASSERT_TRUE(WaitUntil([&] { return !Screen.Find("ReceiveBtn"); }));
  Tap("ConfirmBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
  EXPECT_TRUE(Closes(kPopup));
  // Leaving for a deposit closes the popup but mustn't start the next one over the deposit page.
  // Closings therefore rises to 2 while NextSteps stays at 1.
  EXPECT_EQ(NextSteps, 1);
  EXPECT_EQ(Closings, 2);
}
