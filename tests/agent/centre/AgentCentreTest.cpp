/*
 * Drives the agent centre in the lobby, both as the window AgentWnd and as the page
 * AgentActivityPage: its tabs, overview, ranking, income, records and the strip of activities.
 * Most tests log in, set up the sandbox's answers or site settings, open the centre on a tab and
 * compare the visible texts or the number of requests. Settings and faked answers therefore come
 * before the step that loads them.
 */
#include <QClipboard>
#include <QGuiApplication>

#include "agent/centre/AgentCentreFixture.h"
#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyWindows.h"
#include "support/player/WebPage.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/text/Money.h"

using AgentCentre = AgentCentreFixture;

TEST_F(AgentCentre, OffersTheTabsOfWhatTheSiteRuns) {
  using enum AgentTagType;
  // The centre is opened and left again on each call, so the tabs are built from the settings of
  // that moment.
  const auto offered = [this] {
    OpenCentre();
    std::vector<AgentTagType> tabs;
    for (const auto& cell : Page().TagPicker->TagCells) tabs.push_back(cell->TagType);
    Tap("BackButton");
    return tabs;
  };
  LogIn();
  EXPECT_EQ(offered(), (std::vector{ALL, Invite, Commission, Recommended, Income, Records}));
  // This audit model swaps the Recommended tab for UnlockCoins. Switching off the three activities
  // below then leaves just the tabs ALL, Income and Records.
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogIn();
  EXPECT_EQ(offered(), (std::vector{ALL, UnlockCoins, Invite, Commission, Income, Records}));
  for (const char* id : {"recommend", "commission", "referral-coins"})
    Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", id}, {"on", false}}));
  LogInAsNewPlayer();
  EXPECT_EQ(offered(), (std::vector{ALL, Income, Records}));
}

TEST_F(AgentCentre, ATabThatTheSiteDoesNotOfferOpensAsTheOverview) {
  LogIn();
  // Under the default settings UnlockCoins is not among the tabs, as the test above shows, so the
  // centre falls back to ALL.
  OpenCentre(AgentTagType::UnlockCoins);
  EXPECT_EQ(Page().TagPicker->SelectType(), AgentTagType::ALL);
  EXPECT_TRUE(Screen.Find("CopyBtn"));
  EXPECT_FALSE(Screen.Find("GotoUserButton"));
}

TEST_F(AgentCentre, TheLinkComesWithAProfileThatIsLate) {
  LogIn();
  PlayerInformation& player = PlayerInformation::Instance();
  player.SetPlayerData(nullptr);
  OpenCentre();
  // The list holds one empty string: the link's text item is there but has nothing to show until
  // the profile arrives.
  EXPECT_EQ(TextsNamed("LinkTxt"), QStringList(""));
  Await(player.RefreshPlayerInfoData());
  EXPECT_TRUE(Shows("https://invite.example/?c=D100001"));
}

TEST_F(AgentCentre, TheOverviewShowsTheServersFiguresCopiesTheLinkAndLeadsToTheIncome) {
  LogIn();
  // The expected figures are asked from the same service, so the test does not depend on fixed
  // amounts.
  const auto figures = Await(ActivityService::PoxyOverviewAsync())->Data;
  Lobby().OpenAgentActivityPage("agent-centre", {}, AgentTagType::ALL);
  ASSERT_TRUE(Reaches("AgentActivityPage"));
  ASSERT_TRUE(Shows(Money::Text(figures->SubordinatesRechargeAmount)));
  EXPECT_TRUE(Shows(Money::Text(figures->YesterdayIncome)));
  EXPECT_TRUE(
      WaitUntil([&] { return AllNamed("AgentRankPlayer").size() == 10 && AllNamed("UnitBtn").size() == 6; }));
  // Pictures load after the rows exist, so the waits keep half-loaded ones out of the saved
  // images.
  EXPECT_TRUE(WaitUntil([&] {
    return AllNamed("AgentRankPlayer")[0]->findChild<PictureSlot*>()->GetStatus() == PictureSlot::Shown;
  }));
  EXPECT_TRUE(WaitUntil([&] {
    return std::ranges::all_of(AllNamed("UnitBtn"), [](const QQuickItem* button) {
      return button->findChild<PictureSlot*>()->GetStatus() == PictureSlot::Shown;
    });
  }));
  EXPECT_FALSE(Screen.Find("RuleText")) << "the site's country has no example";
  Save("agent/overview");
  auto* const scroller = Screen.Find<ScrollViewItem>("ScrollerRoot");
  scroller->ScrollTo({0, 640});
  Save("agent/overview-ranking");
  scroller->ScrollTo(scroller->Range());
  Save("agent/overview-rules");
  // Back to the top, where the copy button is tapped next.
  scroller->ScrollTo({});

  Tap("CopyBtn");
  EXPECT_EQ(QGuiApplication::clipboard()->text(),
            "Join " + LobbyGameListData::Instance().GameName +
                " and win great rewards! https://invite.example/?c=D100001");
  Tap("ViewAllBtn");
  ASSERT_TRUE(WaitUntil([&] { return AllNamed("IncomeType").size() == 3; }));
  // The cards must come in the order today, yesterday, all time.
  EXPECT_EQ(TextsNamed("TypeAmount"),
            (QStringList{Money::Text(figures->TodayIncome), Money::Text(figures->YesterdayIncome),
                         Money::Text(figures->AllIncome)}));
  Save("agent/income");
}

