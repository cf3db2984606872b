/*
 * Turns each function into one request: Call takes a path from ApiPaths, the body or query is
 * added, and the template argument names the type of the payload. The two request structs are
 * private to this file because callers pass plain arguments. Applying and claiming carry Once(),
 * while the other three requests do not. A claim needs the record id that
 * GetCustomActivityAsyncCanReceive gives, so that call comes first.
 */
#include "services/activity/offers/CustomActivity.h"

#include "services/rewards/ActivityCall.h"

namespace ActivityService {

namespace {

struct CustomActivitySubmitRequestData {
  QString MessageId;
  // Stays unset when the caller gives no answers. Its field has no NullSkipped, unlike the time
  // limits of the history request.
  std::optional<std::vector<QuestionAndAnswerInfo>> QuestionAndAnswerInfoVoList;

  static constexpr auto Fields() {
    using Self = CustomActivitySubmitRequestData;
    return std::tuple(Field("messageId", &Self::MessageId),
                      Field("questionAndAnswerInfoVoList", &Self::QuestionAndAnswerInfoVoList));
  }
};

struct CustomActivityHistroyRequestData {
  // GetCustomActivityHistroyAsync leaves this default untouched, and the promise in the header
  // that the newest come first rests on it.
  OrderedMap<QString> Order{{"applyTime", "DESC"}};
  int32_t PageNumber = 0;
  int32_t PageSize = 0;
  QString MessageId;
  // Optional, so that a missing limit differs from a limit at time 0. Both limits are marked
  // NullSkipped below.
  std::optional<int64_t> StartApplyTime;
  std::optional<int64_t> EndApplyTime;

  static constexpr auto Fields() {
    using Self = CustomActivityHistroyRequestData;
    return std::tuple(Field("order", &Self::Order), Field("pageNumber", &Self::PageNumber),
                      Field("pageSize", &Self::PageSize), Field("messageId", &Self::MessageId),
                      Field("startApplyTime", &Self::StartApplyTime, NullSkipped),
                      Field("endApplyTime", &Self::EndApplyTime, NullSkipped));
  }
};

}  // namespace

Task<ApiReply<CustomActivityInfoData>> GetCustomActivityInfoAsync(const QString& id) {
  // The id goes out twice, once in the path and once as the query parameter.
  return Call(ApiPaths::With(ApiPaths::GetCustomActivityInfoUrl, id))
      .Query("id", id)
      .Get<CustomActivityInfoData>();
}

Task<ApiReply<bool>> SubmitCustomActivityAsync(const QString& id,
                                               std::optional<std::vector<QuestionAndAnswerInfo>> qna) {
  return Call(ApiPaths::SubmitCustomActivityUrl)
      .Once()
      .Post<bool>(CustomActivitySubmitRequestData{id, std::move(qna)});
}

Task<ApiReply<CustomActivityHistroyData>> GetCustomActivityHistroyAsync(const QString& messageId,
                                                                        int32_t pageNumber, int32_t pageSize,
                                                                        int64_t startApplyTime,
                                                                        int64_t endApplyTime) {
  // Designated initialisers must keep the order of declaration. Order is left out and keeps its
  // default, and the two limits start unset.
  CustomActivityHistroyRequestData body{
      .PageNumber = pageNumber, .PageSize = pageSize, .MessageId = messageId};
  // Zero and negative values count as no limit. With a start of 0 and an end of 1700000000000,
  // just EndApplyTime is set.
  if (startApplyTime > 0) body.StartApplyTime = startApplyTime;
  if (endApplyTime > 0) body.EndApplyTime = endApplyTime;
  return Call(ApiPaths::GetCustomActivityHistoryUrl).Post<CustomActivityHistroyData>(body);
}

Task<ApiReply<QString>> GetCustomActivityAsyncCanReceive(const QString& messageId) {
  return Call(ApiPaths::With(ApiPaths::GetCustomActivityCanReceiveUrl, messageId)).Post<QString>();
}

Task<ApiReply<CustomActivityReceiveData>> ReceiveCustomActivityAsync(const QString& messageId,
                                                                     const QString& recordId) {
  // The activity's id is called activityMessageId here, not messageId as in the other two bodies.
  const OrderedMap<QString> body{{"activityMessageId", messageId}, {"recordId", recordId}};
  return Call(ApiPaths::ReceiveCustomActivityUrl).Once().Post<CustomActivityReceiveData>(body);
}

}  // namespace ActivityService
