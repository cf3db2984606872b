#include "vip/week_loss/WeekLossCompensationWnd.h"

#include "data/DataOrToast.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityClaims.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(WeekLossCompensationWnd);

void LobbyScene::OpenWeekLossCompensationWnd(const QString& activityId, Action closeAction) {
  ShowWnd<WeekLossCompensationWnd>(LobbyWindows::WeekLossCompensationWndAssets, std::move(closeAction),
                                   activityId);
}

void WeekLossCompensationWnd::OnCreate() {
  ActivityPageWnd::OnCreate();
  OnTap(ThisWeekEligibleReciveBtn, &WeekLossCompensationWnd::ClickReciveBtn);
  OnTap(HistoryBtn, &WeekLossCompensationWnd::ClickHistoryBtn);
}

QString WeekLossCompensationWnd::DescriptionOf(const ActivityDetailData& detail) const {
  return detail.ProfitLossWeek ? detail.ProfitLossWeek->ActivityDescription : QString();
}

Task<> WeekLossCompensationWnd::Draw(Ref<ActivityDetailData> detail) {
  ActivityDetail = std::move(detail);
  due_ = nullptr;
  const auto& week = ActivityDetail->ProfitLossWeek;
  if (!week) co_return status_.Set("none");
  SetAmountDetail(*week);
  SetBonusConfig(*week);
  SetApiCompany(*week);
}

void WeekLossCompensationWnd::SetAmountDetail(const ProfitLossWeekData& week) {
  ThisWeekEligibleAmountText->SetText(Money::Text(week.ReceiveMoneyThisWeek));
  LastWeekLossAmountText->SetText(Money::Text(week.ProfitLossLastWeek.Abs()));
  NextWeekEligibalAmountText->SetText(Money::Text(week.ReceiveMoneyNextWeek));
  ThisWeekLossAmountText->SetText(Money::Text(week.ProfitLossThisWeek.Abs()));

  const auto& bonus = week.LastWeekBonus;
  if (bonus && !bonus->BonusId.isEmpty() && bonus->ReceiveStatus == ReceiveStatus::UnReceived) due_ = bonus;
  status_.Set(due_ ? "due" : bonus && bonus->ReceiveStatus == ReceiveStatus::Received ? "received" : "none");
}

void WeekLossCompensationWnd::SetBonusConfig(const ProfitLossWeekData& week) {
  QVariantList tiers;
  for (const ProfitLossWeekBonusConfigData& tier : week.BonusConfig)
    tiers.append(
        QVariantMap{{"loss", Money::Text(tier.Amount)}, {"reward", Money::Figure(tier.Bonus) + '%'}});
  tiers_.Set(tiers);
}

void WeekLossCompensationWnd::SetApiCompany(const ProfitLossWeekData& week) {
  QVariantList providers;
  for (const ProfitLossWeekBonusApisData& provider : week.Apis)
    providers.append(QVariantMap{{"name", provider.Name}, {"icon", provider.Icon}});
  providers_.Set(providers);
}

Task<> WeekLossCompensationWnd::ClickReciveBtn() {
  if (!due_) co_return UserNotices::Toast(TextOf("WeekLossCompensationReciveError"));
  const auto request = ActivityService::ReceiveBonus(due_->BonusId);
  if (co_await Claim(request, Reward::OfMoney(due_->Amount, *ActivityDetail)) == ClaimOutcome::Paid) {
    due_ = nullptr;
    status_.Set("received");
  }
  co_await Reload();
}

Task<> WeekLossCompensationWnd::ClickHistoryBtn() {
  const LoadingScope loading;
  const PlayerSession::Ticket session;
  const auto reply = co_await ActivityService::HistoryAwardRecordAsync(ActivityId());
  if (IsAlive() && session.IsCurrent() && UserNotices::Accepted(reply))
    UIGlobal::DialogManager().ShowPopProfitLossRecord(reply->Data);
}
