// The window of the bonus for playing from the installed app: the player gets the app, deposits, then joins
// and claims up to three stages.

#include "activities/app_download/AppDownloadRules.h"
#include "core/common/EnumTable.h"
#include "data/AnswerOf.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "kit/rewards/ClaimReply.h"
#include "services/PlayerSession.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/lists/UnitGroup.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Moment.h"
#include "ui/widgets/UIProgressBar.h"

namespace {

// Until the site's data is there, a default model stands in, so the rules can be asked at any
// time.
WithdrawAuditModel SiteAuditModel() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site ? site->AuditModel : WithdrawAuditModel();
}

// Counts from zero, so index 0 gives the name of day 1.
QString DayName(int index) {
  return TextOf("AppDownloadDay", {{"Day", index + 1}});
}

// The row of one stage. It shows the amount, the period, the progress and the step, and leaves
// joining and claiming to the two actions the window hands it.
class DownloadActivityProgressUnit : public UIComponent {
 public:
  void SetData(const AppDownloadDetails& stage, std::function<Task<>()> participateAction,
               std::function<Task<>()> receiveAction) {
    Object()->SetSubject(stage.ApplyId);
    // The stage's enum value serves as the zero-based index of DayName.
    DayText->SetText(DayName(static_cast<int>(stage.Type)));
    BonusText->SetText(Money::Text(stage.BonusAmount));
    // A period needs both ends. With either at zero the date text is left as it is.
    if (stage.CanApplyStartTimeTicks > 0 && stage.CanApplyEndTimeTicks > 0)
      DateText->SetText(Moment::Text(stage.CanApplyStartTime()) + " - " +
                        Moment::Text(stage.CanApplyEndTime()));
    ShowProgress(stage);
    step_.Set(StepOf(stage));
    OnTap(ParticipateBtn, std::move(participateAction));
    OnTap(ReceiveBtn, std::move(receiveAction));
  }

 private:
  // The name of the step the row is in. A claimable stage still has the status APPLIED, so
  // CanClaim has to be asked before the table, or the row would read "playing" with the bets
  // already complete.
  static const char* StepOf(const AppDownloadDetails& stage) {
    using enum AppDownloadStatus;
    static constexpr EnumTable<AppDownloadStatus, const char*> kSteps{{{CAN_APPLY, "join"},
                                                                       {APPLIED, "playing"},
                                                                       {EXPIRED, "expired"},
                                                                       {ENDED, "finished"},
                                                                       {WAITING, "waiting"}}};
    return AppDownloadRules::CanClaim(stage) ? "claim" : kSteps[stage.Status];
  }

  void ShowProgress(const AppDownloadDetails& stage) {
    // ShowsProgress is true only with progress data and a need above zero. The dereference and the
    // ratio below depend on that, so the early return has to stay ahead of them. Bets of 250 out
    // of 1000 fill the bar to 0.25.
    const bool isShown = AppDownloadRules::ShowsProgress(stage, SiteAuditModel());
    CurrentProgressBar->Object()->SetActive(isShown);
    if (!isShown) return;
    const EffectiveProgressData& bets = *stage.ProgressData;
    CurrentProgressBar->SetData(TextOf("SevenDayValidBets") + ' ' + Money::Figure(bets.EffectiveNow) + " / " +
                                    Money::Figure(bets.EffectiveNeed),
                                Money::Ratio(bets.EffectiveNow, bets.EffectiveNeed).ToDouble());
  }

  Part<TextItem> DayText{this, "DayText"};
  Part<TextItem> DateText{this, "DateText"};
  Part<TextItem> BonusText{this, "BonusAmount"};
  Part<UIProgressBar> CurrentProgressBar{this, "CurrentProgressBar"};
  Part<ButtonItem> ParticipateBtn{this, "ParticipateBtn"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};
  Property<QString> step_{this, "step"};
};

// Chooses one of the pages by how far the player has come, and fills the stages only on the last
// of them. Joining and claiming both end in a reload, so the rows follow the server's answer and
// aren't changed by hand.
class AppDownloadActivityWnd : public ActivityPageWnd {
  void OnCreate() override {
    OnTap(DepositBtn, [this] { GoDeposit(); });
  }

  // The text follows the same order as the pages. Outside the app only the operator's own text is
  // shown, and before the deposit condition is met there is none. After that the operator's text
  // goes ahead of the program's rules.
  QString DescriptionOf(const ActivityDetailData& detail) const override {
    const auto& data = detail.AppDownloadData;
    if (!data) return {};
    const auto own = detail.ExtJson().AppDownload;
    if (!data->IsFromApp) return own.HasBeforeDownloadCustomDesc ? own.BeforeDownloadCustomDesc : QString();
    if (!data->MeetCondition) return {};
    return own.HasAfterDownloadCustomDesc ? own.AfterDownloadCustomDesc
                                          : AppDownloadRules::RulesText(detail, *data, SiteAuditModel());
  }

