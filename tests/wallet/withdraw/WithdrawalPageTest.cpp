/*
 * Plays whole visits to the withdrawal page against the sandbox server and compares what the page
 * shows with the requests and orders that arrive there. Faults delay, cut or replace single
 * replies, which lets the tests look at lost answers, late figures, new logins and outages. The
 * recurring concern is that an order is sent once, for the amount and account on the screen, and
 * that its outcome is told to the player who placed it. Most tests open the page, disturb it,
 * submit, and then read Orders() or the request counts. Faults, server rules and the remembered
 * last withdrawal outlive a page, so loops clear them between rounds.
 */
#include <QGuiApplication>
#include <random>

#include "core/api/ApiPaths.h"
#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "engine/scene/ButtonItem.h"
#include "services/account/RedeemCodes.h"
#include "services/wallet/WithdrawService.h"
#include "shell/entry/TurnQueue.h"
#include "support/QuickTime.h"
#include "ui/text/Money.h"
#include "wallet/MoneyFixture.h"

namespace {

// The paths name both the replies to be broken and the requests to be counted, so they must equal
// those that the client calls.
const QString kWithdrawPath = "/fund-api/withdraw/withdraw.html";
const QString kWithdrawListPath = "/fund-api/withdraw/withdrawList.html";
const QString kWithdrawFieldsPath = "/fund-api/withdraw/getFields";
const QString kBindPath = "/fund-api/withdraw/updatePlayerAccount";

// A fault set through Break stays in force until ClearFaults, also across a reopened page. Looking
// for an item with Screen.Find is immediate, while Has, Shows and Reaches wait, so an absence is
// only worth checking once something else proves that the page has settled.
struct WithdrawalPageTest : MoneyFixture {
  // Lets the player win 20,000, which he can withdraw.
  void Win() {
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
    Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 20000}}));
  }
  void LogInWithWinnings(bool isNewPlayer = false) {
    isNewPlayer ? LogInAsNewPlayer() : LogIn();
    Win();
  }
  // Logs in the usual player with winnings if nobody is logged in. Pass another item to await
  // whenever the page can't offer an order, for example before an account is filled in.
  void Open(const QString& awaited = "SubmitBtn") {
    if (!PlayerInformation::Instance().IsLogin()) LogInWithWinnings();
    Lobby().OpenWithdrawWnd();
    ASSERT_TRUE(Reaches("WithdrawWnd"));
    ASSERT_TRUE(Has(awaited)) << awaited.toStdString();
  }
  // Dialogs go first, since one of them could lie over the back button.
  void Close() {
    Dialogs().ClearAllPopupDialog();
    Tap("BackButton");
  }
  void Reopen(const QString& awaited = "SubmitBtn") {
    Close();
    Open(awaited);
  }
  bool Has(const QString& name) {
    return WaitUntil([&] { return Screen.Find(name); });
  }
  QString Text(const QString& name) const { return Screen.Find<TextItem>(name)->Text(); }
  // The field must be there already, as the result is dereferenced without a check.
  TextFieldItem& Input(const QString& key) const {
    return *Screen.Find("Field " + key)->findChild<TextFieldItem*>();
  }
  void ChooseNetwork(const QString& name = "TRC20") {
    Press("DropDownBtn");
    PickRow(name);
  }
  // Changes a rule on the server only. An open page learns of it when it next loads its figures.
  void Rule(const QString& key, const JsonValue& value) {
    Sandbox.Control("PUT", "withdraw-rules", JsonValue::Object({{key, value}}));
  }
  // The second argument names the kind of fault, such as "delay" with a time, "close" with true,
  // or "body" with the whole reply. A replaced body also means that the sandbox doesn't carry out
  // the request, so no order is stored.
  void Break(const QString& path, const QString& how, const JsonValue& value) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
  }
  // An ordinary refusal with readable words, in contrast to a cut connection, after which the
  // outcome is open.
  void Refuse(const QString& path) { Break(path, "body", R"({"code": "500", "message": "Not now"})"); }
  void Submit(const QString& outcome = "Withdrawal requested") {
    Tap("SubmitBtn");
    ASSERT_TRUE(Shows(outcome));
  }
};

// Ties the figures on the page to those of the server. The charge of ₹ 30 is 1.5 percent of 2000,
// and the deposit and bonus before it add a turnover cost. The sum promised on the page must equal
// 2000 less the costs that the server has booked.
TEST_F(WithdrawalPageTest, TheOrderIsWhatThePageShowed) {
  LogInWithWinnings();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", 50}, {"multiple", 3}}));
  Open();
  EXPECT_EQ(AmountField(), "500");
  EXPECT_TRUE(Input("account").IsReadOnly());
  Save("wallet/withdraw");
  Press("Quick 2000");
  EXPECT_EQ(Line("ChargeObj"), "- ₹ 30");
  EXPECT_NE(Line("AdminCostObj"), "");
  Screen.Find<ScrollViewItem>("MainScroll")->ScrollTo({0, 2000});
  Save("wallet/withdraw-costs");

  const QString promised = Text("GetAmountText");
  const Decimal before = Balance();
  Submit();
  ASSERT_EQ(Orders().size(), 1);
  EXPECT_EQ(Balance(), before - 2000);
  EXPECT_EQ(Money::Text(2000 - Orders()[0]["costs"].ToDecimal()), promised);
  ExpectRequest("POST " + kWithdrawPath,
                {R"("channelCode":"bank")", R"("channelTypeCode":"")", "000012345678"});

  // This tap falls beside the dialog. The dialog must stay, because closing it that way would lay
  // the order button bare under the same finger.
  Screen.Finger.Tap(QPointF(10, 60));
  Settle();
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1) << "the button that has ordered lies below";
  Tap("ComfirmBtn");
  ASSERT_TRUE(Shows("is under review"));
  ASSERT_TRUE(Has("EditBtn"));
  Save("wallet/withdraw-review");
  // While an order is undecided the account may be edited, but neither the edit nor giving it up
  // may bring the order button back.
  Press("EditBtn");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Press("CancelEditBtn");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
}

// A link counts only if the server's data says so. Two digits fail the page's own check and send
// nothing, and a reply with code 200 but data false leaves the field open and the order button
// away. Giving up the edit restores the number on file, and only the last attempt changes what is
// ordered.
TEST_F(WithdrawalPageTest, OnlyWhatTheServerTakesCountsAsBound) {
  Open();
  Press("EditBtn");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Input("account").SetText("12");
  Press("BindBtn");
  ASSERT_TRUE(Shows("9 to 18 digits"));
  Save("wallet/withdraw-edit");
  EXPECT_EQ(Sandbox.RequestCount(kBindPath), 0);

  Input("account").SetText("111122223333");
  Break(kBindPath, "body", R"({"code": "200", "data": false})");
  Press("BindBtn");
  ASSERT_TRUE(Shows("couldn't be linked"));
  EXPECT_FALSE(Input("account").IsReadOnly());
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Press("CancelEditBtn");
  EXPECT_EQ(Input("account").Text(), "000012345678");

  Sandbox.ClearFaults();
  Press("EditBtn");
  Input("account").SetText("111122223333");
  Press("BindBtn");
  ASSERT_TRUE(Has("SubmitBtn"));
  EXPECT_TRUE(Input("account").IsReadOnly());
  Submit();
  EXPECT_EQ(Orders().at(0)["accountParams"]["account"].ToText(), "111122223333");
}

