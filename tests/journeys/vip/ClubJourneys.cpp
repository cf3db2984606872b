/*
 * Raises a player's club level by a deposit and a bet, then opens one of three treasure chests.
 * The balance, the chests left after a return to the page and the number of claims must all agree
 * on a single opening.
 */
#include "core/push/WebsocketManager.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/ContentBox.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/player/Pointer.h"
#include "ui/loading/UILoading.h"

JOURNEY(Club, ALevelIsPlayedUpAndItsChestOpensOnce) {
  const auto chests = [this] { return Find("TreasureChests")->property("count").toInt(); };

  Launch();
  ExpectLobby();
  // The channel must be open before the platform acts, so that nothing it pushes is missed.
  Await("the push channel", [] { return WebsocketManager::IsOpen(); });
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}, {"win", 1000}}));
  AwaitText("Cash voucher ₹ 20");
  Tap("ConfirmBtn");
  AwaitItem("VIPUpLevelText");
  AwaitText("a Bronze member");
  Save("vip-level-up");
  Tap("ConfirmBtn");

  AwaitItem("TreasureChests");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  EXPECT_EQ(chests(), 3);
  // Read after the voucher is confirmed, so that the later difference is the chest's 2 alone.
  const Decimal before = Balance();
  // The chest in the middle holds the cash.
  LayOutNow(Find("TreasureChests"));
  const auto buttons = Find("TreasureChests")->findChildren<ButtonItem*>("ReceiveBtn");
  ASSERT_EQ(buttons.size(), 3);
  // The chests' buttons share one name, so the middle one is picked by index.
  Pointer(buttons[1]->window()).Tap(buttons[1]);
  AwaitItem("BonusAmount");
  Save("vip-chest");
  Tap("ConfirmBtn");
  Tap("BackButton");

  Await("the home page", [] { return LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); });
  LobbyScene::Instance()->OpenVIPClubWnd("vip");
  AwaitItem("TreasureChests");
  EXPECT_EQ(chests(), 2);
  EXPECT_EQ(Balance(), before + 2);
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/vip/receive"), 1);
}
