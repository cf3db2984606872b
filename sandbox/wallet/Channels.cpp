/*
 * Defines the ways to pay in and out, with their amounts, bonuses and forms, and the rules that go
 * with them. The lists are built on first use and then stay as they are, so the Find functions can
 * hand out pointers into them. For a form, FormRecords describes the fields to the client,
 * ReadForm turns what comes back into trimmed text and FaultOf checks that text against the same
 * fields. A bonus is settled in two steps: On() picks the rule in force, then PaidOn() works out
 * the sum.
 */
#include "wallet/Channels.h"

#include <QRegularExpression>

#include "activity/Activity.h"

namespace {

PayField HolderField() {
  return {"name", "Account holder", R"(^.{2,60}$)"};
}
PayField PhoneField() {
  return {"phone", "Mobile number", R"(^\d{10}$)", "the 10 digits of your mobile number"};
}
// The rule has to match the ids in Banks(): a sixth bank would be refused until the range is
// widened.
PayField BankField() {
  return {"bankId", "Bank", R"(^[1-5]$)", "your bank"};
}

}  // namespace

// A bonus that isn't a rebate holds at all times. A rebate holds only while an activity of its
// type is running; otherwise the caller gets an empty rule. That rule is static because the result
// is a reference, which has to outlive the call.
const ChannelBonus& ChannelBonus::On(Platform& platform) const {
  static const ChannelBonus none;
  const auto paysIt = [this](const Activity* activity) { return activity->Type == ActivityType; };
  return !IsRebate() || std::ranges::any_of(Activities::Running(platform), paysIt) ? *this : none;
}

// An amount below From earns zero, and one equal to From already earns the bonus. The sum is cut
// to two places, not rounded, and then held to the ceiling: 5 percent of 333.33 is 16.6665 and
// pays 16.66. The title and the type are filled in even when the sum is zero, so callers have to
// look at the amount.
OrderBonus ChannelBonus::PaidOn(const Decimal& amount) const {
  return {Title, ActivityType,
          amount < From ? Decimal() : std::min((amount * Percent / 100).Truncate(2), Ceiling)};
}

// FindDepositAccount searches by the account's id alone, so these ids have to be unique across all
// channels, not just within one. The codes are also the names by which ChannelArt finds a
// channel's sign.
const std::vector<DepositChannel>& DepositChannels() {
  static const std::vector<DepositChannel> channels{
      {"swiftpay",
       "SwiftPay",
       {100, 300, 500, 1000, 2000, 5000, 10000, 20000, 50000},
       {5, 500, 1000, "Deposit bonus", "recharge_bonus"},
       {{"swiftpay-page", "Express", PayWay::Page, 100, 50000},
        {"swiftpay-qr", "Scan & pay", PayWay::QrCode, 100, 20000}}},
      {"card",
       "Debit card",
       {500, 1000, 2500, 5000, 10000, 25000},
       {},
       {{"card-page",
         "Secure checkout",
         PayWay::Page,
         200,
         100000,
         {HolderField(),
          BankField(),
          PhoneField(),
          {"email", "E-mail for the receipt", R"(^[^@\s]+@[^@\s]+\.[^@\s]+$)",
           "an address like name@example.com", false}}}}},
      {"bank",
       "Bank transfer",
       {1000, 5000, 10000, 25000, 50000, 100000},
       {2, 1000, 2000, "Deposit rebate", "per_recharge_rebate"},
       {{"bank-transfer",
         "Lotus Demo Bank",
         PayWay::BankTransfer,
         1000,
         500000,
         {HolderField(),
          {"reference", "Transfer reference", R"(^\d{12}$)", "the 12 digits from your bank's receipt"}},
         {},
         {"Aurum Demo Payments Ltd", "0000 1234 5678 9000", "Lotus Demo Bank",
          "1. Transfer the exact amount to the account above.\n2. Enter the reference from your receipt.\n3. "
          "Submit. This is a demonstration: send no money."}}}},
      {"pocket",
       "Pocket",
       {200, 500, 1000, 2000},
       {},
       {{"pocket-transfer",
         "Pocket transfer",
         PayWay::WalletTransfer,
         200,
         2000,
         {PhoneField()},
         {},
         {"Aurum Demo", "aurum-demo@pocket", "Pocket",
          "Scan the code with your Pocket app, then submit. This is a demonstration: send no money."}}},
       false},
      {"usdt",
       "USDT",
       {1000, 5000, 10000, 50000},
       {3, 1000, 5000, "Deposit rebate", "per_recharge_rebate"},
       {{"usdt-chain", "USDT", PayWay::Crypto, 1000, {}, {}, {"TRC20", "ERC20", "BEP20"}}}},
      {"vcpay",
       "Wunzo",
       {100, 500, 1000, 5000},
       {},
       {{"wunzo-wallet", "Wunzo wallet", PayWay::OutsideWallet}}},
  };
  return channels;
}

