/*
 * Checks the two agent tabs that show a list of winners: the recommended tab with its wallet, and
 * the tab for coins to unlock. The tests set the sandbox's answers first, open a tab, and then
 * wait for the texts under a given name to match exactly. They also follow the ways out of a tab
 * and back, and the retry after a failed load. The number of ranking requests includes those a
 * test makes for itself.
 */
#include "agent/centre/AgentCentreFixture.h"
#include "core/api/ApiPaths.h"
#include "core/cache/CacheFactory.h"
#include "data/PreferenceData.h"
#include "services/account/AccountService.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/activity/referral/ReferralWheel.h"
#include "ui/text/Money.h"

namespace {

struct WinnersTabs : AgentCentreFixture {
  static inline const QString kRankings = "/activity-api/recommendWheel/rankings";

  // Puts the site into the mode the coins tests need. Both call it before they log in.
  void FreezeBonuses() { ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}})); }
  // Waits until the texts match in number, order and wording, so a row shown twice fails as well.
  [[nodiscard]] bool Reads(const QString& name, const QStringList& texts) const {
    return WaitUntil([&] { return TextsNamed(name) == texts; });
  }
};

}  // namespace

TEST_F(WinnersTabs, TheWalletAndTheServersWinnersWhoGoRoundOnlyWhileSeen) {
  LogIn();
  // This request counts as the first of the two expected at the end.
  const auto winners = Await(ActivityService::RecommendWheelRanksAsync())->Data;
  Answer(ApiPaths::GetAmountInfo, R"({"recommendWallet":{"amount":1234.50}})");
  // The login may already have stored the wallet's amount. Without removing it the tab could show
  // that one, and the answer set above would never be asked for.
  CacheFactory::GetInstance(CacheProvider::Memory)
      .RemoveCache(QStringList{AccountService::AmountInfoCacheKey});
  OpenCentre(AgentTagType::Recommended);
  ASSERT_TRUE(Reads("MoreMoneyText", {"₹ 1,234.5"}));
  // The check for going round needs a long list: a short one shows each winner once, as the next
  // test expects.
  ASSERT_GT(winners.size(), 7u);
  ASSERT_TRUE(Shows(winners.front().PlayerCode));
  Save("agent/recommended");

  auto* const list = Screen.Find<ScrollerEX>("WinnersScroller");
  const int last = static_cast<int>(winners.size()) - 1;
  list->JumpTo(last);
  // The last and the first winner have cells at the same time, which is only possible when the
  // list wraps.
  EXPECT_TRUE(list->GetCellViewAtDataIndex(last) && list->GetCellViewAtDataIndex(0)) << "it goes round";
  ChooseTab("ProxyIncome");
  // True when the position does not change during a wait of 200. A moving list ends the wait early
  // and gives false.
  const auto standsStill = [&] {
    const double position = list->ScrollPosition();
    return !WaitUntil([&] { return list->ScrollPosition() != position; }, 200);
  };
  // Polled, because the list may still move for a moment after its tab is left.
  EXPECT_TRUE(WaitUntil(standsStill));
  ChooseTab("ProxyRecommended");
  EXPECT_TRUE(WaitUntil(std::not_fn(standsStill)));
  EXPECT_EQ(Sandbox.RequestCount(kRankings), 2) << "this test's, and one of the tab";
}

TEST_F(WinnersTabs, ARankingThatFailsOffersARetryAndAShortOneShowsEachOnce) {
  LogInAsNewPlayer();
  Refuse(kRankings);
  OpenCentre(AgentTagType::Recommended);
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ReloadButton"); }));
  EXPECT_TRUE(Reads("MoreMoneyText", {"₹ 0"}));
  EXPECT_TRUE(AllNamed("PhoneNumber").isEmpty());
  Save("agent/recommended-failed");

  Answer(kRankings, R"([{"playerCode":"9**1","amount":5},{"playerCode":"9**2","amount":1200.25}])");
  Tap("ReloadButton");
  // Two winners give two amounts: a list this short is not repeated to fill the space.
  EXPECT_TRUE(Reads("WinnerAmount", {"₹ 5", "₹ 1,200.25"}));
  Tap("HelpButton");
  EXPECT_TRUE(Shows("Spin the bonus wheel"));
}

TEST_F(WinnersTabs, TheCoinsLeadToTheirRatesAndToTheWalletAndAreFreshAfterIt) {
  FreezeBonuses();
  LogIn();
  const Decimal coins = Await(ActivityService::GetAuditBonusWalletAsync())->Data->RecommendCoin;
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  // Opened before the agent window, so that it already lies beneath it when the button asks for
  // it.
  Lobby().OpenFreezeBonusWnd({}, AuditBonusSendWay::All);
  ASSERT_TRUE(Reaches("FreezeBonusWnd"));
  OpenCentre(AgentTagType::UnlockCoins);
  ASSERT_TRUE(Shows("Bonuses you can unlock: " + Money::Text(coins)));
  ASSERT_TRUE(WaitUntil([&] { return !AllNamed("PhoneNumber").isEmpty(); }));
  Save("agent/unlock-coins");

  Tap("GotoUserButton");
  ASSERT_TRUE(Reaches("FreezeBonusWnd")) << "it comes to the front from below";
  // The coins change while the agent window is behind another. The 7 more can only appear if the
  // tab loads them again on the way back.
  Sandbox.Control("POST", "referral-coins", JsonValue::Object({{"coins", 7}}));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("AgentWnd"));
  EXPECT_TRUE(Reads("CoinsAmount", {Money::Figure(coins + 7)}));
  Tap("RewardRatioButton");
  EXPECT_TRUE(Opens(DialogManager::PopupProxyRewardRatioAssetsName));
}

TEST_F(WinnersTabs, CoinsThatFailedToLoadAreNoFigureUntilTheRetry) {
  FreezeBonuses();
  LogInAsNewPlayer();
  Refuse(ApiPaths::GetAuditBonusWallet);
  OpenCentre(AgentTagType::UnlockCoins);
  ASSERT_TRUE(Shows("Couldn't be loaded"));
  // No figure at all, so that a failed load cannot be mistaken for the real "0" that follows the
  // retry.
  EXPECT_FALSE(Screen.Find("CoinsAmount"));
  Save("agent/unlock-coins-failed");
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  EXPECT_TRUE(Reads("CoinsAmount", {"0"}));
}
