#include "wallet/withdraw/WithdrawalPage.h"

#include "account/BoundAccount.h"
#include "account/PhoneProof.h"
#include "data/AskAgain.h"
#include "data/DataOrToast.h"
#include "data/FetchSiteData.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SmsCaptchaManager.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/ActivityList.h"
#include "services/wallet/DepositService.h"
#include "services/wallet/WithdrawService.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "wallet/payment/AmountBonuses.h"
#include "wallet/withdraw/LastWithdrawal.h"
#include "wallet/withdraw/WithdrawOrder.h"

REGISTER_COMPONENT(WithdrawalPage);

namespace {

constexpr int kRebatePauseMilliseconds = 250;

}  // namespace

void WithdrawalPage::OnCreate() {
  Listen(ChannelMenu->Chosen, [this](const WithdrawChannel& channel) { ChooseChannel(channel); });
  Listen(AmountEntry->Changed, [this] { Run(ShowAmount()); });
  Listen(AccountForm->Changed, [this] { CheckAllWithdrawalInput(); });
  Listen(HOBMode->Changed, [this] { CheckAllWithdrawalInput(); });
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] { RefreshUnasked(); });
  Listen(AskAgain(), [this] {
    // After a logout these requests would ask the player to log in.
    if (!session_.IsCurrent()) return;
    Run(LoadAside());
    Run(Quietly([this] { return ChannelMenu->LoadBonuses(); }));
    if (phase_.Get() != "ready") return;
    // While withdrawals are blocked, the push that tells of the block's end may have been lost.
    if (IsAudit()) return RefreshUnasked();
    Run(LoadQuickAmountBonuses());
    if (Preview->PerRebateAmountText.Get().isEmpty()) Run(ShowAmount());
  });
  OnTap(SubmitBtn, [this] { return Send(ClickSubmitBtn()); });
  OnTap(AccountForm->BindBtn, [this] { return Send(ClickBindBtn()); });
  SubmitBtn->SetCaption(TextOf("WithdrawSubmit"));
  OnTap(TransactionsBtn, [] { LobbyScene::Instance()->OpenAccountDetailWnd(); });
  OnTap(HelpBtn, [this] { ClickHelpBtn(); });
  OnTap(ChatButton, [] { CustomerServiceController::OpenPopup(); });
  CustomerServiceController::HideWithoutPage(*ChatButton);
  OnTap(RetryBtn, [this] {
    if (!IsSamePlayer()) return;
    isOutcomeUnknown_ ? Run(PlayerInfoDataCallBack()) : Reload();
  });
  OnTap(RetryFieldsBtn, [this] { Run(SetPageData()); });
}

// In a window above, the player may have spent coins on his turnover, which changes the figures.
void WithdrawalPage::OnEnable() {
  if (phase_.Get() == "ready" || isOutcomeUnknown_) RefreshUnasked();
}

// A decision that the page has shown counts as read. But while the page loads anew after an order, the
// decision on that order is yet to come.
void WithdrawalPage::OnDestroy() {
  if (isDecided_.Get() && phase_.Get() == "ready") LastWithdrawal::Instance().TakeToldDecision();
}

void WithdrawalPage::RefreshUnasked() {
  Run(Attempt("a withdrawal's figures", [this] { return PlayerInfoDataCallBack(); }));
}

void WithdrawalPage::SetData(Action backAction) {
  backAction_ = std::move(backAction);
  Reload();
  Run(Attempt("the latest withdrawals",
              [this] { return WinPlayers->SetData(DepositWinPlayer::WinPlayerType::withdraw); }));
}

void WithdrawalPage::Reload() {
  if (IsAlive()) Run(Load());
}

