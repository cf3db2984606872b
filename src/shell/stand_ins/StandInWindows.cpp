// Weak, so that the definition beside a window takes the place of its stand-in without a change here.

#include "shell/bars/Sidebar.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/stand_ins/StandInWnd.h"

using namespace LobbyWindows;

// The config is taken by value, so IsStandIn is set on a copy and the shared constants in
// LobbyWindows stay as they are. AssetsName is passed along as the name that StandInWnd::SetData
// shows or looks up a title for.
void LobbyScene::OpenStandInWnd(AssetsConfigData config, Action closeAction) {
  config.IsStandIn = true;
  ShowWnd<StandInWnd>(config, std::move(closeAction), QString(config.AssetsName));
}

// Like the openers below, this keeps only the asset config and the close action. A definition that
// replaces it must have the same signature, or the linker sees another function and this one stays
// in use.
[[gnu::weak]] void LobbyScene::OpenAccountDetailWnd(Action closeAction) {
  OpenStandInWnd(AccountDetailWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenCouponWnd(Action closeAction) {
  OpenStandInWnd(CouponWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenHistoryBetWnd(Action closeAction) {
  OpenStandInWnd(HistoryBetWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenBonusDetailWnd(Action closeAction) {
  OpenStandInWnd(BonusDetailWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::LoadDepositWnd(Action closeAction, const Decimal&,
                                              const Ref<ReliefRechargeResult>&) {
  OpenStandInWnd(DepositWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::LoadDepositPage(Action closeAction, const Decimal&) {
  OpenStandInWnd(DepositPageAssets, closeAction);
}
// The callback is never called, for no TransferPaymentWnd is made that could be handed to it.
[[gnu::weak]] void LobbyScene::OpenTransferPaymentWnd(const PayAccount&, const TransferPaySubmitAmountData&,
                                                      const std::vector<BankListData>&,
                                                      std::function<void(TransferPaymentWnd&)>,
                                                      Action closeAction) {
  OpenStandInWnd(TransferPaymentWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenOnlinePaymentWnd(const RechargeChannelsData&, const Ref<DepositPayLink>&,
                                                    Action closeAction) {
  OpenStandInWnd(OnlinePaymentWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::LoadWithdrawWnd(Action closeAction) {
  OpenStandInWnd(WithdrawWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenCostDetailsWnd(Action closeAction) {
  OpenStandInWnd(CostDetailsWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenCashVoucherWnd(const Ref<CashVoucherConfigData>&,
                                                  std::function<void(const Decimal&)>, Action closeAction) {
  OpenStandInWnd(CashVoucherWndAssets, closeAction);
}
[[gnu::weak]] void LobbyScene::OpenNewsCenterWnd(Action closeAction) {
  OpenStandInWnd(NewsCenterWndAssets, closeAction);
}

// The sidebar has no entry among the window constants here, so a config is made on the spot from
// its name alone.
[[gnu::weak]] void Sidebar::Open() {
  LobbyScene::Instance()->OpenStandInWnd({"Sidebar"});
}
[[gnu::weak]] void Sidebar::Close() {}
