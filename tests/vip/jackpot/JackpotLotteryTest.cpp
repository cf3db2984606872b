/*
 * Checks the jackpot's draws: staking coins, the fresh figures after a stake, the end of a draw,
 * its history and the messages shown over the page. Stakes are judged by the coins on the server
 * as well as by the screen, because a reply may be lost, late or meant for a player who has left.
 * Tests of a draw's end use a second fixture that stops the clock and moves it by hand, so the
 * number of requests at each moment is exact.
 */
#include "data/Balance.h"
#include "data/news/NewsCenterData.h"
#include "shell/entry/PopupProcess.h"
#include "support/watch/RequestWatch.h"
#include "vip/jackpot/JackpotScreens.h"
#include "vip/jackpot/lottery/DrawPeriod.h"
#include "vip/jackpot/lottery/JackpotLottery.h"

namespace {

struct JackpotDraws : JackpotScreens {
  // The place of the monthly pool among the children of TagParent, counted from zero. Its draw
  // takes a fixed stake of 100 coins.
  static constexpr int kMonthly = 3;

  void OpenJoin() {
    ScrollAndTap("JoinButton");
    ASSERT_TRUE(Opens(DialogManager::PopupJackpotLotteryAssetsName));
  }
  // Suits only stakes that end with the popup closed; tests of a refusal tap SubmitButton
  // themselves.
  void Submit() {
    Tap("SubmitButton");
    ASSERT_TRUE(Closes(DialogManager::PopupJackpotLotteryAssetsName));
  }
  // The sandbox creates the message and its reply is read back as the client's own type. The data
  // is added before the notice goes out, so that listeners find it.
  void PushMessage(const char* title) {
    const JsonValue message = Sandbox.Control(
        "POST", "message", JsonValue::Object({{"title", title}, {"link", "jackpot"}, {"popup", true}}));
    NewsCenterData::Instance().AddDetailDatas(Json::Read<NewsCenterDetailData>(Json::Write(message)));
    NewsCenterData::Instance().CallOnNotifyNewsCenterDetail();
  }
};

// The fixture for tests of a draw's end: the page has one draw, which ends in ten minutes, and time stands
// still.
struct JackpotDrawEnds : JackpotDraws {
  // The first load runs in real time. Once the clock stands still, a raised login event makes the
  // page load again, so every test begins with two requests counted. EXPECT is used because a
  // fatal assertion can't stand in a constructor.
  JackpotDrawEnds() {
    NameDraw();
    Open();
    clock.SetManual(clock.Now());
    PlayerInformation::Instance().LoginStateChange.Raise();
    EXPECT_TRUE(IsLoaded(2));
  }
  // The clock is shared by the whole process; left in manual mode it would stand still for the
  // tests that follow.
  ~JackpotDrawEnds() override { clock.SetReal(); }

  // Clears every fault, so a Refuse meant to last must be repeated after it. The draw ends ten
  // minutes from the clock's present time, which may already have been moved on.
  void NameDraw() {
    Sandbox.ClearFaults();
    end = clock.Now() + std::chrono::minutes(10);
    Answer(ApiPaths::GetJackpotLotteryInfo,
           QStringLiteral(R"({"lotteryPool":[{"poolType":"HOUR","endTime":%1}]})")
               .arg(end.time_since_epoch().count()));
  }
  // Moves the clock to one second past the end, wherever it stands now.
  void PassDraw() { clock.Advance((end - clock.Now()).count() + 1000); }
  // Waits until the path has been requested so many times and the page has loaded.
  bool IsLoaded(int times, const QString& path = ApiPaths::GetJackpotLotteryInfo) {
    // With the clock stopped, frames have to be stepped by hand for the page to notice the new
    // time. The count must match exactly, so one request too many fails as well.
    return WaitUntil([&] {
      clock.StepFrame();
      return Sandbox.RequestCount(path) == times && requests.IsQuietFor(50) &&
             !UILoading::Current()->IsShow();
    });
  }

