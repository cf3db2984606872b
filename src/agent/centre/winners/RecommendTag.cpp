/*
 * Runs two loads side by side: the wallet, whose state is in figures_, and the winners, who keep a
 * state of their own. Selecting the tab and tapping retry both go through LoadData, which skips a
 * wallet that is already there.
 */
#include "agent/centre/winners/RecommendTag.h"

#include "agent/centre/AgentExplanation.h"
#include "data/DataOrToast.h"
#include "services/account/AccountService.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(RecommendTag);

void RecommendTag::OnCreate() {
  OnTap(RetryBtn, &RecommendTag::LoadData);
  // Calls LoadWallet directly, because LoadData would pass over a wallet that is ready.
  figures_.RenewBy([this] { Run(LoadWallet()); });
  OnTap(HelpButton, [] { ShowAgentExplanation("ProxyBonusReferral", TextOf("ProxyRecommendInfo")); });
}

Task<> RecommendTag::LoadData() {
  std::vector<Task<>> loads{Winners->LoadData()};
  if (!figures_.IsReady()) loads.push_back(LoadWallet());
  return WhenAll(std::move(loads));
}

Task<> RecommendTag::LoadWallet() {
  const auto load = figures_.Begin();
  const auto amounts = co_await DataOrToast("the referral wallet", AccountService::GetAmountInfo());
  if (figures_.Take(load, amounts) && amounts->RecommendWalletData)
    MoreMoneyText->SetText(Money::Text(amounts->RecommendWalletData->Amount));
}
