// Journeys in which a player bets, and on the next day claims his rebate once.

#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/text/Money.h"

namespace {

struct RebateJourney : Journey {
  void OpenRebate(const QString& words) {
    LobbyScene::Instance()->OpenActivityPage(ActivityType::Rebate_Water, "slots-rebate");
    AwaitText(words);
  }

  void PlayAndClaim(bool freezes) {
    if (!freezes) PayBonusesAtOnce();
    Launch();
    ExpectLobby();
    for (int round = 0; round < 15; ++round)
      Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 100}}));
    OpenRebate("Nothing to claim");
    Tap("BackButton");

    Sandbox.Control("POST", "day");
    const Decimal before = Balance();
    OpenRebate("₹ 18");
    Tap("ReceiveBtn");
    AwaitItem("RewardTitle");
    // A frozen rebate is unlocked at once, because a guest's points from those bets are spent automatically.
    AwaitText("It is in your balance");
    Save(freezes ? "rebate-frozen" : "rebate-paid");
    Tap("CloseButton");
    AwaitText("Claimed");
    Tap("BackButton");

    OpenRebate("Claimed");
    EXPECT_FALSE(Find("ReceiveBtn"));
    EXPECT_EQ(Balance(), before + 18);
    EXPECT_EQ(Sandbox.RequestCount("/activity-api/activity/receiveRebateWater"), 1);
    Tap("BackButton");
    AwaitText(Money::Figure(Balance()));
  }
};

}  // namespace

JOURNEY_OF(RebateJourney, Rebate, GoesToTheBalance) {
  PlayAndClaim(false);
}

JOURNEY_OF(RebateJourney, Rebate, PassesThroughTheBonusWalletWhereBonusesFreeze) {
  PlayAndClaim(true);
}
