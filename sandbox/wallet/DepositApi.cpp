// Answers the deposit page's requests, and takes the orders.

#include <set>

#include "activity/offers/Relief.h"
#include "platform/Area.h"
#include "platform/Untidy.h"
#include "wallet/Orders.h"
#include "wallet/OutsideWallet.h"
#include "wallet/Vouchers.h"

namespace {

// The name may carry a kind after a dot, as in "abc.logo". PayPicture in the order area splits the
// file name at its dots again, so a channel code or account id must not contain a dot of its own.
QString PayPicturePath(const QString& name) {
  return "/demo/pay/" + name + ".png";
}

// Turns an unknown code into a refusal, so the callers get a reference and needn't test for null.
const DepositChannel& NamedDepositChannel(const HttpRequest& request, const QString& field) {
  const DepositChannel* channel = FindDepositChannel(request.Needed(field).ToText());
  if (!channel) throw Refused("This channel is closed");
  return *channel;
}

// Tells whether the amount lies within the account's limits, both ends included. With a least of
// 100 and a told ceiling of 5000, 100 and 5000 pass, while 99.99 and 5000.01 don't.
bool Takes(Platform& platform, const DepositAccount& account, const Decimal& amount) {
  // A missing ceiling travels as 0, which the comparison below reads as no ceiling. The value that
  // counts is the one that comes back from Untidy::Told, not the one stored in the account.
  const JsonValue limit = JsonValue::Object({{"singleMax", account.Most.value_or(0)}});
  const Decimal most = Untidy::Told(platform, "/fund-api/deposit/", limit)["singleMax"].ToDecimal();
  // Without a least, the amount is compared with itself and passes.
  return amount >= account.Least.value_or(amount) && (most == 0 || amount <= most);
}

// The channel's accounts; if the request names an "amount", only those that take it.
JsonValue PayAccountRecords(Platform& platform, const DepositChannel& channel, const HttpRequest& request) {
  // A null amount switches the filter off, so the same function serves requests made before the
  // player has chosen an amount.
  const JsonValue amount = request.Field("amount");
  JsonValue records = JsonValue::Array();
  for (const DepositAccount& account : channel.Accounts) {
    if (!amount.IsNull() && !Takes(platform, account, amount.ToDecimal())) continue;
    JsonValue record = JsonValue::Object({{"id", account.Id},
                                          {"name", account.Name},
                                          {"channelCode", channel.Code},
                                          {"payType", PayTypeOf(account.Way)},
                                          {"iconImagePath", PayPicturePath(channel.Code)},
                                          {"fullImagePath", PayPicturePath(channel.Code + ".logo")},
                                          {"supportTypes", TypeRecords(account.Protocols)}});
    // A limit that isn't set is left out of the record instead of being sent as 0.
    if (account.Least) record.Set("singleMin", *account.Least);
    if (account.Most) record.Set("singleMax", *account.Most);
    // Only transfers need the payee's details and the form: here the player sends the money
    // himself and then reports what he did.
    if (account.IsTransfer()) {
      record.Set("transferRealName", account.Payee.Name);
      record.Set("transferAccount", account.Payee.Number);
      record.Set("transferDescription", account.Payee.Bank);
      record.Set("transferTips", account.Payee.Guide);
      record.Set("transferFields", FormRecords(account.Form));
    }
    // The picture is named by the account's id, not by the channel's code, because PayPicture
    // looks up the payee of a "qr" picture with FindDepositAccount.
    if (account.Way == PayWay::WalletTransfer)
      record.Set("transferQrUrl", PayPicturePath(account.Id + ".qr"));
    records.Append(record);
  }
  return records;
}

// Builds the quick amounts with the number of players who have deposited each. It walks the
// ledgers of all accounts on every call.
JsonValue AmountButtons(const Platform& platform, const DepositChannel& channel) {
  std::map<Decimal, int> depositors;
  for (const Account* account : platform.Accounts.All()) {
    // The set makes a player count once per amount: one who deposited 500 twice and 100 once adds
    // one to 500 and one to 100.
    std::set<Decimal> amounts;
    for (const LedgerEntry& entry : account->Ledger.Of(Movement::Deposit)) amounts.insert(entry.Amount);
    for (const Decimal& amount : amounts) ++depositors[amount];
  }
  JsonValue buttons = JsonValue::Array();
  // Reading depositors[amount] creates a zero for an amount that nobody has deposited, and the
  // button then gets an empty text instead of "0".
  for (const Decimal& amount : channel.QuickAmounts)
    buttons.Append(JsonValue::Object(
        {{"amount", amount},
         {"depositPlayers", depositors[amount] ? QString::number(depositors[amount]) : ""}}));
  return buttons;
}

// Accounts.front() needs a channel with at least one account, and the way of that first account
// stands for the whole channel. "first" is true for a visitor as well as for a player whose ledger
// holds no deposit.
JsonValue DepositChannelDetail(Platform& platform, const DepositChannel& channel,
                               const HttpRequest& request) {
  const Account* player = platform.Player(request);
  return JsonValue::Object({{"code", channel.Code},
                            {"name", channel.Name},
                            {"payType", PayTypeOf(channel.Accounts.front().Way)},
                            {"manualInput", channel.TakesAnyAmount},
                            {"first", !player || player->Ledger.Of(Movement::Deposit).empty()},
                            {"rate", 1},
                            {"quickMoneyListAndDepositPlayers", AmountButtons(platform, channel)},
                            {"payAccounts", PayAccountRecords(platform, channel, request)}});
}

// Reads the order's voucher id and amount, so ReadDeposit must have filled in both before the
// call. The voucher isn't marked as used here; that happens when the order is paid.
OrderBonus VoucherBonus(Platform& platform, Account& account, const Order& order) {
  const Voucher* voucher = account.State<Vouchers>().Find(order.VoucherId);
  // An unknown voucher, one in another state and a stopped activity all get the same answer.
  if (!voucher || voucher->Status() != "NOT_USE" || !Activities::IsRunning(platform, "cash-vouchers"))
    throw Refused("This voucher can't be used any more");
  if (order.Amount < Vouchers::kLeastDeposit) throw Refused("This voucher doesn't apply to this deposit");
  // The bonus shares the voucher's own IsUsed flag. Two waiting orders may therefore hold the same
  // voucher: paying the first sets the flag, and Spend takes the bonus away from the other.
  return {"Cash voucher", "cash_voucher", voucher->BonusOn(order.Amount), voucher->IsUsed};
}

// Reads an order from the request and refuses whatever a payment provider would. It changes nothing yet.
Order ReadDeposit(Platform& platform, Account& account, const HttpRequest& request) {
  // One lookup yields both pointers. The account is tested before the channel is read, since an
  // unknown id gives no account.
  const auto [channel, payAccount] = FindDepositAccount(request.Needed("payAccountId").ToText());
  if (!payAccount) throw Refused("This channel is closed");
  Order order;
  order.Amount = OrderAmount(request);
  order.ChannelCode = channel->Code;
  order.ChannelName = channel->Name;
  order.PayAccountId = payAccount->Id;
  order.Protocol = request.Field("accountType").ToText();
  order.Form = ReadForm(request.Field("accountParams"));
  order.VoucherId = request.Field("cashVoucherId").ToText();
  order.Tracking = request.Field("burialPointData");

  // The least is tested on its own first so that each limit gets its own message; Takes only tells
  // that one of them failed.
  if (order.Amount < payAccount->Least.value_or(0))
    throw Refused("The smallest deposit is " + MoneyText(platform, *payAccount->Least));
  if (!Takes(platform, *payAccount, order.Amount))
    throw Refused("The largest deposit is " + MoneyText(platform, *payAccount->Most));
  // A channel without free input takes nothing but its buttons' amounts: with 100 and 500 on
  // offer, 250 is refused although it may lie within the limits.
  if (!channel->TakesAnyAmount && std::ranges::count(channel->QuickAmounts, order.Amount) == 0)
    throw Refused("Choose one of the offered amounts");
  // An account without protocols needs no network, and whatever the request names is then kept
  // unchecked in the order.
  if (!payAccount->Protocols.isEmpty() && !payAccount->Protocols.contains(order.Protocol))
    throw Refused("Choose a network");
  if (const QString fault = FaultOf(payAccount->Form, order.Form); !fault.isEmpty()) throw Refused(fault);
  // The balance is only compared here. PlaceDeposit takes the money off without another test, so
  // it relies on this check having run in the same request.
  const OutsideWallet& wallet = account.State<OutsideWallet>();
  if (payAccount->Way == PayWay::OutsideWallet && (!wallet.IsBound || wallet.Balance < order.Amount))
    throw Refused("Your Wunzo wallet doesn't hold that much");

  // The channel's bonus goes in first even when it is zero, because the relief payment replaces
  // the front element. PlaceOrder drops the empty ones later.
  order.Bonuses.push_back(channel->Bonus.On(platform).PaidOn(order.Amount));
  if (!order.VoucherId.isEmpty()) order.Bonuses.push_back(VoucherBonus(platform, account, order));
  return order;
}

// Stores the order and answers with what the client needs for its way of paying. The order must
// come from ReadDeposit: the account is looked up again by its id and used without a test for
// null.
HttpReply PlaceDeposit(Platform& platform, Account& account, Order wanted) {
  const DepositAccount& payAccount = *FindDepositAccount(wanted.PayAccountId).second;
  // The reference points into the account's list of orders, so the changes PayOrder makes below
  // reach the stored order.
  Order& order = PlaceOrder(platform, account, std::move(wanted));
  const QString page = platform.Url() + "/pay?token=" + order.Token;
  JsonValue result = JsonValue::Object({{"orderId", order.Number},
                                        {"orderMoney", order.Amount},
                                        {"success", true},
                                        {"payChannelName", order.ChannelName},
                                        {"httpMethod", "GET"}});
  // Pages and crypto open the payment page as a link, while a QR code gets the same address as
  // text to draw. Transfers get neither, as their payee is already in the account's record.
  if (payAccount.Way == PayWay::Page || payAccount.Way == PayWay::Crypto) result.Set("payLink", page);
  if (payAccount.Way == PayWay::QrCode) result.Set("qrcodeText", page);
  // An outside wallet needs no payment page: its balance is reduced and the order is paid at once,
  // so it never stays waiting after this reply.
  if (payAccount.Way == PayWay::OutsideWallet) {
    account.State<OutsideWallet>().Balance -= order.Amount;
    PayOrder(platform, account, order);
  }
  return Success(JsonValue::Object({{"orderNo", order.Number},
                                    {"token", order.Token},
                                    {"payType", PayTypeOf(payAccount.Way)},
                                    {"payResult", result}}));
}

}  // namespace

