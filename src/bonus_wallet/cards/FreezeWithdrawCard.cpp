/*
 * Shows one open audit on the common card face and hands its row to the record's action when the
 * coin button is tapped.
 */
#include "bonus_wallet/cards/FreezeWithdrawCard.h"

#include "bonus_wallet/cards/FreezeBonusCard.h"

REGISTER_COMPONENT(FreezeWithdrawCard);

void FreezeWithdrawCard::OnCreate() {
  OnTap(RecommendCoinBtn, [this] {
    // A copy, so that the row stays valid if the action refills this cell.
    const AuditCard shown = Shown();
    if (shown.RecommendCoinAction) shown.RecommendCoinAction(shown.Row);
  });
}

void FreezeWithdrawCard::Show(const AuditCard& shown) {
  Face->SetData(shown.Row);
  offersCoins_.Set(shown.Wallet.IsRecommendCoinActive && shown.Wallet.RecommendCoin > 0);
  RecommendCoinBtn->SetCaption(
      FreezeBonusCard::CoinOffer(TurnoverGoal::Of(shown.Row), shown.Wallet.RecommendCoin));
}
