/*
 * Covers the rebate on bets: the rows of its games, the claims for past days, the way between
 * providers and games, and the wording of its terms. The rows are tested without a server, on
 * pages from GamePages. For the claims, the tests bet in the sandbox and move its day on, as a
 * day's rebate is claimed after that day. Open() hands the page a callback that raises Closings,
 * which tells leaving the page from a step back inside it.
 */
#include "activities/OfferFixture.h"
#include "activities/bet_rebates/PopRebackWaterTerms.h"
#include "activities/bet_rebates/RebackWaterGames.h"
#include "data/activity/ActivityData.h"

namespace {

struct RebackWaterTest : OfferFixture {
  void Open(const QString& id) {
    Lobby().OpenRebackWaterWnd(id, CountClosing());
    ASSERT_TRUE(Reaches("RebackWaterWnd"));
  }
  // Ends the day after the bet, so that its rebate can be claimed and a later bet belongs to a new
  // day.
  void PlayADay(int stake) {
    Bet(stake, stake);
    Sandbox.Control("POST", "day");
  }
  // Many items share a name, so this one goes by the text as well. It searches again after the
  // wait and taps the middle of the item, mapped to the scene.
  void TapText(const QString& name, const QString& text) {
    const auto found = [&] {
      for (TextItem* label : All<TextItem>(name))
        if (label->Text() == text) return label;
      // The cast gives both returns the same type, which the lambda needs to deduce its own.
      return static_cast<TextItem*>(nullptr);
    };
    ASSERT_TRUE(WaitUntil([&] { return found() && !UILoading::Current()->IsShow(); })) << text.toStdString();
    Screen.Finger.Tap(found()->mapToScene(found()->boundingRect().center()));
  }
  // Polls, because the request may go out some time after the tap that causes it.
  [[nodiscard]] bool AsksGamesWith(const QString& words) {
    return WaitUntil([&] {
      return Sandbox.LastRequest("/game-api/navigation/v2/getGameList")["body"].ToText().contains(words);
    });
  }
};

// Three pages of games, numbered from 1. The page `Failing` fails once.
struct GamePages {
  Task<Ref<GamePageInfo>> Fetch(int pageNo) {
    // The exchange sets Failing to 0, which no page has as its number, so the second try succeeds.
    // A null page stands for the failure.
    if (pageNo == Failing && std::exchange(Failing, 0)) co_return nullptr;
    const auto page = std::make_shared<GamePageInfo>();
    page->Paging = std::make_shared<Paging>();
    page->Paging->LastPage = pageNo == 3;
    // Four games a page: page 2, for example, runs from 2 * 4 - 3 = 5 to 8.
    for (int id = pageNo * 4 - 3; id <= pageNo * 4; ++id)
      page->GameMachineContentList.emplace_back().GameId = QString::number(id);
    co_return page;
  }
  int Failing = 2;
};

}  // namespace

TEST_F(RebackWaterTest, RowsCloseUpOverLeftOutGamesAndPages) {
  GamePages pages;
  RebackWaterDetailData detail;
  // Leaves 3 and 4 on the first page, 5, 7 and 8 on the second, and 9, 10 and 11 on the third. No
  // page fills its rows of three by itself without regard to its neighbours.
  detail.ExcludeGameIds = QStringList{"1", "2", "6", "12"};
  // The games fetch through a reference to `pages`, which therefore has to outlive them.
  RebackWaterGames games(detail, [&](int pageNo) { return pages.Fetch(pageNo); });
  const auto next = [&] {
    QString ids;
    const auto rows = Await(games.NextRows());
    if (!rows) return QString("failed");
    for (const auto& row : *rows) {
      for (const GameMachineContent& game : row) ids += game.GameId + ' ';
      ids += '|';
    }
    return ids;
  };
  // The first page leaves just two games, too few for a row, so the same call goes on to the
  // second page and fails there.
  EXPECT_EQ(next(), "failed");
  // The second page is tried again and 3 and 4 haven't been lost. 7 and 8 are held back until
  // their row is full or the pages end.
  EXPECT_EQ(next(), "3 4 5 |");
  EXPECT_FALSE(games.IsAtEnd());
  // The last page completes the row of 7 and 8. A short row is given out here because no more
  // games can follow.
  EXPECT_EQ(next(), "7 8 9 |10 11 |");
  EXPECT_TRUE(games.IsAtEnd());
}

