/*
 * Tests two small parts of the commission lists by themselves, without a window or a server: the
 * row for one day's bonus and the button that picks a period. Each is placed from a fragment of
 * markup that holds just the named children the part looks for.
 */
#include "agent/commission/CommissionBonusUnit.h"
#include "agent/commission/TeamBonusFilterBtn.h"
#include "support/fixtures/WidgetFixture.h"
#include "ui/text/Money.h"

namespace {

struct SettlementsTest : WidgetFixture {};

}  // namespace

TEST_F(SettlementsTest, ARowTellsItsDayItsStateAndItsBonus) {
  auto* const row = Place<CommissionBonusUnit>(R"(SceneObject { component: "CommissionBonusUnit"
      Label { objectName: "DayText" } Label { objectName: "StateText" } Label { objectName: "BonusAmount" } })");
  // A day without data shows "--" and no state, not an amount of zero.
  const std::tuple<ReceiveStatus, int, QString, QString> cases[] = {
      {ReceiveStatus::Received, 1250, "Claimed", Money::Text(1250)},
      {ReceiveStatus::UnReceived, 5, "Not claimed", Money::Text(5)},
      {ReceiveStatus::NoData, 0, "", "--"}};
  // One row takes all cases in turn, as a recycled row does, so each has to overwrite what the
  // last one left: "Not claimed" must become empty again.
  for (const auto& [status, bonus, state, amount] : cases) {
    row->SetData(MakeRow("Row", CommissionBonusDetailData{"12/27/2026", status, bonus}));
    EXPECT_EQ(row->DayText->Text(), "12/27/2026");
    EXPECT_EQ(row->StateText->Text(), state);
    EXPECT_EQ(row->BonusText->Text(), amount);
  }
}

TEST_F(SettlementsTest, APeriodsButtonNamesItAndGivesWayWhileItIsChosen) {
  auto* const button = Place<TeamBonusFilterBtn>(R"(SceneObject { component: "TeamBonusFilterBtn"
      ButtonItem { objectName: "UnitBtn"; width: 90; height: 44; Label { objectName: "FilterText" } }
      Item { objectName: "SelectObj"; Label { objectName: "SelectFilterText" } } })");
  // Empty until the callback runs, so a tap that does nothing cannot pass for a choice.
  std::optional<CommissionDateType> chosen;
  button->SetData(CommissionDateType::LAST_MONTH, [&](CommissionDateType type) { chosen = type; });
  button->SelectFilterBtn(false);
  EXPECT_EQ(button->FilterText->Text(), "Last month");
  Tap("UnitBtn");
  EXPECT_EQ(chosen, CommissionDateType::LAST_MONTH);
  button->SelectFilterBtn(true);
  // Once chosen, the button is gone from the screen and the period cannot be picked twice.
  EXPECT_FALSE(Find("UnitBtn"));
  EXPECT_TRUE(Find("SelectObj"));
}
