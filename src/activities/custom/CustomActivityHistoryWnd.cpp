// The window that lists the player's applications to a custom activity, with the operator's decisions.

#include "data/PlayerInformation.h"
#include "kit/records/RecordList.h"
#include "services/activity/offers/CustomActivity.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/text/Moment.h"

namespace {

// A status outside these three gives an empty key rather than an error.
QString DecisionKey(CustomActivityHistoryStatus status) {
  if (status == CustomActivityHistoryStatus::Pass) return "IsPass";
  if (status == CustomActivityHistoryStatus::Apply) return "IsApply";
  return status == CustomActivityHistoryStatus::Reject ? "IsReject" : "";
}

class CustomActivityHistoryItem : public RecordCell<CustomActivityHistroyModel> {
  Part<TextItem> TimeText{this, "TimeText"};
  Part<TextItem> RemarkText{this, "RemarkText"};
  Property<QString> statusKey_{this, "statusKey"};

  void Show(const CustomActivityHistroyModel& row) override {
    // A timestamp of 0 or below counts as no time, so it shows a dash instead of a made-up date.
    TimeText->SetText(row.ApplyTimeTimestamp > 0 ? Moment::Text(row.ApplyTime()) : "–");
    RemarkText->SetText(row.RemarkFrontend.isEmpty() ? "--" : row.RemarkFrontend);
    statusKey_.Set(DecisionKey(row.CheckState));
  }
};

// An empty page and nullopt differ: a visitor, or an accepted reply without data, has no rows,
// while nullopt is kept for a reply that wasn't accepted. The parameters are taken by value
// because the coroutine still needs them after it has been suspended.
Task<std::optional<RecordPage>> FetchApplications(QString messageId, RecordFilter filter, PageRequest page) {
  if (!PlayerInformation::Instance().IsLogin()) co_return RecordPage();
  const auto reply = co_await ActivityService::GetCustomActivityHistroyAsync(
      messageId, page.PageNo, page.PageSize, filter.StartTimestamp(), filter.EndTimestamp());
  if (!UserNotices::Accepted(reply)) co_return std::nullopt;
  if (!reply->Data) co_return RecordPage();
  // A reply without paging counts as the last page, so the list has no reason to ask for more.
  co_return RecordPage{{MakeRows("Application", reply->Data->HistroyDatas),
                        !reply->Data->Paging || reply->Data->Paging->LastPage}};
}

class CustomActivityHistoryWnd : public BaseCanvasWnd {
 public:
  void SetData(const Ref<CustomActivityInfoData>& data, Action backAction) {
    // Bound before the check below, so the way back is already in place when missing data closes
    // the window at once.
    BindBack(std::move(backAction));
    if (!data) return Close();
    Applications->Rows->IsEnableDynamicSize = true;
    // The bound fetch keeps its own copy of the message id, so later pages don't depend on `data`.
    // Forget lets the load run on, since SetData doesn't wait for it.
    Forget("the applications", Applications->Load({}, std::bind_front(FetchApplications, data->MessageId),
                                                  RecordFilter::LastDays(0)));
  }

 private:
  Part<RecordList> Applications{this, "Applications"};
};

}  // namespace

REGISTER_COMPONENT(CustomActivityHistoryItem);
REGISTER_COMPONENT(CustomActivityHistoryWnd);

void LobbyScene::OpenCustomActivityHistoryWnd(const Ref<CustomActivityInfoData>& data, Action closeAction) {
  ShowWnd<CustomActivityHistoryWnd>(LobbyWindows::CustomActivityHistoryWndAssets, std::move(closeAction),
                                    data);
}