  Clock& clock = Clock::Instance();
  // Set by NameDraw, and PassDraw relies on it.
  UtcTime end;
  RequestWatch requests;
};

TEST_F(JackpotDraws, AFreeStakeIsSentAsTheFieldShowsIt) {
  LogIn();
  Open();
  OpenJoin();
  EXPECT_FALSE(CanTap("SubmitButton"));
  Type("JoinCurrencyInput", "12.509");
  // The third decimal is cut and not rounded, which would give 12.51.
  EXPECT_EQ(Screen.Find<TextFieldItem>("JoinCurrencyInput")->Text(), "12.50");
  Save("vip/jackpot-join");

  // The server's reason is shown if the player can read it; the Chinese one gives way to the
  // general message in his own language.
  for (const auto& [reason, told] :
       {std::pair("Too late", QString("Too late")), {"太晚了", TextOf("CommonErrorMessage")}}) {
    Answer(ApiPaths::ApplyJackpotLottery,
           QStringLiteral(R"({"isSuccess":false,"message":"%1"})").arg(reason));
    Tap("SubmitButton");
    ASSERT_TRUE(Shows(told));
  }
  Sandbox.ClearFaults();
  // The stake is booked although its reply is lost. The coins show it: 1250 - 12.5 = 1,237.5.
  Break(ApiPaths::ApplyJackpotLottery, "close");
  Submit();
  EXPECT_TRUE(Shows(TextOf("JackpotLotteryJoined")));
  EXPECT_TRUE(Reads("PlayerMoneyText", "1,237.5 Aurum Coins"));
}

TEST_F(JackpotDraws, AStakeThatIsAnsweredAfterALogoutIsNotToldToTheNextPlayer) {
  LogInAsNewPlayer();
  QStringList toasts;
  // The hook writes into a local list, so it is taken off again at the end of the test.
  UserNotices::ShowToast = [&](const QString& text, double) { toasts << text; };
  for (const char* how : {"delay", "close"}) {
    LogIn();
    Open();
    ASSERT_TRUE(Appears("TagParent"));
    ChoosePool(kMonthly);
    OpenJoin();
    Break(ApiPaths::ApplyJackpotLottery, how, 800);
    const Decimal before = Coins();
    Tap("SubmitButton");
    // The server has taken the stake but the client has no answer yet; exactly in this gap the
    // other player logs in.
    ASSERT_TRUE(WaitUntil([&] { return Coins() == before - 100; })) << how;
    LogIn("9000000002");
    // An unanswered stake is looked for among the coins after a while.
    EXPECT_FALSE(WaitUntil([&] { return !toasts.isEmpty(); }, kBookingMilliseconds + 1000))
        << how << qPrintable(toasts.value(0));
    EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(DialogManager::PopupJackpotLotteryAssetsName));
  }
  UserNotices::ShowToast = {};
}

TEST_F(JackpotDraws, CoinsThatCantBeReadAfterAJoinAreNotShownAsBefore) {
  LogIn();
  Open();
  ChoosePool(kMonthly);
  OpenJoin();
  // The stake is made but the balance can't be read. Showing the old 1,250 would be wrong, so the
  // figure is left out until the reload brings 1,150.
  Refuse(ApiPaths::GetAmountInfo);
  Submit();
  ASSERT_TRUE(Appears("ReloadButton"));
  EXPECT_FALSE(Screen.Find("PlayerMoneyText"));
  Sandbox.ClearFaults();
  ScrollAndTap("ReloadButton");
  EXPECT_TRUE(Reads("PlayerMoneyText", "1,150 Aurum Coins"));
}