// A new player's typed address needs no separate save, since the first order links it. The rebate
// of ₹ 30 is 2 percent of 1500. The network travels beside the account parameters and not among
// them.
TEST_F(WithdrawalPageTest, ACryptoAccountIsBoundByItsFirstOrderAndCanBeChanged) {
  LogInWithWinnings(true);
  Open("Field bankId");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field accountType"));
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Input("address").SetText(QString(30, 'a'));
  ChooseNetwork();
  Press("Channel usdt");
  EXPECT_EQ(Input("address").Text(), QString(30, 'a')) << "a second tap takes nothing away";
  Type("MoneyInputField", "1500");
  ASSERT_TRUE(WaitUntil([&] { return Line("PerRebateObj") == "₹ 30"; }));
  Screen.Find<ScrollViewItem>("MainScroll")->ScrollTo({0, 2000});
  Save("wallet/withdraw-crypto");
  Submit();
  EXPECT_EQ(Orders().at(0)["accountType"].ToText(), "TRC20");
  EXPECT_FALSE(Orders().at(0)["accountParams"].Contains(u"accountType"));

  // The first order must be decided before the page opens with its form again.
  Sandbox.Control("POST", "pay-order");
  Reopen("Field bankId");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Press("EditBtn");
  Input("address").SetText(QString(30, 'b'));
  Press("BindBtn");
  ASSERT_TRUE(Shows("Linked"));
  ExpectRequest("POST " + kBindPath, {R"("channelId":"3")", QString(30, 'b')});
}

// Goes through both decisions in turn. After each the page tells of the last withdrawal and keeps
// the chosen channel, but empties the amount, so that the same order isn't one tap away. The next
// order takes the notice down again.
TEST_F(WithdrawalPageTest, ADecisionIsToldUntilTheNextOrder) {
  LogInWithWinnings(true);
  Open("Field bankId");
  EXPECT_FALSE(Screen.Find("TransactionsBtn")) << "nothing was ordered";
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Input("address").SetText(QString(30, 'a'));
  ChooseNetwork();
  for (const char* decision : {"pay-order", "refuse-order"}) {
    SCOPED_TRACE(decision);
    Press("Quick 500");
    Submit();
    Dialogs().ClearAllPopupDialog();
    ASSERT_TRUE(Shows("is under review"));
    ASSERT_TRUE(Has("Field address")) << "the money doesn't go to another channel";
    EXPECT_FALSE(Screen.Find("TransactionsBtn"));

    Sandbox.Control("POST", decision);
    // Raising the player's info is the signal on which an open page loads its figures anew, which
    // is how it hears of the decision.
    PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
    ASSERT_TRUE(Shows("where your last withdrawal stands"));
    ASSERT_TRUE(Has("Field address"));
    EXPECT_EQ(AmountField(), "");
    EXPECT_FALSE(Screen.Find("SubmitBtn")) << "one tap would order the same again";
  }
  Save("wallet/withdraw-decided");

  // A rule that now blocks the player must not hide the way to his last withdrawal.
  Rule("withdrawLimit", true);
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(Has("DescribeText"));
  EXPECT_TRUE(Screen.Find("TransactionsBtn"));
  Save("wallet/withdraw-decided-blocked");
  Tap("TransactionsBtn");
  EXPECT_TRUE(Reaches("AccountDetailWnd"));
}

TEST_F(WithdrawalPageTest, ADecisionIsNotMissedWhileThePageLoadsOrInAnOutage) {
  Open();
  const int lists = Sandbox.RequestCount(kWithdrawListPath);
  // The accounts are held back so that the page is still loading when the decision falls. The wait
  // below makes sure that the list was requested before the payment, so the signal comes in the
  // middle of that load and must not be lost.
  Break("/fund-api/getFundAccount.html", "delay", 500);
  Submit();
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kWithdrawListPath) > lists; }));
  Sandbox.Control("POST", "pay-order");
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(Shows("where your last withdrawal stands"));

  Sandbox.ClearFaults();
  Dialogs().ClearAllPopupDialog();
  Press("Quick 500");
  Submit();
  Dialogs().ClearAllPopupDialog();
  ASSERT_TRUE(Shows("is under review"));
  // Here the decision falls while all wallet calls fail. After the outage AskAgain makes the page
  // repeat what it failed to load, and the decision must appear then.
  Break("/fund-api/*", "close", true);
  Sandbox.Control("POST", "pay-order");
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  Sandbox.ClearFaults();
  Quietly([] { AskAgain().Raise(); });
  EXPECT_TRUE(Shows("where your last withdrawal stands"));

  LogInWithWinnings(true);
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300) && Screen.Find("MoneyInputField"); }));
  EXPECT_FALSE(Screen.Find("TransactionsBtn")) << "it was another player's";
}

// The decision falls while the page is closed. Another player who opens it in between learns
// nothing, the one who ordered is told at his next visit, and the visit after that begins with the
// usual 500 again.
TEST_F(WithdrawalPageTest, ADecisionThatFoundThePageClosedIsToldOnceAndOnlyToWhoHasOrdered) {
  // Told means all three: the notice, the account form and an empty amount. An empty amount alone
  // could also be a page that is still loading.
  const auto isTold = [this] {
    return Shows("where your last withdrawal stands") && Has("Field account") && AmountField().isEmpty();
  };
  Open();
  Submit();
  ASSERT_TRUE(Shows("is under review"));
  Close();
  Sandbox.Control("POST", "pay-order");
  LogInWithWinnings(true);
  Open("Field account");
  EXPECT_FALSE(Screen.Find("TransactionsBtn")) << "it was another player's";
  Close();
  LogIn();
  Open("Field account");
  ASSERT_TRUE(isTold());
  Reopen();
  EXPECT_EQ(AmountField(), "500");

  // The list that the page asks for after the order takes far longer than the visit, so the page
  // closes without having seen the order there. The decision must still be told later.
  Break(kWithdrawListPath, "delay", 60'000);
  Submit();
  Close();
  Sandbox.ClearFaults();
  Sandbox.Control("POST", "pay-order");
  Open("Field account");
  EXPECT_TRUE(isTold()) << "the page was closed while it loaded anew";
}

// For the first 1000 ms the server's list doesn't yet contain the order. Its absence must not pass
// for a decision already told, whether the player leaves at once or looks again in the meantime.
TEST_F(WithdrawalPageTest, ADecisionIsToldToWhoLeftBeforeTheServerListedHisOrder) {
  for (const bool looksAgain : {false, true}) {
    SCOPED_TRACE(looksAgain);
    Break(kWithdrawListPath, "late", 1000);
    Open();
    Submit();
    if (looksAgain) Reopen("Field account");
    Close();
    Sandbox.Control("POST", "pay-order");
    // Slightly longer than the 1000 of the fault, so that the list has caught up.
    Await(Delay(1100));
    Open("Field account");
    EXPECT_TRUE(Shows("where your last withdrawal stands"));
    Close();
    // The remembered withdrawal would otherwise reach into the second round.
    LastWithdrawal::ClearData();
    Sandbox.ClearFaults();
  }
}

// After a new login neither the typed 3300 nor a default may stand ready, since a tap meant for
// the former page would order it.
TEST_F(WithdrawalPageTest, AfterALoginInBetweenNoOtherAmountStandsReadyToBeOrdered) {
  Open();
  Type("MoneyInputField", "3300");
  PlayerInformation::EndSession();
  LogIn();
  ASSERT_TRUE(Shows("Enter an amount"));
  EXPECT_EQ(AmountField(), "");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
}

// First one order is decided and told, then a second gets a reply without data. The old notice
// must go, because beside the new order it would read as if that one had been decided.
TEST_F(WithdrawalPageTest, AnOrderWithoutAnAnswerIsNotCalledDecided) {
  Open();
  Submit();
  Dialogs().ClearAllPopupDialog();
  ASSERT_TRUE(Shows("is under review"));
  Sandbox.Control("POST", "pay-order");
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(Shows("where your last withdrawal stands"));
  Press("Quick 500");
  Break(kWithdrawPath, "body", R"({"code": "200"})");
  Submit("Outcome unknown");
  Dialogs().ClearAllPopupDialog();
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("TransactionsBtn"); })) << "the one before was";
  EXPECT_TRUE(Has("SubmitBtn"));
}

