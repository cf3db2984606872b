#pragma once

// DepositPage is the deposit form, in its window or as a tab of the lobby: channel, pay account, amount,
// voucher and what they bring. DepositRules does the reckoning. DepositPage.cpp loads and chooses the
// account, DepositPageAmount.cpp has the amount and the vouchers, DepositPageSubmit.cpp the order.

#include "engine/scene/TextFieldItem.h"
#include "services/PlayerSession.h"
#include "ui/text/CountDown.h"
#include "wallet/deposit/ChooseDepositMoneyItem.h"
#include "wallet/deposit/DepositExternalWallet.h"
#include "wallet/deposit/DepositOrder.h"
#include "wallet/deposit/DepositRules.h"
#include "wallet/deposit/DepositWayScroll.h"
#include "wallet/deposit/DepositWinPlayer.h"
#include "wallet/deposit/PaymentWayScroll.h"
#include "wallet/payment/DepositSummary.h"
#include "wallet/payment/PayAccountForm.h"

class TransferPaymentWnd;

class DepositPage : public ClosableComponent {
 public:
  Part<ScrollViewItem> MainScrollRect{this, "MainScrollRect"};
  Part<::DepositWayScroll> DepositWayScroll{this, "DepositWayScroll"};
  Part<::PaymentWayScroll> PaymentWayScroll{this, "PaymentWayScroll"};
  Part<DepositExternalWallet> ExternalWallet{this, "ExternalWallet"};
  Part<PayAccountForm> Form{this, "Form"};
  Part<TextItem> RecommendWalletText{this, "RecommendWalletText"};
  Part<TextItem> UnitText{this, "UnitText"};
  Part<TextItem> DepositMoneyTitleText{this, "DepositMoneyTitleText"};
  Part<TextFieldItem> MoneyInputField{this, "MoneyInputField"};
  Part<ButtonItem> CleanInputBtn{this, "CleanInputBtn"};
  UnitGroup<ChooseDepositMoneyItem> QuickMoneyItems{this, "QuickMoneyItemTemplate"};
  Part<QQuickItem> CashVoucherObj{this, "CashVoucherObj"};
  Part<ButtonItem> CashVoucherDetailBtn{this, "CashVoucherDetailBtn"};
  Part<ButtonItem> CashVoucherOptionBtn{this, "CashVoucherOptionBtn"};
  Part<DepositSummary> Summary{this, "Summary"};
  Part<DepositWinPlayer> WinPlayers{this, "WinPlayers"};
  Part<TextItem> GetMoneyText{this, "TotalMoneyText"};
  Part<ButtonItem> SubmitBtn{this, "SubmitBtn"};
  Part<ButtonItem> CheckRuleBtn{this, "CheckRuleBtn"};
  Part<ButtonItem> ChatButton{this, "ChatButton"};
  Part<ButtonItem> RetryButton{this, "RetryButton"};
  Part<ButtonItem> RetryFieldsBtn{this, "RetryFieldsBtn"};
  Part<QQuickItem> GuestUpgradeTipUnit{this, "GuestUpgradeTipUnit"};
  Part<ButtonItem> GuestUpgradeBtn{this, "GuestUpgradeBtn"};

  // An amount of 0 or less presets none.
  void SetData(const Decimal& defaultAmount, const Ref<ReliefRechargeResult>& relief, Action backAction);
  // Takes new values into a page that is open already. What isn't given stays as it is, unless the chosen
  // channel doesn't pay the extra: then the page loads anew with one that does.
  void TakeUp(const Decimal& amount, const Ref<ReliefRechargeResult>& relief);

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  enum class Phase { Loading, Switching, Ready, Unavailable };

