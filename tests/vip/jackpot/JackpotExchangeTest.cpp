/*
 * Follows an exchange of jackpot coins for money from the offer, through the running task, to the
 * announcement of its end. The page learns of a task from two sources, the schedule request and
 * the websocket push, and the fixture can set either, so tests let them agree, differ or come
 * late. Coins on the server show whether an exchange was really made when its reply is lost.
 * Request counts are taken just before the step under test, because the page also asks by itself.
 */
#include "data/Balance.h"
#include "support/QuickTime.h"
#include "vip/jackpot/JackpotScreens.h"

namespace {

struct JackpotExchange : JackpotScreens {
  // Logs in, so use it once at the start of a test. It leaves the popup open with the amount typed
  // and not yet sent; faults that would disturb the opening belong after it.
  void Offer(const QString& coins) {
    LogIn();
    Open();
    ScrollAndTap("RedeemOfferButton");
    ASSERT_TRUE(Opens(DialogManager::PopupJackpotExchangeAssetsName));
    Type("MoneyInputField", coins);
  }
  void GiveUp() {
    ScrollAndTap("GiveUpButton");
    Tap("ComfirmBtn");
  }
  // Every earlier fault is cleared first, including those on other paths, so the new status
  // replaces the old answer. "finish" gives {"siteAmount":77.5,"status":"finish"}.
  void Schedule(const QString& status) {
    Sandbox.ClearFaults();
    Answer(ApiPaths::ScheduleJackpotExchange, R"({"siteAmount":77.5,"status":")" + status + "\"}");
  }
  // Carries the same 77.5 as Schedule, but under "amount", and leaves the schedule's answer as it
  // was.
  static void Push(const QString& status) {
    Lobby().PlayWebSocketEvent("jackpot_exchange_status", R"({"amount":77.5,"status":")" + status + "\"}");
  }
  // Watches for the full 400 after loading has ended, since a popup may follow the last reply. It
  // also returns false if loading doesn't end.
  static bool NothingPopsUp() {
    return WaitUntil([] { return !UILoading::Current()->IsShow(); }) &&
           !WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 400);
  }
};

TEST_F(JackpotExchange, ThePreviewIsWhatTheTaskHolds) {
  Offer("0.5");
  // The base rate is 0.5, so 0.5 coins give 0.25. An offer of 500 reaches the tier with 5% more:
  // 500 × 0.5 × 1.05 = 262.5.
  EXPECT_EQ(Reads("ExchangeAmount"), "₹ 0.25");
  Type("MoneyInputField", "9999");
  // The field cuts an amount down to the 1250 coins the player has.
  EXPECT_EQ(Screen.Find<TextFieldItem>("MoneyInputField")->Text(), "1250");
  Type("MoneyInputField", "500");
  EXPECT_EQ(Reads("ExchangeAmount"), "₹ 262.5");
  Save("vip/jackpot-exchange-popup");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(DialogManager::PopupJackpotExchangeAssetsName));
  EXPECT_EQ(Reads("MoneyText"), "₹ 262.5");
  EXPECT_EQ(Reads("PlayerMoneyText"), "750 Aurum Coins");
  EXPECT_FALSE(Screen.Find("RedeemOffer"));

  // The server answers but declines, so the task stays and GiveUp can be repeated once the fault
  // is cleared.
  Answer(ApiPaths::GiveUpJackpotExchange, "false");
  GiveUp();
  ASSERT_TRUE(Shows(TextOf("JackpotGiveUpFailed")));
  Sandbox.ClearFaults();
  GiveUp();
  EXPECT_TRUE(Appears("RedeemOffer"));
}

TEST_F(JackpotExchange, AnExchangeThatWasNotMadeKeepsThePopup) {
  // An empty pool makes the server turn the exchange down, so the popup stays and the 1250 coins
  // are untouched.
  Sandbox.Control("PUT", "jackpot-exchange", JsonValue::Object({{"pool", 0}}));
  Offer("10");
  Tap("SubmitButton");
  EXPECT_TRUE(Shows(TextOf("JackpotExchangeNotMade")));
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd(DialogManager::PopupJackpotExchangeAssetsName));
  EXPECT_EQ(Coins(), Decimal(1250));
}