// A Portuguese player may type the fraction with a comma or a point, and both appear as "1234,5".
// The server must receive 1234.5 in each case and not a number ten times as large.
TEST_F(WithdrawalPageTest, AnAmountArrivesTheSameInEveryCulture) {
  for (const auto& [language, typed] :
       {std::pair("en_US", "1234.5"), {"pt_BR", "1234,5"}, {"pt_BR", "1234.5"}}) {
    SCOPED_TRACE(typed);
    ChangeSite(JsonValue::Object({{"mainLanguage", language}}));
    // Only the first round has no page to close, so it is opened there and reopened later.
    Screen.Find("BackButton") ? Reopen("MoneyInputField") : Open();
    Type("MoneyInputField", typed);
    EXPECT_EQ(AmountField(), language == QLatin1String("pt_BR") ? "1234,5" : "1234.5");
    Submit();
    EXPECT_EQ(Sandbox.Control("POST", "refuse-order")["amount"].ToDecimal(), 1234.5_m);
  }
}

// Leaving the field settles the amount: 15 rises to the minimum of 200, 99999 falls to 50000 and
// nothing becomes 500. The tap that causes this must not also order, since the player hasn't seen
// the new amount yet. The 777 at the end is within the limits and stays as typed, so there the
// first tap orders.
TEST_F(WithdrawalPageTest, TheTapThatChangesTheAmountDoesNotOrder) {
  Open();
  // The place is noted while the button is there, because it can vanish as soon as the field is
  // being changed.
  const QPointF button = Screen.Find("SubmitBtn")->mapToScene({50, 20});
  for (const auto& [typed, settled] : {std::pair("15", "200"), {"99999", "50000"}, {"", "500"}}) {
    Press("MoneyInputField");
    Screen.Keys.Type(typed);
    Screen.Finger.Tap(button);
    EXPECT_EQ(AmountField(), settled);
  }
  EXPECT_EQ(Sandbox.RequestCount(kWithdrawPath), 0);
  Press("CleanInputBtn");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));

  Screen.Keys.Type("777");
  Submit();
  ASSERT_EQ(Orders().size(), 1);
  EXPECT_EQ(Orders()[0]["amount"].ToDecimal(), 777);
}

// Success needs the flag and no error text beside it. A text in another script than the page's
// language gives way to general words, and a reply without data leaves the outcome open. The
// amount must survive every one of these answers.
TEST_F(WithdrawalPageTest, OnlyAnAnswerThatSaysSoIsASuccess) {
  const std::pair<const char*, const char*> answers[] = {
      {R"({"code": "200", "data": {"success": true, "errMsg": "Too much"}})", "Too much"},
      {R"({"code": "200", "data": {"success": false}})", "wasn't accepted"},
      {R"({"code": "200", "data": {"success": false, "errMsg": "余额不足"}})", "wasn't accepted"},
      {R"({"code": "500", "message": "Not now"})", "Not now"},
      {R"({"code": "200"})", "Outcome unknown"},
  };
  Open();
  Press("Quick 1000");
  for (const auto& [body, words] : answers) {
    EXPECT_EQ(AmountField(), "1000");
    Break(kWithdrawPath, "body", body);
    Submit(words);
    Dialogs().ClearAllPopupDialog();
    Sandbox.ClearFaults();
  }
}

// Each refusal makes the page load its limits anew, first 201 and then 202 as the minimum, seen in
// the placeholder of the field. The typed 3300 stays as long as it lies within them. Once the
// minimum is 4000 it is emptied and not raised, since the player hasn't chosen 4000.
TEST_F(WithdrawalPageTest, ARefusalBringsTheLimitsThatHoldNow) {
  const auto limits = [this] { return Screen.Find<TextFieldItem>("MoneyInputField")->Placeholder(); };
  Open();
  Type("MoneyInputField", "3300");
  int minimum = 200;
  for (const char* body : {R"({"code": "200", "data": {"success": false, "errMsg": "Not now"}})",
                           R"({"code": "500", "message": "Not now"})"}) {
    Break(kWithdrawPath, "body", body);
    Rule("withdrawMin", ++minimum);
    Submit("Not now");
    Dialogs().ClearAllPopupDialog();
    ASSERT_TRUE(WaitUntil([&] { return limits().startsWith(QString::number(minimum)); }));
    EXPECT_EQ(AmountField(), "3300");
  }
  Rule("withdrawMin", 4000);
  Submit("Not now");
  EXPECT_TRUE(Shows("Enter an amount"));
  EXPECT_EQ(AmountField(), "");
}

// The order is stored although its answer is cut off. The page must say that the outcome is
// unknown in a single dialog and then find the order on the server, and must not invite a second
// one.
TEST_F(WithdrawalPageTest, ACutConnectionNeverAsksForAnotherTry) {
  Open();
  Break(kWithdrawPath, "close", true);
  Submit("Outcome unknown");
  ASSERT_TRUE(Shows("is under review"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  EXPECT_EQ(Orders().size(), 1);
  Save("wallet/withdraw-unknown");
}

TEST_F(WithdrawalPageTest, AnOrderThatWasLostOnItsWayLeavesThePageAsItWas) {
  Open();
  Type("MoneyInputField", "777");
  Break(kWithdrawPath, "body", R"({"code": "200"})");
  // With the list refused too, the page can't look up whether the order arrived. It has to hold
  // back the order button until a retry has shown that nothing is pending, and then the typed
  // amount is still there.
  Refuse(kWithdrawListPath);
  Submit("Outcome unknown");
  ASSERT_TRUE(Has("RetryBtn")) << "nobody knows yet whether another may be sent";
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Dialogs().ClearAllPopupDialog();
  Sandbox.ClearFaults();
  Tap("RetryBtn");
  ASSERT_TRUE(Has("SubmitBtn"));
  EXPECT_EQ(AmountField(), "777");
}

// When the save gets no answer the page reads the form again and finds the new number there, so
// the request isn't sent twice. In the second half the form can't be read either, because the
// first fault still holds, and then it may only say that the account may have been linked.
TEST_F(WithdrawalPageTest, AnAccountWhoseBindingGotNoAnswerIsLookedUp) {
  Open();
  Press("EditBtn");
  Input("account").SetText("111122223333");
  Break(kBindPath, "close", true);
  Press("BindBtn");
  ASSERT_TRUE(Shows("Linked"));
  EXPECT_TRUE(Input("account").IsReadOnly());
  ASSERT_TRUE(Has("SubmitBtn"));
  EXPECT_EQ(Sandbox.RequestCount(kBindPath), 1);

  Press("EditBtn");
  Input("account").SetText("444455556666");
  Break(kWithdrawFieldsPath, "close", true);
  Press("BindBtn");
  ASSERT_TRUE(Shows("may have been linked"));
  EXPECT_EQ(Input("account").Text(), "444455556666");
}

// The save needs the player's id, which isn't there yet as his profile was refused at login. After
// the server has recovered, the button must fetch what it lacks and go on.
TEST_F(WithdrawalPageTest, AnAccountIsLinkedBeforeALateProfileHasCome) {
  Refuse(ApiPaths::GetPlayerInfo);
  LogInAsNewPlayer();
  Open("Channel usdt");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Input("address").SetText(QString(30, 'a'));
  ASSERT_FALSE(PlayerInformation::Instance().PlayerData());
  Sandbox.ClearFaults();
  Press("BindBtn");
  EXPECT_TRUE(Shows("Linked"));
}

// The order reaches the server at once but its answer takes 4000 ms. A page opened meanwhile must
// show the order as pending from the client's own knowledge, also after a new login of the same
// player.
TEST_F(WithdrawalPageTest, UntilAnOrderIsAnsweredNoPageOffersAnother) {
  for (const bool logsInAnew : {false, true}) {
    SCOPED_TRACE(logsInAnew);
    Open();
    Break(kWithdrawPath, "delay", 4000);
    const int sent = Sandbox.RequestCount(kWithdrawPath);
    Tap("SubmitBtn");
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kWithdrawPath) == sent + 1; }));
    Tap("BackButton");
    if (logsInAnew) {
      PlayerInformation::EndSession();
      SandboxServices::LogIn();
    }
    // Taken before the page opens. The unchanged count shows that the page doesn't even load its
    // list while the answer is outstanding, as that list could still lack the order.
    const int lists = Sandbox.RequestCount(kWithdrawListPath);
    Lobby().OpenWithdrawWnd();
    ASSERT_TRUE(Reaches("WithdrawWnd"));
    Await(Delay(200));
    EXPECT_EQ(Sandbox.RequestCount(kWithdrawListPath), lists);
    EXPECT_FALSE(Screen.Find("SubmitBtn"));
    EXPECT_TRUE(Shows("is under review"));
    // The sandbox keeps the orders of both rounds, so the second round ends with two.
    EXPECT_EQ(Orders().size(), logsInAnew ? 2 : 1);
    Sandbox.ClearFaults();
    Sandbox.Control("POST", "refuse-order");
    Close();
    LastWithdrawal::ClearData();
  }
}

