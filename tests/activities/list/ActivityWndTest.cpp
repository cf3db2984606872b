/*
 * Checks the list of activities, from the order of its cards to the pages they open and the claims
 * they announce. Two plain tests cover the sorting and the packet countdown without a screen, and
 * the rest taps through the real windows. The list builds cells only near the visible part, so the
 * helpers first scroll to a card, draw a frame and then look at it or tap it. Cards are found by
 * activity id, because their places change with the red dots. Tests that visit many pages close
 * and reopen the list between the visits.
 */
#include <ranges>

#include "activities/OfferFixture.h"
#include "activities/list/ActivityCards.h"
#include "activities/rewards/DueRewards.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "kit/activity/HorizontalActivityMenu.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityClaims.h"
#include "services/rewards/ActivityCall.h"
#include "ui/lists/ScrollerEX.h"

using namespace std::chrono_literals;

TEST(ActivityCardsTest, DottedOnesComeFirstAndTheAgentCentresHaveNone) {
  using enum ActivityType;
  std::vector<ActivityListData> activities;
  // Recommend, Commission and Recommend_Coin belong to the agent centres and drop out. Wheel and
  // Rookie have a dot and move to the front, the later one first. VIP, Custom and Sign keep their
  // order behind them.
  for (const ActivityType type : {VIP, Wheel, Recommend, Custom, Rookie, Commission, Sign, Recommend_Coin})
    activities.push_back({.Type = type});
  std::vector<ActivityType> order;
  for (const auto& card : ActivityCards::Arrange(activities, [](const ActivityListData& each) {
         return each.Type == Wheel || each.Type == Rookie;
       }))
    order.push_back(card.Type);
  EXPECT_EQ(order, (std::vector{Rookie, Wheel, VIP, Custom, Sign}));
}

TEST(ActivityCardsTest, OnlyAnOpenTimeForGrabbingCountsDown) {
  const SiteTime day = std::chrono::local_days(2030y / 3 / 4);
  // The time runs from 20:30 up to but not including 22:00. One minute before the start gives
  // nothing, the start itself gives the end at 22:00, and at 22:00 it is over. Without a start
  // time there is no countdown at all.
  const PacketGrabTrigger evening{.EndTime = {22}, .StartTime = {20, 30}};
  EXPECT_EQ(ActivityCards::GrabEnd(evening, day + 20h + 29min), std::nullopt);
  EXPECT_EQ(ActivityCards::GrabEnd(evening, day + 20h + 30min), day + 22h);
  EXPECT_EQ(ActivityCards::GrabEnd(evening, day + 22h), std::nullopt);
  EXPECT_EQ(ActivityCards::GrabEnd({.EndTime = {22}}, day + 21h), std::nullopt);
}

struct ActivityWndTest : OfferFixture {
  static constexpr const char* kListPath = "/activity-api/activity/list";
  // The names of the buttons by which the activities' pages pay.
  static constexpr const char* kClaims[] = {"ReceiveBtn", "ClaimDueButton", "ClaimButton",
                                            "ThisWeekEligibleReciveBtn"};

  void Open() {
    Lobby().OpenActivityWnd();
    ASSERT_TRUE(Reaches("ActivityWnd"));
  }
  // The cached list is dropped along with the change, otherwise the next request for the list
  // could still be answered with the old state.
  void Switch(const char* id, bool on) const {
    Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", id}, {"on", on}}));
    ServiceCaches::Drop({ActivityService::ActivityListCacheKey});
  }
  // Looked up on every call, because a reopened window brings a new list. The window must be
  // showing its cards.
  ScrollerEX& Cards() { return *Screen.Find<ScrollerEX>("Cards"); }
  // Taps a tab of the strip of activities. On a rebate's page the strip is the last row of a list.
  void TapTab(const QString& id) {
    if (auto* const rebates = Screen.Find<ScrollerEX>("Rebates")) {
      // The strip exists only once its row has been built, so the jump to the last row is repeated
      // with a fresh frame each time until the strip is found.
      ASSERT_TRUE(WaitUntil([&] {
        rebates->JumpTo(rebates->GetNumberOfCells() - 1, {.ScrollerOffset = 1, .CellOffset = 1});
        Screen.Window.grabWindow();
        return Screen.Find("ActivityMenu") != nullptr;
      }));
    }
    ASSERT_TRUE(Screen.Find("ActivityMenu"));
    ScrollTo("ActivityMenu");
    // Works on a copy, so the store keeps its full list. The strip leaves out the activities of
    // the agent centre, and the index counts right only when they are taken out here too.
    auto tabs = ActivityData::Instance().LobbyActivityList();
    std::erase_if(tabs, [](const auto& each) { return BelongsToAgentCentre(each.Type); });
    const int index = std::ranges::find(tabs, id, &ActivityListData::ActivityId) - tabs.begin();
    TapRow(*Screen.Find("ActivityMenu")->findChild<ScrollerEX*>(), index);
  }
  QString IdAt(int index) { return Cards().RecordAt<ActivityListData>(index).ActivityId; }
  // Walks up from the first card and has no end of its own, so the id must be on the list.
  int IndexOf(const QString& id) {
    int index = 0;
    while (IdAt(index) != id) ++index;
    return index;
  }
  void JumpTo(const QString& id) { Cards().JumpTo(IndexOf(id), {.ScrollerOffset = 0.5, .CellOffset = 0.5}); }
  void TapCard(const QString& id) { TapRow(Cards(), IndexOf(id)); }
  // Moves the list as a side effect. The cell has to be in view and drawn before its property can
  // be read.
  bool SaysClaim(const QString& id) {
    JumpTo(id);
    Screen.Window.grabWindow();
    return Cards().GetCellViewAtDataIndex(IndexOf(id))->Object()->property("claimable").toBool();
  }
  // Puts the row in the middle of the view, so the tap doesn't land on a cell that is cut off at
  // an edge.
  void TapRow(ScrollerEX& list, int index) {
    list.JumpTo(index, {.ScrollerOffset = 0.5, .CellOffset = 0.5});
    Screen.Window.grabWindow();
    Screen.Finger.Tap(list.GetCellViewAtDataIndex(index)->Object());
  }
};

