/*
 * Keeps a player's points and coins in lots that can lapse, and spends them on the audits of
 * bonuses, here called cards. Of() is the way in: it closes lapsed cards, drops lapsed lots,
 * matches the points with the account's number, and then spends what the player has set to be
 * spent automatically. Spend() does the work for one card and holds all checks. The points exist
 * twice, here and in the account, so each change must reach both. The methods that build cards,
 * records and figures don't settle anything and show the state that Of() left.
 */
#include "activity/bonus_wallet/BonusWallet.h"

#include "activity/Activity.h"
#include "wallet/AuditCosts.h"

namespace {

// A card that isn't frozen stays for 365 days, whatever its DaysOpen says.
qint64 EndOfCard(const Audit& card) {
  return card.Time + (card.IsFrozen ? card.DaysOpen : 365) * PlatformTime::kDay;
}

}  // namespace

// Only a demo account gets a made-up past. It counts as knowing of coins, so EarnCoins() sends it
// no message about the first ones.
BonusWallet::BonusWallet(Account& account) : account_(account), knowsOfCoins_(account.IsDemo) {
  if (!account.IsDemo) return;
  const auto morning = [](int day) { return PlatformTime::Day(day).From + 9 * PlatformTime::kHour; };
  for (int day = -30; day < 0; ++day) {
    // Day -10 brings 130 points and 20 coins at nine, and an hour later 100 and 15 are spent. The
    // last seven days bring 400 and 25 each, of which nothing is spent.
    Points.Add(day < -7 ? 120 - day : 400, morning(day));
    Coins.Add(day < -7 ? 10 - day : 25, morning(day));
    if (day >= -7) continue;
    Points.Spend(100, morning(day) + PlatformTime::kHour);
    Coins.Spend(15, morning(day) + PlatformTime::kHour);
    // The values go by position, so a new field within Audit would shift them. Day -10 gives the
    // card P10 with an amount of 20, dated 32 days back. These cards aren't in the ledger, so no
    // points or coins are spent on them.
    Audit& card = pastCards_.emplace_back(Audit{Movement::Bonus,
                                                "Red packet",
                                                {},
                                                10 - day,
                                                20,
                                                true,
                                                morning(day - 22),
                                                "P" + QString::number(-day),
                                                -day});
    card.CompletedAt = EndOfCard(card);
  }
  // The result is ignored on purpose here. If the first drop were left to Of(), it would take
  // these sample points off the account's number too.
  Points.DropLapsed();
}

bool BonusWallet::HasCoins(Platform& platform) {
  return Activities::IsRunning(platform, "referral-coins");
}

BonusWallet& BonusWallet::Of(Platform& platform, Account& account, const QString& toldCard) {
  BonusWallet& wallet = account.State<BonusWallet>();
  // Comes first, so that nothing is spent on a card whose time is over.
  wallet.CloseLapsedCards();
  wallet.Coins.DropLapsed();
  // Lapsed points must leave the account before the difference is taken. With 100 points of which
  // 30 lapse, both sides then have 70. Otherwise the 30 would come back at once as a new lot.
  account.Points -= wallet.Points.DropLapsed();
  // Other areas only change the account's number of points. The difference is added here as a new lot.
  wallet.Points.Add(account.Points - wallet.Points.Held());

  for (Audit* card : account.Ledger.OpenAudits()) {
    // Points go first, so coins only pay for what the points leave open. That is why the card is
    // checked again for each of the two.
    for (const bool inCoins : {false, true}) {
      if (card->Kind != Movement::Bonus || !card->IsOpen() ||
          !(inCoins ? wallet.AllocatesCoins && HasCoins(platform) : wallet.AllocatesPoints))
        continue;
      const Decimal held = (inCoins ? wallet.Coins : wallet.Points).Held();
      const Decimal needed = wallet.NeededFor(*card, inCoins);
      // Coins are spent only if they free the whole bonus. No message tells the player of a freed part.
      const Decimal amount = inCoins && held < needed ? 0 : std::min(held, needed);
      if (amount <= 0) continue;
      // The amount is positive and at most what is needed, and the card is open, so none of the
      // refusals in Spend() applies.
      wallet.Spend(platform, *card, inCoins, amount);
      if (card->IsFrozen && !card->IsOpen() && card->Id != toldCard)
        platform.Push(account, "notification_defrost", NewsOfUnlocked(*card));
    }
  }
  return wallet;
}

void BonusWallet::CloseLapsedCards() {
  // Only the time of completion is set and the work done stays as it is. StatusOf() tells a lapsed
  // card from a finished one by this.
  for (Audit& card : account_.Ledger.Audits)
    if (card.Kind == Movement::Bonus && card.IsOpen() && EndOfCard(card) <= PlatformTime::Now())
      card.CompletedAt = EndOfCard(card);
}

JsonValue BonusWallet::NewsOfUnlocked(const Audit& card) {
  return Activities::NewsOfBonus(card.Source, card.Amount, "AUDIT_FREE_BONUS");
}

void BonusWallet::EarnCoins(Platform& platform, Account& account, const Decimal& coins) {
  // Added before Of(), so that the new coins can be spent on an open card right away.
  account.State<BonusWallet>().Coins.Add(coins);
  BonusWallet& wallet = Of(platform, account);
  // Coins that were spent on a bonus at once need no message: the player has heard of the bonus.
  const Decimal held = wallet.Coins.Held();
  // The flag is only set once some coins are left over, so the message comes at the first time
  // that the player really holds any, and never again.
  if (held > 0 && !std::exchange(wallet.knowsOfCoins_, true))
    platform.Push(account, "first_get_recommend_coin", JsonValue::Object({{"amount", held}, {"status", 0}}));
}