// The answer arrives after the session in which the order was sent. A null body lets the server
// carry out the order, the refusal turns it down, and the empty body leaves the outcome open.
// Another player is told nothing, and a refusal is told only if the same player is back. Success
// and an unknown outcome are told even when nobody is logged in.
TEST_F(WithdrawalPageTest, AnOrderWhoseSessionEndsIsToldToItsPlayerAlone) {
  enum Next { Nobody, Himself, Another };
  const char* const refusal = R"({"code": "500", "message": "Not now"})";
  const struct {
    Next Next;
    const char* Body;
    const char* Told;
  } cases[] = {{Nobody, nullptr, "Withdrawal requested"},
               {Himself, nullptr, "Withdrawal requested"},
               {Another, nullptr, ""},
               {Nobody, refusal, ""},
               {Himself, refusal, "Not now"},
               {Nobody, "", "Outcome unknown"},
               {Himself, "", "Outcome unknown"}};
  for (const auto& each : cases) {
    // The difference of the two addresses is the row's index, which names the failing case.
    SCOPED_TRACE(&each - cases);
    LogInWithWinnings();
    Open();
    JsonValue fault = JsonValue::Object({{"path", kWithdrawPath}, {"delay", 500}});
    if (each.Body) fault.Set("body", each.Body);
    Sandbox.AddFault(fault);
    const int sent = Sandbox.RequestCount(kWithdrawPath);
    Tap("SubmitBtn");
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kWithdrawPath) == sent + 1; }));
    PlayerInformation::EndSession();
    if (each.Next == Himself) SandboxServices::LogIn();
    if (each.Next == Another) SandboxServices::LogInAsNewPlayer();
    if (*each.Told) EXPECT_TRUE(Shows(each.Told));
    Settle();
    // A refusal appears without a dialog box, so only a success or an unknown outcome leaves one
    // open.
    EXPECT_EQ(Dialogs().DialogBoxCount(), *each.Told && each.Body != refusal ? 1 : 0);
    Dialogs().ClearAllPopupDialog();
    if (each.Next == Himself) EXPECT_TRUE(Shows(each.Body ? "Enter an amount" : "is under review"));
    Sandbox.ClearFaults();
    Lobby().ClearWnd();
    LogIn();
    // Only a null body has let an order through, so only then is there one to decide before the
    // next row.
    if (!each.Body) Sandbox.Control("POST", "refuse-order");
    LastWithdrawal::ClearData();
  }
}

// Switches channels, amounts and faults at random and taps twice in quick succession. Each round
// must send exactly one request, and the server must have received the amount that stood on the
// page. The fixed seed repeats the same sequence in every run, so a failing attempt can be played
// again.
TEST_F(WithdrawalPageTest, AHundredRoughTriesOrderOnlyWhatWasShown) {
  std::mt19937 random(12);
  Open();
  for (size_t attempt = 1; attempt <= 100; ++attempt) {
    SCOPED_TRACE(attempt);
    Sandbox.ClearFaults();
    const std::pair<const char*, JsonValue> faults[] = {
        {"delay", 1}, {"delay", 40}, {"close", true}, {"cut", true}};
    const auto& [how, value] = faults[random() % 4];
    Break(kWithdrawPath, how, value);
    Break(kWithdrawFieldsPath, "delay", static_cast<int>(random() % 30));
    Press("Channel swiftpay");
    Press("Channel bank");
    // Gives either 1000 or a typed amount from 600.25 to 2099.25, all within the limits, so that
    // settling doesn't change it.
    random() % 2 ? Press("Quick 1000")
                 : Type("MoneyInputField", QString::number(random() % 1500 + 600) + ".25");
    ASSERT_TRUE(Has("SubmitBtn"));

    const QString shown = AmountField();
    Screen.Finger.DoubleTap(Screen.Find("SubmitBtn")->mapToScene({50, 20}));
    // Comes right after the order, when the page must no longer take a change. Otherwise the
    // amount on the screen would differ from the one that was sent.
    Press("Quick 5000");
    EXPECT_EQ(AmountField(), shown);
    ASSERT_TRUE(Shows("is under review"));
    ASSERT_EQ(Sandbox.RequestCount(kWithdrawPath), attempt);
    // Refusing the order returns its amount for the comparison and also clears the way for the
    // next round.
    ASSERT_EQ(Sandbox.Control("POST", "refuse-order")["amount"].ToDecimal(), Decimal::Parse(shown));
    ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 1; }));
    Reopen("MoneyInputField");
  }
  EXPECT_EQ(Orders().size(), 100);
}

// The player goes back to the bank while the form for usdt is still on its way. The second request
// is awaited first, so that the late form really exists, and the quiet time lets it arrive before
// the bank's form is checked.
TEST_F(WithdrawalPageTest, ALateFormStaysOutOfAnotherChannel) {
  Open();
  Break(kWithdrawFieldsPath, "delay", 300);
  Press("Channel usdt");
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kWithdrawFieldsPath) == 2; }));
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Sandbox.ClearFaults();
  Press("Channel bank");
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  EXPECT_TRUE(Has("Field bankId"));
  EXPECT_FALSE(Screen.Find("Field accountType"));
}

