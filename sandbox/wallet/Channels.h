#pragma once

// The site's channels for deposits and withdrawals, with their forms. Providers, banks and payees are
// invented.

#include <optional>

#include "core/json/Json.h"

// What a player has entered into a form, by the keys of its fields.
using FormValues = std::map<QString, QString>;

struct PayField {
  QString Key;
  QString Label;
  QString Rule;
  QString Tip;
  bool IsRequired = true;
};

enum class PayWay { Page, QrCode, BankTransfer, WalletTransfer, Crypto, OutsideWallet };

struct Payee {
  QString Name;
  QString Number;
  QString Bank;
  QString Guide;
};

struct DepositAccount {
  QString Id;
  QString Name;
  PayWay Way;
  std::optional<Decimal> Least;
  std::optional<Decimal> Most;
  std::vector<PayField> Form;
  QStringList Protocols;
  ::Payee Payee = {};

  bool IsTransfer() const { return Way == PayWay::BankTransfer || Way == PayWay::WalletTransfer; }
};

struct OrderBonus {
  QString Title;
  QString ActivityType;
  Decimal Amount;
  // Set for a bonus that only one order can have, such as a voucher's: whether an order has had it.
  std::shared_ptr<bool> IsSpent;
};

class Platform;

// The bonus of a channel: a share of each amount from a least one on, up to a ceiling.
struct ChannelBonus {
  Decimal Percent = 0;
  Decimal From = 0;
  Decimal Ceiling = 0;
  QString Title;
  QString ActivityType;

  // Whether the bonus is a rebate for using this channel, and no part of the deposit promotion.
  bool IsRebate() const { return ActivityType.endsWith("_rebate"); }
  // This bonus, or an empty one while the site doesn't run the rebate.
  const ChannelBonus& On(Platform& platform) const;
  OrderBonus PaidOn(const Decimal& amount) const;
};

struct DepositChannel {
  QString Code;
  QString Name;
  std::vector<Decimal> QuickAmounts;
  ChannelBonus Bonus;
  std::vector<DepositAccount> Accounts;
  bool TakesAnyAmount = true;
};

struct WithdrawChannel {
  QString Id;
  QString Code;
  QString Name;
  PayWay Way;
  ChannelBonus Bonus = {};
  std::vector<PayField> Form;
  QStringList Types;
};

struct Bank {
  QString Id;
  QString Name;
};

const std::vector<DepositChannel>& DepositChannels();
const std::vector<WithdrawChannel>& WithdrawChannels();
const std::vector<Bank>& Banks();

// Null when there is none.
const DepositChannel* FindDepositChannel(const QString& code);
std::pair<const DepositChannel*, const DepositAccount*> FindDepositAccount(const QString& id);
// Finds a channel by its code or its id. Null when there is none.
const WithdrawChannel* FindWithdrawChannel(const QString& name);

QString PayTypeOf(PayWay way);
FormValues ReadForm(const JsonValue& accountParams);
// Tells the player what is wrong with the form; empty when all is well.
QString FaultOf(const std::vector<PayField>& form, const FormValues& values);

JsonValue FormRecords(const std::vector<PayField>& form, const FormValues& onFile = {});
JsonValue TypeRecords(const QStringList& codes);
JsonValue AmountList(const std::vector<Decimal>& amounts);