TEST_F(AgentCentre, AFailedOverviewOffersARetryAndAShortRankingHasOnlyItsPlaces) {
  ChangeSite(JsonValue::Object({{"mainLanguage", "hi_IN"}}));
  LogIn();
  Answer(kCentreApi + "bonusRank", R"([{"rank":"1","playerName":"a***1","bonusAmount":5}])");
  // This has to follow Answer, which would otherwise clear the refusal again.
  Refuse(kCentreApi + "overview");
  OpenCentre();
  // A ranking of one player gives one row and is not filled up to ten.
  ASSERT_TRUE(
      WaitUntil([&] { return Screen.Find("ReloadButton") && AllNamed("AgentRankPlayer").size() == 1; }));
  EXPECT_FALSE(Screen.Find("ViewAllBtn"));
  // This site has an example in its rules, unlike the default one, where RuleText is missing.
  EXPECT_TRUE(Shows("could earn " + Money::Text(5'122'457)));
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  EXPECT_TRUE(Shows("Today's income"));
}

TEST_F(AgentCentre, ARefusedRankingStaysInPlaceWithARetry) {
  LogIn();
  Refuse(kCentreApi + "bonusRank");
  OpenCentre();
  // A refused ranking must not take the figures with it, as they come from a request of their own.
  ASSERT_TRUE(Shows("Today's income"));
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ReloadButton"); }));
  ScrollTo("ReloadButton");
  Save("agent/overview-no-ranking");
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  EXPECT_TRUE(WaitUntil([&] { return AllNamed("AgentRankPlayer").size() == 10; }));
}

TEST_F(AgentCentre, TheFloatingButtonsHideExactlyWhileTheRulesPageIsOnScreen) {
  LogIn();
  // With a page from the site, the centre shows that page instead of its built-in rule texts,
  // which is why RuleTipText must be missing below.
  Sandbox.Control("PUT", "agent-rules", JsonValue::Object({{"html", "<p>House rules</p>"}}));
  const auto buttonsBecome = [](bool shown) {
    return WaitUntil([=] { return FloatingLayer::IsShown() == shown; });
  };
  OpenCentre();
  CanvasWebViewHost& rules = *Page().TagAll->HostWebView;
  ASSERT_TRUE(Becomes(rules, CanvasWebViewHost::Ready));
  EXPECT_EQ(AskPage(rules, "document.body.innerText.trim()"), "House rules");
  EXPECT_FALSE(Screen.Find("RuleTipText"));
  EXPECT_FALSE(FloatingLayer::IsShown());
  ChooseTab("ProxyIncome");
  EXPECT_TRUE(buttonsBecome(true));
  ChooseTab("ProxyALL");
  // Checked without waiting: the buttons must be gone as soon as the tab is back.
  EXPECT_FALSE(FloatingLayer::IsShown());
  Lobby().OpenHistoryBetWnd();
  ASSERT_TRUE(Reaches("HistoryBetWnd"));
  // The centre is still open underneath, but its rules are covered, so the buttons return until
  // the covering window closes.
  EXPECT_TRUE(buttonsBecome(true));
  Lobby().CloseWnd(LobbyWindows::HistoryBetWndAssets);
  EXPECT_TRUE(buttonsBecome(false));
  Tap("BackButton");
  EXPECT_TRUE(buttonsBecome(true));
}

