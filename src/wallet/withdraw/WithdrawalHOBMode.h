#pragma once

// WithdrawalHOBMode stands in for the account form where the money goes to the outside wallet, whose account
// is bound on the wallet's own pages.

#include "engine/LatestCall.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"
#include "wallet/withdraw/WithdrawChannel.h"

class WithdrawalHOBMode : public UIComponent {
 public:
  Part<ButtonItem> ViewButton{this, "ViewButton"};
  Part<ButtonItem> BindButton{this, "BindButton"};
  Part<PictureSlot> BOHIcon{this, "BOHIcon"};
  Part<TextItem> NameText{this, "WalletName"};

  Event<> Changed;

  void Show(const WithdrawChannel& channel);
  void Hide();
  // Whether the player's wallet is bound. False while the server is being asked.
  bool IsBind() const { return isBind_.Get(); }

 protected:
  void OnCreate() override;

 private:
  Task<> UpdateHobInfo(int waitMilliseconds);
  Task<bool> AskForBinding();
  void UpdateState(bool isBind, bool isChecking);
  Task<> OpenWalletPage();

  Property<bool> isBind_{this, "bound"};
  Property<bool> isChecking_{this, "checking"};
  QString accountId_;
  std::optional<int64_t> lastAPITime_;
  // The wallet's page was opened: the binding is asked for again when the player is back.
  bool isUpdateHobInfo_ = false;
  LatestCall refreshes_;
};