// A visitor may look at the channels, too, so none of these paths asks for a session.
SANDBOX_AREA(DepositChannelApi) {
  // The account records are built only to see whether any are left. A channel drops out of the
  // list when none of its accounts takes the requested amount.
  router.Get("/fund-api/deposit/rechargeChannels", [&](const HttpRequest& request) {
    JsonValue records = JsonValue::Array();
    for (const DepositChannel& channel : DepositChannels())
      if (!PayAccountRecords(platform, channel, request).Items().empty())
        records.Append(JsonValue::Object({{"code", channel.Code},
                                          {"name", channel.Name},
                                          {"imagePath", PayPicturePath(channel.Code)},
                                          {"quickAmounts", AmountList(channel.QuickAmounts)}}));
    return Success(records);
  });
  router.Get("/fund-api/deposit/rechargeByChannel", [&](const HttpRequest& request) {
    return Success(DepositChannelDetail(platform, NamedDepositChannel(request, "code"), request));
  });
  // Only the form of the channel's first account is told; forms of further accounts come with
  // their own records.
  router.Get("/fund-api/deposit/getFields", [](const HttpRequest& request) {
    return Success(FormRecords(NamedDepositChannel(request, "channelCode").Accounts.front().Form));
  });
  router.Get("/fund-api/bank/list", [](const HttpRequest&) {
    JsonValue records = JsonValue::Array();
    // The "bank-" prefix keeps a bank's picture apart from that of a channel or account with the
    // same id.
    for (const Bank& bank : Banks())
      records.Append(JsonValue::Object({{"id", bank.Id},
                                        {"name", bank.Name},
                                        {"iconImagePath", PayPicturePath("bank-" + bank.Id)},
                                        {"fullImagePath", PayPicturePath("bank-" + bank.Id + ".logo")}}));
    return Success(records);
  });
  router.Get("/fund-api/deposit/winPlayer.html",
             [&](const HttpRequest&) { return Success(RecentPlayers(platform, Movement::Deposit)); });

  // This path names no channel, so the first one in the list answers.
  router.Get("/fund-api/deposit/pix.html", [&](const HttpRequest& request) {
    return Success(DepositChannelDetail(platform, DepositChannels().front(), request));
  });
  router.Get("/fund-api/deposit/payList.html", [&](const HttpRequest& request) {
    JsonValue fiat = JsonValue::Array(), crypto = JsonValue::Array();
    // A channel goes as a whole into one of the two lists, by the way of its first account.
    for (const DepositChannel& channel : DepositChannels())
      (channel.Accounts.front().Way == PayWay::Crypto ? crypto : fiat)
          .Append(JsonValue::Object({{"code", channel.Code},
                                     {"name", channel.Name},
                                     {"payAccountList", PayAccountRecords(platform, channel, request)}}));
    // The reply is the detail of the first channel with both lists added to it, not a plain list.
    JsonValue list = DepositChannelDetail(platform, DepositChannels().front(), request);
    list.Set("fiat", fiat);
    list.Set("crypto", crypto);
    return Success(list);
  });
}

