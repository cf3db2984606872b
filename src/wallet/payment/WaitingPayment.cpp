/*
 * Follows one order through its stages. Begin stores the order and listens for a deposit of its
 * amount, and Pay leads to the payment while the order waits. Every change of stage goes through
 * Enter, which also tells the listeners.
 */
#include "wallet/payment/WaitingPayment.h"

#include "data/WebSocketEventManager.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"
#include "wallet/payment/OutsidePage.h"

Subscription WaitingPayment::WhenDeposited(const Decimal& amount, std::function<void()> action) {
  return WebSocketEventManager::Instance().RegisterEventHandler(
      WebSocketEventManager::EventRECHARGE_ADD, [amount, action = std::move(action)](const QString& deposit) {
        // Only an equal amount counts: a deposit of 500 doesn't run the action for an order of
        // 501.
        if (Decimal::Parse(deposit) == amount) action();
      });
}

void WaitingPayment::Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order) {
  owner_ = {};
  channel_ = channel;
  order_ = order;
  arrival_ = WhenDeposited(order->PayResult->OrderMoney, [this] { Enter(Stage::Arrived); });
  if (order->HasPayCode())
    codeRunsOut_ = Clock::Instance().After(DepositPayLink::kCodePeriod / std::chrono::milliseconds(1),
                                           [this] { Forget(); });
  Enter(Stage::Waiting);
}

void WaitingPayment::Pay() const {
  if (HowFar() != Stage::Waiting) return;
  if (!order_->HasPayCode()) {
    OutsidePage::OpenOrHandOver(order_->PayResult->PayLink,
                                TextOf("DepositSuccessful", {{"TransactionNo", order_->OrderNo}}));
  } else if (LobbyScene* const lobby = LobbyScene::Instance()) {
    lobby->OpenOnlinePaymentWnd(channel_, order_);
  }
}

WaitingPayment::Stage WaitingPayment::HowFar() const {
  // The stored stage stays as it is when another player is present; it is only reported as None.
  return owner_.Now() == PlayerSession::Presence::Here ? stage_ : Stage::None;
}

void WaitingPayment::Forget() {
  Enter(Stage::None);
}

void WaitingPayment::Enter(Stage stage) {
  stage_ = stage;
  // Once the order no longer waits, neither a later deposit nor the end of the code's period may
  // change the stage. Otherwise the timer would wipe out an arrival that the card still shows.
  if (stage != Stage::Waiting) {
    arrival_.End();
    codeRunsOut_.Cancel();
  }
  Changed.Raise();
}
