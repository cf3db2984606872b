#pragma once

// A player's bonus cards, which are the ledger's audits of bonuses, and what can be spent on them. A bet
// point counts as one unit of turnover; a referral coin frees one unit of the bonus at once, and with it
// goes its share of the turnover.

#include "activity/bonus_wallet/PointPurse.h"
#include "platform/Platform.h"

class BonusWallet {
 public:
  // The share of a friend's deposits that the referrer gets in coins.
  static Decimal CoinRate() { return 0.05_m; }

  explicit BonusWallet(Account& account);
  // Whether the site has coins: deposits of friends bring them, and cards take them.
  static bool HasCoins(Platform& platform);
  // With what has lapsed gone, and what is allocated automatically spent.
  // A push tells of each frozen bonus that this frees, but for the card of which the caller tells.
  static BonusWallet& Of(Platform& platform, Account& account, const QString& toldCard = {});

  // What the push says.
  static JsonValue NewsOfUnlocked(const Audit& card);

  void CloseLapsedCards();
  // Tells him of the first that he holds.
  static void EarnCoins(Platform& platform, Account& account, const Decimal& coins);
  // Refuses an audit that is closed, and more than is held or needed.
  void Spend(Platform& platform, Audit& audit, bool inCoins, const Decimal& amount);

  // The open ones in the order in which bets fill them, then the others, the newest first. Those of the
  // demonstration account's past too.
  std::vector<Audit> Cards() const;
  // Whether a bonus was frozen since the player has seen his cards.
  bool HasNews() const;
  static QString StatusOf(const Audit& card);
  JsonValue Record(const Audit& card) const;
  JsonValue Figures(Platform& platform) const;

  PointPurse Points;
  PointPurse Coins;
  bool AllocatesPoints = false;
  bool AllocatesCoins = false;
  qint64 SeenAt = 0;

 private:
  // What coins are set against: the bonus, or a deposit's fee.
  static Decimal CostOf(const Audit& audit);
  static Decimal NeededFor(const Audit& audit, bool inCoins);

  Account& account_;
  bool knowsOfCoins_;
  std::vector<Audit> pastCards_;
  // The turnover that was left when coins finished an audit. The ledger counts it as done.
  QHash<QString, Decimal> waived_;
};
