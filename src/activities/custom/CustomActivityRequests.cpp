/*
 * Sends a custom activity's application and claims its reward, turning replies, lost ones
 * included, into an outcome the caller can act on. SubmitCustomActivity reads the chances before
 * it sends and, if the outcome is unknown, once more afterwards, to compare the two.
 * ReceiveCustomActivity goes by the claim's reply and celebrates only when that proves payment.
 * Both give up on an empty id before they ask the server anything.
 */
#include "activities/custom/CustomActivityRequests.h"

#include "data/DataOrLog.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "kit/AfterUnknown.h"
#include "kit/rewards/ClaimReply.h"
#include "ui/UIComponent.h"
#include "ui/loading/LoadingScope.h"

namespace {

// How many more applications the server takes. Absent when it can't be asked.
Task<std::optional<Decimal>> ChancesLeft(QString messageId) {
  // The lambda can hold messageId by reference, because it is this coroutine's own copy and lives
  // until the awaited call is done.
  const auto activity =
      co_await DataOrLog("the applications left",
                         Quietly([&] { return ActivityService::GetCustomActivityInfoAsync(messageId); }));
  if (!activity) co_return std::nullopt;
  co_return activity->ApplyChances;
}

}  // namespace

// If the server doesn't answer, the chances left tell whether it took the application: each uses one up.
Task<bool> SubmitCustomActivity(QString messageId, std::optional<std::vector<QuestionAndAnswerInfo>> answers,
                                std::function<void()> takeAway) {
  if (messageId.isEmpty()) co_return false;
  const LoadingScope loading;
  // This must be read before sending, or there is nothing to compare with. The wait is limited,
  // and the application goes out even without the figure.
  const auto before = co_await ResultWithin(kAsidePatienceMilliseconds, ChancesLeft(messageId));
  const auto answer = co_await AnswerOf(
      "an application", ActivityService::SubmitCustomActivityAsync(messageId, std::move(answers)));
  if (answer.IsUnknown()) {
    const auto left = co_await FiguresAfterUnknown([&] { return ChancesLeft(messageId); }, takeAway);
    // With 3 chances before and 2 left, the application was taken. With 3 and 3, or with either
    // figure absent, nothing is proven and the player gets a message instead.
    if (before && left && *left < *before) co_return true;
  }
  if (!answer) {
    UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("CustomActivityOutcomeUnknown"));
  } else if (UserNotices::Accepted(answer)) {
    if (answer->Data) co_return true;
    UserNotices::Toast(TextOf("CustomActivityNotTaken"));
  }
  co_return false;
}

Task<ClaimOutcome> ReceiveCustomActivity(QString name, QString messageId, QString recordId) {
  if (messageId.isEmpty() || recordId.isEmpty()) co_return ClaimOutcome::NotPaid;
  // Taken before the first wait, so it belongs to the session that sent the claim.
  const PlayerSession::Owner owner;
  LoadingScope loading;
  const auto reply = co_await ClaimReply("a custom activity's claim",
                                         ActivityService::ReceiveCustomActivityAsync(messageId, recordId));
  // Ended by hand, or the cover would stay up until the function returns, over the celebration.
  loading.End();
  const ClaimOutcome outcome = OutcomeOf(reply, PaymentProof::Data);
  if (outcome != ClaimOutcome::Paid) co_return outcome;
  // Data is read unchecked here, which relies on PaymentProof::Data giving Paid only when the
  // reply carries data.
  const ActivityBonusData line{
      .BonusItemType = RouletteBonusItemType::FixedBrl, .BonusNumber = reply->Data->Award, .BonusName = name};
  Celebrate({.Lines = {line}, .Owner = owner}, PaidTerms(reply->Data));
  co_return ClaimOutcome::Paid;
}
