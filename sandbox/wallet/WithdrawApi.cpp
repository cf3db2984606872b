// Gives the site's rules for withdrawals, binds the player's accounts, and takes his orders.

#include "platform/Area.h"
#include "platform/Untidy.h"
#include "wallet/AuditCosts.h"
#include "wallet/FundAccounts.h"
#include "wallet/Orders.h"
#include "wallet/OutsideWallet.h"

namespace {

// The site's rules, kept under the names that the replies use, so that a control can change any of them.
struct WithdrawRules {
  // One set of rules holds for the whole platform. WithdrawList sends the members on under these
  // same names and ObjectionToAmount reads them from there, so a renamed member must change in
  // both the client's data and the checks.
  JsonValue Members = Json::Read<JsonValue>(QByteArray(R"({
    "isOpen": true, "manualInput": true, "playerUpdateAccount": true,
    "quickAmountList": [500, 1000, 2000, 5000, 10000, 20000], "withdrawMin": 200, "withdrawMax": "50000",
    "feeRate": 1.5, "feeMax": 100, "maxBalance": 0, "overAmount": 0, "overAmountAuditMultiple": 0,
    "withdrawLimitRechargeMin": 100, "completeAllAuditBeforeWithdraw": false,
    "withdrawLimit": false, "withdrawLimitNeedAuditAmount": 0, "withdrawLimitNeedRechargeAmount": 0
  })"));
};

// Throws when the code is unknown, so callers can use the channel without a check.
const WithdrawChannel& NamedWithdrawChannel(const HttpRequest& request, const QString& field) {
  const WithdrawChannel* channel = FindWithdrawChannel(request.Needed(field).ToText());
  if (!channel) throw Refused("This channel is closed");
  return *channel;
}

// The network isn't part of channel.Form but a choice among channel.Types. It goes first into a
// copy of the form, for display only: an order carries it in Protocol, and FaultOf checks the
// values against channel.Form without it.
std::vector<PayField> FormWithNetwork(const WithdrawChannel& channel) {
  std::vector<PayField> form = channel.Form;
  if (!channel.Types.isEmpty()) form.insert(form.begin(), {"accountType", "Network"});
  return form;
}

// Describes either the crypto channels or all the others. Callers ask once with true and once with
// false, and the two lists together hold each channel once.
JsonValue WithdrawChannelRecords(Platform& platform, Account& account, bool isCrypto) {
  JsonValue records = JsonValue::Array();
  for (const WithdrawChannel& channel : WithdrawChannels()) {
    if ((channel.Way == PayWay::Crypto) != isCrypto) continue;
    FormValues bound = account.State<FundAccounts>().Of(channel);
    // An outside wallet is bound on its provider's page and leaves no form values, so its own flag
    // decides. This has to be settled before the loop below, where looking up an unfilled field
    // may add an empty value to bound.
    const bool hasAccount =
        channel.Way == PayWay::OutsideWallet ? account.State<OutsideWallet>().IsBound : !bound.empty();
    JsonValue fields = JsonValue::Array();
    for (const PayField& field : FormWithNetwork(channel))
      fields.Append(JsonValue::Object({{"id", field.Key},
                                       {"value", bound[field.Key]},
                                       {"fieldName", field.Label},
                                       {"formInputName", field.Key},
                                       {"required", field.IsRequired},
                                       {"tips", field.Tip},
                                       {"tipsRule", field.Rule}}));
    // The bank channel's picture is called "bank", not "bankcard" like its code. The other
    // pictures are named after the channel's code.
    const QString icon =
        "/demo/pay/" + (channel.Code == "bankcard" ? QStringLiteral("bank") : channel.Code) + ".png";
    records.Append(
        JsonValue::Object({{"id", channel.Id},
                           {"channelId", channel.Id},
                           {"code", isCrypto ? channel.Code : QString()},
                           {"channelCode", channel.Code},
                           {"name", channel.Name},
                           {"channelName", channel.Name},
                           {"payType", PayTypeOf(channel.Way)},
                           {"fullImagePath", icon},
                           {"iconImagePath", icon},
                           {"orderNum", channel.Id.toInt()},
                           {"hasAccount", hasAccount},
                           {"updateAccount", platform.State<WithdrawRules>().Members["playerUpdateAccount"]},
                           {"typeList", TypeRecords(channel.Types)},
                           {"fields", fields},
                           {"accountList", hasAccount ? fields : JsonValue::Array()}}));
  }
  return records;
}

// The withdrawal page's data: the site's rules as they apply to this player, his amounts and his channels.
JsonValue WithdrawList(Platform& platform, Account& account) {
  // Both the page and PlaceWithdrawal start from this list, so an order is judged by the rules
  // that the player was shown.
  JsonValue list = platform.State<WithdrawRules>().Members;
  // A 0 means that no deposit is missing any more, and ObjectionToAmount refuses as long as the
  // value is above 0. With a minimum of 100, deposits of 99 leave 100 in the list and deposits of
  // 100 turn it into 0.
  if (account.Ledger.Sum(Movement::Deposit) >= list["withdrawLimitRechargeMin"].ToDecimal())
    list.Set("withdrawLimitRechargeMin", 0);
  list.Set("playerAmount", account.Balance());
  list.Set("playerCanWithdrawAmount", account.Ledger.Withdrawable());
  list.Set("withdrawing", account.State<Orders>().IsWithdrawing());
  list.Set("fiat", WithdrawChannelRecords(platform, account, false));
  list.Set("crypto", WithdrawChannelRecords(platform, account, true));
  return list;
}

// Each of the next two functions returns the reason to refuse an order, or an empty text.
QString ObjectionToAmount(const Platform& platform, const JsonValue& list, const Order& order) {
  // The checks below run in order and the first that fails gives the reason: first what closes
  // withdrawals altogether, then the limits, then the balance and the fees.
  const Decimal least = list["withdrawMin"].ToDecimal();
  // Without a limit in the rules the order's own amount is the limit, which it can't exceed. A
  // limit of 0 also means none, by the check for most > 0 below.
  const Decimal most = list["withdrawMax"].ToDecimal(order.Amount);
  const auto isTheAmount = [&](const JsonValue& amount) { return amount.ToDecimal() == order.Amount; };
  if (!list["isOpen"].ToBool()) return "Withdrawals are closed for now";
  if (list["withdrawing"].ToBool()) return "Your last withdrawal is still under review";
  if (list["withdrawLimitRechargeMin"].ToDecimal() > 0) return "Make a deposit before your first withdrawal";
  // The first rule stops every withdrawal. The second stops only orders that still have open
  // audits, which PlaceWithdrawal must therefore have put into AuditIds.
  if (list["withdrawLimit"].ToBool() ||
      (list["completeAllAuditBeforeWithdraw"].ToBool() && !order.AuditIds.isEmpty()))
    return "Complete your turnover before you withdraw";
  if (order.Amount < least) return "The smallest withdrawal is " + MoneyText(platform, least);
  if (most > 0 && order.Amount > most) return "The largest withdrawal is " + MoneyText(platform, most);
  // With manual input off, only an amount from the list passes: 500 does, 600 doesn't.
  if (!list["manualInput"].ToBool() && std::ranges::none_of(list["quickAmountList"].Items(), isTheAmount))
    return "Choose one of the offered amounts";
  if (order.Amount > list["playerCanWithdrawAmount"].ToDecimal()) return "That is more than you can withdraw";
  // An amount equal to its costs is refused too, since nothing would be left to pay out.
  if (order.Amount <= order.Costs) return "The amount doesn't cover the fees";
  return {};
}

// Lets an order through if it names a network where the channel needs one and goes to the bound
// account. Without a bound account the form only has to be filled in correctly, because
// PlaceWithdrawal will then bind it.
QString ObjectionToAccount(Account& account, const WithdrawChannel& channel, const Order& order) {
  if (channel.Way == PayWay::OutsideWallet && !account.State<OutsideWallet>().IsBound)
    return "Bind your Wunzo wallet first";
  if (!channel.Types.isEmpty() && !channel.Types.contains(order.Protocol)) return "Choose a network";
  FormValues bound = account.State<FundAccounts>().Of(channel);
  bound.erase("accountType");  // the order carries this value in Protocol
  // All the values must match, so a single changed field is refused here. Changing an account is
  // the work of BindFundAccount.
  if (!bound.empty() && bound != order.Form) return "This is not your bound account";
  return FaultOf(channel.Form, order.Form);
}

// The first withdrawal through a channel binds its account.
HttpReply PlaceWithdrawal(Platform& platform, Account& account, const WithdrawChannel& channel,
                          const HttpRequest& request, const FormValues& form) {
  // The list is built anew for each order, so the balance, the deposits and a withdrawal under way
  // count as they are now and not as they were when the page was opened.
  const JsonValue list = Untidy::Told(platform, request.Path, WithdrawList(platform, account));
  const AuditCosts audits(platform, account);
  Order order;
  order.Kind = Movement::Withdrawal;
  order.Amount = OrderAmount(request);
  order.ChannelCode = channel.Code;
  order.ChannelName = channel.Name;
  order.Protocol = request.Field("channelTypeCode").ToText();
  order.Form = form;
  order.Bonuses = {channel.Bonus.On(platform).PaidOn(order.Amount)};
  // The fee is a percentage with a cap, and the audits' costs come on top of it uncapped. At 1.5
  // percent and a cap of 100, an order of 5000 pays 75, while one of 10000 would pay 150 and pays
  // 100. Without a cap in the rules the amount itself is the cap, so the fee can't exceed the
  // order.
  order.Costs =
      std::min(order.Amount * list["feeRate"].ToDecimal() / 100, list["feeMax"].ToDecimal(order.Amount))
          .Round(2) +
      audits.Total();
  order.AuditIds = audits.AuditIds;

  QString objection = ObjectionToAmount(platform, list, order);
  // The account is looked at only when the amount is in order, so the player gets one reason at a
  // time.
  if (objection.isEmpty()) objection = ObjectionToAccount(account, channel, order);
  if (objection.isEmpty()) {
    // The order is moved away here, so the binding below takes the values from form and not from
    // order.Form.
    PlaceOrder(platform, account, std::move(order));
    // Binds only after the order is placed, so a refused order leaves no account behind.
    // try_emplace keeps an account that is already bound. A channel without a form, such as one
    // bound on its provider's page, has nothing to store.
    if (!channel.Form.empty()) account.State<FundAccounts>().Bound.try_emplace(channel.Id, form);
  }
  // An objection still travels inside a successful reply, with "success" false and the reason in
  // "errMsg". A closed channel, in contrast, is thrown as Refused before this method starts.
  return Success(JsonValue::Object({{"success", objection.isEmpty()}, {"errMsg", objection}}));
}

// Binds an account without an order, or replaces the one that is bound. Everything that can refuse
// comes before the assignment, so a refusal leaves the former account as it was.
HttpReply BindFundAccount(Platform& platform, Account& account, const HttpRequest& request) {
  if (request.Needed("playerId").ToText() != account.Id) throw Refused("This is not your account");
  const WithdrawChannel& channel = NamedWithdrawChannel(request, "channelId");
  const FormValues form = ReadForm(request.Field("accountParams"));
  FundAccounts& accounts = account.State<FundAccounts>();
  if (channel.Form.empty()) throw Refused("This account is bound on its provider's page");
  if (const QString fault = FaultOf(channel.Form, form); !fault.isEmpty()) throw Refused(fault);
  // A first binding skips both checks. A change needs the site's permission and no withdrawal
  // under way.
  if (!accounts.Of(channel).empty()) {
    if (!platform.State<WithdrawRules>().Members["playerUpdateAccount"].ToBool())
      throw Refused("Ask customer service to change a bound account");
    if (account.State<Orders>().IsWithdrawing()) throw Refused("Your last withdrawal is still under review");
  }
  // Overwrites the former account, unlike the binding in PlaceWithdrawal, which keeps it.
  accounts.Bound[channel.Id] = form;
  return Success(true);
}

}  // namespace

