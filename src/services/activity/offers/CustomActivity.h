/*
 * Holds the data and the requests for an activity with free text, an optional list of questions
 * and a link button. Data moves in one direction: the info supplies the questions, the answers go
 * out with the application, the history shows how it was judged, and a record id from the server
 * opens the claim. The structs do no more than convert times and settle a missing flag, so the
 * order of the calls is up to the caller. The requests themselves are built in CustomActivity.cpp.
 */
#pragma once

// An activity that the operator writes freely. The player may apply, is reviewed, and then claims.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/Paging.h"
#include "services/Timestamps.h"
#include "services/rewards/ActivityBonus.h"
#include "services/rewards/ActivityType.h"
#include "services/site/LinkTypes.h"

// Carries the text of the page, the terms for applying and one link button.
struct CustomActivityInfoData {
  QString MessageId;
  QString Name;
  QString Description;  // HTML
  bool NeedApply = false;
  Decimal ApplyChances;
  // From here to LinkTargetId the members describe the link button. Status tells whether it is
  // shown, so test that before using them.
  QString LinkButtonName;
  ::LinkType LinkType{};
  ::LinkTarget LinkTarget{};
  QString Link;
  // The one link enum with a named default. The other three are value-initialised and start at the
  // enumerator with the value 0.
  ActivityType LinkTargetType = ActivityType::None;
  ::LinkOpenWay LinkOpenWay{};
  QString LinkTargetId;
  bool Status = false;  // the link button is shown
  QStringList QuestionList;

  static constexpr auto Fields() {
    // The four link enums are marked NullSkipped one by one, while the texts and the list of
    // questions are not.
    return NumbersSkipNull(Field("messageId", &CustomActivityInfoData::MessageId),
                           Field("name", &CustomActivityInfoData::Name),
                           Field("description", &CustomActivityInfoData::Description),
                           Field("needApply", &CustomActivityInfoData::NeedApply),
                           Field("applyChances", &CustomActivityInfoData::ApplyChances),
                           Field("linkButtonName", &CustomActivityInfoData::LinkButtonName),
                           Field("linkType", &CustomActivityInfoData::LinkType, NullSkipped),
                           Field("linkTarget", &CustomActivityInfoData::LinkTarget, NullSkipped),
                           Field("link", &CustomActivityInfoData::Link),
                           Field("linkTargetType", &CustomActivityInfoData::LinkTargetType, NullSkipped),
                           Field("linkOpenWay", &CustomActivityInfoData::LinkOpenWay, NullSkipped),
                           Field("linkTargetId", &CustomActivityInfoData::LinkTargetId),
                           Field("status", &CustomActivityInfoData::Status),
                           Field("questionList", &CustomActivityInfoData::QuestionList));
  }
};

// One question with its answer, sent as an element of the list in SubmitCustomActivityAsync. Both
// parts are text, and the question travels along with the answer in place of an index.
struct QuestionAndAnswerInfo {
  QString Question;
  QString Answer;

  static constexpr auto Fields() {
    return std::tuple(Field("question", &QuestionAndAnswerInfo::Question),
                      Field("answer", &QuestionAndAnswerInfo::Answer));
  }
};

enum class CustomActivityHistoryStatus { Null, Pass, Apply, Reject };
// The codes do not follow the order of the enumerators: "00" is Apply, whose value is 2, and "01"
// is Pass, whose value is 1. Convert through this table and not by number.
template <>
inline constexpr auto EnumTexts<CustomActivityHistoryStatus> =
    std::to_array<EnumText<CustomActivityHistoryStatus>>({
        {CustomActivityHistoryStatus::Null, ""},
        {CustomActivityHistoryStatus::Pass, "01"},
        {CustomActivityHistoryStatus::Apply, "00"},
        {CustomActivityHistoryStatus::Reject, "02"},
    });

