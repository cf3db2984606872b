/*
 * Plays through the VIP club page against a sandbox server, from the first load to claims, reward
 * tables and logout. Typically a test logs in, lets the player deposit and bet, opens the page,
 * then steers it by replacing replies on single paths and raising the event that makes it load
 * again. Loading is asynchronous, so changes are awaited before the screen is read, and request
 * counts show what the page asked for. Faults are cleared before a step that needs the server's
 * own reply.
 */
#include "VIPClubFixture.h"
#include "data/PlayerInformation.h"
#include "support/watch/RequestWatch.h"
#include "ui/pictures/PictureSlot.h"

namespace {

const QString kStandingPath = "/activity-api/vip/activity/vip/player2";
const QString kClubDetailPath = "/activity-api/activity/detail";
const QString kChestPath = "/activity-api/vip/receive";
const QString kGiftPath = "/activity-api/vip/special/receive";

struct VIPClubTest : VIPClubFixture {
  void Open() {
    Lobby().OpenVIPClubWnd("vip");
    ASSERT_TRUE(Reaches("VIPClubWnd"));
  }
  // Opens the club as a new member of VIP1, for whom three chests and two gifts wait.
  void OpenAsFreshMember() {
    LogInAsNewPlayer();
    Play(1500, 1000, 1000);
    Open();
  }
  // Replaces the body of the standing reply and raises the callback upon which the page loads it
  // again; a later call wins over an earlier one. It doesn't wait for the page, so the caller has
  // to.
  void Stand(const QString& members) {
    Sandbox.AddFault(Fault(kStandingPath, {"body", R"({"code":"200","data":{)" + members + "}}"}));
    PlayerInformation::Instance().PlayerInfoDataCallBack.Raise();
  }
  int Chests() const { return Screen.Find("TreasureChests")->property("count").toInt(); }
  int Card() const { return Screen.Find("GradeStrip")->property("index").toInt(); }
  QString Weekly() const { return Screen.Find("WeekDepositBonus")->property("status").toString(); }
};

}  // namespace

TEST_F(VIPClubTest, ShowsTheStandingAndWalksThroughTheLevels) {
  LogIn();
  Open();
  EXPECT_EQ(Says("LevelText"), "VIP4");
  EXPECT_EQ(Says("LevelNameText"), "Silver");
  EXPECT_EQ(Chests(), 3);
  EXPECT_EQ(Card(), 1);
  Save("vip/club");

  ScrollTo("GradeStrip");
  Save("vip/club-levels");
  // Dragging 160 pixels to the right turns back one card, from 1 to 0, where the left button
  // disappears.
  const QPointF start = Screen.Find("GradeScrollerEX")->mapToScene({80, 150});
  Screen.Finger.Press(start);
  for (const int way : {20, 160}) Screen.Finger.Move(start + QPointF(way, 0));
  Screen.Finger.Release(start + QPointF(160, 0));
  EXPECT_EQ(Card(), 0);
  EXPECT_FALSE(Screen.Find("GradeLeftBtn"));
  for (int step = 0; step < 4; ++step) Tap("GradeRightBtn");
  EXPECT_FALSE(Screen.Find("GradeRightBtn"));
  ASSERT_TRUE(Shows("VIP11~12"));

  Stand(R"("vipGrade":"VIP5","medalId":"vip_medal_2")");
  ASSERT_TRUE(WaitUntil([&] { return Says("LevelText") == "VIP5"; }));
  // The player has turned to card 4 himself, so a new standing of VIP5 changes the level text but
  // doesn't pull the strip back to his own card.
  EXPECT_EQ(Card(), 4);

  ScrollTo("DetailRulesBtn");
  Tap("DetailRulesBtn");
  EXPECT_TRUE(Shows("up to VIP12"));
  EXPECT_TRUE(Shows("₹ 106,000"));
  Save("vip/club-rules");
}

TEST_F(VIPClubTest, TheHeadFollowsTheStanding) {
  OpenAsFreshMember();
  EXPECT_EQ(Says("DepositProportionText"), "1,500/1,000");
  // The 1,500 deposited already cover the 1,000 asked for, so only bets are missing: 1,000 are
  // staked and 4,000 left.
  EXPECT_EQ(Says("RemindText"), "Left until VIP2: ₹ 4,000 in valid bets.");

  Stand(R"("vipGrade":"VIP12","medalId":"vip_medal_5","needRecharge":5,"rank":7,"rankChange":-3)");
  ASSERT_TRUE(Appears("DownRankChange"));
  EXPECT_EQ(Says("CurrentRank") + ' ' + Says("RankingChange"), "7 3");
  // Here nobody has touched the strip, so it follows the standing to the last card.
  EXPECT_EQ(Card(), 4);
  // VIP12 is the highest level, so the reminder and the bar towards a next one go, even though the
  // reply still carries a needRecharge.
  for (const char* hidden :
       {"RemindText", "BetBarImage", "GoToRechargeText", "TreasureChests", "SetSpacialBonusObj"})
    EXPECT_FALSE(Screen.Find(hidden)) << hidden;

  Stand(R"("vipGrade":"VIP0","medalId":"vip_medal_1")");
  ASSERT_TRUE(Appears("GoToRechargeText"));
  EXPECT_FALSE(Screen.Find("CurrentRank"));
  Tap("GoToRechargeBtn");
  EXPECT_TRUE(Reaches("DepositWnd"));
}

