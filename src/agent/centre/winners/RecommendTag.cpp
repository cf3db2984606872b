#include "agent/centre/winners/RecommendTag.h"

#include "agent/centre/AgentExplanation.h"
#include "data/DataOrToast.h"
#include "services/account/AccountService.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(RecommendTag);

void RecommendTag::OnCreate() {
  OnTap(RetryBtn, &RecommendTag::LoadData);
  OnTap(HelpButton, [] { ShowAgentExplanation("ProxyBonusReferral", TextOf("ProxyRecommendInfo")); });
}

Task<> RecommendTag::LoadWallet() {
  if (phase_.Get() == "ready") co_return;
  const auto load = loads_.Begin();
  phase_.Set("loading");
  const auto amounts = co_await DataOrToast("the referral wallet", AccountService::GetAmountInfo());
  if (!load.IsLatest()) co_return;
  phase_.Set(amounts ? "ready" : "failed");
  if (amounts && amounts->RecommendWalletData)
    MoreMoneyText->SetText(Money::Text(amounts->RecommendWalletData->Amount));
}
