#pragma once

// The player's balance in the outside wallet, and the way to that wallet's own page.

#include "core/numbers/Decimal.h"
#include "engine/LatestCall.h"
#include "ui/UIComponent.h"

class DepositExternalWallet : public UIComponent {
 public:
  static constexpr QLatin1String kChannelCode{"vcpay"};
  static constexpr int kCoolDownMilliseconds = 5000;

  Part<TextItem> BalanceText{this, "ExternalWalletBalanceText"};
  Part<ButtonItem> RefreshButton{this, "ExternalWalletBalanceRefreshButton"};
  Part<ButtonItem> GoToButton{this, "ExternalWalletGoToButton"};

  Event<> OnBalanceRefresh;

  // Of the account that is shown; 0 until it is known.
  const Decimal& Balance() const { return balance_; }
  void Show(const QString& accountId);
  void Hide();
  // Waits until the wallet may be asked again. Never fails, and leaves a balance that can't be had anew.
  Task<> BalanceRefresh();
  // The same once it may have paid: the balance of before is no longer shown.
  Task<> BalanceAfterOrder();

 protected:
  void OnCreate() override;

 private:
  struct Answer {
    QString Balance;  // empty after a refusal, which is shown
    bool IsLinked = true;
  };

  static Task<Answer> AskForBalance(QString accountId);
  void UpdateBalance(const Answer& answer);
  Task<> OpenWalletPage();

  QString accountId_;
  Decimal balance_;
  int64_t nextRequestAt_ = 0;
  // The wallet's page was opened: ask again when the player is back.
  bool isAway_ = false;
  LatestCall refreshes_;
  Property<bool> isRefreshing_{this, "refreshing"};
  Property<bool> isLinked_{this, "linked"};
};
