#pragma once

// LastOrder keeps the player's newest deposit order, with the way back to its payment, and the deposits that
// have arrived since. It can't tell whether the order is paid: no reply and no push says which order a
// deposit belongs to. The deposit page shows both as a LastOrderCard.

#include "core/common/Singleton.h"
#include "engine/Event.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "ui/text/CountDown.h"

class LastOrder : public Singleton<LastOrder> {
 public:
  // Where the player gets back to the payment. An order that can't be paid from here, such as a bank
  // transfer, is looked up in the transactions.
  enum class Way { Code, Page, Transactions };

  Event<> Changed;

  LastOrder();
  // Makes this the newest order. Its PayResult must be set.
  void Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order);
  // Opens the order's payment: the window with the code, the page in the system browser, or the transactions.
  // Without a browser the player gets the page's address.
  void Open() const;
  // Forgets the order and the arrived deposits. The order also ends by itself, when its code has run out or a
  // deposit of its amount has arrived. It stays after one of another amount, which may still have paid it.
  void Forget();
  // Forgets the arrived deposits, unless there is an order that one of them may have paid.
  void ForgetArrived();

  // Whether the present player has an order here. An order of another player doesn't count.
  bool IsThere() const;
  // The amounts of the arrived deposits: "₹ 1,000 + ₹ 20". Empty when none has arrived.
  QString Arrived() const;
  // WayBack, Channel and Order may be called only while there is an order.
  Way WayBack() const;
  const RechargeChannelsData& Channel() const { return channel_; }
  const DepositPayLink& Order() const { return *order_; }

 private:
  void TakeArrived(const QString& push);
  void EndOrder();

  // Whose order and deposits these are. A guest keeps them when he gets an account.
  PlayerSession::Owner owner_;
  RechargeChannelsData channel_;
  Ref<DepositPayLink> order_;
  QStringList arrived_;
  Subscription deposits_;
  CountDown codeRunsOut_;
};
