/*
 * Sends a withdrawal and turns the server's answer into one of four outcomes, telling the player
 * on the way. Send checks first who is playing now, then whether the order left at all, then
 * whether it was refused, and only then reads its data. LastWithdrawal learns of a placed or
 * unknown order, and of the end of each one through Place.
 */
#include "wallet/withdraw/WithdrawOrder.h"

#include "core/common/ServerWords.h"
#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/UserNotices.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/wallet/WithdrawService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"
#include "wallet/payment/UnknownOutcome.h"
#include "wallet/withdraw/LastWithdrawal.h"

namespace {

void TellOutcome(const char* titleKey, const QString& content) {
  UIGlobal::DialogManager().ShowPopPrompt(
      {.Title = TextOf(titleKey), .Content = content, .ShowCloseBtn = true, .OpenBackgroundClose = false});
}

Task<WithdrawOrder::Outcome> Send(WithdrawOrder order) {
  using enum WithdrawOrder::Outcome;
  using PlayerSession::Presence;
  // Taken before the order is sent, so that it stands for the player who ordered, whoever plays
  // when the answer comes.
  const PlayerSession::Owner owner;
  const auto answer = co_await AnswerOf(
      "a withdrawal",
      WithdrawService::SubmitWithdrawAsync(order.ChannelCode, order.Network, order.Amount, order.Account));
  // If the session has ended, the prompt that says so is all that the player needs to know of an order that
  // wasn't placed.
  const Presence presence = owner.Now();
  const bool isTurnedAway = answer.WasNeverSent || (answer && !answer->IsSuccess());
  if (MayBeAnother(presence) || (isTurnedAway && presence == Presence::Away) || !LobbyScene::Instance())
    co_return NotPlaced;
  if (answer.WasNeverSent) {
    UserNotices::ToastNoAnswer(true, {});
    co_return NotPlaced;
  }
  // The balance is read after a refusal, too, as what can be withdrawn may have changed.
  if (presence == Presence::Here)
    Forget("the balance after a withdrawal", Attempt("the balance after a withdrawal", RefreshBalance));
  if (answer && !UserNotices::Accepted(answer)) co_return Refused;

  // An accepted answer without data proves as little as no answer: the order may have been placed,
  // so it must not be reported as failed.
  if (!answer || !answer->Data) {
    TellUnknownOutcome("WithdrawUnknownContent");
    LastWithdrawal::Instance().TakeUnknown();
    co_return Unknown;
  }
  // The request was accepted but the withdrawal itself failed. The server's reason is shown, or a
  // general text when it is empty.
  if (answer->Data->HasFailed()) {
    const QString reason = ServerWords::ForPlayer(answer->Data->ErrorMsg);
    TellOutcome("AccountSingleDetailFailure", reason.isEmpty() ? TextOf("WithdrawRefusedContent") : reason);
    co_return Refused;
  }
  TellOutcome("WithdrawSuccessTitle", TextOf("WithdrawSuccessContent"));
  LastWithdrawal::Instance().TakePlaced(owner);
  co_return Placed;
}

}  // namespace

Task<WithdrawOrder::Outcome> WithdrawOrder::Place(WithdrawOrder order) {
  const auto outcome = Send(std::move(order));
  // Order follows the same task that the caller gets, so others can wait for its end even if the
  // page that ordered is gone.
  LastWithdrawal::Instance().Order.Take(Ended(outcome));
  return outcome;
}
