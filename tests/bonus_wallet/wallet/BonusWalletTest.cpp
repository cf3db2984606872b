/*
 * Drives the bonus wallet and its neighbouring pages against a sandbox server. A test gives the
 * account deposits, bonuses, bets or coins, opens a page and compares what is shown with the
 * sandbox's ledger and with the requests it has received. Answer and AddFault change the reply of
 * one endpoint, to reach states that are hard to bring about with money alone. Where data changes
 * behind an open wallet, many tests call Reload before they look again.
 */
#include "bonus_wallet/BonusWalletFixture.h"
#include "bonus_wallet/InviteFriend.h"
#include "bonus_wallet/cards/FundUnit.h"
#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "ui/text/CountDown.h"
#include "ui/widgets/UITabGroupController.h"

namespace {

struct BonusWalletTest : BonusWalletFixture {
  // Picks a tab, counted from 0, by handing its button to the controller of the page's Tabs
  // object. The detail and the history page are both switched this way.
  void ChooseTab(int index) const {
    auto& tabs = *Screen.Find<SceneObject>("Tabs")->GetComponent<UITabGroupController>();
    tabs.HandleTabSelected(*tabs.TabButtons().at(index));
  }
  // Loads the wallet again and returns its list, so that a caller can check the count or the state
  // in the same line. The wallet has to be open, because its component is looked up in the lobby
  // and used at once.
  PagedList& Reload() {
    Lobby().GetLobbyComponent<FreezeBonusWnd>("FreezeBonusWnd")->ReloadData();
    return ListOf("FreezeBonusWnd");
  }
};

}  // namespace

TEST_F(BonusWalletTest, TheCardsAreFilteredAndComeInPages) {
  LogInWithCard(0, 0, false);
  // These 24 frozen cards join the one from the login. The withdraw filter finds only that one,
  // and all 25 need two pages: 20 and then 5.
  for (int card = 0; card < 24; ++card) Give("bonus", {{"amount", 5}, {"multiple", 2}, {"frozen", true}});
  PagedList& cards = OpenWallet(AuditBonusSendWay::Withdraw);
  EXPECT_EQ(cards.RecordCount(), 1);

  Tap("AllTag");
  EXPECT_EQ(ListOf("FreezeBonusWnd").RecordCount(), 20);
  // The tag for all cards sends no type, rather than a value that means all.
  EXPECT_TRUE(LastBody(ApiPaths::GetAuditBonusCards)["type"].IsNull());
  const int asked = Sandbox.RequestCount(ApiPaths::GetAuditBonusCards);
  // Tapping the chosen tag again must not load anything. The single request counted below is the
  // one for the second page, which the jump to row 20 sets off.
  Tap("AllTag");
  cards.JumpTo(20);
  EXPECT_TRUE(WaitUntil([&] { return cards.GetState() == PagedList::State::Complete; }));
  EXPECT_EQ(cards.RecordCount(), 25);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetAuditBonusCards), asked + 1);
}

// The second bonus lies on top and needs 50 x 3 = 150 of turnover, the first 100 x 10 = 1000.
// After two bets of 100 the top card is full and unlocks 50, and the other 50 of turnover go to
// the next card. The bet of 950 fills that one, which makes 150 free, and the last 1000 free the
// deposit: 1150.
TEST_F(BonusWalletTest, BetsFillTheCardsFromTheTopAndThenTheDeposits) {
  LogInAsNewPlayer();
  Give("deposit", {{"amount", 1000}});
  Give("bonus", {{"amount", 100}, {"multiple", 10}, {"frozen", true}});
  Give("bonus", {{"amount", 50}, {"multiple", 3}, {"frozen", false}});
  // The stake of a bet, and after it the turnover on the first card and the amount that can be withdrawn.
  const std::tuple<int, const char*, int> steps[] = {
      {0, "0", 0}, {100, "100", 0}, {100, "50", 50}, {950, "", 150}, {1000, "", 1150}};
  for (const auto& [stake, made, withdrawable] : steps) {
    if (stake > 0) Give("bet", {{"stake", stake}, {"win", stake}});
    // An empty text in the table means that no card is left, so the list has to be empty too.
    EXPECT_EQ(OpenWallet().RecordCount() > 0, *made != 0);
    EXPECT_EQ(TextAt("MadeText"), made) << stake;
    EXPECT_EQ(Ledger()["withdrawable"].ToDecimal(), withdrawable) << stake;
    Tap("BackButton");
  }
}

