/*
 * Tests the home page as a whole: which widgets a visitor and a player see, how the page looks in
 * each layout, and how it behaves after failures, returns from other windows and changes of
 * session. The widgets load their data separately, so many checks wait for a state instead of
 * reading it once. Several tests change shared objects such as the version, the clock or the
 * caches. Those that shape the page must be set before LoadLobby, while the clock has to be given
 * back at the end.
 */
#include "core/api/ApiPaths.h"
#include "data/AskAgain.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/game/RankData.h"
#include "data/news/NewsCenterData.h"
#include "lobby/HomeFixture.h"
#include "lobby/home/RecentWin.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityInfo.h"
#include "shell/bars/LobbyBottom.h"
#include "shell/popups/DialogManager.h"

namespace {

constexpr QSize kSmall{360, 640}, kTablet{820, 1180};

struct LobbyHomeWndTest : HomeFixture {
  // Saves pictures of the whole page, one for each screenful.
  void SaveWholePage(const QString& name) {
    ScrollViewItem& page = *Home().ScrollRect;
    double place = 0;
    // The first part is saved even if the page can't scroll. Each further step is 0.8 of the view,
    // so neighbouring pictures overlap by a fifth. With a view of 600 and a range of 1000 the
    // places are 0, 480, 960 and 1000. The range is read anew each time, since the page may grow
    // while it loads.
    for (int part = 1; part == 1 || place < page.Range().y(); ++part) {
      if (part > 1) page.ScrollTo({0, place = std::min(page.Range().y(), place + 0.8 * page.height())});
      AwaitHome();
      SaveWithPictures(name + QString::number(part));
    }
    page.ScrollTo({});
  }

  static QStringList Categories() { return TextsIn(Home().LobbyGameCategoryList->Object(), "NameText"); }

  // Puts the entries into the site's settings and lets the bar read them again. Each button is
  // told by its key and its cover joined together: in the entries used here a default one has just
  // the key and a custom one just the cover.
  QStringList QuickButtonsFor(const QByteArray& entries) {
    ChangeSite(JsonValue::Object({{"quickEntry", Json::Read<JsonValue>(entries)}}));
    LobbyQuickBar& bar = *Home().LobbyQuickBar;
    Await(bar.SetData());
    QStringList shown;
    for (size_t i = 0; i < bar.Units.Count(); ++i)
      shown << bar.Units[i].Data().Key + bar.Units[i].Data().BtnCoverUrl;
    return shown;
  }
};

}  // namespace

TEST_F(LobbyHomeWndTest, AVisitorIsOfferedTrialsAndAPlayerHisOwnGames) {
  EXPECT_EQ(Categories().join(','), "Free trial,Top picks,Slots,Live,Crash,Tables,Sports,Lottery");
  EXPECT_EQ(Home().GameTrialPlay2->Games->Count(), 3U);
  EXPECT_FALSE(Home().GameRecentPlay->IsEnabled());
  SaveWithPictures("lobby/home-visitor");

  LogIn();
  EXPECT_EQ(Categories().join(','), "Top picks,Slots,Live,Crash,Tables,Sports,Lottery,Favourites");
  EXPECT_FALSE(Home().GameTrialPlay2->IsEnabled());
  EXPECT_TRUE(Home().GameRecentPlay->IsEnabled());
  SaveWithPictures("lobby/home");
  Home().ScrollRect->ScrollTo({0, 580});
  SaveWithPictures("lobby/home-games");
  Home().ScrollRect->SetNormalizedPosition({0, 0});
  SaveWithPictures("lobby/home-foot");

  PlayerInformation::EndSession();
  // The games of the player must be gone at once, while the trials may take a moment to come back.
  EXPECT_FALSE(Home().GameRecentPlay->IsEnabled());
  EXPECT_TRUE(WaitUntil([] { return Home().GameTrialPlay2->IsEnabled(); }));
}