TEST_F(AgentCentre, IncomeCardsKeepTheirOrderShowOnlyWhatIsSentAndOutliveAFailure) {
  const QString path = kCentreApi + "incomeOverview";
  LogIn();
  // The answer is out of order, names today twice and leaves out yesterday. The first entry for
  // today counts, so the cards read 2 and then 9, with no card for yesterday. A commission of 0
  // that was sent still gets its line, while amounts that were not sent get none.
  Answer(
      path,
      R"([{"type":"all","total":9},{"type":"today","total":2,"commissionBonusAmount":0},{"type":"today","total":7}])");
  OpenCentre(AgentTagType::Income);
  ASSERT_TRUE(Shows("Betting commission"));
  EXPECT_EQ(TextsNamed("TypeAmount"), (QStringList{"₹ 2", "₹ 9"}));
  EXPECT_EQ(TextsNamed("AgentAmount"), QStringList{"₹ 0"});

  // This tab is already selected, so the tap must not load. Only the return from ProxyALL does,
  // which makes two requests in all.
  ChooseTab("ProxyIncome");
  Sandbox.ClearFaults();
  Refuse(path);
  ChooseTab("ProxyALL");
  ChooseTab("ProxyIncome");
  ASSERT_TRUE(Shows("Not now"));
  EXPECT_EQ(TextsNamed("TypeAmount"), (QStringList{"₹ 2", "₹ 9"}));
  EXPECT_EQ(Sandbox.RequestCount(path), 2) << "a tap on the selected tab asks nothing";
  // The old message has to be gone first, or the check after the third request would find it.
  ASSERT_TRUE(WaitUntil([&] { return !Screen.Find("ToastUnit"); }));

  Lobby().OpenHistoryBetWnd();
  ASSERT_TRUE(Reaches("HistoryBetWnd"));
  Lobby().CloseWnd(LobbyWindows::HistoryBetWndAssets);
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == 3; }));
  // The refusal still stands, so the reload on coming back fails too, but it must do so without a
  // message.
  EXPECT_FALSE(Shows("Not now"));

  // The page loads anew with the balance, since a commission may have been claimed.
  Await(RefreshBalance());
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) == 4; }));
}

TEST_F(AgentCentre, RecordsPageByKindUnderTheirTotalAndStayWhenTheTabComesBack) {
  LogIn();
  OpenCentre(AgentTagType::Records);
  EXPECT_GT(List("Rows").RecordCount(), 0);
  const JsonValue asked = LastBody(kCentreApi + "recommendWheelBonusList");
  // Eight whole days, ending one millisecond before the ninth begins.
  EXPECT_EQ(asked["endDate"].ToInt64() - asked["startDate"].ToInt64(), 8 * 86'400'000 - 1);
  EXPECT_EQ(asked["pageSize"].ToInt64(), 12);

  const auto chooseKind = [this](const QString& name) {
    Tap("FilterDialog");
    Choose(name);
  };
  chooseKind("Commission");
  ASSERT_TRUE(Shows("Unclaimed"));
  Save("agent/records-commission");

  chooseKind("Invitations");
  ASSERT_TRUE(Shows("Bets"));
  Save("agent/records-invitations");
  PagedList& rows = List("Rows");
  ASSERT_EQ(rows.RecordCount(), 12);
  // Reaching the end loads the next page of 12, which makes 24. The total covers the whole period,
  // so it is not asked again for the second page.
  rows.ScrollTo(rows.Range());
  ASSERT_TRUE(WaitUntil([&] { return rows.RecordCount() == 24; }));
  EXPECT_GT(rows.Offset().y(), 0);
  EXPECT_EQ(Sandbox.RequestCount(kCentreApi + "recommendBonusTotal"), 1);
  const Decimal total = Await(ActivityService::ProxyRecommendBonusTotalAsync(
                                  1, 12, {}, asked["startDate"].ToInt64(), asked["endDate"].ToInt64()))
                            ->Data;
  EXPECT_EQ(TextsNamed("TotalAmount"), QStringList{Money::Text(total)});

  ChooseTab("ProxyALL");
  ChooseTab("ProxyRecords");
  // The same list object is used as before, so the tab was kept with both of its pages.
  EXPECT_EQ(rows.RecordCount(), 24);

  Answer(kCentreApi + "recommendBonusList",
         R"({"model":[{"username":"ann,bob,cy","bonusType":"recommend_ext","bonus":5,"receiveTime":1}]})");
  Refuse(kCentreApi + "recommendBonusTotal");
  Await(rows.Reload());
  // Three names are broken after the second comma.
  EXPECT_EQ(TextsNamed("PlayerAccountText"), QStringList{"ann,bob,\ncy"});
  // One millisecond after the epoch is shown as half past five, so the times use an offset of five
  // and a half hours from UTC.
  EXPECT_EQ(TextsNamed("TimeText"), QStringList{"01/01/1970 05:30:00"});
  // When the total is refused, a dash replaces it, and the sum from before does not stay.
  EXPECT_EQ(TextsNamed("TotalAmount"), QStringList{"–"});
}

