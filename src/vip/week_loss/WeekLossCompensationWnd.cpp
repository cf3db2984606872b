/*
 * Draws the details of one weekly loss activity and handles its claim and history buttons. Draw
 * stores the details and resets due_, then SetAmountDetail decides due_ and status_ together, and
 * the other two setters fill the tiers and the providers. ClickReciveBtn relies on due_ alone to
 * know whether there is something to claim, and passes each claim's outcome to ReloadAfter.
 */
#include "vip/week_loss/WeekLossCompensationWnd.h"

#include "kit/activity/AwardHistory.h"
#include "kit/rewards/Claim.h"
#include "services/activity/ActivityClaims.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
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
  // Reset before the early return, so that a bonus from earlier details can't be claimed once the
  // new ones have no week.
  due_ = nullptr;
  const auto& week = ActivityDetail->ProfitLossWeek;
  if (!week) co_return status_.Set("none");
  SetAmountDetail(*week);
  SetBonusConfig(*week);
  SetApiCompany(*week);
}

void WeekLossCompensationWnd::SetAmountDetail(const ProfitLossWeekData& week) {
  const auto& bonus = week.LastWeekBonus;
  // To be due, a bonus needs an id to claim it by and the status UnReceived.
  if (bonus && !bonus->BonusId.isEmpty() && bonus->ReceiveStatus == ReceiveStatus::UnReceived) due_ = bonus;
  // An unreceived bonus without an id ends as "none", just like a missing one.
  status_.Set(due_ ? "due" : bonus && bonus->ReceiveStatus == ReceiveStatus::Received ? "received" : "none");

  const auto lossText = [](const char* key, const Decimal& figure) {
    // The sign is dropped because the wording already speaks of a loss: -120 is shown as 120.
    // Non-breaking spaces keep the currency and the figure on one line.
    return TextOf(key, {{"Money", Money::Text(figure.Abs()).replace(' ', QChar::Nbsp)}});
  };
  // Reads due_, so it has to come after the decision above.
  ThisWeekEligible.ShowMoney(week.ReceiveMoneyThisWeek, due_ != nullptr);
  ThisWeekEligible.Note->SetText(lossText("WeekLossLastWeekLoss", week.ProfitLossLastWeek));
  NextWeekEligibalAmountText->SetText(Money::Text(week.ReceiveMoneyNextWeek));
  ThisWeekLossText->SetText(lossText("WeekLossThisWeekLoss", week.ProfitLossThisWeek));
}

void WeekLossCompensationWnd::SetBonusConfig(const ProfitLossWeekData& week) {
  std::vector<TierTable::Row> tiers;
  // Bonus is already in percent: a tier with a Bonus of 5 gets "5%" in its second cell.
  for (const ProfitLossWeekBonusConfigData& tier : week.BonusConfig)
    tiers.push_back({{Money::Text(tier.Amount), Money::Figure(tier.Bonus) + '%'}});
  const QStringList heads{TextOf("WeekLossTierLoss"), TextOf("WeekLossTierReward")};
  // Without tiers the headings go as well, so that they don't stand over an empty table.
  ExtraRewardArea->SetData(tiers.empty() ? QStringList() : heads, tiers);
}

void WeekLossCompensationWnd::SetApiCompany(const ProfitLossWeekData& week) {
  QVariantList providers;
  for (const ProfitLossWeekBonusApisData& provider : week.Apis)
    providers.append(QVariantMap{{"name", provider.Name}, {"icon", provider.Icon}});
  providers_.Set(providers);
}

Task<> WeekLossCompensationWnd::ClickReciveBtn() {
  if (!due_) co_return UserNotices::Toast(TextOf("WeekLossCompensationReciveError"));
  // The id and the amount are both read from due_ before the wait, because a Draw during the claim
  // can set it to null.
  const auto request = ActivityService::ReceiveBonus(due_->BonusId);
  const ClaimOutcome outcome = co_await Claim(request, Reward::OfMoney(due_->Amount, *ActivityDetail));
  // The page shows the payment at once, ahead of the reload, and a second tap finds no due_ and
  // gets only the toast. Other outcomes leave due_ as it is.
  if (outcome == ClaimOutcome::Paid) {
    due_ = nullptr;
    status_.Set("received");
  }
  co_await ReloadAfter(outcome);
}

Task<> WeekLossCompensationWnd::ClickHistoryBtn() {
  const auto records = co_await FetchAwardHistory(ActivityId());
  // The page may have been closed during the wait, and the record must not open over whatever came
  // after it.
  if (records && IsAlive()) UIGlobal::DialogManager().ShowPopProfitLossRecord(*records);
}