TEST_F(JackpotDraws, AStakeThatIsReadLateIsSpentAtOnceAndSoonStandsInItsDraw) {
  LogIn();
  for (const QString path : {ApiPaths::GetAmountInfo, ApiPaths::GetJackpotLotteryInfo})
    Break(path, "late", 500);
  Open();
  ChoosePool(kMonthly);
  OpenJoin();
  // The push tells the new balance while the slow answers still lag behind. The coins follow it at
  // once, and the stake stays at 0 until the draw's figures catch up.
  Lobby().PlayWebSocketEvent("jackpot_wallet_change", "1150");
  Submit();
  ASSERT_TRUE(IsAsked(ApiPaths::GetJackpotLotteryInfo, 2));
  EXPECT_EQ(Reads("PlayerMoneyText"), "1,150 Aurum Coins");
  EXPECT_EQ(FigureOf("MyStake"), "0");

  // A condition that is never met makes this a plain pause in which events still run.
  WaitUntil([] { return false; }, 500);
  Await(RefreshBalance());
  EXPECT_TRUE(WaitUntil([&] { return FigureOf("MyStake") == "100"; }));
  EXPECT_EQ(Reads("PlayerMoneyText"), "1,150 Aurum Coins");

  OpenJoin();
  Break(ApiPaths::ApplyJackpotLottery, "close");
  Submit();
  EXPECT_TRUE(Shows(TextOf("JackpotLotteryJoined"))) << "it is asked once the server can tell";
}

TEST_F(JackpotDraws, AChosenDrawIsTakenThoughFreshFiguresComeUnderTheFinger) {
  LogIn();
  Open();
  // The tag's position is read below, so the layout must be settled first.
  LayOutNow(Screen.Window.contentItem());
  // The pointer turns null if the refresh replaces the item, and the last check then fails. The
  // tag under the finger has to live on between press and release.
  const QPointer<QQuickItem> tag = Screen.Find("TagParent")->childItems().at(kMonthly);
  const QPointF at = tag->mapToScene(tag->boundingRect().center());
  Screen.Finger.Press(at);
  const int asked = Sandbox.RequestCount(ApiPaths::GetJackpotLotteryInfo);
  Await(RefreshBalance());
  ASSERT_TRUE(IsAsked(ApiPaths::GetJackpotLotteryInfo, asked + 1));
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(200); }));
  Screen.Finger.Release(at);
  EXPECT_TRUE(tag && tag->property("selected").toBool());
}

TEST_F(JackpotDraws, AFixedStakeRunsOutOfEntries) {
  LogIn();
  Open();
  ChoosePool(kMonthly);
  for (const int left : {3, 2, 1}) {
    OpenJoin();
    EXPECT_EQ(Reads("RemindText"), TextOf("JackpotLotteryJoinLimitRemind", {{"Times", left}}));
    if (left == 3) Save("vip/jackpot-join-fixed");
    Submit();
    // With 3, 2 and 1 entries left the coins fall to 1,150, 1,050 and 950, which is 100 for each
    // stake.
    ASSERT_TRUE(Reads("PlayerMoneyText", Money::Figure(850 + 100 * left) + " Aurum Coins"));
  }
  EXPECT_EQ(FigureOf("MyStake"), "300");
  // OpenJoin can't be used here, since it expects the popup and a fourth entry only brings a
  // notice.
  ScrollAndTap("JoinButton");
  EXPECT_TRUE(Shows(TextOf("JackpotLotteryLimitRemind")));
  EXPECT_FALSE(Screen.Find("SubmitButton"));
  EXPECT_EQ(Coins(), Decimal(950));
}

TEST_F(JackpotDraws, AFixedStakeNeedsItsCoins) {
  LogInAsNewPlayer();
  // One coin short of the fixed stake of 100.
  Sandbox.Control("POST", "coins", JsonValue::Object({{"coins", 99}}));
  Open();
  ChoosePool(kMonthly);
  OpenJoin();
  EXPECT_FALSE(CanTap("SubmitButton"));
}

