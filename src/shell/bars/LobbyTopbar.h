#pragma once

// The strip above the lobby's pages. A player sees his balance and the ways to deposit and withdraw, a
// visitor the ways to log in and register.

#include "core/common/Ref.h"
#include "engine/scene/PictureItem.h"
#include "shell/bars/WithdrawTip.h"
#include "ui/art/CountUpItem.h"
#include "ui/loading/PageFigures.h"
#include "ui/motion/RandomAniClipConditions.h"

struct CashVoucherConfigData;

class LobbyTopbar : public UIComponent {
 public:
  // Null while no lobby is loaded.
  static LobbyTopbar* Current();

  Part<ButtonItem> SidebarButton{this, "SidebarButton"};
  Part<QQuickItem> PointObject{this, "PointObject"};
  Part<ButtonItem> LogoButton{this, "LogoButton"};
  Part<PictureItem> LogoImage{this, "LogoImage"};
  Part<ButtonItem> RefreshButton{this, "RefreshButton"};
  Part<QQuickItem> RefreshImage{this, "RefreshImage"};
  Part<TextItem> CurrencyUnitText{this, "CurrencyUnitText"};
  Part<CountUpItem> AmountText{this, "TopbarAmount"};
  Part<ButtonItem> DepositButton{this, "DepositButton"};
  Part<RandomAniClipConditions> DepositClips{this, "DepositClips"};
  Part<ButtonItem> DepositMoreButton{this, "DepositMoreButton"};
  Part<QQuickItem> DepositMoreList{this, "DepositMoreList"};
  Part<ButtonItem> DepositMoreBackdrop{this, "DepositMoreBackdrop"};
  Part<ButtonItem> CashcouponButton{this, "CashcouponButton"};
  Part<ButtonItem> WithdrawButton{this, "WithdrawButton"};
  Part<ButtonItem> LoginButton{this, "TopbarLoginButton"};
  Part<ButtonItem> RegisterButton{this, "TopbarRegisterButton"};
  Part<TextItem> BonusTipText{this, "BonusTipText"};
  Part<::WithdrawTip> WithdrawTip{this, "WithdrawTip"};

  // Opens the bubble that tells how much can be withdrawn, if the site's audit model has one.
  void OpenWithdrawBubble();
  void CloseDepositMoreList() { DepositMoreList->setVisible(false); }

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void ForgetBalance();
  void SetData();
  Task<> UpdateAmt(bool isPlayAnim);
  Task<> UpdateBonusTip();
  Task<> LoadCashVoucherConfigAsync();
  Task<Ref<CashVoucherConfigData>> GetConfigAsync();
  Task<> OnClickRefresh();
  Task<> OnClickCashcoupon();
  void ShowNewsPoint();

  Decimal balance_;
  Decimal canWithdrawAmount_;
  PageFigures figures_{this};
  Property<bool> isLoggedIn_{this, "loggedIn"};
};