TEST_F(ActivityWndTest, RedDotsFollowTheStoreAndThePlaceStays) {
  LogInAsNewPlayer();
  Open();
  JumpTo("packet-rain");
  EXPECT_TRUE(Shows("Ends in "));
  SaveAtRest("list-countdown");
  const QPointF place = Cards().Offset();

  // Updating the store and telling its listeners are two steps, and the list sorts itself anew on
  // the second. The dotted card goes to the top while the scroll position must not jump.
  const auto dots = Ref<ReddotInfoData>::Make();
  dots->DetailDatas.push_back({.ActivityType = ActivityType::AppDownload});
  ActivityData::Instance().UpdateReddotData(dots);
  ActivityData::Instance().ReddotDataChange.Raise();
  EXPECT_EQ(IdAt(0), "app-download");
  EXPECT_EQ(Cards().Offset(), place);
  // The dotted card now sits above the visible part, so its dot can be counted only after going
  // back to the top.
  Cards().JumpTo(0, {});
  EXPECT_EQ(All("TipObj").size(), 1);
  SaveAtRest("list");
}

TEST_F(ActivityWndTest, ACardOpensItsWindowAlsoWhenTheStoreHasNoList) {
  LogIn();
  Open();
  // The store is emptied after the list was drawn. The card must open its page from its own
  // record.
  ActivityData::Instance().CloseActivityData();
  TapCard("day-first-deposit");
  ASSERT_TRUE(Reaches("DayFirstRechargeWnd"));
  Tap("BackButton");
  EXPECT_TRUE(Reaches("ActivityWnd"));
}

