/*
 * Follows a referral through two accounts in one client: a friend registers and deposits, then the
 * agent logs in, finds him on the commission page and claims 2. The sandbox plays the server's
 * part, and its ledger and request counts are what the claim is checked against. The steps depend
 * on each other: the agent's account must exist before its code can be put on the clipboard, and
 * the friend's order must be paid before the agent looks for him.
 */
#include <QClipboard>
#include <QGuiApplication>

#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "engine/OutsideAddress.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "ui/loading/UILoading.h"

namespace {

JOURNEY(Referral, AFriendComesWithTheCodeAndDepositsAndTheAgentClaimsOnce) {
  const QString agent = "9222222222";
  const QString invited = "9333333333";
  const auto ledgerOf = [this](const QString& name) {
    return Sandbox.Control("GET", "ledger?username=" + name);
  };
  // Popups can outlast the logout, so they are closed before the next form is opened.
  const auto logOut = [] {
    ::Await(AccountService::Logout());
    UIGlobal::DialogManager().ClearAllPopupDialog();
  };
  // Raises the button's signal directly instead of tapping at its place. The wait compares the
  // username, because the mere presence of a profile wouldn't tell the new player from an earlier
  // one.
  const auto submitAs = [this](const QString& name) {
    qobject_cast<ButtonItem*>(Find("SubmitButton"))->Clicked.Raise();
    Await("the player", [&] {
      const auto& profile = PlayerInformation::Instance().PlayerData();
      return profile && profile->Username == name && !Find("SubmitButton");
    });
  };
  // Taps the button until the condition holds, and closes the popups that may come in between.
  const auto tapUntil = [this](const QString& name, const std::function<bool()>& isDone) {
    Await(name, [&] {
      // The condition is checked before each tap, so that a tap which has already worked isn't
      // repeated.
      if (isDone()) return true;
      UIGlobal::DialogManager().ClearAllPopupDialog();
      // The button may not exist yet, or the loading screen may be up. Then this round taps
      // nothing and the next one tries again.
      if (Find(name) && !UILoading::Current()->IsShow()) Tap(name);
      ::Await(Delay(300));
      return isDone();
    });
  };

  const JsonValue account =
      Sandbox.Control("POST", "account", JsonValue::Object({{"username", agent}, {"password", "abc123"}}));
  const QString code = account["referralCode"].ToText();
  // No later step types the code in, so the clipboard has to hold it before the client starts.
  QGuiApplication::clipboard()->setText("KX@[c:=" + code + ']');
  Launch();
  ExpectLobby();
  logOut();
  UIGlobal::DialogManager().ShowPopRegister();
  AwaitItem("PopRegister");
  Fill("MailPhoneField", invited);
  Fill("PasswordField", "abc123");
  Fill("CheckPasswordField", "abc123");
  for (const char* toggle : {"RealPhoneNumberToggle", "AgreeToggle"})
    qobject_cast<ButtonItem*>(Find(toggle))->Clicked.Raise();
  submitAs(invited);
  // Kept now, because the profile will belong to the agent by the time his page is searched for
  // this id.
  const QString friendsId = PlayerInformation::Instance().PlayerData()->Id;

  bool isPayPageOpen = false;
  // Takes the place of whatever opens outside addresses: it notes the call and reports success, so
  // the journey can go on without a browser.
  OutsideAddress::SetLauncher([&](const QUrl&) { return isPayPageOpen = true; });
  LobbyScene::Instance()->OpenDepositWnd();
  tapUntil("SubmitBtn", [&] { return isPayPageOpen; });
  // Pays the order that the deposit window has just made, so it has to follow the opening of the
  // pay page.
  Sandbox.Control("POST", "pay-order");
  LobbyScene::Instance()->CloseWnd(LobbyWindows::DepositWndAssets);

  logOut();
  UIGlobal::DialogManager().ShowPopLogin();
  AwaitItem("PopLogin");
  Fill("AccountField", agent);
  Fill("PasswordField", "abc123");
  submitAs(agent);
  tapUntil("MenuRecommend", [&] { return Find("ProxyCommission"); });
  AwaitText("?c=" + code);
  tapUntil("ProxyCommission", [&] { return Find("GetBonusBtn"); });
  AwaitText(friendsId);
  Save("agent-commission");

  const Decimal before = ledgerOf(agent)["balance"].ToDecimal();
  tapUntil("GetBonusBtn", [&] { return Find("NotGetBonusBtn"); });
  Await("the reward", [] { return UIGlobal::DialogManager().DialogBoxCount() > 0; });
  EXPECT_EQ(ledgerOf(agent)["balance"].ToDecimal(), before + 2);
  // tapUntil may tap more than once, so the count of requests is checked as well as the balance.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::CommissionReceiveRewardUrl), 1);
}

}  // namespace