TEST_F(BonusWalletTest, WhatMoneyChangesIsSeenAlsoAfterAnotherPage) {
  LogInAsNewPlayer();
  Give("deposit", {{"amount", 100}});
  Give("bonus", {{"amount", 100}, {"multiple", 10}, {"frozen", true}});
  OpenWallet();
  // Stake and win are equal, so a bet adds turnover without changing the balance. The refresh of
  // the balance is what lets the wallet notice the bet. The result tells whether the wallet's text
  // followed in time.
  const auto bet = [this](const char* made) {
    Give("bet", {{"stake", 10}, {"win", 10}});
    Await(RefreshBalance());
    return WaitUntil([&] { return TextAt("MadeText") == made; });
  };
  EXPECT_TRUE(bet("10"));
  Lobby().OpenAccountDetailWnd();
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  // With another page in front the new figure can't be seen, so this wait runs out. The bet is
  // made all the same, and going back must show 20 without a further refresh.
  EXPECT_FALSE(bet("20"));
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([&] { return TextAt("MadeText") == "20"; }));
}

// The first bet fills the bonus's turnover of 50 and frees 50. The deposit needs 1000 more, which
// 600 + 100 + 1 + 299 reach exactly with the last bet. Until then losses and wins touch only the
// locked part: 1000 - 600 + 300 = 700. Once that is unlocked, 750 can be withdrawn.
TEST_F(BonusWalletTest, WhatWasUnlockedStaysFreeWhileTheRestIsLostAndWon) {
  LogInAsNewPlayer();
  Give("deposit", {{"amount", 1000}});
  Give("bonus", {{"amount", 50}, {"multiple", 1}, {"frozen", true}});
  for (const auto& [stake, win, withdrawable] :
       {std::tuple(50, 50, 50), {600, 0, 50}, {100, 400, 50}, {1, 1, 50}, {299, 299, 750}}) {
    Give("bet", {{"stake", stake}, {"win", win}});
    EXPECT_EQ(Ledger()["withdrawable"].ToDecimal(), withdrawable) << stake;
  }
}

TEST_F(BonusWalletTest, ItsRedDotGoesOnceTheCardsWereSeen) {
  LogInWithCard(0, 0);
  // Missing red dot data counts as no news.
  const auto isNews = [] {
    const auto dots = ActivityData::Instance().ActivityReddotData();
    return dots && dots->IsFreeze;
  };
  Await(ActivityData::Instance().RefreshRewards());
  Await(ActivityService::GetAuditBonusCardsAsync(1, 1, {}, AuditBonusCardStatus::Process));
  // The dots are fetched anew after the cards were read. Otherwise the check would see the state
  // from before and prove nothing.
  Await(ActivityData::Instance().RefreshRewards());
  EXPECT_TRUE(isNews()) << "a look at one card isn't one at the wallet";
  OpenWallet();
  EXPECT_TRUE(WaitUntil([&] { return !isNews(); }));
}