TEST_F(VIPClubTest, AChestPaysOnceAndComesBackWhenItWasNotPaid) {
  OpenAsFreshMember();
  ScrollTo("TreasureChests");
  // The code reports success but receiveStatus is false, which counts as not paid: the chest has
  // to come back.
  Sandbox.AddFault(Fault(kChestPath, {"body", R"({"code":"200","data":{"receiveStatus":false}})"}));
  TapSlowly("ReceiveBtn");
  ASSERT_TRUE(Shows("couldn't be claimed"));
  ASSERT_TRUE(WaitUntil([&] { return Chests() == 3 && Says("RewardText") == "₹ 10"; }));

  // The server still lists the chest that it has paid.
  Sandbox.ClearFaults();
  const JsonValue claim = Json::Read<JsonValue>(Sandbox.LastRequest(kChestPath)["body"].ToText());
  // The last part of a record id from the refused claim is reused, so that the ids built below are
  // ones the server pays.
  const QString run = claim["recordIds"].Items().front().ToText().section('-', -1);
  const QString chest = R"({"recordIds":["VIP1-%1-)" + run +
                        R"("],"playerId":"1","bonusType":"%1","amount":%2,"receiveStatus":"00"})";
  Stand(R"("vipGrade":"VIP2","medalId":"vip_medal_1","vipBox":[{"vipRang":"VIP0~2","combineMyBoxResults":[)" +
        chest.arg("wallet_withdrawable", "2") + ',' + chest.arg("jackpot", "20") + "]}]");
  ASSERT_TRUE(WaitUntil([&] { return Chests() == 2; }));
  ScrollTo("TreasureChests");
  const Decimal before = Balance();
  const int loads = Sandbox.RequestCount(kStandingPath);
  const QQuickItem* const button = Screen.Find("ReceiveBtn");
  // The double tap must send a single claim; the two requests counted at the end are the refused
  // one and this one.
  Screen.Finger.DoubleTap(button->mapToScene(button->boundingRect().center()));
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  // Waits for two more loads of the standing, so that the paid chest has had its chance to come
  // back with a reply that still lists it.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kStandingPath) >= loads + 2; }));
  Tap("ConfirmBtn");
  ASSERT_TRUE(Closes("PopupActivityBonus"));
  Save("vip/club-last-chest");
  // The wallet chest of 2 stays hidden though the reply lists it, which leaves the 20 of the
  // jackpot chest.
  EXPECT_EQ(Says("RewardText") + ' ' + Says("VIPBoXTip"), "20 Aurum Coins");
  EXPECT_EQ(Balance(), before + 2);
  EXPECT_EQ(Sandbox.RequestCount(kChestPath), 2);
}

TEST_F(VIPClubTest, AGiftIsMarkedOnlyWhenItWasPaid) {
  OpenAsFreshMember();
  ScrollTo("SetSpacialBonusObj");
  EXPECT_EQ(Says("ProportionText"), "1,500/50");
  Save("vip/club-gifts");
  Sandbox.AddFault(Fault(kGiftPath, {"body", R"({"code":"200","data":{"receiveStatus":false}})"}));
  Tap("DepositBonusBtn");
  const auto monthly = [&] { return Screen.Find("MonthDepositBonus")->property("status").toString(); };
  ASSERT_TRUE(Shows("couldn't be claimed"));
  EXPECT_EQ(monthly(), "due");

  Sandbox.ClearFaults();
  Tap("DepositBonusBtn");
  ASSERT_TRUE(WaitUntil([&] { return monthly() == "received" && Dialogs().DialogBoxCount() == 1; }));
  EXPECT_EQ(Weekly(), "due");
  Dialogs().ClearAllPopupDialog();
  Tap("DepositBonusBtn");
  EXPECT_TRUE(Shows("Come back next month"));
  // The tap on a gift already received only shows a message; the two requests are the refused
  // claim and the paid one.
  EXPECT_EQ(Sandbox.RequestCount(kGiftPath), 2);
}

