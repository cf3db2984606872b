/*
 * Fills an emptied platform with one demonstration player and 29 further accounts. Their deposits,
 * bonuses and games go through Platform's Credit, Book and Play, so balances and audits come about
 * as they do in live play. A single seeded generator is handed from step to step, so one more or
 * one less draw changes all the amounts and games after it. The player must be written first,
 * because the friends need its id and Accounts::Latest falls back to the first account.
 */
#include "platform/DemoHistory.h"

#include <QRandomGenerator>

#include "game/Games.h"
#include "platform/Platform.h"

namespace {

using PlatformTime::kDay;
using PlatformTime::kHour;

// A multiple of 3, so that the deposit rule below already holds on the first day and there is
// money for its games.
constexpr int kDaysOfHistory = 21;

// Books what a player did on one day, each step a little later than the last. Today's steps all lie in the
// past.
class Evening {
 public:
  Evening(Platform& platform, Account& account, int day) : platform_(platform), account_(account) {
    const qint64 start = PlatformTime::Day(day).From;
    // The steps begin at three quarters of the length and are a 200th of it apart, so 50 of them
    // fit before its end. On a past day that means from 16.5 to 22 hours after the day's start,
    // one every 6.6 minutes. Today the length ends at the present moment, so up to 50 steps stay
    // in the past.
    const qint64 length = day == 0 ? PlatformTime::Now() - start : 22 * kHour;
    time_ = start + length * 3 / 4;
    step_ = length / 200;
  }

  void Deposit(int amount, const char* channel) {
    platform_.Credit(account_, {Movement::Deposit, channel, platform_.NewId("R"), amount, 1, false, Next()});
  }
  void Bonus(int amount, const char* title, int multiple, bool isFrozen = false) {
    platform_.Credit(account_, {Movement::Bonus, title, {}, amount, multiple, isFrozen, Next()});
  }
  void Withdraw(int amount) {
    // Book throws when the balance doesn't cover the amount, so a withdrawal has to fit what the
    // days before have left.
    platform_.Book(account_, {Movement::Withdrawal, -amount, "Bank transfer", platform_.NewId("W"), Next()});
  }
  void Play(int rounds, int unit, QRandomGenerator& chance) {
    // The ten returns add up to 9.65, so a round pays back 96.5 percent of its stake on average.
    static const std::vector<Decimal> kReturns = {0, 0, 0, 0, 0.5_m, 1.2_m, 1.5_m, 1.95_m, 2, 2.5_m};
    Play(rounds, unit, chance, kReturns);
  }
  // Plays with returns that depend on the player's number, so that the rankings show different wins.
  void PlayForTheRanks(int rounds, int unit, QRandomGenerator& chance, int number) {
    std::vector<Decimal> returns = {0, 0, 0, 0, 0.5_m, 1.2_m, 3.1_m, 7.4_m, 16.2_m, 38.6_m};
    // For number 20 the factor is 1.6, which turns the highest return of 38.6 into 61.76.
    for (Decimal& each : returns) each = (each * Decimal(100 + 3 * number) / 100).Round(2);
    Play(rounds, unit, chance, returns);
  }
  void Lose(int stake) {
    platform_.Play(account_, {Games().front().Id, stake, 0, Next()}, Games().front().Cover.Title);
  }

 private:
  void Play(int rounds, int unit, QRandomGenerator& chance, const std::vector<Decimal>& returns) {
    for (int round = 0; round < rounds; ++round) {
      const Game& game = Games()[chance.bounded(static_cast<int>(Games().size()))];
      // The draw gives 1 to 5 units. The balance caps the stake, so that Book doesn't refuse it.
      const Decimal stake = std::min(Decimal(unit * chance.bounded(1, 6)), account_.Balance());
      // The draw must match the ten entries of both lists of returns.
      const Decimal win = (stake * returns[chance.bounded(10)]).Round(2);
      // All three draws are done by now, so a round skipped for lack of money uses up as many
      // random numbers as a played one.
      if (stake > 0) platform_.Play(account_, {game.Id, stake, win, Next()}, game.Cover.Title);
    }
  }
  qint64 Next() { return time_ += step_; }

