// The controls that concern the whole sandbox. Each area adds its own; README.md lists them all.

#include "game/Games.h"
#include "platform/Area.h"

namespace {

// Merges the top level only: a nested object in the changes replaces the old one whole, while keys
// that the changes don't name stay as they are.
void Merge(JsonValue& target, const JsonValue& changes) {
  for (const auto& [key, value] : changes.Members()) target.Set(key, value);
}

JsonValue Statement(const Account& account) {
  // Indexed by the value of Movement, so the names must stand in the order of that enum. A new
  // kind of movement needs its name here at the same place.
  static const char* const kKinds[] = {"deposit", "withdrawal", "refund", "bet", "win", "bonus"};
  JsonValue entries = JsonValue::Array();
  for (const LedgerEntry& entry : account.Ledger.Entries)
    entries.Append(JsonValue::Object({{"kind", kKinds[static_cast<int>(entry.Kind)]},
                                      {"amount", entry.Amount},
                                      {"title", entry.Title},
                                      {"source", entry.Source}}));
  return JsonValue::Object({{"username", account.Username},
                            {"balance", account.Balance()},
                            {"withdrawable", account.Ledger.Withdrawable()},
                            {"frozen", account.Ledger.Frozen()},
                            {"coins", account.Coins},
                            {"points", account.Points},
                            {"entries", entries}});
}

}  // namespace

SANDBOX_AREA(Controls) {
  router.Control("POST", "reset", [&](const JsonValue&) { platform.Reset(); });
  // Without a number of days the clock moves on by one.
  router.Control("POST", "day", [](const JsonValue& order) {
    PlatformTime::Advance(order["days"].ToInt64(1) * PlatformTime::kDay);
  });

  router.Control("POST", "faults", [&](const JsonValue& order) { platform.Faults.Set(order.As<Fault>()); });
  router.Control("DELETE", "faults", [&](const JsonValue& order) {
    order.Contains(u"path") ? platform.Faults.Remove(order["path"].ToText()) : platform.Faults.Clear();
  });

  router.Control("GET", "requests", [&](const JsonValue& order) {
    return order.Contains(u"path") ? platform.Requests.Of(order["path"].ToText()) : platform.Requests.All();
  });
  router.Control("DELETE", "requests", [&](const JsonValue&) { platform.Requests.Clear(); });
  router.Control("GET", "answers",
                 [&](const JsonValue& order) { return JsonValue(router.Knows(order["path"].ToText())); });

  // PlatformTime keeps the zone apart from the site's configuration, so it is set again after each
  // merge. Otherwise a changed timeZone would show in the configuration but not in the days that
  // are reckoned with.
  router.Control("PUT", "site", [&](const JsonValue& order) {
    Merge(platform.Site, order);
    PlatformTime::SetZone(platform.Site["timeZone"].ToText());
  });
  router.Control("PUT", "site-setting", [&](const JsonValue& order) { Merge(platform.SiteSetting, order); });
  router.Control("GET", "site-setting", [&](const JsonValue&) { return platform.SiteSetting; });

  router.Control("POST", "account", [&](const JsonValue& order) {
    // Register also gives null for an empty name, so such an order ends in the same error.
    const Account* account =
        platform.Accounts.Register(order["username"].ToText(), order["password"].ToText(), false);
    if (!account) throw std::runtime_error("the name is taken");
    return JsonValue::Object({{"referralCode", account->ReferralCode()}});
  });
  router.Control("POST", "session", [&](const JsonValue& order) {
    Account& account = platform.Named(order);
    // Open must come before the token is read, since it gives the account a new PushToken. It also
    // makes this the latest account, which later orders without a username then mean.
    const QString session = platform.Accounts.Open(account);
    return JsonValue::Object({{"sid", session}, {"wsToken", account.PushToken}});
  });
  router.Control("GET", "ledger", [&](const JsonValue& order) { return Statement(platform.Named(order)); });
  // With the default multiple of 1, a deposit of 500 asks for a turnover of 500 before it can be
  // withdrawn.
  router.Control("POST", "deposit", [&](const JsonValue& order) {
    platform.Credit(platform.Named(order), {Movement::Deposit, "UPI", platform.NewId("R"),
                                            order["amount"].ToDecimal(), order["multiple"].ToDecimal(1)});
  });
  // With a multiple of 0, Credit opens no audit and books the bonus at once, even if the order
  // says frozen. Above 0, frozen counts only while the site's audit model freezes bonuses.
  router.Control("POST", "bonus", [&](const JsonValue& order) {
    platform.Credit(platform.Named(order), {Movement::Bonus,
                                            "Gift",
                                            {},
                                            order["amount"].ToDecimal(),
                                            order["multiple"].ToDecimal(),
                                            order["frozen"].ToBool()});
  });
  router.Control("POST", "coins", [&](const JsonValue& order) {
    Account& account = platform.Named(order);
    account.Coins += order["coins"].ToDecimal();
    account.Points += order["points"].ToDecimal();
    // Coins and points are no entries of the ledger, so no booking tells the client about them and
    // the push has to be sent here.
    platform.Push(account, "UPDATE_AMOUNT");
  });
  router.Control("POST", "bet", [&](const JsonValue& order) {
    // An order without a kind matches the first game at once; otherwise the first game of that
    // kind is taken.
    const auto game = std::ranges::find_if(Games(), [&](const Game& each) {
      return !order.Contains(u"kind") || each.Kind == order["kind"].ToText();
    });
    if (game == Games().end()) throw std::runtime_error("there is no such kind of game");
    // The win is the whole sum paid out, not the profit: a stake of 100 with a win of 150 raises
    // the balance by 50.
    platform.Play(platform.Named(order), {game->Id, order["stake"].ToDecimal(), order["win"].ToDecimal()},
                  game->Cover.Title);
  });
}
