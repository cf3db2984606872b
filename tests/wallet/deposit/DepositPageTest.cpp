/*
 * Drives the deposit page by finger and keyboard against a sandbox server, and checks that what it
 * promises, what it orders and what it tells the player agree. A test opens the page, bends server
 * replies with faults chosen by path, taps, and then compares named text lines with the orders and
 * request counts the sandbox recorded and with the addresses in OpenedPages. Many expected sums
 * share the same arithmetic: the recharge bonus is 5% (500 gives 25, 2000 gives 100), voucher V1
 * is worth a flat 50 and voucher V2 another 5%. Orders, opened pages and faults add up within a
 * test, so loops count from a baseline and clear faults and dialogs between rounds.
 */
#include <QClipboard>
#include <QGuiApplication>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <random>

#include "core/api/ApiPaths.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/WebSocketEventManager.h"
#include "engine/Attempt.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/referral/ReferralWheel.h"
#include "shell/bars/LobbyTopbar.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/text/Money.h"
#include "wallet/DepositFixture.h"
#include "wallet/deposit/ReliefRechargeResult.h"
#include "wallet/payment/PayAccountForm.h"

using DepositPageTest = DepositFixture;

TEST_F(DepositPageTest, PayingOnThePageBringsWhatThePreviewPromised) {
  Open();
  // Taken before any order, because the final check measures the rise. The preview says 1,050 in
  // one line and +50 in another, so 1000 + 50 + 50 = 1100 must arrive.
  const Decimal before = Balance();
  EXPECT_EQ(AmountField(), "100");
  EXPECT_TRUE(Shows("from ₹ 300"));
  Screen.Tap("Quick 1000");
  EXPECT_EQ(Line("GetMoneyText"), "₹ 1,050");
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 50");
  Save("wallet/deposit");
  Press("Summary");
  Save("wallet/deposit_summary");
  // Right after the order the page offers the next voucher. Once the delayed list has come it must offer the
  // first one again, since the order may never be paid.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/cashVoucher/canUseList"}, {"delay", 300}}));
  Tap("SubmitBtn");
  // The order has opened its payment address but isn't paid yet. So the voucher must still count
  // as unspent in the steps up to the payment.
  ASSERT_TRUE(WaitUntil([&] { return OpenedPages.size() == 1; }));
  AwaitPhase("ready");
  Press("Quick 500");
  // For 500 the first voucher gives 50 and the next one 25, so this sum tells which of the two the
  // page offers.
  EXPECT_TRUE(WaitUntil([&] { return Line("CashVoucherRebateText") == "+₹ 50"; }))
      << "the order may never be paid";

  QNetworkAccessManager browser;
  QNetworkRequest form(OpenedPages.front());
  form.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
  // Plays the player's browser: it posts the payment form to the address the page opened. The
  // reply arrives through the event loop, which WaitUntil has to keep running.
  const QNetworkReply* const paid = browser.post(form, "action=pay");
  ASSERT_TRUE(WaitUntil([&] { return paid->isFinished(); }));
  EXPECT_EQ(Balance(), before + 1100);

  // Once the order is paid its voucher is spent, and the next one takes its place.
  Lobby().PlayWebSocketEvent("recharge_add", "1000");
  // Now V1 is gone and V2 gives 5% of the 500 that is still chosen, which is 25.
  EXPECT_TRUE(WaitUntil([&] { return Line("CashVoucherRebateText") == "+₹ 25"; }));
}

