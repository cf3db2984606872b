#pragma once

// Deposits that wait for payment and withdrawals under review, and what became of them.

#include "platform/Platform.h"
#include "wallet/Channels.h"

struct Order {
  enum class State { Waiting, Paid, Refused };

  Movement Kind = Movement::Deposit;
  QString Number;
  // Opens its payment page.
  QString Token;
  State Status = State::Waiting;
  qint64 CreatedAt = 0;
  Decimal Amount;
  QString ChannelCode;
  QString ChannelName;
  QString Protocol;
  FormValues Form;
  // Paid with the order. Of several that count on one voucher or draw, the first paid has it.
  std::vector<OrderBonus> Bonuses;

  // Of a deposit.
  QString PayAccountId;
  QString VoucherId;
  JsonValue Tracking;

  // Of a withdrawal: what is kept back from the amount, and the audits that this settles.
  Decimal Costs;
  QStringList AuditIds;

  Decimal Bonus() const;
  JsonValue Record() const;
};

struct Orders {
  bool IsWithdrawing() const;

  std::deque<Order> All;
  // Of paid deposits, pushed again with each further one until the client deletes them.
  JsonValue TrackingRecords = JsonValue::Array();
};

// A withdrawal leaves the balance at once.
Order& PlaceOrder(Platform& platform, Account& account, Order order);
// Both refuse an order that no longer waits.
void PayOrder(Platform& platform, Account& account, Order& order);
void RefuseOrder(Platform& platform, Account& account, Order& order);

// The latest deposits or withdrawals of all players, with masked names.
JsonValue RecentPlayers(const Platform& platform, Movement kind);

// The "amount" of a request; refuses what is no sum of money.
Decimal OrderAmount(const HttpRequest& request);
// "₹ 1,250", as the client writes it
QString MoneyText(const Platform& platform, const Decimal& amount);
// "1,250.00"
QString GroupedAmount(const Decimal& amount);
