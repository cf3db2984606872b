/*
 * Tests the daily check-in popup: signing today, making up a missed day and opening milestone
 * chests. The fixture logs the player in, SetRules changes the sandbox's conditions, and Open
 * waits until the days are there and the loading sign is gone. Claims go to kReward while the
 * progress is read from kProcess, so a fault on one of them separates a payment from its display.
 * Tests read the result by counting marks, FinishObj for signed days and CheckinObj for an opened
 * milestone, and compare money with the sandbox's ledger.
 */
#include <QTimer>

#include "activities/OfferFixture.h"
#include "activities/sign_in/ReSignOffer.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "engine/OutsideAddress.h"
#include "support/QuickTime.h"

namespace {

// The demonstration player is on day 5, has missed day 3, and has reached the first milestone.
struct PopupSignInTest : OfferFixture {
  static constexpr const char* kProcess = "/activity-api/activitySign/process";
  static constexpr const char* kReward = "/activity-api/activitySign/reward";

  PopupSignInTest() { LogIn(); }

  void Open() {
    Dialogs().ShowPopupSignIn(CountClosing());
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Days") && !UILoading::Current()->IsShow(); }));
  }
  void SetRules(const JsonValue& rules) { Sandbox.Control("PUT", "sign-in", rules); }
  // Hides the fixture's function of the same name and reads the sandbox's ledger, so that it tells
  // what was really booked.
  Decimal Balance() const { return Ledger()["balance"].ToDecimal(); }
  // Waits for the reward's dialog and closes it, because it lies over the popup and would take the
  // next tap.
  void PassReward(const char* key) {
    ASSERT_TRUE(Opens(key));
    Dialogs().GetOpenDialogWnd(key)->FindComponent<ClosableComponent>()->Close();
  }
  // Also waits for the loading sign to go, since a tap made under it wouldn't reach the popup.
  [[nodiscard]] bool Marks(const char* mark, size_t count) {
    return WaitUntil([&] { return All(mark).size() == count && !UILoading::Current()->IsShow(); });
  }
};

}  // namespace

TEST_F(PopupSignInTest, TodayAndAMilestonePayOnce) {
  Open();
  EXPECT_EQ(Texts("CumulateTotalDayText"), QStringList{"3"});
  EXPECT_TRUE(Marks("FinishObj", 3));
  SaveAtRest("sign-in");

  const Decimal before = Balance();
  // The VIP bonus is a percentage on top of the plain reward. Both sides are multiplied by 100
  // below so that nothing has to be divided or rounded: with a bonus of 5, a reward of 28 pays
  // 29.4, and 29.4 × 100 = 105 × 28.
  const Decimal share = 100 + Await(ActivityService::SignProcessAsync())->Data->VIPBonus;
  Tap("CheckInBtn");
  PassReward("PopupActivityBonus");
  EXPECT_TRUE(Marks("FinishObj", 4));
  EXPECT_EQ((Balance() - before) * 100, share * 28);
  EXPECT_FALSE(Screen.Find("SignTodayBtn"));

  std::vector chests = All("MilestoneBtn");
  // Sorted from left to right, so that the first chest is the nearest milestone whatever order the
  // items are found in.
  std::ranges::sort(chests, {}, [](QQuickItem* chest) { return chest->mapToScene({}).x(); });
  ASSERT_EQ(chests.size(), 3);
  const QPointF reached = chests[0]->mapToScene({20, 20}), ahead = chests[2]->mapToScene({20, 20});
  // Holding a chest that isn't reached yet shows its amount, and letting go hides it without a
  // claim.
  Screen.Finger.Press(ahead);
  EXPECT_TRUE(Shows("₹ 120"));
  Screen.Finger.Release(ahead);
  EXPECT_FALSE(Screen.Find("BubbleBox"));
  Screen.Finger.Tap(reached);
  PassReward("PopupActivityBonus");
  EXPECT_TRUE(Marks("CheckinObj", 1));
  // The second tap must change nothing: the total stays at 28 for the day plus 20 for the
  // milestone, and only two claims were sent.
  Screen.Finger.Tap(reached);
  EXPECT_EQ((Balance() - before) * 100, share * 48);
  EXPECT_EQ(Sandbox.RequestCount(kReward), 2);

  Tap("DescriptionBtn");
  EXPECT_TRUE(Shows("Check in once a day."));
  SaveAtRest("sign-in-rules");
  Tap("NotShowButton");
  Tap("CloseButton");
  EXPECT_EQ(Closings, 1);
  EXPECT_FALSE(PreferenceData::IsShowPopupSignInByToDay());
}