  Task<> Load();
  void GiveUp();
  Task<> LoadMaxBonuses();
  Task<> LoadBanks();
  Task<> LoadPlayer();
  Task<> FetchPlayer();
  bool IsLoadingPlayer() const { return playerOnItsWay_ && !playerOnItsWay_->IsDone(); }
  Task<> LoadQuickBonuses();
  Task<> ReloadOffers();
  Task<> FillGaps();
  void ShowReferralRate(const Decimal& rate);
  void SetRelief(const Ref<ReliefRechargeResult>& relief);
  Task<bool> CheckRelief();
  Task<> GetFirstRechargeCashbackInfo();
  void FollowCashback(const Decimal& minutes);
  void ShowChannels();
  bool IsInUse(const QString& tapped, const QString& selected) const;
  Task<> ClickRechargeChannel(RechargeChannelsData channel);
  Task<> ClickPayAccount(PayAccount account);
  Task<std::optional<std::vector<TransferFieldData>>> GetForm(PayAccount account);
  void Enter(Phase phase);
  void CheckAllDepositInput();
  bool IsComplete() const;
  void ClickGuestUpgradeBtn();

  void BindAmount();
  void ShowLimits();
  void MakeQuickMoneyItem();
  void ShowQuickBonuses();
  void OnAmountTyped(const QString& text);
  void SetAmount(const Decimal& amount);
  void TakeAmount(const Decimal& amount, int patienceMilliseconds);
  Task<> AskForBonus(int patienceMilliseconds);
  void ShowSubmitAmountResult();
  void ShowCashVoucher();
  void ClickCashVoucherOptionBtn();
  void CheckUseCashVoucher();

  void SubmitDeposit();
  Task<> SubmitAfterLogin();
  Task<bool> HasNewPlayersOffers();
  Task<> LoadNewPlayer();
  Task<> GoOnByAccountType();
  bool HasEnded(const QString& voucherId) const;
  Task<> TransferPaymentSubmitPay(DepositOrder order, std::shared_ptr<TransferPaymentWnd> wnd);
  Task<bool> SendSubmitPay(DepositOrder order);
  Task<> TellPaidFromWallet();
  void RefreshAfterOrder(const DepositOrder& order, bool isPlaced);
  void BeginAnew();
  Task<bool> ReadWhatIsLeft();

  static Task<std::optional<std::vector<QuickAmountBonusData>>> GetQuickAmountBonusListAsync(
      const QString& channelCode, const std::vector<Decimal>& amounts);
  static bool IsTransfer(const PayAccount& account);

  std::vector<RechargeChannelsData> RechargeChannels;
  std::vector<PayAccountMaxBonuData> MaxBonuDatas;
  std::vector<BankListData> BankLists;
  RechargeChannelsData SelectChannel;
  PayAccount SelectedPayAccount;
  DepositRules rules_;
  std::vector<QuickAmountBonusData> quickBonuses_;
  std::vector<QuickAmountBonusData> amountBonuses_;
  std::optional<Task<>> bonusOnItsWay_;
  std::optional<Task<>> playerOnItsWay_;
  // Loads what the page can do without. The first form waits for it, but only for some seconds.
  std::optional<Task<>> aside_;
  // The id of the voucher that went with the latest order, until the server tells whether it is still there.
  QString spentVoucher_;

  Phase phase_ = Phase::Loading;
  // The login whose vouchers and bonuses the page holds, and whether the last try to load them succeeded.
  PlayerSession::Ticket loadedFor_;
  bool hasOffers_ = false;
  bool isOrdering_ = false;
  LatestCall selections_;
  LatestCall playerLoads_;
  LatestCall fills_;
  LatestCall cashbackLoads_;
  CountDown cashbackTime_;
  LatestCall quickBonusLoads_;
  LatestCall bonusRequests_;

  Property<QString> shownPhase_{this, "phase"};
  Property<bool> hasChannels_{this, "hasChannels"};
  Property<bool> hasFailed_{this, "hasFailed"};
  Property<bool> lacksForm_{this, "lacksForm"};
  Property<bool> hasVoucher_{this, "hasVoucher"};
  Property<bool> pointsAtVoucher_{this, "pointsAtVoucher"};
};
