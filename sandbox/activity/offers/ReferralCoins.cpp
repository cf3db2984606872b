// Gives a player coins for the deposits of friends whom he has invited. He spends them on his bonus wallet's
// cards.

#include "activity/Activity.h"
#include "activity/bonus_wallet/BonusWallet.h"

SANDBOX_ACTIVITY(ReferralCoins) {
  activity.Id = "referral-coins";
  activity.Type = "recommend_coin";
  activity.Art = {
      "Unlock Coins", "Your friends' deposits unlock your bonuses", Emblem::Coins, Emblem::Crown, 44, 280};
  activity.Description =
      "<p>Each deposit of a friend earns you coins. Spend them on the cards in your bonus wallet within a "
      "week.</p>";
  activity.Order = 60;
  // A pointer to a member of Platform, so the condition is read from the platform at hand instead
  // of being fixed at registration.
  activity.HasItsGround = &Platform::FreezesBonuses;
  activity.Detail = [id = activity.Id](Platform&, Account*, JsonValue& detail) {
    // The coin rate is a fraction, while the client gets a percentage: a rate of 0.05 would be
    // sent as 5.
    const JsonValue rate = JsonValue::Object({{"id", "1"},
                                              {"rechargeType", "single"},
                                              {"rechargeAmount", 1},
                                              {"rewardRate", BonusWallet::CoinRate() * 100}});
    detail.Set("recommendCoinDetailVo", JsonValue::Object({{"id", "1"},
                                                           {"messageId", id},
                                                           {"rechargeType", "single"},
                                                           {"pointExpireDays", 7},
                                                           {"allRecharge", true},
                                                           {"allRank", true},
                                                           {"details", JsonValue::Array({rate})}}));
  };
  // Coins are given as a deposit is booked, not through Accrue. They go to the account that
  // invited the player, not to the one that paid in; other movements and players without a
  // referrer give nothing.
  activity.OnBooked = [](Platform& platform, Account& player, const LedgerEntry& entry) {
    Account* const referrer =
        entry.Kind == Movement::Deposit ? platform.Accounts.ReferrerOf(player) : nullptr;
    // Digits after the second decimal are cut off, not rounded: at a rate of 0.05, a deposit of
    // 10.55 gives 0.52 coins, not 0.53.
    if (referrer)
      BonusWallet::EarnCoins(platform, *referrer, (entry.Amount * BonusWallet::CoinRate()).Truncate(2));
  };
}
