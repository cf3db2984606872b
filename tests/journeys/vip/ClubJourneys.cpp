#include "core/push/WebsocketManager.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/ContentBox.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Pointer.h"
#include "ui/loading/UILoading.h"

JOURNEY(Club, ALevelIsPlayedUpAndItsChestOpensOnce) {
  const auto awaitItem = [this](const QString& name) {
    Await(name, [&] { return Find(name) && !UILoading::Current()->IsShow(); });
  };
  const auto chests = [this] { return Find("TreasureChests")->property("count").toInt(); };
  const auto balance = [this] { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); };

  Launch();
  ExpectLobby();
  Await("the push channel", [] { return WebsocketManager::IsOpen(); });
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 1000}}));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}, {"win", 1000}}));
  awaitItem("VIPUpLevelText");
  AwaitText("a Bronze member");
  Save("vip-level-up");
  Tap("ConfirmBtn");

  awaitItem("TreasureChests");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  EXPECT_EQ(chests(), 3);
  const Decimal before = balance();
  // The one in the middle holds the cash.
  LayOutNow(Find("TreasureChests"));
  const auto buttons = Find("TreasureChests")->findChildren<ButtonItem*>("ReceiveBtn");
  ASSERT_EQ(buttons.size(), 3);
  Pointer(buttons[1]->window()).Tap(buttons[1]);
  awaitItem("BonusAmount");
  Save("vip-chest");
  Tap("ConfirmBtn");
  Tap("BackButton");

  Await("the home page", [] { return LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); });
  LobbyScene::Instance()->OpenVIPClubWnd("vip");
  awaitItem("TreasureChests");
  EXPECT_EQ(chests(), 2);
  EXPECT_EQ(balance(), before + 2);
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/vip/receive"), 1);
}
