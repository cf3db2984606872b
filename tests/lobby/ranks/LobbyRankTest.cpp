/*
 * Drives the lobby's strip of ranking panels with simulated touches and prepared server answers,
 * then compares the texts, offsets and request counts that result. A test usually calls Approach
 * first, because the strip has no panels until the player scrolls near it. Choose then moves to a
 * panel through its tab, while Answer or ShowWins changes the data beneath and Refresh brings it
 * to the screen. Panels are addressed by position, and those positions shift when the site offers
 * no VIP activity.
 */
#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "data/game/RankData.h"
#include "engine/scene/Sight.h"
#include "lobby/HomeFixture.h"
#include "lobby/matches/RankUnitMatchSchedule.h"
#include "lobby/ranks/RankUnitHonor.h"
#include "lobby/ranks/RankUnitVIPRank.h"
#include "services/ServiceCaches.h"
#include "ui/text/PatternExtensions.h"

namespace {

struct LobbyRankTest : HomeFixture {
  static constexpr auto kVipRank = "/activity-api/vip/ranking";

  static LobbyRank& Strip() { return *Home().LobbyRank; }
  template <class T>
  static T& Panel(int index) {
    // T has to match the panel that stands at this index, so check the order against Kinds.
    return *Strip().RankEX->GetSelectCellViewEX<T>(index);
  }
  static QString Kinds() {
    QStringList kinds;
    // Cuts as many characters as "RankUnit" has, which leaves short names such as VIPRank.
    for (const CellRow& panel : Strip().RankEX->DataList()) kinds << panel->TypeKey.mid(8);
    return kinds.join(' ');
  }
  // What the list's cells show, from top to bottom.
  static QString Column(ScrollerEX& list, const std::function<QString(const SceneObject*)>& read) {
    auto cells = list.ActiveCells();
    // Sorted by height on screen, so the result doesn't depend on the order in which the list
    // hands out its cells.
    std::ranges::sort(cells, {}, [](const ScrollerCellView* cell) { return cell->Object()->y(); });
    QStringList texts;
    for (const ScrollerCellView* cell : cells) texts << read(cell->Object());
    return texts.join(' ');
  }
  static QString Column(ScrollerEX& list, const QString& name) {
    // Texts within one row are joined without a gap, so the spaces in the result separate rows.
    return Column(list, [&](const SceneObject* row) { return TextsIn(row, name).join(""); });
  }

