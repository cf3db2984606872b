/*
 * Fills the tab with the referral coins, the reward ratios and the winners, each loaded by a task
 * of its own. LoadData starts the wallet and the ratios only while they are missing, and leaves
 * that check for the winners to Winners. The wallet goes through figures_, which can also ask for
 * it anew.
 */
#include "agent/centre/winners/UnCoinsTag.h"

#include "agent/ListedActivityDetail.h"
#include "data/DataOrToast.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(UnCoinsTag);

void UnCoinsTag::OnCreate() {
  OnTap(RetryBtn, &UnCoinsTag::LoadData);
  figures_.RenewBy([this] { Run(LoadWallet()); });
  OnTap(GotoUserButton, &UnCoinsTag::ClickGotoUserButton);
  // ratios_ is read at the tap, so the popup gets what has come by then.
  OnTap(RewardRatioButton, [this] { UIGlobal::DialogManager().ShowPopupProxyRewardRatio(ratios_); });
}

Task<> UnCoinsTag::LoadData() {
  std::vector<Task<>> loads{Winners->LoadData()};
  if (!ratios_) loads.push_back(LoadRatios());
  if (!figures_.IsReady()) loads.push_back(LoadWallet());
  return WhenAll(std::move(loads));
}

Task<> UnCoinsTag::LoadRatios() {
  const auto detail = co_await ListedActivityDetail(ActivityType::Recommend_Coin);
  // ratios_ stays null after a failure, so the next LoadData asks again.
  if (!detail || !detail->RecommendCoinDetailVo) co_return;
  ratios_ = detail->RecommendCoinDetailVo;
  hasRatios_.Set(true);
}

Task<> UnCoinsTag::LoadWallet() {
  const auto load = figures_.Begin();
  const auto wallet = co_await DataOrToast("the referral coins", ActivityService::GetAuditBonusWalletAsync());
  // Past this line the wallet is there, and the lines below rely on it.
  if (!figures_.Take(load, wallet)) co_return;
  const QString coins = Money::Figure(wallet->RecommendCoin);
  CoinsText->SetText(coins);
  CurrentMoneyReferralCoins->SetText(TextOf(
      "ProxyYourCurrentMoneyRefrral", {{"Money1", coins}, {"Money2", Money::Text(wallet->RecommendCoin)}}));
}

void UnCoinsTag::ClickGotoUserButton() {
  // The player spends coins in that window, so they are loaded anew when it closes.
  const auto reload = WhileHere([this] {
    figures_.Forget();
    // Only the coins are loaded again; the ratios and the winners stay.
    Run(LoadWallet());
  });
  LobbyScene::Instance()->OpenFreezeBonusWnd(reload, AuditBonusSendWay::All);
}
