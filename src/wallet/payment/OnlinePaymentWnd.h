#pragma once

// The window of a deposit order that is paid by scanning or pasting its code, within a quarter of an hour.

#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "ui/text/CountdownText.h"
#include "wallet/payment/PaymentWnd.h"

class OnlinePaymentWnd : public PaymentWnd {
 public:
  Part<CountdownText> TimeText{this, "TimeText"};
  Part<TextItem> UseText{this, "UseText"};
  Part<TextItem> CopyPayCodeText{this, "CopyPayCodeText"};
  Part<ButtonItem> CopyBtn{this, "CopyBtn"};

  void SetData(const RechargeChannelsData& payData, const Ref<DepositPayLink>& data, Action backAction);

 private:
  void ShowQRCode(const DepositPayResult& result);
  void StartCountDown(UtcTime placedAt);

  // Says that a deposit has arrived, which may have paid this order. Empty when none has.
  Property<QString> warning_{this, "warning"};
};