// Takes away one figure at a time and expects a retry in place of the order button. The fields and
// the list of banks concern only the form, so they have a retry of their own, while the other
// three hold up the whole page.
TEST_F(WithdrawalPageTest, WithoutItsFiguresItOffersNothing) {
  Open();
  const QString banks = "/fund-api/bank/list";
  for (const QString& path :
       {kWithdrawListPath, QString("/fund-api/getFundAccount.html"),
        QString("/fund-api/withdraw/immediateAuditResult.html"), kWithdrawFieldsPath, banks}) {
    const QString retry = path == kWithdrawFieldsPath || path == banks ? "RetryFieldsBtn" : "RetryBtn";
    Refuse(path);
    Reopen(retry);
    EXPECT_FALSE(Screen.Find("SubmitBtn"));
    Sandbox.ClearFaults();
    Press(retry);
    ASSERT_TRUE(Has("SubmitBtn"));
  }
  // This reply says that no turnover is open.
  Break("/fund-api/withdraw/immediateAuditResult.html", "body", R"({"code": "200"})");
  Reopen();
  // A readable reply without any account is no outage: the page says that there is no method.
  Break("/fund-api/getFundAccount.html", "body", R"({"code": "200", "data": {}})");
  Reopen("RetryBtn");
  EXPECT_TRUE(Shows("No withdrawal method"));
  Save("wallet/withdraw-none");
}

// Bonuses are an extra, so their outage raises no message and holds up nothing. When they come
// later the rebate of ₹ 15, 1 percent of 1500, appears beside the amount already typed. A second
// outage must leave the figures that are known.
TEST_F(WithdrawalPageTest, TheActivitiesAndTheGreatestBonusesMayBeMissing) {
  LogInWithWinnings();
  Break("/activity-api/*", "close", true);
  Open();
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  EXPECT_FALSE(Screen.Find("ToastText"));
  Press("Channel swiftpay");
  Type("MoneyInputField", "1500");
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(400); }));
  EXPECT_EQ(Line("PerRebateObj"), "");
  Sandbox.ClearFaults();
  Quietly([] { AskAgain().Raise(); });
  EXPECT_TRUE(WaitUntil([&] { return Line("PerRebateObj") == "₹ 15"; }));
  EXPECT_TRUE(Shows("+₹ 10")) << "of a quick amount";
  Break("/activity-api/*", "close", true);
  Quietly([] { AskAgain().Raise(); });
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(400); }));
  EXPECT_EQ(Line("PerRebateObj"), "₹ 15") << "the next outage took it away";
  EXPECT_EQ(AmountField(), "1500");
}

TEST_F(WithdrawalPageTest, SilentActivitiesHoldUpNoWithdrawalAndAreHeardLater) {
  LogInWithWinnings();
  Rule("maxBalance", 300);
  Break(ApiPaths::GetUserActivityStatusUrl, "delay", 600);
  SilenceActivities();
  {
    const QuickTime time;
    Lobby().OpenWithdrawWnd();
    // The page may wait for the activities only for a while. The order button has to come within 6
    // seconds although they haven't answered.
    ASSERT_LT(time.SecondsUntil([&] { return Screen.Find("SubmitBtn"); }), 6);
  }
  EXPECT_FALSE(Screen.Find("LockeObj")) << "he has deposited";
  Submit();
  EXPECT_EQ(Orders().size(), 1);
}

// The first deposit isn't required here, so open turnover is what blocks the player. While the
// activities are out of reach neither the cap nor the newcomers' limit is claimed. Once they
// answer, both appear on the open page.
TEST_F(WithdrawalPageTest, TheCapIsToldToNewPlayersAndTheNewcomersLimitToAllParticipants) {
  Rule("maxBalance", 300);
  Rule("withdrawLimitRechargeMin", 0);
  Rule("completeAllAuditBeforeWithdraw", true);
  LogInAsNewPlayer();
  Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", 50}, {"multiple", 3}}));
  Break("/activity-api/*", "close", true);
  Open("AuditRemindBtn");
  EXPECT_FALSE(Screen.Find("LockeObj") || Screen.Find("DescribeText"));
  Press("HelpBtn");
  EXPECT_TRUE(Shows("Deposits and bonuses become available to withdraw"));
  Dialogs().ClearAllPopupDialog();

  Sandbox.ClearFaults();
  Break(ApiPaths::GetActivityDetailsUrl, "body", R"({"code": "200", "data": {"rookieDetailVo":
      {"status": "02", "rookieConfig": {"accumulateRechargeAmount": 100}}}})");
  Quietly([] { AskAgain().Raise(); });
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("LockeObj") && Screen.Find("DescribeText"); }));

  // A deposit of 50 is enough to lift the new player's cap, but stays below the newcomers' total
  // of 100, so that text must remain.
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 50}}));
  Rule("completeAllAuditBeforeWithdraw", false);
  Reopen("MoneyInputField");
  EXPECT_TRUE(Shows("₹\u00a0100 in total")) << "although he has deposited and nothing blocks him";
  EXPECT_FALSE(Screen.Find("LockeObj"));
  Save("wallet/withdraw-newcomer");
  Rule("isOpen", false);
  Reopen("MoneyInputField");
  EXPECT_FALSE(Screen.Find("DescribeText"));
}

// The page comes without waiting for the greatest bonuses, and the +2% is added later. The chosen
// 1000 must survive that, because choosing the channel anew would set the amount back. After a
// refused request the same happens through AskAgain.
TEST_F(WithdrawalPageTest, ALateBonusOfAChannelShowsWithoutChoosingItAnew) {
  const auto bonus = [this] { return Screen.Find("Channel usdt")->property("bonus").toString(); };
  LogInWithWinnings();
  Break(ApiPaths::GetAllWithdrawMaxBonusUrl, "delay", 1000);
  {
    const QuickTime time;
    Lobby().OpenWithdrawWnd();
    ASSERT_LT(time.SecondsUntil([&] { return Screen.Find("SubmitBtn"); }), 6);
    time.Pass(600);  // a page that has just come takes no taps
  }
  Press("Quick 1000");
  EXPECT_EQ(bonus(), "");
  EXPECT_TRUE(WaitUntil([&] { return bonus() == "+2%"; }));
  EXPECT_EQ(AmountField(), "1000");

  Sandbox.ClearFaults();
  Refuse(ApiPaths::GetAllWithdrawMaxBonusUrl);
  Reopen();
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  EXPECT_EQ(bonus(), "");
  Sandbox.ClearFaults();
  AskAgain().Raise();
  EXPECT_TRUE(WaitUntil([&] { return bonus() == "+2%"; }));
}

// A raised signal reloads in the background: if that fails, the old figures stay and nothing is
// said. After the player's own order the same failure must take the order button away, since the
// old figures no longer describe his balance. The ₹ 30 are 3 percent of 1000 and show that the
// first reload has arrived.
TEST_F(WithdrawalPageTest, OnlyAReloadInTheBackgroundKeepsOldFigures) {
  Open();
  Press("Quick 1000");
  Rule("feeRate", 3);
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  ASSERT_TRUE(WaitUntil([&] { return Line("ChargeObj") == "- ₹ 30"; }));
  Refuse(kWithdrawListPath);
  const int lists = Sandbox.RequestCount(kWithdrawListPath);
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  // First the request must have gone out and then all must be quiet. Quiet alone would also hold
  // before the reload has begun.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kWithdrawListPath) > lists; }));
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100); }));
  EXPECT_FALSE(Screen.Find("ToastText")) << "he didn't ask for it";
  Submit();
  EXPECT_TRUE(Has("RetryBtn"));
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
}