TEST_F(BonusWalletTest, ACardOffersWhatCanBeSpentOnIt) {
  LogInWithCard(999, 0);
  OpenWallet();
  EXPECT_TRUE(Screen.Find("UnlockCoinTip") && Screen.Find("EffectiveBetBtn"));
  EXPECT_FALSE(Screen.Find("RecommendCoinBtn") || Screen.Find("RedPointObj"));
  Save("bonus_wallet/wallet-no-coins");
  Tap("UnlockCoinTip");
  ASSERT_TRUE(Reaches("AgentActivityPage"));

  Give("coins", {{"points", 1}});
  Give("referral-coins", {{"coins", 30}});
  OpenWallet();
  // The button offers no more than the player has, here 30 coins. With 500 more there are 530, but
  // it then offers 100.
  EXPECT_TRUE(Shows("Use 30 coins"));
  EXPECT_TRUE(Screen.Find("RedPointObj") && Screen.Find("FingerImage"));
  EXPECT_FALSE(Screen.Find("UnlockCoinTip"));
  Save("bonus_wallet/wallet-finger");

  Give("referral-coins", {{"coins", 500}});
  // With a record in the detail list the finger is expected to go, while the button stays.
  Answer(ApiPaths::GetAuditBonusWalletDetail, R"({"model":[{"updateTime":1760000000000}]})");
  Reload();
  EXPECT_TRUE(Shows("Use 100 coins"));
  EXPECT_FALSE(Screen.Find("FingerImage"));

  // When both kinds are spent automatically, the card offers neither button.
  Answer(ApiPaths::GetAutoAllocation, R"({"active":true,"recommendCoin":true,"betEffective":true})");
  Reload();
  EXPECT_FALSE(Screen.Find("RecommendCoinBtn") || Screen.Find("EffectiveBetBtn"));
  Save("bonus_wallet/wallet-automatic");

  // A setting that can't be parsed must not take the cards down with it. The button for spending
  // by hand comes back, but the way to the setting is hidden, as its state isn't known.
  Answer(ApiPaths::GetAutoAllocation, "[oops");
  EXPECT_EQ(Reload().RecordCount(), 1);
  EXPECT_TRUE(Screen.Find("EffectiveBetBtn"));
  EXPECT_FALSE(Screen.Find("AutoAllocationBtn"));
}

TEST_F(BonusWalletTest, AFrozenCardCountsDownItsLastTwoDays) {
  LogInAsNewPlayer();
  OpenWallet();
  // The minutes run from now. 49 hours lie beyond the last two days and show a date, while 29 and
  // a half show a countdown whose hours go past 24. The extra half hour keeps the 29 steady while
  // the test runs. An end in the past stops at zero, and a null text means that the card must show
  // no end at all.
  const std::tuple<const char*, int, const char*> cases[] = {{"freeze", 49 * 60, "Valid until"},
                                                             {"freeze", 29 * 60 + 30, "Expires in 29:"},
                                                             {"freeze", -1, "Expires in 00:00:00"},
                                                             {"withdraw", 60, nullptr}};
  for (const auto& [way, minutes, words] : cases) {
    const UtcTime end = Clock::Instance().Now() + std::chrono::minutes(minutes);
    // The first record has a send way that the client doesn't know. It has to be dropped without
    // harming the second, hence the count of 1.
    Answer(ApiPaths::GetAuditBonusCards,
           QString(R"({"model":[{"bonusSendWay":"odd"},{"bonusSendWay":"%1","activityName":"Gift",
                       "favorable":50,"vipBonus":2.5,"effectiveEndTime":%2}]})")
               .arg(way)
               .arg(end.time_since_epoch().count()));
    EXPECT_EQ(Reload().RecordCount(), 1);
    EXPECT_TRUE(Shows("(VIP+2.5)"));
    EXPECT_TRUE(words ? Shows(words) : !Screen.Find("EffectiveEndTimeText")) << minutes;
  }
}

TEST_F(BonusWalletTest, WhatHasLapsedIsOfferedNoMore) {
  using namespace std::chrono;
  // Lets the given end pass while the wallet is open. The days are counted before the clock is
  // set, since afterwards only a second would be left; 6.2 days become 7. The reload then draws
  // the page one second before the end, and only after it does the sandbox move on. The 3000
  // milliseconds carry the clock two seconds past the end, so it is the page's own countdown that
  // has to react.
  const auto passes = [&](UtcTime end) {
    Clock& clock = Clock::Instance();
    const auto left = ceil<days>(end - clock.Now()).count();
    clock.SetManual(end - 1s);
    Reload();
    Sandbox.Control("POST", "day", JsonValue::Object({{"days", left}}));
    clock.Advance(3000);
    clock.SetReal();
  };
  LogInWithCard(0, 0);
  OpenWallet();
  const auto cards = Await(ActivityService::GetAuditBonusCardsAsync(1, 1, {}, AuditBonusCardStatus::Process));
  passes(CountDown::AtUnixMilliseconds(cards->Data->Datas.front().ExpireDateTimestamp));
  EXPECT_TRUE(Shows("No bonuses here right now"));

  // The second half needs an account with coins, so the sandbox starts afresh. Of its 175 coins 25
  // lapse, which leaves 150.
  Sandbox.Reset();
  LogIn();
  OpenWallet();
  const auto coins = [this] { return Screen.Find<SceneObject>("RecommendCoin")->GetComponent<FundUnit>(); };
  ASSERT_EQ(coins()->AmountText->Text(), "175");
  passes(CountDown::AtUnixMilliseconds(LobbyGameListData::Instance().ToTimestamp(FundUnit::LapseTime())));
  EXPECT_TRUE(WaitUntil([&] { return coins()->AmountText->Text() == "150"; }));
}