  void Approach() {
    // The strip's y is read for the scroll target, so the layout has to be settled first. The
    // second pass places what arrived during the wait.
    LayOutNow(Screen.Window.contentItem());
    Home().ScrollRect->ScrollTo({0, Strip().Object()->y()});
    AwaitHome();
    LayOutNow(Screen.Window.contentItem());
  }
  void Choose(int index) {
    Screen.Finger.Tap(Strip().Tabs->TabButtons().at(index)->Button.Get());
    AwaitPanel(index);
  }
  static void AwaitPanel(int index) {
    ScrollerEX& panels = *Strip().RankEX;
    // Panel 2 of a strip 360 wide rests at offset 720. A failed ASSERT leaves this helper but not
    // the calling test, which runs on.
    ASSERT_TRUE(WaitUntil(
        [&] { return !panels.IsScrolling() && qRound(panels.Offset().x()) == index * panels.width(); }));
    EXPECT_TRUE(Strip().Tabs->TabButtons().at(index)->IsSelected());
  }
  void Answer(const QString& path, const QString& data) {
    // The data is pasted in as raw JSON, so "null" and "[]" are valid, while a plain string would
    // need its own quotes.
    Break(path, "body", R"({"code":"200","data":)" + data + '}');
  }
  static void ShowWins(int count, const QString& status = "NORMAL") {
    auto& wins = *RankData::Instance().rankUnitWeeklyEliteData;
    // Added wins copy the first one, or a default record if the list was empty. Payouts are then
    // numbered from 0, so that a row's text tells which win it shows.
    wins.resize(count, wins.empty() ? RankUnitData() : wins.front());
    for (int i = 0; i < count; ++i) wins[i].Payout = i, wins[i].Status = status;
    Await(Strip().Refresh());
  }
};

TEST_F(LobbyRankTest, NothingIsAskedOrMadeBeforeThePlayerComesNear) {
  LogIn();
  EXPECT_EQ(Sandbox.RequestCount(kVipRank) + Sandbox.RequestCount(ApiPaths::GetJackpotTodayRank), 0);
  EXPECT_EQ(Kinds(), "");
  Approach();
  EXPECT_EQ(Kinds(), "WeeklyElite VIPRank MatchSchedule");
  EXPECT_EQ(Strip().RankEX->ActiveCells().size(), 1U);
  SaveWithPictures("lobby/ranks-week");
  QPointF finger = Strip().RankEX->mapToScene({330, 200});
  Screen.Finger.Press(finger);
  // Thirteen steps of 20 carry the finger 260 to the left, from x 330 to 70.
  for (int step = 0; step < 13; ++step) Screen.Finger.Move(finger -= QPointF(20, 0));
  // The finger rests before it lifts, so that the drag is no fling.
  WaitUntil([] { return false; }, 200);
  Screen.Finger.Release(finger);
  AwaitPanel(1);
  SaveWithPictures("lobby/ranks-vip");
  Choose(2);
  SaveWithPictures("lobby/ranks-match");
  EXPECT_TRUE(TextsIn(Strip().Object(), "IDText").size() > 3);

  PlayerInformation::EndSession();
  EXPECT_FALSE(Strip().RankEX->isVisible());
  AwaitHome();
  // The strip comes back on the panel chosen before the session ended.
  Approach();
  AwaitPanel(2);
}

TEST_F(LobbyRankTest, FitsTheSmallestScreenInALongLanguage) {
  LogInAsNewPlayer();
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  LoadLobby();
  Approach();
  for (int panel = 0; panel < 3; ++panel) {
    Choose(panel);
    SaveWithPictures(QString("lobby/ranks-small-%1").arg(panel));
  }
}

TEST_F(LobbyRankTest, ASiteWithoutVipShowsTheDaysWinners) {
  Answer(ApiPaths::GetActivityListUrl, "[]");
  // Drops activity lists fetched earlier, so that the empty one is really asked for.
  ServiceCaches::Clear();
  Approach();
  EXPECT_EQ(Kinds(), "RecentWinner WeeklyElite MatchSchedule");
  Strip().JumpsToVIPRank();
  AwaitPanel(0);
  EXPECT_EQ(Sandbox.RequestCount(kVipRank), 0);
}

TEST_F(LobbyRankTest, TheClubLeadsToTheVipRanking) {
  LogInAsNewPlayer();
  Lobby().OpenNewsCenterWnd();
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  Lobby().BackToLobbyHomeWnd(true);
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  ASSERT_TRUE(WaitUntil([] { return IsInSight(*Strip().RankEX) && !Home().ScrollRect->IsScrolling(); }));
  AwaitPanel(1);
  Tap("GoToRechargeBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(LobbyRankTest, ABoardRepeatsItsWinsAndRollsFromSixOn) {
  Approach();
  const std::pair<int, const char*> boards[] = {
      {15, "0123456789"}, {3, "012"}, {0, ""}, {5, "01234"}, {7, "0123456012"}};
  for (const auto& [count, expected] : boards) {
    ShowWins(count);
    ScrollerEX& list = *Panel<RankUnitHonor>(0).UnitEX;
    QString rows;
    for (int i = 0; i < list.GetNumberOfCells(); ++i)
      rows += list.RecordAt<RankUnitData>(i).Payout.ToString();
    EXPECT_EQ(rows, expected);
    EXPECT_EQ(list.Loop, count >= 6);
  }
  // Nothing touches the list here, so a column starting with win 1 instead of win 0 means it has
  // rolled by itself. This needs the seven wins of the last case.
  EXPECT_TRUE(WaitUntil(
      [] { return Column(*Panel<RankUnitHonor>(0).UnitEX, "RewardAmount").startsWith("₹ 1 ₹ 2"); }));
}

TEST_F(LobbyRankTest, AWinLeadsToItsGameUnlessThatIsClosed) {
  Approach();
  // Set on the first win, which ShowWins keeps when it resizes to one, so the flag holds for both
  // taps.
  RankData::Instance().rankUnitWeeklyEliteData->front().SupportTrial = false;
  const auto tapFirst = [&] { Screen.Finger.Tap(Panel<RankUnitHonor>(0).UnitEX->mapToScene({100, 30})); };
  ShowWins(1, "MAINTAIN");
  tapFirst();
  // Waits the full 300 for a dialog that must not come.
  EXPECT_FALSE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 300));
  ShowWins(1);
  tapFirst();
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
}

