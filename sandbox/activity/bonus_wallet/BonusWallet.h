#pragma once

// A player's bonus cards, which are the ledger's audits of bonuses, with the points and coins that he can
// spend on them. A bet point counts as one unit of turnover. A referral coin frees one unit of the bonus at
// once, and cancels that unit's share of the turnover.

#include "activity/bonus_wallet/PointPurse.h"
#include "platform/Platform.h"

class BonusWallet {
 public:
  // The share of a friend's deposits that the referrer gets in coins.
  static Decimal CoinRate() { return 0.05_m; }

  explicit BonusWallet(Account& account);
  // Whether the site has coins: deposits of friends bring them, and cards take them.
  static bool HasCoins(Platform& platform);
  // The player's wallet, after lapsed cards, points and coins are removed and automatic spending is done. A
  // push tells of each bonus that this frees, except for toldCard, of which the caller tells the player.
  static BonusWallet& Of(Platform& platform, Account& account, const QString& toldCard = {});

  // The content of the push that tells of a freed bonus.
  static JsonValue NewsOfUnlocked(const Audit& card);

  void CloseLapsedCards();
  // Gives the player coins. A push tells him of the first ones that he holds.
  static void EarnCoins(Platform& platform, Account& account, const Decimal& coins);
  // Spends points or coins on an audit. Refuses a closed audit, and more than the player has or the audit
  // needs.
  void Spend(Platform& platform, Audit& audit, bool inCoins, const Decimal& amount);

  // The open cards in the order in which bets fill them, then the closed ones, newest first, with those of
  // the demonstration account's past.
  std::vector<Audit> Cards() const;
  // Whether a card has come since the player last looked at them.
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
  // The coins that the whole audit costs: one for each unit of the bonus, or of a deposit's fee.
  static Decimal CostOf(const Audit& audit);
  static Decimal NeededFor(const Audit& audit, bool inCoins);

  Account& account_;
  bool knowsOfCoins_;
  std::vector<Audit> pastCards_;
  // The turnover that coins have cancelled, by audit. The ledger counts it as done, so it is taken off here.
  QHash<QString, Decimal> waived_;
};
