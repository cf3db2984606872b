#include "data/PlayerInformation.h"
#include "data/game/RankData.h"
#include "data/news/NewsCenterData.h"
#include "lobby/HomeFixture.h"
#include "lobby/home/RecentWin.h"
#include "shell/bars/LobbyBottom.h"
#include "shell/popups/DialogManager.h"

namespace {

struct LobbyHomeWndTest : HomeFixture {
  static QStringList Categories() { return TextsIn(Home().LobbyGameCategoryList->Object(), "NameText"); }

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
  EXPECT_FALSE(Home().GameRecentPlay->IsEnabled());
  EXPECT_TRUE(WaitUntil([] { return Home().GameTrialPlay2->IsEnabled(); }));
}

TEST_F(LobbyHomeWndTest, FitsSmallAndLargeScreensInOtherLanguages) {
  using enum VersionInfo::Languages;
  using enum VersionInfo::Layout;
  const struct {
    const char* Name;
    VersionInfo::Languages Language;
    VersionInfo::Layout Layout;
    QSize Size;
  } looks[] = {
      {"small-pt", Lang_pt_BR, Layout_Mode2, {360, 640}},
      {"small-bn", Lang_BN_BD, Layout_Mode3, {360, 640}},
      {"tablet", Lang_ID_ID, Layout_Mode1, {820, 1180}},
  };
  LogIn();
  for (const auto& look : looks) {
    Stage::UseLanguage(look.Language);
    VersionSetup::Version.UseLayout = look.Layout;
    Resize(look.Size);
    LoadLobby();
    SaveWithPictures(QString("lobby/home-") + look.Name);
  }
}

TEST_F(LobbyHomeWndTest, AWidgetThatFailsStopsNoOtherAndCanBeAskedAgain) {
  Break("/player-api/siteConfig", "body", "no answer");
  Break("/game-api/recommend/list.html", "body", "no answer");
  LoadLobby();
  EXPECT_EQ(Categories().size(), 8);
  EXPECT_TRUE(Home().GameTrialPlay2->IsEnabled() && Home().LobbyRecentWins->IsEnabled());

  Sandbox.ClearFaults();
  TapOnPage(Home().RetryBtn.Get());
  ASSERT_TRUE(WaitUntil([] { return !Home().RetryBtn->isVisible(); }));
  EXPECT_EQ(Home().LobbyGameRecommendGroup->GameRecommendUnits.Count(), 3U);
}

TEST_F(LobbyHomeWndTest, AReturnBringsTheSitesNewSwitches) {
  Lobby().OpenLobbyGameWnd({}, {});
  ASSERT_TRUE(Reaches("LobbyGameWnd"));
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
  LayOutNow(Screen.Window.contentItem());
  EXPECT_EQ(Home().ScrollRect->Offset().y(), 600);
  for (const MenuUnit* unit : LobbyBottom::Current()->MenuUnits.All())
    if (unit->Type() == MenuType::Home) Screen.Finger.Tap(unit->UnitButton.Get());
  EXPECT_TRUE(WaitUntil([] { return Home().ScrollRect->Offset().y() == 0; }));
}

TEST_F(LobbyHomeWndTest, TheQuickBarPlacesTheFirstThreeEntriesThatCanBeUsed) {
  LogIn();
  EXPECT_EQ(QuickButtonsFor("[]"), QStringList());
  EXPECT_FALSE(Home().LobbyQuickBar->IsEnabled());
  EXPECT_EQ(QuickButtonsFor(R"([
      {"orderNum": 9, "status": true, "isDefault": true, "key": "universal_agent"},
      {"orderNum": 1, "status": false, "isDefault": true, "key": "vip_wheel"},
      {"orderNum": 2, "status": true, "isDefault": true, "key": "unknown"},
      {"orderNum": 5, "status": true, "cover": "/demo/gift.gif"},
      {"orderNum": 4, "status": true, "cover": "/demo/icons/gem.png", "linkType": "innerLink", "linkTarget": "Jackpot"},
      {"orderNum": 3, "status": true, "isDefault": true, "key": "vip"}])")
                .join(' '),
            "vip /demo/icons/gem.png /demo/gift.gif");
  TapOnPage(Home().LobbyQuickBar->Units[1].SelfButton.Get());
  EXPECT_TRUE(Reaches("JackpotWnd"));
}

TEST_F(LobbyHomeWndTest, TheShortcutsBeginWithTheNewsAndItsUnreadCount) {
  const QQuickItem* const bar = Home().LobbyQuickBar2->Object();
  EXPECT_EQ(TextsIn(bar, "NameText").size(), 4);
  EXPECT_EQ(TextsIn(bar, "TipText"), QStringList());
  NewsCenterData::Instance().SetTotalUnreadNum(12);
  EXPECT_EQ(TextsIn(bar, "TipText"), QStringList{"12"});
  TapOnPage(Home().LobbyQuickBar2->Units[0].SelfButton.Get());
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
}

TEST_F(LobbyHomeWndTest, TheWinsMoveOnByThemselvesAndATapShowsOne) {
  LobbyRecentWins& strip = *Home().LobbyRecentWins;
  const RankData& ranks = RankData::Instance();
  ASSERT_EQ(strip.UnitEX->DataList().size(),
            ranks.rankUnitRecentWinnerData->size() + ranks.rankUnitWeeklyEliteData->size());
  ScrollTo("WinList");
  ASSERT_TRUE(WaitUntil([&] { return strip.SelectIndex() == 1 && !strip.UnitEX->IsScrolling(); }));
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
  EXPECT_EQ(win.ProfitAmt, "₹ 1,250");
  EXPECT_EQ(win.WinRate, "13.5 x");
  EXPECT_TRUE(win.BetTime.contains(":07:09")) << qPrintable(win.BetTime);
}

TEST_F(LobbyHomeWndTest, ARefreshThatALogoutOvertakesAsksNobodyToLogIn) {
  constexpr auto kRecentPlay = "/game-api/navigation/getRecentPlay";
  LogIn();
  Sandbox.AddFault(
      JsonValue::Object({{"path", kRecentPlay}, {"statuses", JsonValue::Array({401})}, {"delay", 200}}));
  const auto refresh = Home().GameRecentPlay->RefreshData();
  PlayerInformation::EndSession();
  Await(refresh);
  AwaitHome();
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 500));
}
