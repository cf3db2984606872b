#pragma once

// The player's newest deposit order, with the way back to its payment. What has become of it isn't known
// here: no reply and no push tells which order a deposit has paid. The deposit page shows it as a
// LastOrderCard.

#include "core/common/Singleton.h"
#include "engine/Clock.h"
#include "engine/Event.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"

class LastOrder : public Singleton<LastOrder> {
 public:
  // What is paid without the program, such as a bank transfer, is looked up in the transactions.
  enum class Way { Code, Page, Transactions };

  Event<> Changed;

  // The order has its payment result.
  void Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order);
  // The window with the code, the page in the system browser, or the transactions. Without a browser the
  // player gets the page's address.
  void Open() const;
  // Also by itself: when the code has run out, and when any deposit has reached the balance.
  void Forget();

  // Another player's is none.
  bool IsThere() const;
  // These hold while it is there.
  Way WayBack() const;
  const RechargeChannelsData& Channel() const { return channel_; }
  const DepositPayLink& Order() const { return *order_; }

 private:
  // A guest keeps his order when he gets an account.
  PlayerSession::Owner owner_;
  RechargeChannelsData channel_;
  Ref<DepositPayLink> order_;
  Subscription deposits_;
  ClockTimer codeRunsOut_;
};
