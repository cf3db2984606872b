#pragma once

// Every movement of one account's money. Balance, records, turnover and conditions are all read from here.

#include <deque>

#include "core/numbers/Decimal.h"
#include "platform/PlatformTime.h"

enum class Movement { Deposit, Withdrawal, WithdrawalRefund, Bet, Win, Bonus };

struct LedgerEntry {
  Movement Kind = Movement::Bonus;
  // Negative when money leaves.
  Decimal Amount;
  // For the player: the name of the channel, game or activity.
  QString Title;
  // For the areas: the id of the order, game or activity.
  QString Source;
  // Filled in when it is booked, the time only if it is 0.
  qint64 Time = 0;
  QString Id;
  Decimal BalanceAfter;
};

// One round of a game. Its stake and its win are entries of the ledger too.
struct Bet {
  QString GameId;
  Decimal Stake;
  Decimal Win;
  qint64 Time = 0;
  QString Id;
};

// Turnover that a deposit or a bonus asks for. Bets work the audits off one after another.
struct Audit {
  Movement Kind = Movement::Bonus;
  QString Title;
  QString Source;
  Decimal Amount;
  Decimal Multiple;
  // A frozen bonus is a card in the bonus wallet and is booked only when its turnover is reached. Any other
  // amount is in the balance, but can't be withdrawn until then.
  bool IsFrozen = false;
  qint64 Time = 0;
  QString Id;
  Decimal Done;
  qint64 CompletedAt = 0;
  // The player wants it worked off before all others.
  bool IsPutFirst = false;
  // A frozen bonus lapses after so many.
  int DaysOpen = 7;
  // Of an amount in the balance: what has been lost in games.
  Decimal Lost;

  Decimal Needed() const { return Amount * Multiple; }
  Decimal Left() const { return Needed() - Done; }
  bool IsOpen() const { return CompletedAt == 0; }
};

// Read here; changed through Platform, which tells the listeners. All three lists have the oldest first.
struct Ledger {
  std::deque<LedgerEntry> Entries;
  std::deque<Bet> Bets;
  std::deque<Audit> Audits;

  // In the order in which bets work them off, which is that of the bonus wallet's cards: the easiest bonus
  // first, the newest among equals. Deposits come after the bonuses, the oldest first.
  std::vector<Audit*> OpenAudits();

  // Losses are taken from the money under audit, from deposits before bonuses, and wins make them good: so
  // what was unlocked stays free.
  void TakeResult(Decimal result);

  Decimal Balance() const { return Entries.empty() ? Decimal() : Entries.back().BalanceAfter; }
  // The balance less what is left in it of the amounts whose audit is open.
  Decimal Withdrawable() const;
  // The cards of the bonus wallet that are still open.
  Decimal Frozen() const;
  // All amounts whose audit is open.
  Decimal UnderAudit() const;

  std::vector<LedgerEntry> Of(Movement kind, Period period = {}) const;
  // Without its sign.
  Decimal Sum(Movement kind, Period period = {}) const;
  Decimal Turnover(Period period = {}) const { return Sum(Movement::Bet, period); }
  // Stakes less wins; negative for a player who is ahead.
  Decimal Loss(Period period = {}) const { return Turnover(period) - Sum(Movement::Win, period); }
};