TEST_F(LobbyHomeWndTest, EachLayoutFitsSmallAndLargeScreensInOtherLanguages) {
  using enum VersionInfo::Languages;
  using enum VersionInfo::Layout;
  // Each layout is paired with one skin and two views, so languages and sizes are spread over the
  // layouts without trying each combination.
  const struct {
    VersionInfo::Layout Layout;
    VersionInfo::Skin Skin;
    std::vector<std::pair<VersionInfo::Languages, QSize>> Views;
  } looks[] = {
      {Layout_Normal, VersionInfo::Skin::Skin_BlueWhite, {{Lang_BN_BD, kSmall}, {Lang_ID_ID, kTablet}}},
      {Layout_Mode1, VersionInfo::Skin::Skin_FluorescentBlack, {{Lang_pt_BR, kSmall}, {Lang_hi_IN, kTablet}}},
      {Layout_Mode2, VersionInfo::Skin::Skin_BlueBlack_2, {{Lang_hi_IN, kSmall}, {Lang_th_TH, kTablet}}},
      {Layout_Mode3, VersionInfo::Skin::Skin_BlueBlack_3, {{Lang_BN_BD, kSmall}, {Lang_pt_BR, kTablet}}},
  };
  LogIn();
  for (const auto& look : looks) {
    Stage::UseSkin(look.Skin);
    VersionSetup::Version.UseLayout = look.Layout;
    for (const auto& [language, size] : look.Views) {
      // Skin, layout, language and size are all in place before LoadLobby builds the page from
      // them.
      Stage::UseLanguage(language);
      Resize(size);
      LoadLobby();
      const QString name =
          QStringLiteral("lobby/%1-%2-").arg(EnumExtensions::GetEnumName(look.Layout)).arg(size.width());
      // The language isn't part of the name. The width tells the two views of a layout apart, so
      // it must differ between them.
      SaveWholePage(name);
    }
  }
}

TEST_F(LobbyHomeWndTest, ThePagesClassDecidesAboutTheRecentWins) {
  using enum VersionInfo::Layout;
  const auto openIn = [&](VersionInfo::Layout layout) {
    VersionSetup::Version.UseLayout = layout;
    LoadLobby();
  };
  for (const VersionInfo::Layout layout : {Layout_Mode1, Layout_Mode3}) {
    openIn(layout);
    EXPECT_TRUE(Home().LobbyRecentWins->IsEnabled());
  }
  openIn(Layout_Mode2);
  EXPECT_FALSE(Home().LobbyRecentWins->IsEnabled());
  // The wins have arrived, so it is the page that hides them and not a lack of data.
  EXPECT_TRUE(Home().LobbyRecentWins->HasWins());
  openIn(Layout_Normal);
  // In this layout the page has no such widget at all, so the pointer itself is empty.
  EXPECT_FALSE(Home().LobbyRecentWins);
}

TEST_F(LobbyHomeWndTest, TheSearchOpensWhereTheCategoriesStoodInEachLayout) {
  // Runs over the table of the enum, so a layout added there is tested as well.
  for (const auto& layout : EnumTexts<VersionInfo::Layout>) {
    VersionSetup::Version.UseLayout = layout.Value;
    LoadLobby();
    ScrollTo("SearchButton");
    // Read after the button has been scrolled into view, as this is the place that cancelling has
    // to restore exactly.
    const double before = Home().ScrollRect->Offset().y();
    Tap("SearchButton");
    Type("SearchInputField", "ruby");
    ASSERT_TRUE(WaitUntil([] { return Home().LobbySearchGame->SearchGameGroup->Count() > 0; }));
    SaveWithPictures("lobby/search-" + EnumExtensions::GetEnumName(layout.Value));
    EXPECT_FALSE(Screen.Find("SearchButton"));
    Tap("CancelSearchButton");
    EXPECT_TRUE(Screen.Find("SearchButton") && !Screen.Find("SearchInputField"));
    EXPECT_TRUE(WaitUntil([&] { return Home().ScrollRect->Offset().y() == before; }));
  }
}

TEST_F(LobbyHomeWndTest, ASearchGoesWithItsPlayer) {
  LoadLobby();
  LogIn();
  // Popups that came with the login would cover the button.
  Dialogs().ClearAllPopupDialog();
  ScrollTo("SearchButton");
  Tap("SearchButton");
  Type("SearchInputField", "ruby");
  PlayerInformation::EndSession();
  LogIn();
  // The same player has come back, so the text is still there. It goes when another player logs
  // in.
  EXPECT_EQ(Home().LobbySearchGame->SearchInputField->Text(), "ruby");
  LogInAsNewPlayer();
  EXPECT_TRUE(WaitUntil([] { return Home().LobbySearchGame->SearchInputField->Text().isEmpty(); }));
  EXPECT_FALSE(Home().LobbySearchGame->IsEnabled());
}