TEST_F(LobbyRankTest, TheVipRankingIsSortedAndCanBeAskedAgain) {
  Refuse(kVipRank);
  Approach();
  Choose(1);
  Save("lobby/ranks-failed");
  Sandbox.ClearFaults();
  Answer(kVipRank, R"({"vipRankingVoList": [{"rank": 51, "rankChange": -2}, {"rank": 1, "rankChange": 3},
                      {"rank": 50}], "selfRankingVo": {"rank": 7, "nickName": "me", "isRanked": true}})");
  Tap("RankRetryButton");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("OwnVIPRank"); }));
  RankUnitVIPRank& panel = Panel<RankUnitVIPRank>(1);
  // The ranks arrive as 51, 1, 50. Sorting puts 51 last, where it reads "50+".
  EXPECT_EQ(Column(*panel.RankEX, [](const SceneObject* row) { return row->property("place").toString(); }),
            "1 50 50+");
  // The middle row has no rankChange and shows a dash; the fall of -2 appears without its sign.
  EXPECT_EQ(Column(*panel.RankEX, "ChangeNumberText"), "3 - 2");
  EXPECT_EQ(panel.RankUnitVIPRankUnitSelf->PlayerNameText->Text(), "me");
  EXPECT_FALSE(panel.GoToRechargeArea->isVisible());

  ServiceCaches::Clear();
  Answer(kVipRank, "null");
  Await(Strip().Refresh());
  EXPECT_EQ(panel.RankEX->GetNumberOfCells(), 0) << "nobody is ranked";
}

TEST_F(LobbyRankTest, TheRaceEndsWithTheSitesDayAndSortsPlacesAsNumbers) {
  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  Answer(ApiPaths::GetJackpotTodayRank,
         QString(R"({"period": "%1", "prizeAmount": 1500.5, "selfRank": {"rank": "40", "nickname": "me"},
                     "playerRank": [{"rank": "10", "nickname": "ten"}, {"rank": "9", "nickname": "nine"},
                                    {"rank": "1"}]})")
             .arg(PatternExtensions::ToCustomString(now, "yyyy-MM-dd")));
  Approach();
  Choose(2);
  RankUnitMatchSchedule& panel = Panel<RankUnitMatchSchedule>(2);
  // The player's own row leads despite place 40, and the nameless first place shows a dash.
  EXPECT_EQ(Column(*panel.RankEX, "IDText"), "me - nine ten");
  EXPECT_EQ(panel.TotalText->Text(), "Prizes: ₹ 1,500.5");
  EXPECT_EQ(TextsIn(panel.Object(), "RewardAmount"), QStringList());
  // Time left until the site's next midnight: at 22:30 that is 5400 seconds. The tolerance of 60
  // covers the time spent since now was read.
  const auto left = std::chrono::floor<std::chrono::days>(now) + std::chrono::days(1) - now;
  EXPECT_NEAR(panel.CountdownText->SecondsLeft(), left.count() / 1000.0, 60);

  Answer(ApiPaths::GetJackpotTodayRank,
         R"({"rankingConfigSwitch": true, "playerRank": [{"rank": "1", "prizeRankAmount": 1999}]})");
  Await(Strip().Refresh());
  // 1999 is cut to 1.99K, because rounding would promise 2K.
  EXPECT_EQ(TextsIn(panel.Object(), "RewardAmount"), QStringList{"₹ 1.99K"}) << "no more than is paid";
}

}  // namespace