TEST_F(PopupSignInTest, WhoWaitsForMidnightCanSignInThen) {
  using namespace std::chrono;
  const QuickTime quick;
  Clock& clock = Clock::Instance();
  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  // ceil<days>(now) - now is the time left until the site's midnight. At 18:00 the clock moves on
  // by 6 hours less 30 seconds, to 23:59:30.
  clock.SetManual(clock.Now() + (ceil<days>(now) - now) - 30s);
  // A manual clock stands still unless it is stepped, so the timer moves it on and lets animations
  // and waits go on.
  QTimer frames;
  frames.callOnTimeout([&] { clock.StepFrame(0.02); });
  frames.start(10);
  LoadLobby();
  Open();
  Tap("CheckInBtn");
  PassReward("PopupActivityBonus");
  ASSERT_TRUE(Marks("FinishObj", 4));
  // What is read once more after the claim must not bring the new day.
  clock.Advance(kBookingMilliseconds);
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(200); }));
  EXPECT_FALSE(Screen.Find("SignTodayBtn"));

  // The sandbox keeps its own day, which has to be moved on separately from the client's clock.
  Sandbox.Control("POST", "day");
  quick.SecondsUntil([&] { return Screen.Find("SignTodayBtn"); });
  EXPECT_TRUE(Screen.Find("SignTodayBtn"));
}

TEST_F(PopupSignInTest, RulesFromAnEditorCanBeReadAndTheirLinksOpen) {
  AnswerData(kProcess, R"({"activityDescription": "<h3>Rules</h3>\n<p><span style=\"color: rgb(0, 0, 0); )"
                       R"(font-size: 9px\">Check in daily.</span></p><a href=\"t.me/aurum\">Ask us</a>"})");
  Open();
  Tap("DescriptionBtn");
  EXPECT_TRUE(Shows("Check in daily."));
  SaveAtRest("sign-in-own-rules");
  QString opened;
  // Catches the address instead of opening a browser. The comma expression stores it and then
  // returns true to report success.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return opened = url.toString(), true; });
  const QQuickItem* const text = Screen.Find("DescriptionText");
  // The link is the last line of the text, so the tap goes 8 pixels above its lower edge.
  Screen.Finger.Tap(text->mapToScene({10, text->height() - 8}));
  // The editor's link has no scheme, and https is put in front of it.
  EXPECT_EQ(opened, "https://t.me/aurum");
  // The launcher holds a reference to the local variable opened, so it must be taken away before
  // the test ends.
  OutsideAddress::SetLauncher({});
}