TEST_F(JackpotExchange, OnceItIsMadeASilentServerHoldsNobodyUp) {
  Offer("10");
  // Set after Offer, because opening the page needs this request as well. From here on just the
  // reload after the exchange is held up.
  Break(ApiPaths::ActivityInfoUrl, "delay", 30'000);
  const QuickTime time;
  Screen.Finger.Tap(Screen.Find("SubmitButton"));
  // The popup and the loading sign must be gone long before the delayed reply could arrive; the
  // 1240 coins below prove that the exchange itself went through.
  EXPECT_LT(time.SecondsUntil([] {
    return !Dialogs().CheckOpenDialogWnd(DialogManager::PopupJackpotExchangeAssetsName) &&
           !UILoading::Current()->IsShow();
  }),
            12);
  EXPECT_EQ(Coins(), Decimal(1240));
}

TEST_F(JackpotExchange, AfterItsWeekItIsRefusedOnceAndThePageHasTheNextOffer) {
  Offer("10");
  // The period runs out while the popup is open, so the amount is sent for an offer that no longer
  // holds.
  Sandbox.Control("POST", "day", JsonValue::Object({{"days", 7}}));
  const int offers = Sandbox.RequestCount(ApiPaths::GetJackpotExchangeInfo);
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("This period has ended"));
  ASSERT_TRUE(IsAsked(ApiPaths::GetJackpotExchangeInfo, offers + 1));
  EXPECT_EQ(Screen.Find<TextFieldItem>("MoneyInputField")->Text(), "10");
  // The page fetches the next offer but doesn't send the amount again by itself; the player has to
  // reopen the popup and decide.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ApplyJackpotExchange), 1);
  EXPECT_EQ(Coins(), Decimal(1250));

  Tap("CloseButton");
  ScrollAndTap("RedeemOfferButton");
  Type("MoneyInputField", "10");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(DialogManager::PopupJackpotExchangeAssetsName));
  EXPECT_EQ(Coins(), Decimal(1240));
}

TEST_F(JackpotExchange, ATaskThatIsRecordedLateIsWaitedFor) {
  Offer("10");
  // The exchange is made, but the schedule knows no task yet. The page must show neither the old
  // offer nor an endless loading sign.
  Answer(ApiPaths::ScheduleJackpotExchange, "null");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(DialogManager::PopupJackpotExchangeAssetsName));
  EXPECT_FALSE(Screen.Find("RedeemOffer"));
  EXPECT_FALSE(UILoading::Current()->IsShow());
  // Reopening the window shows that the expected task is remembered beyond the page that made it.
  Lobby().CloseJackpotWnd();
  Open();
  EXPECT_TRUE(Appears("TaskProgress"));
  ScrollTo("JackpotTaskProgressWnd");
  Save("vip/jackpot-task-to-come");
  // The page repeats this request by itself, so its failure takes nothing from the screen.
  Answer(ApiPaths::ScheduleJackpotExchange, "<html>");
  EXPECT_FALSE(WaitUntil([&] { return !Screen.Find("TaskProgress"); }, 2500));
  Sandbox.ClearFaults();
  EXPECT_TRUE(Reads("MoneyText", "₹ 5"));
}

TEST_F(JackpotExchange, AfterALostReplyTheCoinsTellWhetherItWasMade) {
  Offer("500");
  Answer(ApiPaths::ApplyJackpotExchange, "<html>");
  // The empty pool stops the exchange and the unreadable reply hides that. The coins are
  // unchanged, so the outcome is told as unknown and the 500 stays in the field.
  Sandbox.Control("PUT", "jackpot-exchange", JsonValue::Object({{"pool", 0}}));
  Tap("SubmitButton");
  EXPECT_TRUE(Shows(TextOf("JackpotOutcomeUnknown")));
  EXPECT_EQ(Screen.Find<TextFieldItem>("MoneyInputField")->Text(), "500");

  Sandbox.ClearFaults();
  Sandbox.Control("PUT", "jackpot-exchange", JsonValue::Object({{"pool", 1'000'000}}));
  // Now the server makes the exchange and only the reply is lost. The coins have dropped from 1250
  // to 750, which is proof enough to close the popup.
  Break(ApiPaths::ApplyJackpotExchange, "close");
  Tap("SubmitButton");
  ASSERT_TRUE(Closes(DialogManager::PopupJackpotExchangeAssetsName));
  EXPECT_EQ(Reads("PlayerMoneyText"), "750 Aurum Coins");
  // Two taps, two requests: a lost reply must not make the client send an exchange again.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ApplyJackpotExchange), 2);

  Dialogs().ClearAllPopupDialog();
  Break(ApiPaths::GiveUpJackpotExchange, "close");
  GiveUp();
  EXPECT_TRUE(Shows(TextOf("JackpotOutcomeUnknown")) && Appears("RedeemOffer"));
}

