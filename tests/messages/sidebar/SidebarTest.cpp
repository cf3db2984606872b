/*
 * Follows the side menu from its first opening to its return after a page was visited, and checks
 * what visitors and players find in it. The tests wait for the slide to come to rest before they
 * tap, since its entries move along with it. Whether the menu comes back on the home page depends
 * on how the player left it. One more test checks the choice of promotions without any window.
 */
#include "core/api/ApiPaths.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "messages/sidebar/UIExpandUnitPromotions.h"
#include "services/ServiceCaches.h"
#include "shell/bars/Sidebar.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/menus/UISidebar.h"

namespace {

struct SideMenu : PlayFixture {
  bool Rests(double openness) {
    return WaitUntil([&] {
      const auto* const slide = Screen.Window.contentItem()->findChild<UISidebar*>("Sidebar");
      // The menu isn't created until it is first opened, so there may be nothing to find yet. 1 is
      // fully open and 0 fully closed, and values between them mean that it is still sliding.
      return slide && slide->Openness() == openness;
    });
  }
  void Open() {
    Tap("SidebarButton");
    ASSERT_TRUE(Rests(1));
    // The slide can be at rest before the categories have arrived from the server.
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("SidebarCategory:SLOTS"); }));
  }
};

TEST_F(SideMenu, IsLoadedOnlyWhenOpenedWhileTheTopBarsPointIsTrueBefore) {
  EXPECT_FALSE(Screen.Find("PointObject"));
  LogIn();
  ASSERT_TRUE(WaitUntil([] { return NewsCenterData::Instance().TotalUnreadNum() == 8; }));
  EXPECT_TRUE(Screen.Find("PointObject"));
  // The unread count is already there for the top bar, but the menu itself has not been built.
  EXPECT_FALSE(Screen.Find("Sidebar"));
  Open();
  EXPECT_EQ(Screen.Find("NewsTipNum")->property("count"), "8");
  EXPECT_TRUE(Screen.Find("SidebarCategory:COLLECTION"));
  EXPECT_FALSE(Screen.Find("SidebarCategory:trialplay"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("BottomArea"); }));
  Save("messages/sidebar");
}

TEST_F(SideMenu, EveryEntryOpensItsPageAndTheMenuIsBackAtHomeUntilItIsClosed) {
  Resize({390, 1400});
  LogIn();
  Open();
  const std::pair<const char*, const char*> kWays[] = {{"SidebarJackpotButton", "JackpotWnd"},
                                                       {"SidebarNewsButton", "NewsCenterWnd"},
                                                       {"SidebarCategory:SLOTS", "LobbyGameWnd"},
                                                       {"SidebarCategory:COLLECTION", "LobbyGameWnd"},
                                                       {"SidebarMoreButton", "ActivityWnd"}};
  for (const auto& [entry, window] : kWays) {
    Tap(entry);
    ASSERT_TRUE(Reaches(window)) << entry;
    ASSERT_TRUE(Rests(0)) << entry;
    // Leaving the page this way leads home, where the menu must open again without a tap.
    Lobby().ClearWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    ASSERT_TRUE(Rests(1)) << entry;
  }
  Tap("SidebarCloseButton");
  ASSERT_TRUE(Rests(0));
  // The menu was closed by hand just before, so this page wasn't reached from it and the way back
  // must leave it closed.
  Lobby().OpenNewsCenterWnd();
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  Lobby().CloseNewsCenterWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(Screen.Find<UISidebar>("Sidebar")->IsOpen());

  Open();
  // The same choice that the menu makes, here without an agent's activity, tells which entry to
  // look for.
  const auto promotions = UIExpandUnitPromotions::Pick(ActivityData::Instance().LobbyActivityList(), {});
  Tap("SidebarPromotion:" + promotions.at(0).ActivityId);
  ASSERT_TRUE(WaitUntil([] { return !Lobby().IsCurrentWnd("LobbyHomeWnd"); }));
  EXPECT_EQ(Lobby().LastOpenActivityId, promotions.at(0).ActivityId);
  Lobby().ClearWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  ASSERT_TRUE(Rests(1));
  Tap("SidebarActivityButton");
  EXPECT_TRUE(Opens(DialogManager::PopupEventAndRewardTipsAssetsName));

  // The menu opens again only after a page that was reached from it, and the popup was none.
  Dialogs().ClearAllPopupDialog();
  Lobby().OpenPersonalWnd();
  ASSERT_TRUE(Reaches("PersonalWnd"));
  Lobby().ClosePersonalWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_FALSE(Screen.Find<UISidebar>("Sidebar")->IsOpen());
}

