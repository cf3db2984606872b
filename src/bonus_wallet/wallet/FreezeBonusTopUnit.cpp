/*
 * Draws the wallet's head from a WalletHead record and sends taps back out. Fund and history
 * buttons open their windows directly, while the allocation button and the filter tags call the
 * actions that came with the record. The cell keeps no choice of its own: the marked tag follows
 * the record's SelectSendWay.
 */
#include "bonus_wallet/wallet/FreezeBonusTopUnit.h"

#include "bonus_wallet/InviteFriend.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(FreezeBonusTopUnit);

void FreezeBonusTopUnit::OnCreate() {
  OnTap(BetVolume->Button, [] { LobbyScene::Instance()->OpenFreezeBonusDetailWnd(AuditBonusType::Bet); });
  OnTap(RecommendCoin->Button,
        [] { LobbyScene::Instance()->OpenFreezeBonusDetailWnd(AuditBonusType::Recommend); });
  OnTap(InviteBtn, [] { InviteFriend(); });
  // The action is looked up at the tap, because OnCreate has no record to take it from.
  OnTap(AutoAllocationBtn, [this] { Shown().AutoAllocationAction(); });
  OnTap(HistoryBtn, [] { LobbyScene::Instance()->OpenFreezeBonusHistoryWnd(); });
}

void FreezeBonusTopUnit::Show(const WalletHead& head) {
  const auto& wallet = head.WalletData;
  hasCoins_.Set(wallet && wallet->IsRecommendCoinActive);
  invites_.Set(CanInviteFriend());
  offersAllocation_.Set(head.AutoData.Active);
  // One automatically spent fund is enough to set this, while each fund below gets its own flag.
  allocates_.Set(head.AutoData.BetEffective || head.AutoData.RecommendCoin);
  if (wallet) {
    BetVolume->SetData(wallet->BetEffective, wallet->BetEffectiveExpireToday, head.AutoData.BetEffective);
    RecommendCoin->SetData(wallet->RecommendCoin, wallet->RecommendCoinExpireToday,
                           head.AutoData.RecommendCoin);
  } else {
    // Only the points need an absent look: without wallet data hasCoins_ is already false.
    BetVolume->ShowAbsent();
  }
  ShowTag(*AllTag, "FreezeBonusTopUnitTagAll", AuditBonusSendWay::All);
  ShowTag(*FreezeTag, "FreezeBonusTopUnitTagFrozenBonus", AuditBonusSendWay::Freeze);
  ShowTag(*WithdrawTag, "FreezeBonusCardTagWithdraw", AuditBonusSendWay::Withdraw);
}

void FreezeBonusTopUnit::ShowTag(SelectTag& tag, const char* textKey, AuditBonusSendWay way) {
  // Copies the action, so the tag's callback doesn't depend on the record staying in place.
  const auto choose = [action = Shown().ClickTagAction, way](SelectTag&) { action(way); };
  tag.SetData(TextOf(textKey), choose, {}, way == Shown().SelectSendWay);
}