TEST_F(ActivityWndTest, EveryListedActivityOpensFromItsCardAndFromTheStrip) {
  const std::map<QString, QString> windows{{"app-download", "AppDownloadActivityWnd"},
                                           {"cashback", "FirstRechargeCashbackWnd"},
                                           {"comeback", "DailyLossCompensationWnd"},
                                           {"daily-loss", "ProfitLossWnd"},
                                           {"day-first-deposit", "DayFirstRechargeWnd"},
                                           {"deposit-packets", "PacketGivenWnd"},
                                           {"deposit-rebate", "PerRebateWnd"},
                                           {"live-rebate", "RebackWaterWnd"},
                                           {"packet-rain", "PacketGrabWnd"},
                                           {"rookie", "RookieWnd"},
                                           {"seven-days", "SevenDayBonusWnd"},
                                           {"share-your-win", "CustomActivityWnd"},
                                           {"slots-rebate", "RebackWaterWnd"},
                                           {"sports-rebate", "RebackWaterWnd"},
                                           {"three-deposits", "ThreeRechargeBonusWnd"},
                                           {"vip", "VIPClubWnd"},
                                           {"vip-wheel", "RouletteWnd"},
                                           {"weekly-loss", "WeekLossCompensationWnd"},
                                           {"withdrawal-rebate", "PerRebateWnd"}};
  LogInAsNewPlayer();
  Open();
  QStringList ids;
  // Takes down all ids before the first tap, since the list is closed and rebuilt during the
  // visits.
  for (int index = 0; index < Cards().GetNumberOfCells(); ++index) ids << IdAt(index);
  // These two belong to the referrals. They open a tab and a popup in place of a window.
  ASSERT_TRUE(ids.removeOne("agent-centre") && ids.removeOne("recommend-wheel"));
  // Equal sizes make sure that a newly listed activity fails here until its window is added to the
  // map.
  ASSERT_EQ(ids.size(), std::ssize(windows));
  // The window's name alone proves little, as three rebates share RebackWaterWnd and two share
  // PerRebateWnd. The id opened last tells them apart.
  const auto arrivesAt = [&](const QString& id) {
    return WaitUntil([&] { return Lobby().LastOpenActivityId == id; }) && Reaches(windows.at(id));
  };

  for (const QString& id : ids) {
    TapCard(id);
    ASSERT_TRUE(arrivesAt(id)) << qPrintable(id);
    EXPECT_FALSE(Screen.Find("ReloadButton")) << qPrintable(id);
    Tap("BackButton");
    ASSERT_TRUE(Reaches("ActivityWnd")) << qPrintable(id);
    // The list is opened anew, because the old one would take another tap only after a pause.
    Lobby().CloseActivityWnd();
    Open();
  }

  // The strip in each window leads to the next activity, even if both windows are of the same class.
  TapCard(ids.back());
  ASSERT_TRUE(Reaches(windows.at(ids.back())));
  for (const QString& id : ids) {
    // An ASSERT inside TapTab leaves just that helper. The wrapper carries its failure over and
    // stops the test here.
    ASSERT_NO_FATAL_FAILURE(TapTab(id)) << qPrintable(id);
    ASSERT_TRUE(arrivesAt(id)) << qPrintable(id);
  }
  // Tapping an activity that has ended meanwhile shows a message, and the page stays open.
  Switch("vip", false);
  // The tab is still there, because the change dropped the cache but not the list that the store
  // holds.
  TapTab("vip");
  EXPECT_TRUE(Shows("This offer has ended"));
  EXPECT_TRUE(Reaches(windows.at(ids.back())));
  // One step back reaches the list, however many pages were opened from strip to strip.
  Tap("BackButton");
  EXPECT_TRUE(Reaches("ActivityWnd"));
}

TEST_F(ActivityWndTest, ACardSaysClaimOnlyWhereItsPageHasSomethingToClaim) {
  LogIn();
  Deposit(2000);
  Open();
  // The claims may arrive after the cards. Waiting for the one that the deposit has earned keeps
  // the collection below from starting too early.
  ASSERT_TRUE(WaitUntil([&] { return SaysClaim("day-first-deposit"); }));
  QStringList claimable;
  // Collects the cards that announce a claim. The checks below name some that must be among them
  // and some that must not, and leave the others open.
  for (int index = 0; index < Cards().GetNumberOfCells(); ++index)
    if (SaysClaim(IdAt(index))) claimable << IdAt(index);
  for (const char* each : {"cashback", "comeback", "daily-loss", "slots-rebate", "vip"})
    EXPECT_TRUE(claimable.contains(each)) << each;
  for (const char* each : {"deposit-rebate", "seven-days", "three-deposits", "vip-wheel"})
    EXPECT_FALSE(claimable.contains(each)) << each;
  JumpTo("day-first-deposit");
  SaveAtRest("list-claims");

  for (const QString& id : claimable) {
    TapCard(id);
    ASSERT_TRUE(WaitUntil([&] { return !Lobby().IsCurrentWnd("ActivityWnd"); })) << qPrintable(id);
    // The pages name their claim buttons differently, so one of the known names is enough. This is
    // the other half of the promise: each card that says claim must lead to a button.
    EXPECT_TRUE(WaitUntil([&] {
      return std::ranges::any_of(kClaims, [&](const char* name) { return Screen.Find(name) != nullptr; });
    })) << qPrintable(id);
    if (id == "day-first-deposit") SaveAtRest("day-first-due");
    Tap("BackButton");
    ASSERT_TRUE(Reaches("ActivityWnd")) << qPrintable(id);
    Lobby().CloseActivityWnd();
    Open();
  }
}