TEST_F(VIPClubTest, AGiftIsThatOfTheOwnMedalWhereTheServerTellsAll) {
  OpenAsFreshMember();
  const QString gift =
      R"({"medalId":"%1","vipSpecialGifts":[{"type":"weekly","needRecharge":1,"amount":%2}]})";
  Stand(R"("vipGrade":"VIP4","medalId":"vip_medal_2","vipSpecialGiftVos":[)" +
        gift.arg("vip_medal_2", "150") + ',' + gift.arg("vip_medal_5", "9000") + ']');
  EXPECT_TRUE(WaitUntil([&] { return Says("DepositText").contains("150"); }));
  Stand(R"("vipGrade":"VIP0","medalId":"vip_medal_1","vipSpecialGiftVos":[)" +
        gift.arg("vip_medal_5", "9000") + ']');
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("DepositText"); })) << "his has none";
  // A gift that the player earned on his former grade still waits for him.
  const QString earned = R"({"medalId":"vip_medal_1","vipSpecialGifts":[{"type":"weekly","needRecharge":1,
      "recharged":1,"amount":40,"recordIds":["7"]}]})";
  // The earned gift has 1 of 1 recharged and a record id, so it goes before the 150 of the
  // player's own medal.
  Stand(R"("vipGrade":"VIP4","medalId":"vip_medal_2","vipSpecialGiftVos":[)" + earned + ',' +
        gift.arg("vip_medal_2", "150") + ']');
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("DepositText") && Says("DepositText").contains("40"); }));
  EXPECT_EQ(Weekly(), "due");
}

TEST_F(VIPClubTest, AClaimWhoseAnswerFailsAfterThePageHasGoneAsksNothingMore) {
  LogInAsNewPlayer();
  Play(1500, 1000, 1000);
  for (const auto& [section, button, path] : {std::tuple("TreasureChests", "ReceiveBtn", kChestPath),
                                              {"SetSpacialBonusObj", "DepositBonusBtn", kGiftPath}}) {
    SCOPED_TRACE(section);
    Open();
    ScrollTo(section);
    // The connection closes instead of answering, and the page is left right after the tap. The
    // late failure must neither repeat the claim nor load the standing for a page that is gone.
    Sandbox.AddFault(Fault(path, {"close", true}));
    const int loads = Sandbox.RequestCount(kStandingPath);
    RequestWatch requests;
    Tap(button);
    Lobby().BackToLobbyHomeWnd();
    EXPECT_TRUE(WaitUntil([&] { return requests.IsQuietFor(50); }));
    EXPECT_EQ(Sandbox.RequestCount(path), 1);
    EXPECT_EQ(Sandbox.RequestCount(kStandingPath), loads);
  }
}

TEST_F(VIPClubTest, AGiftIsPaidAlsoWhenTheReplyLacksTheFlag) {
  OpenAsFreshMember();
  ScrollTo("SetSpacialBonusObj");
  // An explicit false means unpaid; a successful reply without receiveStatus counts as paid.
  Sandbox.AddFault(Fault(kGiftPath, {"body", R"({"code":"200","data":{"popupType":"LIVE_COINS"}})"}));
  Tap("DepositBonusBtn");
  EXPECT_TRUE(Opens("PopupActivityBonus"));
}

TEST_F(VIPClubTest, TheTabInvitesAVisitorAndFollowsLoginAndLogout) {
  Lobby().OpenVIPClubWndByHome("vip");
  ASSERT_TRUE(Appears("RegisterBtn"));
  EXPECT_FALSE(Screen.Find("TreasureChests"));
  Save("vip/club-visitor");
  LogIn();
  ASSERT_TRUE(Appears("TreasureChests"));
  Save("vip/club-tab");
  // Clearing the player's data logs him out, and the open tab must follow by itself.
  PlayerInformation::Instance().Clear();
  ASSERT_TRUE(Appears("RegisterBtn"));
  EXPECT_FALSE(Screen.Find("TreasureChests"));
  Lobby().CloseVIPClubPage();
  EXPECT_FALSE(Screen.Find("RegisterBtn"));
}

TEST_F(VIPClubTest, TheTabShowsANewPlayersStandingAlsoWithoutHisProfile) {
  Lobby().OpenVIPClubWndByHome("vip");
  ASSERT_TRUE(Appears("RegisterBtn"));
  // The player is logged in, but his profile hasn't come yet.
  const JsonValue login = Sandbox.Control("POST", "session", JsonValue::Object({{"username", "9000000001"}}));
  // Only the session id is handed over, so the tab must not wait for a profile before it shows the
  // standing.
  PlayerInformation::BeginSession(login["sid"].ToText());
  EXPECT_TRUE(Appears("LevelText"));
}

