// The window of a custom activity, which the operator writes freely: its page, its link, and the way from
// application to reward.

#include "activities/custom/CustomActivityRequests.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "kit/activity/ActivityPageWnd.h"
#include "shell/entry/TurnQueue.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/JumpSpecifiedPage.h"
#include "ui/loading/LoadingScope.h"

namespace {

constexpr int kLinkCoverMilliseconds = 500;

bool LinkNeedsLogin(const CustomActivityInfoData& info) {
  if (info.LinkType != LinkType::InnerLink) return false;
  return info.LinkTarget == LinkTarget::Deposit ||
         (info.LinkTarget == LinkTarget::Activity &&
          LobbyScene::IsRequiredLoginActivityType(info.LinkTargetType));
}

// Opens the activity again after the page of its link has closed, but only for a player who came from the
// list of activities and is back there.
Task<> ComeBackFromLink(QPointer<SceneObject> list, QString activityId) {
  // The closing page may be a custom activity, too, and keeps the window's key until it is gone.
  co_await Delay(1);
  if (list && list->IsActive() && !TurnQueue::IsPlayerBusy())
    LobbyScene::Instance()->OpenCostomActivityWnd(activityId);
}

class CustomActivityWnd : public ActivityPageWnd {
  void OnCreate() override {
    OnTap(SubmitBtn, &CustomActivityWnd::ClickSubmitBtn);
    OnTap(ReceiveBtn, &CustomActivityWnd::ClickReceiveBtn);
    OnTap(LinkBtn, &CustomActivityWnd::ClickLinkBtn);
    OnTap(HistoryBtn, [this] { LobbyScene::Instance()->OpenCustomActivityHistoryWnd(DetailData); });
  }

  void OnDestroy() override {
    if (LobbyScene* const lobby = LobbyScene::Instance())
      std::exchange(lobby->CustomActivityWndExitAction, {}).Raise();
  }

  Task<Ref<ActivityDetailData>> Fetch() override {
    const auto load = infoLoads_.Begin();
    const auto info = co_await DataOrToast(
        "a custom activity", WhileItRuns(ActivityService::GetCustomActivityInfoAsync(ActivityId())));
    std::optional<QString> recordId;
    if (info && !info->MessageId.isEmpty() && PlayerInformation::Instance().IsLogin())
      recordId = co_await ValueOrToast("a custom activity's reward",
                                       ActivityService::GetCustomActivityAsyncCanReceive(info->MessageId));
    if (!load.IsLatest()) co_return nullptr;
    if (!info) {
      offer_.Set("closed");
      isAboutToApply_ = false;
      co_return nullptr;
    }
    DetailData = info;
    RecordId = recordId.value_or(QString());
    const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(ActivityId());
    co_return ActivityDetailData{.ActivityName = info->Name,
                                 .ActivityImage = listed ? listed->ActivityImage : QString()};
  }

  QString DescriptionOf(const ActivityDetailData&) const override { return DetailData->Description; }

  Task<> Draw(Ref<ActivityDetailData>) override {
    offer_.Set(Offer());
    hasHistory_.Set(PlayerInformation::Instance().IsLogin());
    hasLink_.Set(DetailData->Status);
    LinkBtn->SetCaption(DetailData->LinkButtonName);
    const auto typed = std::exchange(QuestionList, {});
    for (const QString& question : DetailData->QuestionList) {
      const auto known = std::ranges::find(typed, question, &QuestionAndAnswerInfo::Question);
      QuestionList.push_back(known == typed.end() ? QuestionAndAnswerInfo{question, {}} : *known);
    }
    if (std::exchange(isAboutToApply_, false) && offer_.Get() == "apply") Run(ClickSubmitBtn());
    co_return;
  }

  QString Offer() const {
    if (!RecordId.isEmpty()) return "claim";
    if (!DetailData->NeedApply) return "none";
    return DetailData->ApplyChances > 0 ? "apply" : "closed";
  }

  Task<> ClickSubmitBtn() {
    const auto applyAsPlayer = [this] {
      isAboutToApply_ = true;
      Run(Reload());
    };
    if (!LobbyScene::PassesLoginGate(*this, applyAsPlayer)) co_return;
    if (QuestionList.empty()) {
      const auto reload = [this] { Run(Reload()); };
      if (!co_await SubmitCustomActivity(DetailData->MessageId, std::nullopt, reload)) co_return;
      UserNotices::ToastSuccess(TextOf("ApplySuccess"));
      co_return co_await Quietly([this] { return Reload(); });
    }
    const auto reload = WhileHere([this] { Run(Reload()); });
    const auto keep = WhileHere([this](const std::vector<QuestionAndAnswerInfo>& answers) {
      if (!answers.empty()) QuestionList = answers;
    });
    UIGlobal::DialogManager().ShowPopCustomActivitySubmit(DetailData->MessageId, QuestionList, reload, keep);
  }

  // Claims the reward. The page loads anew whatever the outcome, because the server knows best what is left
  // to claim.
  Task<> ClickReceiveBtn() {
    const auto outcome = co_await ReceiveCustomActivity(DetailData->Name, DetailData->MessageId, RecordId);
    if (IsAlive()) co_await ReloadAfter(outcome);
  }

  Task<> ClickLinkBtn() {
    const auto info = DetailData;
    if (LinkNeedsLogin(*info) && !PlayerInformation::Instance().IsLogin())
      co_return UIGlobal::DialogManager().ShowPopLogin();

    const LoadingScope cover = LoadingScope::BlackMode();
    const QPointer list = LobbyScene::Instance()->GetLobbyObject(LobbyWindows::ActivityWndAssets.AssetsName);
    JumpSpecifiedPage::LinkToPage(JumpSpecifiedPage::JumpPageData::Of(*info), [list, id = ActivityId()] {
      Forget("coming back from a link", ComeBackFromLink(list, id));
    });
    co_await Delay(kLinkCoverMilliseconds);
    Close();
    co_await Delay(kLinkCoverMilliseconds);
  }

  Part<ButtonItem> SubmitBtn{this, "ApplyBtn"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};
  Part<ButtonItem> LinkBtn{this, "LinkBtn"};
  Part<ButtonItem> HistoryBtn{this, "HistoryBtn"};
  Property<QString> offer_{this, "offer"};
  Property<bool> hasLink_{this, "hasLink"};
  Property<bool> hasHistory_{this, "hasHistory"};

  Ref<CustomActivityInfoData> DetailData;
  // The application whose reward can be claimed now. Empty for none.
  QString RecordId;
  // The activity's questions, with the answers that the player has typed so far.
  std::vector<QuestionAndAnswerInfo> QuestionList;
  LatestCall infoLoads_;
  // True when a visitor has tapped the apply button and logged in. The application goes on once the page has
  // loaded for him, if he may apply.
  bool isAboutToApply_ = false;
};

}  // namespace

REGISTER_COMPONENT(CustomActivityWnd);

void LobbyScene::OpenCostomActivityWnd(const QString& activityId, Action closeAction) {
  ShowWnd<CustomActivityWnd>(LobbyWindows::CustomActivityWndAssets, std::move(closeAction), activityId);
}