TEST_F(BonusWalletTest, TheGuideWaitsForAWalletThatLoadsAndComesOnce) {
  // Marks the guide as not shown yet, without which it would have no reason to come.
  PreferenceData::SetIsPopFirstUserFreezeBonus(false);
  LogInWithCard(0, 0);
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetAuditBonusCards)},
                                      {"body", R"({"code":"500","message":"Closed today"})"}}));
  EXPECT_EQ(OpenWallet().GetState(), PagedList::State::Failed);
  EXPECT_TRUE(Shows("Closed today"));
  // Both are asked, since a dialog that is still loading doesn't count as open yet and would slip
  // through.
  EXPECT_FALSE(Dialogs().IsDialogLoading("PopFirstUserFreezeBonus") ||
               Dialogs().CheckOpenDialogWnd("PopFirstUserFreezeBonus"));
  Save("bonus_wallet/wallet-failed");
  // A null body is taken as an empty answer and not as a failure.
  Answer(ApiPaths::GetAuditBonusCards, "null");
  EXPECT_EQ(Reload().GetState(), PagedList::State::Complete);

  Sandbox.ClearFaults();
  // Another dialog in front holds the guide back even when the wallet loads well. It comes with
  // the first reload after that dialog has closed.
  Dialogs().ShowPopFreezeBonusHelp(false);
  ASSERT_TRUE(Opens("PopFreezeBonusHelp"));
  Reload();
  EXPECT_FALSE(Dialogs().IsDialogLoading("PopFirstUserFreezeBonus") ||
               Dialogs().CheckOpenDialogWnd("PopFirstUserFreezeBonus"));
  Dialogs().GetOpenDialogWnd("PopFreezeBonusHelp")->GetComponent<ClosableComponent>()->Close();
  ASSERT_TRUE(Closes("PopFreezeBonusHelp"));
  Reload();
  ASSERT_TRUE(Opens("PopFirstUserFreezeBonus"));
  Dialogs().GetOpenDialogWnd("PopFirstUserFreezeBonus")->GetComponent<ClosableComponent>()->Close();
  ASSERT_TRUE(Closes("PopFirstUserFreezeBonus"));
  EXPECT_EQ(Reload().RecordCount(), 1);
  EXPECT_FALSE(Dialogs().IsDialogLoading("PopFirstUserFreezeBonus") ||
               Dialogs().CheckOpenDialogWnd("PopFirstUserFreezeBonus"));
}

TEST_F(BonusWalletTest, SavingTheAllocationEarlyKeepsTheSwitchThatIsNotShownYet) {
  LogInWithCard(1000, 0);
  // Starts with coins allocated automatically and points not. This is also the one edit counted
  // below, as closing the dialog without saving must send nothing.
  Await(ActivityService::EditAutoAllocationAsync(true, false));
  OpenWallet();
  Tap("AutoAllocationBtn");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("UnlockCoinSwitch"); }));
  Save("bonus_wallet/allocation");
  Tap("UnlockCoinSwitch");
  Tap("CloseButton");
  ASSERT_TRUE(Closes("PopupAutoAllcationSetting"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::EditAutoAllocation), 1);

  // The delayed figures keep the coins' switch from appearing. Saving at that moment must still
  // send its stored value, true, along with the points' switch that was just turned on.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetAuditBonusWallet)}, {"delay", 5000}}));
  Tap("AutoAllocationBtn");
  Tap("AduitSwitch");
  Tap("SaveBtn");
  EXPECT_TRUE(Shows("No bonuses here right now"));
  const JsonValue saved = LastBody(ApiPaths::EditAutoAllocation);
  EXPECT_TRUE(saved["recommendCoin"].ToBool() && saved["betEffective"].ToBool());
  // The points are spent on the card as soon as the setting is saved, so nothing stays frozen and
  // the list is empty.
  EXPECT_EQ(Ledger()["frozen"].ToDecimal(), 0);
  Save("bonus_wallet/wallet-empty");
}

