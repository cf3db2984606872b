#include "agent/commission/CommissionBonusPage.h"

#include "agent/ListedActivityDetail.h"
#include "data/DataOrToast.h"
#include "kit/rewards/Claim.h"
#include "services/activity/referral/Commission.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(CommissionBonusPage);

void CommissionBonusPage::OnCreate() {
  OnTap(GetBonusBtn, &CommissionBonusPage::ClickGetBonusBtn);
  OnTap(RetryBtn, &CommissionBonusPage::LoadBonus);
}

void CommissionBonusPage::SetData() {
  Run(WhenAll({LoadTerms(), LoadBonus()}));
}

Task<> CommissionBonusPage::LoadTerms() {
  if (const auto detail = co_await ListedActivityDetail(ActivityType::Commission)) activityDetail_ = detail;
}

// The amount comes with the first page of the settlements.
Task<> CommissionBonusPage::LoadBonus() {
  constexpr int kPageSize = 20;
  const auto load = loads_.Begin();
  if (!availableTotalBonus_) phase_.Set("loading");
  const auto bonuses = co_await DataOrToast(
      "the commission", ActivityService::CommissionBonusListAsync(1, kPageSize, CommissionDateType::ALL));
  if (!load.IsLatest()) co_return;
  if (bonuses) co_return ShowBonus(bonuses->AvailableTotalBonus);
  if (!availableTotalBonus_) phase_.Set("failed");
}

void CommissionBonusPage::ShowBonus(const Decimal& amount) {
  availableTotalBonus_ = amount;
  BonusText->SetText(Money::Text(amount));
  phase_.Set(amount > 0 ? "due" : "none");
}

Task<> CommissionBonusPage::ClickGetBonusBtn() {
  const Decimal amount = availableTotalBonus_.value_or(0);
  if (amount <= 0) co_return;
  const Reward reward = Reward::OfMoney(amount, activityDetail_ ? *activityDetail_ : ActivityDetailData());
  const auto outcome = co_await Claim(ActivityService::CommissionReceiveRewardAsync(amount), reward);
  if (outcome == ClaimOutcome::Paid) ShowBonus(0);
  // A claim names its amount, so one that was refused or lost needs the new figure too.
  Run(LoadBonus());
}
