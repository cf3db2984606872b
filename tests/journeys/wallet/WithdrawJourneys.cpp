/*
 * Binds an account and requests two withdrawals, of which the sandbox refuses the first and pays
 * the second. The money must leave the balance on request, and come back only on refusal.
 */
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/servers/SandboxLogin.h"
#include "ui/loading/UILoading.h"

namespace {

JOURNEY(Withdrawal, BoundRefusedAndPaid) {
  const auto withdraw = [&](const QString& quickAmount) {
    Choose(quickAmount);
    Choose("SubmitBtn");
    AwaitText("Withdrawal requested");
    AwaitText("Your withdrawal is under review");
    Choose("BackButton");
  };
  Launch();
  ExpectLobby();
  LogInAt(Sandbox);
  // Adds 4,900 net. The balance is read afterwards, so the bet doesn't enter the comparisons.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 5000}}));
  const Decimal before = Balance();

  LobbyScene::Instance()->OpenWithdrawWnd();
  Choose("EditBtn");
  Fill("Field account", "111122223333");
  Choose("BindBtn");
  AwaitText("Linked");
  withdraw("Quick 1000");
  EXPECT_EQ(Balance(), before - 1000);
  Sandbox.Control("POST", "refuse-order");
  EXPECT_EQ(Balance(), before);

  LobbyScene::Instance()->OpenWithdrawWnd();
  withdraw("Quick 2000");
  // The second visit enters no account, so this shows that the one bound on the first visit was
  // kept.
  EXPECT_EQ(Sandbox.Control("POST", "pay-order")["accountParams"]["account"].ToText(), "111122223333");
  EXPECT_EQ(Balance(), before - 2000);
}

}  // namespace