Task<> WithdrawalPage::Load() {
  const auto load = loads_.Begin();
  // No greeting opens over the form until it is back with what the player has typed.
  const auto noGreeting = PopupProcess::HoldBack();
  for (LatestCall* calls : {&statuses_, &newbieLimits_, &forms_, &quickBonuses_, &rebates_}) calls->Drop();
  if (!session_.IsCurrent()) hasRecharge_ = true;
  session_ = {};
  newbieLimit_.reset();
  isOutcomeUnknown_ = false;
  phase_.Set("loading");
  HOBMode->Hide();
  formPhase_.Set("loading");
  AccountForm->Clear();
  co_await LastWithdrawal::Instance().Order.UntilAnswered();
  if (!load.IsLatest() || !IsAlive()) co_return;

  const auto banksOnTheirWay = DataOrToast("the banks", DepositService::GetBankList());
  hasNews_ = false;
  const auto figuresOnTheirWay = ResetData();
  Run(Quietly([this] { return ChannelMenu->LoadBonuses(); }));
  const auto aside = WaitAtMost(kAsidePatienceMilliseconds, LoadAside());
  const bool hasSite = co_await LoadSite();
  co_await aside;
  if (!load.IsLatest() || !IsAlive()) co_return;
  if (hasSite) AskForPhoneVerification();
  const auto banks = co_await banksOnTheirWay;
  const auto figures = co_await figuresOnTheirWay;
  if (!load.IsLatest()) co_return;
  if (!hasSite || !figures) co_return phase_.Set("failed");

  figures_ = *figures;
  bankLists_ = banks;
  ShowFigures();
  isBlocked_.Set(IsAudit());
  Tips->setVisible(figures_.Rules.WithdrawData.WithdrawLimitRechargeMin > 0 && !IsAudit());
  phase_.Set(figures_.Channels.empty() ? "empty" : "ready");
  ChannelMenu->SetData(figures_.Channels);
  MainScroll->ScrollTo({});
  if (hasNews_) RefreshUnasked();
}

Task<bool> WithdrawalPage::LoadSite() {
  try {
    co_await FetchSiteData();
    co_return true;
  } catch (const std::exception&) {
    LogError("the site's data for a withdrawal", std::current_exception());
    co_return false;
  }
}

// Loads what only newcomers are told. The page can do without it.
Task<> WithdrawalPage::LoadAside() {
  return WhenAll({Attempt("the activities' status", [this] { return LoadStatus(); }),
                  Attempt("the newcomers' withdrawal limit", [this] { return LoadNewbieLimit(); })});
}

Task<> WithdrawalPage::LoadStatus() {
  const auto load = statuses_.Begin();
  const auto status =
      co_await DataOrToast("the activities' status", ActivityService::UserActivityStatusAsync());
  if (!load.IsLatest() || !IsAlive() || !status) co_return;
  hasRecharge_ = status->HasRecharge;
  if (phase_.Get() == "ready" || phase_.Get() == "empty") ShowFigures();
}

Task<> WithdrawalPage::LoadNewbieLimit() {
  const auto load = newbieLimits_.Begin();
  co_await Attempt("the activities' switches", [] { return ActivityData::Instance().GetActivityInfo(); });
  const auto limit = co_await WithdrawReminder::GetNewbieLimit();
  if (!load.IsLatest() || !IsAlive()) co_return;
  newbieLimit_ = limit;
  if (phase_.Get() == "ready" || phase_.Get() == "empty") ShowFigures();
}

// Loads the figures. Absent unless everything has come that the amounts depend on.
Task<std::optional<WithdrawalPage::Figures>> WithdrawalPage::ResetData() {
  if (!PlayerInformation::Instance().IsLogin()) co_return std::nullopt;
  const auto accountsCall = BoundAccounts();
  const auto listCall = DataOrToast("the ways to withdraw", WithdrawService::GetWithdrawListAsync());
  const auto auditCall = DataOrToast("the audit", WithdrawService::GetImmediateAuditResultAsync());
  const auto accounts = co_await accountsCall;
  const auto list = co_await listCall;
  const auto audit = co_await auditCall;
  if (!accounts || !list || !audit) co_return std::nullopt;
  co_return Figures{WithdrawRules(*list, *audit), WithdrawChannel::ListOf(*accounts, *list)};
}

