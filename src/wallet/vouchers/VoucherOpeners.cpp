// The window and the popup around the voucher scheme, and the popup that announces a voucher.

#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/BasePopup.h"
#include "wallet/vouchers/CashVoucherScheme.h"

namespace {

// The scheme in a window of the lobby. The scheme does the work, while this class is the host that
// it closes and ties the close action to the way back.
class CashVoucherWnd : public BaseCanvasWnd {
 public:
  Part<CashVoucherScheme> Scheme{this, "Scheme"};

  void SetData(const Ref<CashVoucherConfigData>& data, CashVoucherScheme::AmountAction setAmountAction,
               Action closeAction) {
    // Bound before the scheme is filled: the scheme closes its host at once when `data` lacks the
    // player's own medal, and the close action has to be in place by then.
    BindBack(std::move(closeAction));
    Scheme->SetData(data, std::move(setAmountAction), *this);
  }
};

// Nothing in the client opens it.
class PopupCashVoucherDetail : public BasePopup {
 public:
  Part<CashVoucherScheme> Scheme{this, "Scheme"};

  void SetData(const Ref<CashVoucherConfigData>& data, CashVoucherScheme::AmountAction setAmountAction,
               Action closeAction) {
    BindClose(std::move(closeAction));
    Scheme->SetData(data, std::move(setAmountAction), *this);
  }
};

class PopupCashVoucher : public BasePopup {
 public:
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};

  void SetData(const QString& content, Action closeAction) {
    BindClose(std::move(closeAction));
    // With the content 50 the popup reads: the CashVoucher text, a space, then 50.
    ContentText->SetText(TextOf("CashVoucher") + ' ' + content);
    OnTap(ConfirmBtn, [this] { Close(); });
  }
};

}  // namespace

REGISTER_COMPONENT(CashVoucherWnd);
REGISTER_COMPONENT(PopupCashVoucherDetail);
REGISTER_COMPONENT(PopupCashVoucher);

void LobbyScene::OpenCashVoucherWnd(const Ref<CashVoucherConfigData>& data,
                                    std::function<void(const Decimal&)> setAmountAction, Action closeAction) {
  ShowWnd<CashVoucherWnd>(LobbyWindows::CashVoucherWndAssets, std::move(closeAction), data,
                          std::move(setAmountAction));
}

void DialogManager::ShowPopupCashVoucherDetail(const Ref<CashVoucherConfigData>& data,
                                               std::function<void(const Decimal&)> setAmountAction,
                                               Action closeAction) {
  Show<PopupCashVoucherDetail>(PopupCashVoucherDetailAssetsName, std::move(closeAction), data,
                               std::move(setAmountAction));
}

void DialogManager::ShowPopupCashVoucher(const QString& content, Action closeAction) {
  // The popup gets the `close` that ShowReward hands to this lambda, not `closeAction`, which
  // ShowReward has taken over. `content` is captured by value, so the lambda doesn't depend on the
  // caller's string if it runs after this call has returned.
  ShowReward(std::move(closeAction), [=, this](Action close) {
    Show<PopupCashVoucher>(PopupCashVoucherAssetsName, std::move(close), content);
  });
}
