/*
 * Shows the payment of an order by code. SetData refuses an order without a payment result, then
 * fills the texts, the copy button and the QR code, and ends by starting the countdown. While the
 * window is open, it follows LastOrder's Changed to warn of deposits that have arrived. When the
 * time is up, the window explains this in a prompt and closes itself.
 */
#include "wallet/payment/OnlinePaymentWnd.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "wallet/payment/LastOrder.h"
#include "wallet/payment/QrCode.h"

REGISTER_COMPONENT(OnlinePaymentWnd);

void LobbyScene::OpenOnlinePaymentWnd(const RechargeChannelsData& payData, const Ref<DepositPayLink>& data,
                                      Action closeAction) {
  ShowWnd<OnlinePaymentWnd>(LobbyWindows::OnlinePaymentWndAssets, std::move(closeAction), payData, data);
}

void OnlinePaymentWnd::SetData(const RechargeChannelsData& payData, const Ref<DepositPayLink>& data,
                               Action backAction) {
  BindBack(std::move(backAction));
  // BindBack runs before this check, so the back action is bound even when the window closes at
  // once. Everything below reads PayResult without testing it again.
  if (!data || !data->PayResult) return Close();
  const DepositPayResult& result = *data->PayResult;
  ShowHead(payData.Name, payData.ImagePath, result.OrderMoney);

  const TextData order{{"OrderNumber", data->OrderNo},
                       {"PayCode", result.PayChannelName},
                       {"Currency", Money::Sign()},
                       {"Deposit", Money::Figure(result.OrderMoney)}};
  UseText->SetText(TextOf("OnlinePaymentWndUseText", order));
  CopyPayCodeText->SetText(TextOf("OnlinePaymentWndCopyPayCodeText", order));
  CopyBtn->SetCaption(TextOf("OnlinePaymentWndCopyText", order));
  CopyBtn->setVisible(!result.QrcodeText.isEmpty());
  // The lambda keeps its own copy of the code, because `result` is only a reference into the
  // order.
  OnTap(CopyBtn, [code = result.QrcodeText] { CopyWithToast(code); });
  ShowQRCode(result);
  const auto warn = [this] {
    const QString arrived = LastOrder::Instance().Arrived();
    warning_.Set(arrived.isEmpty() ? "" : TextOf("OnlinePaymentWndArrived", {{"Money", arrived}}));
  };
  Listen(LastOrder::Instance().Changed, warn);
  // Changed reports what happens from now on, so a deposit that arrived before the window opened
  // needs this first call.
  warn();
  // An order without a known time of placing gets the full period, counted from now.
  StartCountDown(data->PlacedAt.value_or(Clock::Instance().Now()));
}

void OnlinePaymentWnd::ShowQRCode(const DepositPayResult& result) {
  const QImage code = QrCode::Draw(result.QrcodeText);
  QRCodeObj->setVisible(!code.isNull());
  // A code drawn from the text takes precedence. The server's picture is loaded only if the text
  // gives none, and the frame stays hidden until that picture is shown.
  if (!code.isNull()) return QRCodeImage->SetImage(code);
  if (!result.QrImgUrl.isEmpty())
    QRCodeImage->Load(result.QrImgUrl, {.Done = [this](bool isShown) { QRCodeObj->setVisible(isShown); }});
}

void OnlinePaymentWnd::StartCountDown(UtcTime placedAt) {
  // Cuts off everything up to the first colon, so that "00:14:59" would become "14:59".
  TimeText->Format = [](std::chrono::seconds left) { return CountDown::Format(left).section(':', 1); };
  // The end is counted from the placing of the order, so reopening the window doesn't restart the
  // clock: after ten of the fifteen minutes, five are left.
  TimeText->Start(placedAt + DepositPayLink::kCodePeriod, [this] {
    UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("OnlinePaymentWndTipsTitle"),
                                             .Content = TextOf("OnlinePaymentWndTips"),
                                             .ShowComfirmBtn = false,
                                             .ShowCloseBtn = true});
    Close();
  });
}