  // Clears the rows first, so that a redraw without data leaves no old stages behind. Names and
  // amounts of the three days are set on every page but "none", as they don't depend on the
  // player's progress.
  Task<> Draw(Ref<ActivityDetailData> detail) override {
    ProgressUnits.Clear();
    const auto data = detail->AppDownloadData;
    if (!data) co_return page_.Set("none");
    page_.Set(!data->IsFromApp ? "download" : data->MeetCondition ? "progress" : "deposit");

    dayNames_.Set({DayName(0), DayName(1), DayName(2)});
    dayAwards_.Set({Money::Text(data->AppDownloadFirst), Money::Text(data->AppDownloadSecond),
                    Money::Text(data->AppDownloadThird)});
    std::vector<AppDownloadDetails> stages;
    // Stays empty until the player is in the app and meets the condition. The title then shows the
    // total, and no row is made. The site's time is used to tell which waiting stages have run
    // out.
    if (data->IsFromApp && data->MeetCondition)
      stages = AppDownloadRules::Stages(*data, LobbyGameListData::Instance().SiteNow());
    ShowTitleAward(AppDownloadRules::Total(*data), stages);
    ShowStages(*detail, stages);
  }

  // Puts the first claimable stage in the title, or else the sum of all three. With stages of 10,
  // 20 and 30 of which only the second can be claimed, the title shows 20 as ready and the note
  // names the total of 60.
  void ShowTitleAward(const Decimal& total, const std::vector<AppDownloadDetails>& stages) {
    const auto due = std::ranges::find_if(stages, AppDownloadRules::CanClaim);
    const bool isDue = due != stages.end();
    Hero.Caption->SetText(TextOf(isDue ? "ActivityReadyToClaim" : "ActivityUpTo"));
    Hero.ShowMoney(isDue ? due->BonusAmount : total, isDue);
    Hero.Note->SetText(TextOf(isDue ? "AppDownloadTotalMoney" : "AppDownloadSubTitle",
                              {{"Currency", Money::Sign()}, {"Money", Money::Figure(total)}}));
  }

  void ShowStages(const ActivityDetailData& detail, const std::vector<AppDownloadDetails>& stages) {
    bool hasSeenADot = false;
    for (const AppDownloadDetails& stage : stages) {
      const Reward reward = Reward::OfMoney(stage.BonusAmount, detail);
      // The actions run on a later tap, when the list of stages is gone, so they capture the stage
      // and the reward by value.
      ProgressUnits.Add().SetData(
          stage, [=, this] { return Participate(stage.ApplyId, reward); },
          [=, this] { return Receive(stage.ApplyId, reward); });
      hasSeenADot |= MarkSeen(stage);
    }
    // Raised once after the loop, however many dots have gone, and not at all if none has.
    if (hasSeenADot) ActivityData::Instance().ReddotDataChange.Raise();
  }

  // Notes that the player has seen the stage. True if that has taken a red dot away.
  static bool MarkSeen(const AppDownloadDetails& stage) {
    using enum AppDownloadType;
    static constexpr EnumTable<AppDownloadType, PreferenceData::Key> kKeys{
        {{App_download_first, PreferenceData::ReddotAppDownloadFirstKey},
         {App_download_second, PreferenceData::ReddotAppDownloadSecondKey},
         {App_download_third, PreferenceData::ReddotAppDownloadThirdKey}}};
    const QString key = kKeys[stage.Type];
    // The order matters: a waiting stage isn't marked, so its dot is kept for when it opens, and
    // the flag is saved only if the check finds it still set.
    return stage.Status != AppDownloadStatus::WAITING && PreferenceData::CheckReddotFlag(key) &&
           PreferenceData::SaveReddotFlag(key);
  }

  // Joins a stage. The bonus is paid at once only where the site asks for no bets.
  Task<> Participate(QString applyId, Reward reward) {
    reward.Owner = {};
    LoadingScope loading;
    // Joining and claiming use the same request. Here the answer may or may not carry a payment,
    // so it is examined by hand, while Receive leaves that to Claim.
    const auto answer = co_await AnswerOf("joining a stage", ActivityService::AppdownloadApplyAsync(applyId));
    // Ended by hand, because the scope would otherwise last through the notices and the reload
    // below.
    loading.End();
    if (!answer) UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("OutcomeUnknown"));
    const bool isPaid = answer && UserNotices::Accepted(answer) && IsPaid(answer);
    // A bonus isn't celebrated if another player has taken over the session while the request was
    // under way.
    if (isPaid && reward.Owner.Now() != PlayerSession::Presence::Replaced)
      Celebrate(reward, PaidTerms(*answer->Data));
    // Reloads after a failure too, since without an answer the stage may still have been joined.
    co_await ReloadAfter(isPaid ? ClaimOutcome::Paid : ClaimOutcome::NotPaid);
  }

  Task<> Receive(QString applyId, Reward reward) {
    co_await ReloadAfter(co_await Claim(ActivityService::AppdownloadApplyAsync(applyId), reward));
  }

  RewardHero Hero{this};
  Part<ButtonItem> DepositBtn{this, "DepositBtn"};
  UnitGroup<DownloadActivityProgressUnit> ProgressUnits{this, "StageTemplate"};
  // One of "none", "download", "deposit" and "progress", set by Draw.
  Property<QString> page_{this, "page"};
  Property<QStringList> dayNames_{this, "dayNames"};
  Property<QStringList> dayAwards_{this, "dayAwards"};
};

}  // namespace

REGISTER_COMPONENT(DownloadActivityProgressUnit);
REGISTER_COMPONENT(AppDownloadActivityWnd);

void LobbyScene::OpenAppDownloadActivityWnd(const QString& activityId, Action closeAction) {
  ShowWnd<AppDownloadActivityWnd>(LobbyWindows::AppDownloadActivityWndAssets, std::move(closeAction),
                                  activityId);
}