SANDBOX_AREA(WithdrawApi) {
  for (const char* path : {"/fund-api/withdraw/withdrawList.html", "/fund-api/withdraw/pixConfig.html"})
    router.Get(path, platform.ForPlayer([&](Account& account, const HttpRequest&) {
      return Success(WithdrawList(platform, account));
    }));
  router.Get("/fund-api/getFundAccount.html", platform.ForPlayer([&](Account& account, const HttpRequest&) {
    return Success(JsonValue::Object({{"fait", WithdrawChannelRecords(platform, account, false)},
                                      {"crypto", WithdrawChannelRecords(platform, account, true)}}));
  }));
  router.Get("/fund-api/withdraw/getFields",
             platform.ForPlayer([&](Account& account, const HttpRequest& request) {
               const WithdrawChannel& channel = NamedWithdrawChannel(request, "channelCode");
               // The network belongs in these fields although it isn't in the channel's own form,
               // as the client needs a field to ask for it.
               const std::vector<PayField> form = FormWithNetwork(channel);
               return Success(JsonValue::Object(
                   {{"updateAccount", platform.State<WithdrawRules>().Members["playerUpdateAccount"]},
                    {"fields", FormRecords(form, account.State<FundAccounts>().Of(channel))}}));
             }));
  router.Post("/fund-api/withdraw/withdraw.html",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                // The channel and the form are read before PlaceWithdrawal runs, so a closed
                // channel ends the request before an order is begun.
                return PlaceWithdrawal(platform, account, NamedWithdrawChannel(request, "channelCode"),
                                       request, ReadForm(request.Field("accountParams")));
              }));
  router.Post("/fund-api/withdraw/updatePlayerAccount",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                return BindFundAccount(platform, account, request);
              }));
  router.Get("/fund-api/withdraw/immediateAuditResult.html",
             platform.ForPlayer([&](Account& account, const HttpRequest&) {
               return Success(AuditCosts(platform, account).Record());
             }));
  router.Get("/fund-api/withdraw/successPlayer.html",
             [&](const HttpRequest&) { return Success(RecentPlayers(platform, Movement::Withdrawal)); });
  // Lists how much of a stake counts as turnover. The ledger counts all stakes in full.
  router.Get("/activity-api/activityBonusAuditRate/recommendList", [](const HttpRequest&) {
    JsonValue rates = JsonValue::Array();
    for (const char* name : {"Slots", "Live casino", "Crash", "Table games", "Sports"})
      rates.Append(JsonValue::Object({{"apiTypeId", QString::number(rates.Items().size() + 1)},
                                      {"apiTypeName", name},
                                      {"rate", 100},
                                      {"recommend", rates.Items().empty()}}));
    return Success(rates);
  });

  router.Control("PUT", "withdraw-rules", [&](const JsonValue& changes) {
    // Takes any key, also one that the rules don't have yet. The lists and checks read the rules
    // at each request, so a change counts from the next one.
    for (const auto& [key, value] : changes.Members())
      platform.State<WithdrawRules>().Members.Set(key, value);
  });
}

