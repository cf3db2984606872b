/*
 * Covers the invite tab: the chests and their claims, the figures about invited friends, failed
 * loads, and the steps a friend has to take. The window tests read all chests as one string of
 * states, act on a chest by its index, and then wait for the string to change, since each claim is
 * followed by a reload. Faults in the sandbox decide how a claim or a reload ends. The last test
 * needs no window: it builds the steps straight from the server's terms.
 */
#include "agent/centre/AgentCentreFixture.h"
#include "agent/centre/invite/InviteTasks.h"
#include "core/api/ApiPaths.h"
#include "services/activity/ActivityDetail.h"
#include "ui/text/Money.h"

namespace {

struct InviteTab : AgentCentreFixture {
  // A letter for each chest: "o" for open, "d" for due, "s" for shut.
  QString Chests() const {
    QString states;
    // Received is looked at first, so a chest that is both received and due counts as open. The
    // letters follow the order of the chests on screen, so one comparison checks their number,
    // order and state.
    for (const QQuickItem* chest : AllNamed("ChestUnit"))
      states += chest->property("received").toBool() ? 'o' : chest->property("due").toBool() ? 'd' : 's';
    return states;
  }
  [[nodiscard]] bool ChestsBecome(const QString& states) const {
    return WaitUntil([&] { return Chests() == states; });
  }
  // Raises the click on the button itself, so that shut and opened chests can be tried as well.
  void TapChest(int index) const { Box(index).Clicked.Raise(); }
  // Looks the button up on each call, because a reload replaces the buttons and a kept reference
  // would dangle. The index has to be within the chests on screen.
  ButtonItem& Box(int index) const { return *qobject_cast<ButtonItem*>(AllNamed("ClickBox").at(index)); }
};

}  // namespace

TEST_F(InviteTab, ShowsTheServersFiguresLoadsOnceAndPaysAChestOnce) {
  LogIn();
  const auto terms = Await(ActivityService::GetActivityDetailsAsync("recommend"))->Data->RecommendDetailData;
  const Decimal before = Ledger()["balance"].ToDecimal();
  OpenCentre(AgentTagType::Invite);
  ASSERT_TRUE(ChestsBecome("oooodsss")) << Chests().toStdString();
  EXPECT_EQ(TextsNamed("ExpectedTotalAmount"), QStringList{Money::Text(terms->ExpectedTotalBonus)});
  EXPECT_TRUE(Shows("Friends invited: " + QString::number(terms->RecommendedNum)));
  EXPECT_TRUE(Shows("Valid friends so far: " + QString::number(terms->ValidRecommendedNum)));
  EXPECT_TRUE(Shows("up to ₹ 90"));
  EXPECT_EQ(AllNamed("ChestArrow").size(), 6);
  Save("agent/invite");
  Page().ScrollerRoot->ScrollTo(Page().ScrollerRoot->Range());
  Save("agent/invite-steps");

  // Counted after the tab has loaded, so any rise would come from switching the tabs.
  const int loads = Sandbox.RequestCount(ApiPaths::GetActivityDetailsUrl);
  ChooseTab("ProxyIncome");
  ChooseTab("ProxyInvite");
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetActivityDetailsUrl), loads);
  // Chest 0 is already open and 5 is shut, so neither may send a claim. Chest 4 is due and tapped
  // twice. Of the four taps, one request is left.
  for (const int chest : {0, 5, 4, 4}) TapChest(chest);
  ASSERT_TRUE(ChestsBecome("ooooosss"));
  EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }));
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), before + 1000);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ReceiveBonus), 1);
}

TEST_F(InviteTab, ARefusedChestStaysDueAndAnUnansweredOneShowsWhatBecameOfIt) {
  LogIn();
  OpenCentre(AgentTagType::Invite);
  ASSERT_TRUE(ChestsBecome("oooodsss"));
  Refuse(ApiPaths::ReceiveBonus);
  // Turns null when the button is destroyed. Waiting for that proves that the chests were built
  // anew, so the states read next are not those from before the refusal.
  const QPointer<ButtonItem> tapped = &Box(4);
  TapChest(4);
  ASSERT_TRUE(Shows("Not now"));
  ASSERT_TRUE(WaitUntil([&] { return !tapped; }));
  EXPECT_EQ(Chests(), "oooodsss");
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);

  Sandbox.ClearFaults();
  // The connection is closed without an answer. The chest still ends up open, so the claim had
  // been paid and only the reload could tell.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::ReceiveBonus)}, {"close", true}}));
  TapChest(4);
  EXPECT_TRUE(ChestsBecome("ooooosss"));
}

