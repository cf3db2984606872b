/*
 * Fixes the wheel's next prize in the sandbox, spins once, and checks that the sector under the
 * pointer, the balance and the number of draw requests agree.
 */
#include "core/api/ApiPaths.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/player/WheelSight.h"
#include "ui/text/Money.h"

JOURNEY(Draw, TheWheelStopsOnThePrizeThatIsPaid) {
  PayBonusesAtOnce();
  Launch();
  ExpectLobby();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 2000}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}, {"win", 1000}}));
  // Set before the spin, so that the expected prize of 8 is known.
  Sandbox.Control("PUT", "vip-wheel", JsonValue::Object({{"next", "fixedBrl"}}));
  const Decimal before = Balance();

  LobbyScene::Instance()->OpenActivityPage(ActivityType::Wheel, "vip-wheel");
  AwaitText("Spin (3 left)");
  Save("draw");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Tap("HubButton");
  // Reads the wheel once its cheer has begun, before the congratulation is awaited.
  Await("the stop", [&] { return Find("Wheel")->property("cheer").toDouble() > 0.2; });
  EXPECT_EQ(UnderThePointer(*Find("Wheel"))["text"].toString(), Money::Text(8));
  SaveNow("draw-stopped");
  AwaitText("Congratulations");
  AwaitText("Spin (2 left)");
  Save("draw-won");
  EXPECT_EQ(Balance(), before + 8);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::LuckyDrawUrl), 1);
}
