#pragma once

// The player's newest order that he has still to pay outside the program. It leads to the payment, and back
// to it for as long as that is open; the deposit page shows it as a WaitingPaymentCard.

#include "core/common/Singleton.h"
#include "engine/Clock.h"
#include "engine/Event.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"

class WaitingPayment : public Singleton<WaitingPayment> {
 public:
  enum class Stage { None, Waiting, Arrived };

  // Runs the action when a deposit of exactly this amount has reached the balance.
  static Subscription WhenDeposited(const Decimal& amount, std::function<void()> action);

  Event<> Changed;

  // The order has its payment result.
  void Begin(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order);
  // The window with the code, or the page in the system browser. Without a browser the player gets the
  // address.
  void Pay() const;
  void Forget();

  // Another player's order is none.
  Stage HowFar() const;
  // These two hold from Begin to Forget.
  const RechargeChannelsData& Channel() const { return channel_; }
  const DepositPayLink& Order() const { return *order_; }

 private:
  void Enter(Stage stage);

  Stage stage_ = Stage::None;
  // A guest keeps his order when he gets an account.
  PlayerSession::Owner owner_;
  RechargeChannelsData channel_;
  Ref<DepositPayLink> order_;
  Subscription arrival_;
  ClockTimer codeRunsOut_;
};
