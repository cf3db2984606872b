#include "wallet/deposit/DepositOrder.h"

#include "app/tracking/UserTracking.h"
#include "data/AnswerOf.h"
#include "data/LobbyGameListData.h"
#include "data/UserNotices.h"
#include "engine/OutsideAddress.h"
#include "services/PlayerSession.h"
#include "services/activity/ActivityList.h"
#include "services/wallet/DepositService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "wallet/deposit/DepositExternalWallet.h"

namespace {

Task<ApiReply<DepositPayLink>> SendOrder(const DepositOrder& order) {
  DepositService::SubmitPayRequest request = order.Request;
  const QString amount = request.Amount.ToString();
  request.BurialPointData = DepositService::BurialPointData{LobbyGameListData::Instance().MainCurrency(),
                                                            amount, amount, "", request.Amount};
  if (!order.Relief) return DepositService::SubmitPayAsync(request);
  return DepositService::SubmitReliefPayAsync({.PayAccountId = request.PayAccountId,
                                               .AccountType = request.AccountType,
                                               .Amount = request.Amount,
                                               .MessageId = order.Relief->MessageId,
                                               .Favorable = order.Relief->Favorable,
                                               .AccountParams = request.AccountParams,
                                               .CashVoucherId = request.CashVoucherId,
                                               .BurialPointData = request.BurialPointData,
                                               .LiveRedeem = false,
                                               .GiftSet = std::nullopt,
                                               .DistributedLockKey = ""});
}

// Absent after any failure, which the player is told: no order goes out then.
Task<std::optional<bool>> HasDepositedBefore() {
  const auto reply = co_await AnswerOf("the activities' status", ActivityService::UserActivityStatusAsync());
  if (reply && reply->IsSuccess() && reply->Data) co_return reply->Data->HasRecharge;
  UserNotices::ToastRefusal(reply && !reply->IsSuccess() ? reply->Message : QString());
  co_return std::nullopt;
}

void TellOutcomeUnknown() {
  const auto lookUp = [] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenAccountDetailWnd();
  };
  UIGlobal::DialogManager().ShowPopPrompt({.Content = TextOf("DepositOutcomeUnknown"),
                                           .ComfirmAction = lookUp,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("Check")});
}

// False when the answer gives the player no way to pay.
bool SubmitPayResult(const RechargeChannelsData& channel, const Ref<DepositPayLink>& payLink) {
  if (!payLink || !payLink->ErrorCode.isEmpty()) return false;
  if (channel.Code == DepositExternalWallet::kChannelCode) return true;
  const DepositPayResult result = payLink->PayResult ? *payLink->PayResult : DepositPayResult();

  if (payLink->PayType == PayChannelType::ONLINE) {
    // The code may come as a picture only.
    const bool hasCode =
        !result.QrcodeText.isEmpty() || (result.PayLink.isEmpty() && !result.QrImgUrl.isEmpty());
    if (!hasCode) return !result.PayLink.isEmpty() && OutsideAddress::OpenInSystemBrowser(result.PayLink);
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenOnlinePaymentWnd(channel, payLink);
    return true;
  }
  if (payLink->PayType == PayChannelType::CRYPTO_TRANSFER &&
      (result.PayLink.isEmpty() || !OutsideAddress::OpenInSystemBrowser(result.PayLink))) {
    UIGlobal::DialogManager().ShowPopPrompt(
        {.Content = TextOf("DepositSuccessful", {{"TransactionNo", result.OrderId}}), .ShowCloseBtn = true});
    return true;
  }
  UserNotices::ToastSuccess(TextOf("DepositAndWithdrawTipTitleDepositSuccessful"));
  return true;
}

}  // namespace

Task<bool> DepositOrder::Place(DepositOrder order) {
  const PlayerSession::Ticket session;
  const std::optional<bool> hasRecharge = co_await HasDepositedBefore();
  if (!hasRecharge || !session.IsCurrent()) co_return false;
  const QString currency = LobbyGameListData::Instance().MainCurrency();
  if (*hasRecharge) {
    UserTracking::Instance().Deposit(order.Request.Amount, currency);
  } else {
    UserTracking::Instance().FirstDeposit(order.Request.Amount, currency);
  }

  const auto reply = co_await AnswerOf("a deposit order", SendOrder(order));
  if (!session.IsCurrent()) co_return false;
  if (!reply) {
    reply.WasNeverSent ? UserNotices::ToastNoAnswer(true, {}) : TellOutcomeUnknown();
    co_return false;
  }
  if (!UserNotices::Accepted(reply)) co_return false;
  if (SubmitPayResult(order.Channel, reply->Data)) co_return true;
  UserNotices::ToastRefusal(reply->Data ? reply->Data->ErrorMsg : QString());
  co_return false;
}
