#include "wallet/deposit/DepositOrder.h"

#include "app/tracking/UserTracking.h"
#include "core/common/ServerWords.h"
#include "data/AnswerOf.h"
#include "data/LobbyGameListData.h"
#include "data/UserNotices.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/PlayerSession.h"
#include "services/activity/ActivityList.h"
#include "services/wallet/DepositService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "wallet/deposit/DepositExternalWallet.h"
#include "wallet/payment/LastOrder.h"
#include "wallet/payment/UnknownOutcome.h"

namespace {

constexpr int kStatusPatienceMilliseconds = 10'000;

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

QString ReasonOr(const char* textKey, const QString& words) {
  const QString reason = ServerWords::ForPlayer(words);
  return reason.isEmpty() ? TextOf(textKey) : reason;
}

// Whether the player has deposited before. Absent after any failure, which he is told: no order goes out
// then.
Task<std::optional<bool>> HasDepositedBefore() {
  const auto reply = co_await ResultWithin(
      kStatusPatienceMilliseconds,
      Quietly([] { return AnswerOf("the activities' status", ActivityService::UserActivityStatusAsync()); }));
  if (reply && reply->IsSuccess()) co_return reply->Data && reply->Data->HasRecharge;
  UserNotices::Toast(ReasonOr("DepositNotPlaced", reply ? reply->Message : QString()));
  co_return std::nullopt;
}

// Fills in from the order what the server's answer has left out.
Ref<DepositPayLink> Completed(DepositPayLink answer, const DepositOrder& order) {
  DepositPayResult result = answer.PayResult ? *answer.PayResult : DepositPayResult();
  if (result.OrderMoney <= 0) result.OrderMoney = order.Request.Amount;
  if (result.PayChannelName.isEmpty()) result.PayChannelName = order.Channel.Name;
  if (result.OrderId.isEmpty()) result.OrderId = answer.OrderNo;
  if (answer.OrderNo.isEmpty()) answer.OrderNo = result.OrderId;
  answer.PayResult = result;
  answer.PlacedAt = Clock::Instance().Now();
  return answer;
}

// Tells the number of an order whose answer names an error, or that can't be paid from here.
void TellNumber(const DepositPayLink& order) {
  QString content = TextOf("DepositSuccessful", {{"TransactionNo", order.PayResult->OrderId}});
  if (ServerWords::AreReason(order.ErrorMsg))
    content.prepend(ReasonOr("DepositOrderFaulty", order.ErrorMsg) + "\n\n");
  UIGlobal::DialogManager().ShowPopPrompt(
      {.Content = content, .ShowCloseBtn = true, .OpenBackgroundClose = false});
}

void AskToDropRelief(const DepositOrder& order, const QString& refusal) {
  const QString reason = ServerWords::ForPlayer(refusal);
  const QString question = TextOf("DepositDropRelief", {{"Ratio", Money::Figure(order.Relief->Favorable)}});
  UIGlobal::DialogManager().ShowPopPrompt(
      {.Content = reason.isEmpty() ? question : reason + "\n\n" + question,
       .ComfirmAction = order.DropRelief,
       .ShowCancelBtn = true,
       .ComfirmBtnName = TextOf("DepositDropReliefConfirm"),
       .CancelBtnName = TextOf("DepositKeepRelief")});
}

void LeadToPayment(const RechargeChannelsData& channel, const Ref<DepositPayLink>& order) {
  // The outside wallet has paid its order already.
  if (channel.Code == DepositExternalWallet::kChannelCode) return;
  LastOrder& last = LastOrder::Instance();
  last.Begin(channel, order);
  const bool isPaidHere = last.WayBack() != LastOrder::Way::Transactions;
  if (!isPaidHere && !(order->IsTransfer() && order->ErrorCode.isEmpty())) return TellNumber(*order);
  if (isPaidHere) last.Open();
  if (order->PayType != PayChannelType::ONLINE)
    UserNotices::ToastSuccess(TextOf("DepositAndWithdrawTipTitleDepositSuccessful"));
}

}  // namespace

Task<DepositOrder::Outcome> DepositOrder::Place(DepositOrder order) {
  using PlayerSession::Presence;
  const PlayerSession::Owner& owner = order.Owner;
  if (MayBeAnother(owner.Now())) co_return Outcome::NotPlaced;
  const PlayerSession::Ticket session;
  const std::optional<bool> hasRecharge = co_await HasDepositedBefore();
  if (!hasRecharge) co_return Outcome::NotPlaced;
  if (!session.IsCurrent()) {
    if (!MayBeAnother(owner.Now())) UserNotices::Toast(TextOf("DepositNotPlaced"));
    co_return Outcome::NotPlaced;
  }
  const QString currency = LobbyGameListData::Instance().MainCurrency();
  if (*hasRecharge) {
    UserTracking::Instance().Deposit(order.Request.Amount, currency);
  } else {
    UserTracking::Instance().FirstDeposit(order.Request.Amount, currency);
  }

  // Deposits that have arrived before this order can't have paid it.
  LastOrder::Instance().ForgetArrived();
  const auto answer = co_await AnswerOf("a deposit order", SendOrder(order));
  // The session may have ended meanwhile. The prompt that says so is all that the player needs to know of an
  // order that wasn't placed, and one who is back goes on as if he had never been away.
  const Presence presence = owner.Now();
  const bool isTurnedAway = answer.WasNeverSent || (answer && !answer->IsSuccess());
  if (MayBeAnother(presence) || (isTurnedAway && presence == Presence::Away)) co_return Outcome::NotPlaced;
  if (answer.WasNeverSent) {
    UserNotices::ToastNoAnswer(true, {});
    co_return Outcome::NotPlaced;
  }
  if (isTurnedAway && order.Relief) {
    AskToDropRelief(order, answer->Message);
    co_return Outcome::NotPlaced;
  }
  if (answer && !UserNotices::Accepted(answer)) co_return Outcome::NotPlaced;

  // An order with data is placed, whatever error code it carries, unless the provider has refused it.
  const Ref<DepositPayLink> placed = answer ? answer->Data : nullptr;
  const bool isPaidWithoutProvider =
      order.Channel.Code == DepositExternalWallet::kChannelCode || (placed && placed->IsTransfer());
  if (placed && placed->IsRefused(isPaidWithoutProvider)) {
    // A player who has paid already mustn't read that he is to choose another channel.
    const char* const general = isPaidWithoutProvider ? "DepositPaymentRefused" : "DepositChannelUnavailable";
    UserNotices::Toast(ReasonOr(general, placed->PayResult->ErrMsg));
    co_return Outcome::NotPlaced;
  }
  // Without a login the payment of a placed order can't be shown.
  if (!placed || presence == Presence::Away) {
    TellUnknownOutcome("DepositOutcomeUnknown");
    co_return Outcome::Unknown;
  }
  LeadToPayment(order.Channel, Completed(*placed, order));
  co_return Outcome::Placed;
}