TEST_F(LobbyHomeWndTest, TheArenaBeginsWithTheClockOfTheNextDrawAndLeadsToIt) {
  VersionSetup::Version.UseLayout = VersionInfo::Layout::Layout_Mode3;
  Refuse(ApiPaths::GetJackpotLotteryInfo);
  LoadLobby();
  // The missing clock means something only after the request has gone out and met the refusal.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetJackpotLotteryInfo) > 0; }));
  EXPECT_FALSE(Screen.Find("TimeText"));
  Sandbox.ClearFaults();
  // Tells the widgets to repeat what has failed, so the clock comes without loading the page
  // again.
  AskAgain().Raise();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("TimeText") != nullptr; }));
  static const QRegularExpression kClock(R"(^\d\d:\d\d:\d\d$)");
  EXPECT_TRUE(Screen.Find<TextItem>("TimeText")->Text().contains(kClock));
  EXPECT_FALSE(Screen.Find("JackpotBanner"));

  // Gives the place of the selected tag, or the number of tags if none is selected, which the
  // comparison then rejects. The parent is looked up by name at each call, so the same function
  // serves the home page and later the jackpot window.
  const auto chosen = [&] {
    const auto tags = Screen.Find("TagParent")->childItems();
    return std::ranges::find_if(tags, [](auto* tag) { return tag->property("selected").toBool(); }) -
           tags.begin();
  };
  ASSERT_EQ(chosen(), 0);
  constexpr int kMonthly = 3;
  Screen.Finger.Tap(Screen.Find("TagParent")->childItems().at(kMonthly));
  Tap("JoinButton");
  // The tags must exist before chosen reads them, since it uses the parent without a check.
  ASSERT_TRUE(Reaches("JackpotWnd") && WaitUntil([&] { return Screen.Find("TagParent") != nullptr; }));
  // The tag chosen on the home page has been carried over into the window.
  EXPECT_EQ(chosen(), kMonthly);
}

TEST_F(LobbyHomeWndTest, AWidgetThatFailsStopsNoOtherAndCanBeAskedAgain) {
  Break("/player-api/siteConfig", "body", "no answer");
  Break("/game-api/recommend/list.html", "body", "no answer");
  LoadLobby();
  // Eight categories are the full set for a visitor, so they don't depend on the two requests that
  // fail.
  EXPECT_EQ(Categories().size(), 8);
  EXPECT_TRUE(Home().GameTrialPlay2->IsEnabled() && Home().LobbyRecentWins->IsEnabled());

  Sandbox.ClearFaults();
  // One tap on the page's button brings the missing groups back without another LoadLobby.
  TapOnPage(Home().RetryBtn.Get());
  ASSERT_TRUE(WaitUntil([] { return !Home().RetryBtn->isVisible(); }));
  EXPECT_EQ(Home().LobbyGameRecommendGroup->GameRecommendUnits.Count(), 3U);
}

TEST_F(LobbyHomeWndTest, WhatAShortOutageLeftOutComesByItself) {
  // From here the clock moves only when passes pushes it, 100 at each poll, so a pause before a
  // retry goes by without real waiting. The guard gives the real clock back even if an ASSERT ends
  // the test early.
  Clock::Instance().SetManual(Clock::Instance().Now());
  const auto restore = qScopeGuard([] { Clock::Instance().SetReal(); });
  const auto passes = [](const auto& condition) {
    return WaitUntil([&] {
      Clock::Instance().Advance(100);
      return condition();
    });
  };
  // Wins left in the shared data or in the caches would hide the outage.
  RankData::Instance() = {};
  ServiceCaches::Clear();
  Sandbox.AddFault(JsonValue::Object({{"path", "/game-api/rank/list.html"}, {"close", true}}));
  // Switching the page off and on makes it load its data as on a new visit.
  Home().Object()->SetActive(false);
  Home().Object()->SetActive(true);
  // The fault may be lifted only after the strip has gone. Otherwise the wins could arrive on the
  // first try and nothing would be repeated.
  ASSERT_TRUE(passes([] { return !Home().LobbyRecentWins->IsEnabled(); }));
  Sandbox.ClearFaults();
  EXPECT_TRUE(passes([] { return Home().LobbyRecentWins->IsEnabled(); }));
}

