#pragma once

// The ledger of one account holds every movement of its money. Balance, records, turnover and the conditions
// of bonuses are all read from it.

#include <deque>

#include "core/numbers/Decimal.h"
#include "platform/PlatformTime.h"

enum class Movement { Deposit, Withdrawal, WithdrawalRefund, Bet, Win, Bonus };

struct LedgerEntry {
  Movement Kind = Movement::Bonus;
  // Negative when money leaves.
  Decimal Amount;
  // What the player reads: the name of the channel, game or activity.
  QString Title;
  // The id of the order, game or activity that moved the money.
  QString Source;
  // These three are filled in when the entry is booked; a time that was given stays.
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
  // True when the player has chosen that his bets work off this audit before all others.
  bool IsPutFirst = false;
  // Days after which a frozen bonus lapses.
  int DaysOpen = 7;
  // How much of an amount in the balance has been lost in games.
  Decimal Lost;

  Decimal Needed() const { return Amount * Multiple; }
  Decimal Left() const { return Needed() - Done; }
  bool IsOpen() const { return CompletedAt == 0; }
};

// The ledger is only read here: changes go through Platform, which tells the listeners. All three lists have
// the oldest first.
struct Ledger {
  std::deque<LedgerEntry> Entries;
  std::deque<Bet> Bets;
  std::deque<Audit> Audits;

  // The open audits in the order in which bets work them off, and in which the bonus wallet shows its cards:
  // the bonus with the least turnover left first, then the newest. Deposits follow, oldest first.
  std::vector<Audit*> OpenAudits();

  // Takes a loss from the money under audit, or gives a win back to it, so that money which is free for
  // withdrawal stays free.
  void TakeResult(Decimal result);

  Decimal Balance() const { return Entries.empty() ? Decimal() : Entries.back().BalanceAfter; }
  // The balance without the money whose audit is still open.
  Decimal Withdrawable() const;
  // The sum of the bonus wallet's open cards.
  Decimal Frozen() const;
  // The sum of all amounts whose audit is open, frozen or not.
  Decimal UnderAudit() const;

  std::vector<LedgerEntry> Of(Movement kind, Period period = {}) const;
  // The sum of the amounts without their signs.
  Decimal Sum(Movement kind, Period period = {}) const;
  Decimal Turnover(Period period = {}) const { return Sum(Movement::Bet, period); }
  // Stakes less wins; negative for a player who is ahead.
  Decimal Loss(Period period = {}) const { return Turnover(period) - Sum(Movement::Win, period); }
};