TEST_F(JackpotExchange, NothingIsOfferedWhileATaskMayBeRunning) {
  LogIn();
  // A cut-off reply leaves it open whether a task is running, so the page offers a reload in place
  // of a second exchange.
  Break(ApiPaths::ScheduleJackpotExchange, "body", "{");
  Open();
  EXPECT_TRUE(Appears("ReloadButton"));
  EXPECT_FALSE(Screen.Find("RedeemOffer"));
  Sandbox.ClearFaults();
  ScrollAndTap("ReloadButton");
  EXPECT_TRUE(Appears("RedeemOffer"));
}

TEST_F(JackpotExchange, TheTaskTellsItsProgressExactly) {
  LogIn();
  // The page is closed and opened again, as it reads the new answer on loading. The members are
  // spliced in behind the fixed ones, so they must be given without braces.
  const auto reload = [&](const QString& members) {
    Sandbox.ClearFaults();
    Answer(ApiPaths::ScheduleJackpotExchange, R"({"status":"inProgress","siteAmount":50,)" + members + '}');
    Lobby().CloseJackpotWnd();
    Open();
  };
  reload(R"("currentAmount":29,"targetAmount":100,"remainingHours":5,"bonusSendWay":"freeze")");
  // 29 of 100 is a telling pair: in binary floating point 0.29 × 100 falls just below 29 and would
  // be cut to 28.
  EXPECT_EQ(Reads("BackText"), "29%");
  EXPECT_EQ(Reads("TaskTimeText"), TextOf("TaskProgressWndHours", {{"Hours", 5}}));
  EXPECT_TRUE(Screen.Find("Group3"));
  ScrollTo("JackpotTaskProgressWnd");
  Save("vip/jackpot-task");

  reload(R"("currentAmount":29,"targetAmount":0,"remainingDays":2,"bonusSendWay":"withdraw")");
  // A target of zero must not lead to a division; it reads as no progress.
  EXPECT_EQ(Reads("BackText"), "0%");
  EXPECT_EQ(Reads("TaskTimeText"), TextOf("TaskProgressWndDay", {{"Day", 2}}));
  EXPECT_FALSE(Screen.Find("Group3"));
}

