// The part of DepositPage from the submit button to the order, and what the page does afterwards.

#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/scene/Wishes.h"
#include "kit/AfterUnknown.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "services/wallet/DepositService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "wallet/deposit/DepositPage.h"
#include "wallet/payment/TransferPaymentWnd.h"

namespace {

constexpr int kWalletBookingMilliseconds = 3000;
// Longer than the wait for the first form, because several answers in a row take their time on a slow line.
constexpr int kOutcomePatienceMilliseconds = 10'000;

}  // namespace

void DepositPage::SubmitDeposit() {
  if (!IsAlive() || !IsComplete() || isOrdering_) return;
  if (!LobbyScene::PassesLoginGate(*this, [this] { Run(SubmitAfterLogin()); })) return;
  if (!loadedFor_.IsCurrent()) return Run(SubmitAfterLogin());

  const SiteTime now = LobbyGameListData::Instance().SiteNow();
  // The chosen voucher has ended. The player first has to see what the deposit brings without it, and a hasty
  // second tap doesn't order either.
  if (rules_.SelectCashVoucher && HasEnded(rules_.SelectCashVoucher->Id)) {
    const Wishes::Order once;
    rules_.PickVoucher(now);
    ShowSubmitAmountResult();
    return UserNotices::Toast(TextOf("DepositVoucherEnded"));
  }
  const auto offer = rules_.OfferOfVouchers(now);
  if (rules_.SelectCashVoucher || offer != DepositRules::VoucherOffer::Open) return Run(GoOnByAccountType());
  const auto self = shared_from_this();
  // The order counts for the submit button: a hasty tap there, once the reminder has gone, is no second one.
  const auto goOn = CauseScope::Kept([this, self] { Run(GoOnByAccountType()); });
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("PopPromptTitleRemind"),
                                           .Content = TextOf("HaveUnusedVouchers"),
                                           .ComfirmAction = [this, self] { CheckUseCashVoucher(); },
                                           .CancelAction = goOn,
                                           .ShowCancelBtn = true,
                                           .ComfirmBtnName = TextOf("UseVouchersText"),
                                           .CancelBtnName = TextOf("ContinuePaymentText")});
}

// Waits for the player's vouchers, so that the order doesn't go out without one. If they can't be had, he has
// to tap again once he has seen what the deposit brings.
Task<> DepositPage::SubmitAfterLogin() {
  const bool hasOffers = co_await HasNewPlayersOffers();
  // While the page is out of sight it orders nothing, as another player may have logged in.
  if (!IsAlive() || !IsEnabled()) co_return;
  if (!hasOffers) co_return UserNotices::Toast(TextOf("DepositNotPlaced"));
  // If the voucher that the player has chosen is over, no other is spent before he has seen it.
  if (HasEnded(rules_.VoucherChoice.value_or(QString())))
    co_return UserNotices::Toast(TextOf("DepositVoucherEnded"));
  SubmitDeposit();
}

Task<bool> DepositPage::HasNewPlayersOffers() {
  const LoadingScope loading;
  co_await WaitAtMost(kOutcomePatienceMilliseconds,
                      Attempt("a player's offers", [this] { return LoadNewPlayer(); }));
  // The offers haven't come in time. The page goes on without them, so that the next tap doesn't wait again.
  if (!loadedFor_.IsCurrent()) {
    loadedFor_ = {};
    hasOffers_ = false;
  }
  co_return hasOffers_;
}