TEST_F(JackpotDraws, AStakeIsForTheDrawThatThePlayerHasChosenAlsoOnceThatHasEnded) {
  LogIn();
  Open();
  OpenJoin();
  Type("JoinCurrencyInput", "10");
  // The hourly draw ends on the server while the popup is open. The page then loads the next one,
  // but the popup must keep to the draw the player chose and so be refused.
  Sandbox.Control("POST", "jackpot-draw", JsonValue::Object({{"type", "HOUR"}}));
  const int asked = Sandbox.RequestCount(ApiPaths::GetJackpotLotteryInfo);
  PlayerInformation::Instance().LoginStateChange.Raise();
  ASSERT_TRUE(IsAsked(ApiPaths::GetJackpotLotteryInfo, asked + 1));
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("This draw has ended"));
  EXPECT_EQ(Screen.Find<TextFieldItem>("JoinCurrencyInput")->Text(), "10");
  EXPECT_EQ(Coins(), Decimal(1250));

  Tap("CloseButton");
  // Opened again, the popup belongs to the new draw, and the same 10 coins are accepted.
  OpenJoin();
  Type("JoinCurrencyInput", "10");
  Submit();
  EXPECT_TRUE(Shows(TextOf("JackpotLotteryJoined")));
  EXPECT_EQ(Coins(), Decimal(1240));
}

TEST_F(JackpotDraws, AWinnerReadsItHereAlsoWhereAMessageHasLedHim) {
  LogIn();
  PushMessage("Join a draw");
  ASSERT_TRUE(Opens("PopupNewsCenter"));
  Tap("LinkButton");
  ASSERT_TRUE(Reaches("JackpotWnd") && Appears("MyStake"));
  // The next message is shown only when the page has been quiet for a while.
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 500));
  PushMessage("You have won");
  EXPECT_TRUE(Shows("You have won"));
}