// A new player's first 1000 earns 238 instead of the usual 5%, which would be 50. The promise must
// outlive a failed reload, but not a deposit made elsewhere.
TEST_F(DepositPageTest, OnlyAFirstDepositIsPromisedItsCashback) {
  LogInAsNewPlayer();
  Open(1000);
  // Waits for the text, since the cashback can come later than the rest of the page.
  EXPECT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 238"; }));
  // Closes and reopens the page, so the lower bonus must also hold for a page that starts afresh
  // and not just for the one that heard the news.
  const auto expectNoCashback = [&] {
    Tap("BackButton");
    Open(1000);
    Settle();
    EXPECT_EQ(Line("ResultBonusText"), "+₹ 50");
  };
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/*"}, {"close", true}}));
  Quietly([] { AskAgain().Raise(); });
  Settle();
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 238") << "an outage takes nothing away";
  // The faults have to go before the deposit is announced. Otherwise the page couldn't learn that
  // the cashback is over and would rightly keep the 238.
  Sandbox.ClearFaults();
  // The deposit is made at the server behind the page's back. The page learns of it from the event
  // that follows.
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 700}}));
  Lobby().PlayWebSocketEvent("recharge_add", "700");
  EXPECT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 50"; })) << "on the open page";
  expectNoCashback();
  // Collecting the cashback changes the player's offers once more, and this mustn't bring the
  // promise back.
  ASSERT_TRUE(Await(ActivityService::GetCashBackReceiveAsync())->IsSuccess());
  expectNoCashback();
}

// Covers two ways in which the page learns of the end: a balance refresh caused elsewhere, and the
// offer's own countdown running out while the page stays open.
TEST_F(DepositPageTest, ACashbackThatHasEndedIsPromisedNoMore) {
  // Replaces the server's offer with the given tiers. A countdown of 0 doesn't mean that the offer
  // is over, since the first case is still promised its 238 with it.
  const auto offer = [&](const char* tiers, const char* minutes = "0") {
    const QString detail = R"({"code":"200","data":{"firstRechargeCashback":{"bonusConfig":[%1]},
                              "extJson":{"firstRechargeCashback":{"countdown":%2}}}})";
    Sandbox.ClearFaults();
    Sandbox.AddFault(JsonValue::Object(
        {{"path", QString(ApiPaths::GetActivityDetailsUrl)}, {"body", detail.arg(tiers, minutes)}}));
  };
  // Returns as soon as the bonus line matches and false if it doesn't in time, so the callers
  // needn't know when the reply comes.
  const auto promises = [&](const char* bonus) {
    return WaitUntil([&] { return Line("ResultBonusText") == bonus; });
  };
  const char* const tier = R"({"recharge":1000,"bonus":238})";
  LogInAsNewPlayer();
  offer(tier);
  Open(1000);
  ASSERT_TRUE(promises("+₹ 238"));
  offer("");
  // Nothing on the page is touched here. The refreshed balance alone must make it ask for the
  // offer again.
  Await(RefreshBalance());
  EXPECT_TRUE(promises("+₹ 50")) << "another page has seen it end";

  const QuickTime time;
  // 0.05 minutes are 3 seconds, so the offer runs out well within the limit of 10 seconds checked
  // below.
  offer(tier, "0.05");
  Await(RefreshBalance());
  ASSERT_TRUE(promises("+₹ 238"));
  // The server drops the offer without any balance refresh this time. The page has to notice by
  // itself when the countdown ends.
  offer("");
  EXPECT_LT(time.SecondsUntil([&] { return Line("ResultBonusText") == "+₹ 50"; }), 10);
}

// Balance changes that arrive while the finger is down must neither swallow the tap nor cause a
// request apiece.
TEST_F(DepositPageTest, HoweverOftenMoneyMovesATapCountsAndOneLoadFollows) {
  Open();
  Settle();
  const QString vouchers = "/activity-api/cashVoucher/canUseList";
  // Counted after the page has come to rest, so that its opening requests don't mix with those the
  // changes cause.
  const int loads = Sandbox.RequestCount(vouchers);
  // The point is kept in scene coordinates, so press and release hit the same spot even if the
  // page has been redrawn in between.
  const QPointF amount = Screen.Find("Quick 1000")->mapToScene({20, 20});
  Screen.Finger.Press(amount);
  for (int push = 0; push < 5; ++push) PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  Settle();
  Screen.Finger.Release(amount);
  EXPECT_EQ(AmountField(), "1000");
  // Five changes cost two requests instead of five: changes that come while a load is running are
  // answered together by one that follows.
  EXPECT_EQ(Sandbox.RequestCount(vouchers), loads + 2);
}

// Leaving the field corrects the amount to the channel's limits of 100 and 50000. The tap that
// leaves it must not count as an order as well.
TEST_F(DepositPageTest, TheTapThatCorrectsTheAmountOrdersNothing) {
  Open();
  for (const auto& [typed, corrected] :
       {std::pair("7", "100"), std::pair("900000", "50000"), std::pair("", "100")}) {
    Press("MoneyInputField");
    // Pressing the field empties it, so each round types into a blank field and not behind the
    // last corrected amount.
    EXPECT_EQ(AmountField(), "");
    Screen.Keys.Type(typed);
    // This tap on another button takes the focus from the field, and that sets off the correction:
    // 7 becomes 100 and 900000 becomes 50000.
    Tap("CheckRuleBtn");
    EXPECT_EQ(AmountField(), corrected);
  }
  Press("CleanInputBtn");
  // With no amount there is nothing to order, so the button is gone and not merely without effect.
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  EXPECT_EQ(Line("GetMoneyText"), "₹ 0");

  // Typed without pressing the field first: the clear button has to leave the keyboard in it.
  Screen.Keys.Type("250");
  Press("Channel swiftpay");
  EXPECT_EQ(AmountField(), "250") << "a second tap takes nothing away";
  Tap("SubmitBtn");
  ASSERT_TRUE(WaitUntil([&] { return !OpenedPages.isEmpty(); }));
  // A single order in the whole test also proves that none of the corrections above has placed
  // one.
  ASSERT_EQ(Orders().size(), 1);
  EXPECT_EQ(Orders()[0]["amount"].ToDecimal(), 250);
}

// Sites differ in their decimal sign. The screen must show the player's own notation, while the
// order must carry the same number, 1234.5, from both.
TEST_F(DepositPageTest, AnAmountIsTheSameNumberOnEverySite) {
  for (const auto& [language, typed, shown] :
       {std::tuple("en_US", "1234.5", "₹ 1,234.5"), std::tuple("pt_BR", "1234,5", "₹ 1.234,5")}) {
    ChangeSite(JsonValue::Object({{"mainLanguage", language}}));
    Open();
    Type("MoneyInputField", typed);
    EXPECT_EQ(AmountField(), typed);
    EXPECT_EQ(Line("DepositAmountText"), shown);
    Tap("SubmitBtn");
    Tap("BackButton");
    EXPECT_EQ(Orders().back()["amount"].ToDecimal(), 1234.5_m);
  }
  EXPECT_EQ(Orders().size(), 2);

  // The site of the last round, pt_BR, is still in force. There the dot groups thousands, so what
  // is typed next reads as twelve thousand five hundred and a half.
  Open();
  Press("MoneyInputField");
  Screen.Keys.Type("12.500,5");
  EXPECT_EQ(Line("DepositAmountText"), "₹ 12.500,5");
}

// If the reply is lost, the order may exist all the same. The page must say so, must not send it
// again, and must show the way to the transactions.
TEST_F(DepositPageTest, AnUnansweredOrderIsSentOnceAndCanBeLookedUp) {
  Open();
  Choose("Channel card");
  Fill("Account holder", "Asha Demo");
  Fill("Mobile number", "9000000001");
  Press("DropDownBtn");
  PickRow("Monsoon Demo Bank");
  Type("MoneyInputField", "777");
  EXPECT_NE(Line("CashVoucherRebateText"), "");
  // The connection closes without a reply, yet the sandbox has recorded the order, as the count of
  // 1 below shows. That is why the page can't call it failed.
  Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"close", true}}));
  Tap("SubmitBtn");
  ASSERT_TRUE(Shows("can't tell whether your order was placed"));
  EXPECT_TRUE(Shows("Outcome unknown"));
  // One dialog and one order: neither a silent retry nor a second error window may come on top.
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  EXPECT_EQ(Orders().size(), 1);
  Settle();
  EXPECT_EQ(AmountField(), "777") << "what was typed stays";
  EXPECT_TRUE(Screen.Find("SubmitBtn"));
  // Confirming leads to the account details, where the order of 777 can be found although its
  // reply never came.
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  EXPECT_TRUE(Shows("777"));
}

// After an unanswered order the vouchers are slow as well. The form must be usable again without
// waiting for them.
TEST_F(DepositPageTest, ASlowLineLeavesTheFormAfterAnUnansweredOrder) {
  Open();
  Type("MoneyInputField", "777");
  Settle();
  Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"close", true}}));
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/cashVoucher/*"}, {"delay", 600}}));
  const QuickTime time;
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  // Stops at the first moment when the dialog stands and the loading cover is gone. The phase is
  // then read before late vouchers could put things right.
  time.SecondsUntil([&] { return Dialogs().DialogBoxCount() == 1 && !UILoading::Current()->IsShow(); });
  ASSERT_EQ(Screen.Find("Page")->property("phase"), "ready");
  EXPECT_EQ(AmountField(), "777");
}

// Codes 502 and 504 come from a gateway and don't tell whether the server behind it took the
// order. The usual HTTP error window must therefore stay away, for a retry could order twice.
TEST_F(DepositPageTest, AFailingGatewayNeverAsksForAnotherTry) {
  Open();
  for (const int status : {502, 504}) {
    Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"statuses", JsonValue::Array({status})}}));
    Tap("SubmitBtn");
    ASSERT_TRUE(Shows("can't tell whether your order was placed"));
    EXPECT_FALSE(Dialogs().HttpErrorStatusWndInstance());
    // The next status must produce its own message. Without this the dialog of the first round
    // would satisfy the check.
    Dialogs().ClearAllDialog();
    Settle();
  }
}

// The activity status is asked before an order. A reply that can't be read stops the order, while
// one that is well formed but says nothing lets it pass.
TEST_F(DepositPageTest, AnOrderThatCannotStartSaysSo) {
  Open();
  Sandbox.AddFault(
      JsonValue::Object({{"path", QString(ApiPaths::GetUserActivityStatusUrl)}, {"body", "<html>"}}));
  Tap("SubmitBtn");
  EXPECT_TRUE(Shows("no order was placed"));
  // The message is a firm one, so it must be true: the payment path hasn't been called at all.
  EXPECT_EQ(Sandbox.RequestCount(kPayPath), 0);

  // This fault takes the place of the one set before on the same path, so no ClearFaults is needed
  // in between.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::GetUserActivityStatusUrl)}, {"body", R"({"code":"200"})"}}));
  Settle();
  Tap("SubmitBtn");
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kPayPath) == 1; })) << "nothing speaks against it";
}

// When the offers don't answer, the page still has to open with its button. The order does wait
// for them, then gives up and says that nothing was placed.
TEST_F(DepositPageTest, SilentOffersHoldUpTheOrderAloneWhichThenIsNotPlaced) {
  LogIn();
  SilenceActivities();
  const QuickTime time;
  Lobby().OpenDepositWnd();
  ASSERT_LT(time.SecondsUntil([&] { return Screen.Find("SubmitBtn"); }), 9);
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  // The limit shows that the wait ends by itself. A page that waited without end would keep the
  // player under the loading cover.
  EXPECT_LT(time.SecondsUntil([&] { return Screen.Find("ToastText"); }), 12);
  EXPECT_TRUE(Shows("no order was placed"));
  EXPECT_EQ(Sandbox.RequestCount(kPayPath), 0);
}

// Here the referral rate is what doesn't answer. Unlike the vouchers, it must not hold the order
// up.
TEST_F(DepositPageTest, AnOrderWaitsForNoReferralRateAndTakesItsVoucher) {
  LogIn();
  // The delay is far longer than the 9 seconds allowed below, so an order that waited for this
  // reply would fail the test.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetAmountInfo)}, {"delay", 60'000}}));
  DropKeptBalances();
  const QuickTime time;
  Lobby().OpenDepositWnd({}, true, 1000);
  time.SecondsUntil([&] { return Screen.Find("SubmitBtn"); });
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  EXPECT_LT(time.SecondsUntil([&] { return Sandbox.RequestCount(kPayPath) == 1; }), 9);
  // The recorded request holds its body as text, which has to be parsed again before the voucher
  // can be read. For 1000 the page takes V1 by itself.
  EXPECT_EQ(Json::Read<JsonValue>(Sandbox.LastRequest(kPayPath)["body"].ToText())["cashVoucherId"].ToText(),
            "V1");
}

// With the voucher list out of reach after the first order, the page has to remember by itself
// which voucher that order took.
TEST_F(DepositPageTest, ASpentVoucherIsNotTakenAgainThoughTheListIsMissing) {
  Open();
  // Places an order of 1000 and returns the voucher that was sent with it. It waits for the
  // loading cover to go, because only then is the last recorded request the one of this order.
  const auto order = [&] {
    Press("Quick 1000");
    Tap("SubmitBtn");
    EXPECT_TRUE(WaitUntil([&] { return !UILoading::Current()->IsShow(); }, 2000));
    return Json::Read<JsonValue>(Sandbox.LastRequest(kPayPath)["body"].ToText())["cashVoucherId"].ToText();
  };
  // Set after the page has opened, so the vouchers are known once. Just the reload after the order
  // fails to come.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/cashVoucher/*"}, {"delay", 60'000}}));
  const QString first = order();
  EXPECT_NE(first, "");
  EXPECT_NE(order(), first);
  EXPECT_EQ(Orders().size(), 2);
}

// A voucher can run out while the page is open. The order then has to stop, so that the player
// sees the smaller bonus before he agrees to it.
TEST_F(DepositPageTest, AVoucherThatHasEndedGivesWayBeforeTheOrder) {
  Open();
  Press("Quick 500");
  EXPECT_EQ(Line("CashVoucherRebateText"), "+₹ 50");
  // Moves the time on by three days, past the end of V1 but not of V2.
  const QuickTime time = AfterDays(3);
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  // The second tap of a double tap comes before the player can have read the message, so it
  // mustn't count as his consent.
  Screen.Finger.TapAfter(200);
  time.SecondsUntil([&] { return Screen.Find("ToastText") && Requests.IsQuietFor(100); });
  EXPECT_TRUE(Shows("Your voucher is no longer valid"));
  // V2 has taken over, with 5% of 500.
  EXPECT_EQ(Line("CashVoucherRebateText"), "+₹ 25");
  EXPECT_TRUE(Orders().empty());
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  time.SecondsUntil([&] { return !OpenedPages.isEmpty(); });
  ASSERT_EQ(Orders().size(), 1);
  EXPECT_EQ(Orders()[0]["cashVoucherId"].ToText(), "V2");
}

// Mixes random amounts, double taps and broken replies. Whatever happens, a round must leave
// exactly one order, for the amount that was on the screen.
TEST_F(DepositPageTest, DoubleTapsAndBrokenRepliesLeaveOneOrderOfTheAmountShown) {
  LogInAsNewPlayer();
  // The fixed seed makes a failing round repeatable. The C++ standard lays down the sequence of
  // mt19937, whereas a distribution class could differ between libraries, so the numbers are taken
  // with a plain remainder.
  std::mt19937 random(12);
  // The rounds share one sequence: fault, amount, pause. A further call anywhere in the loop
  // shifts the numbers of what comes after it.
  const auto oneOf = [&](int count) { return static_cast<int>(random() % count); };
  const int tries = qEnvironmentVariableIsSet("THOROUGH") ? 100 : 12;
  for (int round = 0; round < tries; ++round) {
    SCOPED_TRACE(round);
    Open();
    const JsonValue faults[] = {JsonValue::Object({{"path", kPayPath}, {"close", true}}),
                                JsonValue::Object({{"path", kPayPath}, {"cut", true}}),
                                JsonValue::Object({{"path", kPayPath}, {"delay", 120}}),
                                JsonValue::Object({{"path", "/activity-api/*"}, {"delay", 40}})};
    // Five outcomes for four faults: 0 to 3 pick one and 4 leaves the server undisturbed.
    if (const int fault = oneOf(5); fault < 4) Sandbox.AddFault(faults[fault]);
    Press("Quick 500");
    // Goes from 0 to 59999 and so beyond the limits on both sides. For instance 55000 is cut to
    // 50000.
    Type("MoneyInputField", QString::number(oneOf(60000)));
    // Read after the correction, since the order is to match what the player saw and not what he
    // typed.
    const QString shown = AmountField();

    const QQuickItem* const submit = Screen.Find("SubmitBtn");
    // Worked out before the first tap. The button may be gone when the second tap falls, and that
    // tap must still land on the same spot.
    const QPointF place = submit->mapToScene(submit->boundingRect().center());
    Screen.Finger.Tap(place);
    const int pause = oneOf(200);
    Await(Delay(pause));
    Screen.Finger.TapAfter(pause, place);
    AwaitPhase("ready");
    // The exact count catches both a doubled and a missing order. It holds for lost and late
    // replies too, since the server has placed those orders.
    ASSERT_EQ(Orders().size(), round + 1);
    EXPECT_EQ(Orders().back()["amount"].ToDecimal(), shown.toInt());
    Sandbox.ClearFaults();
    Dialogs().ClearAllDialog();
    Tap("BackButton");
  }
}

// The extra of 10% stands in for the usual 5%: on 2000 it gives 200 and not 300. It may be used
// once, so the page has to tell a placed order from a refused or doubtful one.
TEST_F(DepositPageTest, OnlyAPlacedOrderUsesTheReliefRateUp) {
  Open();
  Press("Quick 2000");
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 100");
  // The player may win the extra in a popup above the open page.
  Lobby().OpenDepositWnd({}, true, -1, ReliefRechargeResult{"7", 10, {"swiftpay"}});
  ASSERT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 200"; }));
  EXPECT_EQ(AmountField(), "2000");
  // Answers the path for orders with an extra, which isn't the ordinary payment path, and then
  // submits. The form must still be there, since nothing is filled in again.
  const auto answer = [&](const char* body) {
    Sandbox.AddFault(JsonValue::Object({{"path", "/fund-api/deposit/reliefPay.html"}, {"body", body}}));
    Tap("SubmitBtn");
    Settle();
  };
  // None of the three replies proves an order, so the rate stays. A readable message is shown as
  // it came, while one in Chinese is replaced by the page's own words.
  for (const auto& [body, message] :
       {std::pair(R"({"code":"200"})", "can't tell whether your order was placed"),
        std::pair(R"({"code":"400","message":"太晚了"})", "Your 10% extra may have ended"),
        std::pair(R"({"code":"400","message":"Too late"})", "Too late")}) {
    answer(body);
    EXPECT_TRUE(Shows(message));
    Dialogs().ClearAllDialog();
    EXPECT_EQ(Line("ResultBonusText"), "+₹ 200");
  }
  // Data with a payment link means that the order was placed, and that uses the extra up.
  answer(R"({"code":"200","data":{"errorCode":"0","payResult":{"payLink":"http://localhost/pay"}}})");
  AwaitPhase("ready");
  Press("Quick 2000");
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 100");

  // The reply is lost, but the offer tells that the extra was used.
  Lobby().OpenDepositWnd({}, true, -1, ReliefRechargeResult{"7", 10, {"swiftpay"}});
  ASSERT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 200"; }));
  Sandbox.AddFault(
      JsonValue::Object({{"path", "/activity-api/reliefRecharge/info"},
                         {"body", R"({"code":"200","data":{"status":true,"meetConditions":false}})"}}));
  // The same reply as in the first case above, but now the server's offer says that the conditions
  // are no longer met. That decides what the reply left open, and the rate falls back to 5%.
  answer(R"({"code":"200"})");
  EXPECT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 100"; }));
  // As long as an extra applied, no order took the ordinary path, which would have lost the player
  // his 10%.
  EXPECT_EQ(Sandbox.RequestCount(kPayPath), 0);
}

// Turning to another channel costs the player his input. So the page turns only if the channel
// that is open doesn't pay the extra and one that does exists.
TEST_F(DepositPageTest, ThePageTurnsToAChannelThatPaysAnExtraUnlessItShowsOneAlready) {
  const auto win = [](const QStringList& channels) { return ReliefRechargeResult{"7", 10, channels}; };
  Open(-1, win({"bank", "card"}));
  EXPECT_TRUE(Screen.Find("Channel card")->property("selected").toBool());
  Type("MoneyInputField", "777");
  // The rows build on each other. Card already pays the extra in the first and an empty list asks
  // for nothing in the second, so 777 stays. In the third the unknown channel is skipped, the page
  // turns to swiftpay and starts at 100.
  for (const auto& [channels, shown, amount] : {std::tuple(QStringList{"swiftpay", "card"}, "card", "777"),
                                                {QStringList(), "card", "777"},
                                                {QStringList{"gone", "swiftpay"}, "swiftpay", "100"}}) {
    SCOPED_TRACE(channels.join(' ').toStdString());
    Lobby().OpenDepositWnd({}, true, -1, win(channels));
    AwaitPhase("ready");
    EXPECT_TRUE(Screen.Find(QString("Channel ") + shown)->property("selected").toBool());
    EXPECT_EQ(AmountField(), amount);
  }
}

// Three wishes compete while replies are slow: the channel pressed before, the one the extra turns
// to, and one pressed after. The latest wins, whatever order the replies come in.
TEST_F(DepositPageTest, WhatWasLoadingWhenAnExtraTurnsThePageTakesItsPlaceOnlyIfThePlayerChoosesIt) {
  for (const auto& [before, after, shown] : {std::tuple("Channel card", "", "Channel usdt"),
                                             {"Channel swiftpay", "Channel card", "Channel card"}}) {
    SCOPED_TRACE(shown);
    Open();
    // The two delays differ so that the replies overlap: a channel's details can arrive while the
    // list of channels is still on its way.
    Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::RechargeByChannelUrl)}, {"delay", 200}}));
    Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::RechargeChannelsUrl)}, {"delay", 600}}));
    Press(before);
    Lobby().OpenDepositWnd({}, true, -1, ReliefRechargeResult{"7", 10, {"usdt"}});
    // The first row names no later channel, so there the page must stay with the extra's own,
    // usdt.
    if (*after) Press(after);
    // Looks twice: as soon as the page calls itself ready, and again after the late replies have
    // had their chance to overturn it.
    for (const bool isSettled : {false, true}) {
      if (isSettled) Settle();
      ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Page")->property("phase") == "ready"; }));
      EXPECT_TRUE(Screen.Find(shown)->property("selected").toBool()) << isSettled;
    }
    Sandbox.ClearFaults();
    Tap("BackButton");
  }
}

// The server refuses this extra by itself, without a fault. The page asks before it goes on at the
// lower rate, and keeps the rate if the player cancels.
TEST_F(DepositPageTest, AnExtraThatIsRefusedGoesOnlyWhenThePlayerAgrees) {
  const ReliefRechargeResult ended{"relief", 10, {"swiftpay", "bank"}};
  Open(2000, ended);
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 200");
  // Cancelling comes first because it must change nothing: the second round submits again and gets
  // the same question. On 2000 the agreement brings the bonus from 200 down to 100.
  for (const auto& [answer, bonus] : {std::pair("CancelBtn", "+₹ 200"), std::pair("ComfirmBtn", "+₹ 100")}) {
    Tap("SubmitBtn");
    ASSERT_TRUE(Shows("not available") && Shows("Your 10% extra may have ended"));
    Save("wallet/deposit_relief_refused");
    Tap(answer);
    EXPECT_EQ(Line("ResultBonusText"), bonus);
  }
  EXPECT_EQ(AmountField(), "2000");
  EXPECT_TRUE(Orders().empty());
  // The agreement alone ordered nothing. The player submits once more, now knowing the bonus he
  // will get.
  Tap("SubmitBtn");
  Settle();
  ASSERT_EQ(Orders().size(), 1);

  // A player may have made a bank transfer before he orders it. So the window stays open with all that he has
  // filled in.
  Lobby().OpenDepositWnd({}, true, 2000, ended);
  Choose("Channel bank");
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("TransferPaymentWnd"));
  Fill("Account holder", "Asha Demo");
  Fill("Transfer reference", "123456789012");
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 200");
  Tap("SubmitBtn");
  Tap("ComfirmBtn");
  EXPECT_NE(Line("ResultBonusText"), "+₹ 200");
  // No field has been filled in again, so this order goes through only if the name and the
  // reference survived the refusal.
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(Orders().size(), 2);
}

// A reply that carries data counts as a placed order unless it says outright that the payment
// failed. The rows vary the kind of payment and the place where number and message stand.
TEST_F(DepositPageTest, AnOrderWithDataIsPlacedWhateverItsErrorCode) {
  Open();
  // Said lists the words that must appear. OpenedPages is a running total over the rows: the first
  // two open a page and the others leave it at 2.
  struct {
    const char* Data;
    QStringList Said;
    int OpenedPages;
  } const answers[] = {
      {R"("payType":"ONLINE","payResult":{"payLink":"http://localhost/pay"})", {"Your last order"}, 1},
      {R"("payType":"CRYPTO_TRANSFER","payResult":{"payLink":"http://localhost/pay"})", {"submitted"}, 2},
      {R"("payType":"ONLINE","errorMsg":"Ask us","orderNo":"R9")", {"Ask us", "R9"}, 2},
      {R"("payType":"BANK_TRANSFER","errorMsg":"Bank is slow","orderNo":"R9")", {"Bank is slow", "R9"}, 2},
      {R"("payType":"BANK_TRANSFER","payResult":{"orderId":"R8"})", {"was placed", "R8"}, 2},
      {R"("payType":"ONLINE","errorMsg":"通道维护","orderNo":"R7")", {"wrong with this order", "R7"}, 2},
      {R"("payType":"ONLINE","payResult":{"errMsg":"ok","orderId":"R6"})", {"was placed", "R6"}, 2},
  };
  for (const auto& answer : answers) {
    SCOPED_TRACE(answer.Data);
    Sandbox.AddFault(JsonValue::Object(
        {{"path", kPayPath},
         {"body", R"({"code":"200","data":{"errorCode":"0",)" + QString(answer.Data) + "}}"}}));
    Tap("SubmitBtn");
    for (const QString& words : answer.Said) EXPECT_TRUE(Shows(words)) << words.toStdString();
    EXPECT_EQ(OpenedPages.size(), answer.OpenedPages);
    // A tap beside the dialog, which must not close one that shows an order number.
    Screen.Finger.Tap(QPointF(10, 60));
    Settle();
    // A row with a number names two texts and must leave 2 - 1 = 1 dialog. A row without one must
    // leave none.
    EXPECT_EQ(Dialogs().DialogBoxCount(), answer.Said.size() - 1) << "a number stays until it is closed";
    Dialogs().ClearAllDialog();
  }
}

// The outside wallet pays at once and without a payment page, so a second order would take real
// money before the player could stop it.
TEST_F(DepositPageTest, HoweverOftenThePlayerTapsTheOutsideWalletPaysOnce) {
  LogIn();
  Sandbox.Control("PUT", "outside-wallet", JsonValue::Object({{"bound", true}, {"balance", 900}}));
  Open();
  Choose("Channel vcpay");
  ASSERT_TRUE(Shows("900"));
  Press("Quick 500");
  // The success dialog may cover the button. Tapping goes on at the old spot, as an impatient
  // finger would.
  const QPointF place = PlaceOf("SubmitBtn");
  Screen.Finger.Tap(place);
  GoOnTapping(place, 1200);
  EXPECT_EQ(Orders().size(), 1);
  EXPECT_TRUE(Shows("Deposit submitted"));
}

// Between tap and order the player may have to answer a reminder or log in. The guard against
// double taps must last through that break as well.
TEST_F(DepositPageTest, AnOrderCountsForItsButtonThoughAQuestionOrALoginCameBetween) {
  for (const bool isLogin : {false, true}) {
    SCOPED_TRACE(isLogin ? "login" : "reminder");
    Open();
    Type("MoneyInputField", "777");
    // The second round finds the order of the first one, so the count starts from here.
    const size_t before = Orders().size();
    const QPointF place = PlaceOf("SubmitBtn");
    if (isLogin) {
      // The session ends before the tap, so the order has to wait for the login and then go on by
      // itself.
      PlayerInformation::EndSession();
      Settle();
      Screen.Finger.Tap(place);
      LogInThroughThePopup();
      ASSERT_TRUE(Closes(DialogManager::PopLoginAndRegisterAssetsName));
    } else {
      Press("CashVoucherOptionBtn");
      PickRow("Don't use a voucher");
      Screen.Finger.Tap(place);
      // In the reminder about the voucher, cancelling means going on without one. Confirming would
      // lead back to the voucher.
      Tap("CancelBtn");
    }
    GoOnTapping(place, 400);
    EXPECT_EQ(Orders().size(), before + 1);
    EXPECT_EQ(Orders().back()["amount"].ToDecimal(), 777);
    Dialogs().ClearAllDialog();
    Tap("BackButton");
  }
}

// The server may send the word success in the field for errors. The dialog must show its usual
// text with the number R5 and not quote that word as a complaint.
TEST_F(DepositPageTest, TheWordOfEverySuccessIsNoErrorOfAnOrder) {
  Open();
  Sandbox.AddFault(JsonValue::Object(
      {{"path", kPayPath},
       {"body", R"({"code":"200","data":{"errorCode":"0","errorMsg":"success","orderNo":"R5"}})"}}));
  Tap("SubmitBtn");
  ASSERT_TRUE(WaitUntil([this] { return Screen.Find("ContentText"); }));
  EXPECT_EQ(Screen.Find<TextItem>("ContentText")->Text(),
            TextOf("DepositSuccessful", {{"TransactionNo", "R5"}}));
}

// Here the reply has data, but its payment result says success is false. That is a refusal, so no
// order is remembered and no voucher is spent.
TEST_F(DepositPageTest, WhatTheProviderRefusesIsNotPlacedAndLeavesTheForm) {
  Open();
  Type("MoneyInputField", "777");
  // A reason the player can read is passed on. A Chinese one or none at all is replaced by a
  // general sentence.
  for (const auto& [reason, said] : {std::pair("Channel under maintenance", "Channel under maintenance"),
                                     std::pair("通道维护", "This method isn't available right now"),
                                     std::pair("", "This method isn't available right now")}) {
    const QString body = R"({"code":"200","data":{"payResult":{"success":false,"errMsg":"%1"}}})";
    Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"body", body.arg(reason)}}));
    Tap("SubmitBtn");
    EXPECT_TRUE(Shows(said));
    Settle();
    // The refusal is a passing message and not a dialog, and no button for a last order may
    // appear, since there is none to pay.
    EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
    EXPECT_FALSE(Screen.Find("PayBtn"));
    EXPECT_EQ(AmountField(), "777");
    EXPECT_NE(Line("CashVoucherRebateText"), "");
  }
}

// With a transfer the player may have paid before he orders. A refusal with a reason keeps the
// window and his reference, but one without a reason is treated as an order that may be on its
// way.
TEST_F(DepositPageTest, ARefusalOfWhatHeHasPaidHimselfIsNoDepositAndKeepsHisReference) {
  LogIn();
  Sandbox.Control("PUT", "outside-wallet", JsonValue::Object({{"bound", true}, {"balance", 900}}));
  const auto answer = [&](const char* payType, const char* reason) {
    Sandbox.ClearFaults();
    const QString body =
        R"({"code":"200","data":{"payType":"%1","payResult":{"success":false,"errMsg":"%2"}}})";
    Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"body", body.arg(payType, reason)}}));
    Tap("SubmitBtn");
  };
  const char* const reason = "This reference was used before";
  for (const auto& [channel, payType, field, typed] :
       {std::tuple("Channel bank", "BANK_TRANSFER", "Transfer reference", "123456789012"),
        std::tuple("Channel pocket", "THIRD_PARTY_TRANSFER", "Mobile number", "9123456789")}) {
    SCOPED_TRACE(channel);
    Open();
    Choose(channel);
    Tap("SubmitBtn");
    ASSERT_TRUE(Reaches("TransferPaymentWnd"));
    // Compared as std::string, because two const char pointers would be compared by address. Just
    // the bank transfer asks for the holder here.
    if (channel == std::string("Channel bank")) Fill("Account holder", "Asha Demo");
    Fill(field, typed);
    answer(payType, reason);
    EXPECT_TRUE(Shows(reason));
    Settle();
    EXPECT_TRUE(Lobby().IsCurrentWnd("TransferPaymentWnd"));
    // Submits again without filling anything in, which works only if the refusal before has left
    // the fields alone.
    answer(payType, "参考号重复");
    EXPECT_TRUE(Shows("The payment wasn't accepted"));
    Settle();
    answer(payType, "");
    EXPECT_TRUE(Reaches("DepositWnd")) << "without a reason the transfer may be on its way";
    Settle();
    Tap("BackButton");
  }
  Open();
  Choose("Channel vcpay");
  ASSERT_TRUE(Shows("900"));
  answer("ONLINE", reason);
  EXPECT_TRUE(Shows(reason));
  Settle();
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  // The outside wallet follows the same rule: with a reason it is a refusal, and without one the
  // deposit counts as submitted.
  answer("ONLINE", "");
  EXPECT_TRUE(Shows("Deposit submitted"));
}

// The session ends while an order is under way. The outcome concerns the player who placed it, so
// another who logs in meanwhile must neither read of it nor be sent to its payment page.
TEST_F(DepositPageTest, AnOrderWhoseSessionEndsIsToldToItsPlayerAlone) {
  const QString unknown = "can't tell whether your order was placed";
  enum Next { Nobody, Himself, Another };
  const char* const refusal = R"({"code":"500","message":"Not now"})";
  // OpenedPages is a running total again: the payment page opens just in the second case, where
  // the same player is back when the reply comes.
  const struct {
    Next Next;
    const char* Body;
    bool IsUnknown;
    int OpenedPages;
  } cases[] = {{Nobody, nullptr, true, 0},  {Himself, nullptr, false, 1}, {Another, nullptr, false, 1},
               {Nobody, refusal, false, 1}, {Nobody, "", true, 1},        {Himself, "", true, 1}};
  for (const auto& each : cases) {
    SCOPED_TRACE(&each - cases);
    Open();
    Press("Quick 500");
    JsonValue fault = JsonValue::Object({{"path", kPayPath}, {"delay", 500}});
    // A null pointer leaves the sandbox's own reply in place, so such a case places an ordinary
    // order that is merely answered late.
    if (each.Body) fault.Set("body", each.Body);
    Sandbox.AddFault(fault);
    const int sent = Sandbox.RequestCount(kPayPath);
    Tap("SubmitBtn");
    // The request must have reached the server before the session ends. Otherwise the order might
    // not be sent at all and the test would check something else.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kPayPath) == sent + 1; }));
    PlayerInformation::EndSession();
    if (each.Next == Himself) SandboxServices::LogIn();
    if (each.Next == Another) SandboxServices::LogInAsNewPlayer();
    Settle();
    EXPECT_EQ(Shows(unknown), each.IsUnknown);
    if (each.IsUnknown && each.Next == Nobody) {
      // Nobody is logged in, so the way to the transactions leads through the login first.
      Tap("ComfirmBtn");
      EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName)) << "before his transactions";
    }
    EXPECT_EQ(OpenedPages.size(), each.OpenedPages);
    Dialogs().ClearAllDialog();
    Sandbox.ClearFaults();
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    LogIn();
  }
}

// The page remembers the last order, so that the player can still pay it if no browser opened or
// he closed it. It offers the way back but doesn't claim to know whether the order is paid.
TEST_F(DepositPageTest, TheLastOrderLeadsBackToItsPaymentAndSaysNothingOfItsState) {
  bool hasBrowser = false;
  // The launcher reads the flag by reference, so setting it later gives this player a browser
  // without a new launcher.
  OutsideAddress::SetLauncher([&](const QUrl& page) {
    if (hasBrowser) OpenedPages.append(page);
    return hasBrowser;
  });
  Open();
  Press("Quick 500");
  Tap("SubmitBtn");
  ASSERT_TRUE(Shows("No browser found"));
  const JsonValue order = Orders().at(0);
  EXPECT_TRUE(Shows(order["orderNo"].ToText()));
  Save("wallet/deposit_no_browser");
  // Confirming copies the payment address, so it can be opened elsewhere. It is compared below
  // with the one that the pay button opens.
  Tap("ComfirmBtn");
  EXPECT_TRUE(QGuiApplication::clipboard()->text().contains("/pay?token="));

  Settle();
  EXPECT_TRUE(Shows("Your last order: ₹ 500"));
  Save("wallet/deposit_last_order");
  Tap("BackButton");
  LogInAsNewPlayer();
  Open();
  EXPECT_FALSE(Screen.Find("PayBtn")) << "it is another player's";
  Tap("BackButton");
  LogIn();
  Open();
  hasBrowser = true;
  Tap("PayBtn");
  ASSERT_EQ(OpenedPages.size(), 1);
  EXPECT_EQ(OpenedPages.front().toString(), QGuiApplication::clipboard()->text());
  Sandbox.Control("POST", "pay-order");
  // Plays the return from the browser. No push has been sent yet, so coming back to the foreground
  // has to refresh the balance by itself.
  Q_EMIT qGuiApp->applicationStateChanged(Qt::ApplicationActive);
  EXPECT_TRUE(WaitUntil([&] {
    return LobbyTopbar::Current()->AmountText->Text() == Money::Figure(Balance());
  })) << "no push has told of it";
  // The sum equals the remembered order of 500, which therefore counts as paid, and its button
  // goes.
  Lobby().PlayWebSocketEvent("recharge_add", "500");
  EXPECT_FALSE(Screen.Find("PayBtn"));

  Settle();
  Choose("Channel bank");
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("TransferPaymentWnd"));
  Fill("Account holder", "Asha Demo");
  Fill("Transfer reference", "123456789012");
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_TRUE(Shows("Your last order: ₹ 1,000") && Shows("Your balance rises when the payment arrives."));
  Settle();
  Save("wallet/deposit_after_transfer");
  // A bank transfer has no payment page to return to, so the same button leads to the account
  // details instead.
  Tap("PayBtn");
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  Tap("BackButton");
  Tap("DismissBtn");
  EXPECT_FALSE(Screen.Find("DismissBtn"));
}

// An arrival names a sum but no order. The page may settle its last order only when the sums
// agree, and otherwise has to leave the question open.
TEST_F(DepositPageTest, WhatHasArrivedIsToldOnThePageAndNeverOfTheNextOrder) {
  // Raises the event itself and gives just the sum, as no order is attached to it.
  const auto arrive = [](const char* sum) {
    WebSocketEventManager::Instance().TriggerWebSocketEvent(WebSocketEventManager::EventRECHARGE_ADD, sum);
  };
  const auto order = [&] {
    Press("Quick 500");
    Tap("SubmitBtn");
    Settle();
  };
  Open();
  arrive("1000");
  ASSERT_TRUE(Shows("Your deposit of ₹ 1,000 has arrived")) << "a bank transfer has no order here";
  Save("wallet/deposit_arrived");
  // Ordering has to clear the notice of the 1,000. Left standing, it could be read as the payment
  // of this new order.
  order();
  EXPECT_TRUE(Screen.Find("PayBtn"));
  EXPECT_TRUE(Shows("Your balance rises when the payment arrives.")) << "what came before isn't this order's";

  // This amount may belong to another order, or to this one less a fee.
  arrive("480");
  EXPECT_TRUE(Shows("Your last order: ₹ 500") && Shows("₹ 480 has just arrived. If it was this one"));
  EXPECT_TRUE(Screen.Find("PayBtn"));
  Save("wallet/deposit_maybe_arrived");
  Sandbox.AddFault(
      JsonValue::Object({{"path", kPayPath}, {"body", R"({"code": "500", "message": "Not now"})"}}));
  // The server refuses this order, so the earlier one remains the last and keeps its open question
  // about the 480.
  order();
  EXPECT_TRUE(Shows("Not now") && Shows("If it was this one")) << "no other order has taken its place";
  // 500 matches the order, so it is settled. The 480 hasn't been dismissed yet, so both sums stand
  // in one notice.
  arrive("500");
  EXPECT_TRUE(Shows("Your deposit of ₹ 480 + ₹ 500 has arrived"));
  EXPECT_FALSE(Screen.Find("PayBtn"));
  Press("DismissBtn");
  EXPECT_FALSE(Screen.Find("DismissBtn"));

  // After the dismissal a new notice starts from nothing and doesn't add to the sums before.
  arrive("70");
  EXPECT_TRUE(Shows("Your deposit of ₹ 70 has arrived"));
  LogInAsNewPlayer();
  EXPECT_FALSE(Screen.Find("DismissBtn")) << "it is another player's";
  arrive("80");
  EXPECT_TRUE(Shows("Your deposit of ₹ 80 has arrived"));
  Sandbox.ClearFaults();
  Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"close", true}}));
  // The reply is lost and the order may exist, so the notice of the 80 goes just as it would for
  // an order known to be placed.
  order();
  EXPECT_TRUE(Shows("Outcome unknown"));
  EXPECT_FALSE(Screen.Find("DismissBtn")) << "it would pass for this order's";
  Dialogs().ClearAllDialog();
  Tap("BackButton");
  Open();
  EXPECT_FALSE(Screen.Find("DismissBtn"));
}

// News that arrives during a game waits for the lobby's banner. The deposit page may tell it
// earlier, but once the banner has done so the page must be silent.
TEST_F(DepositPageTest, WhatHasArrivedDuringAGameIsToldOnThePageAboveItUntilTheBannerTellsIt) {
  LogIn();
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Lobby().PlayWebSocketEvent("recharge_add", "500");
  Open();
  EXPECT_TRUE(Shows("Your deposit of ₹ 500 has arrived"));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  // Leaves the game, and only then may the banner come.
  Tap("BackButton");
  ASSERT_TRUE(Shows("₹ 500 has arrived"));
  ASSERT_TRUE(Closes("PopBetReward"));
  Open();
  EXPECT_FALSE(Screen.Find("DismissBtn"));
}

// The card's form arrives after the player has moved on to the bank. It must be dropped, or he
// would fill in a form that belongs to another channel.
TEST_F(DepositPageTest, ALateFormNeverStandsUnderAnotherAccount) {
  Open();
  const QString fields = "/fund-api/deposit/getFields";
  Sandbox.AddFault(JsonValue::Object({{"path", fields}, {"delay", 400}}));
  Press("Channel card");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  // Makes sure that the card's request is really under way before the channel changes. Without
  // this there might be no late reply to test.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(fields) == 2; }));
  Choose("Channel bank");
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  EXPECT_FALSE(Screen.Find("Form"));
  EXPECT_EQ(AmountField(), "1000");
}

// Pocket offers fixed amounts, so 700 becomes 1000 there. The wish for 700 itself is kept, and
// swiftpay, which takes free amounts, gets it back and not the 1000.
TEST_F(DepositPageTest, WhereAmountsAreFixedAnOffersAmountBecomesTheNextThatIsOffered) {
  Open(700);
  for (const auto& [channel, amount] :
       {std::pair("pocket", "1000"), std::pair("swiftpay", "700"), std::pair("pocket", "1000")}) {
    Choose(QString("Channel ") + channel);
    EXPECT_EQ(AmountField(), amount);
    // The typed 300 must not stick either: pocket shows 1000 again on the next visit.
    if (channel == std::string("swiftpay")) Type("MoneyInputField", "300");
  }
  // Nothing on offer reaches 9000, so the largest amount has to do.
  Lobby().OpenDepositWnd({}, true, 9000);
  EXPECT_TRUE(WaitUntil([&] { return AmountField() == "2000"; })) << "the largest";
}

// What is filled in for one channel must survive a look at another, and the order must carry the
// data of the channel it is placed with.
TEST_F(DepositPageTest, TheFormAndTheProtocolTravelWithTheOrder) {
  Open();
  Choose("Channel card");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Fill("Account holder", "Asha Demo");
  Fill("Mobile number", "9000000001");
  Press("DropDownBtn");
  PickRow("Monsoon Demo Bank");
  // Away and back again: the name, number and bank given above must still be there, because they
  // aren't entered a second time.
  Choose("Channel usdt");
  Choose("Channel card");
  Save("wallet/deposit_form");
  Tap("SubmitBtn");
  Settle();
  // The quotation mark after 500 is left out on purpose of the match, so an identifier that merely
  // begins with these digits is accepted too.
  ExpectRequest("POST " + kPayPath,
                {R"("name":"Asha Demo")", R"("bankId":"2")", R"("itemId":"500)", R"("accountType":"")"});

  Choose("Channel usdt");
  EXPECT_TRUE(Shows("TRC20"));
  Press("DropDownBtn");
  PickRow("ERC20");
  // The same detour for the network, where falling back to TRC20 would send the money over a chain
  // the player didn't choose.
  Choose("Channel card");
  Choose("Channel usdt");
  Tap("SubmitBtn");
  ASSERT_TRUE(WaitUntil([&] { return OpenedPages.size() == 2; }));
  EXPECT_EQ(Orders().back()["accountType"].ToText(), "ERC20");

  Open();
  Choose("Channel usdt");
  Press("DropDownBtn");
  PickRow("BEP20");
  auto* const form = SceneObject::Of(Screen.Find("Form"))->GetComponent<PayAccountForm>();
  // Hands the form a new list without the chosen BEP20. It must move to one that is on offer, or
  // the order would name a closed network.
  form->SetData("usdt-chain", {{.Name = "Tron", .Code = "TRC20"}}, {}, {});
  EXPECT_EQ(form->ProtocolCode(), "TRC20") << "the chosen one has closed";
}

// Whoever declines his voucher is asked once more. One answer points him to the voucher and the
// other takes him on to the transfer window.
TEST_F(DepositPageTest, TheReminderLeadsToTheVoucherOrOnToThePayee) {
  Open();
  Choose("Channel bank");
  Press("CashVoucherOptionBtn");
  PickRow("Don't use a voucher");
  Tap("SubmitBtn");
  Tap("ComfirmBtn");
  EXPECT_TRUE(Screen.Find("Page")->property("pointsAtVoucher").toBool());
  Tap("SubmitBtn");
  Tap("CancelBtn");
  ASSERT_TRUE(Reaches("TransferPaymentWnd"));
  EXPECT_EQ(Line("GetMoneyText"), "₹ 1,000");
  // For a bank channel submitting just opens the next window. The order isn't placed before the
  // transfer is handed in there.
  EXPECT_TRUE(Orders().empty());
}

// The player's own choice outranks the page's. It must survive a new amount and a new login, and
// end with the order it was made for.
TEST_F(DepositPageTest, AVoucherThatWasChosenOrDeclinedStaysSoUntilTheOrder) {
  // The values are row numbers in the list of vouchers: row 0 declines and row 2 is V2.
  enum Choice { Declined, Rate = 2 };
  const auto choose = [&](Choice choice) {
    Press("CashVoucherOptionBtn");
    Tap("Row" + QString::number(choice));
    ASSERT_TRUE(Closes("PopListSelect"));
  };
  // Clears the amount on the way, so the choice is tested against a moment in which no voucher
  // could apply.
  const auto typeAnew = [&] {
    Press("CleanInputBtn");
    Screen.Keys.Type("4000");
    Screen.Find<TextFieldItem>("MoneyInputField")->Deactivate();
  };
  Open();
  // On 4000 the chosen V2 gives 5%, which is 200. V1 would give 50, so the sum shows at once if
  // the page has chosen anew.
  for (const auto& [choice, bonus, voucher] :
       {std::tuple(Rate, "+₹ 200", "V2"), std::tuple(Declined, "", "")}) {
    SCOPED_TRACE(voucher);
    Press("Quick 1000");
    choose(choice);
    typeAnew();
    EXPECT_EQ(Line("CashVoucherRebateText"), bonus);
    PlayerInformation::EndSession();
    LogIn();
    Settle();
    EXPECT_EQ(Line("CashVoucherRebateText"), bonus);
    Tap("SubmitBtn");
    if (choice == Declined) Tap("CancelBtn");
    Settle();
    EXPECT_EQ(Orders().back()["cashVoucherId"].ToText(), voucher);
  }
  Press("Quick 1000");
  EXPECT_NE(Line("CashVoucherRebateText"), "") << "that was another deposit";
}

// A new login throws the loaded vouchers away. An order tapped too early has to wait for them, and
// must stop if the chosen one is gone or the list can't be loaded.
TEST_F(DepositPageTest, AfterANewLoginTheChosenVoucherTravelsWithTheOrder) {
  const QString vouchers = "/activity-api/cashVoucher/canUseList";
  Open();
  Press("Quick 1000");
  Press("CashVoucherOptionBtn");
  Tap("Row2");
  ASSERT_TRUE(Closes("PopListSelect"));
  // Ends the session and logs in directly at the services, without the popup, so the next tap can
  // come while the vouchers are still loading.
  const auto comeBack = [&] {
    PlayerInformation::EndSession();
    Settle();
    SandboxServices::LogIn();
  };
  // He taps before his vouchers have come.
  Sandbox.AddFault(
      JsonValue::Object({{"path", vouchers},
                         {"delay", 300},
                         {"body", R"({"code":"200","data":[{"id":"V9","expireTime":4102444800000}]})"}}));
  comeBack();
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  EXPECT_TRUE(Shows("Your voucher is no longer valid"));
  Settle();
  EXPECT_TRUE(Orders().empty()) << "he hasn't chosen the one that is left";

  Sandbox.ClearFaults();
  Sandbox.AddFault(JsonValue::Object({{"path", vouchers}, {"delay", 600}}));
  comeBack();
  // The real list is back, only late. The order waits and takes V2, since the choice has outlived
  // the list in which it was missing.
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  ASSERT_TRUE(WaitUntil([&] { return Orders().size() == 1; }));
  EXPECT_EQ(Orders()[0]["cashVoucherId"].ToText(), "V2");
  Settle();

  // If the vouchers can't be loaded, the player first sees what the deposit brings without them.
  Sandbox.ClearFaults();
  Sandbox.AddFault(JsonValue::Object({{"path", vouchers}, {"delay", 200}, {"close", true}}));
  comeBack();
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  EXPECT_TRUE(Shows("no order was placed"));
  Settle();
  EXPECT_EQ(Orders().size(), 1);
  // The first tap showed him the deposit without vouchers. The second counts as his consent, so a
  // lasting outage doesn't keep him from paying in.
  Tap("SubmitBtn");
  EXPECT_TRUE(WaitUntil([&] { return Orders().size() == 2; })) << "he isn't kept from it";
}

// The session is gone when the transfer is handed in. Nothing is sent before the login, and
// afterwards the order goes on by itself with the voucher it was promised.
TEST_F(DepositPageTest, ATransferWhoseSessionHasEndedAsksForTheLoginAndKeepsItsVoucher) {
  Open();
  Choose("Channel bank");
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("TransferPaymentWnd"));
  Fill("Account holder", "Asha Demo");
  Fill("Transfer reference", "123456789012");
  PlayerInformation::EndSession();
  Settle();
  Tap("SubmitBtn");
  ASSERT_TRUE(Opens("PopLoginAndRegister"));
  EXPECT_EQ(Sandbox.RequestCount(kPayPath), 0);
  LogInThroughThePopup();
  ASSERT_TRUE(WaitUntil([&] { return Orders().size() == 1; }));
  EXPECT_EQ(Orders()[0]["cashVoucherId"].ToText(), "V1");
  EXPECT_TRUE(Reaches("DepositWnd"));
}

// While a transfer waits, the player may open the deposit page again and even pay another way. The
// transfer must still go through, but without a voucher that has been spent meanwhile.
TEST_F(DepositPageTest, ATransferIsHandedInAlsoAfterAnotherDepositHasTakenItsPage) {
  LogIn();
  // The deposit tab stays below the detour, and may not hear that the voucher has been spent there.
  for (const auto& [opener, detour, voucher] :
       {std::tuple("window", "", "V1"), {"window", "Channel vcpay", ""}, {"tab", "Channel vcpay", ""}}) {
    SCOPED_TRACE(std::string(opener) + detour);
    // Filled up again for each round, because a detour takes 500 and the 400 left wouldn't cover
    // the next one.
    Sandbox.Control("PUT", "outside-wallet", JsonValue::Object({{"bound", true}, {"balance", 900}}));
    const size_t before = Orders().size();
    opener == std::string("tab") ? Lobby().OpenDepositWndByHome() : Open();
    Press("Channel bank");
    Settle();
    Tap("SubmitBtn");
    ASSERT_TRUE(Reaches("TransferPaymentWnd"));
    Fill("Account holder", "Asha Demo");
    Fill("Transfer reference", "123456789012");
    Open();
    if (*detour) {
      // This deposit is paid at once, and spends the voucher that the transfer was promised.
      Choose(detour);
      ASSERT_TRUE(Shows("900"));
      Press("Quick 500");
      Tap("SubmitBtn");
      ASSERT_TRUE(Shows("Deposit submitted"));
      Tap("CloseButton");
      Settle();
    }
    Tap("BackButton");
    ASSERT_TRUE(Reaches("TransferPaymentWnd"));
    Tap("SubmitBtn");
    EXPECT_TRUE(WaitUntil([&] { return !Lobby().CheckLobbyComponentInstanceDict("TransferPaymentWnd"); }));
    Settle();
    // With a detour there are two new orders, its own and the transfer, and otherwise one.
    ASSERT_EQ(Orders().size(), before + (*detour ? 2 : 1));
    EXPECT_EQ(Orders().back()["cashVoucherId"].ToText(), voucher);
    ExpectRequest("POST " + kPayPath, {R"(:"Asha Demo")", R"(:"123456789012")"});
  }
}

// One player fills in a transfer and another logs in. The pending order must be dropped, or it
// would be placed in the wrong name.
TEST_F(DepositPageTest, WhatOnePlayerHasFilledInIsOrderedForNoOther) {
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", "9000000077"}, {"password", "demo1234"}}));
  for (const bool isProfileLost : {false, true}) {
    SCOPED_TRACE(isProfileLost);
    LogIn();
    Open();
    Choose("Channel bank");
    Tap("SubmitBtn");
    ASSERT_TRUE(Reaches("TransferPaymentWnd"));
    Fill("Account holder", "Asha Demo");
    Fill("Transfer reference", "123456789012");
    PlayerInformation::EndSession();
    Settle();
    Tap("SubmitBtn");
    // In the second round the profile of the new login can't be read. Not knowing who came must
    // not be taken for the same player.
    if (isProfileLost)
      Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetPlayerInfo)}, {"body", "<html>"}}));
    LogInThroughThePopup("9000000077");
    ASSERT_TRUE(Closes("PopLoginAndRegister"));
    Settle();
    EXPECT_EQ(Sandbox.RequestCount(kPayPath), 0);
    Sandbox.ClearFaults();
    Lobby().BackToLobbyHomeWnd();
  }
}

// The extra belongs to the player who won it. After the login as someone else, the page must fall
// back to what that player gets by himself.
TEST_F(DepositPageTest, AnExtraThatOnePlayerHasWonIsPromisedToNoOther) {
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", "9000000077"}, {"password", "demo1234"}}));
  // The winner gets 10% of 2000. The new account gets its first-deposit cashback of 238 instead,
  // also when its profile can't be loaded.
  for (const auto& [username, hasProfile, bonus] :
       {std::tuple("9000000001", true, "+₹ 200"), std::tuple("9000000077", true, "+₹ 238"),
        std::tuple("9000000077", false, "+₹ 238")}) {
    SCOPED_TRACE(hasProfile);
    LogIn();
    const ReliefRechargeResult won{"7", 10, {"swiftpay"}};
    PlayerInformation::EndSession();
    Lobby().OpenDepositWnd({}, true, 2000, won);
    if (!hasProfile)
      Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetPlayerInfo)}, {"body", "<html>"}}));
    LogInThroughThePopup(username);
    ASSERT_TRUE(Reaches("DepositWnd"));
    AwaitPhase("ready");
    // The cashback of a first deposit comes later than the page.
    EXPECT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == bonus; }));
    Sandbox.ClearFaults();
    Lobby().BackToLobbyHomeWnd();
  }
  // A guest who has an account logs out above this page, which stays for him.
  LogInAsGuest();
  Open(2000, ReliefRechargeResult{"7", 10, {"swiftpay"}});
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 200");
  PreferenceData::SetIsNeverLogin(true);
  LogOut();
  LogIn();
  ASSERT_TRUE(Lobby().IsCurrentWnd("DepositWnd"));
  // The page stayed open through the change of player, so it has to drop the extra by itself, and
  // 5% of 2000 is left.
  EXPECT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 100"; }));
}

// News of money makes the page load its offers again. Until the replies come, the old bonus has to
// stand and a declined voucher has to stay declined.
TEST_F(DepositPageTest, NewsOfMoneyTakesNoDeclinedVoucherAndNoBonusAway) {
  Open();
  Type("MoneyInputField", "777");
  Press("CashVoucherOptionBtn");
  PickRow("Don't use a voucher");
  // 5% of 777 is 38.85.
  ASSERT_TRUE(WaitUntil([&] { return Line("ResultBonusText") == "+₹ 38.85"; }));
  Settle();
  const QString bonuses = "/activity-api/recharge/quickAmountBonus";
  Sandbox.AddFault(JsonValue::Object({{"path", bonuses}, {"delay", 60'000}}));
  const int asked = Sandbox.RequestCount(bonuses);
  Lobby().PlayWebSocketEvent("recharge_add", "500");
  // Waits until the new requests are out. Their replies are far off, so what the page shows next
  // is what it keeps while loading.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(bonuses) == asked + 2; }));
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 38.85");

  Tap("SubmitBtn");
  Tap("CancelBtn");
  ASSERT_TRUE(WaitUntil([&] { return Orders().size() == 1; }));
  EXPECT_EQ(Orders()[0]["cashVoucherId"].ToText(), "");
}

// A page opened during an outage must catch up as soon as it is asked to load again. A later
// outage must not remove what is already shown.
TEST_F(DepositPageTest, AfterAnOutageTheOffersAreThereAndTakeNothingBack) {
  LogIn();
  const auto fail = [&] {
    Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/*"}, {"close", true}}));
  };
  const auto askAgain = [&] {
    Quietly([] { AskAgain().Raise(); });
    Settle();
  };
  // Joins both lines, so one comparison covers them. For 500 that is V1's 50 followed by the 5% of
  // 25.
  const auto offers = [&] { return Line("CashVoucherRebateText") + Line("ResultBonusText"); };
  fail();
  Open();
  Press("Quick 500");
  Settle();
  EXPECT_EQ(offers(), "");
  Sandbox.ClearFaults();
  askAgain();
  EXPECT_TRUE(WaitUntil([&] { return offers() == "+₹ 50+₹ 25"; }));
  EXPECT_TRUE(Shows("+5%")) << "the channel's greatest bonus";
  fail();
  askAgain();
  EXPECT_EQ(offers(), "+₹ 50+₹ 25") << "the next outage took them away";
  EXPECT_TRUE(Shows("+5%"));

  Sandbox.ClearFaults();
  Type("MoneyInputField", "777");
  Press("CashVoucherOptionBtn");
  PickRow("Don't use a voucher");
  ASSERT_TRUE(WaitUntil([&] { return offers() == "+₹ 38.85"; }));
  // This reload succeeds, and it must respect the typed amount and the declined voucher instead of
  // offering one again.
  askAgain();
  EXPECT_EQ(AmountField(), "777");
  EXPECT_EQ(offers(), "+₹ 38.85");
}

// Goes through the replies the page depends on, one after the other. Missing channels or details
// must take the submit button away, but a missing bank list at the start must not spoil the page
// for good.
TEST_F(DepositPageTest, WhatCannotBeLoadedIsSaidAndOffersNothing) {
  LogIn();
  const auto refuse = [&](const char* path) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"200","data":null})"}}));
  };
  refuse("/fund-api/deposit/rechargeChannels");
  Lobby().OpenDepositWnd();
  ASSERT_TRUE(Shows("No payment method"));
  Sandbox.ClearFaults();
  refuse("/fund-api/bank/list");
  Tap("RetryButton");
  AwaitPhase("ready");
  Sandbox.ClearFaults();
  // The bank list failed when the page was loaded. Choosing the card has to fetch it again, or
  // there would be no row to pick.
  Choose("Channel card");
  Press("DropDownBtn");
  PickRow("Monsoon Demo Bank");

  refuse("/fund-api/deposit/rechargeByChannel");
  Press("Channel swiftpay");
  AwaitPhase("unavailable");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Save("wallet/deposit_unavailable");
}

// An empty list of fields could mean that the channel asks for nothing. If the fields or the banks
// failed to load, the page must offer a retry and no way to order without them.
TEST_F(DepositPageTest, AFormThatCannotBeLoadedIsNoAccountThatAsksNothing) {
  Open();
  for (const char* path : {"/fund-api/deposit/getFields", "/fund-api/bank/list"}) {
    SCOPED_TRACE(path);
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"500","message":"Not now"})"}}));
    // The page is reopened with the fault already in force, so a form loaded before can't hide the
    // failure.
    Tap("BackButton");
    Open();
    Choose("Channel card");
    ASSERT_TRUE(Screen.Find("RetryFieldsBtn"));
    EXPECT_FALSE(Screen.Find("SubmitBtn"));
    Save("wallet/deposit_form_failed");
    Sandbox.ClearFaults();
    Press("RetryFieldsBtn");
    AwaitPhase("ready");
    Press("DropDownBtn");
    PickRow("Monsoon Demo Bank");
  }
}

// A rate won before the login is redeemed afterwards. If that fails, it has to be tried again at
// the next opening, but not over and over on the same page.
TEST_F(DepositPageTest, WhatTheLoginCouldNotRedeemEarnsItsRateHere) {
  const QString redeemPath = "/activity-api/recommendWheel/redeem";
  PreferenceData::SetGuestRecommendWheelSpinResult(
      Await(ActivityService::GetRecommendRouletteSpinAsync())->Data);
  LogIn();
  Sandbox.AddFault(JsonValue::Object({{"path", redeemPath}, {"body", "<html>"}}));
  Open();
  Settle();
  EXPECT_FALSE(Screen.Find("RecommendWalletText"));
  EXPECT_LE(Sandbox.RequestCount(redeemPath), 2) << "it goes in circles";
  Sandbox.ClearFaults();
  Tap("BackButton");
  Open();
  EXPECT_TRUE(Shows("Bonus wheel +20% Bonus"));
  // 20% of the preset 100.
  EXPECT_EQ(Line("ResultReferralBonusText"), "+₹ 20");
}

// A visitor sees the whole page with the rate he has won and is asked to log in only when he
// submits. His order then goes on with the amount he chose.
TEST_F(DepositPageTest, AVisitorLogsInAtTheSubmit) {
  RecommendWheelSpinResult spin;
  spin.BonusRate = 0.02_m;
  PreferenceData::SetGuestRecommendWheelSpinResult(spin);
  Lobby().OpenDepositWnd({}, false);
  AwaitPhase("ready");
  EXPECT_TRUE(Shows("Bonus wheel +2% Bonus"));
  EXPECT_EQ(Line("ResultReferralBonusText"), "+₹ 2");
  Save("wallet/deposit_visitor");
  spin.BonusRate = 0.03_m;
  PreferenceData::SetGuestRecommendWheelSpinResult(spin);
  // Storing a new rate isn't enough for the open page to show it. This signal makes it read the
  // rate again, and 3% of 100 is 3.
  ReferralRateChange().Raise();
  EXPECT_TRUE(WaitUntil([&] { return Line("ResultReferralBonusText") == "+₹ 3"; }));
  Press("Quick 1000");
  Tap("SubmitBtn");
  // Waits until the popup has grown to its full size, so that the fields are where the taps expect
  // them.
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("PopLogin") && Screen.Find("Panel")->scale() == 1; }));
  EXPECT_EQ(Sandbox.RequestCount(kPayPath), 0);

  // After the login the order goes on by itself, but only once the player's vouchers are known.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/cashVoucher/canUseList"}, {"delay", 600}}));
  Type("AccountField", "9000000001");
  Type("PasswordField", "demo1234");
  {
    const QuickTime time;
    Screen.Finger.Tap(Screen.Find("SubmitButton"));
    time.SecondsUntil([&] { return !OpenedPages.isEmpty(); });
  }
  ASSERT_EQ(Sandbox.RequestCount(kPayPath), 1);
  const auto order = Json::Read<JsonValue>(Sandbox.LastRequest(kPayPath)["body"].ToText());
  EXPECT_EQ(order["amount"].ToDecimal(), 1000);
  EXPECT_NE(order["cashVoucherId"].ToText(), "");
}

// Upgrading the guest closes the deposit page and ends in the lobby. The offer to upgrade must be
// gone at the next visit.
TEST_F(DepositPageTest, AGuestIsOfferedAnAccountAndComesHomeWithIt) {
  LogInAsGuest();
  Open();
  Save("wallet/deposit_guest");
  Press("GuestUpgradeBtn");
  UpgradeGuest();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  Open();
  EXPECT_FALSE(Screen.Find("GuestUpgradeBtn"));
}

// An order from the outside wallet needs its balance first, so there is a dash and no button until
// it has come. After the deposit the player returns to whatever lay below the page.
TEST_F(DepositPageTest, TheOutsideWalletPaysOnceItsBalanceIsKnown) {
  LogIn();
  Sandbox.Control("PUT", "outside-wallet",
                  JsonValue::Object({{"bound", true}, {"verified", false}, {"balance", 900}}));
  const Decimal before = Balance();
  Sandbox.AddFault(JsonValue::Object({{"path", "/fund-api/thirdParty/hobInfo"}, {"delay", 150}}));
  Open();
  Choose("Channel vcpay");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  EXPECT_EQ(Screen.Find<TextItem>("ExternalWalletBalanceText")->Text(), "–");
  ASSERT_TRUE(Shows("900"));
  Save("wallet/deposit_outside_wallet");
  Tap("SubmitBtn");
  ASSERT_TRUE(Shows("Deposit submitted"));
  // The preset 100 has left the wallet, 900 - 100 = 800, and the same sum arrives in the player's
  // balance.
  EXPECT_TRUE(Shows("800"));
  EXPECT_EQ(Balance(), before + 100);
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));

  OpenPlainWnd(LobbyWindows::PlayGameWndAssets);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Open();
  Choose("Channel vcpay");
  ASSERT_TRUE(Shows("800"));
  Tap("SubmitBtn");
  ASSERT_TRUE(Shows("Deposit submitted"));
  Tap("ComfirmBtn");
  EXPECT_TRUE(Reaches("PlayGameWnd")) << "the game below goes on";
}

// A visitor has no wallet that could be asked. Both the refresh and the submit must take him to
// the login instead of failing.
TEST_F(DepositPageTest, AVisitorsWayToHisOutsideWalletIsTheLogin) {
  Lobby().OpenDepositWnd({}, false);
  AwaitPhase("ready");
  Choose("Channel vcpay");
  for (const char* button : {"ExternalWalletBalanceRefreshButton", "SubmitBtn"}) {
    Press(button);
    ASSERT_TRUE(Opens("PopLoginAndRegister")) << button;
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("PopLogin") != nullptr; }));
    Tap("CloseButton");
  }
}

// A reply that succeeds but names no binding means that the wallet isn't linked yet. The page must
// offer to link it and not report an error.
TEST_F(DepositPageTest, AnOutsideWalletThatIsNotBoundYetIsNoFailureAndCanBeLinked) {
  LogIn();
  const QString check = "/fund-api/thirdParty/hobInfo/checkEmailBinding";
  Sandbox.AddFault(JsonValue::Object(
      {{"path", check},
       {"body", R"({"code":"200","message":"success","data":{"thirdPartyApiResult":{"success":true}}})"}}));
  Open();
  Choose("Channel vcpay");
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(check) > 0; }));
  // Expects the wait to run out: no message may turn up within the given time. The request count
  // before it makes sure that the check has been asked at all.
  EXPECT_FALSE(WaitUntil([&] { return Screen.Find("ToastText") != nullptr; }, 500));
  EXPECT_TRUE(Shows("This wallet isn't linked yet.") && Shows("Link account"));
  Save("wallet/deposit_outside_wallet_unlinked");
  Press("ExternalWalletGoToButton");
  ASSERT_TRUE(WaitUntil([&] { return !OpenedPages.isEmpty(); }));
  Settle();
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::GetHobInfo)}, {"body", R"({"code": "500", "message": "Not now"})"}}));
  Press("ExternalWalletGoToButton");
  EXPECT_TRUE(Shows("Not now")) << "the page that is open stays so";
  Sandbox.ClearFaults();
  Sandbox.Control("PUT", "outside-wallet", JsonValue::Object({{"bound", true}, {"balance", 900}}));
  Sandbox.AddFault(
      JsonValue::Object({{"path", check}, {"body", R"({"code":"200","data":{"thirdPartyApiResult":
      {"success":true,"bindingStatus":null,"shouldCallVerificationApi":true}}})"}}));
  // Plays the return from the page where the wallet was linked. The page has to check again by
  // itself and then show the balance.
  Q_EMIT qGuiApp->applicationStateChanged(Qt::ApplicationActive);
  EXPECT_TRUE(Shows("900") && Shows("Buy Wunzo"));
}

// The preset 700 is dropped when the login comes first, and the page opens with its usual 100.
TEST_F(DepositPageTest, TheTabPresetsNoAmountForWhoHasToLogInFirst) {
  Lobby().OpenDepositWndByHome({}, 700);
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("PopLogin") && Screen.Find("Panel")->scale() == 1; }));
  Type("AccountField", "9000000001");
  Type("PasswordField", "demo1234");
  Tap("SubmitButton");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("SubmitBtn"); }));
  EXPECT_EQ(AmountField(), "100");
}

// Long words on a small screen are the hardest case for the layout, hence the saved pictures. The
// player is logged in here, so the preset amount is kept.
TEST_F(DepositPageTest, AsATabItFitsASmallPhoneInALongLanguage) {
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  LogIn();
  bool isClosed = false;
  Lobby().OpenDepositWndByHome([&] { isClosed = true; }, 20000);
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("SubmitBtn"); }));
  EXPECT_EQ(AmountField(), "20000");
  Save("wallet/deposit_small");
  Press("Summary");
  Save("wallet/deposit_small_summary");
  // Closing the tab has to call the function given at its opening, through which the opener learns
  // of it.
  Lobby().CloseDepositPage();
  EXPECT_TRUE(isClosed);
}