void WithdrawalPage::AskForPhoneVerification() const {
  const auto& player = PlayerInformation::Instance().PlayerData();
  if (!player || player->IsValidPhone || PhoneProof::WasGiven()) return;
  const auto& info = ActivityData::Instance().ActivityInfoData;
  const bool isForActivity = info && info->RookieConfigData && info->RookieConfigData->HasPhoneVerified;
  if (!isForActivity && !LobbyGameListData::Instance().SiteData->IsWithdrawSmsSend) return;
  UIGlobal::DialogManager().ShowPopupPhoneVerification(
      isForActivity ? SmsCaptchaType::Activity_SmsVerifyCode : SmsCaptchaType::Withdraw_SmsVerifyCode,
      backAction_);
}

void WithdrawalPage::ShowFigures() {
  const WithdrawListData& list = figures_.Rules.WithdrawData;
  LastWithdrawal& last = LastWithdrawal::Instance();
  // After another login the figures are those of the player before, until they have loaded anew.
  if (list.Withdrawing && session_.IsCurrent()) last.TakeUnderReview();
  // Where withdrawals are closed, the list says nothing of the player.
  isDecided_.Set(last.IsExpected() && list.IsOpen && !list.Withdrawing);
  ShowBalance();
  Reminder->ShowAudit(figures_.Rules, newbieLimit_);
}

void WithdrawalPage::ShowBalance() {
  const WithdrawRules& rules = figures_.Rules;
  CurrentAmountText->SetText(rules.WithdrawableText());
  LockeObj->setVisible(rules.IsCapped(hasRecharge_));
  LockAmountText->SetText(rules.Limits.HasMaximum() ? "/ " + Money::Figure(rules.WithdrawData.WithdrawMax())
                                                    : QString());
  AvailableText->SetText(rules.IsOnlyBalanceEnough() ? HelpText() : QString());
  AccountForm->SetOrderable(!IsAudit() && rules.IsAnyAvailable());
}

// Loads the figures anew. What the player has entered stays, unless withdrawals have become blocked or free.
// After an order without an answer the figures show whether it was placed, and until then none can be sent.
Task<> WithdrawalPage::PlayerInfoDataCallBack() {
  hasNews_ = true;
  if (!Object()->IsActive()) co_return;
  if (!session_.IsCurrent()) co_return Reload();
  if (phase_.Get() != "ready" && !isOutcomeUnknown_) co_return;
  const auto load = loads_.Begin();
  Run(LoadAside());
  const auto figures = co_await ResetData();
  if (!load.IsLatest() || !IsAlive()) co_return;
  if (isOutcomeUnknown_) phase_.Set(figures ? "ready" : "failed");
  if (!figures) co_return;
  isOutcomeUnknown_ = false;
  if (figures->Rules.WhatBlocks() != figures_.Rules.WhatBlocks()) co_return Reload();
  const bool hasNewLimits = figures->Rules.Limits != figures_.Rules.Limits;
  figures_ = *figures;
  ShowFigures();
  if (IsAudit()) co_return;
  if (hasNewLimits) {
    AmountEntry->Renew(figures_.Rules);
    Run(LoadQuickAmountBonuses());
  }
  co_await ShowAmount();
}

void WithdrawalPage::ChooseChannel(const WithdrawChannel& channel) {
  // A second tap on the chosen channel leaves what the player has filled in. An outside wallet is asked anew.
  if (formPhase_.Get() == "ready" && !channel.IsOutsideWallet() &&
      channel.OrderCode() == channel_.OrderCode())
    return;
  channel_ = channel;
  selectQuickBonusData_.clear();
  Run(SetPageData());
  if (IsAudit()) return;
  AmountEntry->SetData(figures_.Rules);
  // After an order the amount begins empty, so that the same isn't ordered again by mistake. It does so after
  // a new login, too, as the player may have ordered on another device.
  if (isDecided_.Get() || !openedIn_.IsCurrent()) AmountEntry->Clear();
  Run(LoadQuickAmountBonuses());
}

