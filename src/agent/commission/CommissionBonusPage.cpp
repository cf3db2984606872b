/*
 * Loads the settlements page by page and claims the amount that comes with them. LoadBonus,
 * LoadMoreData and the period filter all end in LoadPage, which passes the amount to ShowBonus.
 * The claim takes that stored amount and afterwards loads the first page again, whatever the
 * outcome.
 */
#include "agent/commission/CommissionBonusPage.h"

#include "agent/ListedActivityDetail.h"
#include "data/DataOrToast.h"
#include "kit/rewards/Claim.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(CommissionBonusPage);

void CommissionBonusPage::OnCreate() {
  OnTap(GetBonusBtn, &CommissionBonusPage::ClickGetBonusBtn);
  OnTap(RetryBtn, &CommissionBonusPage::LoadBonus);
  figures_.RenewBy([this] { Run(LoadBonus()); });
}

void CommissionBonusPage::SetData() {
  Run(WhenAll({LoadTerms(), LoadBonus()}));
}

Task<> CommissionBonusPage::LoadTerms() {
  // After a failure the terms that came earlier stay.
  if (const auto detail = co_await ListedActivityDetail(ActivityType::Commission)) activityDetail_ = detail;
}

void CommissionBonusPage::ClickBonusFilterBtn(CommissionDateType type) {
  // The exchange stores the new period and returns the old one, so choosing the same period again
  // ends here.
  if (std::exchange(SelectType, type) == type) return;
  BonusDetailDatas.clear();
  // Without paging LoadMoreData does nothing, so no later page can be asked for before the new
  // period's first one has come.
  PageInfo = nullptr;
  Run(LoadBonus());
}

Task<> CommissionBonusPage::LoadBonus() {
  return LoadPage(1);
}

Task<> CommissionBonusPage::LoadMoreData() {
  if (PageInfo && !PageInfo->LastPage) co_await LoadPage(PageInfo->PageNumber + 1);
}

// Loads a page of the settlements. Every page brings the amount that can be claimed, too.
Task<> CommissionBonusPage::LoadPage(int pageNo) {
  constexpr int kPageSize = 20;
  const auto load = figures_.Begin();
  const auto bonuses = co_await DataOrToast(
      "the commission", ActivityService::CommissionBonusListAsync(pageNo, kPageSize, SelectType));
  if (!figures_.Take(load, bonuses)) co_return;
  if (const auto& page = bonuses->BonusPageData) {
    // Rows are replaced only when a first page has come. Later pages are added: with 20 a page,
    // page 3 brings rows 41 to 60.
    if (pageNo == 1) BonusDetailDatas.clear();
    std::ranges::copy(page->BonusDetailData, std::back_inserter(BonusDetailDatas));
    PageInfo = page->Paging;
  }
  ShowBonus(bonuses->AvailableTotalBonus);
}

void CommissionBonusPage::ShowBonus(const Decimal& amount) {
  availableTotalBonus_ = amount;
  BonusText->SetText(Money::Text(amount));
  figures_.Show(amount > 0 ? "due" : "none");
}

Task<> CommissionBonusPage::ClickGetBonusBtn() {
  // Copied before the wait, as a page that comes meanwhile may change availableTotalBonus_.
  const Decimal amount = availableTotalBonus_;
  if (amount <= 0) co_return;
  const Reward reward = Reward::OfMoney(amount, activityDetail_ ? *activityDetail_ : ActivityDetailData());
  const auto outcome = co_await Claim(ActivityService::CommissionReceiveRewardAsync(amount), reward);
  // Zero at once, so that another tap stops at the check above even before the new figure comes.
  if (outcome == ClaimOutcome::Paid) ShowBonus(0);
  // A claim names its amount, so one that was refused or lost needs the new figure too.
  Run(LoadBonus());
}