// Linking happens on a page outside the app, so the client asks again when it comes back to the
// front. One check belongs to the opening and one to the first return, and the count stays at 2 on
// the second return because the wallet is linked by then. A wallet that is linked but not verified
// is enough to order.
TEST_F(WithdrawalPageTest, TheOutsideWalletIsAskedAgainOnceAfterItsPage) {
  const QString check = "/fund-api/thirdParty/hobInfo/checkEmailBinding";
  LogInWithWinnings(true);
  Break(check, "body",
        R"({"code":"200","message":"success","data":{"thirdPartyApiResult":{"success":true}}})");
  Open("Channel vcpay");
  Press("Channel vcpay");
  ASSERT_TRUE(Has("BindButton"));
  EXPECT_FALSE(Screen.Find("ToastText")) << "that it isn't linked yet is no failure";
  Sandbox.ClearFaults();
  Press("BindButton");
  ASSERT_TRUE(WaitUntil([&] { return !OpenedPages.isEmpty(); }));
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Save("wallet/withdraw-wallet");

  Sandbox.Control("PUT", "outside-wallet", JsonValue::Object({{"bound", true}, {"verified", false}}));
  for (int returns = 0; returns < 2; ++returns) {
    // Emits by hand the signal that Qt sends when the app becomes active, as the test never leaves
    // the app.
    Q_EMIT qGuiApp->applicationStateChanged(Qt::ApplicationActive);
    ASSERT_TRUE(Has("ViewButton"));
    EXPECT_EQ(Sandbox.RequestCount(check), 2);
  }
  Submit();
  EXPECT_EQ(Orders().at(0)["channelCode"].ToText(), "vcpay");
}

// The binding flag alone isn't trusted: without "success" in the wallet's reply the player is
// still asked to link.
TEST_F(WithdrawalPageTest, AnOutsideWalletWhoseAnswerIsNoSuccessIsNotLinked) {
  Break("/fund-api/thirdParty/hobInfo/checkEmailBinding", "body",
        R"({"code": "200", "data": {"thirdPartyApiResult": {"bindingStatus": true}}})");
  Open("Channel vcpay");
  Press("Channel vcpay");
  ASSERT_TRUE(Has("BindButton"));
  EXPECT_TRUE(Shows("Link your wallet first"));
}

// Follows one player from the first deposit that he lacks to the turnover that he still owes. His
// deposit of 400 has to be played through once, so a stake of 150 leaves 250. As the bet wins back
// its stake, the balance stays at 400 and only the turnover changes.
TEST_F(WithdrawalPageTest, ItSaysWhatHoldsThePlayerBack) {
  LogInAsNewPlayer();
  Rule("maxBalance", 300);
  Open("LockeObj");
  EXPECT_TRUE(Shows("after depositing ₹\u00a0100"));
  EXPECT_FALSE(Screen.Find("MoneyInputField"));
  Save("wallet/withdraw-new-player");
  Press("HelpBtn");
  EXPECT_TRUE(Shows("₹\u00a0300 at most"));

  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 400}}));
  Rule("completeAllAuditBeforeWithdraw", true);
  Reopen("AuditRemindBtn");
  EXPECT_EQ(Text("DiscountText"), "For deposits: 400");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Save("wallet/withdraw-turnover");

  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 150}, {"win", 150}}));
  PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  EXPECT_TRUE(Shows("For deposits: 250"));

  // A missing or false "isOpen" tells nothing about the player, so his form stays. The server itself refuses
  // the order.
  for (const JsonValue& isOpen : {JsonValue(), JsonValue(false)}) {
    Rule("isOpen", isOpen);
    Reopen("Field account");
    EXPECT_FALSE(Screen.Find("AuditRemindBtn"));
    EXPECT_TRUE(Shows("once their turnover is complete")) << "beside a balance of ₹ 400";
    Save("wallet/withdraw-unplayed");
  }
}

// The page leaves the order button in place when the site is closed, so the server's words have to
// reach the player, and nothing may be stored.
TEST_F(WithdrawalPageTest, ThoseClosedAreRefusedByTheServer) {
  Rule("isOpen", false);
  Open();
  Submit("Withdrawals are closed for now");
  EXPECT_TRUE(Orders().empty());
}

// Each amount is checked for what would be received and for the one thing that is still lacking. A
// fee of 150 percent on 500 would be 750, is capped at 700 and still exceeds the amount, so ₹ 0 is
// shown. With 701 the cap leaves ₹ 1, and only the account is lacking.
TEST_F(WithdrawalPageTest, WhatCannotBePaidIsSaidBeforehand) {
  const auto expect = [&](const QString& amount, const char* received, const QString& missing) {
    SCOPED_TRACE(qPrintable(amount));
    Type("MoneyInputField", amount);
    EXPECT_EQ(Text("GetAmountText").toStdString(), received);
    EXPECT_TRUE(Shows(missing));
    EXPECT_FALSE(Screen.Find("SubmitBtn"));
  };
  const QString onlyTheAccount = "Fill in the receiving account";
  LogInWithWinnings(true);
  Open("Field account");
  expect("20000", "₹ 19,900", onlyTheAccount);

  Rule("feeRate", 150);
  Rule("feeMax", 700);
  Reopen("Field account");
  expect("500", "₹ 0", "doesn't cover the costs");
  expect("701", "₹ 1", onlyTheAccount);
}

// The withdrawable figure is only shown and doesn't limit the entry. It is 0 when absent, and
// 100.996 is cut to 100.99, since rounding up would promise too much. The order for 20000 goes
// through in both rounds because the server's own balance allows it.
TEST_F(WithdrawalPageTest, TheServerAloneSaysWhetherTheMoneyIsThere) {
  for (const auto& [figure, shown] :
       {std::pair("", "₹ 0"), {R"(, "playerCanWithdrawAmount": 100.996)", "₹ 100.99"}}) {
    SCOPED_TRACE(shown);
    Break(kWithdrawListPath, "body",
          QString(R"({"code": "200", "data": {"isOpen": true, "manualInput": true, "withdrawMin": 200,
              "fiat": [{"id": "1"}] %1}})")
              .arg(figure));
    Open("Field account");
    EXPECT_EQ(Text("CurrentAmountText"), shown);
    Type("MoneyInputField", "50000");
    Submit("more than you can withdraw");
    Dialogs().ClearAllPopupDialog();
    Type("MoneyInputField", "20000");
    Submit();
    Sandbox.ClearFaults();
    Sandbox.Control("POST", "refuse-order");
    Close();
    LastWithdrawal::ClearData();
  }
  EXPECT_EQ(Orders().size(), 2);
}

// Without a deposit the player can't order, yet he may link his account in advance. An empty
// address is stopped with the rule for it, and a typed one survives a look at the bank. After his
// deposit and bet only the network has to be chosen, and no second save is offered.
TEST_F(WithdrawalPageTest, ANewPlayerSavesHisAccountBeforeHisFirstDeposit) {
  const QString address(30, 'a');
  LogInAsNewPlayer();
  Open("Channel usdt");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Press("BindBtn");
  EXPECT_TRUE(Shows("26 to 64 letters and digits"));
  Type("Field address", address);
  for (const char* channel : {"bank", "usdt"}) {
    Press(QString("Channel ") + channel);
    ASSERT_TRUE(Has(QString("Field ") + (channel == QLatin1String("bank") ? "bankId" : "address")));
  }
  EXPECT_EQ(Input("address").Text(), address) << "a look at another channel took it away";
  Save("wallet/withdraw-save-early");
  Press("BindBtn");
  ASSERT_TRUE(Shows("Linked"));
  EXPECT_TRUE(Input("address").IsReadOnly() && Has("EditBtn"));
  EXPECT_FALSE(Screen.Find("BindBtn"));

  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}, {"win", 1000}}));
  Reopen("Channel usdt");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  EXPECT_EQ(Input("address").Text(), address);
  ChooseNetwork();
  ASSERT_TRUE(Has("SubmitBtn"));
  EXPECT_FALSE(Screen.Find("BindBtn"));
}