TEST_F(BonusWalletTest, AnAllocationThatWasJustSavedHoldsWhateverIsReadNext) {
  LogInWithCard(0, 0);
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetAutoAllocation)}, {"late", 9000}}));
  OpenWallet();
  Tap("AutoAllocationBtn");
  Tap("AduitSwitch");
  Tap("SaveBtn");
  ASSERT_TRUE(Closes("PopupAutoAllcationSetting"));
  // The second read of the setting has to be under way before the dialog opens again. Otherwise
  // the switch could show the saved value simply because nothing had been read since.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetAutoAllocation) == 2; }));
  ListOf("FreezeBonusWnd");
  Tap("AutoAllocationBtn");
  ASSERT_TRUE(Opens("PopupAutoAllcationSetting"));
  EXPECT_TRUE(Screen.Find("AduitSwitch")->property("checked").toBool());
}

TEST_F(BonusWalletTest, TheAllocationCanBeSetWhileItsFiguresFail) {
  LogInWithCard(0, 0);
  OpenWallet();
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::GetAuditBonusWallet)}, {"statuses", JsonValue::Array({500})}}));
  // Opening the wallet may have asked for the figures already, so the dialog's own request is told
  // apart by a count that rises.
  const int asked = Sandbox.RequestCount(ApiPaths::GetAuditBonusWallet);
  Tap("AutoAllocationBtn");
  ASSERT_TRUE(Opens("PopupAutoAllcationSetting"));
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetAuditBonusWallet) > asked; }));
  Tap("AduitSwitch");
  Tap("SaveBtn");
  EXPECT_TRUE(Closes("PopupAutoAllcationSetting"));
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::EditAutoAllocation) == 1; }));
  EXPECT_FALSE(Dialogs().HttpErrorStatusWndInstance());
}

TEST_F(BonusWalletTest, AnAllocationThatWasSavedWithoutAnAnswerShowsWhatItSpent) {
  LogInWithCard(1000, 0);
  OpenWallet();
  Tap("AutoAllocationBtn");
  ASSERT_TRUE(Opens("PopupAutoAllcationSetting"));
  Tap("AduitSwitch");
  // The connection closes without an answer to the save. The client can't know the outcome, so it
  // says so and loads the cards again, which shows that the points were spent.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::EditAutoAllocation)}, {"close", true}}));
  Tap("SaveBtn");
  EXPECT_TRUE(Shows("Check whether the setting was saved"));
  EXPECT_TRUE(Shows("No bonuses here right now"));
}

TEST_F(BonusWalletTest, TheHeadLeadsToTheBatchesTheHistoryAndTheFriends) {
  LogIn();
  OpenWallet();
  Save("bonus_wallet/wallet");

  Tap("RecommendCoin");
  EXPECT_EQ(ListOf("FreezeBonusDetailWnd").RecordCount(), 7);
  EXPECT_EQ(LastBody(ApiPaths::GetAuditBonusWalletDetail)["type"].ToText(), "recommend");
  Save("bonus_wallet/detail");
  Tap("GoToGameBtn");
  ASSERT_TRUE(Reaches("LobbyGameWnd"));
  // The coins arrive while the game page covers the list. Going back has to load it again: 7
  // records and the new one make 8.
  Give("referral-coins", {{"coins", 5}});
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([&] { return ListOf("FreezeBonusDetailWnd").RecordCount() == 8; }));
  ChooseTab(1);
  EXPECT_EQ(ListOf("FreezeBonusDetailWnd").RecordCount(), 20);
  EXPECT_EQ(LastBody(ApiPaths::GetAuditBonusWalletDetail)["status"].ToText(), "hasUse");
  Tap("BackButton");

  Tap("HistoryBtn");
  EXPECT_GT(ListOf("FreezeBonusHistoryWnd").RecordCount(), 0);
  EXPECT_EQ(LastBody(ApiPaths::GetAuditBonusCards)["status"].ToText(), "finish");
  Save("bonus_wallet/history");
  ChooseTab(1);
  EXPECT_EQ(ListOf("FreezeBonusHistoryWnd").RecordCount(), 20);
  Save("bonus_wallet/history-expired");
  Tap("BackButton");

  Tap("InviteBtn");
  ASSERT_TRUE(Reaches("AgentWnd"));
  // The button also leads to the agent centre when that window lies below already.
  Lobby().OpenFreezeBonusHistoryWnd();
  ASSERT_TRUE(Reaches("FreezeBonusHistoryWnd"));
  EXPECT_TRUE(InviteFriend());
  EXPECT_TRUE(Reaches("AgentWnd"));
}

