// The window of the seven-day bonus: wait, apply, deposit in time, and bet until it is earned.

#include "activities/rewards/DueRewardBar.h"
#include "activities/seven_days/SevenDayRules.h"
#include "core/common/EnumTable.h"
#include "data/AnswerOf.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "kit/rewards/Claim.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/CountdownText.h"
#include "ui/widgets/UIProgressBar.h"

namespace {

// The wait after a countdown's end, because the server's clock may be a little behind this one.
constexpr int kServerGraceMilliseconds = 2000;

// Draw stores the details, and ShowActivityStatus turns them into the current step and passes that
// one status to the hero, the countdown and the progress. A countdown's end leads back to it,
// either directly or through a reload, and so does an application.
class SevenDayBonusWnd : public ActivityPageWnd {
  using enum SevenDayBonusApplyStatus;

  void OnCreate() override {
    OnTap(DepositNowBtn, [this] { GoDeposit(); });
    OnTap(ParticipateActivityBtn, &SevenDayBonusWnd::ClickParticipateActivityBtn);
    DountdownTimerText->Format = SevenDayRules::TimeLeft;
  }
  // The pending callback uses this window, so it must not fire once the window is gone.
  void OnDestroy() override { grace_.Cancel(); }

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    // Kept because ShowActivityStatus also runs without a new answer, when the waiting time is
    // over.
    DetailData = detail;
    Due->SetData(*detail);
    // The operator's own description takes the place of the terms.
    DetailText->SetText(DescriptionOf(*detail).isEmpty() ? SevenDayRules::Terms(*detail, AuditModel())
                                                         : QString());
    ShowActivityStatus();
    co_return;
  }

  void ShowActivityStatus() {
    static constexpr EnumTable<SevenDayBonusApplyStatus, const char*> kSteps{{{ApplyActivity, "apply"},
                                                                              {ActivityCountdown, "deposit"},
                                                                              {OverTime, "over"},
                                                                              {NotComeTime, "wait"},
                                                                              {ApplySuccessful, "bet"},
                                                                              {NoDeposit, "noDeposit"},
                                                                              {EarnRewards, "earned"}}};
    // Both timers belong to the former state. If left running, they would redraw or reload on
    // account of a countdown that no longer applies.
    grace_.Cancel();
    DountdownTimerText->Stop();
    const auto bonus = DetailData->SevenDayBonusDetailData;
    if (!bonus) return step_.Set({});

    // Worked out here and not just read from the answer, as time and bets can move the state on
    // after the server gave it.
    const auto status =
        SevenDayRules::StatusOf(*bonus, AuditModel(), LobbyGameListData::Instance().SiteNow());
    step_.Set(kSteps[status]);
    ShowHero(*bonus, status);
    ShowCountdown(*bonus, status);
    SetPromotionProgress(*bonus, status);
    // The red dot's event is raised only if SaveReddotFlag returns true, and the flag is tried
    // only once the player can apply.
    if (status == ApplyActivity && PreferenceData::SaveReddotFlag(PreferenceData::ReddotSevenDayBonusKey))
      ActivityData::Instance().ReddotDataChange.Raise();
  }

  void ShowHero(const SevenDayBonusDetailData& bonus, SevenDayBonusApplyStatus status) {
    // An earned bonus shows its own amount. If the status is earned but there is no progress data,
    // the code goes on to the offer below.
    if (status == EarnRewards && bonus.ProgressData) {
      const Decimal& amount = bonus.ProgressData->BonusAmount;
      Hero.Caption->SetText(TextOf("SevenDayEarned"));
      Hero.ShowMoney(amount, true);
      return Hero.Note->SetText(SevenDayRules::EarnedText(amount, DetailData->BonusSendWay, AuditModel()));
    }
    const auto offer = bonus.ConfigDatas;
    const auto rate = [](const Decimal& percent) { return QString(u'+' + Money::Figure(percent) + u'%'); };
    Hero.Caption->SetText(TextOf("SevenDayOffer"));
    // The formatter captures by copy, because it is called while the figure counts, which may be
    // after this method has returned. Without an offer it gives a dash for whatever value it gets.
    Hero.Amount->CountTo(
        offer ? offer->Bonus : 0, [=](const Decimal& p) { return offer ? rate(p) : "–"; }, 0);
    // The ceiling is cut to a whole number, so 99.9 reads as 99. Without a ceiling the note is
    // cleared, so no text from an earlier draw is left.
    Hero.Note->SetText(offer && offer->MaxBonus > 0
                           ? TextOf("SevenDayMost", {{"Money", Money::Text(offer->MaxBonus.Truncate(0))}})
                           : QString());
    Hero.IsDue.Set(status == ApplyActivity);
  }

