/*
 * Carries an order from its placing to its end and moves the money that belongs to it. PlaceOrder
 * completes the order, books a withdrawal out of the balance and stores it with the account. Later
 * PayOrder or RefuseOrder ends it, and both start with EndOrder, which lets only a waiting order
 * through. Paying settles the deposit or withdrawal, credits the bonuses and then tells the
 * player; refusing returns a withdrawal's amount. The remaining functions read ledgers and orders,
 * or check and format amounts.
 */
#include "wallet/Orders.h"

#include <QLocale>

#include "news/Inbox.h"
#include "wallet/OutsideWallet.h"

namespace {

constexpr int kOrderBonusMultiple = 3;

// Must run before any booking: it is what keeps an order from being paid twice or refused after
// payment.
void EndOrder(Order& order, Order::State outcome) {
  if (order.Status != Order::State::Waiting) throw Refused("This order is closed");
  order.Status = outcome;
}

// Sends the player a message about how his order ended. The pushes don't tell which order they are about.
void TellEnd(Platform& platform, Account& account, const Order& order) {
  const bool isPaid = order.Status == Order::State::Paid;
  const bool isDeposit = order.Kind == Movement::Deposit;
  const auto [title, content] =
      isDeposit ? isPaid ? std::pair("Your deposit has arrived", "%1 is in your balance now.")
                         : std::pair("Your deposit wasn't paid", "The order of %1 is closed.")
      : isPaid ? std::pair("Your withdrawal has been paid", "%1 has been sent to your account.")
                : std::pair("Your withdrawal was refused", "%1 is back in your balance.");
  // Tells what really moved. A paid withdrawal of 1000 with costs of 20 reads 980, a refused one
  // 1000, and a paid deposit of 500 with a bonus of 50 reads 550.
  Decimal amount = order.Amount - (isPaid ? order.Costs : 0);
  if (isPaid && isDeposit) amount += order.Bonus();
  const QString money = MoneyText(platform, amount) + " (" + order.Number + ')';
  SendMessage(platform, account,
              {.Category = "ACCOUNT_INFO",
               .Title = title,
               .Content = QString::fromUtf8(content).arg(money),
               .PopsUp = true});
}

void SettleDeposit(Platform& platform, Account& account, const Order& order) {
  // Has to be read before the credit below, which is itself a deposit and would make the answer
  // false.
  const bool isFirst = account.Ledger.Of(Movement::Deposit).empty();
  platform.Credit(account, {Movement::Deposit, order.ChannelName, order.Number, order.Amount, 1});
  platform.Push(account, "recharge_add", order.Amount);
  // An order without a tracking object is finished here and adds no record.
  if (!order.Tracking.IsObject()) return;
  JsonValue& pending = account.State<Orders>().TrackingRecords;
  pending.Append(JsonValue::Object({{"first", isFirst},
                                    {"transactionNo", order.Number},
                                    {"data", QString::fromUtf8(Json::Write(order.Tracking))}}));
  platform.Push(account, "DEPOSIT_SUCCESS_BURIAL_POINT", pending);
}

// Marks a one-time bonus as used and removes it from the account's other orders. The flags are
// compared as pointers, so only bonuses from the same source match. The paid order itself is
// skipped because PayOrder is still looping over its bonuses, and erasing there would break that
// loop.
void Spend(Orders& orders, const Order& order, const OrderBonus& bonus) {
  *bonus.IsSpent = true;
  for (Order& other : orders.All)
    if (&other != &order)
      std::erase_if(other.Bonuses, [&](const OrderBonus& each) { return each.IsSpent == bonus.IsSpent; });
}

void SettleWithdrawal(Platform& platform, Account& account, const Order& order) {
  // Closes only the audits listed in the order; any that were added while it waited stay open.
  for (Audit& audit : account.Ledger.Audits)
    if (audit.IsOpen() && order.AuditIds.contains(audit.Id)) audit.CompletedAt = PlatformTime::Now();
  // This channel pays into the outside wallet, from which deposits can draw again, so the wallet
  // receives the amount less the costs.
  if (order.ChannelCode == "vcpay") account.State<OutsideWallet>().Balance += order.Amount - order.Costs;
  platform.Push(account, "UPDATE_AMOUNT");
}

}  // namespace

Decimal Order::Bonus() const {
  Decimal sum;
  for (const OrderBonus& each : Bonuses) sum += each.Amount;
  return sum;
}