// A visitor sees the reverse of a player: trial games in place of the collection, and no counts
// beside the entries. After the login the menu has to swap the two without a restart.
TEST_F(SideMenu, AVisitorHasTrialGamesAndIsAskedToLogInForNews) {
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  Open();
  EXPECT_TRUE(Screen.Find("SidebarCategory:trialplay"));
  for (const char* absent : {"SidebarCategory:COLLECTION", "NewsTipNum", "JackpotTipS", "ActivityTipS"})
    EXPECT_FALSE(Screen.Find(absent)) << absent;
  Save("messages/sidebar-visitor");
  Tap("SidebarNewsButton");
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  LogIn();
  // The login leads the player on to the news. The menu is open when he comes back to the home page.
  ASSERT_TRUE(Reaches("NewsCenterWnd"));
  Lobby().ClearWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("SidebarCategory:COLLECTION"); }));
  EXPECT_FALSE(Screen.Find("SidebarCategory:trialplay"));
}

TEST_F(SideMenu, AsksAgainForCategoriesThatFailedEvenIfItWasOpenedAnewBeforeTheyDid) {
  const QString path = ApiPaths::GetCategoryNavigation;
  const auto opens = [&] {
    Sidebar::Open();
    return Rests(1);
  };
  // The first opening must really ask the server, and not find categories that an earlier step has
  // stored.
  ServiceCaches::Clear();
  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"1","success":false})"}}));
  ASSERT_TRUE(opens());
  // The end of the spinner shows that the request has failed. Without this wait the missing
  // category would prove nothing.
  ASSERT_TRUE(WaitUntil([&] { return !Screen.Find("CategoriesSpinner"); }));
  EXPECT_FALSE(Screen.Find("SidebarCategory:SLOTS"));

  Sandbox.ClearFaults();
  Sandbox.AddFault(
      JsonValue::Object({{"path", path}, {"body", R"({"code":"1","success":false})"}, {"delay", 1000}}));
  // Counted before the menu opens, so that the wait below ends with the new request. The failure
  // may be lifted only when that request has reached the sandbox, or it would succeed and there
  // would be nothing to ask for again.
  const int asked = Sandbox.RequestCount(path);
  ASSERT_TRUE(opens());
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(path) > asked; }));
  Sandbox.ClearFaults();
  // Opened anew while the failing answer is still on its way. When it comes, the menu must ask
  // once more.
  ASSERT_TRUE(opens());
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("SidebarCategory:SLOTS"); }));
}

// Of the activities 0 to 8, number 1 is a commission and is left out, so the first six are 0, 2,
// 3, 4, 5 and 6. Agent activity 4 moves to the front and gives 402356. Number 8 isn't among the
// six and number 1 isn't allowed, so neither changes the order.
TEST(SidebarPromotions, AreTheFirstSixWithoutReferralsAndTheAgentsLeads) {
  std::vector<ActivityListData> activities(9);
  for (int i = 0; i < 9; ++i) {
    activities[i].ActivityId = QString::number(i);
    activities[i].Type = i == 1 ? ActivityType::Commission : ActivityType::Custom;
  }
  for (const auto& [agent, expected] : {std::pair("4", "402356"), {"8", "023456"}, {"1", "023456"}}) {
    QString ids;
    for (const auto& picked : UIExpandUnitPromotions::Pick(activities, agent)) ids += picked.ActivityId;
    EXPECT_EQ(ids, expected);
  }
}

}  // namespace
