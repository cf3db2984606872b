// From the submit button to the order, and the page after it.

#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/scene/Wishes.h"
#include "kit/AfterUnknown.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "wallet/deposit/DepositPage.h"
#include "wallet/payment/TransferPaymentWnd.h"

namespace {

constexpr int kWalletBookingMilliseconds = 3000;
// On a slow line several answers take longer than what the form waits for at first.
constexpr int kOutcomePatienceMilliseconds = 10'000;

}  // namespace

void DepositPage::SubmitDeposit() {
  if (!IsAlive() || !IsComplete() || isOrdering_) return;
  if (!LobbyScene::PassesLoginGate(*this, [this] { Run(SubmitAfterLogin()); })) return;
  if (!loadedFor_.IsCurrent()) return Run(SubmitAfterLogin());

  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  // He orders when he has seen what the deposit brings without it, and not by a hasty second tap.
  if (rules_.SelectCashVoucher && HasEnded(rules_.SelectCashVoucher->Id)) {
    const Wishes::Order once;
    rules_.PickVoucher(now);
    ShowSubmitAmountResult();
    return UserNotices::Toast(TextOf("DepositVoucherEnded"));
  }
  const auto offer = rules_.OfferOfVouchers(now);
  if (rules_.SelectCashVoucher || offer != DepositRules::VoucherOffer::Open) return Run(GoOnByAccountType());
  const auto self = shared_from_this();
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("PopPromptTitleRemind"),
                                           .Content = TextOf("HaveUnusedVouchers"),
                                           .ComfirmAction = [this, self] { CheckUseCashVoucher(); },
                                           .CancelAction = [this, self] { Run(GoOnByAccountType()); },
                                           .ShowCancelBtn = true,
                                           .ComfirmBtnName = TextOf("UseVouchersText"),
                                           .CancelBtnName = TextOf("ContinuePaymentText")});
}

// Waits for the player's vouchers, lest the order go out without. Where they can't be had, he orders himself
// when he has seen what the deposit brings.
Task<> DepositPage::SubmitAfterLogin() {
  const bool hasOffers = co_await HasNewPlayersOffers();
  // Out of sight when another player may have logged in.
  if (!IsAlive() || !IsEnabled()) co_return;
  if (!hasOffers) co_return UserNotices::Toast(TextOf("DepositNotPlaced"));
  // Another voucher than the one that he has chosen isn't spent before he has seen it.
  if (HasEnded(rules_.VoucherChoice.value_or(QString())))
    co_return UserNotices::Toast(TextOf("DepositVoucherEnded"));
  SubmitDeposit();
}

Task<bool> DepositPage::HasNewPlayersOffers() {
  const LoadingScope loading;
  co_await WaitAtMost(kOutcomePatienceMilliseconds,
                      Attempt("a player's offers", [this] { return LoadNewPlayer(); }));
  // The next tap doesn't wait for them again.
  if (!loadedFor_.IsCurrent()) {
    loadedFor_ = {};
    hasOffers_ = false;
  }
  co_return hasOffers_;
}

// What the page is loading already isn't begun anew.
Task<> DepositPage::LoadNewPlayer() {
  while (IsAlive() && !loadedFor_.IsCurrent()) co_await (IsLoadingPlayer() ? *playerOnItsWay_ : LoadPlayer());
}

Task<> DepositPage::GoOnByAccountType() {
  if (!IsComplete()) co_return;
  DepositOrder order;
  order.Channel = SelectChannel;
  order.Relief = rules_.ReliefResult;
  order.DropRelief = [this, self = shared_from_this()] { SetRelief(nullptr); };
  order.Request.PayAccountId = SelectedPayAccount.Id;
  order.Request.Amount = rules_.SubmitAmount;
  order.Request.AccountType = Form->ProtocolCode();
  order.Request.CashVoucherId = rules_.SelectCashVoucher ? rules_.SelectCashVoucher->Id : "";
  order.Request.AccountParams = Form->GetAllDepositInput();
  if (!IsTransfer(SelectedPayAccount)) {
    co_await SendSubmitPay(order);
    co_return;
  }

  const PayAccount account = SelectedPayAccount;
  const DepositRules rules = rules_;
  if (const auto bonus = bonusOnItsWay_; bonus && !bonus->IsDone()) {
    const LoadingScope loading;
    co_await WaitAtMost(kAsidePatienceMilliseconds, *bonus);
  }
  if (!IsAlive()) co_return;
  LobbyScene::Instance()->OpenTransferPaymentWnd(
      account, rules.Preview(amountBonuses_), BankLists,
      [this, order, self = shared_from_this()](TransferPaymentWnd& wnd) {
        Run(TransferPaymentSubmitPay(order,
                                     std::static_pointer_cast<TransferPaymentWnd>(wnd.shared_from_this())));
      });
}

// A voucher of which the server hasn't told yet, as after a login or an unanswered order, stays good.
bool DepositPage::HasEnded(const QString& voucherId) const {
  if (voucherId.isEmpty() || voucherId == spentVoucher_ || !hasOffers_ || !loadedFor_.IsCurrent())
    return false;
  const auto usable = rules_.UsableVouchers(LobbyGameListData::Instance().SiteNow());
  return std::ranges::count(usable, voucherId, &CashVoucherData::Id) == 0;
}

