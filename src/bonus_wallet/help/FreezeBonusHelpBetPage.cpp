/*
 * Fills the page about bets in two steps. SetData sets at once what needs no request, and for a
 * player who is logged in it starts ShowRates, which loads the rates and adds a row for each.
 */
#include "bonus_wallet/help/FreezeBonusHelpBetPage.h"

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/wallet/WithdrawService.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(FreezeBonusHelpBetPage);

namespace {

// The bet of the worked example, whose text names the same amount.
constexpr int kExampleBet = 50;

}  // namespace

void FreezeBonusHelpBetPage::SetData(bool isRecommendCoinRedeem, Action referralAction) {
  OnTap(ReferralBtn, std::move(referralAction));
  HelpSubText->SetTextKey(isRecommendCoinRedeem ? "PopFreezeBonusHelpSubText2_3"
                                                : "PopFreezeBonusHelpSubText2_1");
  hasCoins_.Set(isRecommendCoinRedeem);
  Example->SetData({99900, 0, 99900});
  // A guest sees the page without the site's rates, and no request is made.
  if (PlayerInformation::Instance().IsLogin()) Run(ShowRates());
}

Task<> FreezeBonusHelpBetPage::ShowRates() {
  isLoading_.Set(true);
  const auto rates =
      co_await DataOrToast("the audit rates", WithdrawService::GetActivityBonusAuditRateAsync());
  // Cleared before the check for an empty list, so that the loading state ends without rates too.
  isLoading_.Set(false);
  if (rates.empty()) co_return;
  const ActivityBonusAuditRateData& first = rates.front();
  // The sentence explains the first rate as a percentage of the example bet: a rate of 20 gives 20
  // * 50 / 100 = 10.
  ProportionText->SetText(
      TextOf("PopFreezeBonusHelpProportion", {{"Type", first.ApiTypeName},
                                              {"Proportion", Money::Figure(first.Rate)},
                                              {"Value", Money::Figure(first.Rate * kExampleBet / 100)}}));
  for (const ActivityBonusAuditRateData& rate : rates) ProportionUnits.Add().SetData(rate);
}
