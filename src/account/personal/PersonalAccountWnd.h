#pragma once

// The Account tab: who plays, or the way to log in, and the entries to all that is the player's own. It is
// refreshed in place whenever the player changes.

#include "account/personal/PersonalActivityUnit.h"
#include "account/personal/PlayerInfoBlock.h"
#include "engine/scene/ScrollViewItem.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/carousel/CarouselController.h"
#include "ui/inputs/LanguageSelector.h"

class PersonalAccountWnd : public BaseCanvasWnd {
 public:
  Part<ScrollViewItem> MainScroll{this, "MainScroll"};
  Part<::LanguageSelector> LanguageSelector{this, "LanguageSelector"};
  Part<ButtonItem> NewMessageBtn{this, "NewMessageBtn"};
  Part<QQuickItem> PlayerNoLogin{this, "PlayerNoLogin"};
  Part<ButtonItem> RegisterButton{this, "RegisterButton"};
  Part<ButtonItem> LoginButton{this, "LoginButton"};
  Part<TextItem> RegisteBonusText{this, "RegisteBonusText"};
  Part<PlayerInfoBlock> PlayerInfo{this, "PlayerInfo"};
  Part<QQuickItem> CommonButtonArea{this, "CommonButtonArea"};
  Part<ButtonItem> SignInBtn{this, "SignInBtn"};
  Part<ButtonItem> CommonGiftCertificateBtn{this, "CommonGiftCertificateBtn"};
  Part<ButtonItem> VIPExclusiveBonusBtn{this, "VIPExclusiveBonusBtn"};
  Part<PersonalActivityUnit> ActivityUnit{this, "ActivityUnit"};
  Part<CarouselController> Carousel{this, "Carousel"};
  Part<ButtonItem> AccountUpgradeBtn{this, "AccountUpgradeBtn"};
  Part<ButtonItem> SecurityCenterBtn{this, "SecurityCenterBtn"};
  Part<ButtonItem> GiftCertificateBtn{this, "GiftCertificateBtn"};
  Part<ButtonItem> BetHistoryBtn{this, "BetHistoryBtn"};
  Part<ButtonItem> RedemptionCodeBtn{this, "RedemptionCodeBtn"};
  Part<ButtonItem> NewsCenterBtn{this, "NewsCenterBtn"};
  Part<ButtonItem> FAQBtn{this, "FAQBtn"};
  Part<ButtonItem> LanguageBtn{this, "LanguageListBtn"};
  Part<ButtonItem> SettingBtn{this, "SettingBtn"};
  Part<ButtonItem> LogoutBtn{this, "LogoutBtn"};

  Property<bool> SignInReddot{this, "SignInBtn", "dot"};
  Property<bool> VIPExclusiveRedPointObj{this, "VIPExclusiveBonusBtn", "dot"};
  Property<bool> GiftCertificateRedPoint{this, "hasCoupons"};
  Property<bool> SecurityCenterWarning{this, "SecurityCenterBtn", "dot"};
  Property<QString> SecurityCenterBonusText{this, "SecurityCenterBtn", "tag"};
  Property<QString> CurrtenLanguageText{this, "LanguageListBtn", "value"};
  // The number of unread messages, on the entry to the messages and on the bell.
  Property<QString> NewsTipNumText{this, "NewsCenterBtn", "count"};
  Property<QString> MessageCountText{this, "MessageCount", "count"};

  void SetData(Action closeAction);
  void ClickCloseBtn() override;
  // Shows the picture of the site's agent activity until the next refresh. Nothing in the client calls it.
  void ShowInviteFriend();

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  using Ticket = LatestCall::Ticket;

  void WireEntries();

  // Shows the page anew. A page that is covered waits until it is seen again.
  void Refresh();
  void ShowOthersButton(bool isLogin, bool isGuest);
  Task<> GetActivityList(Ticket refresh);
  Task<> GetActivityInfo(Ticket refresh);
  Task<> GetAdCarouselAsync(Ticket refresh);
  void CheckSecurityCenter();
  Task<> CheckSecurityCenterReddotAsync();
  void ShowReddot();
  void ShowMessageCount();

  void ClickVIPExclusiveBonusBtn();
  void ClickLanguageBtn();
  void ClickLogoutBtn();

  std::vector<ActivityListData> LobbyActivityList;  // sorted by their order numbers
  QString shownPlayer_;                             // the page scrolls to its top when this changes
  LatestCall refreshes_;
  LatestCall securityChecks_;
  bool isRefreshDue_ = false;
};