TEST_F(LobbyHomeWndTest, AReturnBringsTheSitesNewSwitches) {
  Lobby().OpenLobbyGameWnd({}, {});
  ASSERT_TRUE(Reaches("LobbyGameWnd"));
  // The switches change while another window covers the page, so it can learn of them only by
  // asking again on its return.
  Sandbox.Control("PUT", "site", JsonValue::Object({{"trialGame", false}, {"recentWin", false}}));
  Tap("BackButton");
  AwaitHome();
  EXPECT_FALSE(Home().GameTrialPlay2->IsEnabled() || Home().LobbyRecentWins->IsEnabled());
  EXPECT_EQ(Categories().first(), "Top picks");
}

TEST_F(LobbyHomeWndTest, TheHomeButtonLeadsBackToTheTopAlsoAfterAWindow) {
  LayOutNow(Screen.Window.contentItem());
  Home().ScrollRect->ScrollTo({0, 600});
  Lobby().OpenLobbyGameWnd({}, {});
  ASSERT_TRUE(Reaches("LobbyGameWnd"));
  Tap("BackButton");
  AwaitHome();
  // The layout must be up to date before the place is read, just as it must be before scrolling to
  // it.
  LayOutNow(Screen.Window.contentItem());
  EXPECT_EQ(Home().ScrollRect->Offset().y(), 600);
  for (const MenuUnit* unit : LobbyBottom::Current()->MenuUnits.All())
    if (unit->Type() == MenuType::Home) Screen.Finger.Tap(unit->UnitButton.Get());
  // The page is already in front, so the tap has no window to change and goes to the top instead.
  EXPECT_TRUE(WaitUntil([] { return Home().ScrollRect->Offset().y() == 0; }));
}

TEST_F(LobbyHomeWndTest, TheQuickBarPlacesTheFirstThreeEntriesThatCanBeUsed) {
  LogIn();
  EXPECT_EQ(QuickButtonsFor("[]"), QStringList());
  // Without entries the bar goes away as a whole and leaves no empty frame.
  EXPECT_FALSE(Home().LobbyQuickBar->IsEnabled());
  // In the order of orderNum, 1 is switched off and 2 has an unknown key, so both are passed over.
  // The places go to 3, 4 and 5, and the usable entry with 9 comes too late for the third one.
  EXPECT_EQ(QuickButtonsFor(R"([
      {"orderNum": 9, "status": true, "isDefault": true, "key": "universal_agent"},
      {"orderNum": 1, "status": false, "isDefault": true, "key": "vip_wheel"},
      {"orderNum": 2, "status": true, "isDefault": true, "key": "unknown"},
      {"orderNum": 5, "status": true, "cover": "/demo/gift.gif"},
      {"orderNum": 4, "status": true, "cover": "/demo/icons/gem.png", "linkType": "innerLink", "linkTarget": "Jackpot"},
      {"orderNum": 3, "status": true, "isDefault": true, "key": "vip"}])")
                .join(' '),
            "vip /demo/icons/gem.png /demo/gift.gif");
  // These amounts change when the player claims a reward in a popup above the page.
  MyActivityBounds& bounds = *ActivityData::Instance().ActivityInfoData->MyBoundsData;
  bounds.VIPWallet = 7;
  bounds.VIPJackpot = 300;
  const auto gains = [] {
    // The amounts were written straight into the data, so the bar has to be told before it reads
    // them again.
    ActivityData::Instance().ReddotDataChange.Raise();
    return Home().LobbyQuickBar->Units[0].Data().Tips.join(' ');
  };
  EXPECT_EQ(gains(), "+₹ 7 +300 Aurum Coins");
  // Takes the name out and leaves an empty one behind. It is put back before the next tap, because
  // the object is shared with the other widgets.
  const QString coins = std::exchange(LobbyGameListData::Instance().CurrencyName, {});
  EXPECT_EQ(gains(), "+₹ 7 +300") << "without a jackpot they have no name";
  LobbyGameListData::Instance().CurrencyName = coins;
  TapOnPage(Home().LobbyQuickBar->Units[1].SelfButton.Get());
  EXPECT_TRUE(Reaches("JackpotWnd"));
}