  void ShowCountdown(const SevenDayBonusDetailData& bonus, SevenDayBonusApplyStatus status) {
    // Only two states have a deadline: the one for the deposit and the one from which the player
    // can apply. In all other states, or if the server gave no time, end isn't positive and no
    // countdown starts.
    const int64_t end = status == ActivityCountdown ? bonus.ExpiredTimeTicks
                        : status == NotComeTime     ? bonus.CanApplyTimeTicks
                                                    : 0;
    isCounting_.Set(end > 0);
    if (end <= 0) return;
    DountdownTimerText->Start(CountDown::AtUnixMilliseconds(end), [this, status] {
      // Kept in grace_ so that a redraw or the window's end can cancel it during these two
      // seconds.
      grace_ = Clock::Instance().After(kServerGraceMilliseconds, [this, status] {
        // The end of the wait follows from the clock, so StatusOf can find it in the data at hand.
        // Whether a deposit came in time is known only to the server, hence the reload.
        if (status == NotComeTime) return ShowActivityStatus();
        Run(Reload());
      });
    });
  }

  // Shows the turnover of the bonus, except where bonuses are frozen: there the bonus wallet shows it.
  void SetPromotionProgress(const SevenDayBonusDetailData& bonus, SevenDayBonusApplyStatus status) {
    hasProgress_.Set(!LobbyGameListData::Instance().FreezesBonuses() && status != OverTime &&
                     status != EarnRewards);
    // The bets count but their figures are absent, so a dash stands for the bonus instead of a
    // zero that would look like a real amount.
    if (status == ApplySuccessful && !bonus.ProgressData) {
      FrozenBonusText->SetText("–");
      return CumulativeBetBar->Initial();
    }
    // Before the bets count, default progress data fills the bar. The dereference relies on the
    // check above, which has returned if ApplySuccessful came without progress data.
    const auto bets = status == ApplySuccessful ? *bonus.ProgressData : EffectiveProgressData();
    FrozenBonusText->SetText(Money::Text(bets.BonusAmount));
    // With 200 bet of 500 needed, the text reads 200/500 and the bar gets 0.4.
    CumulativeBetBar->SetData(Money::Figure(bets.EffectiveNow) + '/' + Money::Figure(bets.EffectiveNeed),
                              Money::Ratio(bets.EffectiveNow, bets.EffectiveNeed).ToDouble());
  }

  // Applies for the bonus. Whatever the answer, the reload shows how things stand.
  Task<> ClickParticipateActivityBtn() {
    const LoadingScope loading;
    const auto answer = co_await AnswerOf("applying for the seven-day bonus",
                                          ActivityService::SevenDayRechargeApplyAsync(ActivityId()));
    // Without an answer the outcome may be unknown, so the toast depends on whether the request
    // was sent at all.
    if (!answer) UserNotices::ToastNoAnswer(answer.WasNeverSent, TextOf("OutcomeUnknown"));
    if (answer) UserNotices::Accepted(answer);
    // Skipped only if the request never left. Even without an answer the server may have accepted
    // it, and then the figures elsewhere are out of date.
    if (!answer.WasNeverSent) RefreshAfterClaim();
    co_await Reload();
  }

  // Dereferences the site's data without a check, so the window may be drawn only after that data
  // has been loaded.
  static WithdrawAuditModel AuditModel() { return LobbyGameListData::Instance().SiteData->AuditModel; }

  RewardHero Hero{this};
  Part<TextItem> DetailText{this, "DetailText"};
  Part<CountdownText> DountdownTimerText{this, "DountdownTimerText"};
  Part<TextItem> FrozenBonusText{this, "FrozenBonusText"};
  Part<UIProgressBar> CumulativeBetBar{this, "CumulativeBetBar"};
  Part<DueRewardBar> Due{this, "Due"};
  Part<ButtonItem> ParticipateActivityBtn{this, "ParticipateActivityBtn"};
  Part<ButtonItem> DepositNowBtn{this, "DepositNowBtn"};
  Property<QString> step_{this, "step"};
  Property<bool> isCounting_{this, "counting"};
  Property<bool> hasProgress_{this, "hasProgress"};

  Ref<ActivityDetailData> DetailData;
  // Runs from a countdown's end until the redraw or reload that follows.
  ClockTimer grace_;
};

}  // namespace

REGISTER_COMPONENT(SevenDayBonusWnd);

void LobbyScene::OpenSevenDayBonusWnd(const QString& promotionsId, Action closeAction) {
  ShowWnd<SevenDayBonusWnd>(LobbyWindows::SevenDayBonusWndAssets, std::move(closeAction), promotionsId);
}