Task<> DepositPage::TransferPaymentSubmitPay(DepositOrder order, std::shared_ptr<TransferPaymentWnd> wnd) {
  const auto goOn = [this, order, wnd, self = shared_from_this()] {
    if (IsAlive()) Run(TransferPaymentSubmitPay(order, wnd));
  };
  if (!LobbyScene::PassesLoginGate(*wnd, goOn)) co_return;
  if (!loadedFor_.IsCurrent()) co_await HasNewPlayersOffers();
  if (!IsAlive() || !wnd->IsAlive()) co_return;

  order.Request.AccountParams = wnd->Form->GetAllDepositInput();
  const auto showWhatIsLeft = [this, wnd](const QString& voucherId) {
    DepositRules left = rules_;
    if (voucherId.isEmpty()) left.SelectCashVoucher.reset();
    wnd->Summary->Show(left.Preview(amountBonuses_), SelectedPayAccount.Name);
  };
  // He has paid already, and the server refuses an order with such a voucher.
  if (HasEnded(order.Request.CashVoucherId)) {
    order.Request.CashVoucherId.clear();
    showWhatIsLeft({});
    UserNotices::Toast(TextOf("DepositVoucherEnded"));
  }
  // Dropped since the window opened.
  if (!rules_.ReliefResult) order.Relief = nullptr;
  order.DropRelief = [showWhatIsLeft, drop = order.DropRelief, voucherId = order.Request.CashVoucherId] {
    drop();
    showWhatIsLeft(voucherId);
  };
  const bool isPlaced = co_await SendSubmitPay(order);
  if (isPlaced) wnd->Close();
}

Task<bool> DepositPage::SendSubmitPay(DepositOrder order) {
  if (isOrdering_) co_return false;
  isOrdering_ = true;
  const auto release = qScopeGuard([this] { isOrdering_ = false; });
  const LoadingScope loading;

  const DepositOrder::Outcome outcome = co_await DepositOrder::Place(order);
  if (outcome == DepositOrder::Outcome::NotPlaced) co_return false;
  const bool isPlaced = outcome == DepositOrder::Outcome::Placed;
  if (isPlaced && order.Channel.Code == DepositExternalWallet::kChannelCode) co_await TellPaidFromWallet();
  if (IsAlive()) RefreshAfterOrder(order, isPlaced);
  co_return isPlaced;
}

Task<> DepositPage::TellPaidFromWallet() {
  co_await Delay(kWalletBookingMilliseconds);
  if (IsAlive()) co_await ExternalWallet->BalanceAfterOrder();
  const auto goHome = [] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->BackToLobbyHomeWnd();
  };
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("DepositAndWithdrawTipTitleDepositSuccessful"),
                                           .Content = TextOf("DepositAndWithdrawTipContent"),
                                           .ComfirmAction = goHome,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("DepositAndWithdrawTipButton"),
                                           .OpenBackgroundClose = false});
}

// The order takes its voucher along, until the server tells what is left. Where it is unknown whether it was
// placed, what the player has entered stays, if the page can tell.
void DepositPage::RefreshAfterOrder(const DepositOrder& order, bool isPlaced) {
  spentVoucher_ = order.Request.CashVoucherId;
  std::erase_if(rules_.UseCashVoucherDatas,
                [this](const auto& voucher) { return voucher.Id == spentVoucher_; });
  // The next login loads the page anew. A visitor's questions would only ask him once more to log in.
  if (!isPlaced && !PlayerInformation::Instance().IsLogin()) return;
  Run(Attempt("the red dots", [] { return ActivityData::Instance().GetReddotInfoAsync(); }));
  Run(RefreshBalance());
  if (isPlaced) return BeginAnew();
  Run(Ended(
      FiguresAfterUnknown([this] { return ResultWithin(kOutcomePatienceMilliseconds, ReadWhatIsLeft()); },
                          [this] { GiveUp(); })));
}

// The relief rate has gone, and maybe a bonus that is given once.
void DepositPage::BeginAnew() {
  rules_.SelectCashVoucher.reset();
  rules_.VoucherChoice.reset();
  quickBonuses_.clear();
  if (rules_.ReliefResult) SetRelief(nullptr);
  MainScrollRect->ScrollTo({});
  if (phase_ == Phase::Ready) MakeQuickMoneyItem();
  Run(Attempt("a deposit's offers", [this] { return ReloadOffers(); }));
}

Task<bool> DepositPage::ReadWhatIsLeft() {
  Run(ExternalWallet->BalanceAfterOrder());
  hasOffers_ = true;
  const bool isReliefKnown = !rules_.ReliefResult || co_await CheckRelief();
  co_await ReloadOffers();
  if (!isReliefKnown) co_return false;
  co_return hasOffers_;
}

// An order that may have been placed may have used up the relief rate.
Task<bool> DepositPage::CheckRelief() {
  const auto relief = rules_.ReliefResult;
  const auto offer = co_await DataOrLog("the relief rate", ActivityService::GetReliefRechargeInfoAsync());
  const bool isOpen = offer && offer->Status && offer->MeetConditions;
  if (offer && IsAlive() && !isOpen && rules_.ReliefResult == relief) SetRelief(nullptr);
  co_return bool(offer);
}
