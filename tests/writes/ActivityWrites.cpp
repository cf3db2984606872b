/*
 * Sends the claims, applications and redemptions of the activities and the bonus wallet, and
 * checks how the client copes when the reply is lost, late or worthless. Before it calls
 * LoseAnswer, a test brings the sandbox and the player to the point where one tap sends the write,
 * and opens the screen with that button. LoseAnswer gets the path, the requests that must follow
 * and the tap as a callback, which it may run more than once. The names after ApiPaths:: also
 * count as rows for the EveryWrite test, which reads them from the text of the *Writes.cpp files.
 */
#include "activities/OfferFixture.h"
#include "bonus_wallet/BonusWalletFixture.h"
#include "data/activity/PacketData.h"
#include "engine/scene/TextFieldItem.h"
#include "services/activity/offers/AppDownload.h"
#include "services/activity/offers/CustomActivity.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "services/wallet/WithdrawService.h"
#include "shell/entry/PacketQueue.h"
#include "writes/LostAnswer.h"

namespace {

struct OfferWrites : OfferFixture, Taps {
  // The sandbox makes the packet first, and the entry takes both ids from its reply, so the popup
  // opens on a packet that the server knows.
  PacketData::Entry Packet(const char* kind) {
    const JsonValue sent =
        Sandbox.Control("POST", "red-packet", JsonValue::Object({{"kind", kind}, {"amount", 5}}));
    return PacketData::PacketOf(
        {.MessageId = sent["messageId"].ToText(), .PacketId = sent["packetId"].ToText()});
  }
  // ASSERT_TRUE needs a function that returns void, and a failure leaves only this helper, not the
  // test that called it.
  void OpenSignIn() {
    LogIn();
    Dialogs().ShowPopupSignIn();
    ASSERT_TRUE(Opens("PopupSignIn") && Shows("Check-in"));
  }
  void OpenCustom() {
    Lobby().OpenCostomActivityWnd("share-your-win");
    ASSERT_TRUE(Reaches("CustomActivityWnd"));
  }
};

struct WalletWrites : BonusWalletFixture, Taps {};

}  // namespace

// GoogleTest runs each TEST_P once for every value of kTaps. LoseAnswer isn't handed the value: it
// reads it from the running test and chooses its kind of check by the words in it.
INSTANTIATE_TEST_SUITE_P(Taps, OfferWrites, kTaps);
INSTANTIATE_TEST_SUITE_P(Taps, WalletWrites, kTaps);

TEST_P(WalletWrites, ReceiveBonus) {
  LogInAsNewPlayer();
  // With the one given in the loop, two rewards wait in the first pass, so a second claim can
  // follow the first from the same list. HasBrothers allows for that: requests with different
  // contents may each be sent once.
  Give("reward", {{"id", "daily-loss"}, {"amount", 40}});
  for (const char* button : {"ReceiveButton", "ReceiveAllButton"}) {
    // A plain run of LoseAnswer ends without clearing its fault on ReceiveBonus, so it is cleared
    // here before the next button is tried.
    Sandbox.ClearFaults();
    Give("reward", {{"id", "daily-loss"}, {"amount", 40}});
    Lobby().OpenGiveawayWnd();
    ListOf("GiveawayWnd");
    LoseAnswer(*this,
               {.Path = ApiPaths::ReceiveBonus,
                .Reloads = {ApiPaths::GetUnReceiveBonusRecordList, ApiPaths::GetAmountInfo},
                .HasBrothers = true,
                .ProvesNothing = "{}"},
               [&] { Tap(button); });
    Tap("BackButton");
  }
}

