#pragma once

// The player's newest deposit order, with the way back to its payment, and the deposits that have arrived
// since. What has become of the order isn't known here: no reply and no push tells which order a deposit has
// paid. The deposit page shows both as a LastOrderCard.

#include "core/common/Singleton.h"
#include "engine/Event.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "ui/text/CountDown.h"

class LastOrder : public Singleton<LastOrder> {
 public:
  // What is paid without the program, such as a bank transfer, is looked up in the transactions.
  enum class Way { Code, Page, Transactions };

  Event<> Changed;

  LastOrder();
  // The order has its payment result.
  void Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order);
  // The window with the code, the page in the system browser, or the transactions. Without a browser the
  // player gets the page's address.
  void Open() const;
  // The order ends by itself, too: when the code has run out, and when a deposit of its amount has arrived.
  // One of another amount may still have paid it.
  void Forget();
  // Unless they may have paid the order that is there.
  void ForgetArrived();

  // Another player's is none.
  bool IsThere() const;
  // "₹ 1,000 + ₹ 20", empty where nothing has arrived.
  QString Arrived() const;
  // These hold while it is there.
  Way WayBack() const;
  const RechargeChannelsData& Channel() const { return channel_; }
  const DepositPayLink& Order() const { return *order_; }

 private:
  void TakeArrived(const QString& push);
  void EndOrder();

  // A guest keeps his order when he gets an account.
  PlayerSession::Owner owner_;
  RechargeChannelsData channel_;
  Ref<DepositPayLink> order_;
  QStringList arrived_;
  Subscription deposits_;
  CountDown codeRunsOut_;
};
