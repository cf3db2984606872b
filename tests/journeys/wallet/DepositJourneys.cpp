/*
 * Makes three deposits in a row: by a payment page, by a QR code and by a transfer. The first is
 * paid by a POST sent in the browser's place, the others by the sandbox's control once the
 * application shows how to pay. The balance is checked after each, against the one read before the
 * first.
 */
#include <QNetworkAccessManager>
#include <QNetworkReply>

#include "engine/OutsideAddress.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/servers/SandboxLogin.h"
#include "ui/loading/UILoading.h"

namespace {

JOURNEY(Deposit, ByPageQrCodeAndTransfer) {
  QNetworkAccessManager browser;
  OutsideAddress::SetLauncher([&](const QUrl& page) {
    QNetworkRequest form(page);
    form.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
    return browser.post(form, "action=pay") != nullptr;
  });
  const auto tapWhenReady = [&](const QString& name) {
    Await(name, [&] { return Find(name) && Find(name)->isEnabled() && !UILoading::Current()->IsShow(); });
    // An order right after another one would count as a double tap.
    ::Await(Delay(600));
    // Cleared right before the tap, since a popup that came up during the delay would cover the
    // button.
    UIGlobal::DialogManager().ClearAllPopupDialog();
    Tap(name);
  };
  Launch();
  ExpectLobby();
  LogInAt(Sandbox);
  const Decimal before = Balance();
  LobbyScene::Instance()->OpenDepositWnd();

  tapWhenReady("SubmitBtn");
  Await("the page's payment", [&] { return Balance() == before + 100; });

  tapWhenReady("Account swiftpay-qr");
  tapWhenReady("SubmitBtn");
  AwaitText("Scan the code to pay");
  Sandbox.Control("POST", "pay-order");
  EXPECT_EQ(Balance(), before + 200);
  tapWhenReady("BackButton");

  tapWhenReady("Channel pocket");
  tapWhenReady("SubmitBtn");
  AwaitText("aurum-demo@pocket");
  qobject_cast<TextFieldItem*>(Find("InputField"))->SetText("9000000001");
  tapWhenReady("SubmitBtn");
  AwaitText("Deposit submitted");
  Sandbox.Control("POST", "pay-order");
  // The sums build on each other: 100, then 200 in all, then 400, so the transfer adds 200.
  EXPECT_EQ(Balance(), before + 400);
}

}  // namespace
