// Weak, so that the definition beside a popup takes the place of its stand-in without a change here.

#include "shell/popups/DialogManager.h"
#include "shell/stand_ins/StandInWnd.h"

// The key both identifies the popup and becomes its name in SetData. The lambda holds its own copy
// of the key, and the close action that it binds is the one handed to it by Open, not closeAction
// itself.
void DialogManager::ShowStandIn(const QString& key, Action closeAction) {
  const auto setUp = [key](StandInWnd& popup, Action close) { popup.SetData(key, std::move(close)); };
  Forget("opening a popup", Open<StandInWnd>(key, std::move(closeAction), setUp, "StandInPopup"));
}

[[gnu::weak]] void DialogManager::ShowPopupCashVoucherDetail(const Ref<CashVoucherConfigData>&,
                                                             std::function<void(const Decimal&)>,
                                                             Action closeAction) {
  ShowStandIn(PopupCashVoucherDetailAssetsName, closeAction);
}
[[gnu::weak]] void DialogManager::ShowPopupCashVoucher(const QString&, Action closeAction) {
  ShowStandIn(PopupCashVoucherAssetsName, closeAction);
}
[[gnu::weak]] void DialogManager::ShowPopupCostDetailsHelp(Action closeAction) {
  ShowStandIn(PopupCostDetailsHelpAssetsName, closeAction);
}
[[gnu::weak]] void DialogManager::ShowPopupNewsCenter(const std::vector<NewsCenterDetailData>&, int,
                                                      Action closeAction) {
  ShowStandIn(PopupNewsCenterAssetsName, closeAction);
}
[[gnu::weak]] void DialogManager::ShowSwitchLanguageMenu(RectAlignment, QPointF, Action closeAction) {
  ShowStandIn(SwitchLanguageMenuAssetsName, closeAction);
}
