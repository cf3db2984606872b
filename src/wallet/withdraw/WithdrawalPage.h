#pragma once

// WithdrawalPage is where a player takes money out. It loads the figures, leads its units through the choice
// of channel, amount and account, and places the order.

#include "services/PlayerSession.h"
#include "wallet/deposit/DepositWinPlayer.h"
#include "wallet/withdraw/WithdrawAccountForm.h"
#include "wallet/withdraw/WithdrawAmountEntry.h"
#include "wallet/withdraw/WithdrawPreview.h"
#include "wallet/withdraw/WithdrawReminder.h"
#include "wallet/withdraw/WithdrawalChannelMenu.h"
#include "wallet/withdraw/WithdrawalHOBMode.h"

class WithdrawalPage : public UIComponent {
 public:
  Part<ScrollViewItem> MainScroll{this, "MainScroll"};
  Part<TextItem> CurrentAmountText{this, "CurrentAmountText"};
  Part<TextItem> AvailableText{this, "AvailableText"};
  Part<QQuickItem> LockeObj{this, "LockeObj"};
  Part<TextItem> LockAmountText{this, "LockAmountText"};
  Part<ButtonItem> TransactionsBtn{this, "TransactionsBtn"};
  Part<WithdrawReminder> Reminder{this, "Reminder"};
  Part<WithdrawalChannelMenu> ChannelMenu{this, "ChannelMenu"};
  Part<WithdrawAmountEntry> AmountEntry{this, "AmountEntry"};
  Part<WithdrawPreview> Preview{this, "ResultObj"};
  Part<WithdrawAccountForm> AccountForm{this, "AccountForm"};
  Part<WithdrawalHOBMode> HOBMode{this, "WithdrawalHOBMode"};
  Part<QQuickItem> Tips{this, "Tips"};
  Part<DepositWinPlayer> WinPlayers{this, "WinPlayers"};
  Part<TextItem> GetAmountText{this, "GetAmountText"};
  Part<TextItem> CostsText{this, "CostsText"};
  Part<ButtonItem> SubmitBtn{this, "SubmitBtn"};
  // Stands in the submit button's place and says what is missing.
  Part<ButtonItem> CheckRuleBtn{this, "CheckRuleBtn"};
  Part<ButtonItem> HelpBtn{this, "HelpBtn"};
  Part<ButtonItem> ChatButton{this, "ChatButton"};
  Part<ButtonItem> RetryBtn{this, "RetryBtn"};
  Part<ButtonItem> RetryFieldsBtn{this, "RetryFieldsBtn"};

  void SetData(Action backAction);

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDestroy() override;

 private:
  struct Figures {
    WithdrawRules Rules;
    std::vector<WithdrawChannel> Channels;
  };

  void Reload();
  Task<> Load();
  static Task<bool> LoadSite();
  Task<> LoadAside();
  Task<> LoadStatus();
  Task<> LoadNewbieLimit();
  static Task<std::optional<Figures>> ResetData();
  void AskForPhoneVerification() const;
  void ShowFigures();
  void ShowBalance();
  Task<> PlayerInfoDataCallBack();
  void RefreshUnasked();

  void ChooseChannel(const WithdrawChannel& channel);
  Task<> SetPageData();
  Task<> LoadQuickAmountBonuses();
  Task<> ShowAmount();
  Task<std::optional<std::vector<QuickAmountBonusData>>> GetQuickAmountBonusListAsync(
      const std::vector<Decimal>& amounts) const;

  bool IsAudit() const { return figures_.Rules.WhatBlocks() != WithdrawRules::Block::None; }
  QString WhatIsMissing() const;
  void CheckAllWithdrawalInput();
  bool IsSamePlayer();
  Task<> Send(Task<> request);
  Task<> ClickBindBtn();
  Task<> ClickSubmitBtn();
  QString HelpText() const;
  void ClickHelpBtn() const;

  // Both phases are "loading", "ready" or "failed"; the page's can also be "empty". formPhase_ is that of the
  // chosen channel's form.
  Property<QString> phase_{this, "phase"};
  Property<QString> formPhase_{this, "formPhase"};
  Property<bool> isBlocked_{this, "blocked"};
  // Whether the player's last withdrawal has been decided. How it was decided stands in his transactions.
  Property<bool> isDecided_{this, "decided"};
  Property<bool> isSending_{this, "sending"};

  Action backAction_;
  const PlayerSession::Ticket openedIn_;
  PlayerSession::Ticket session_;
  // Whether the last order got no answer, and the figures haven't told yet whether it was placed.
  bool isOutcomeUnknown_ = false;
  // Something has changed since the figures were asked for.
  bool hasNews_ = false;
  Figures figures_;
  std::vector<BankListData> bankLists_;
  // hasRecharge_ and newbieLimit_ may come later than the page. Until then the player counts as one who has
  // deposited, so that nobody who has is told of the cap that a first deposit lifts.
  bool hasRecharge_ = true;
  std::optional<Decimal> newbieLimit_;
  WithdrawChannel channel_;
  std::vector<QuickAmountBonusData> selectQuickBonusData_;
  LatestCall loads_, statuses_, newbieLimits_, forms_, quickBonuses_, rebates_;
};