Task<> WithdrawalPage::SetPageData() {
  const auto form = forms_.Begin();
  const auto noGreeting = PopupProcess::HoldBack();
  formPhase_.Set("loading");
  AccountForm->Clear();
  channel_.IsOutsideWallet() ? HOBMode->Show(channel_) : HOBMode->Hide();
  co_await UntilAccountIsBound();
  if (!form.IsLatest()) co_return;
  const auto fields = co_await DataOrToast("the form's fields",
                                           WithdrawService::GetWithdrawFieldsAsync(channel_.OrderCode(), ""));
  if (!form.IsLatest()) co_return;
  // The banks may have failed to load with the page, and without them the player couldn't choose his.
  if (fields && bankLists_.empty() &&
      std::ranges::any_of(fields->TypeList, &TransferFieldData::IsBankChoice)) {
    const auto banks = co_await ValueOrToast("the banks", DepositService::GetBankList());
    if (!form.IsLatest()) co_return;
    if (!banks) co_return formPhase_.Set("failed");
    bankLists_ = *banks;
  }
  formPhase_.Set(fields ? "ready" : "failed");
  if (fields) AccountForm->SetData(channel_, *fields, bankLists_);
}

Task<> WithdrawalPage::LoadQuickAmountBonuses() {
  const auto request = quickBonuses_.Begin();
  const auto bonuses = co_await GetQuickAmountBonusListAsync(figures_.Rules.WithdrawData.QuickAmountList);
  if (!request.IsLatest() || !bonuses) co_return;
  selectQuickBonusData_ = *bonuses;
  AmountEntry->ShowBonuses(*bonuses);
}

Task<> WithdrawalPage::ShowAmount() {
  const auto request = rebates_.Begin();
  const WithdrawCosts costs = figures_.Rules.CostsOf(AmountEntry->SubmitAmount());
  const QString channelName = channel_.MonetaryInfo.ChannelName;
  Preview->ShowSubmitAmountResult(costs, figures_.Rules.AuditData);
  GetAmountText->SetText(Money::Text(std::max(costs.GetGetAmount(), Decimal())));
  const Decimal total = costs.SubmitAmount - costs.GetGetAmount();
  CostsText->SetText(total > 0 ? TextOf("WithdrawAfterCosts", {{"Money", Money::Text(total)}}) : QString());
  CheckAllWithdrawalInput();

  // A quick amount's rebate is known already; any other is asked for when the typing pauses.
  Preview->ShowPerRebate(selectQuickBonusData_, costs.SubmitAmount, channelName);
  if (costs.SubmitAmount.IsZero()) co_return;
  co_await Delay(kRebatePauseMilliseconds);
  if (!request.IsLatest() || !IsAlive()) co_return;
  const std::vector<Decimal> amounts{costs.SubmitAmount};
  const auto bonuses = co_await GetQuickAmountBonusListAsync(amounts);
  if (request.IsLatest() && bonuses) Preview->ShowPerRebate(*bonuses, costs.SubmitAmount, channelName);
}

Task<std::optional<std::vector<QuickAmountBonusData>>> WithdrawalPage::GetQuickAmountBonusListAsync(
    const std::vector<Decimal>& amounts) const {
  return AmountBonusesOf([&] {
    return WithdrawService::GetWithdrawQuickAmountBonusList(channel_.MonetaryInfo.ChannelCode, amounts);
  });
}