TEST_F(JackpotDrawEnds, LeadToALookForTheNextAtOnceAndThenEachMinute) {
  EXPECT_FALSE(Screen.Find("WinPlayer"));
  PassDraw();
  ASSERT_TRUE(IsLoaded(3));
  EXPECT_EQ(Reads("TimeText"), "00:00:00");
  // A look each minute asks for the draws alone; this count shows that it doesn't load the whole
  // page.
  const int64_t pageLoads = Sandbox.RequestCount(ApiPaths::ActivityInfoUrl);
  clock.Advance(60'000);
  ASSERT_TRUE(IsLoaded(4)) << "the server still names the same draw";
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ActivityInfoUrl), pageLoads)
      << "the rest of the page stays as it is";
  NameDraw();
  clock.Advance(60'000);
  // Two requests more than before: the look finds a new draw, and the page then loads in full.
  ASSERT_TRUE(IsLoaded(6)) << "a look, and then the page with what the draw has paid";
  // Nine of the new draw's ten minutes are left after the advance. Comparing as text works because
  // every part of the time has two digits.
  EXPECT_TRUE(Reads("TimeText") > "00:08");
  clock.Advance(120'000);
  EXPECT_TRUE(IsLoaded(6)) << "the count runs again";
}

// The reload may fail because a laptop wakes up before its network is back.
TEST_F(JackpotDrawEnds, AreLookedAfterAlsoWhereTheReloadFails) {
  const int before = Sandbox.RequestCount(ApiPaths::ActivityInfoUrl);
  Refuse(ApiPaths::ActivityInfoUrl);
  PassDraw();
  ASSERT_TRUE(IsLoaded(before + 1, ApiPaths::ActivityInfoUrl));
  NameDraw();
  // NameDraw has just cleared the first refusal, so it is set again to make the second page load
  // fail too.
  Refuse(ApiPaths::ActivityInfoUrl);
  clock.Advance(60'000);
  ASSERT_TRUE(IsLoaded(before + 2, ApiPaths::ActivityInfoUrl)) << "the look has found the next draw";
  EXPECT_EQ(Reads("TimeText"), "00:00:00");
  NameDraw();
  clock.Advance(60'000);
  // Five are the two of the set-up, the look whose page load was refused, and the last look with
  // the page load after it. A refused page load doesn't get as far as asking for the draws.
  ASSERT_TRUE(IsLoaded(5));
  EXPECT_TRUE(Reads("TimeText") > "00:08");
}

TEST_F(JackpotDraws, AVisitorLogsInForTheHistory) {
  Open();
  EXPECT_FALSE(CanTap("JoinButton"));
  ChoosePool(kMonthly);
  Tap("HistoryButton");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  // After the login the visitor goes straight on to the history he asked for, with the monthly
  // pool he had chosen.
  LogInThroughThePopup();
  ASSERT_TRUE(Reaches("JackpotHistoryWnd") && Appears("NameText"));
  EXPECT_EQ(Reads("PeriodText"), TextOf("JackpotLotteryMonth"));
}

TEST_F(JackpotDraws, AHistoryWithoutWinnersKeepsItsPool) {
  const QString path = "/activity-api/jackpot/lottery/winningHistory/DAY";
  Refuse(path);
  Lobby().OpenJackpotHistoryWnd(JackpotLotteryPoolTimeType::day);
  ASSERT_TRUE(Reaches("JackpotHistoryWnd") && Shows("Not now"));
  Sandbox.ClearFaults();
  // The answer has no list of winners at all, which must read as an empty one and leave the pool's
  // amount on screen.
  Answer(path, R"({"poolAmount":500})");
  Tap("ReloadButton");
  EXPECT_TRUE(Reads("PoolMoneyText", Money::Text(500)) && Shows(TextOf("JackpotHistoryNoWinners")));
  Save("vip/jackpot-history-empty");
}

TEST_F(JackpotDraws, PeriodsAndPrizesAreWrittenAsTheSiteDoes) {
  using namespace std::chrono;
  const SiteTime start(sys_days(2026y / 3 / 1).time_since_epoch());
  // The end is 7 March, 23:59:59. A past day is named by that date, while an open day and the end
  // of a week show 08/03, the date that begins a second later.
  const SiteTime end = start + days(7) - 1s;
  EXPECT_EQ(DrawPeriod::OfOpen(JackpotLotteryPoolTimeType::day, start, end), "08/03");
  EXPECT_EQ(DrawPeriod::OfPast(JackpotLotteryPoolTimeType::day, start, end), "07/03");
  EXPECT_EQ(DrawPeriod::OfPast(JackpotLotteryPoolTimeType::week, start, end), "01/03-08/03");
  EXPECT_EQ(DrawPeriod::OfOpen(JackpotLotteryPoolTimeType::None, start, end), "");
  EXPECT_EQ(JackpotLottery::FormatCurrencyValue(Decimal(2001) / 2), "1,000.50");
  EXPECT_EQ(JackpotLottery::FormatCurrencyValue(1000), "1,000");
}

TEST_F(JackpotDraws, NoMessageCoversAPageAboveItToWhichAnotherHasLed) {
  LogIn();
  Open();
  PopupProcess::ShowInTurn([](const PopupProcess::Action& next) {
    Dialogs().ShowPopPrompt({.Content = "Look there", .ComfirmAction = [next] {
                               Lobby().OpenAccountDetailWnd();
                               // Hands the turn to the next message. Without it the queue would be
                               // held up anyway, and the missing popup below would prove nothing
                               // about the page on top.
                               next();
                             }});
  });
  ASSERT_TRUE(Shows("Look there"));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 500));
  PushMessage("Join a draw");
  EXPECT_FALSE(WaitUntil([] { return Dialogs().CheckOpenDialogWnd("PopupNewsCenter"); }, 1500));
  // Back on the jackpot page, the message that was held back is shown after all and not lost.
  Tap("BackButton");
  EXPECT_TRUE(Shows("Join a draw"));
}

}  // namespace
