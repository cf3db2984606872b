/*
 * Tests the window in which a player claims rewards, one by one or all at once, and the popup that
 * pages through what he received. Rewards are created on the sandbox server or written as canned
 * answers, and then the window is opened, because it loads its list at that point. Claims are made
 * to fail, to be refused or to lose their reply, and the tests compare the list, the popups and
 * the server's ledger afterwards. What was paid must be told, and what wasn't must stay claimable.
 */
#include "bonus_wallet/BonusWalletFixture.h"
#include "bonus_wallet/giveaway/GiveawayWndItem.h"
#include "data/Balance.h"
#include "data/activity/ActivityData.h"

namespace {

// The popup that tells of a claimed reward on a site with a bonus wallet. Without one,
// PopupActivityBonus is expected instead.
constexpr const char* kAuditedReward = "PopActivityMultipleAward";

struct GiveawayTest : BonusWalletFixture {
  GiveawayTest() { LogInAsNewPlayer(); }

  // Creates a reward for each amount before opening the window. The rewards hang on the
  // Profit_Loss activity, so its data must be loaded by then. An empty list creates none, which
  // suits a test that has canned the server's answer.
  PagedList& OpenWith(std::initializer_list<int> amounts) {
    const QString id =
        ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Profit_Loss)->ActivityId;
    for (const int amount : amounts) Give("reward", {{"id", id}, {"amount", amount}, {"effective", 4000}});
    Lobby().OpenGiveawayWnd();
    return Rows();
  }
  PagedList& Rows() { return ListOf("GiveawayWnd"); }
  // A reward may be paid into the balance or into the frozen part, so the sum of both shows that
  // it was paid, wherever it went.
  Decimal Owned() const { return Ledger()["balance"].ToDecimal() + Ledger()["frozen"].ToDecimal(); }
  bool CanReceiveAll() const { return Screen.Find<ButtonItem>("ReceiveAllButton")->IsInteractable(); }
};

}  // namespace

TEST_F(GiveawayTest, ARowPaysOnceAndIsAuditedOnlyOnASiteWithABonusWallet) {
  for (const bool hasWallet : {true, false}) {
    UseAuditModel(hasWallet ? "FREEZE_AND_BONUS_AUDIT" : "WITHDRAWAL_AUDIT");
    // The row's ResultData is cut off after its first brace and can't be parsed. The row must
    // still appear with its amount, just without the bet figures.
    Answer(ApiPaths::GetUnReceiveBonusRecordList,
           R"([{"ActivityName":"Cashback","Amount":12.5,"RecordId":"7","ResultData":"{"}])");
    Answer(ApiPaths::ReceiveBonus, R"({"receiveStatus":true})");
    OpenWith({});
    EXPECT_TRUE(Shows("₹ 12.5"));
    EXPECT_FALSE(Screen.Find("BetMoney"));
    // The log is emptied in each round, so the count of 1 below covers this round's claim alone.
    Sandbox.Control("DELETE", "requests");
    TapSlowly("ReceiveButton");
    ASSERT_TRUE(Opens(hasWallet ? kAuditedReward : "PopupActivityBonus"));
    EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ReceiveBonus), 1);
    EXPECT_EQ(LastBody(ApiPaths::ReceiveBonus)["id"].ToText(), "7");
    Dialogs().ClearAllPopupDialog();
    Tap("BackButton");
  }
}

TEST_F(GiveawayTest, ReceiveAllPassesOverARowThatFails) {
  PagedList& rows = OpenWith({5, 20, 100});
  ASSERT_EQ(rows.RecordCount(), 3);
  // The amount is read from the row that is listed second, not taken from the order of creation,
  // and copied before the claims change the list.
  const Decimal before = Owned(), second = rows.RecordAt<Giveaway>(1).Data.Amount;
  EXPECT_TRUE(Shows("₹ 125"));
  EXPECT_EQ(Screen.Find<TextItem>("BasisText")->Text(), "Loss");
  Save("bonus_wallet/giveaway");

  // The statuses answer the three claims in turn, so the second is refused while the third still
  // goes through. The player then owns 125 less the second amount, and that row alone remains to
  // be claimed.
  Sandbox.AddFault(Json::Read<JsonValue>(R"({"path":")" + QString(ApiPaths::ReceiveBonus) +
                                         R"(","statuses":[200,400,200]})"));
  Tap("ReceiveAllButton");
  ASSERT_TRUE(Opens(kAuditedReward));
  EXPECT_EQ(Owned(), before + 125 - second);
  Save("bonus_wallet/giveaway-received");
  ASSERT_EQ(Rows().RecordCount(), 1);
  Dialogs().ClearAllDialog();

  Tap("ReceiveButton");
  ASSERT_TRUE(Opens(kAuditedReward));
  Dialogs().ClearAllDialog();
  EXPECT_EQ(Owned(), before + 125);
  EXPECT_EQ(Rows().RecordCount(), 0);
  EXPECT_FALSE(CanReceiveAll());
  Save("bonus_wallet/giveaway-empty");
  Tap("ActivityButton");
  EXPECT_TRUE(Reaches("ActivityWnd"));
}