TEST_F(LobbyHomeWndTest, TheShortcutsBeginWithTheNewsAndItsUnreadCount) {
  const QQuickItem* const bar = Home().LobbyQuickBar2->Object();
  EXPECT_EQ(TextsIn(bar, "NameText").size(), 4);
  // With nothing unread no bubble is shown, not even one with a zero.
  EXPECT_EQ(TextsIn(bar, "TipText"), QStringList());
  NewsCenterData::Instance().SetTotalUnreadNum(12);
  // Read without waiting, as the bar must follow the new number at once.
  EXPECT_EQ(TextsIn(bar, "TipText"), QStringList{"12"});
  TapOnPage(Home().LobbyQuickBar2->Units[0].SelfButton.Get());
  // The first button leads to the news, for which a visitor has to log in.
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
}

TEST_F(LobbyHomeWndTest, TheWinsMoveOnByThemselvesAndATapShowsOne) {
  LobbyRecentWins& strip = *Home().LobbyRecentWins;
  const RankData& ranks = RankData::Instance();
  // The strip joins the recent and the weekly winners into one list.
  ASSERT_EQ(strip.UnitEX->DataList().size(),
            ranks.rankUnitRecentWinnerData->size() + ranks.rankUnitWeeklyEliteData->size());
  ScrollTo("WinList");
  // The strip must have moved on by itself and come to rest. During the movement the tap could hit
  // another win than the record read next.
  ASSERT_TRUE(WaitUntil([&] { return strip.SelectIndex() == 1 && !strip.UnitEX->IsScrolling(); }));
  // Taken before the tap, so that the popup can be compared with the win that stood there.
  const auto win = strip.UnitEX->RecordAt<LobbyRecentWinUnitCellViewData>(1);
  Screen.Finger.Tap(strip.UnitEX->mapToScene({60, 30}));
  ASSERT_TRUE(Opens("PopupRecentWin"));
  EXPECT_EQ(Screen.Find<TextItem>("ProfitAmount")->Text(), win.ProfitAmt);
  SaveWithPictures("lobby/recent-win");
  Tap("PlayButton");
  EXPECT_TRUE(Closes("PopupRecentWin"));
}

TEST_F(LobbyHomeWndTest, AWinShowsItsProfitAtTheSitesTime) {
  RankUnitData row;
  row.Bet = 100;
  row.Payout = 1350;
  row.PayoutMultiplier = 13.5F;
  row.BetTime = 1'709'627'829'000;
  const auto win = LobbyRecentWinUnitCellViewData::Of(row);
  // The profit is what is left after the bet: 1350 - 100 = 1250.
  EXPECT_EQ(win.ProfitAmt, "₹ 1,250");
  EXPECT_EQ(win.WinRate, "13.5 x");
  // The stamp is 08:37:09 in UTC. Minutes of 07 need a zone that is half an hour off, as +05:30
  // is, where it is 14:07:09. The hour is left open, so the check doesn't depend on how it is
  // written.
  EXPECT_TRUE(win.BetTime.contains(":07:09")) << qPrintable(win.BetTime);
}

TEST_F(LobbyHomeWndTest, ARefreshThatALogoutOvertakesAsksNobodyToLogIn) {
  constexpr auto kRecentPlay = "/game-api/navigation/getRecentPlay";
  LogIn();
  // The delay keeps the 401 back until the session has ended. The answer then belongs to a player
  // who has already left.
  Sandbox.AddFault(
      JsonValue::Object({{"path", kRecentPlay}, {"statuses", JsonValue::Array({401})}, {"delay", 200}}));
  // Started but not awaited yet, so that the logout falls between the request and its answer.
  const auto refresh = Home().GameRecentPlay->RefreshData();
  PlayerInformation::EndSession();
  Await(refresh);
  AwaitHome();
  // Waits for a dialog that must not come, since a single look could be too early to see it.
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 500));
}

TEST_F(LobbyHomeWndTest, ThePagesOwnQuestionsForNewsAndWinsPassOnWhatTheServerHas) {
  LogIn();
  const auto news = Await(LobbyQuickBar2::GetNewCenterDetails());
  EXPECT_TRUE(news && !news->empty());
  size_t wins = 0;
  // The callback writes into a local variable, so the request is awaited before the number is read
  // and the test ends.
  Await(LobbyRecentWins::GetRankData(RankType::Week, [&](const auto& list) { wins = list.size(); }));
  EXPECT_GT(wins, 0);
}
