/*
 * Decides what a card in progress offers and passes a tap on to the card's owner. Show derives all
 * flags anew from one WalletCard, and the card itself changes no balance. The coin button and the
 * tip exclude each other, as one needs a balance above 0 and the other a balance of exactly 0. A
 * frozen bonus with an end date also runs a countdown.
 */
#include "bonus_wallet/cards/FreezeBonusCard.h"

#include "data/Balance.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(FreezeBonusCard);

namespace {

constexpr std::chrono::days kCountsDownFrom{2};

ActivityData::Entry CoinActivity() {
  return ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Recommend_Coin);
}

bool FriendsEarnCoins() {
  const auto& record = ActivityData::Instance().FreezeBonusBonusCard;
  // The tip leads to the coin activity, so it isn't offered without one, even if the record names
  // a reward.
  return record && record->FirstCoinRewardRate > 0 && record->FirstCoinRechargeAmount > 0 && CoinActivity();
}

// Opens the agent centre, which is a tab of the lobby: the windows that would cover it are closed.
void ClickUnlockCoinBtn() {
  // Looked up again at the tap, because the list may have changed since the card was drawn.
  const auto activity = CoinActivity();
  if (!activity) return;
  LobbyScene& lobby = *LobbyScene::Instance();
  lobby.LobbyComponentInstanceRemove(LobbyWindows::FreezeBonusWndAssets.AssetsName, true);
  lobby.OpenAgentActivityPage(activity->ActivityId, {}, AgentTagType::UnlockCoins);
  lobby.CloseAccountDetailWnd();
}

}  // namespace

QString FreezeBonusCard::CoinOffer(const TurnoverGoal& goal, const Decimal& recommendCoin) {
  // The lower of what the card can take and what the player holds. The balance is cut, not
  // rounded, so that the caption doesn't name more than he has: with 5.678 coins, a card that
  // needs 8 offers 5.67.
  const Decimal coins = std::min(goal.Need(AuditBonusType::Recommend), recommendCoin.Truncate(2));
  return TextOf("FreezeBonusRecommendCoinBtnText",
                {{"Currency", Money::Sign()}, {"Money", Money::Figure(coins)}});
}

void FreezeBonusCard::OnCreate() {
  OnTap(RecommendCoinBtn, [this] { Spend(AuditBonusType::Recommend); });
  OnTap(EffectiveBetBtn, [this] { Spend(AuditBonusType::Bet); });
  OnTap(UnlockCoinTip, [] { ClickUnlockCoinBtn(); });
}

void FreezeBonusCard::Show(const WalletCard& shown) {
  const BonusCardData& card = shown.Card;
  const AuditBonusWalletData& wallet = shown.Wallet;
  const TurnoverGoal goal = TurnoverGoal::Of(card);
  const bool takesCoins = shown.SpendAction && wallet.IsRecommendCoinActive && card.IsRecommendCoinRedeem;

  Face->SetData(card);
  offersCoins_.Set(takesCoins && wallet.RecommendCoin > 0 && !shown.AutoData.RecommendCoin);
  offersPoints_.Set(shown.SpendAction && card.IsBetPointRedeem && !shown.AutoData.BetEffective);
  // Unlike the button, the tip doesn't depend on the setting for spending coins automatically.
  offersTip_.Set(takesCoins && wallet.RecommendCoin.IsZero() && FriendsEarnCoins());
  // Equal is enough: with 80 of 200 made, 120 points suffice.
  pointsSuffice_.Set(goal.Left() <= wallet.BetEffective);
  showsFinger_.Set(shown.IsShowRecommendFinger);
  RecommendCoinBtn->SetCaption(CoinOffer(goal, wallet.RecommendCoin));
  ShowExpire(card);
}

void FreezeBonusCard::ShowExpire(const BonusCardData& card) {
  const bool expires = card.BonusSendWay == AuditBonusSendWay::Freeze && card.ExpireDateTimestamp > 0;
  expires_.Set(expires);
  // The cell may still be counting down for the card it showed before.
  if (!expires) return EffectiveEndTimeText->Stop();
  const QString date = TextOf("FreezeBonusCardValidUntil", {{"Time", Moment::Text(card.EffectiveEndTime())}});
  EffectiveEndTimeText->Format = [date](std::chrono::seconds left) {
    // With 49 hours left the date is shown, with 48 or less the time that remains.
    return left > kCountsDownFrom ? date
                                  : TextOf("FreezeBonusCardExpiresIn", {{"Time", CountDown::Format(left)}});
  };
  EffectiveEndTimeText->Start(card.EffectiveEndTime(), RefreshAfterOffer);
}

void FreezeBonusCard::Spend(AuditBonusType type) {
  // A copy, so that the card passed on stays valid if the action refills this cell. The action is
  // called without a test, since neither spending button is offered without one.
  const WalletCard shown = Shown();
  shown.SpendAction(type, shown.Card);
}