TEST_F(RebackWaterTest, BetsElsewhereCountWhenThePlayerIsBack) {
  LogInAsNewPlayer();
  Deposit(5000);
  Open("slots-rebate");
  // The page was opened before this bet, so it has to update when the player returns to it.
  PlayElsewhere(1000);
  EXPECT_TRUE(Shows("1,000"));
}

TEST_F(RebackWaterTest, EachWaitingDayIsClaimedOnce) {
  LogInAsNewPlayer();
  Deposit(5000);
  // At 1.2% this day earns 12 and the next one 30. The bet of 500 after them belongs to the
  // current day and adds nothing to either claim.
  PlayADay(1000);
  PlayADay(2500);
  Bet(500, 500);
  Open("slots-rebate");
  EXPECT_TRUE(Shows("₹ 30"));
  EXPECT_TRUE(Shows("1.2% of your bets back"));
  SaveAtRest("rebate");

  const Decimal before = Balance();
  // The latest finished day comes first with 30, then the earlier one with 12, which makes 42 in
  // all.
  TapSlowly("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  Dialogs().ClearAllPopupDialog();
  EXPECT_EQ(Balance(), before + 30);
  EXPECT_TRUE(Shows("An earlier rebate"));
  EXPECT_TRUE(Shows("₹ 12"));
  Tap("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  Dialogs().ClearAllPopupDialog();
  EXPECT_EQ(Balance(), before + 42);
  EXPECT_TRUE(Shows("Claimed"));
  EXPECT_FALSE(Screen.Find("ReceiveBtn"));

  Tap("HistoricalDetailsBtn");
  ASSERT_TRUE(Opens("PopRebackWaterRecord"));
  EXPECT_EQ(Texts("RevenueText").size(), 2);
  SaveAtRest("rebate-history");
}

TEST_F(RebackWaterTest, AnEarlierRebateWaitsAlsoAfterADayWithoutBets) {
  LogInAsNewPlayer();
  Deposit(5000);
  PlayADay(1000);
  // A day without bets now lies between the rebate and today, so looking just at yesterday would
  // miss the 12.
  Sandbox.Control("POST", "day");
  Await(ActivityData::Instance().RefreshRewards());
  Open("slots-rebate");
  EXPECT_TRUE(Shows("An earlier rebate") && Shows("₹ 12"));
  const Decimal before = Balance();
  Tap("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_EQ(Balance(), before + 12);
  EXPECT_FALSE(Screen.Find("ReceiveBtn"));
}

TEST_F(RebackWaterTest, AnUnpaidClaimStaysOpen) {
  LogInAsNewPlayer();
  Deposit(5000);
  PlayADay(1000);
  Open("slots-rebate");
  // Set once the page is open, so it meets the claim. The reply is a success by its code but says
  // that nothing was paid, and the button has to stay.
  AnswerData("/activity-api/activity/receiveRebateWater", R"({"receiveStatus":false})");
  Tap("ReceiveBtn");
  EXPECT_TRUE(Shows("The reward couldn't be claimed"));
  EXPECT_TRUE(Screen.Find("ReceiveBtn"));
}

TEST_F(RebackWaterTest, AProviderLeadsToItsGamesAndBackLeadsToTheProviders) {
  Open("live-rebate");
  EXPECT_TRUE(Shows("Demo Live"));
  SaveAtRest("rebate-providers");
  TapText("ProviderName", "Demo Studio");
  EXPECT_TRUE(AsksGamesWith(R"("apiIds":["21"])"));
  TapText("Text", "Shows");
  EXPECT_TRUE(AsksGamesWith(R"("gameTypeId":"shows")"));
  SaveAtRest("rebate-provider-games");
  // Nobody has logged in during this test, so choosing a game leads to the login.
  Tap("UnitButton");
  EXPECT_TRUE(Opens("PopLoginAndRegister"));
  Dialogs().ClearAllPopupDialog();

  Tap("BackButton");
  TapText("ProviderName", "Demo Studio");
  // Coming back to the provider starts with no type chosen; the earlier choice of "Shows" must not
  // linger.
  EXPECT_TRUE(AsksGamesWith(R"("gameTypeId":"")"));
  // Back has led from the games to the providers, which doesn't count as closing the page. From
  // the list of providers, Back does close it.
  EXPECT_EQ(Closings, 0);
  Tap("ProvidersBtn");
  Tap("BackButton");
  EXPECT_EQ(Closings, 1);
}

TEST_F(RebackWaterTest, TheSportsTabLaunchesItsProvider) {
  LogIn();
  // The tab opens although this request hangs, which only tells whether the site still has the tab.
  ServiceCaches::Clear();
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/activityInfo/*"}, {"delay", 30'000}}));
  Tap("MenuSport");
  ASSERT_TRUE(Reaches("RebackWaterPage"));
  Sandbox.ClearFaults();
  EXPECT_TRUE(Shows("Demo Sports"));
  SaveAtRest("rebate-sports");
  Sandbox.AddFault(JsonValue::Object({{"path", "/game-api/*"}, {"delay", 3000}}));
  TapText("ProviderName", "Demo Sports");
  EXPECT_TRUE(WaitUntil([] { return Lobby().CheckLobbyComponentInstanceDict("PlayGameWnd"); }));
}

TEST_F(RebackWaterTest, WhatIsMissingSaysSo) {
  const std::pair<const char*, const char*> cases[] = {
      {R"({"rebackWater":{"apiTypeId":"unknown","fillType":"2"}})", "RebackWaterWndNoGames"},
      {R"({"rebackWater":{"apiTypeId":"live","fillType":"1","apiIds":["99"]}})", "RebackWaterWndNoGames"},
      {R"({"rebackWater":{}})", "AccountDetailNoDataActivities"}};
  for (const auto& [detail, key] : cases) {
    AnswerData(kDetailPath, detail);
    Open("slots-rebate");
    EXPECT_TRUE(Shows(TextOf(key))) << detail;
    Tap("BackButton");
  }
  // Called directly, because Open() would expect a page that stays. Without an id it closes by
  // itself, which makes 4 with the three taps on Back.
  Lobby().OpenRebackWaterWnd("", CountClosing());
  EXPECT_TRUE(WaitUntil([&] { return Closings == 4; }));
}

TEST_F(RebackWaterTest, TheTermsFollowTheAuditModel) {
  using enum ActivityBonusSendWayEnum;
  ActivityDetailData detail = *DetailOf("slots-rebate");
  const auto terms = [&](ActivityBonusSendWayEnum way) {
    detail.BonusSendWay = way;
    return PopRebackWaterTerms::TermsOf(detail);
  };
  EXPECT_TRUE(terms(Freeze).contains("earn ₹ 120."));
  EXPECT_FALSE(terms(Freeze).contains("bonus wallet"));

  // The detail stays the same and just the site's audit model changes, so the new wording for
  // Freeze comes from the model.
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  EXPECT_TRUE(terms(Freeze).contains("bonus wallet"));
  EXPECT_TRUE(terms(Withdraw).contains("goes to your balance"));
  EXPECT_EQ(terms(None), "");

  // Without its configuration there are no figures to fill the terms with, so they are left empty.
  detail.RebackWaterDetailData->ConfigData = nullptr;
  EXPECT_EQ(terms(Freeze), "");
}
