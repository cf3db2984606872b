#include "activities/custom/CustomActivityRequests.h"

#include "kit/rewards/ClaimReply.h"
#include "ui/UIComponent.h"
#include "ui/loading/LoadingScope.h"

Task<bool> SubmitCustomActivity(QString messageId,
                                std::optional<std::vector<QuestionAndAnswerInfo>> answers) {
  if (messageId.isEmpty()) co_return false;
  ApiReply<bool> reply;
  try {
    const LoadingScope loading;
    reply = co_await ActivityService::SubmitCustomActivityAsync(messageId, std::move(answers));
  } catch (...) {
    LogError("an application", std::current_exception());
  }
  if (reply && reply->IsSuccess() && reply->Data) co_return true;
  if (reply && !reply->IsSuccess()) {
    UserNotices::ToastRefusal(reply->Message);
  } else {
    UserNotices::Toast(TextOf(reply ? "CustomActivityNotTaken" : "CustomActivityOutcomeUnknown"));
  }
  co_return false;
}

Task<> ReceiveCustomActivity(QString messageId, QString recordId) {
  if (messageId.isEmpty() || recordId.isEmpty()) co_return;
  LoadingScope loading;
  const auto reply = co_await ClaimReply("a custom activity's claim",
                                         ActivityService::ReceiveCustomActivityAsync(messageId, recordId));
  loading.End();
  if (OutcomeOf(reply) != ClaimOutcome::Paid) co_return;
  const auto paid = reply->Data;
  const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = paid->Award,
                               .BonusSendWay = paid->BonusSendWay};
  Celebrate({{line}, paid->BonusSendWay, paid->HasAudit ? 1 : 0}, paid->Type);
}