// A channel can be found by its number or by its code, so no number may equal another channel's
// code.
const std::vector<WithdrawChannel>& WithdrawChannels() {
  static const std::vector<WithdrawChannel> channels{
      {"1",
       "bankcard",
       "Bank account",
       PayWay::BankTransfer,
       {},
       {HolderField(),
        BankField(),
        {"account", "Account number", R"(^\d{9,18}$)", "an account number of 9 to 18 digits"},
        {"branchCode", "Branch code", R"(^[A-Z]{4}0[A-Z0-9]{6}$)", "a branch code like DEMO0001234"}}},
      {"2",
       "swiftpay",
       "SwiftPay",
       PayWay::Page,
       {1, 500, 200, "Withdrawal rebate", "per_withdraw_rebate"},
       {HolderField(),
        {"account", "SwiftPay ID", R"(^[\w.-]{2,}@[a-z]{2,}$)", "an ID like name@demo"},
        PhoneField()}},
      {"3",
       "usdt",
       "USDT",
       PayWay::Crypto,
       {2, 1000, 500, "Withdrawal rebate", "per_withdraw_rebate"},
       {{"address", "Wallet address", R"(^[A-Za-z0-9]{26,64}$)",
         "an address of 26 to 64 letters and digits"}},
       {"TRC20", "ERC20"}},
      {"4", "vcpay", "Wunzo", PayWay::OutsideWallet},
  };
  return channels;
}

// The ids have to be whole numbers written as text, because the colour of a bank's icon is
// calculated from them.
const std::vector<Bank>& Banks() {
  static const std::vector<Bank> banks{{"1", "Lotus Demo Bank"},
                                       {"2", "Monsoon Demo Bank"},
                                       {"3", "Peacock Demo Bank"},
                                       {"4", "Banyan Demo Savings"},
                                       {"5", "Saffron Demo Co-operative"}};
  return banks;
}

const DepositChannel* FindDepositChannel(const QString& code) {
  for (const DepositChannel& channel : DepositChannels())
    if (channel.Code == code) return &channel;
  return nullptr;
}

// Gives the account together with the channel it belongs to. For an unknown id both pointers are
// null, so checking one of them is enough.
std::pair<const DepositChannel*, const DepositAccount*> FindDepositAccount(const QString& id) {
  for (const DepositChannel& channel : DepositChannels())
    for (const DepositAccount& account : channel.Accounts)
      if (account.Id == id) return {&channel, &account};
  return {};
}

// The numeric id is compared with the name as it came, the code with the translated one. "1",
// "bank" and "bankcard" therefore all find the same channel.
const WithdrawChannel* FindWithdrawChannel(const QString& name) {
  // Clients call the channel "bankcard" just "bank".
  const QString code = name == "bank" ? QStringLiteral("bankcard") : name;
  for (const WithdrawChannel& channel : WithdrawChannels())
    if (channel.Code == code || channel.Id == name) return &channel;
  return nullptr;
}

// Page, QrCode and OutsideWallet have no type of their own and share "ONLINE". A new PayWay would
// also end up there unless it gets a line here.
QString PayTypeOf(PayWay way) {
  if (way == PayWay::BankTransfer) return "BANK_TRANSFER";
  if (way == PayWay::WalletTransfer) return "THIRD_PARTY_TRANSFER";
  return way == PayWay::Crypto ? "CRYPTO_TRANSFER" : "ONLINE";
}

// Trimming here means that a value of nothing but spaces becomes empty, which FaultOf then treats
// as missing.
FormValues ReadForm(const JsonValue& accountParams) {
  FormValues values;
  for (const auto& [key, value] : accountParams.Members()) values[key] = value.ToText().trimmed();
  return values;
}

// Returns a message about the first field at fault, in the order of the form, or an empty string
// if there is none. Values whose key isn't in the form are not looked at.
QString FaultOf(const std::vector<PayField>& form, const FormValues& values) {
  for (const PayField& field : form) {
    const auto value = values.find(field.Key);
    // An optional field that was left empty passes without its rule being tried, since a rule such
    // as the one for e-mail would refuse an empty text.
    if (value == values.end() || value->second.isEmpty()) {
      if (field.IsRequired) return field.Label + " is missing";
    } else if (!QRegularExpression(field.Rule).match(value->second).hasMatch()) {
      // A tip has to read on from "Please enter", as in "Please enter the 10 digits of your mobile
      // number". Without one the label is used: "Account holder is not valid".
      return field.Tip.isEmpty() ? field.Label + " is not valid" : "Please enter " + field.Tip;
    }
  }
  return {};
}

// Describes each field and fills in the value on file, or an empty text if there is none. The
// field that holds the account itself, with the key "account" or "address", is marked by two
// flags, so a new form has to use one of these keys to get them.
JsonValue FormRecords(const std::vector<PayField>& form, const FormValues& onFile) {
  JsonValue records = JsonValue::Array();
  for (const PayField& field : form) {
    const auto value = onFile.find(field.Key);
    records.Append(JsonValue::Object({{"fieldKey", field.Key},
                                      {"formInputName", field.Key},
                                      {"fieldName", field.Label},
                                      {"fieldTips", field.Tip},
                                      {"require", field.IsRequired},
                                      {"tipsRule", field.Rule},
                                      {"currentValue", value == onFile.end() ? QString() : value->second},
                                      {"orderNum", records.Items().size() + 1},
                                      {"accountKey", field.Key == "account" || field.Key == "address"},
                                      {"isUnique", field.Key == "account" || field.Key == "address"}}));
  }
  return records;
}

// The id is the code in lower case: "TRC20" gets the id "trc20" and keeps its capitals as name and
// code.
JsonValue TypeRecords(const QStringList& codes) {
  JsonValue records = JsonValue::Array();
  for (const QString& code : codes)
    records.Append(
        JsonValue::Object({{"id", code.toLower()}, {"name", code}, {"code", code}, {"status", true}}));
  return records;
}

JsonValue AmountList(const std::vector<Decimal>& amounts) {
  return JsonValue::Array({amounts.begin(), amounts.end()});
}