TEST_F(PopupSignInTest, NothingLiesOverTheAmountThatWasWon) {
  Open();
  // The progress read after the claim takes a second, so it is still under way when the reward
  // appears. The loading sign mustn't cover the amount.
  Sandbox.AddFault(JsonValue::Object({{"path", kProcess}, {"delay", 1000}}));
  Tap("CheckInBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_FALSE(UILoading::Current()->IsShow());
  EXPECT_TRUE(Marks("FinishObj", 4));
}

TEST_F(PopupSignInTest, ADayWhosePaymentIsReadLateIsSignedSoon) {
  // The progress lags half a second behind the payment. Right after the claim the day is therefore
  // still unsigned, and a later refresh of the balance has to bring the fourth mark without the
  // popup being opened again.
  Sandbox.AddFault(JsonValue::Object({{"path", kProcess}, {"late", 500}}));
  Open();
  Tap("CheckInBtn");
  PassReward("PopupActivityBonus");
  ASSERT_TRUE(Marks("FinishObj", 3));
  WaitUntil([] { return false; }, 500);
  Await(RefreshBalance());
  EXPECT_TRUE(Marks("FinishObj", 4));
  EXPECT_FALSE(Screen.Find("SignTodayBtn"));
}

TEST_F(PopupSignInTest, ItMakesWayForTheWalletThatAFrozenRewardWentTo) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  Open();
  Tap("SignTodayBtn");
  ASSERT_TRUE(Opens("PopActivityMultipleAward"));
  Tap("ViewBtn");
  EXPECT_TRUE(Reaches("FreezeBonusWnd"));
  EXPECT_TRUE(Closes("PopupSignIn"));
}

TEST_F(PopupSignInTest, UnmetConditionsLeadToTheDeposit) {
  SetRules(JsonValue::Object({{"needDeposit", 50'000}, {"needBet", 20'000}}));
  UseSmallScreenInPortuguese();
  Open();
  SaveAtRest("sign-in-conditions");
  Tap("SignTodayBtn");
  EXPECT_TRUE(Shows("deposite ₹ 50,000 e aposte ₹ 20,000"));
  EXPECT_TRUE(Screen.Find("DoubleComfirmBtn"));
  Tap("ComfirmBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(Closings, 1);
  // The popup knows that the conditions aren't met and sends no claim.
  EXPECT_EQ(Sandbox.RequestCount(kReward), 0);
}

TEST_F(PopupSignInTest, AMissedDayIsMadeUpOnceItIsEarned) {
  SetRules(JsonValue::Object({{"reSignWay", "PLATFORM_COIN_RESIGN"}, {"reSignAmount", 9'000'000}}));
  Open();
  Tap("ReSignBtn");
  EXPECT_TRUE(Shows("You still need"));
  Tap("ComfirmBtn");
  EXPECT_TRUE(Shows("Your balance isn't enough"));

  // The rules change while the popup is open, and the next tap must go by the new ones. The bet of
  // 10 meets them exactly.
  SetRules(JsonValue::Object({{"reSignWay", "BET_RESIGN"}, {"reSignAmount", 10}}));
  Bet(10, 10);
  Tap("ReSignBtn");
  EXPECT_TRUE(Shows("Bets of ₹ 10 make up this day."));
  Tap("ComfirmBtn");
  PassReward("PopupActivityBonus");
  EXPECT_TRUE(Marks("FinishObj", 4));
  EXPECT_FALSE(Screen.Find("ReSignBtn"));
}

TEST_F(PopupSignInTest, ThePromptActsByTheWayThatItNames) {
  using enum ReSignWayType;
  // Each way gives its target and what is still missing. Both are named in the text, in the order
  // received, but the button acts on the deposit even though bets come first.
  const ReSignOffer both{{false, {{BET_RESIGN, 200, 50}, {DEPOSIT_RESIGN, 100, 40}}}};
  EXPECT_EQ(both.WayToMakeUp(), DEPOSIT_RESIGN);
  EXPECT_EQ(both.GetReSignComfirmBtnName(), "Deposit");
  EXPECT_EQ(both.GetReSignContent(),
            "Bets of ₹ 200 make up this day.\nYou still need ₹ 50.\n\n"
            "Deposits of ₹ 100 make up this day.\nYou still need ₹ 40.");
  // The day can be made up at once, so there is neither an amount to name nor a button text of its
  // own.
  const ReSignOffer free{{true, {{DEPOSIT_RESIGN, 0, 0}}}};
  EXPECT_EQ(free.GetReSignContent(), TextOf("PerformMissedCheckIn"));
  EXPECT_EQ(free.GetReSignComfirmBtnName(), "");

  Open();
  // Here only bets are missing, so the player is led to the lobby's games and not to the deposit.
  AnswerData("/activity-api/activitySign/reSignCheck",
             R"({"reSignInfo":[{"reSignWay":"BET_RESIGN","targetAmount":5,"differenceAmount":5}]})");
  Tap("ReSignBtn");
  Tap("ComfirmBtn");
  EXPECT_TRUE(Closes("PopupSignIn"));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(Lobby().CheckLobbyComponentInstanceDict("DepositWnd"));
}

TEST_F(PopupSignInTest, ACheckWithoutAWayLeadsToTheActivitysOwn) {
  Open();
  // The reply names no way to make the day up, so the one from the activity's own data is used,
  // which is the deposit.
  AnswerData("/activity-api/activitySign/reSignCheck", R"({"isAvailable":false})");
  Tap("ReSignBtn");
  Tap("ComfirmBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(PopupSignInTest, OnlyAPaidDayIsCelebrated) {
  Open();
  // With this rule the sandbox pays nothing while the made-up reply is in its place.
  SetRules(JsonValue::Object({{"needBet", 9'000'000}}));
  // The call succeeds and even names an amount, but a status of false means that nothing was paid.
  AnswerData(kReward, R"({"status":false,"rewardAmount":28})");
  Tap("SignTodayBtn");
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kReward) == 1; }));
  EXPECT_TRUE(Marks("FinishObj", 3));

  Sandbox.ClearFaults();
  SetRules(JsonValue::Object({{"needBet", 0}}));
  Dialogs().ClearAllPopupDialog();
  Open();
  // The sandbox books the reward but its reply is lost. The player is told that it couldn't be
  // confirmed, and the progress read afterwards shows the day as signed.
  Sandbox.AddFault(JsonValue::Object({{"path", kReward}, {"close", true}}));
  Tap("SignTodayBtn");
  EXPECT_TRUE(Shows("We couldn't confirm your reward"));
  EXPECT_TRUE(Marks("FinishObj", 4));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd("PopupActivityBonus"));
}