  Platform& platform_;
  Account& account_;
  qint64 time_;
  qint64 step_;
};

Account& WriteDemoPlayer(Platform& platform, QRandomGenerator& chance) {
  Account& demo = *platform.Accounts.Register("9000000001", "demo1234", false);
  demo.IsDemo = true;
  demo.Nickname = QStringLiteral("Demo Player");
  demo.Phone = demo.Username;
  // One day before the first day of the history.
  demo.CreatedAt -= (kDaysOfHistory + 1) * kDay;
  demo.Coins = 1250;
  demo.Points = 3600;

  for (int day = -kDaysOfHistory; day <= 0; ++day) {
    Evening evening(platform, demo, day);
    if (day % 3 == 0 && day < 0)
      evening.Deposit(day == -kDaysOfHistory ? 10000 : 3000, day % 2 ? "UPI" : "Bank");
    // Today's check-in is left to the player.
    if (day % 4 == 0) evening.Bonus(88, day < 0 ? "Daily check-in" : "Cash bonus", 2, day < -4);
    evening.Play(10, 100, chance);
    // Yesterday ends in a loss, which the loss covers make good.
    if (day == -1) evening.Lose(std::max<int>(0, -demo.Ledger.Loss(PlatformTime::Day(-1)).ToInt64()) + 1500);
    // The remainder keeps the sign of the day, hence -2: this holds 2, 9 and 16 days ago.
    if (day % 7 == -2) evening.Withdraw(2000);
    if (day < 0) continue;
    // Today's bonuses ask for a turnover of 600, 2000 and 464. The single game after them stakes
    // 250 at most, so all three audits stay open for the player to see.
    evening.Bonus(150, "Weekend cashback", 4);
    evening.Bonus(200, "Deposit bonus", 10, true);
    evening.Bonus(58, "Red packet", 8, true);
    evening.Play(1, 50, chance);
  }
  return demo;
}

void WriteFriends(Platform& platform, const Account& referrer, QRandomGenerator& chance) {
  QString previousId;
  for (int number = 1; number <= 29; ++number) {
    const QString name = QStringLiteral("demo-%1").arg(number, 2, 10, QLatin1Char('0'));
    Account& account = *platform.Accounts.Register(name, RandomKey(16), false);
    // Friend 1 begins 16 days ago, and the later ones ever closer to today; from number 23 on it
    // is yesterday. The first day is never today, so the loop below writes two different days.
    const int firstDay = -1 - std::max(0, 24 - number) * 2 / 3;
    account.Nickname = name;
    account.IsDemoFriend = true;
    // The first 24 are the demonstration account's own friends. The others form its team's second and third
    // level.
    const bool isThirdLevel = number == 26 || number == 28;
    // Numbers 25, 27 and 29 were referred by demo-01, number 26 by 25 and number 28 by 27.
    account.ReferrerId = number <= 24   ? referrer.Id
                         : isThirdLevel ? previousId
                                        : platform.Accounts.Find("demo-01")->Id;
    previousId = account.Id;
    // Ten hours into the day lies before the first step of an Evening, so the account exists
    // before it deposits.
    account.CreatedAt = PlatformTime::Day(firstDay).From + 10 * kHour;
    if (number % 6 == 0) continue;  // this friend registered, but never deposited
    for (const int day : {firstDay, 0}) {
      Evening evening(platform, account, day);
      evening.Deposit(500 * chance.bounded(1, 9), "UPI");
      evening.PlayForTheRanks(4, 100, chance, number);
    }
  }
}

}  // namespace

void WriteDemoHistory(Platform& platform) {
  QRandomGenerator chance(2024);
  WriteFriends(platform, WriteDemoPlayer(platform, chance), chance);
}