// All checks come before the first change, so a refused request leaves the wallet and the card as
// they were.
void BonusWallet::Spend(Platform& platform, Audit& audit, bool inCoins, const Decimal& amount) {
  if (!audit.IsOpen()) throw Refused("This card is no longer open.");
  if (inCoins && !HasCoins(platform)) throw Refused("This event has ended.");
  const Decimal needed = NeededFor(audit, inCoins);
  // The client may round the needed amount up or down.
  if (amount <= 0 || amount > needed + 0.01_m)
    throw Refused("That is not an amount which this card can take.");
  (inCoins ? Coins : Points).Spend(amount);
  // Without this the next Of() would take the spent points for new ones and add them again.
  if (!inCoins) account_.Points -= amount;
  if (amount >= needed) {
    // Must be noted before the work is done, because nothing is left afterwards. Record() needs it
    // to show the player's own turnover.
    if (inCoins) waived_[audit.Id] = audit.Left();
    // Works off all that is left and not the amount, which is rounded: 3.00 points also close a
    // card with 3.004 left.
    platform.WorkOff(account_, audit, audit.Left());
  } else if (inCoins) {
    // Coins free a share of the audited amount. Of a deposit of 100 that costs 20 to free, 5 coins
    // free 25. For a bonus the cost is its amount, so 5 coins free 5. Cutting off after two places
    // never frees more than was paid for.
    const Decimal freed = (amount * audit.Amount / CostOf(audit)).Truncate(2);
    audit.Amount -= freed;
    if (audit.IsFrozen) platform.Book(account_, {audit.Kind, freed, audit.Title, audit.Source});
  } else {
    platform.WorkOff(account_, audit, amount);
  }
}

Decimal BonusWallet::CostOf(const Audit& audit) {
  return audit.Kind == Movement::Deposit ? AuditCosts::FeeOf(audit) : audit.Amount;
}

Decimal BonusWallet::NeededFor(const Audit& audit, bool inCoins) {
  // A point works off one unit of what is left, while coins cost the same share of the price. With
  // a bonus of 10 that needs 200 and has 50 left, that is 50 points or 2.5 coins. The minimum of
  // 0.01 keeps a tiny rest payable that would round to zero. Needed() must not be zero for coins.
  return std::max(0.01_m, (inCoins ? CostOf(audit) * audit.Left() / audit.Needed() : audit.Left()).Round(2));
}

// Open cards come first in the ledger's order, then the closed ones, newest first, mixed with the
// sample cards of a demo account.
std::vector<Audit> BonusWallet::Cards() const {
  std::vector<Audit> cards, closed = pastCards_;
  for (const Audit* audit : account_.Ledger.OpenAudits())
    if (audit->Kind == Movement::Bonus) cards.push_back(*audit);
  std::ranges::copy_if(account_.Ledger.Audits, std::back_inserter(closed),
                       [](const Audit& audit) { return audit.Kind == Movement::Bonus && !audit.IsOpen(); });
  std::ranges::stable_sort(closed, std::greater(), &Audit::Time);
  cards.insert(cards.end(), closed.begin(), closed.end());
  return cards;
}

bool BonusWallet::HasNews() const {
  return std::ranges::any_of(account_.Ledger.Audits, [this](const Audit& card) {
    return card.IsOpen() && card.IsFrozen && card.Time > SeenAt;
  });
}

// A closed card with work left can only have lapsed, since paying in full works off everything.
QString BonusWallet::StatusOf(const Audit& card) {
  return card.IsOpen() ? "process" : card.Left() > 0 ? "expire" : "finish";
}

JsonValue BonusWallet::Record(const Audit& card) const {
  const Activity* activity = Activities::Find(card.Source);
  // What coins waived is taken off both numbers. If 150 of 200 were played and coins waived 50,
  // the card shows 150 of 150. A card without waived work gives zero here.
  const Decimal waived = waived_.value(card.Id);
  return JsonValue::Object({{"id", card.Id},
                            {"activityType", activity ? activity->Type : "activity"},
                            {"langCode", "en_US"},
                            {"activityName", card.Title},
                            {"status", StatusOf(card)},
                            {"favorable", card.Amount},
                            {"auditMultiple", card.Multiple},
                            {"effectiveNow", card.Done - waived},
                            {"auditPoint", card.Needed() - waived},
                            {"bonusSendWay", card.IsFrozen ? "freeze" : "withdraw"},
                            {"effectiveEndTime", EndOfCard(card)},
                            {"recommendCoinRedeem", true},
                            {"betPointRedeem", true},
                            {"createTime", card.Time},
                            {"vipBonus", 0},
                            {"transactionNo", card.Id}});
}

// The coins held are shown even while coins aren't active, as switching off their activity doesn't
// empty the wallet.
JsonValue BonusWallet::Figures(Platform& platform) const {
  return JsonValue::Object({{"recommendCoinActive", HasCoins(platform)},
                            {"betEffective", Points.Held()},
                            {"recommendCoin", Coins.Held()},
                            {"betEffectiveExpireToday", Points.LapsingToday()},
                            {"recommendCoinExpireToday", Coins.LapsingToday()}});
}
