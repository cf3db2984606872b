/*
 * Declares a payment window that collects the player's input but leaves its use to whoever opens
 * it. SetData takes the account, the amounts and a ClickAction, and that action receives the
 * window itself, so that it can read the values from Form.
 */
#pragma once

// TransferPaymentWnd shows where to transfer the money and asks for the transfer's details. The page that
// opens it sends the order.

#include "services/wallet/DepositChannelModels.h"
#include "wallet/payment/DepositSummary.h"
#include "wallet/payment/PayAccountForm.h"
#include "wallet/payment/PaymentWnd.h"

// The definition is in the .cpp file, next to the code that fills the units.
class TransferPaymentInfoUnit;

class TransferPaymentWnd : public PaymentWnd {
 public:
  using ClickAction = std::function<void(TransferPaymentWnd&)>;

  UnitGroup<TransferPaymentInfoUnit> InfoUnits{this, "InfoUnitTemplate"};
  Part<ButtonItem> DownloadQRCodeBtn{this, "DownloadQRCodeBtn"};
  Part<PayAccountForm> Form{this, "Form"};
  Part<TextItem> TipsText{this, "GuideText"};
  Part<DepositSummary> Summary{this, "Summary"};
  Part<TextItem> PaidText{this, "PaidText"};
  Part<ButtonItem> SubmitBtn{this, "SubmitBtn"};
  Part<ButtonItem> CheckRuleBtn{this, "CheckRuleBtn"};

  // `clickAction` may be empty; a tap on SubmitBtn then does nothing.
  void SetData(const PayAccount& data, const TransferPaySubmitAmountData& amountData,
               const std::vector<BankListData>& bankDatas, ClickAction clickAction, Action backAction);

 private:
  void ShowPaymentInfoUnit(const PayAccount& account);
  void CheckAllDepositInput();
  Task<> ClickDownloadQRCodeBtn();

  // Kept from SetData because the name of the saved QR picture is made from it.
  QString accountName_;
};
