// The lists in which a player reads his ledger: fund records and bet history, newest first.

#include <ranges>

#include "game/Games.h"
#include "platform/Area.h"
#include "wallet/Orders.h"

namespace {

// Ties a movement to its type for the client's filter and to the texts shown. Movements may share
// a type: bets and wins are both "game", so that filter lists both, while their titles differ.
struct RecordKind {
  Movement Kind;
  const char* Type;
  const char* TypeName;
  const char* Title;
};
constexpr RecordKind kRecordKinds[] = {
    {Movement::Deposit, "deposit", "Deposit", "Deposit"},
    {Movement::Withdrawal, "withdraw", "Withdrawal", "Withdrawal"},
    {Movement::WithdrawalRefund, "withdraw_return", "Refund", "Withdrawal refund"},
    {Movement::Bonus, "favorable", "Bonus", "Bonus"},
    {Movement::Bet, "game", "Games", "Bet"},
    {Movement::Win, "game", "Games", "Win"},
};

// Each movement that can stand in a ledger needs a row in the table. FundRecords asks for the kind
// before it looks at the period, so a single entry without a row makes the whole request fail,
// even if the entry lies outside the period.
const RecordKind& KindOf(Movement movement) {
  for (const RecordKind& kind : kRecordKinds)
    if (kind.Kind == movement) return kind;
  throw std::logic_error("kRecordKinds lacks movement " + std::to_string(static_cast<int>(movement)));
}

// The period that a request asks for. Its last moment belongs to it, hence the added millisecond.
Period PeriodOf(const JsonValue& query) {
  if (query["startTime"].IsNull() || query["endTime"].IsNull()) throw Refused("Choose a period");
  // The cap comes before the addition, so that an end time as large as the greatest qint64 can't
  // overflow. An end of 1999 gives an Until of 2000.
  return {query["startTime"].ToInt64(), std::min<qint64>(query["endTime"].ToInt64(), Period().Until - 1) + 1};
}

// Money movements for the fund records. A deposit is booked only when it is paid, so unpaid orders are added
// here.
std::vector<LedgerEntry> FundEntries(Account& account) {
  // Works on a copy, since the unpaid orders mustn't get into the ledger itself.
  std::vector<LedgerEntry> entries(account.Ledger.Entries.begin(), account.Ledger.Entries.end());
  for (const Order& order : account.State<Orders>().All) {
    if (order.Kind == Movement::Deposit && order.Status != Order::State::Paid)
      entries.push_back({order.Kind, order.Amount, order.ChannelName, order.Number, order.CreatedAt});
  }
  // The orders were appended behind the ledger's entries and have to be put in their place by
  // time. A stable sort keeps entries of the same moment in the order of booking, which the
  // reversed walk in FundRecords then turns into newest first.
  std::ranges::stable_sort(entries, {}, &LedgerEntry::Time);
  return entries;
}

// A record's status is that of its order, since a withdrawal is booked before it is reviewed.
const char* RecordStatus(Account& account, const LedgerEntry& entry) {
  if (entry.Kind != Movement::Withdrawal && entry.Kind != Movement::Deposit) return "success";
  const auto& orders = account.State<Orders>().All;
  // An entry finds its order by the number in Source, which FundEntries also fills in for unpaid
  // deposits.
  const auto order = std::ranges::find(orders, entry.Source, &Order::Number);
  // An entry without an order counts as done, like one whose order is paid. Of the other states
  // only Waiting is pending, and whatever remains is shown as rejected.
  if (order == orders.end() || order->Status == Order::State::Paid) return "success";
  return order->Status == Order::State::Waiting ? "pending" : "reject";
}

JsonValue FundRecords(Account& account, const JsonValue& query) {
  const Period period = PeriodOf(query);
  const QString type = query["type"].ToText();
  JsonValue types = JsonValue::Object();
  // The filter's choices come from the whole table, whether or not the player has such records.
  // "game" is set twice with the same name and so appears once.
  for (const RecordKind& kind : kRecordKinds) types.Set(kind.Type, kind.TypeName);

  JsonValue titles = JsonValue::Object();
  std::vector<JsonValue> records;
  const std::vector<LedgerEntry> entries = FundEntries(account);
  for (const LedgerEntry& entry : entries | std::views::reverse) {
    const RecordKind& kind = KindOf(entry.Kind);
    if (!period.Holds(entry.Time) || (!type.isEmpty() && type != kind.Type)) continue;
    const QString title =
        entry.Title.isEmpty() ? QString(kind.Title) : kind.Title + QStringLiteral(" · ") + entry.Title;
    // The name is the key by which a record finds its title in the dictionary "second". A bonus
    // entitled "Welcome gift" has the title "Bonus · Welcome gift" and the name
    // "bonus:welcome_gift". The separator must be replaced before the spaces, as it contains two
    // of them and wouldn't be found afterwards.
    const QString name = title.toLower().replace(" · ", ":").replace(' ', '_');
    titles.Set(name, title);
    // The reference holds only until the next emplace_back, which may move the vector's elements.
    JsonValue& record = records.emplace_back(JsonValue::Object({{"time", entry.Time},
                                                                {"name", name},
                                                                {"amount", entry.Amount},
                                                                {"fee", 0},
                                                                {"status", RecordStatus(account, entry)}}));
    if (entry.Kind == Movement::Bonus)
      record.Set("transactionData",
                 JsonValue::Object({{"activity_name", entry.Title}, {"bonus", entry.Amount}}));
  }
  return JsonValue::Object(
      {{"dict", JsonValue::Object({{"first", types}, {"second", titles}})},
       {"records", PageOf(records, query["pageNumber"].ToInt64(), query["pageSize"].ToInt64())}});
}

// The game is null if the catalogue doesn't know the bet's id. The id then serves as the name, and
// the type stays empty. The result compares the payout with the stake, so a bet of 10 that pays 5
// is a "LOSE" with the multiplier 0.5.
JsonValue BetRecord(const Bet& bet, const Game* game, const JsonValue& currency) {
  return JsonValue::Object({{"betId", bet.Id},
                            {"gameName", game ? game->Cover.Title : bet.GameId},
                            {"currency", currency},
                            {"betAmount", bet.Stake},
                            {"payoutAmount", bet.Win},
                            {"payoutMultiplier", (bet.Win / bet.Stake).Truncate(2)},
                            {"apiTypeId", game ? game->Kind : QString()},
                            {"betTime", bet.Time},
                            {"payoutTime", bet.Time},
                            {"lastUpdateTime", bet.Time},
                            {"orderResult", bet.Win > bet.Stake    ? "WIN"
                                            : bet.Win == bet.Stake ? "TIE"
                                                                   : "LOSE"},
                            {"orderStatus", "SETTLED"}});
}

JsonValue BetHistory(const Platform& platform, const Ledger& ledger, const JsonValue& query) {
  const Period period = PeriodOf(query);
  const QString type = query["apiTypeId"].ToText();
  std::vector<JsonValue> records;
  Decimal staked, won;
  for (const Bet& bet : ledger.Bets | std::views::reverse) {
    const Game* game = FindGame(bet.GameId);
    // With a type chosen, bets on unknown games drop out, because their kind can't be compared.
    if (!period.Holds(bet.Time) || (!type.isEmpty() && (!game || game->Kind != type))) continue;
    records.push_back(BetRecord(bet, game, platform.Site["mainCurrency"]));
    // The sums cover all bets that pass the filter, not just those on the page asked for. Stakes
    // of 10 and 20 with wins of 0 and 45 give a total of 30 and a profit of 15, seen from the
    // player's side.
    staked += bet.Stake;
    won += bet.Win;
  }
  JsonValue types = JsonValue::Array();
  for (const GameCategory& category : GameCategories())
    types.Append(JsonValue::Object({{"id", category.Id}, {"name", category.Name}}));
  JsonValue page = PageOf(records, query["pageNumber"].ToInt64(), query["pageSize"].ToInt64());
  page.Set("apiTypes", types);
  page.Set("profitLoss", won - staked);
  page.Set("totalBetAmount", staked);
  return page;
}

}  // namespace

SANDBOX_AREA(LedgerRecordApi) {
  router.Post("/fund-api/playerAccountDetails",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                return Success(FundRecords(account, Json::Read<JsonValue>(request.Body)));
              }));
  router.Post("/game-api/playerGameOrder/list.html",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                return Success(BetHistory(platform, account.Ledger, Json::Read<JsonValue>(request.Body)));
              }));
}
