/*
 * Gives the payment windows their way home and fills the head that they share.
 */
#include "wallet/payment/PaymentWnd.h"

#include "shell/lobby/LobbyScene.h"
#include "ui/text/Money.h"

void PaymentWnd::OnCreate() {
  OnTap(HomeBtn, [this] {
    Close();
    // Without a lobby scene, the tap only closes the window.
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->BackToLobbyHomeWnd();
  });
}

void PaymentWnd::ShowHead(const QString& name, const QString& picture, const Decimal& amount) {
  FullImage->Load(picture);
  DepositWayOptionText->SetText(name);
  MoneyText->SetText(Money::Text(amount));
}