TEST_F(PopupSignInTest, ALongCycleOpensOnTodayAndNoProgressClosesIt) {
  QStringList days, milestones;
  const QString day = R"({"day":%1,"signStatus":"%2","rewardAmount":%3})";
  for (int number = 1; number <= 29; ++number)
    days << day.arg(number)
                .arg(number < 20 ? "FINISHED_SIGN" : "UN_SIGN")
                .arg(number == 21 ? 0 : number * 1111);
  for (int number = 1; number <= 6; ++number) milestones << day.arg(number * 5).arg("UN_SIGN").arg(9);
  const auto answer = [&] {
    AnswerData(kProcess, QString(R"({"currentDay":20,"currentCumulateSignDay":19,"signDayList":[%1],)"
                                 R"("cumulateSignDayList":[%2]})")
                             .arg(days.join(','), milestones.join(',')));
  };
  PreferenceData::IsShowPopupSignInByToDay(true, true);
  answer();
  Open();
  EXPECT_TRUE(Screen.Find("CheckInBtn"));
  EXPECT_TRUE(Shows("???"));
  // Six milestones are too many for the row of chests, so it isn't shown at all.
  EXPECT_FALSE(Screen.Find("CumulateSignObj"));
  EXPECT_FALSE(Screen.Find("NotShowToggle"));
  EXPECT_TRUE(PreferenceData::IsShowPopupSignInByToDay());
  Tap("CloseButton");

  milestones.removeLast();
  answer();
  Resize({360, 640});
  Open();
  SaveAtRest("sign-in-month");
  Tap("CloseButton");

  // Without any progress there is nothing to show, so the popup closes itself. This is the third
  // closing, after the two taps on the button.
  AnswerData(kProcess, "null");
  Dialogs().ShowPopupSignIn(CountClosing());
  EXPECT_TRUE(WaitUntil([&] { return Closings == 3; }));
}