// Older endpoints, which know no other account than the one with a bank.
SANDBOX_AREA(PixWithdrawApi) {
  // The bank has to stay the first of the channels, because these endpoints pick it by its place
  // and not by its code.
  const WithdrawChannel& bank = WithdrawChannels().front();
  router.Get("/mobile-api/getAccountType.html", [](const HttpRequest&) {
    return Success(
        JsonValue::Array({JsonValue::Object({{"id", 1}, {"type", "BANK"}, {"subType", "SAVINGS"}})}));
  });
  router.Get("/fund-api/withdraw/getPlayerPixAccount.html",
             platform.ForPlayer([&](Account& account, const HttpRequest&) {
               FormValues bound = account.State<FundAccounts>().Of(bank);
               if (bound.empty()) return Success({});
               return Success(JsonValue::Object({{"id", bank.Id},
                                                 {"playerId", account.Id},
                                                 {"type", "BANK"},
                                                 {"account", bound["account"]},
                                                 {"realName", bound["name"]}}));
             }));
  router.Post("/fund-api/withdraw/pixSubmit.html",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                // Starts from the bound values so that fields which this older request doesn't
                // carry keep theirs. The name and the account number come from the request, and if
                // they differ from the bound ones, ObjectionToAccount refuses the order.
                FormValues form = account.State<FundAccounts>().Of(bank);
                form["name"] = request.Needed("realName").ToText();
                form["account"] = request.Needed("account").ToText();
                // Goes through the same limits, fees and first binding as the newer endpoint.
                return PlaceWithdrawal(platform, account, bank, request, form);
              }));
}
