/*
 * Exercises the commission tab of the agent centre from the player's side: the amount due, the
 * claim, the dot on the tab, the team list with its filters, and the empty state. Expected figures
 * come from the same service the tab reads or from the sandbox's ledger, so what is shown can be
 * held against what is paid. Each test logs in and sets up any answers or refusals before it opens
 * the tab or taps, because a fault only touches requests sent after it.
 */
#include "agent/centre/AgentCentreFixture.h"
#include "core/api/ApiPaths.h"
#include "data/activity/ActivityData.h"
#include "services/activity/referral/Commission.h"
#include "ui/text/Money.h"

using CommissionTab = AgentCentreFixture;

TEST_F(CommissionTab, PaysWhatItShowsOnceEvenWhenTheReloadFails) {
  LogIn();
  Await(ActivityData::Instance().GetReddotInfoAsync());
  const Decimal due = Await(ActivityService::CommissionBonusListAsync(1, 20, CommissionDateType::ALL))
                          ->Data->AvailableTotalBonus;
  const Decimal before = Ledger()["balance"].ToDecimal();
  // Searches the screen again on each call, so that it can be polled while the dot disappears.
  const auto isDotted = [this] { return !AllNamed("TabDot", Screen.Find("ProxyCommission")).isEmpty(); };
  OpenCentre(AgentTagType::Commission);
  ASSERT_TRUE(Shows(Money::Text(due)));
  List("LoopScroller");
  EXPECT_TRUE(isDotted());
  Save("agent/commission");
  const auto top = [this](const char* name) { return Screen.Find(name)->mapToScene({}).y(); };
  // Both tops are scene coordinates, so they compare even though the two items have different
  // parents.
  EXPECT_GT(top("IdText"), top("MemberRankFilterBtn") + 48) << "the members begin below the blocks";

  // Set only after the tab has loaded: the claim itself still succeeds, and just the reload of the
  // list after it fails.
  Refuse(ApiPaths::CommissionBonusListUrl);
  auto* const claim = Screen.Find<ButtonItem>("GetBonusBtn");
  // Two clicks without a wait between them, so the second arrives while the first claim may still
  // be under way. One request and one payment must come of both.
  claim->Clicked.Raise();
  claim->Clicked.Raise();
  ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }));
  EXPECT_FALSE(Screen.Find("ToastUnit")) << "of the reload nobody waits to hear";
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), before + due);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::CommissionReceiveRewardUrl), 1);
  EXPECT_FALSE(claim->isVisible());
  EXPECT_TRUE(WaitUntil([&] { return !isDotted(); }));
}

TEST_F(CommissionTab, AClaimOfAStaleAmountPaysNothingAndShowsTheNewOne) {
  LogInAsNewPlayer();
  const JsonValue name = Sandbox.Control("POST", "friend")["username"];
  // Each call adds a deposit of 100, which is worth ₹ 2 of commission: one gives ₹ 2, two give ₹
  // 4. After the second call the screen still offers ₹ 2, and that is the stale amount being
  // claimed.
  const auto friendDeposits = [&] {
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"username", name}, {"amount", 100}}));
  };
  friendDeposits();
  OpenCentre(AgentTagType::Commission);
  ASSERT_TRUE(WaitUntil([&] { return TextsNamed("BonusAmount") == QStringList{"₹ 2"}; }));
  friendDeposits();
  // Read after both deposits, so that a difference could only come from the claim.
  const Decimal before = Ledger()["balance"].ToDecimal();
  Tap("GetBonusBtn");
  EXPECT_TRUE(WaitUntil([&] { return TextsNamed("BonusAmount") == QStringList{"₹ 4"}; }));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), before);
}

TEST_F(CommissionTab, PagesTheTeamAndFiltersItByLevelAndName) {
  LogIn();
  OpenCentre(AgentTagType::Commission);
  PagedList& team = List("LoopScroller");
  const auto comesTo = [&](int members) { return WaitUntil([&] { return team.RecordCount() == members; }); };
  ASSERT_EQ(team.RecordCount(), 20);
  // The first figure is the sum of the levels: 24 + 3 + 2 = 29.
  EXPECT_EQ(TextsNamed("CountText"), (QStringList{"29", "24", "3", "2"}));
  // The first page holds 20 members, so reaching the end has to fetch the other 9.
  team.ScrollTo(team.Range());
  ASSERT_TRUE(comesTo(29));
  // The range has grown with the new rows, so the end lies further down than before.
  team.ScrollTo(team.Range());
  Save("agent/commission-end");

  // A known offset, checked again after the filter is chosen: filtering must not throw the list
  // back to its top.
  team.ScrollTo({0, 200});
  Tap("MemberRankFilterBtn");
  Choose("Level 2");
  ASSERT_TRUE(comesTo(3));
  EXPECT_EQ(LastBody(ApiPaths::CommissionTeamListUrl)["levelId"].ToText(), "2");
  EXPECT_EQ(team.Offset().y(), 200);
  Type("MemberNameInputField", "demo-25");
  Screen.Keys.Press(Qt::Key_Return);
  ASSERT_TRUE(comesTo(1));
  EXPECT_EQ(TextsNamed("LevelText"), QStringList{"VL.2"});
  // Clearing the name goes back to 3 and not to 29, because the level filter stays in force.
  Tap("CloseInputBtn");
  EXPECT_TRUE(comesTo(3));
}

TEST_F(CommissionTab, ANewPlayerHasNothingToClaimNoTeamAndNoRecords) {
  LogInAsNewPlayer();
  // Null instead of an empty list: the tab has to read missing data as nothing to show.
  for (const QString path : {ApiPaths::CommissionTeamListUrl, ApiPaths::CommissionBonusListUrl})
    Answer(path, "null");
  OpenCentre(AgentTagType::Commission);
  EXPECT_TRUE(Shows("Nothing to claim"));
  EXPECT_TRUE(Shows("No members found."));
  EXPECT_TRUE(Shows(TextOf("ActivityMoreOffers")));
  EXPECT_FALSE(Screen.Find("GetBonusBtn"));
  Save("agent/commission-empty");
  ChooseTab("ProxyRecords");
  EXPECT_TRUE(Shows("No bonuses of this kind"));
}
