/*
 * Runs the jackpot's draws from the first ticket to the payout. No timer is involved: Lottery::Of
 * makes the draws that are due before it hands out the lottery. Join turns coins into tickets, and
 * Draw moves a pool from Open to Last, picks the winners by stake, opens the next pool and pays.
 * Open, Last and BeforeLast keep the order of kLotteryKinds, so one index means the same kind in
 * all three.
 */
#include "jackpot/Lottery.h"

#include "jackpot/Coins.h"
#include "news/Inbox.h"
#include "wallet/Orders.h"

namespace {

// Draws keep pointers to these entries, so the array must outlive them. The order counts too,
// since the constructor finds the weekly draw at index 2.
constexpr LotteryKind kLotteryKinds[] = {
    {"HOUR", "Hourly Draw", 1000, 0, 0},
    {"DAY", "Daily Draw", 10'000, 0, 0},
    {"WEEK", "Weekly Draw", 75'000, 0, 10},
    {"MONTH", "Monthly Draw", 300'000, 100, 3},
};
constexpr int kPrizePercents[] = {60, 30, 10};

// The period of a draw: the present hour, day, week or month, or with an offset of -1 the last one.
Period DrawPeriod(const LotteryKind& kind, int offset) {
  using namespace PlatformTime;
  const QLatin1String type(kind.Type);
  if (type == "DAY") return Day(offset);
  if (type == "WEEK") return Week(offset);
  if (type == "HOUR") {
    // Takes off what has passed since the last full hour of the day: at 14:25 that is 25 minutes,
    // which gives 14:00.
    const qint64 from = Now() - (Now() - Day().From) % kHour + offset * kHour;
    return {from, from + kHour};
  }
  // Months differ in length, so the limits are found by calendar. Starting from the first day
  // matters, as addMonths() would shorten a 31st to fit a shorter month.
  const QDate first = QDate::fromString(Format(Now(), "yyyy-MM") + "-01", Qt::ISODate);
  const auto start = [&](int months) {
    return Parse(first.addMonths(months).toString(Qt::ISODate), "yyyy-MM-dd");
  };
  return {start(offset), start(offset + 1)};
}

}  // namespace

Decimal LotteryDraw::Staked(const Account* player) const {
  Decimal sum;
  for (const Ticket& ticket : Tickets)
    if (!player || ticket.Player == player) sum += ticket.Stake;
  return sum;
}

int LotteryDraw::JoinsOf(const Account* player) const {
  return static_cast<int>(std::ranges::count(Tickets, player, &Ticket::Player));
}

Decimal LotteryDraw::ChanceOf(const Account* player) const {
  // A null player has no tickets and gets 0 here. Staked() would take null for all players and
  // make it 100 percent. A player with 50 of 400 coins gets 12.5.
  return JoinsOf(player) == 0 ? Decimal() : (Staked(player) * 100 / Staked()).Round(2);
}

// Past draws go through PickWinners and not Draw, so they have winners but nobody is paid. The
// generator has a fixed seed, so another order of these calls would give other tickets and
// winners.
Lottery::Lottery(Platform& platform) : platform_(platform) {
  for (const LotteryKind& kind : kLotteryKinds) {
    AddDemoTickets(Last.emplace_back(Begin(kind, DrawPeriod(kind, -1))));
    PickWinners(Last.back(), nullptr);
    AddDemoTickets(Open.emplace_back(Begin(kind, DrawPeriod(kind, 0))));
  }
  for (const LotteryKind& kind : kLotteryKinds) {
    AddDemoTickets(BeforeLast.emplace_back(Begin(kind, DrawPeriod(kind, -2))));
    PickWinners(BeforeLast.back(), nullptr);
  }
  for (Account* account : platform.Accounts.All())
    if (account->IsDemo) Open[2].Tickets.push_back({account, 50});
}

Lottery& Lottery::Of(Platform& platform) {
  Lottery& lottery = platform.State<Lottery>();
  // A draw that is overdue by several periods is made once. Its successor covers the present
  // period, and those between are skipped.
  for (size_t index = 0; index < lottery.Open.size(); ++index)
    if (PlatformTime::Now() >= lottery.Open[index].Time.Until) lottery.Draw(index);
  return lottery;
}

Decimal Lottery::PoolOf(const LotteryDraw& draw) const {
  Decimal turnover;
  for (const Account* account : platform_.Accounts.All()) turnover += account->Ledger.Turnover(draw.Time);
  // A daily draw with a turnover of 20,000 and 300 staked coins holds 10,000 + 100 + 150 = 10,250.
  return (draw.Kind->Seed + turnover * 0.005_m + draw.Staked() * Coins::kRate).Truncate(2);
}

Decimal Lottery::Total() const {
  Decimal total;
  for (const LotteryDraw& draw : Open) total += PoolOf(draw);
  return total;
}

void Lottery::AnnounceTotal() const {
  const Decimal total = Total();
  for (const Account* account : platform_.Accounts.All())
    platform_.Push(*account, "jackpot_pool_changed", total);
}

void Lottery::Join(Account& player, const QString& drawId, const Decimal& stake) {
  const auto draw = std::ranges::find(Open, drawId, &LotteryDraw::Id);
  if (draw == Open.end()) throw Refused("This draw has ended");
  const LotteryKind& kind = *draw->Kind;
  if (kind.MostJoins > 0 && draw->JoinsOf(&player) >= kind.MostJoins)
    throw Refused("You have used all your entries for this draw");
  if (kind.FixedStake > 0 && stake != kind.FixedStake)
    throw Refused(QStringLiteral("An entry costs %1 coins").arg(kind.FixedStake));
  // Comes after the checks and before the ticket, because it throws if the coins don't suffice.
  // The stake must be above 0, which Join itself doesn't check.
  Coins::Change(platform_, player, -stake);
  draw->Tickets.push_back({&player, stake});
  AnnounceTotal();
}

void Lottery::Draw(size_t index, const Account* favourite) {
  // The older draw must be saved first, as the next line overwrites it.
  BeforeLast[index] = Last[index];
  LotteryDraw& draw = Last[index] = Open[index];
  const std::vector<Account*> winners = PickWinners(draw, favourite);
  draw.Time.Until = std::min(draw.Time.Until, PlatformTime::Now());

  Period next = DrawPeriod(*draw.Kind, 0);
  // After an hourly draw made early at 14:25, the next one runs from 14:25 to 15:00. Starting it
  // at 14:00 would count the same turnover in two pools.
  next.From = std::max(next.From, draw.Time.Until);
  Open[index] = Begin(*draw.Kind, next);
  for (size_t place = 0; place < winners.size(); ++place)
    PayWinner(*winners[place], draw, draw.Winners[place].Prize);
  AnnounceTotal();
}

// Pays a prize and sends the winner a message, since he may be away.
void Lottery::PayWinner(Account& winner, const LotteryDraw& draw, const Decimal& prize) {
  platform_.Credit(winner, {.Title = draw.Kind->Name, .Source = draw.Id, .Amount = prize, .Multiple = 1});
  SendMessage(platform_, winner,
              {.Category = "RECENT_ACTIVITY",
               .Title = draw.Kind->Name,
               .Content = QStringLiteral("You have won %1! It is in your balance. Bet its amount once before "
                                         "you withdraw it.")
                              .arg(MoneyText(platform_, prize)),
               .Link = "jackpot",
               .PopsUp = true});
}

LotteryDraw Lottery::Begin(const LotteryKind& kind, Period time) {
  return {.Kind = &kind, .Id = QStringLiteral("%1-%2").arg(kind.Type).arg(++lastId_), .Time = time};
}

void Lottery::AddDemoTickets(LotteryDraw& draw) {
  // These tickets cost the accounts no coins. About two in three demo accounts join, with 5 to 95
  // coins where the stake is free.
  for (Account* account : platform_.Accounts.All())
    if (account->Username.startsWith("demo-") && chance_.bounded(3) > 0)
      draw.Tickets.push_back(
          {account, draw.Kind->FixedStake > 0 ? draw.Kind->FixedStake : 5 * chance_.bounded(1, 20)});
}

std::vector<Account*> Lottery::PickWinners(LotteryDraw& draw, const Account* favourite) {
  // Fixes the pool now, since PoolOf would give another sum if more turnover were booked in the
  // draw's time.
  draw.Paid = PoolOf(draw);
  std::vector<Account*> winners;
  // Winners' tickets are removed from this copy only, so the draw keeps its full list for later
  // records.
  LotteryDraw rest = draw;
  for (const int percent : kPrizePercents) {
    if (rest.Tickets.empty()) break;
    // Finds nothing if the favourite is null, hasn't joined or has won already. Then chance
    // decides.
    auto ticket = std::ranges::find(rest.Tickets, favourite, &LotteryDraw::Ticket::Player);
    if (ticket == rest.Tickets.end()) {
      // With stakes of 50, 30 and 20 and 6,000 drawn, the lot is 60. The first ticket leaves 10,
      // the second takes it below 0 and wins. The lot is always less than the sum, so some ticket
      // is found.
      Decimal lot = rest.Staked() * chance_.bounded(10'000) / 10'000;
      ticket = std::ranges::find_if(rest.Tickets, [&](const auto& each) { return (lot -= each.Stake) < 0; });
    }
    Account* winner = winners.emplace_back(ticket->Player);
    draw.Winners.push_back({winner, (draw.Paid * percent / 100).Truncate(2)});
    // Removes all tickets of the winner, so nobody wins twice in a draw. With fewer than three
    // players the remaining shares are not paid.
    std::erase_if(rest.Tickets, [&](const auto& each) { return each.Player == winner; });
  }
  return winners;
}
