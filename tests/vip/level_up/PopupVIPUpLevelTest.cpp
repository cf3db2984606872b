/*
 * Follows a level-up from the pushed event to the popup. An event marks a level-up as pending, the
 * popup asks for the promotion's details, and showing it clears the mark. Rises that come in
 * before it is shown are joined into one, and a rise that can't be shown stays pending until
 * another player logs in.
 */
#include "data/LobbyGameListData.h"
#include "vip/club/VIPClubFixture.h"

namespace {

const QString kLevelUpPopup = "PopupVIPUpLevel";
const QString kPromotionPath = "/activity-api/vip/promotion/info";

struct VIPUpLevelTest : VIPClubFixture {
  VIPUpLevelTest() { LogIn(); }

  static void Rise(int from, int to) {
    Lobby().PlayWebSocketEvent("vip_up", QString(R"({"old":"VIP%1","new":"VIP%2"})").arg(from).arg(to));
  }
  static bool IsPending() { return LobbyGameListData::Instance().WebSocketInfo.IsUpVIP; }
  // Answers the promotion request with the given members placed inside the data object, so they
  // are passed without outer braces.
  void Promote(const QString& members) const {
    Sandbox.AddFault(Fault(kPromotionPath, {"body", R"({"code":"200","data":{)" + members + "}}"}));
  }
  // Reads the values from the popup's own property, so the popup must be open.
  QStringList Rewards() const {
    QStringList values;
    for (const QVariant& row : Dialogs().GetOpenDialogWnd(kLevelUpPopup)->property("rewards").toList())
      values << row.toMap()["value"].toString();
    return values;
  }
};

}  // namespace

TEST_F(VIPUpLevelTest, ShowsTheLevelsOwnMedalAndRewardsAndLeadsToTheClub) {
  Rise(5, 6);
  ASSERT_TRUE(Shows("a Gold member"));
  EXPECT_EQ(Rewards(), QStringList({"1,200", "₹ 600", "₹ 150"}));
  // The medal has its own numbering: VIP6 wears the medal of level 4.
  EXPECT_EQ(Screen.Find("BuiltInMedal")->property("level"), 4);
  EXPECT_FALSE(IsPending());
  Save("vip/level-up");
  Resize({360, 640});
  Save("vip/level-up-small");
  Tap("ConfirmBtn");
  EXPECT_TRUE(Reaches("VIPClubWnd"));
  EXPECT_TRUE(Closes(kLevelUpPopup));
}

TEST_F(VIPUpLevelTest, ALevelUpThatArrivesWhileItLoadsJoinsIt) {
  // The delay keeps the popup loading long enough for the second event to arrive before anything
  // is shown.
  Sandbox.AddFault(Fault("/activity-api/activity/detail", {"delay", 200}));
  Rise(4, 5);
  ASSERT_TRUE(Opens(kLevelUpPopup));
  Rise(5, 6);
  ASSERT_TRUE(Appears("GradeText"));
  EXPECT_EQ(Says("GradeText"), "VIP6");
  // The joined rise runs from VIP4 to VIP6. The step from 5 to 6 alone would give ₹ 600, as the
  // test above shows.
  EXPECT_EQ(Rewards().value(1), "₹ 900");
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("BackgroundButton")->parentItem()->opacity() == 1; }));
  Screen.Finger.Tap(QPointF(4, 4));
  EXPECT_TRUE(Closes(kLevelUpPopup));
}

TEST_F(VIPUpLevelTest, WithoutAmountsItNamesTheFirstChestOfEachKind) {
  // An amount of 0 counts as no amount, so the rewards show other figures and not a zero.
  Promote(R"("vipLevel":"VIP4","medalId":"vip_medal_2","myBox":[{"bonusType":"wallet","amount":0}])");
  Rise(3, 4);
  ASSERT_TRUE(Appears("GradeText"));
  EXPECT_EQ(Rewards(), QStringList({"120", "₹ 60", "₹ 15"}));
}

TEST_F(VIPUpLevelTest, WhatCannotBeShownWaitsButNotForTheNextPlayer) {
  int closed = 0;
  // With nothing pending the callback runs before the call returns, and no request is sent.
  Dialogs().ShowVIPUpLevel([&] { ++closed; });
  EXPECT_EQ(closed, 1);
  EXPECT_EQ(Sandbox.RequestCount(kPromotionPath), 0);

  // The unlisted medal keeps the popup from opening. The callback must still run, and the level-up
  // stays pending.
  Promote(R"("vipLevel":"VIP4","medalId":"unlisted")");
  LobbyGameListData::Instance().WebSocketInfo = {
      .IsUpVIP = true, .OldVIPLevel = "VIP3", .NewVIPLevel = "VIP4"};
  Dialogs().ShowVIPUpLevel([&] { ++closed; });
  ASSERT_TRUE(WaitUntil([&] { return closed == 2; }));
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_TRUE(IsPending());
  LogInAsNewPlayer();
  EXPECT_FALSE(IsPending());
}

TEST_F(VIPUpLevelTest, AFormerLevelThatNobodyKnowsHoldsNothingUp) {
  Rise(77, 5);
  Rise(5, 6);
  ASSERT_TRUE(Appears("GradeText"));
  EXPECT_EQ(Says("GradeText"), "VIP6");
  // The unknown level 77 is not used as the start of the joined rise, which leaves the reward for
  // going from 5 to 6.
  EXPECT_EQ(Rewards().value(1), "₹ 600");
  EXPECT_FALSE(IsPending());
}

TEST_F(VIPUpLevelTest, DuringAGameItWaitsForTheWayOut) {
  OpenPlainWnd({"PlayGameWnd"});
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  Rise(4, 5);
  Rise(5, 6);
  Lobby().LobbyComponentInstanceRemove("PlayGameWnd", true);
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  ASSERT_TRUE(Appears("GradeText"));
  EXPECT_EQ(Rewards().value(1), "₹ 900");
  // Both rises wait for the game to end and are then asked for together, in one request.
  EXPECT_EQ(Sandbox.RequestCount(kPromotionPath), 1);
}
