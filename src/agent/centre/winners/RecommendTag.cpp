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
  if (figures_.IsReady()) co_return;
  const auto load = figures_.Begin();
  const auto amounts = co_await DataOrToast("the referral wallet", AccountService::GetAmountInfo());
  if (figures_.Take(load, amounts) && amounts->RecommendWalletData)
    MoreMoneyText->SetText(Money::Text(amounts->RecommendWalletData->Amount));
}