SANDBOX_AREA(DepositOrderApi) {
  // Both paths do the same. ReadDeposit runs to its end before PlaceDeposit starts, so a refused
  // request leaves no order behind.
  for (const char* path : {"/fund-api/deposit/pay.html", "/fund-api/deposit/pixPay.html"})
    router.Post(path, platform.ForPlayer([&](Account& account, const HttpRequest& request) {
      return PlaceDeposit(platform, account, ReadDeposit(platform, account, request));
    }));
  router.Post("/fund-api/deposit/reliefPay.html",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                // Replacing front() below relies on ReadDeposit having put the channel's bonus
                // first. A voucher's bonus comes second and stays.
                Order order = ReadDeposit(platform, account, request);
                // The value is dropped; the call matters only for its check that the field is
                // there.
                request.Needed("sourceType");
                const Decimal percent = request.Needed("favorable").ToDecimal();
                // The drawn percentage replaces the channel's own bonus.
                order.Bonuses.front() = Offers::Relief::BonusOn(
                    platform, account, request.Needed("messageId"), percent, order.Amount);
                return PlaceDeposit(platform, account, std::move(order));
              }));
  // Empties the whole list, whichever records the client has handled.
  router.Delete("/fund-api/burialPoint/delete", platform.ForPlayer([](Account& account, const HttpRequest&) {
    account.State<Orders>().TrackingRecords = JsonValue::Array();
    return Success(true);
  }));

  // A visitor's deposit page asks for vouchers, too, and gets an empty list.
  router.Get("/activity-api/cashVoucher/canUseList", [&](const HttpRequest& request) {
    JsonValue records = JsonValue::Array();
    Account* const account = platform.Player(request);
    // While the activity is stopped the list stays empty, in line with VoucherBonus, which would
    // refuse the voucher then.
    if (account && Activities::IsRunning(platform, "cash-vouchers"))
      for (const Voucher& voucher : account->State<Vouchers>().All)
        if (voucher.Status() == "NOT_USE") records.Append(voucher.Record());
    return Success(records);
  });
}