// Loads the offers of the player who has logged in, or waits for the load that is running already. A page
// that is out of sight or gone shows none, and asks for the vouchers alone: the transfer that it has begun
// may still want one.
Task<> DepositPage::LoadNewPlayer() {
  if (!IsEnabled()) {
    const PlayerSession::Ticket session;
    const auto vouchers = co_await ValueOrToast("the vouchers", DepositService::GetCanUseList());
    loadedFor_ = session;
    hasOffers_ = vouchers.has_value();
    if (vouchers) rules_.UseCashVoucherDatas = *vouchers;
    spentVoucher_.clear();
    co_return;
  }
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

// Whether the voucher can't be used any more. One of which the server hasn't told yet, as after a login or an
// unanswered order, counts as good.
bool DepositPage::HasEnded(const QString& voucherId) const {
  if (voucherId.isEmpty() || voucherId == spentVoucher_ || !hasOffers_ || !loadedFor_.IsCurrent())
    return false;
  const auto usable = rules_.UsableVouchers(LobbyGameListData::Instance().SiteNow());
  return std::ranges::count(usable, voucherId, &CashVoucherData::Id) == 0;
}

Task<> DepositPage::TransferPaymentSubmitPay(DepositOrder order, std::shared_ptr<TransferPaymentWnd> wnd) {
  const auto goOn = [this, order, wnd, self = shared_from_this()] {
    Run(TransferPaymentSubmitPay(order, wnd));
  };
  if (!LobbyScene::PassesLoginGate(*wnd, goOn)) co_return;
  // Another deposit may have spent the voucher since the window opened.
  if (!order.Request.CashVoucherId.isEmpty()) co_await HasNewPlayersOffers();
  if (!wnd->IsAlive()) co_return;

  order.Request.AccountParams = wnd->Form->GetAllDepositInput();
  const auto showWhatIsLeft = [this, wnd](const QString& voucherId) {
    DepositRules left = rules_;
    if (voucherId.isEmpty()) left.SelectCashVoucher.reset();
    wnd->Summary->Show(left.Preview(amountBonuses_), SelectedPayAccount.Name);
  };
  // The player has made the transfer already, and the server refuses an order with a voucher that has ended:
  // the order goes out without it.
  if (HasEnded(order.Request.CashVoucherId)) {
    order.Request.CashVoucherId.clear();
    showWhatIsLeft({});
    UserNotices::Toast(TextOf("DepositVoucherEnded"));
  }
  // The player may have lost the relief rate since the window opened.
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
  const auto goOn = [this, self = shared_from_this()] {
    LobbyScene* const lobby = LobbyScene::Instance();
    if (!lobby) return;
    // A game that he has left open below goes on.
    const bool isInGame = lobby->CheckLobbyComponentInstanceDict(LobbyWindows::PlayGameWndAssets.AssetsName);
    isInGame ? Close() : lobby->BackToLobbyHomeWnd();
  };
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("DepositAndWithdrawTipTitleDepositSuccessful"),
                                           .Content = TextOf("DepositAndWithdrawTipContent"),
                                           .ComfirmAction = goOn,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("DepositAndWithdrawTipButton"),
                                           .OpenBackgroundClose = false});
}

// Takes the order's voucher away until the server tells what is left. Where it is unknown whether the order
// was placed, what the player has entered stays, if the page can tell what is left.
void DepositPage::RefreshAfterOrder(const DepositOrder& order, bool isPlaced) {
  spentVoucher_ = order.Request.CashVoucherId;
  std::erase_if(rules_.UseCashVoucherDatas,
                [this](const auto& voucher) { return voucher.Id == spentVoucher_; });
  // After a logout these requests would only ask the player once more to log in. His next login loads the
  // page's offers anew.
  if (!isPlaced && !PlayerInformation::Instance().IsLogin()) return;
  Run(Attempt("the red dots", [] { return ActivityData::Instance().GetReddotInfoAsync(); }));
  Run(RefreshBalance());
  if (isPlaced) return BeginAnew();
  Run(Ended(
      FiguresAfterUnknown([this] { return ResultWithin(kOutcomePatienceMilliseconds, ReadWhatIsLeft()); },
                          [this] { GiveUp(); })));
}

// Prepares the form for another deposit. The order has used up the relief rate, and maybe a bonus that is
// given once.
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

// Drops the relief rate if the order, which may have been placed, has used it up. False when that can't be
// told.
Task<bool> DepositPage::CheckRelief() {
  const auto relief = rules_.ReliefResult;
  const auto offer = co_await DataOrLog("the relief rate", ActivityService::GetReliefRechargeInfoAsync());
  const bool isOpen = offer && offer->Status && offer->MeetConditions;
  if (offer && IsAlive() && !isOpen && rules_.ReliefResult == relief) SetRelief(nullptr);
  co_return bool(offer);
}
