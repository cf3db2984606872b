#pragma once

// DepositExternalWallet shows the player's balance in the outside wallet, and leads to that wallet's own
// page.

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

  // The balance of the account that is shown; 0 until it is known.
  const Decimal& Balance() const { return balance_; }
  void Show(const QString& accountId);
  void Hide();
  // Asks for the balance as soon as the wallet may be asked again. Never fails: if no answer comes, the old
  // balance stays.
  Task<> BalanceRefresh();
  // Does the same after an order that the wallet may have paid, and takes the old balance away at once.
  Task<> BalanceAfterOrder();

 protected:
  void OnCreate() override;

 private:
  struct Answer {
    QString Balance;  // empty after a refusal, which the player has been told
    bool IsLinked = true;
  };

  static Task<Answer> AskForBalance(QString accountId);
  void UpdateBalance(const Answer& answer);
  Task<> OpenWalletPage();

  QString accountId_;
  Decimal balance_;
  int64_t nextRequestAt_ = 0;
  // The wallet's page was opened: the balance is asked for again when the player is back.
  bool isAway_ = false;
  LatestCall refreshes_;
  Property<bool> isRefreshing_{this, "refreshing"};
  Property<bool> isLinked_{this, "linked"};
};