// One application in the history. CheckState{} starts as Null, so an entry that was not filled in
// does not pass for an accepted or rejected one.
struct CustomActivityHistroyModel {
  int64_t ApplyTimeTimestamp = 0;
  CustomActivityHistoryStatus CheckState{};
  QString RemarkFrontend;  // the operator's remark

  // Converts at each call and stores nothing, so a change of the raw timestamp shows at once.
  SiteTime ApplyTime() const { return SiteTimeOrMinimum(ApplyTimeTimestamp); }

  static constexpr auto Fields() {
    return std::tuple(Field("applyTime", &CustomActivityHistroyModel::ApplyTimeTimestamp),
                      Field("checkState", &CustomActivityHistroyModel::CheckState),
                      Field("remarkFrontend", &CustomActivityHistroyModel::RemarkFrontend));
  }
};

// One page of the history together with its paging data.
struct CustomActivityHistroyData {
  Ref<::Paging> Paging;
  // Filled from the key "model", which does not resemble the member's name.
  std::vector<CustomActivityHistroyModel> HistroyDatas;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &CustomActivityHistroyData::Paging),
                      Field("model", &CustomActivityHistroyData::HistroyDatas));
  }
};

// The answer to a claim. A reply that arrived does not by itself mean that money was paid; ask
// IsPaid for that.
struct CustomActivityReceiveData {
  std::optional<bool> IsReceiveStatus;  // whether the reward was paid; not every server says it
  PopupType Type{};
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  Decimal Award;
  // Unset differs from false, and there is no helper as for IsReceiveStatus, so check for a value
  // before reading it.
  std::optional<bool> HasAudit;
  ActivityBonusSendWayEnum BonusSendWay{};

  // What the server says wins, and ifUnsaid counts just when it said nothing. Unset gives true for
  // IsPaid(true) and false for IsPaid(false), while a stored false stays false in both cases. The
  // caller has to choose what silence means.
  bool IsPaid(bool ifUnsaid) const { return IsReceiveStatus.value_or(ifUnsaid); }

  static constexpr auto Fields() {
    return AllSkipNull(Field("receiveStatus", &CustomActivityReceiveData::IsReceiveStatus),
                       Field("popupType", &CustomActivityReceiveData::Type),
                       Field("recommendCoinRedeem", &CustomActivityReceiveData::IsUseRecommendCoinRedeem),
                       Field("betPointRedeem", &CustomActivityReceiveData::IsUseBetPointRedeem),
                       Field("award", &CustomActivityReceiveData::Award),
                       Field("hasAudit", &CustomActivityReceiveData::HasAudit),
                       Field("bonusSendWay", &CustomActivityReceiveData::BonusSendWay));
  }
};

namespace ActivityService {

// Supplies the question texts that SubmitCustomActivityAsync expects back with their answers.
Task<ApiReply<CustomActivityInfoData>> GetCustomActivityInfoAsync(const QString& id);
// The payload is true when the application was accepted.
Task<ApiReply<bool>> SubmitCustomActivityAsync(
    const QString& id, std::optional<std::vector<QuestionAndAnswerInfo>> qna = std::nullopt);
// Newest first. Pages count from 1; the times are UTC milliseconds, 0 for no limit.
Task<ApiReply<CustomActivityHistroyData>> GetCustomActivityHistroyAsync(const QString& messageId,
                                                                        int32_t pageNumber, int32_t pageSize,
                                                                        int64_t startApplyTime = 0,
                                                                        int64_t endApplyTime = 0);
// The id of an application whose reward can be claimed now; empty when there is none.
Task<ApiReply<QString>> GetCustomActivityAsyncCanReceive(const QString& messageId);
// recordId is the id from GetCustomActivityAsyncCanReceive. An empty id there means that there is
// nothing to claim, so do not go on to this call with it.
Task<ApiReply<CustomActivityReceiveData>> ReceiveCustomActivityAsync(const QString& messageId,
                                                                     const QString& recordId);

}  // namespace ActivityService
