/*
 * Remembers the latest order and the deposits that have arrived, and offers a way back to paying.
 * Begin stores an order, Open returns to it, and a matching push, the end of its code's period or
 * Forget ends it. Both the order and the sums count only while owner_ is present. Changed is
 * raised after the state is updated, so that listeners read the new one.
 */
#include "wallet/payment/LastOrder.h"

#include <QGuiApplication>

#include "data/Balance.h"
#include "data/WebSocketEventManager.h"
#include "engine/Attempt.h"
#include "engine/OutsideAddress.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/OutsidePage.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

// Creates LastOrder together with the lobby, so that it also hears of deposits that arrive before the deposit
// page is first opened.
void LobbyScene::WatchDeposits() {
  LastOrder::Instance();
}

LastOrder::LastOrder() {
  deposits_ = WebSocketEventManager::Instance().RegisterEventHandler(
      WebSocketEventManager::EventRECHARGE_ADD, std::bind_front(&LastOrder::TakeArrived, this));
  // The player may come back from paying in another program, and not every site tells of a payment by a push.
  QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, qGuiApp,
                   [this](Qt::ApplicationState state) {
                     if (state == Qt::ApplicationActive && IsThere())
                       ::Forget("the balance after a payment", Quietly(RefreshBalance));
                   });
}

// `order` must not be null, as WayBack reads it at once.
void LastOrder::Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order) {
  owner_ = {};
  channel_ = channel;
  order_ = order;
  arrived_.clear();
  // Stopped first, or the timer of the former order could end this one.
  codeRunsOut_.Stop();
  if (WayBack() == Way::Code)
    codeRunsOut_.Start(
        order->PlacedAt.value_or(Clock::Instance().Now()) + DepositPayLink::kCodePeriod, [](auto) {},
        [this] { EndOrder(); });
  Changed.Raise();
}

void LastOrder::Open() const {
  LobbyScene* const lobby = LobbyScene::Instance();
  // IsThere comes before WayBack, which needs an order.
  if (!IsThere() || !lobby) return;
  switch (WayBack()) {
    case Way::Code:
      return lobby->OpenOnlinePaymentWnd(channel_, order_);
    case Way::Page:
      OutsidePage::OpenOrHandOver(order_->PayResult->PayLink,
                                  TextOf("DepositSuccessful", {{"TransactionNo", order_->OrderNo}}));
      return;
    case Way::Transactions:
      return lobby->OpenAccountDetailWnd();
  }
}

void LastOrder::TakeArrived(const QString& push) {
  // Must precede the renewal of owner_; afterwards the test would see the new owner, and sums of
  // the former one would be shown as his.
  if (owner_.Now() != PlayerSession::Presence::Here) Forget();
  owner_ = {};
  const auto sum = Decimal::Parse(push);
  if (sum && *sum > 0) arrived_ << Money::Text(*sum);
  // A push that can't be read can't be compared, so it ends the order too. For an order of 500, a
  // push of 500 ends it, while one of 200 is only added to the arrived sums.
  if (order_ && (!sum || *sum == order_->PayResult->OrderMoney)) return EndOrder();
  Changed.Raise();
}

void LastOrder::Forget() {
  arrived_.clear();
  EndOrder();
}

void LastOrder::ForgetArrived() {
  // While an order is open the arrived sums stay beside it.
  if (IsThere()) return;
  arrived_.clear();
  Changed.Raise();
}

void LastOrder::EndOrder() {
  order_ = nullptr;
  codeRunsOut_.Stop();
  Changed.Raise();
}

bool LastOrder::IsThere() const {
  return order_ && owner_.Now() == PlayerSession::Presence::Here;
}

QString LastOrder::Arrived() const {
  return owner_.Now() == PlayerSession::Presence::Here ? arrived_.join(" + ") : QString();
}

LastOrder::Way LastOrder::WayBack() const {
  // The order of the tests matters: a transfer goes to the transactions even if it has a code, and
  // a code is preferred to a page. A link that may not be opened also leads to the transactions.
  if (order_->IsTransfer()) return Way::Transactions;
  if (order_->HasPayCode()) return Way::Code;
  return OutsideAddress::MayOpen(order_->PayResult->PayLink) ? Way::Page : Way::Transactions;
}
