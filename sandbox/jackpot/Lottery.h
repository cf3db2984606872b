#pragma once

// Four pools that grow by the site's turnover and by the coins staked, and are drawn when their time is up.

#include <QRandomGenerator>

#include "platform/Platform.h"

struct LotteryKind {
  const char* Type;
  const char* Name;
  int Seed;
  // 0 leaves the stake, or the number of joins, free.
  int FixedStake;
  int MostJoins;
};

struct LotteryDraw {
  struct Ticket {
    Account* Player;
    Decimal Stake;
  };
  struct Winner {
    const Account* Player;
    Decimal Prize;
  };

  const LotteryKind* Kind = nullptr;
  QString Id;
  Period Time;
  std::vector<Ticket> Tickets;
  // Once it is drawn.
  Decimal Paid;
  std::vector<Winner> Winners;

  // Everybody's, unless a player is named.
  Decimal Staked(const Account* player = nullptr) const;
  int JoinsOf(const Account* player) const;
  // For the first prize, in percent.
  Decimal ChanceOf(const Account* player) const;
};

class Lottery {
 public:
  explicit Lottery(Platform& platform);
  // With all draws made that have fallen due.
  static Lottery& Of(Platform& platform);

  // All in the same order: hour, day, week, month.
  std::vector<LotteryDraw> Open;
  std::vector<LotteryDraw> Last;
  std::vector<LotteryDraw> BeforeLast;

  Decimal PoolOf(const LotteryDraw& draw) const;
  Decimal Total() const;
  void AnnounceTotal() const;

  void Join(Account& player, const QString& drawId, const Decimal& stake);
  // Pays and opens the next. The favourite, if he has joined, takes the first prize.
  void Draw(size_t index, const Account* favourite = nullptr);

 private:
  LotteryDraw Begin(const LotteryKind& kind, Period time);
  void AddDemoTickets(LotteryDraw& draw);
  // Names the winners, and gives their accounts in the same order.
  std::vector<Account*> PickWinners(LotteryDraw& draw, const Account* favourite);
  void PayWinner(Account& winner, const LotteryDraw& draw, const Decimal& prize);

  Platform& platform_;
  QRandomGenerator chance_{7};
  int lastId_ = 0;
};