TEST_F(JackpotExchange, AnEndIsAnnouncedOnceAlsoWhenTheServerKeepsTellingIt) {
  LogIn();
  const std::tuple<const char*, QString, const char*> ends[] = {
      {"receivedNotify", "77.5", "ConfirmBtn"},
      {"finish", "77.5", "ConfirmBtn"},
      {"expired", TextOf("JackpotTransactionExpires"), "ComfirmBtn"}};
  for (const auto& [status, words, button] : ends) {
    // The schedule keeps giving the ended status for the whole round, so each reload could bring
    // the popup back if the page didn't remember it.
    const int marks = Sandbox.RequestCount(ApiPaths::SetExchangeResultHasDisplayed);
    Schedule(status);
    Lobby().OpenJackpotWnd();
    ASSERT_TRUE(Appears(button) && Shows(words)) << status;
    EXPECT_TRUE(IsAsked(ApiPaths::SetExchangeResultHasDisplayed, marks + 1));
    const int profiles = Sandbox.RequestCount(ApiPaths::GetPlayerInfo);
    Tap(button);
    EXPECT_TRUE(NothingPopsUp()) << status;
    EXPECT_TRUE(IsAsked(ApiPaths::GetPlayerInfo, profiles + 1)) << "the balance may have changed";
    EXPECT_TRUE(Screen.Find("RedeemOffer"));
    // The server is told three times in all that the end has been shown, as it goes on reporting
    // it. After that a wallet change and more time bring no further request.
    ASSERT_TRUE(IsAsked(ApiPaths::SetExchangeResultHasDisplayed, marks + 3));
    const QuickTime time;
    Lobby().PlayWebSocketEvent("jackpot_wallet_change", "1250");
    time.Pass(15'000);
    EXPECT_EQ(Sandbox.RequestCount(ApiPaths::SetExchangeResultHasDisplayed), marks + 3) << status;
    Lobby().CloseJackpotWnd();
  }
}

TEST_F(JackpotExchange, APushedReleaseIsAnnouncedOnceWhetherTheWindowIsOpenOrNot) {
  LogIn();
  // Sent while the window is closed; the first round expects the popup as soon as it opens.
  Push("receivedNotify");
  for (const bool isOpen : {false, true}) {
    if (isOpen) {
      Open();
      Push("inProgress");
      // A pushed "finish" opens nothing, unlike the same status in the schedule. Only
      // "receivedNotify" announces a release by push.
      Push("finish");
      EXPECT_TRUE(NothingPopsUp());
      Push("receivedNotify");
    } else {
      Lobby().OpenJackpotWnd();
    }
    ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName) && Shows("77.5"));
    Tap("ConfirmBtn");
    EXPECT_TRUE(NothingPopsUp());
    EXPECT_EQ(Reads("ExchangePoolAmount"), Money::Text(250'000));
    ScrollTo("JackpotTaskProgressWnd");
    if (isOpen) Save("vip/jackpot-offer");
    Lobby().CloseJackpotWnd();
  }
}

TEST_F(JackpotExchange, AReleaseHoldsWhileTheTaskStillTellsOfTheTimeBefore) {
  LogIn();
  Schedule("inProgress");
  Open();
  ASSERT_TRUE(Appears("TaskProgress"));
  // The schedule still says "inProgress" here. The push is newer, so the offer has to appear in
  // spite of it.
  Push("receivedNotify");
  ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
  Tap("ConfirmBtn");
  EXPECT_TRUE(Appears("RedeemOffer"));
  // The schedule catches up with a release that was already announced, which must not open the
  // popup again.
  Schedule("receivedNotify");
  const int asked = Sandbox.RequestCount(ApiPaths::ScheduleJackpotExchange);
  PlayerInformation::Instance().LoginStateChange.Raise();
  ASSERT_TRUE(IsAsked(ApiPaths::ScheduleJackpotExchange, asked + 1));
  EXPECT_TRUE(NothingPopsUp());

  Lobby().CloseJackpotWnd();
  Schedule("inProgress");
  Open();
  ASSERT_TRUE(Appears("TaskProgress"));
  Schedule("receivedNotify");
  // This time there was no push; the refreshed balance makes the page ask the schedule and find
  // the release there.
  Await(RefreshBalance());
  EXPECT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName)) << "of which no push has told";
  EXPECT_TRUE(Screen.Find("RedeemOffer"));
}

TEST_F(JackpotExchange, TheNextOneShowsOnTheOpenPageAlsoIfItWasMadeElsewhere) {
  LogIn();
  Open();
  ASSERT_TRUE(Appears("RedeemOffer"));
  const QuickTime time;
  // The earlier release must not hide the task that follows it. The drop to 1240 coins is what
  // tells the open page to look.
  Push("receivedNotify");
  Schedule("inProgress");
  Lobby().PlayWebSocketEvent("jackpot_wallet_change", "1240");
  EXPECT_LT(time.SecondsUntil([&] { return Screen.Find("TaskProgress"); }), 10);
}

TEST_F(JackpotExchange, OneThatWasMadeElsewhereShowsOnTheWayBackToThePage) {
  LogIn();
  Open();
  ASSERT_TRUE(Appears("RedeemOffer"));
  // The change arrives while another window covers the page, so it must be taken up on the way
  // back.
  Lobby().OpenNewsCenterWnd();
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  Schedule("inProgress");
  Lobby().PlayWebSocketEvent("jackpot_wallet_change", "1240");
  Tap("BackButton");
  EXPECT_TRUE(Appears("TaskProgress"));
}

TEST_F(JackpotExchange, OnePlayersReleaseIsNotAnnouncedToTheNext) {
  LogIn();
  Push("receivedNotify");
  // The release was not shown yet at this point; it belongs to the first player and has to go with
  // his session.
  LogOut();
  LogInAsNewPlayer();
  Open();
  EXPECT_TRUE(NothingPopsUp());
}

TEST_F(JackpotExchange, WhereNoTurnoverIsAskedTheReleaseIsWaitedFor) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "DEPOSIT_AND_BONUS_AUDIT"}}));
  Offer("10");
  const int asked = Sandbox.RequestCount(ApiPaths::ScheduleJackpotExchange);
  Tap("SubmitButton");
  // The first request after the exchange has to be out before the status changes. The page then
  // finds "finish" with its second, which makes asked + 2, and stops asking.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::ScheduleJackpotExchange) > asked; }));
  Schedule("finish");
  ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ScheduleJackpotExchange), asked + 2);
}

}  // namespace