TEST_F(BonusWalletTest, WhatWasSpentInTimeExpiresNoMore) {
  LogIn();
  const qint64 now = QDateTime::currentMSecsSinceEpoch();
  // The same record, with an hour left when it was last updated, answers for both tabs. On the tab
  // of what was used it must not bear the tag.
  Answer(ApiPaths::GetAuditBonusWalletDetail,
         QString(R"({"model":[{"point":5,"expireDate":%1,"updateTime":%2}]})").arg(now + 3'600'000).arg(now));
  Lobby().OpenFreezeBonusDetailWnd(AuditBonusType::Recommend);
  EXPECT_EQ(ListOf("FreezeBonusDetailWnd").RecordCount(), 1);
  EXPECT_TRUE(Screen.Find("ExpiredTag"));
  ChooseTab(1);
  EXPECT_EQ(ListOf("FreezeBonusDetailWnd").RecordCount(), 1);
  EXPECT_FALSE(Screen.Find("ExpiredTag"));
}

TEST_F(BonusWalletTest, WithoutAnAgentCentreNothingOffersToInvite) {
  // The id is cleared before the login, so that each page opened below is built without an agent
  // centre.
  SiteSettingData::Instance().CustomUniversalAgentActivityId.clear();
  LogInAsNewPlayer();
  OpenWallet();
  // What the page does show is checked first. On a page that isn't built yet, the missing buttons
  // would prove nothing.
  ASSERT_TRUE(Screen.Find("HistoryBtn") && Shows("No bonuses here right now"));
  EXPECT_FALSE(Screen.Find("InviteBtn") || Screen.Find("GoToPromotionsBtn"));
  Save("bonus_wallet/wallet-no-agent");
  // Even without activity data the card has to be listed, and its tip, which would lead to the
  // agent activity, stays away.
  ActivityData::Instance().CloseActivityData();
  Give("bonus", {{"amount", 100}, {"multiple", 10}, {"frozen", true}});
  EXPECT_EQ(Reload().RecordCount(), 1);
  EXPECT_FALSE(Screen.Find("UnlockCoinTip"));

  LogIn();
  Lobby().OpenFreezeWithdrawWnd();
  ASSERT_GT(ListOf("FreezeWithdrawWnd").RecordCount(), 0);
  ASSERT_TRUE(Screen.Find("TopArea"));
  EXPECT_FALSE(Screen.Find("InviteBtn"));
  Save("bonus_wallet/audit-no-agent");

  Dialogs().ShowPopFreezeBonusHelp(true);
  ASSERT_TRUE(Opens("PopFreezeBonusHelp"));
  Reach("ReferralBtn");
  EXPECT_FALSE(Screen.Find("InviteBtn"));
}

TEST_F(BonusWalletTest, ThePagesFitASmallScreenInALongLanguage) {
  // Language and size are set before the login, so that the pages are laid out with them from the
  // start.
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  LogIn();
  OpenWallet();
  Save("bonus_wallet/wallet-small");
  Tap("BetVolume");
  ListOf("FreezeBonusDetailWnd");
  Save("bonus_wallet/detail-small");
}
