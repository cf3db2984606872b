/*
 * Follows the two first-deposit offers: the daily bonus, which has a window, and the cashback,
 * which has a window and a popup. The tests walk from an offer to the deposit page, back to the
 * due reward and on to the claim, and compare balances, request counts and closings on the way.
 * Replies are swapped where a refusal, a lost answer or an odd setting is needed. A claim made
 * directly through the service stands for one made on another device.
 */
#include "activities/OfferFixture.h"
#include "data/PreferenceData.h"
#include "engine/OutsideAddress.h"
#include "engine/scene/TextFieldItem.h"

struct FirstRechargeTest : OfferFixture {
  static constexpr const char* kClaimPath = "/activity-api/recharge/cashBackReceive";

  void OpenCashback() {
    Lobby().OpenFirstRechargeCashbackWnd("cashback", CountClosing());
    ASSERT_TRUE(Reaches("FirstRechargeCashbackWnd"));
  }
  void OpenPopup() {
    Dialogs().ShowPopupFirstRechargeCashback(DetailOf("cashback"), CountClosing());
    ASSERT_TRUE(Opens("PopupFirstRechargeCashback"));
  }
};

TEST_F(FirstRechargeTest, TheDailyBonusShowsItsRangesAndSendsAVisitorToTheLogin) {
  Lobby().OpenDayFirstRechargeWnd("day-first-deposit");
  ASSERT_TRUE(Reaches("DayFirstRechargeWnd"));
  for (const char* text : {"+10%", "₹ 300 ~ ₹ 999", "₹ 20,000 or more", "3× turnover"})
    EXPECT_TRUE(Shows(text)) << text;
  SaveAtRest("day-first");
  Tap("DepositBtn");
  EXPECT_TRUE(Opens("PopLoginAndRegister"));
}

TEST_F(FirstRechargeTest, TheDailyBonusLeadsToADepositWithoutAnAmountAlsoAfterTodaysFirst) {
  LogInAsNewPlayer();
  Lobby().OpenDayFirstRechargeWnd("day-first-deposit");
  // The first round sees the offer before any deposit, the second after today's first. Going back
  // from the deposit page must show the daily window again with its new caption and the same
  // button.
  for (const char* caption : {"Get up to", "Tomorrow again, up to"}) {
    ASSERT_TRUE(Reaches("DayFirstRechargeWnd"));
    ASSERT_TRUE(Shows(caption));
    EXPECT_TRUE(Shows("Deposit now"));
    SaveAtRest("day-first-of-a-player");
    Tap("DepositBtn");
    ASSERT_TRUE(Reaches("DepositWnd"));
    // The field may not exist yet, so it is looked up anew on every try. The value 100 is the
    // deposit page's own default, which shows that the offer passed no amount on.
    EXPECT_TRUE(WaitUntil([&] {
      const auto* const field = Screen.Find<TextFieldItem>("MoneyInputField");
      return field && field->Text() == "100";
    })) << "the page's first quick amount";
    Deposit(500);
    Tap("BackButton");
  }
}

TEST_F(FirstRechargeTest, TheDailyConditionsFollowTheSiteAndTheBonus) {
  const QString freezing = "FREEZE_AND_BONUS_AUDIT";
  // Each row gives the site's audit model, the way the bonus is sent, the turnover factor and the
  // first 15 characters of the expected text. That is why some texts end in a space: "The bonus
  // asks " is exactly 15 long. A factor of 0 leaves no conditions under either model.
  const std::tuple<QString, const char*, int, QString> cases[] = {
      {"WITHDRAWAL_AUDIT", "withdraw", 3, "The bonus asks "},
      {"WITHDRAWAL_AUDIT", "withdraw", 0, ""},
      {freezing, "freeze", 3, "The bonus waits"},
      {freezing, "withdraw", 3, "The bonus goes "},
      {freezing, "freeze", 0, ""}};
  for (const auto& [model, way, audit, words] : cases) {
    // The site and the reply are set before the window opens, and the window is closed at the end
    // of each round, so no round shows the values of the last.
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}}));
    AnswerData(
        kDetailPath,
        QString(
            R"({"bonusSendWay":"%1","dayFirstRecharge":{"audit":%2,"bonusConfig":[{"recharge":20,"bonus":2}]}})")
            .arg(way)
            .arg(audit));
    Lobby().OpenDayFirstRechargeWnd("day-first-deposit");
    ASSERT_TRUE(Reaches("DayFirstRechargeWnd"));
    EXPECT_EQ(Texts("ConditionsText").join("").left(15), words);
    // The second text must be present exactly when there are conditions, not merely be blank.
    EXPECT_EQ(Texts("CompletConditionsText").isEmpty(), words.isEmpty());
    Tap("BackButton");
  }
}

