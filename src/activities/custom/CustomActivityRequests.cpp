#include "activities/custom/CustomActivityRequests.h"

#include "kit/rewards/Claim.h"
#include "services/PlayerSession.h"
#include "ui/UIComponent.h"
#include "ui/loading/LoadingScope.h"

namespace {

// Null without an answer that can be read.
template <class Data>
Task<ApiReply<Data>> SendCovered(const char* place, Task<ApiReply<Data>> request) {
  const LoadingScope loading;
  try {
    co_return co_await request;
  } catch (...) {
    LogError(place, std::current_exception());
  }
  co_return ApiReply<Data>();
}

}  // namespace

Task<bool> SubmitCustomActivity(QString messageId,
                                std::optional<std::vector<QuestionAndAnswerInfo>> answers) {
  if (messageId.isEmpty()) co_return false;
  const auto reply = co_await SendCovered<bool>(
      "an application", ActivityService::SubmitCustomActivityAsync(messageId, std::move(answers)));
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
  const PlayerSession::Ticket session;
  const auto reply = co_await SendCovered<CustomActivityReceiveData>(
      "a custom activity's claim", ActivityService::ReceiveCustomActivityAsync(messageId, recordId));
  if (!session.IsCurrent()) co_return;
  if (!reply) {
    UserNotices::Toast(TextOf("ClaimOutcomeUnknown"));
    co_return RefreshAfterClaim();
  }
  if (!UserNotices::Accepted(reply)) co_return;
  const auto paid = reply->Data;
  if (!paid || !paid->IsReceiveStatus) co_return UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
  const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = paid->Award,
                               .BonusSendWay = paid->BonusSendWay};
  Celebrate({{line}, paid->BonusSendWay, paid->HasAudit ? 1 : 0}, paid->Type);
}