TEST_P(OfferWrites, EffectiveReceiveAwardUrl) {
  LogIn();
  Lobby().OpenProfitLossWnd(DetailOf("daily-loss"));
  ASSERT_TRUE(Reaches("ProfitLossWnd"));
  // Because ProvesNothing is set, a plain run taps ReceiveBtn twice. The first reply is a success
  // whose data is {}, which must be told as a refusal and leave the claim open; the second never
  // arrives.
  LoseAnswer(*this,
             {.Path = ApiPaths::EffectiveReceiveAwardUrl,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ReceiveBtn"); });
}

TEST_P(OfferWrites, AmongTheWaitingRewards) {
  LogInAsNewPlayer();
  for (const int amount : {40, 50})
    Sandbox.Control("POST", "reward", JsonValue::Object({{"id", "daily-loss"}, {"amount", amount}}));
  // The rewards were posted behind the client's back, so cached lists are dropped before the popup
  // reads them. The text of the second amount then proves that the new list is on the screen.
  ServiceCaches::Clear();
  Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Reward);
  ASSERT_TRUE(Shows("₹ 50"));
  LoseAnswer(*this,
             {.Path = ApiPaths::EffectiveReceiveAwardUrl,
              .Reloads = {ApiPaths::GetActivityAndUnReceiveBonus, ApiPaths::GetAmountInfo},
              .HasBrothers = true,
              .ProvesNothing = "null"},
             [&] { Tap("TabContentRewardOneClickClaimButton"); });
}

// The same offer is claimed through two endpoints: its window sends EffectiveReceiveAwardUrl, its
// popup ReceiveBonus. Both must read the activity details and the balance anew.
TEST_P(OfferWrites, ADailyLossInItsWindowAndPopup) {
  LogIn();
  Lobby().OpenDailyLossCompensationWnd(DetailOf("comeback"));
  ASSERT_TRUE(Reaches("DailyLossCompensationWnd"));
  LoseAnswer(*this,
             {.Path = ApiPaths::EffectiveReceiveAwardUrl,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ReceiveBtn"); });
  // The second half starts from a reset sandbox and its own login, so that it doesn't build on
  // what the claim in the window left behind.
  Sandbox.Reset();
  LogIn();
  Dialogs().ShowPopupDailyLossCompensation(DetailOf("comeback"), {});
  ASSERT_TRUE(Opens("PopupDailyLossCompensation"));
  LoseAnswer(*this,
             {.Path = ApiPaths::ReceiveBonus,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ReceiveBtn"); });
}

TEST_P(OfferWrites, ReceiveRebateWater) {
  LogIn();
  Lobby().OpenRebackWaterWnd("slots-rebate");
  ASSERT_TRUE(Reaches("RebackWaterWnd"));
  LoseAnswer(*this,
             {.Path = ApiPaths::ReceiveRebateWater,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ReceiveBtn"); });
}

TEST_P(OfferWrites, GetCashBackReceive) {
  LogIn();
  Dialogs().ShowPopupFirstRechargeCashback(DetailOf("cashback"));
  ASSERT_TRUE(Opens("PopupFirstRechargeCashback"));
  // Here the unproved success carries null as its data instead of an empty object; it too must be
  // told as a refusal.
  LoseAnswer(*this,
             {.Path = ApiPaths::GetCashBackReceive,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "null"},
             [&] { Tap("ClaimButton"); });
}

TEST_P(OfferWrites, SevenDayRechargeApplyUrl) {
  LogIn();
  Lobby().OpenSevenDayBonusWnd("seven-days");
  ASSERT_TRUE(Reaches("SevenDayBonusWnd"));
  // Taking part is no claim: there is no ProvesNothing, so LeaveUnpaid is skipped, and only the
  // details must be read again, not the balance.
  LoseAnswer(*this, {ApiPaths::SevenDayRechargeApplyUrl, {ApiPaths::GetActivityDetailsUrl}},
             [&] { Tap("ParticipateActivityBtn"); });
}

TEST_P(OfferWrites, AppdownloadApplyUrl) {
  LogInAsNewPlayer();
  Deposit(200);
  Lobby().OpenAppDownloadActivityWnd("app-download");
  ASSERT_TRUE(Reaches("AppDownloadActivityWnd"));
  LoseAnswer(*this, {ApiPaths::AppdownloadApplyUrl, {ApiPaths::GetActivityDetailsUrl}},
             [&] { Tap("ParticipateBtn"); });
}

// Uses the same endpoint as the test before, but for the payment. The deposit, the application and
// the bet come first, so that the window offers ReceiveBtn; this time the balance must be reloaded
// too.
TEST_P(OfferWrites, AppdownloadApplyUrlForTheReward) {
  LogInAsNewPlayer();
  Deposit(200);
  // This sends a request to the path under test. It doesn't upset the checks, as LoseAnswer
  // compares with the count it takes just before its own tap.
  Await(ActivityService::AppdownloadApplyAsync("app_download_first"));
  Bet(180, 180);
  Lobby().OpenAppDownloadActivityWnd("app-download");
  ASSERT_TRUE(Reaches("AppDownloadActivityWnd"));
  LoseAnswer(*this,
             {.Path = ApiPaths::AppdownloadApplyUrl,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ReceiveBtn"); });
}

TEST_P(OfferWrites, SubmitCustomActivityUrl) {
  LogIn();
  OpenCustom();
  Tap("ApplyBtn");
  ASSERT_TRUE(Opens("PopCustomActivitySubmit"));
  for (TextFieldItem* field : All<TextFieldItem>("InputField")) field->SetText("Three sevens");
  // Although the reply is lost, the text for success must show. Says is used as a regular
  // expression, and the reload is given as a literal path because it ends in the id of the
  // activity.
  LoseAnswer(*this,
             {ApiPaths::SubmitCustomActivityUrl,
              {"/activity-api/custom/info/share-your-win"},
              TextOf("ApplySuccess")},
             [&] { Tap("SubmitBtn"); });
}

TEST_P(OfferWrites, ReceiveCustomActivityUrl) {
  LogIn();
  const std::vector<QuestionAndAnswerInfo> answers{{"In which game did you win?", "Reels"},
                                                   {"Tell us about it in a few words", "Sevens"}};
  // The application must have been accepted before the sandbox is told to move on with it, and
  // both must happen before the window opens, or there would be nothing to receive.
  ASSERT_TRUE(Await(ActivityService::SubmitCustomActivityAsync("share-your-win", answers))->Data);
  Sandbox.Control("POST", "application");
  OpenCustom();
  LoseAnswer(*this,
             {.Path = ApiPaths::ReceiveCustomActivityUrl,
              .Reloads = {"/activity-api/custom/info/share-your-win", ApiPaths::GetAmountInfo},
              .ProvesNothing = "null"},
             [&] { Tap("ReceiveBtn"); });
}

TEST_P(OfferWrites, PacketLuckyDrawUrl) {
  LogInAsNewPlayer();
  Dialogs().ShowPopPacketPage(Packet("grab"));
  ASSERT_TRUE(Opens("PopPacketPage") && Shows("OPEN"));
  LoseAnswer(*this,
             {ApiPaths::PacketLuckyDrawUrl, {ApiPaths::GetPacketGrabTriggerUrl, ApiPaths::GetAmountInfo}},
             [&] { Tap("RobButton"); });
}

TEST_P(OfferWrites, RewardUrl) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "manual-reward", JsonValue::Object({{"amount", 11}, {"title", "Thank you"}}));
  // The new reward has to be fetched before PacketQueue is asked to show what waits; the assertion
  // fails if it shows nothing.
  Await(PacketData::Instance().GetRewardInfoAsync());
  ASSERT_TRUE(PacketQueue::ShowAll() && Shows("OPEN"));
  LoseAnswer(*this,
             {.Path = ApiPaths::RewardUrl,
              .Reloads = {ApiPaths::GetRewardInfoUrl, ApiPaths::GetAmountInfo},
              .HasBrothers = true},
             [&] { Tap("RobButton"); });
}

TEST_P(OfferWrites, GetReliefRechargeReward) {
  LogInAsNewPlayer();
  Deposit(100);
  // Stakes the balance less 10, so a balance of 100 gives a bet of 90. The player must have little
  // left for this offer.
  Bet(static_cast<int>(Balance().ToInt64()) - 10, 0);
  // Caches from before the bet would still hold the old figures, so they are cleared and the
  // balance is read again before the popup gets its data.
  ServiceCaches::Clear();
  Await(PlayerInformation::Instance().RefreshAmountInfo());
  Dialogs().ShowPopupReliefRecharge(Await(ActivityService::GetReliefRechargeInfoAsync())->Data, {});
  ASSERT_TRUE(Shows("Spin for your deposit extra"));
  LoseAnswer(*this, {ApiPaths::GetReliefRechargeReward, {ApiPaths::GetReliefRechargeInfo}},
             [&] { Tap("DrawBtn1"); });
}

TEST_P(OfferWrites, GetSignRewardUrl) {
  OpenSignIn();
  // Even receiveStatus true counts as no proof of a payment: the first reply of a plain run says
  // just that, and the client must still tell a refusal.
  LoseAnswer(*this,
             {.Path = ApiPaths::GetSignRewardUrl,
              .Reloads = {ApiPaths::SignProcessUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = R"({"receiveStatus":true})"},
             [&] { Tap("SignTodayBtn"); });
}

TEST_P(OfferWrites, ReSignUrl) {
  // The way and the price of signing in late are set before the popup opens, since it is opened
  // only once.
  Sandbox.Control("PUT", "sign-in", JsonValue::Object({{"reSignWay", "BET_RESIGN"}, {"reSignAmount", 0}}));
  OpenSignIn();
  // This tap only brings up the confirmation. The write is sent by ComfirmBtn, so that tap alone
  // belongs in the callback.
  Tap("ReSignBtn");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ComfirmBtn"); }));
  LoseAnswer(*this, {ApiPaths::ReSignUrl, {ApiPaths::SignProcessUrl, ApiPaths::GetAmountInfo}},
             [&] { Tap("ComfirmBtn"); });
}

TEST_P(WalletWrites, GetAuditBonusPointRedeem) {
  LogInWithCard(400, 400);
  OpenWallet();
  Tap("EffectiveBetBtn");
  ASSERT_TRUE(Opens("PopupUseFreezeBonusPoint"));
  // The amount is typed before LoseAnswer starts, which notes the text of the editable fields and
  // can check that it is still there afterwards.
  Type("AmountInputField", "10");
  LoseAnswer(*this,
             {ApiPaths::GetAuditBonusPointRedeem, {ApiPaths::GetAuditBonusCards, ApiPaths::GetAmountInfo}},
             [&] { Tap("ConfirmBtn"); });
}

TEST_P(WalletWrites, GetRecommendCoinRedeemAuditPoint) {
  LogInAsNewPlayer();
  Give("deposit", {{"amount", 1000}});
  Give("referral-coins", {{"coins", 50}});
  // The popup is given the first unaudited entry, so the list may not be empty; the deposit of
  // 1000 comes first for that reason. The 5 typed below stays within the 50 coins.
  const auto audits = Await(WithdrawService::GetImmediateAuditResultAsync())->Data;
  Dialogs().ShowPopupUseFreezeBonusPoint(AuditBonusType::Recommend, nullptr, audits->UnauditedDatas.at(0), 50,
                                         {});
  ASSERT_TRUE(Opens("PopupUseFreezeBonusPoint"));
  Type("AmountInputField", "5");
  LoseAnswer(*this, {ApiPaths::GetRecommendCoinRedeemAuditPoint, {ApiPaths::GetAmountInfo}},
             [&] { Tap("ConfirmBtn"); });
}

TEST_P(WalletWrites, EditAutoAllocation) {
  LogInWithCard(1000, 0);
  OpenWallet();
  Tap("AutoAllocationBtn");
  ASSERT_TRUE(Opens("PopupAutoAllcationSetting"));
  // The switch is flipped first so that SaveBtn has a change to send.
  Tap("AduitSwitch");
  LoseAnswer(*this,
             {ApiPaths::EditAutoAllocation, {ApiPaths::GetAutoAllocation, ApiPaths::GetAuditBonusCards}},
             [&] { Tap("SaveBtn"); });
}