TEST_F(AgentCentre, AnotherActivityClosesTheWindowButNotThePage) {
  LogIn();
  // The window must give way to the other activity, while the page stays open beneath it. The
  // member pointer picks which of the two is opened.
  for (const bool isHome : {false, true}) {
    const QString key = isHome ? "AgentActivityPage" : "AgentWnd";
    (Lobby().*(isHome ? &LobbyScene::OpenAgentActivityPage : &LobbyScene::OpenAgentWnd))("agent-centre", {},
                                                                                         AgentTagType::ALL);
    ASSERT_TRUE(Reaches(key));
    const auto listed = ActivityData::Instance().LobbyActivityList();
    // Finds the row of the first-deposit activity in the strip. The strip has no rows for
    // Recommend, Commission and Recommend_Coin, so they add 0 to the index and the others add 1.
    int index = 0;
    for (const auto& activity : listed) {
      if (activity.Type == ActivityType::Day_First_Recharge) break;
      index += activity.Type != ActivityType::Recommend && activity.Type != ActivityType::Commission &&
               activity.Type != ActivityType::Recommend_Coin;
    }
    // One tap for the window, which is gone afterwards, and two for the page, to show that the
    // same row can be tapped again.
    for (int tap = 0; tap <= isHome; ++tap) {
      ScrollerEX& strip =
          *Screen.Find<SceneObject>("ActivityMenu")->GetComponent<HorizontalActivityMenu>()->LoopScroller;
      strip.RowTapped.Raise(index);
      ASSERT_TRUE(Reaches("DayFirstRechargeWnd")) << "at tap " << tap;
      EXPECT_EQ(Lobby().GetLobbyObject(key) != nullptr, isHome);
      Lobby().CloseWnd(LobbyWindows::DayFirstRechargeWndAssets);
      // Once the other activity is closed, the strip must not keep its tab marked.
      if (isHome) EXPECT_FALSE(strip.GetCellViewAtDataIndex(index)->Object()->property("selected").toBool());
    }
  }
}

TEST_F(AgentCentre, TheWheelsIdLeadsToItUnderItsOwnTitle) {
  LogIn();
  Sandbox.Control("PUT", "agent-rules", JsonValue::Object({{"html", "<p>House rules</p>"}}));
  const auto wheel =
      ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::RecommendWheel);
  // The wheel has an activity id of its own, yet this opens the centre with the centre's title and
  // its rules page.
  Lobby().OpenAgentWnd(wheel.value().ActivityId, {}, AgentTagType::Invite);
  ASSERT_TRUE(Reaches("AgentWnd"));
  EXPECT_TRUE(TextsNamed("TitleText").contains("Agent centre"));
  ChooseTab("ProxyALL");
  EXPECT_TRUE(Becomes(*Page().TagAll->HostWebView, CanvasWebViewHost::Ready));
  // In the strip of activities, the wheel's tab still leads to the wheel itself.
  auto tabs = ActivityData::Instance().LobbyActivityList();
  // The strip leaves out the activities that belong to the centre, so they must go before the
  // position can serve as a row index.
  std::erase_if(tabs, [](const auto& each) { return BelongsToAgentCentre(each.Type); });
  const auto tab = std::ranges::find(tabs, ActivityType::RecommendWheel, &ActivityListData::Type);
  Screen.Find<SceneObject>("ActivityMenu")
      ->GetComponent<HorizontalActivityMenu>()
      ->LoopScroller->RowTapped.Raise(tab - tabs.begin());
  EXPECT_TRUE(Opens("PopRecommendRoulettePage"));
}

TEST_F(AgentCentre, DoesNotShowOnePlayersIncomeToTheNext) {
  for (const bool isHome : {false, true}) {
    LogIn();
    (Lobby().*(isHome ? &LobbyScene::OpenAgentActivityPage : &LobbyScene::OpenAgentWnd))("agent-centre", {},
                                                                                         AgentTagType::ALL);
    ASSERT_TRUE(Reaches(isHome ? "AgentActivityPage" : "AgentWnd"));
    // Ending the session must close either form of the centre, or the next player could see the
    // figures it has loaded.
    PlayerInformation::EndSession();
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  }
}
