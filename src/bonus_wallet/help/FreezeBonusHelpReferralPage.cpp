/*
 * Fills the page about unlock coins. SetData looks up the Recommend_Coin activity in the list
 * already held, and its ID leads ShowRates to the rates, which become one sentence and a row each.
 */
#include "bonus_wallet/help/FreezeBonusHelpReferralPage.h"

#include "bonus_wallet/InviteFriend.h"
#include "data/DataOrToast.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityDetail.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(FreezeBonusHelpReferralPage);

void FreezeBonusHelpReferralPage::SetData(Action inviteAction, Action bonusAction) {
  OnTap(InviteBtn, std::move(inviteAction));
  OnTap(BonusBtn, std::move(bonusAction));
  Example->SetData({99900, 1, 99900});
  const auto activity =
      ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Recommend_Coin);
  // Needs both the activity and a player who can invite, as the button would otherwise lead
  // nowhere.
  InviteBtn->setVisible(activity && CanInviteFriend());
  if (activity && !activity->ActivityId.isEmpty()) Run(ShowRates(activity->ActivityId));
}

// Takes the ID by value, so that the coroutine has its own copy while it waits for the answer.
Task<> FreezeBonusHelpReferralPage::ShowRates(QString activityId) {
  isLoading_.Set(true);
  const auto detail =
      co_await DataOrToast("the rates of unlock coins", ActivityService::GetActivityDetailsAsync(activityId));
  isLoading_.Set(false);
  // The detail can come without its part on coins, so both are checked before the rates are read.
  if (!detail || !detail->RecommendCoinDetailVo) co_return;
  const auto& rates = detail->RecommendCoinDetailVo->RewardRateDatas;
  if (rates.empty()) co_return;
  const RecommendCoinRewardRateData& first = rates.front();
  // The first rate decides the wording for the whole page.
  isTotal_.Set(first.RechargeType == RecommendCoinRechargeType::Total);
  ProportionText->SetText(TextOf(
      "PopFreezeBonusHelpR_Proportion",
      {{"Money", Money::Figure(first.RechargeAmount)}, {"Proportion", Money::Figure(first.RewardRate)}}));
  for (const RecommendCoinRewardRateData& rate : rates) ProportionUnits.Add().SetData(rate);
}