// Tells the player what is missing before he can order. Empty when nothing is. Whether he has the money is
// for the server to say: it may lie in games until the order collects it.
QString WithdrawalPage::WhatIsMissing() const {
  const Decimal& amount = AmountEntry->SubmitAmount();
  if (AccountForm->IsEditing()) return TextOf("WithdrawNeedsBind");
  if (amount.IsZero()) return TextOf("WithdrawNeedsAmount");
  if (figures_.Rules.CostsOf(amount).GetGetAmount() <= 0) return TextOf("WithdrawNeedsMoreThanCosts");
  if (channel_.IsOutsideWallet() && !HOBMode->IsBind()) return TextOf("WithdrawNeedsWallet");
  if (formPhase_.Get() != "ready" || !AccountForm->IsAccountComplete()) return TextOf("WithdrawNeedsAccount");
  if (AccountForm->LacksNetwork()) return TextOf("MultipleWithdrawalSelectProtocol");
  return {};
}

void WithdrawalPage::CheckAllWithdrawalInput() {
  const QString missing = WhatIsMissing();
  if (!missing.isEmpty()) CheckRuleBtn->SetCaption(missing);
  CheckRuleBtn->setVisible(!missing.isEmpty());
  SubmitBtn->setVisible(missing.isEmpty());
}

// The page belongs to the login for which it was loaded. After another login it loads anew, and the caller
// must send nothing.
bool WithdrawalPage::IsSamePlayer() {
  if (!LobbyScene::PassesLoginGate(WhileHere([this] { Reload(); }))) return false;
  if (session_.IsCurrent()) return true;
  Reload();
  return false;
}

Task<> WithdrawalPage::Send(Task<> request) {
  isSending_.Set(true);
  const auto release = qScopeGuard([this] {
    if (IsAlive()) isSending_.Set(false);
  });
  co_await request;
}

Task<> WithdrawalPage::ClickBindBtn() {
  if (!IsSamePlayer()) co_return;
  co_await AccountForm->Bind();
  // The figures hold the channels' accounts, too, and have to be read anew.
  RefreshUnasked();
}

Task<> WithdrawalPage::ClickSubmitBtn() {
  if (!IsSamePlayer() || phase_.Get() != "ready" || IsAudit() || !WhatIsMissing().isEmpty()) co_return;
  const PlayerSession::Owner owner;
  AccountForm->RememberNetwork();
  const auto outcome = co_await WithdrawOrder::Place({.ChannelCode = channel_.OrderCode(),
                                                      .Network = AccountForm->ChannelTypeCode(),
                                                      .Amount = AmountEntry->SubmitAmount(),
                                                      .Account = AccountForm->GetAllDepositInput().value()});
  if (!IsAlive() || owner.Now() != PlayerSession::Presence::Here) co_return;
  if (outcome == WithdrawOrder::Outcome::Placed) co_return Reload();
  // A page that is loading anew has waited for this outcome, and will show it.
  if (phase_.Get() != "ready") co_return;
  // Customer service may have changed the account on file, and with the old one each further try would fail.
  if (outcome == WithdrawOrder::Outcome::Refused) co_return co_await SetPageData();
  if (outcome != WithdrawOrder::Outcome::Unknown) co_return;
  isOutcomeUnknown_ = true;
  co_await PlayerInfoDataCallBack();
}

// Explains what makes money available to withdraw.
QString WithdrawalPage::HelpText() const {
  if (!figures_.Rules.IsCapped(hasRecharge_)) return TextOf("WithdrawalHelpContent_1");
  return TextOf(
      "WithdrawalHelpContent_2",
      {{"Currency", Money::Sign()}, {"Money", Money::Figure(figures_.Rules.WithdrawData.MaxBalance)}});
}

void WithdrawalPage::ClickHelpBtn() const {
  UIGlobal::DialogManager().ShowPopPrompt(
      {.Title = TextOf("WithdrawalHelpTitle"),
       .Content = HelpText(),
       .ComfirmAction = [] { LobbyScene::Instance()->BackToLobbyHomeWnd(); },
       .ShowCloseBtn = true,
       .ComfirmBtnName = TextOf("AccountDetailGameBtn")});
}