TEST_F(InviteTab, AChestThatIsPaidAfterAReloadHasFailedBringsTheOthersBack) {
  LogIn();
  // Just two chests, both due, so that one claim can be left hanging while the other is tried. The
  // real eight are told apart from these at a glance.
  Answer(
      ApiPaths::GetActivityDetailsUrl,
      R"({"recommend":{"bonusStatus":true,"ext":[{"wallet":10,"recordId":"1"},{"wallet":20,"recordId":"2"}]}})");
  OpenCentre(AgentTagType::Invite);
  ASSERT_TRUE(ChestsBecome("dd"));
  // Holds back the success of chest 1, so that it arrives only after the failures set up below.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", QString(ApiPaths::ReceiveBonus)}, {"delay", 700}, {"body", R"({"code":"200","data":{}})"}}));
  TapChest(1);
  // The request has to be with the sandbox before the faults are swapped, or it would meet the
  // refusal instead of the delayed success.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::ReceiveBonus) == 1; }));
  Sandbox.ClearFaults();
  for (const auto& path : {ApiPaths::ReceiveBonus, ApiPaths::GetActivityDetailsUrl}) Refuse(path);
  // Chest 0 is refused and so is the reload after it, which leaves the tab with its error in place
  // of the chests.
  TapChest(0);
  ASSERT_TRUE(Shows("Couldn't be loaded"));
  Sandbox.ClearFaults();
  // Nothing is tapped here: the late success of chest 1 sets off the load that brings back the
  // account's real chests.
  EXPECT_TRUE(ChestsBecome("oooodsss"));
}

TEST_F(InviteTab, AFailedLoadIsRepeatedAndANewPlayerHasOnlyShutChests) {
  LogInAsNewPlayer();
  Refuse(ApiPaths::GetActivityDetailsUrl);
  OpenCentre(AgentTagType::Invite);
  ASSERT_TRUE(Shows("Couldn't be loaded"));
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  ASSERT_TRUE(ChestsBecome("ssssssss"));
  EXPECT_TRUE(Shows("Friends invited: 0"));
  ScrollTo("FriendBonusDetialBtn");
  Tap("FriendBonusDetialBtn");
  EXPECT_TRUE(Shows("1.The friend has deposited ₹ 500 or more\n2.The friend has bet ₹ 1,000 or more"));
}

TEST_F(InviteTab, RewardsThatAreSwitchedOffArePromisedNowhere) {
  LogIn();
  // A total of 90 is sent along on purpose: with the rewards switched off, even an amount that is
  // there must not be shown.
  Answer(ApiPaths::GetActivityDetailsUrl, R"({"recommend":{"bonusStatus":false,"totalBonus":90}})");
  OpenCentre(AgentTagType::Invite);
  ASSERT_TRUE(Shows("switched off"));
  EXPECT_FALSE(Screen.Find("EstimatedTotalReward"));
  EXPECT_FALSE(Screen.Find("EachInviteFriendBonus"));
  Save("agent/invite-off");
}

TEST_F(InviteTab, TheStepsFollowTheWayTheSitePays) {
  // Shared by four of the cases: a deposit of 500 pays 50 and bets of 900 pay 30.
  const QString tasks = R"("recharge":{"rechargeNum":500,"wallet":50},"bet":{"betNum":900,"wallet":30})";
  // A step without a bonus is left out when each step pays for itself, as with register 0. With
  // the condition "combination" the amounts lose their plus sign. With the bonusWay "combination"
  // the steps carry no amounts, and one sentence names the sum of 70.
  const std::pair<QString, QString> cases[] = {
      {R"("register":{"bonus":10},)" + tasks, "friends +₹ 10, wallet +₹ 50, coins +₹ 30"},
      {R"("register":{"bonus":0},)" + tasks, "wallet +₹ 50, coins +₹ 30"},
      {R"("bet":{"betNum":900,"wallet":0})", ""},
      {R"("condition":"combination",)" + tasks, "friends , wallet ₹ 50, coins ₹ 30"},
      {R"("bonusWay":"combination","combinationBonus":70,"register":{"bonus":10},)" + tasks,
       "wallet , coins When a friend has done all of it, you get ₹ 70."}};
  for (const auto& [terms, expected] : cases) {
    const InviteTasks made(Json::Read<RecommendDetailData>(('{' + terms + '}').toUtf8()));
    QStringList steps;
    // Art and bonus are joined by a space, so a step without a bonus leaves "friends " with the
    // space before the comma.
    for (const auto& step : made.Steps) steps << step.Art + ' ' + step.Bonus;
    EXPECT_EQ(steps.join(", ") + made.CombinedBonus, expected);
  }
}
