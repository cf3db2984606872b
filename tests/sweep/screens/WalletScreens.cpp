/*
 * Registers the deposit, withdrawal, cost and voucher screens with the sweep. The payment windows
 * are reached through the deposit window, by taps that follow its opener.
 */
#include "services/account/AccountService.h"
#include "services/account/CashVouchers.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP_WINDOW(DepositWnd, Players, OpenDepositWnd(close));
SWEEP_WINDOW(DepositPage, Players, OpenDepositWndByHome(close));
SWEEP_WINDOW(WithdrawWnd, Players, OpenWithdrawWnd(close));
SWEEP_WINDOW(CostDetailsWnd, Players, OpenCostDetailsWnd(close));
SWEEP_POPUP(PopupCostDetailsHelp, Demo, ShowPopupCostDetailsHelp(close));
SWEEP_POPUP(PopupCashVoucher, Demo, ShowPopupCashVoucher("5%", close));

SWEEP(OnlinePaymentWnd, Demo) {
  return {[](Close close) { Lobby().OpenDepositWnd(close); }, {"Account swiftpay-qr", "SubmitBtn"}};
}

// Going on to the payment and back shows the deposit window in another state; the part before the
// underscore, DepositWnd, is still its key.
SWEEP(DepositWnd_LastOrder, Demo) {
  return {[](Close close) { Lobby().OpenDepositWnd(close); },
          {"Account swiftpay-qr", "SubmitBtn", "BackButton"}};
}

SWEEP(TransferPaymentWnd, Demo) {
  return {[](Close close) { Lobby().OpenDepositWnd(close); }, {"Channel bank", "SubmitBtn"}};
}

SWEEP(CashVoucherWnd, Players) {
  // The opener needs the configuration as an argument, so it is awaited here and copied into the
  // lambda.
  const auto config = Await(AccountService::GetConfig())->Data;
  return {[=](Close close) { Lobby().OpenCashVoucherWnd(config, {}, close); }};
}

SWEEP(PopupCashVoucherDetail, Players) {
  const auto config = Await(AccountService::GetConfig())->Data;
  return {[=](Close close) { Dialogs().ShowPopupCashVoucherDetail(config, {}, close); }};
}

}  // namespace Sweep