// A greeting asks for its turn while the form is loading again after a new login. It must wait if
// the player had typed an account, and may come if the account was merely on file, which is why
// isGreeted has to equal isOnFile.
TEST_F(WithdrawalPageTest, NoGreetingCoversAFormThatWasBegunBeforeTheSessionWasLost) {
  for (const bool isOnFile : {false, true}) {
    SCOPED_TRACE(isOnFile);
    LogInWithWinnings(!isOnFile);
    const QString player = PlayerInformation::Instance().PlayerData()->Username;
    Open("Field account");
    if (!isOnFile) Type("Field account", "000012345678");
    PlayerInformation::EndSession();
    // The form is hidden while it loads, and must come back with the player's entries.
    Break(kWithdrawFieldsPath, "delay", 500);
    LogIn(player);
    bool isGreeted = false;
    const auto greet = [&](const TurnQueue::Action&) { isGreeted = true; };
    const auto turn =
        TurnQueue::Instance().Take(TurnQueue::Rank::Greeting, greet, [] { return TurnQueue::Wish::Holds; });
    ASSERT_TRUE(Has("Field account"));
    EXPECT_EQ(Input("account").Text(), "000012345678");
    // For the typed account the whole 500 ms pass, which is the proof that the greeting holds
    // back.
    EXPECT_EQ(WaitUntil([&] { return isGreeted; }, 500), isOnFile);
    Sandbox.ClearFaults();
    TurnQueue::End();
    Lobby().ClearWnd();
  }
}

// The bonus of 50 is locked and taken off the payment. Both buttons lead to their windows and
// back, and the sum promised before these visits must still be the one that the server books, so
// the page has to keep its amount and account meanwhile.
TEST_F(WithdrawalPageTest, LockedBonusesAreDeductedAndLeadToTheirCards) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  LogInWithWinnings(true);
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", 50}, {"multiple", 3}, {"frozen", false}}));
  Open("Channel usdt");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Input("address").SetText(QString(30, 'a'));
  ChooseNetwork();
  Press("Quick 2000");
  EXPECT_EQ(Line("BonusCard"), "- ₹ 50");
  const QString promised = Text("GetAmountText");
  for (const auto& [button, window] :
       {std::pair("UseReferralCoinsBtn", "FreezeBonusWnd"), {"AuditRewardBtn", "FreezeWithdrawWnd"}}) {
    Press(button);
    ASSERT_TRUE(Reaches(window));
    Tap("BackButton");
    ASSERT_TRUE(Reaches("WithdrawWnd"));
  }
  Save("wallet/withdraw-cards");
  Submit();
  EXPECT_EQ(Money::Text(2000 - Orders().back()["costs"].ToDecimal()), promised);
}

// The form names ERC20, but the player picks TRC20. Opening and giving up an edit of the address
// must not bring the network on file back.
TEST_F(WithdrawalPageTest, TheNetworkOnFileOrChosenIsTheOneOrdered) {
  Open();
  Break(kWithdrawFieldsPath, "body", R"({"code": "200", "data": {"updateAccount": true, "fields": [
      {"fieldKey": "accountType", "fieldName": "Network", "currentValue": "ERC20"},
      {"fieldKey": "address", "fieldName": "Address", "currentValue": "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaa"}]}})");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field accountType"));
  EXPECT_TRUE(Shows("ERC20"));
  ChooseNetwork();
  Press("EditBtn");
  Press("CancelEditBtn");
  Type("MoneyInputField", "1500");
  Submit();
  EXPECT_EQ(Orders().at(0)["accountType"].ToText(), "TRC20");
}

// Follows one player through several orders to one rule: a network belongs to the address for
// which it was chosen. It must survive another channel, a new login and a reopened page, but
// mustn't pass to an address that was changed elsewhere or typed anew.
TEST_F(WithdrawalPageTest, NoMoneyGoesOverANetworkThatThePlayerHasNotChosen) {
  // Pays at the end, because an undecided order would keep the next one from being placed.
  const auto orderOver = [&](const QString& network) {
    Press("Quick 500");
    Submit();
    EXPECT_EQ(Orders().back()["accountType"].ToText(), network);
    Sandbox.Control("POST", "pay-order");
  };
  const auto openCoins = [&] {
    Open("Field bankId");
    Press("Channel usdt");
    ASSERT_TRUE(Has("Field address"));
    EXPECT_TRUE(Input("address").IsReadOnly());
  };
  LogInWithWinnings(true);
  const QString player = PlayerInformation::Instance().PlayerData()->Username;
  Open("Channel usdt");
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Input("address").SetText("0x" + QString(40, 'a'));
  EXPECT_EQ(Screen.Find("CheckRuleBtn")->property("text"), "Choose the network");
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  Save("wallet/withdraw-network");
  ChooseNetwork("ERC20");
  Press("Channel swiftpay");
  ASSERT_TRUE(Has("Field phone"));
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  PlayerInformation::EndSession();
  LogIn(player);
  ASSERT_TRUE(Has("Field address"));
  orderOver("ERC20");

  // The server doesn't store the network with the address, so the client remembers it.
  Close();
  openCoins();
  EXPECT_TRUE(Shows("0x" + QString(40, 'a'))) << "he can compare all of a long address";
  orderOver("ERC20");

  Close();
  const QString id = PlayerInformation::Instance().PlayerData()->Id;
  const AccountParameters other{{"address", QString(30, 'T')}};
  // Changes the address past the page, without naming a network. What the client remembers was
  // chosen for the former address and may not be applied.
  ASSERT_TRUE(Await(WithdrawService::UpdatePlayerAccountAsync(id, "3", other))->Data);
  openCoins();
  EXPECT_FALSE(Screen.Find("SubmitBtn")) << "nobody knows the network of the new address";
  ChooseNetwork("TRC20");
  orderOver("TRC20");

  Close();
  openCoins();
  // Chosen for the stored address just before it is replaced, so the choice has to lapse with the
  // save.
  ChooseNetwork("ERC20");
  Press("EditBtn");
  Input("address").SetText(QString(30, 'U'));
  Press("BindBtn");
  EXPECT_TRUE(Shows("Linked") && Shows("Choose the network"));
  EXPECT_FALSE(Screen.Find("SubmitBtn")) << "it was chosen for the address before";
}

// The account is changed on the server while the page shows the former one, so the order is
// refused. The page must then load the new account and keep the 1234, so that the next tap orders
// to what is now shown.
TEST_F(WithdrawalPageTest, AnAccountThatWasChangedElsewhereStandsReadyAfterTheRefusal) {
  // A server may refuse within the data, as the sandbox does, or by the reply's code.
  for (const auto& [account, refusal] :
       {std::pair("111122223333", ""),
        {"444455556666", R"({"code": "500", "message": "This is not your bound account"})"}}) {
    SCOPED_TRACE(refusal);
    Open("Field account");
    const QString player = PlayerInformation::Instance().PlayerData()->Id;
    const AccountParameters changed{
        {"name", "Asha Demo"}, {"bankId", "2"}, {"account", account}, {"branchCode", "DEMO0001234"}};
    ASSERT_TRUE(Await(WithdrawService::UpdatePlayerAccountAsync(player, "1", changed))->Data);
    Type("MoneyInputField", "1234");
    // An empty text sets no fault, and the sandbox itself refuses the outdated account.
    if (*refusal) Break(kWithdrawPath, "body", refusal);
    Submit("not your bound account");
    Dialogs().ClearAllPopupDialog();
    Sandbox.ClearFaults();
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("SubmitBtn") && Input("account").Text() == account; }));
    EXPECT_EQ(AmountField(), "1234");
    Submit();
    EXPECT_EQ(Orders().back()["accountParams"]["account"].ToText(), account);
    Sandbox.Control("POST", "pay-order");
    Close();
  }
}