TEST_F(VIPClubTest, WhatFailsCanBeAskedAgainAndAClubWithoutLevelsCloses) {
  LogIn();
  const JsonValue::Member refusal{"body", R"({"code":"500","message":"Not now"})"};
  Sandbox.AddFault(Fault(kClubDetailPath, refusal));
  Open();
  Sandbox.ClearFaults();
  // This fault is set before the reload, so the retry gets past the club's detail and fails at the
  // standing; the next retry gets through both.
  Sandbox.AddFault(Fault(kStandingPath, refusal));
  Tap("ReloadButton");
  ASSERT_TRUE(Shows("Your VIP level didn't load"));
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  ASSERT_TRUE(Appears("LevelText"));
  Tap("BackButton");

  int closed = 0;
  for (const char* id : {"", "weekly-loss"}) {
    const int before = closed;
    Lobby().OpenVIPClubWnd(id, [&] { ++closed; });
    EXPECT_TRUE(WaitUntil([&] { return closed > before; })) << id;
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

TEST_F(VIPClubTest, WhomAnotherDeviceHasLoggedOutIsAskedToLogIn) {
  LogIn();
  // A second login of the same player ends the session that the app holds.
  Sandbox.Control("POST", "session", JsonValue::Object({{"username", "9000000001"}}));
  Lobby().OpenVIPClubWnd("vip");
  EXPECT_TRUE(Shows("Your session has ended. Please log in again."));
}

TEST_F(VIPClubTest, TheSitesMedalGoesBeforeTheBuiltInOneWhileItLoads) {
  OpenAsFreshMember();
  const auto builtIn = [&] {
    return Screen.Find("SpecialBonusMedal")->findChild<QQuickItem*>("BuiltInMedal");
  };
  const QString rest =
      R"("vipGrade":"VIP6","medalId":"vip_medal_3","vipSpecialGiftVos":[{"vipSpecialGifts":[{}]}])";
  // An icon that loads hides the built-in medal. The next icon brings it back, at level 4 for
  // vip_medal_3 and VIP6.
  Stand(R"("icon":"/demo/icons/gold.png",)" + rest);
  EXPECT_TRUE(WaitUntil([&] { return !builtIn()->isVisible(); }));
  Stand(R"("icon":"/demo/icons/none.png",)" + rest);
  EXPECT_TRUE(WaitUntil([&] { return builtIn()->isVisible(); }));
  EXPECT_EQ(builtIn()->property("level"), 4);
}

TEST_F(VIPClubTest, TheRewardTablesOpenAtTheOwnGradeAndOneAtATime) {
  LogIn();
  Open();
  ScrollTo("LevelRewardDescriptionBtn");
  Tap("LevelRewardDescriptionBtn");
  ASSERT_TRUE(Reaches("VIPLvevlBonusPage"));
  // Climbs from the first panel found to the list that holds the units, and collects the title of
  // each unit whose panel is expanded.
  const auto openPanels = [&] {
    QStringList titles;
    for (const QQuickItem* unit : Screen.Find("Panel")->parentItem()->parentItem()->childItems())
      if (const auto* panel = unit->findChild<QQuickItem*>("Panel");
          panel && panel->property("expanded").toBool())
        titles << unit->findChild<TextItem*>("Title")->Text();
    return titles;
  };
  // The player stands at VIP4, which lies in VIP3 to VIP5, so that table is open from the start.
  EXPECT_EQ(openPanels(), QStringList{"Silver VIP3~5"});
  Save("vip/club-rewards");
  Screen.Tap("ToggleButton");
  EXPECT_EQ(openPanels(), QStringList{"Bronze VIP0~2"});
  Screen.Finger.Tap(Screen.Find("TabGroup")->mapToScene({Screen.Find("TabGroup")->width() - 30, 24}));
  EXPECT_TRUE(Shows("Monthly\n(₹)"));
  Tap("BackButton");
  EXPECT_TRUE(Reaches("VIPClubWnd"));
}

TEST_F(VIPClubTest, FitsASmallScreenInALongLanguage) {
  LogInAsNewPlayer();
  // Nine rounds of 500,000 add up to 4,500,000, which makes for long numbers. Size and language
  // are set before the page opens, so that it is built with them.
  for (int round = 0; round < 9; ++round) Play(500'000, 500'000, 500'000);
  Resize({360, 640});
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Open();
  ScrollTo("TreasureChests");
  Save("vip/club-small-chests");
  ScrollTo("GradeStrip");
  Save("vip/club-small-levels");
}