JsonValue Order::Record() const {
  // The texts are picked by the number of the state, so they must keep the order of Order::State.
  static const char* const kStates[] = {"waiting", "paid", "refused"};
  JsonValue form = JsonValue::Object();
  for (const auto& [key, value] : Form) form.Set(key, value);
  return JsonValue::Object({{"orderNo", Number},
                            {"kind", Kind == Movement::Deposit ? "deposit" : "withdrawal"},
                            {"status", kStates[static_cast<int>(Status)]},
                            {"createTime", CreatedAt},
                            {"amount", Amount},
                            {"bonus", Bonus()},
                            {"costs", Costs},
                            {"channelCode", ChannelCode},
                            {"payAccountId", PayAccountId},
                            {"accountType", Protocol},
                            {"cashVoucherId", VoucherId},
                            {"accountParams", form}});
}

bool Orders::IsWithdrawing() const {
  return std::ranges::any_of(All, [](const Order& order) {
    return order.Kind == Movement::Withdrawal && order.Status == Order::State::Waiting;
  });
}

Order& PlaceOrder(Platform& platform, Account& account, Order order) {
  order.Number = platform.NewId(order.Kind == Movement::Deposit ? "R" : "W");
  order.Token = RandomKey(24);
  order.CreatedAt = PlatformTime::Now();
  // Clears out bonuses that come to nothing, such as the channel's when the amount earns none.
  std::erase_if(order.Bonuses, [](const OrderBonus& bonus) { return bonus.Amount <= 0; });
  // Booked as a negative amount while the order still waits, so the same money can't be spent
  // meanwhile. RefuseOrder books it back.
  if (order.Kind == Movement::Withdrawal)
    platform.Book(account, {Movement::Withdrawal, -order.Amount, order.ChannelName, order.Number});
  // Adding to the end of a deque leaves references to its other elements valid, so an Order& held
  // elsewhere survives new orders.
  return account.State<Orders>().All.emplace_back(std::move(order));
}

void PayOrder(Platform& platform, Account& account, Order& order) {
  EndOrder(order, Order::State::Paid);
  (order.Kind == Movement::Deposit ? SettleDeposit : SettleWithdrawal)(platform, account, order);
  for (const OrderBonus& bonus : order.Bonuses) {
    platform.Credit(account,
                    {Movement::Bonus, bonus.Title, bonus.ActivityType, bonus.Amount, kOrderBonusMultiple});
    // Only bonuses with a flag are limited to one order; an ordinary channel bonus has none and is
    // paid with each order.
    if (bonus.IsSpent) Spend(account.State<Orders>(), order, bonus);
  }
  TellEnd(platform, account, order);
}

void RefuseOrder(Platform& platform, Account& account, Order& order) {
  EndOrder(order, Order::State::Refused);
  // A refused deposit needs no booking, since nothing was credited while it waited. A withdrawal
  // gets its full amount back, costs included.
  if (order.Kind == Movement::Withdrawal)
    platform.Book(account, {Movement::WithdrawalRefund, order.Amount, order.ChannelName, order.Number});
  TellEnd(platform, account, order);
}

JsonValue RecentPlayers(const Platform& platform, Movement kind) {
  // Sorted by time with the newest first; a multimap, because entries of several players may share
  // the same time. Only the first 20 are returned.
  std::multimap<qint64, JsonValue, std::greater<>> byTime;
  for (const Account* account : platform.Accounts.All())
    for (const LedgerEntry& entry : account->Ledger.Of(kind))
      byTime.emplace(entry.Time, JsonValue::Object({{"username", "demo***" + account->Id.right(2)},
                                                    {"amount", entry.Amount.Abs()}}));
  JsonValue players = JsonValue::Array();
  for (const auto& [time, player] : byTime)
    if (players.Items().size() < 20) players.Append(player);
  return players;
}

Decimal OrderAmount(const HttpRequest& request) {
  const Decimal amount = request.Needed("amount").ToDecimal();
  if (amount <= 0 || amount > 1'000'000'000) throw Refused("Enter a valid amount");
  // Cutting to two decimals must change nothing: 10.505 becomes 10.50 and is refused.
  if (amount != amount.Truncate(2)) throw Refused("An amount has at most two decimals");
  return amount.Trimmed();
}

QString MoneyText(const Platform& platform, const Decimal& amount) {
  // Only whole amounts lose their decimals: 1,250.00 becomes 1,250, while 1,250.50 stays as it is.
  return platform.Site["currencySign"].ToText() + ' ' + GroupedAmount(amount).remove(".00");
}

QString GroupedAmount(const Decimal& amount) {
  // Works in whole cents: 1250.5 gives 125050, which splits into "1,250" and ".50". The padding to
  // two digits turns 5 cents into ".05".
  const qint64 cents = (amount * 100).ToInt64();
  return QLocale(QLocale::English).toString(cents / 100) +
         QStringLiteral(".%1").arg(cents % 100, 2, 10, QLatin1Char('0'));
}
