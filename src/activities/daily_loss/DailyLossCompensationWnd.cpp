// The daily loss compensation's window: the offer, and what today's loss may bring tomorrow.

#include "activities/daily_loss/DailyLossOffer.h"
#include "activities/rewards/DueRewardBar.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityClaims.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

class DailyLossCompensationWnd : public ActivityPageWnd {
 public:
  Task<> SetData(Ref<ActivityDetailData> detail, Action backAction) {
    return SetFetchedData(DailyLossOffer::IsDailyLoss(detail) ? detail : nullptr, std::move(backAction));
  }

 private:
  void OnCreate() override {
    Offer->OpenDeposit = [this](Decimal amount) { GoDeposit(amount); };
    Offer->GetReceive = [this](DailyLossOffer::Bonus bonus) { return GetReceive(bonus); };
  }

  // Closes the window if another kind of activity has taken the place of this one.
  Task<Ref<ActivityDetailData>> Fetch() override {
    const auto detail = co_await ActivityPageWnd::Fetch();
    if (!detail || DailyLossOffer::IsDailyLoss(detail)) co_return detail;
    Close();
    co_return nullptr;
  }

  void ShowCover(const ActivityDetailData& detail) override { ShowCoverOrBanner(detail, "compensation"); }

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    detail_ = detail;
    if (detail->ActivityName.isEmpty()) TitleText->SetText(TextOf("DailyLossCompensationTitle"));
    Offer->SetData(*detail->ProfitLossDetailData);
    Due->SetData(*detail, DailyLossOffer::IdsOf(*detail->ProfitLossDetailData), PaymentProof::Flag);
    co_return ShowSummary(*detail->ProfitLossDetailData);
  }

  void ShowSummary(const ProfitLossDetailData& loss) {
    const auto& bonuses = loss.EffectiveRechargeBonusResult;
    hasSummary_.Set(bool(bonuses));
    if (!bonuses) return;
    const QString ratio = Money::Figure(loss.MaxRatio);
    const bool explains = bonuses->FreeBonusList.empty() && bonuses->RechargeBonusList.empty();
    SummaryText->SetText(explains ? TextOf("DailyLossCompensateUnitDescriptionText", {{"Ratio", ratio}})
                                  : QString());
    // A loss below 0 is a win. It keeps its minus, or it would read as a promised refund.
    TodayLossText->SetText(Money::Text(loss.NowDayEffective));
    TagText->SetText(ratio + u'%');
    MaxRefundText->SetText(u'+' + Money::Text((loss.NowDayEffective * loss.MaxRatio / 100).Truncate(2)));
  }

  Task<> GetReceive(DailyLossOffer::Bonus bonus) {
    const ClaimOutcome outcome =
        co_await Claim(ActivityService::EffectiveReceiveAwardAsync(bonus.ActivityResultRecordId),
                       Reward::OfMoney(bonus.Bonus, *detail_));
    if (outcome == ClaimOutcome::NotPaid) UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
    // Loads anew after a refusal, too: the bonus may have been claimed in the rewards' popup meanwhile.
    co_await ReloadAfter(outcome);
  }

  Part<DailyLossOffer> Offer{this, "Offer"};
  // The rewards of earlier days that are still to be claimed.
  Part<DueRewardBar> Due{this, "Due"};
  Part<TextItem> SummaryText{this, "SummaryText"};
  Part<TextItem> TodayLossText{this, "TodayLossText"};
  Part<TextItem> TagText{this, "TagText"};
  Part<TextItem> MaxRefundText{this, "MaxRefundText"};
  Property<bool> hasSummary_{this, "hasSummary"};
  Ref<ActivityDetailData> detail_;
};

}  // namespace

REGISTER_COMPONENT(DailyLossCompensationWnd);

void LobbyScene::OpenDailyLossCompensationWnd(const Ref<ActivityDetailData>& detail, Action closeAction) {
  ShowWnd<DailyLossCompensationWnd>(LobbyWindows::DailyLossCompensationWndAssets, std::move(closeAction),
                                    detail);
}
