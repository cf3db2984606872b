// Journeys through offers that take several steps.

#include <set>

#include "engine/OutsideAddress.h"
#include "journeys/account/OnTheAccountTab.h"

JOURNEY_OF(OnTheAccountTab, CustomActivity, AnApplicationIsPassedAndClaimedOnce) {
  PayBonusesAtOnce();
  const auto open = [this] {
    UIGlobal::DialogManager().ClearAllPopupDialog();
    LobbyScene::Instance()->OpenActivityPage(ActivityType::Custom, "share-your-win");
    AwaitWindow("CustomActivityWnd");
  };
  LaunchAsNewMember();
  open();
  Tap("ApplyBtn");
  AwaitItem("AnswerField");
  for (QQuickItem* row : Find("AnswerField")->parentItem()->parentItem()->childItems()) {
    if (auto* const field = row->findChild<TextFieldItem*>()) field->SetText("Three sevens");
  }
  Tap("SubmitBtn");
  AwaitText("Application sent");
  Choose("HistoryBtn");
  AwaitText("In review");
  Tap("BackButton");
  AwaitWindow("CustomActivityWnd");
  EXPECT_FALSE(Find("ReceiveBtn"));
  Tap("BackButton");

  Sandbox.Control("POST", "application");
  open();
  Save("custom-passed");
  Tap("ReceiveBtn");
  AwaitText("Congratulations");
  Tap("CloseButton");
  AwaitItem("ApplyBtn");
  EXPECT_FALSE(Find("ReceiveBtn"));
  EXPECT_EQ(Balance(), 188);
}

JOURNEY_OF(OnTheAccountTab, ThreeDeposits, EachStageOpensTheNextAndIsEarnedByBetsAndClaimed) {
  PayBonusesAtOnce();
  const auto open = [this] {
    UIGlobal::DialogManager().ClearAllPopupDialog();
    LobbyScene::Instance()->OpenActivityPage(ActivityType::Three_Recharge_Bonus, "three-deposits");
    AwaitWindow("ThreeRechargeBonusWnd");
  };
  OutsideAddress::SetLauncher([](const QUrl&) { return true; });
  LaunchAsNewMember();
  for (const auto& [deposit, bonus] : {std::pair(500, 100), std::pair(2000, 600), std::pair(5000, 2500)}) {
    open();
    Choose("ReceiveBtn");
    AwaitWindow("DepositWnd");
    Fill("MoneyInputField", QString::number(deposit));
    const Decimal before = Balance();
    const size_t orders = Sandbox.Control("GET", "orders").Items().size();
    Await("the deposit page", [&] { return Find("SubmitBtn") && Find("SubmitBtn")->isEnabled(); });
    Tap("SubmitBtn");
    Await("the order", [&] { return Sandbox.Control("GET", "orders").Items().size() > orders; });
    Sandbox.Control("POST", "pay-order");
    EXPECT_GE(Balance(), before + deposit);
    UIGlobal::DialogManager().ClearAllPopupDialog();
    LobbyScene::Instance()->CloseWnd({"DepositWnd"});
    AwaitText("0/" + Money::Figure(3 * bonus));
    for (int round = 0; round < 3; ++round)
      Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", bonus}, {"win", bonus}}));
    LobbyScene::Instance()->CloseWnd({"ThreeRechargeBonusWnd"});
  }
  open();
  for (const int bonus : {100, 600, 2500}) AwaitText(Money::Text(bonus));
  EXPECT_FALSE(Find("ReceiveBtn"));
  EXPECT_FALSE(Find("BetBar"));
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Save("three-deposits-earned");

  // One tap claims these rewards together with those that the same deposits and bets have earned in other
  // activities.
  UIGlobal::DialogManager().ShowPopupEventAndRewardTips(EventAndRewardTab::Reward);
  Tap("TabContentRewardOneClickClaimButton");
  AwaitText("Nothing to claim here");
  std::multiset<Decimal> paid;
  const JsonValue ledger = Sandbox.Control("GET", "ledger");
  for (const JsonValue& entry : ledger["entries"].Items()) {
    if (entry["source"].ToText() == u"three-deposits") paid.insert(entry["amount"].ToDecimal());
  }
  EXPECT_EQ(paid, (std::multiset<Decimal>{100, 600, 2500}));
}