TEST_F(GiveawayTest, WhatWasPaidBeforeAnotherDeviceLoggedInIsToldWhenHeIsBack) {
  const QString player = Ledger()["username"].ToText();
  OpenWith({5, 20, 100});
  // As soon as a claim is answered, the same player gets a session elsewhere, which logs this
  // device out in the middle of claiming all. The subscription must live in a variable for as long
  // as the claims run, and the handler hands the response on unchanged.
  const Subscription afterTheFirst =
      Globals::ApiSettings().OnResponse.Subscribe([&](Ref<ApiResponse> response) {
        if (response->Request->Path == ApiPaths::ReceiveBonus)
          Sandbox.Control("POST", "session", JsonValue::Object({{"username", player}}));
        return response;
      });
  Tap("ReceiveAllButton");
  ASSERT_TRUE(WaitUntil([] { return !PlayerInformation::Instance().IsLogin(); }));
  // Logging in again waits until the requests have been quiet, so that nothing left over from the
  // old session mixes with the new one.
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  Dialogs().ClearAllPopupDialog();
  LogIn(player);
  EXPECT_TRUE(Opens(kAuditedReward));
}

TEST_F(GiveawayTest, WhatIsReceivedElsewhereLeavesTheOpenList) {
  PagedList& rows = OpenWith({5, 20});
  ASSERT_EQ(rows.RecordCount(), 2);
  // The claim goes through the service and not through the window's buttons. The list that is
  // already open must shrink from two rows to one without being opened again.
  Await(ActivityService::ReceiveBonus(rows.RecordAt<Giveaway>(1).Data.RecordId));
  Await(RefreshBalance());
  EXPECT_TRUE(WaitUntil([&] { return rows.RecordCount() == 1; }));
}

TEST_F(GiveawayTest, WhatIsNotPaidIsNotCelebrated) {
  OpenWith({5, 20});
  Answer(ApiPaths::ReceiveBonus, R"({"receiveStatus":false})");
  Tap("ReceiveAllButton");
  EXPECT_TRUE(Shows("The reward couldn't be claimed"));
  // The reply was a success by its code but paid nothing. The second list request is the reload
  // after that refusal, the first having come with opening the window.
  EXPECT_TRUE(WaitUntil(
      [&] { return Sandbox.RequestCount(ApiPaths::GetUnReceiveBonusRecordList) == 2 && CanReceiveAll(); }));

  // The first reward is paid, but its reply is lost. No further claim may be sent, and the list must not
  // offer that reward again.
  Sandbox.Control("DELETE", "faults");
  Break(ApiPaths::ReceiveBonus);
  Tap("ReceiveAllButton");
  EXPECT_TRUE(Shows("couldn't confirm your reward"));
  EXPECT_TRUE(WaitUntil([&] { return Rows().RecordCount() == 1; }));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(kAuditedReward));
}

TEST_F(GiveawayTest, ReceivedRewardsArePagedAndClosingRefreshesTheBalance) {
  Dialogs().ShowPopReceiveWnd(
      {{"First", "Sign-in", "₹ 5"}, {"", "Cashback", "₹ 7"}, {"Third", "Wheel", "₹ 9"}});
  Tap("LeftButton");
  EXPECT_EQ(TextAt("PageText"), "1 / 3");
  // Three pages need two taps to the right. The other two, like the tap to the left on the first
  // page, must leave the page where it is and not wrap round.
  for (int tap = 0; tap < 4; ++tap) Tap("RightButton");
  EXPECT_EQ(TextAt("PageText") + TextAt("RewardTitle") + TextAt("ReceiveWndText"), "3 / 3Third₹ 9");
  // The deposit reaches the server while the popup is open, so 777 can appear on the screen only
  // if closing the popup fetches the balance.
  Give("deposit", {{"amount", 777}});
  Tap("ReceiveWndConfirmButton");
  EXPECT_TRUE(Closes("PopReceiveWnd") && Shows("777"));

  Dialogs().ShowPopReceiveWnd(QString("₹ 5"));
  ASSERT_TRUE(Opens("PopReceiveWnd"));
  EXPECT_FALSE(Screen.Find("PageObj"));
}
