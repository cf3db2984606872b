#pragma once

// The jackpot's lottery: four pools that grow by the site's turnover and by the staked coins, and are drawn
// when their time is up.

#include <QRandomGenerator>

#include "platform/Platform.h"

struct LotteryKind {
  const char* Type;
  const char* Name;
  int Seed;
  // The coins that each ticket costs, and the most tickets a player may have. With 0 there is no such rule.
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
  // These two are set when the draw has taken place.
  Decimal Paid;
  std::vector<Winner> Winners;

  // The coins that the player has staked, or without one all players together.
  Decimal Staked(const Account* player = nullptr) const;
  int JoinsOf(const Account* player) const;
  // The player's chance of the first prize, in percent.
  Decimal ChanceOf(const Account* player) const;
};

class Lottery {
 public:
  explicit Lottery(Platform& platform);
  // The site's lottery, after making all draws that have fallen due.
  static Lottery& Of(Platform& platform);

  // The open draws, the last ones and those before, each in the order hour, day, week, month.
  std::vector<LotteryDraw> Open;
  std::vector<LotteryDraw> Last;
  std::vector<LotteryDraw> BeforeLast;

  Decimal PoolOf(const LotteryDraw& draw) const;
  Decimal Total() const;
  void AnnounceTotal() const;

  void Join(Account& player, const QString& drawId, const Decimal& stake);
  // Draws a pool, pays the winners and opens the next draw. The favourite, if he has joined, takes the first
  // prize.
  void Draw(size_t index, const Account* favourite = nullptr);

 private:
  LotteryDraw Begin(const LotteryKind& kind, Period time);
  void AddDemoTickets(LotteryDraw& draw);
  // Fills in the draw's winners, and returns their accounts in the same order.
  std::vector<Account*> PickWinners(LotteryDraw& draw, const Account* favourite);
  void PayWinner(Account& winner, const LotteryDraw& draw, const Decimal& prize);

  Platform& platform_;
  QRandomGenerator chance_{7};
  int lastId_ = 0;
};
