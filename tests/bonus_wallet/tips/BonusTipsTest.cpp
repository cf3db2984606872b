/*
 * Checks the popup that tells a player on entry about bonus cards and about what lapses today. A
 * test stores a record in ActivityData and then asks for the popup, which takes no record itself,
 * so the storing has to come first. WentOn counts how often the popup's callback ran, which stands
 * for the entry popups going on.
 */
#include "bonus_wallet/BonusWalletFixture.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "ui/text/CountdownText.h"

namespace {

struct BonusTipsTest : BonusWalletFixture {
  BonusTipsTest() { LogIn(); }

  void ShowTips(Ref<AuditBonusCardsRecord> record) {
    ActivityData::Instance().UpdateFreezeBonusBonusCard(std::move(record));
    Dialogs().ShowPopFreezeBonusTips([this] { ++WentOn; });
  }

  int WentOn = 0;
};

}  // namespace

TEST_F(BonusTipsTest, TheCardsHaveNoButtonsAndUseNowEndsTheEntryPopups) {
  AuditBonusCardsRecord record{.IsRecommendCoinActive = true, .BetEffective = 500, .RecommendCoin = 50};
  // Three cards go in, one for each send way, but only two TipCards are expected below.
  for (const auto way : {AuditBonusSendWay::Freeze, AuditBonusSendWay::All, AuditBonusSendWay::Withdraw}) {
    record.Datas.push_back({.ActivityName = "Daily check-in",
                            .Favorable = 100,
                            .EffectiveNow = 300,
                            .AuditPoint = 1000,
                            .BonusSendWay = way,
                            .IsRecommendCoinRedeem = true,
                            .IsBetPointRedeem = true});
  }
  ShowTips(record);
  ASSERT_TRUE(Opens("PopFreezeBonusTips"));
  EXPECT_EQ(Dialogs().GetOpenDialogWnd("PopFreezeBonusTips")->findChildren<QQuickItem*>("TipCard").size(), 2);
  EXPECT_FALSE(Screen.Find("RecommendCoinBtn") || Screen.Find("EffectiveBetBtn") ||
               Screen.Find("ResultRect"));
  Save("bonus_wallet/tips");
  Tap("UseNowBtn");
  EXPECT_TRUE(Closes("PopFreezeBonusTips") && Reaches("FreezeBonusWnd"));
  // Use now leads to the wallet instead of running the callback, so the count stays at 0.
  EXPECT_EQ(WentOn, 0);
}

TEST_F(BonusTipsTest, WhatLapsesCountsDownToTheEndOfTheSitesDay) {
  using namespace std::chrono;
  ShowTips(AuditBonusCardsRecord{.BetEffectiveExpireToday = 3, .RecommendCoinExpireToday = 2});
  ASSERT_TRUE(Opens("PopFreezeBonusTips"));
  EXPECT_EQ(TextAt("SubText"), "Use these before the day ends.");
  EXPECT_EQ(TextAt("BetEffectiveAmountText"), "3");
  EXPECT_FALSE(Screen.Find("RecommendCoinObj"));
  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  // The time left is a day minus the time since the site's midnight: at 21:30:00 that is 9000
  // seconds. The tolerance of 5 covers the moments between drawing and checking.
  EXPECT_NEAR(Screen.Find<CountdownText>("ExpireTodayText")->SecondsLeft(),
              floor<seconds>(24h - (now - floor<days>(now))).count(), 5);
  Tap("UseLaterBtn");
  EXPECT_TRUE(Closes("PopFreezeBonusTips"));
  EXPECT_EQ(WentOn, 1);
}

TEST_F(BonusTipsTest, WithNothingToTellTheEntryPopupsGoOn) {
  ShowTips(nullptr);
  ASSERT_TRUE(WaitUntil([&] { return WentOn == 1; }));
  // Coins that lapse today aren't enough to open the popup here, so the callback runs as it does
  // for a null record.
  ShowTips(AuditBonusCardsRecord{.RecommendCoinExpireToday = 2});
  ASSERT_TRUE(WaitUntil([&] { return WentOn == 2; }));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(BonusTipsTest, EachPopupsTickHidesItsOwnPopupForTheDay) {
  const auto due = [] {
    return std::pair(PreferenceData::IsShowToggleByToDay(PreferenceData::IsPopFreezeBonusTipsKey),
                     PreferenceData::IsShowToggleByToDay(PreferenceData::IsPopupFreezeBonusExpireTodayKey));
  };
  const AuditBonusCardsRecord record{.BetEffectiveExpireToday = 3};
  Dialogs().ShowPopupFreezeBonusExpireToday(record);
  Tap("NotShowButton");
  EXPECT_EQ(due(), std::pair(true, false));
  // The second tap takes the tick back, so this popup is still due at the end, when only the tips
  // are hidden.
  Tap("NotShowButton");
  Tap("UseLaterBtn");
  ShowTips(record);
  Tap("NotShowButton");
  EXPECT_EQ(due(), std::pair(false, true));
}
