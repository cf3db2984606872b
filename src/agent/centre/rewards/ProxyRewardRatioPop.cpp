/*
 * Opens the popup through DialogManager and fills it from the coin details. The way deposits are
 * counted chooses the mode's name and the first tip, each reward rate becomes a tier, and the
 * first tier also supplies the numbers of the example sentence.
 */
#include "agent/centre/rewards/ProxyRewardRatioPop.h"

#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ProxyRewardRatioPop);

void DialogManager::ShowPopupProxyRewardRatio(const Ref<RecommendCoinDetailVoData>& coninVoData,
                                              Action closeAction) {
  Show<ProxyRewardRatioPop>(PopupProxyRewardRatioAssetsName, std::move(closeAction), coninVoData);
}

void ProxyRewardRatioPop::SetData(const Ref<RecommendCoinDetailVoData>& coinDatas, Action closeAction) {
  // Comes before the check, so that the popup's closing is bound even when there are no details to
  // show.
  BindClose(std::move(closeAction));
  if (!coinDatas) return;
  const bool isSingle = coinDatas->RechargeType == RecommendCoinRechargeType::Single;
  RechargeModeText->SetText(TextOf(isSingle ? "ProxySingleDeposit" : "ProxyAccumulatedDeposit"));
  Tip1->SetText(TextOf(isSingle ? "ProxyMethodQuisitionSingle1" : "ProxyMethodQuisitionAccumulated1"));

  QVariantList tiers;
  for (const RecommendCoinRewardRateData& tier : coinDatas->RewardRateDatas)
    tiers << QVariantMap{{"deposit", "≧ " + Money::Figure(tier.RechargeAmount)},
                         {"percent", Money::Figure(tier.RewardRate)}};
  tiers_.Set(tiers);
  // The example reads the first tier, and front() must not be called on an empty list.
  if (tiers.isEmpty()) return;
  const RecommendCoinRewardRateData& first = coinDatas->RewardRateDatas.front();
  ExampleDownlineDeposits->SetText(TextOf(
      "ProxyExampleDownlineDeposits",
      {{"Amount", Money::Figure(first.RechargeAmount)}, {"Percent", Money::Figure(first.RewardRate)}}));
}
