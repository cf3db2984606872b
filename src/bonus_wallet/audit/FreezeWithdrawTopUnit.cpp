/*
 * Draws the head row of the open audits from one AuditHead record: three bound flags, the coin
 * balance and three filter tags. A tap on a tag goes back through the record's ClickTagAction, so
 * the row keeps no choice of its own and shows a new one when its owner sets the head again.
 */
#include "bonus_wallet/audit/FreezeWithdrawTopUnit.h"

#include "bonus_wallet/InviteFriend.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(FreezeWithdrawTopUnit);

void FreezeWithdrawTopUnit::OnCreate() {
  OnTap(RecommendCoin->Button,
        [] { LobbyScene::Instance()->OpenFreezeBonusDetailWnd(AuditBonusType::Recommend); });
  OnTap(InviteBtn, [] { InviteFriend(); });
}

void FreezeWithdrawTopUnit::Show(const AuditHead& head) {
  owes_.Set(head.HasOpenAudits);
  invites_.Set(CanInviteFriend());
  hasCoins_.Set(head.WalletData.IsRecommendCoinActive);
  RecommendCoin->SetData(head.WalletData.RecommendCoin, head.WalletData.RecommendCoinExpireToday);
  ShowTag(*AllTag, "FreezeBonusTopUnitTagAll", TransactionType::All);
  ShowTag(*DepositTag, "FreezeWithdrawWndDepositTurnover", TransactionType::Deposit);
  ShowTag(*PromotionTag, "FreezeWithdrawWndPromotionTurnover", TransactionType::Favorable);
}

void FreezeWithdrawTopUnit::ShowTag(SelectTag& tag, const char* textKey, TransactionType type) {
  // The closure holds its own copy of the action, so a tap doesn't read the record again.
  const auto choose = [action = Shown().ClickTagAction, type](SelectTag&) { action(type); };
  tag.SetData(TextOf(textKey), choose, {}, type == Shown().SelectType);
}
