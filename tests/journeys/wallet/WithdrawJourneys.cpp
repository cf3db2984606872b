#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/SandboxLogin.h"
#include "ui/loading/UILoading.h"

namespace {

JOURNEY(Withdrawal, BoundRefusedAndPaid) {
  const auto balance = [&] { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); };
  const auto reach = [&](const QString& name) {
    Await(name, [&] { return Find(name) && !UILoading::Current()->IsShow(); });
    UIGlobal::DialogManager().ClearAllPopupDialog();
    QQuickItem* const item = Find(name);
    LayOutNow(item->window()->contentItem());
    if (ScrollViewItem* const view = ScrollViewItem::Around(item))
      view->ScrollTo(item->mapToItem(view->Content(), {0, -120}));
    Tap(name);
  };
  const auto withdraw = [&](const QString& quickAmount) {
    reach(quickAmount);
    reach("SubmitBtn");
    AwaitText("Withdrawal requested");
    AwaitText("Your withdrawal is under review");
    reach("BackButton");
  };
  Launch();
  ExpectLobby();
  LogInAt(Sandbox);
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 5000}}));
  const Decimal before = balance();

  LobbyScene::Instance()->OpenWithdrawWnd();
  reach("EditBtn");
  Find("Field account")->findChild<TextFieldItem*>()->SetText("111122223333");
  reach("BindBtn");
  AwaitText("Account linked");
  withdraw("Quick 1000");
  EXPECT_EQ(balance(), before - 1000);
  Sandbox.Control("POST", "refuse-order");
  EXPECT_EQ(balance(), before);

  LobbyScene::Instance()->OpenWithdrawWnd();
  withdraw("Quick 2000");
  EXPECT_EQ(Sandbox.Control("POST", "pay-order")["accountParams"]["account"].ToText(), "111122223333");
  EXPECT_EQ(balance(), before - 2000);
}

}  // namespace
