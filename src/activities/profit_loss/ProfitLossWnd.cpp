// The window of the loss cover: the share of yesterday's loss that comes back today, and what today's would
// bring tomorrow.

#include "activities/records/DailyAward.h"
#include "activities/rewards/DueRewardBar.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/AwardHistory.h"
#include "kit/activity/RewardHero.h"
#include "kit/activity/TierTable.h"
#include "kit/rewards/Claim.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/PatternExtensions.h"

namespace {

// Draw shows the whole detail, while ShowYesterday shows just the part about yesterday's award.
// They are apart so that a paid claim can mark the award in ActivityDetail and redraw that part
// without another fetch.
class ProfitLossWnd : public ActivityPageWnd {
 public:
  Task<> SetData(Ref<ActivityDetailData> detail, Action backAction) {
    const auto award = detail ? detail->ProfitLossDetailData : nullptr;
    // A detail of another bonus type is passed on as null, just like a missing one, so its figures
    // don't get drawn here as a loss cover.
    const bool isOwn = award && award->BonusConfigType == BonusConfigType::Profit_Loss;
    return SetFetchedData(isOwn ? detail : nullptr, std::move(backAction));
  }

 private:
  void OnCreate() override {
    OnTap(ReceiveBtn, &ProfitLossWnd::ClickReceiveBtn);
    OnTap(NoReceiveBtn, [] { UserNotices::Toast(TextOf("ProfitLossWndReceived")); });
    OnTap(HistoryBonusBtn, &ProfitLossWnd::ClickHistoryBonusBtn);
  }

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    if (!detail->ProfitLossDetailData) co_return Close();
    // Kept before anything is drawn, because ShowYesterday reads it from here. After the move the
    // parameter must not be used, so data refers to the field's object.
    ActivityDetail = std::move(detail);
    const ProfitLossDetailData& data = *ActivityDetail->ProfitLossDetailData;
    TomorrowMoneyText->SetText(Money::Text(data.NowDayAmount));
    // Today's loss keeps its sign: below 0 it is a win.
    TodayLossText->SetText(LossText("ProfitLossWndTodayLoss", data.NowDayEffective));
    DetailTwoText->SetText(TextOf("ProfitLossWndDetailTwo", {{"Time", AwardTimeText()}}));
    ShowYesterday();
    MakeAwardConfigUnits(data.ConfigDatas);
  }

  void ShowYesterday() {
    const auto& award = ActivityDetail->ProfitLossDetailData->BetBonusData;
    // Without an award the bar gets an empty id.
    Due->SetData(*ActivityDetail, {award ? award->BonusId : QString()}, PaymentProof::Flag);
    // An absent award is replaced by a default one, so the hero and the note are still written and
    // don't keep older figures. The status is taken from the award itself, since AwardStatusOf
    // turns null into "none".
    const BetBonusData figures = award ? *award : BetBonusData();
    status_.Set(AwardStatusOf(award));
    Hero.ShowMoney(figures.Amount, figures.ReceiveStatus == ReceiveStatus::UnReceived);
    // A server may write an earlier day's loss with a minus.
    Hero.Note->SetText(LossText("ProfitLossWndYesterdayLoss", figures.Effective.Abs()));
  }

  static QString LossText(const char* key, const Decimal& loss) {
    // The plain space in a sum such as "₹ 20" becomes a non-breaking one, so that a line can't end
    // between the sign and the figure.
    return TextOf(key, {{"Money", Money::Text(loss).replace(' ', QChar::Nbsp)}});
  }

  void MakeAwardConfigUnits(const std::vector<AwardConfigData>& tiers) {
    std::vector<TierTable::Row> rows;
    // A tier of 10000 with a bonus of 5 becomes "10,000" and "5%". The currency stands in the
    // head, so the amounts go without it.
    for (const AwardConfigData& tier : tiers)
      rows.push_back(
          {{PatternExtensions::ToCustomString(tier.Amount, "#,###"), Money::Figure(tier.Bonus) + u'%'}});
    const QStringList heads{TextOf("ProfitLossWndTierLoss", {{"Currency", Money::Sign()}}),
                            TextOf("WeekLossTierReward")};
    // Without tiers the heads are left out too, so no head stands above an empty table.
    Tiers->SetData(rows.empty() ? QStringList() : heads, rows);
  }

  Task<> ClickReceiveBtn() {
    // Holds on to the award during the claim. It is the same object that ActivityDetail refers to,
    // so the new status below is what ShowYesterday reads.
    const auto award = ActivityDetail->ProfitLossDetailData->BetBonusData;
    // Ends quietly unless there is an award with an id that is still to be received. A tap after a
    // paid claim stops here as well.
    if (!award || award->BonusId.isEmpty() || award->ReceiveStatus != ReceiveStatus::UnReceived) co_return;
    const auto outcome = co_await Claim(ActivityService::EffectiveReceiveAwardAsync(award->BonusId),
                                        Reward::OfMoney(award->Amount, *ActivityDetail));
    // Any other outcome leaves it open how the award stands, so the detail is loaded anew and the
    // status isn't guessed.
    if (outcome != ClaimOutcome::Paid) co_return co_await Reload();
    award->ReceiveStatus = ReceiveStatus::Received;
    ShowYesterday();
  }

  Task<> ClickHistoryBonusBtn() {
    const auto records = co_await FetchAwardHistory(ActivityId());
    // The window may have closed while the records were loading, and then no popup should open
    // over what came after it.
    if (records && IsAlive()) UIGlobal::DialogManager().ShowPopProfitLossRecord(*records);
  }

  Ref<ActivityDetailData> ActivityDetail;
  RewardHero Hero{this};
  Part<TextItem> TomorrowMoneyText{this, "TomorrowMoneyText"};
  Part<TextItem> TodayLossText{this, "TodayLossText"};
  Part<TextItem> DetailTwoText{this, "DetailTwoText"};
  Part<TierTable> Tiers{this, "Tiers"};
  // The awards of earlier days.
  Part<DueRewardBar> Due{this, "Due"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};
  Part<ButtonItem> NoReceiveBtn{this, "NoReceiveBtn"};
  Part<ButtonItem> HistoryBonusBtn{this, "HistoryBonusBtn"};
  Property<QString> status_{this, "status"};
};

}  // namespace

REGISTER_COMPONENT(ProfitLossWnd);

void LobbyScene::OpenProfitLossWnd(const Ref<ActivityDetailData>& detail, Action closeAction) {
  ShowWnd<ProfitLossWnd>(LobbyWindows::ProfitLossWndAssets, std::move(closeAction), detail);
}