TEST_F(FirstRechargeTest, ATierLeadsToItsDepositAndItsCashbackIsPaidOnce) {
  OutsideAddress::SetLauncher([](const QUrl&) { return true; });
  const auto restore = qScopeGuard([] { OutsideAddress::SetLauncher({}); });
  LogInAsNewPlayer();
  OpenCashback();
  EXPECT_TRUE(Shows("Ends in 71:"));
  SaveAtRest("cashback");
  Screen.Finger.Tap(All("ConfirmBtn")[1]);
  ASSERT_TRUE(Reaches("DepositWnd"));
  Tap("SubmitBtn");
  // The order has to exist on the server before it can be paid, so the test waits for it.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.Control("GET", "orders").Items().size() == 1; }));
  Sandbox.Control("POST", "pay-order");
  Dialogs().ClearAllPopupDialog();
  Tap("BackButton");
  ASSERT_TRUE(Shows("Ready to claim"));
  SaveAtRest("cashback-due");
  ASSERT_EQ(All("ConfirmBtn").size(), 1) << "the other tiers can't be had any more";

  // Read after the deposit was paid, so the difference at the end is the cashback of 108 alone.
  const Decimal before = Balance();
  // The button is looked up once and tapped twice in a row. One request and one payment show that
  // the second tap did nothing.
  QQuickItem* const claim = All("ConfirmBtn")[0];
  Screen.Finger.Tap(claim);
  Screen.Finger.Tap(claim);
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_TRUE(Reaches("ActivityWnd"));
  EXPECT_EQ(Balance(), before + 108);
  EXPECT_EQ(Sandbox.RequestCount(kClaimPath), 1);
  EXPECT_EQ(Closings, 1);
}

TEST_F(FirstRechargeTest, ARefusedClaimGivesTwoToastsAndCanBeTriedAgain) {
  LogIn();
  OpenPopup();
  SaveAtRest("cashback-popup");
  Answer(kClaimPath, R"({"code":"500","message":"Not now"})");
  Tap("ClaimButton");
  EXPECT_TRUE(Shows("Not now"));
  EXPECT_TRUE(Shows("couldn't be claimed"));
  // The one dialog left is the cashback popup itself. It stays open for another try, and no bonus
  // popup has joined it.
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);

  Sandbox.ClearFaults();
  Tap("ClaimButton");
  EXPECT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_TRUE(Closes("PopupFirstRechargeCashback"));
  EXPECT_EQ(Closings, 1);
}

TEST_F(FirstRechargeTest, TheWindowOffersNothingOnceTheCashbackWasClaimedElsewhere) {
  LogIn();
  OpenCashback();
  ASSERT_TRUE(Await(ActivityService::GetCashBackReceiveAsync())->IsSuccess());
  Tap("ClaimButton");
  // Once the refused claim shows that nothing is left, the window turns to its empty state but
  // stays open, whereas the popup in the next test closes.
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("NoDataObj"); }));
  EXPECT_FALSE(Screen.Find("Hero") || Screen.Find("ClaimButton"));
  EXPECT_EQ(Closings, 0);
}

TEST_F(FirstRechargeTest, AfterAnUnansweredClaimThatPaidThePopupGoes) {
  LogIn();
  OpenPopup();
  // The claim gets no answer, so the popup can't tell by itself whether it was paid. It says so,
  // and goes once the cashback turns out to be claimed.
  Sandbox.AddFault(JsonValue::Object({{"path", kClaimPath}, {"close", true}}));
  Tap("ClaimButton");
  EXPECT_TRUE(Shows("couldn't confirm"));
  EXPECT_TRUE(Closes("PopupFirstRechargeCashback"));
  EXPECT_EQ(Closings, 1);
}

TEST_F(FirstRechargeTest, ThePopupHidesForTheDayLeadsToTheDepositAndTakesNoOtherKind) {
  LogInAsNewPlayer();
  UseSmallScreenInPortuguese();
  OpenPopup();
  Tap("NotShowButton");
  EXPECT_FALSE(PreferenceData::IsShowToggleByToDay(PreferenceData::IsShowPopupFirstRechargeCashbackKey));
  SaveAtRest("cashback-popup-small");
  Screen.Finger.Tap(All("ConfirmBtn")[0]);
  EXPECT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(Closings, 1);

  // A detail of another kind opens no dialog but must still report a closing, or whoever waits for
  // the popup's end would wait for ever.
  Dialogs().ShowPopupFirstRechargeCashback(DetailOf("day-first-deposit"), CountClosing());
  EXPECT_TRUE(WaitUntil([&] { return Closings == 2; }));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(FirstRechargeTest, TheCountdownNeedsALengthAndGoesWhenItHasRunOut) {
  const QString offer = R"({"firstRechargeCashback":{"bonusConfig":[{"recharge":20,"bonus":2}]},
                            "extJson":{"firstRechargeCashback":{"countdown":%1}}})";
  // A length of 0 shows no countdown. 0.04 minutes are 2.4 seconds, long enough to be seen and to
  // run out within the test. The last round repeats that length and expects none, because the end
  // of the first run is kept when the window is opened again. The order of the rounds matters for
  // this.
  for (const auto& [minutes, counts] : {std::pair{"0", false}, {"0.04", true}, {"0.04", false}}) {
    AnswerData(kDetailPath, offer.arg(minutes));
    OpenCashback();
    EXPECT_EQ(Screen.Find("CountdownText") != nullptr, counts);
    EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("CountdownText"); }));
    Tap("BackButton");
  }
}