// Here nothing is on file, so the form that is loaded after a refusal comes back empty. The typed
// address and network must be put into it again, after both kinds of refusal.
TEST_F(WithdrawalPageTest, ARefusalLeavesAnAccountThatWasOnlyTyped) {
  Open();
  Press("Channel usdt");
  ASSERT_TRUE(Has("Field address"));
  Input("address").SetText(QString(30, 'a'));
  ChooseNetwork("ERC20");
  for (const char* refusal : {R"({"code": "200", "data": {"success": false, "errMsg": "Not now"}})",
                              R"({"code": "500", "message": "Not now"})"}) {
    Break(kWithdrawPath, "body", refusal);
    const int forms = Sandbox.RequestCount(kWithdrawFieldsPath);
    Submit("Not now");
    Dialogs().ClearAllPopupDialog();
    Sandbox.ClearFaults();
    // Without this wait the check for the button could still see the form from before the reload.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kWithdrawFieldsPath) > forms; }));
    ASSERT_TRUE(Has("SubmitBtn"));
  }
  Submit();
  EXPECT_EQ(Orders().at(0)["accountParams"]["address"].ToText(), QString(30, 'a'));
  EXPECT_EQ(Orders().at(0)["accountType"].ToText(), "ERC20");
}

// "0000****5678" breaks the rule of 9 to 18 digits, but it is what the server itself has sent. An
// untouched account is therefore ordered as it stands and left to the server. As soon as it is
// opened for editing the rule applies, and nothing is sent.
TEST_F(WithdrawalPageTest, AnAccountThatTheServerMasksIsItsOwnToJudge) {
  Break(kWithdrawFieldsPath, "body", R"({"code": "200", "data": {"updateAccount": true, "fields": [
      {"fieldKey": "account", "fieldName": "Account number", "require": true, "tipsRule": "^\\d{9,18}$",
       "fieldTips": "9 to 18 digits", "currentValue": "0000****5678"}]}})");
  Open();
  EXPECT_TRUE(Input("account").IsReadOnly());
  Submit("not your bound account");
  ExpectRequest("POST " + kWithdrawPath, {"0000****5678"});
  Dialogs().ClearAllPopupDialog();
  Press("EditBtn");
  Press("BindBtn");
  EXPECT_TRUE(Shows("Please enter 9 to 18 digits")) << "the mask would become the account";
  EXPECT_EQ(Sandbox.RequestCount(kBindPath), 0);
}

TEST_F(WithdrawalPageTest, AnUnverifiedPhoneIsAskedForWhereTheSiteWantsIt) {
  ChangeSite(JsonValue::Object({{"withdrawSmsSend", true}}));
  // The profile keeps its old state for a long time, so it still calls the phone unverified after
  // the code was accepted. The client must remember the verification by itself, or the reopened
  // page would ask again.
  Break(ApiPaths::GetPlayerInfo, "late", 9000);
  LogInWithWinnings(true);
  Open("AccountForm");
  ASSERT_TRUE(Opens(DialogManager::PopupPhoneVerificationAssetsName));

  Type("PhoneField", "9000000002");
  Tap("CaptchaButton");
  // Reads the code that the sandbox has sent to this number. It is called repeatedly, since the
  // code isn't there right after the tap.
  const auto code = [&] { return Sandbox.Control("GET", "code?to=9000000002")["code"].ToText(); };
  ASSERT_TRUE(WaitUntil([&] { return !code().isEmpty(); }));
  Type("CodeField", code());
  Tap("VerifyPhoneButton");
  ASSERT_TRUE(Closes(DialogManager::PopupPhoneVerificationAssetsName));
  Reopen("AccountForm");
  EXPECT_FALSE(PlayerInformation::Instance().PlayerData()->IsValidPhone);
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(DialogManager::PopupPhoneVerificationAssetsName));
}

// A guest gets the offer of an account in place of the form, and the withdrawal list isn't even
// requested for him. After the upgrade the lobby comes first, and the page then opens with its
// figures.
TEST_F(WithdrawalPageTest, AGuestIsOfferedAFullAccountAndComesHomeWithIt) {
  LogInAsGuest();
  Open("GuestAccountUpgradeBtn");
  Save("wallet/withdraw-guest");
  Tap("GuestAccountUpgradeBtn");
  EXPECT_EQ(Sandbox.RequestCount(kWithdrawListPath), 0);
  UpgradeGuest();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  Open("CurrentAmountText");
}

// Every reply lags behind the writes by 200 ms, so the profile fetched right after the upgrade
// still calls the player a guest. The open page has to ask again by itself until the form appears.
TEST_F(WithdrawalPageTest, WhoIsStillCalledAGuestRightAfterHisUpgradeCanSoonWithdraw) {
  LogInAsGuest();
  Open("GuestAccountUpgradeBtn");
  Break("/*", "late", 200);
  Await(RefreshBalance());
  const QuickTime time;
  const QString name = "9111111111";
  ASSERT_TRUE(Await(AccountService::GuestToFormal(name, "abc123", {}, {}, "1", {}, {}, {}))->IsSuccess());
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  EXPECT_TRUE(Screen.Find("GuestAccountUpgradeBtn"));
  // The time that it returns isn't used. The assertion after it decides whether the form came at
  // all.
  time.SecondsUntil([&] { return Screen.Find("Field account"); });
  ASSERT_TRUE(Screen.Find("Field account"));

  // The typed account must also stay when the next write makes the page load late figures.
  Input("account").SetText("111122223333");
  Win();
  ASSERT_TRUE(Await(AccountService::SubmitRedeemCode("WELCOME50"))->IsSuccess());
  // Waits for the first figure above zero, which must already be the winnings of 20,000 and the
  // code's 50 together. The form can be away during this load, so it is awaited once more before
  // the typed account is read.
  time.SecondsUntil([&] { return Screen.Find("CurrentAmountText") && Text("CurrentAmountText") != u"₹ 0"; });
  EXPECT_EQ(Text("CurrentAmountText"), "₹ 20,050");
  time.SecondsUntil([&] { return Screen.Find("Field account"); });
  EXPECT_EQ(Input("account").Text(), "111122223333");
}

// The page of a guest offers nothing without its session, so the logout has to lead back to the
// lobby.
TEST_F(WithdrawalPageTest, AGuestsPageGoesWhenHeLogsOut) {
  LogInAsGuest();
  Open("GuestAccountUpgradeBtn");
  Await(AccountService::Logout());
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

// Portuguese texts on a screen of 360 by 640 put the layout under strain. The screenshots are
// taken once with a complete order and once with the amount cleared, when a longer hint takes the
// place of the button.
TEST_F(WithdrawalPageTest, ItFitsASmallPhoneInALongLanguage) {
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  Open();
  Press("Channel swiftpay");
  ASSERT_TRUE(Has("Field phone"));
  Press("Quick 20000");
  Screen.Find<ScrollViewItem>("MainScroll")->ScrollTo({});
  Save("wallet/withdraw-small");
  Press("CleanInputBtn");
  EXPECT_TRUE(Shows("Digite um valor dentro dos limites"));
  Save("wallet/withdraw-small-incomplete");
}

}  // namespace