// A reward that was claimed on another device is still offered here until the server refuses the claim.
TEST_F(ActivityWndTest, ARefusedClaimLeavesNoLiveOffer) {
  LogIn();
  Deposit(2000);
  // Loads the rewards before the list opens, so that the cards announce them and DueRewards can
  // name them further down.
  Await(ActivityData::Instance().RefreshRewards());
  for (const QString id : {"daily-loss", "comeback", "slots-rebate", "day-first-deposit"}) {
    Open();
    ASSERT_TRUE(SaysClaim(id)) << qPrintable(id);
    // A copy, because the list can't be asked for the record any more once its page has taken
    // over.
    const ActivityListData activity = Cards().RecordAt<ActivityListData>(IndexOf(id));
    TapCard(id);
    // Gives the name of the first claim button on the screen, or an empty text when there is none.
    // The same function thus serves to find the button, to tap it and to see it go.
    const auto offer = [&] {
      const auto* const found =
          std::ranges::find_if(kClaims, [&](const char* name) { return Screen.Find(name) != nullptr; });
      return found == std::end(kClaims) ? QString() : QString(*found);
    };
    ASSERT_TRUE(WaitUntil([&] { return !offer().isEmpty(); })) << qPrintable(id);
    // Claims everything due for this activity through the service while its page is open, so the
    // button on the page is out of date when it is tapped.
    for (const UnclaimedReward& reward : DueRewards::Of(activity.Type, activity.ActivityName))
      ASSERT_TRUE(Await(ActivityService::ReceiveBonus(reward.Message.recordId))->IsSuccess());

    Tap(offer());
    EXPECT_TRUE(WaitUntil([&] { return offer().isEmpty(); })) << qPrintable(id + " offers " + offer());
    EXPECT_FALSE(Dialogs().CheckOpenDialogWnd("PopupActivityBonus"));
    Tap("BackButton");
    ASSERT_TRUE(Reaches("ActivityWnd"));
    // The refusal must reach the list too. Its card has to stop saying claim, or it would lead to
    // a page with nothing to offer.
    EXPECT_TRUE(WaitUntil([&] { return !SaysClaim(id); })) << qPrintable(id);
    Lobby().CloseActivityWnd();
  }
}

TEST_F(ActivityWndTest, AVisitorLogsInFirstWhereTheKindNeedsIt) {
  Open();
  TapCard("weekly-loss");
  EXPECT_TRUE(Opens("PopLoginAndRegister"));
  EXPECT_TRUE(Lobby().IsCurrentWnd("ActivityWnd"));
}

TEST_F(ActivityWndTest, WhoLogsInThereSeesWhatIsForPlayersOnly) {
  Switch("vip", false);
  Open();
  const auto offersIt = [this] {
    return std::ranges::any_of(std::views::iota(0, Cards().GetNumberOfCells()),
                               [this](int index) { return IdAt(index) == "vip"; });
  };
  EXPECT_FALSE(offersIt());
  // The activity is back before the log-in, but the open list doesn't have it yet. Logging in must
  // make the list load again.
  Switch("vip", true);
  LogIn();
  EXPECT_TRUE(WaitUntil(offersIt));
}

TEST_F(ActivityWndTest, OpensAListedActivityAtOnceAndPutsTheTreasureHuntFirst) {
  SiteSettingData::Instance().IsOpenTreasureHunt = true;
  // The id isn't on the list, so nothing opens by itself and the list stays. With the listed id
  // further down, the same call goes straight on to the cashback window.
  Lobby().OpenActivityWnd({}, ActivityType::FirstRechargeCashback, "gone");
  ASSERT_TRUE(Reaches("ActivityWnd"));
  EXPECT_EQ(IdAt(0), "TreasureHunt");
  SaveAtRest("list-treasure");
  EXPECT_TRUE(Lobby().IsCurrentWnd("ActivityWnd"));

  Lobby().CloseActivityWnd();
  Lobby().OpenActivityWnd({}, ActivityType::FirstRechargeCashback, "cashback");
  EXPECT_TRUE(Reaches("FirstRechargeCashbackWnd"));
}

TEST_F(ActivityWndTest, SaysWhenItFailedAndWhenThereIsNothing) {
  Answer(kListPath, R"({"code":"500","message":"Not now"})");
  Open();
  EXPECT_TRUE(Shows("Not now"));
  Sandbox.ClearFaults();
  // An empty list is a proper answer, unlike the failure before it, and must show the empty state
  // instead of an error.
  Sandbox.AddFault(JsonValue::Object({{"path", kListPath}, {"body", R"({"code":"200","data":[]})"}}));
  Tap("ReloadButton");
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("NoDataObj") != nullptr; }));
}

// The strip of activities covers the screen before it opens a page. A visitor gets a popup in place of the
// page, and the cover must still go.
TEST_F(ActivityWndTest, TheRoutersCoverEndsAlsoWhereNoWindowTakesItOver) {
  // Puts up by hand the cover that a tap on the strip would bring, because the page is opened here
  // without the strip.
  UILoading::Current()->ShowBlackMode();
  Lobby().OpenActivityPage(ActivityType::Custom, SiteSettingData::Instance().CustomUniversalAgentActivityId);
  ASSERT_TRUE(Opens("PopNotLogInAgentActivity"));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}
