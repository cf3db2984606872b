#pragma once

// The orders of players: deposits, which wait for payment, and withdrawals, which wait for a review.

#include "platform/Platform.h"
#include "wallet/Channels.h"

struct Order {
  enum class State { Waiting, Paid, Refused };

  Movement Kind = Movement::Deposit;
  QString Number;
  // The token in the link to the order's payment page.
  QString Token;
  State Status = State::Waiting;
  qint64 CreatedAt = 0;
  Decimal Amount;
  QString ChannelCode;
  QString ChannelName;
  QString Protocol;
  FormValues Form;
  // Bonuses that are paid with the order. Where several orders name the same voucher or draw, the first one
  // that is paid gets it.
  std::vector<OrderBonus> Bonuses;

  // These three are set for deposits only.
  QString PayAccountId;
  QString VoucherId;
  JsonValue Tracking;

  // Set for withdrawals only: what is kept back from the amount, and the audits that are settled by it.
  Decimal Costs;
  QStringList AuditIds;

  Decimal Bonus() const;
  JsonValue Record() const;
};

struct Orders {
  bool IsWithdrawing() const;

  std::deque<Order> All;
  // Tracking records of paid deposits. All are pushed again with each further deposit until the client
  // deletes them.
  JsonValue TrackingRecords = JsonValue::Array();
};

// Places an order. A withdrawal's amount leaves the balance at once.
Order& PlaceOrder(Platform& platform, Account& account, Order order);
// These two end an order. They refuse one that has ended already.
void PayOrder(Platform& platform, Account& account, Order& order);
void RefuseOrder(Platform& platform, Account& account, Order& order);

// The latest deposits or withdrawals of all players, with masked names.
JsonValue RecentPlayers(const Platform& platform, Movement kind);

// The "amount" of a request. Refuses the request when that is no sum of money.
Decimal OrderAmount(const HttpRequest& request);
// An amount with the site's currency sign, as the client writes it: "₹ 1,250".
QString MoneyText(const Platform& platform, const Decimal& amount);
// An amount with two decimal places and grouped digits: "1,250.00".
QString GroupedAmount(const Decimal& amount);
