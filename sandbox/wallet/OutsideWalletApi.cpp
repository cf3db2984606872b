// Answers requests about the player's account with Wunzo, and serves Wunzo's own page.

#include "platform/Area.h"
#include "wallet/Orders.h"
#include "wallet/OutsideWallet.h"
#include "wallet/ProviderPage.h"

namespace {

// One "buy" adds this amount, and the button's label is made from the same constant, so what the
// page promises and what the balance gains stay equal.
constexpr int kWalletTopUp = 5000;

// Nothing stores this id. It is derived anew for the answer that hands it out and for the check in
// WalletAnswer, so both must go through here. An account with the id "7" gets "wunzo-7".
QString WalletWithdrawAccountId(const Account& account) {
  return "wunzo-" + account.Id;
}

// The part of the answer that all requests get. Refuses one whose account isn't that of its "accountType".
JsonValue WalletAnswer(Account& account, const HttpRequest& request) {
  const QString road = request.Needed("accountType").ToText();
  const QString id = request.Needed("accountId").ToText();
  // The deposit id is the first account of the vcpay channel and doesn't depend on the player,
  // while the withdrawal id is his own. The channel must exist and have at least one account.
  const bool fits = (road == "DEPOSIT" && id == FindDepositChannel("vcpay")->Accounts.front().Id) ||
                    (road == "WITHDRAW" && id == WalletWithdrawAccountId(account));
  if (!fits) throw Refused("There is no such wallet account");
  const OutsideWallet& wallet = account.State<OutsideWallet>();
  // Verification is due only between the binding and its first confirmation: bound and not yet
  // verified gives true, while an unbound or a verified wallet gives false.
  return JsonValue::Object({{"success", true},
                            {"bindingStatus", wallet.IsBound},
                            {"shouldCallVerificationApi", wallet.IsBound && !wallet.IsVerified}});
}

// Starts from the common answer and adds what "apiType" asks for. Only "register" is answered
// before the wallet is bound, because its link leads to the page where the player binds it.
HttpReply WalletInfo(Platform& platform, Account& account, const HttpRequest& request) {
  JsonValue answer = WalletAnswer(account, request);
  OutsideWallet& wallet = account.State<OutsideWallet>();
  const QString question = request.Needed("apiType").ToText();
  if (question == "register") {
    answer.Set("urlLink", platform.Url() + "/wunzo?token=" + wallet.Token);
  } else if (!wallet.IsBound) {
    throw Refused("Bind your Wunzo wallet first");
  } else if (question == "verification") {
    wallet.IsVerified = true;
    // WalletAnswer read the flags before this request verified the wallet, so its value is out of
    // date here and must be replaced.
    answer.Set("shouldCallVerificationApi", false);
  } else if (question == "balance") {
    answer.Set("balance", GroupedAmount(wallet.Balance));
  } else {
    throw Refused("Wunzo doesn't know this request");
  }
  return Success(JsonValue::Object({{"serialNo", platform.NewId("S")}, {"thirdPartyApiResult", answer}}));
}

// Serves both the first visit and the presses of its buttons. The token alone tells whose wallet
// it is, as the browser that opens the link doesn't come through ForPlayer.
HttpReply WalletPage(Platform& platform, const HttpRequest& request) {
  for (Account* account : platform.Accounts.All()) {
    OutsideWallet& wallet = account->State<OutsideWallet>();
    if (wallet.Token != request.Field("token").ToText()) continue;
    const QString action = request.Form("action");
    const QString site = platform.Site["siteName"].ToText();
    if (action == "bind") wallet.IsBound = true;
    // Runs before the page is put together, so the balance shown already includes the top-up. A
    // wallet that isn't bound ignores "buy".
    if (action == "buy" && wallet.IsBound) wallet.Balance += kWalletTopUp;

    ProviderPage page{"Wunzo", "vcpay", "Your balance", MoneyText(platform, wallet.Balance)};
    page.Rows = {{"Player", account->Nickname}, {site, wallet.IsBound ? "Bound" : "Not bound yet"}};
    page.Buttons = {{"bind", "Bind to " + site}};
    // Replaces the binding button, so the page has exactly one button in either state.
    if (wallet.IsBound) page.Buttons = {{"buy", "Add " + MoneyText(platform, kWalletTopUp)}};
    // A first visit carries no action and so shows no outcome.
    if (!action.isEmpty() && wallet.IsBound) page.Outcome = "Done. You can go back to the app.";
    return page.Reply(request);
  }
  return HttpReply::NotFound();
}

}  // namespace

SANDBOX_AREA(OutsideWalletApi) {
  router.Get("/fund-api/withdraw/getHobWithdrawAccount",
             platform.ForPlayer([](Account& account, const HttpRequest&) {
               return Success(JsonValue::Object(
                   {{"id", WalletWithdrawAccountId(account)}, {"name", "Wunzo"}, {"channel", "vcpay"}}));
             }));
  router.Post("/fund-api/thirdParty/hobInfo/checkEmailBinding",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                return Success(JsonValue::Object({{"thirdPartyApiResult", WalletAnswer(account, request)}}));
              }));
  router.Post("/fund-api/thirdParty/hobInfo",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                return WalletInfo(platform, account, request);
              }));
  router.Get("/wunzo", [&](const HttpRequest& request) { return WalletPage(platform, request); });
  router.Post("/wunzo", [&](const HttpRequest& request) { return WalletPage(platform, request); });

  router.Control("PUT", "outside-wallet", [&](const JsonValue& control) {
    OutsideWallet& wallet = platform.Named(control).State<OutsideWallet>();
    // Each current value serves as the fallback for its field, so a control can change one of the
    // three and leave the others.
    wallet.IsBound = control["bound"].ToBool(wallet.IsBound);
    wallet.IsVerified = control["verified"].ToBool(wallet.IsVerified);
    wallet.Balance = control["balance"].ToDecimal(wallet.Balance);
  });
}
