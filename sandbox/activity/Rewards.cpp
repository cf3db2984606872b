/*
 * Keeps each player's rewards in a book in the account's state and pays them out. Queries and
 * claims first let the running activities offer what has been earned since, then pick from the
 * book by a test. A claim marks the reward before it pays. Paying itself doesn't touch the book:
 * it credits the bonus, lets the bonus wallet spend points and coins on it, and derives the reply
 * from what is left to do.
 */
#include "activity/Rewards.h"

#include <QScopedValueRollback>

#include "activity/bonus_wallet/BonusWallet.h"

namespace {

// The entries are in a deque because adding at its end leaves references to the others valid.
// Offer() returns such a reference, and ClaimWhere() holds one while listeners may add rewards.
struct RewardBook {
  std::deque<Reward> Entries;
  bool IsAccruing = false;
};

using RewardTest = std::function<bool(const Reward&)>;

std::deque<Reward>& AccruedRewards(Platform& platform, Account& player) {
  RewardBook& book = player.State<RewardBook>();
  // An activity may ask for rewards while it accrues them. It then gets the book as it stands,
  // since accruing again would never end.
  if (book.IsAccruing) return book.Entries;
  // Resets the flag even if an activity throws. Otherwise this player's rewards would never accrue
  // again.
  const QScopedValueRollback accruing(book.IsAccruing, true);
  for (const Activity* activity : Activities::Running(platform))
    if (activity->Accrue) activity->Accrue(platform, player);
  return book.Entries;
}

// Returns copies, so changes to them don't reach the book. Rewards of the same time stay in the
// order in which they were offered.
std::vector<Reward> RewardsWhere(Platform& platform, Account& player, const RewardTest& isMeant) {
  std::vector<Reward> rewards;
  std::ranges::copy_if(AccruedRewards(platform, player), std::back_inserter(rewards), isMeant);
  std::ranges::stable_sort(rewards, std::greater(), &Reward::Time);
  return rewards;
}

// Rewards of an activity that is switched off stay in the book, and can be claimed once it runs
// again, unless they lapse before.
bool CanBeClaimed(Platform& platform, const Reward& reward) {
  return reward.IsDue() && Activities::IsRunning(platform, reward.ActivityId);
}

HttpReply ClaimWhere(Platform& platform, Account& player, const RewardTest& isMeant) {
  // Listeners may add rewards while one is paid. So the loop goes by index, and over those that were there
  // before.
  std::deque<Reward>& rewards = AccruedRewards(platform, player);
  JsonValue paid;
  for (size_t i = 0, count = rewards.size(); i < count; ++i) {
    Reward& reward = rewards[i];
    if (!isMeant(reward) || !CanBeClaimed(platform, reward)) continue;
    // Set before paying, so that a claim made by a listener during the payment can't pay the same
    // reward twice.
    reward.ClaimedAt = PlatformTime::Now();
    // With several rewards each is paid separately, and the reply describes the last one. If none
    // matches, this stays null and leads to the refusal.
    paid = Rewards::Pay(platform, player, reward.ActivityId, reward.Amount);
  }
  return paid.IsNull() ? Refusal("This reward has been claimed or is not available.") : Success(paid);
}

// Reads the activity's terms at the time of payment, so a reward follows those in force when it is
// claimed, not when it was offered.
Audit BonusOf(const Platform& platform, const QString& activityId, const Decimal& amount) {
  const Activity& activity = *Activities::Find(activityId);
  return {.Title = activity.Name(),
          .Source = activity.Id,
          .Amount = amount,
          .Multiple = activity.AuditMultiple,
          .IsFrozen = activity.Freezes(platform)};
}

}  // namespace

const Reward& Rewards::Offer(Platform& platform, Account& player, Reward reward) {
  // Takes the entries directly and doesn't accrue, as activities call this while they accrue.
  // Claimed and lapsed rewards count as earlier ones too, so a key that was paid once isn't
  // offered again.
  std::deque<Reward>& rewards = player.State<RewardBook>().Entries;
  for (const Reward& earlier : rewards)
    if (earlier.ActivityId == reward.ActivityId && earlier.Key == reward.Key) return earlier;
  reward.Id = Platform::RewardId(platform.NewId("R"));
  // A time that the activity has set is kept, so a reward for a past day is sorted under that day.
  if (reward.Time == 0) reward.Time = PlatformTime::Now();
  return rewards.emplace_back(std::move(reward));
}

std::vector<Reward> Rewards::Of(Platform& platform, Account& player, const QString& activityId) {
  return RewardsWhere(platform, player, [&](const Reward& each) { return each.ActivityId == activityId; });
}

std::vector<Reward> Rewards::Due(Platform& platform, Account& player, const QString& activityId) {
  return RewardsWhere(platform, player, [&](const Reward& each) {
    return CanBeClaimed(platform, each) && (activityId.isEmpty() || each.ActivityId == activityId);
  });
}

HttpReply Rewards::Claim(Platform& platform, Account& player, const QString& rewardId) {
  return ClaimWhere(platform, player, [&](const Reward& each) { return each.Id == rewardId; });
}

HttpReply Rewards::ClaimOf(Platform& platform, Account& player, const QString& activityId,
                           const QString& key) {
  return ClaimWhere(platform, player, [&](const Reward& each) {
    return each.ActivityId == activityId && (key.isEmpty() || each.Key == key);
  });
}

JsonValue Rewards::Pay(Platform& platform, Account& player, const QString& activityId,
                       const Decimal& amount) {
  return Pay(platform, player, BonusOf(platform, activityId, amount));
}

JsonValue Rewards::Pay(Platform& platform, Account& player, const Audit& bonus) {
  const bool isAudited = bonus.Needed() > 0;
  // Must come first: for an audited bonus the next step takes the last audit in the ledger as the
  // one added here, and remembers its id.
  platform.Credit(player, bonus);
  // Points and coins that are spent automatically may unlock the bonus at once, and then the reply tells so.
  const QString card = isAudited ? player.Ledger.Audits.back().Id : QString();
  // The wallet gets the card's id so that it sends no push about unlocking this bonus, which the
  // reply reports itself.
  BonusWallet::Of(platform, player, card);
  const bool waits = bonus.IsFrozen && std::ranges::find(player.Ledger.Audits, card, &Audit::Id)->IsOpen();
  // If a frozen bonus needs 30 and the wallet spends 30 points on it at once, it is free and gives
  // "AUDIT_FREE_BONUS". With only 20 points it stays open and gives "UNAUDITED".
  const char* popup = waits                          ? "UNAUDITED"
                      : bonus.IsFrozen || !isAudited ? "AUDIT_FREE_BONUS"
                                                     : "WITHDRAWN_BONUS";
  return JsonValue::Object({{"receiveStatus", true},
                            {"popupType", popup},
                            {"hasAudit", isAudited},
                            {"bonusSendWay", bonus.IsFrozen ? "freeze" : "withdraw"},
                            {"recommendCoinRedeem", waits && BonusWallet::HasCoins(platform)},
                            {"betPointRedeem", waits}});
}

void Rewards::Grant(Platform& platform, Account& player, const QString& activityId, const Decimal& amount) {
  Grant(platform, player, BonusOf(platform, activityId, amount));
}

// The push takes the popup type from the payment, so it tells the state after points and coins
// were spent automatically.
void Rewards::Grant(Platform& platform, Account& player, const Audit& bonus) {
  const JsonValue paid = Pay(platform, player, bonus);
  platform.Push(player, "notification_bonus",
                Activities::NewsOfBonus(bonus.Source, bonus.Amount, paid["popupType"].ToText()));
}
