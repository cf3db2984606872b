// Exchanges coins for money. The player gets it when he has reached its turnover in time.

#include "activity/Activity.h"
#include "jackpot/Coins.h"
#include "platform/Area.h"
#include "platform/Untidy.h"

namespace {

struct ExchangeTier {
  int BonusPercent;
  Decimal Least;
  Decimal Most;
};

// The tiers of the exchange, by the number of coins. A number that two tiers share belongs to the first.
const ExchangeTier kExchangeTiers[] = {
    {0, 0.1_m, 99.99_m}, {2, 100, 499.99_m}, {5, 500, 2000}, {10, 2000, 100'000}};
// The turnover that frees the money, as a multiple of it: 51 in money needs bets of 153.
constexpr int kExchangeMultiple = 3;
constexpr int kExchangeDays = 7;
constexpr char kExchangeId[] = "jackpot-exchange";
constexpr char kExchangeTitle[] = "Coin Exchange";

// The site's money for exchanges. BeginExchange takes the amount out at the start and EndExchange
// puts it back unless it is paid, so Left never includes the money of running exchanges.
struct ExchangeFund {
  Decimal Left = 250'000;
};

// A player's one exchange. Its status goes from "NULL" to "inProgress" and on to "receivedNotify",
// "expired" or "userCancel". An ended task keeps its amounts until it is reset or the next
// exchange overwrites it.
struct ExchangeTask {
  QString Status = "NULL";
  Decimal Amount;
  Decimal Done;
  qint64 Deadline = 0;

  Decimal Target() const { return Amount * kExchangeMultiple; }
  bool IsRunning() const { return Status == "inProgress"; }
};

// The first day of the current week serves as the id, so an id that the client got last week no
// longer matches.
QString ExchangePeriod() {
  return PlatformTime::Format(PlatformTime::Week().From, "yyyyMMdd");
}

// Expects a running task and doesn't check it. A second call for the same task would pay its
// amount or return it to the fund again.
void EndExchange(Platform& platform, Account& player, const char* status) {
  ExchangeTask& task = player.State<ExchangeTask>();
  task.Status = status;
  // Compares the stored QString, because == between the parameter and the literal would compare
  // two addresses.
  if (task.Status == "receivedNotify") {
    platform.Credit(player, {.Title = kExchangeTitle, .Source = kExchangeId, .Amount = task.Amount});
  } else {
    // Only the money goes back to the fund. The player's coins stay spent.
    platform.State<ExchangeFund>().Left += task.Amount;
  }
  platform.Push(player, "jackpot_exchange_status",
                JsonValue::Object({{"amount", task.Amount}, {"status", status}}));
}

// No timer ends an exchange. It expires when someone asks for it here at or after the deadline, so
// code that depends on the status should get the task from here and not straight from the player's
// state.
ExchangeTask& ExchangeOf(Platform& platform, Account& player) {
  ExchangeTask& task = player.State<ExchangeTask>();
  if (task.IsRunning() && PlatformTime::Now() >= task.Deadline) EndExchange(platform, player, "expired");
  return task;
}

void WorkOffExchange(Platform& platform, Account& player, const Decimal& stake) {
  ExchangeTask& task = ExchangeOf(platform, player);
  if (!task.IsRunning()) return;
  // The cap makes the comparison below exact. With a target of 153 and 150 done, a stake of 10
  // gives 153 and not 160.
  task.Done = std::min(task.Done + stake, task.Target());
  if (task.Done == task.Target()) EndExchange(platform, player, "receivedNotify");
}

JsonValue ExchangeOffer() {
  JsonValue tiers = JsonValue::Array();
  for (const ExchangeTier& tier : kExchangeTiers)
    tiers.Append(JsonValue::Object(
        {{"exchangeRatio", tier.BonusPercent}, {"minAmount", tier.Least}, {"maxAmount", tier.Most}}));
  return JsonValue::Object({{"exchangeProbability", Coins::kRate}, {"exchangePool", tiers}});
}

// Makes its checks before it takes coins, so a refused request costs the player nothing.
HttpReply BeginExchange(Platform& platform, Account& player, const HttpRequest& request) {
  Activities::NeedRunning(platform, kExchangeId);
  if (request.Needed("periodId").ToText() != ExchangePeriod()) return Refusal("This period has ended");
  const Decimal coins = Coins::Named(request, "exchangeAmount");
  ExchangeTask& task = ExchangeOf(platform, player);
  if (task.IsRunning()) return Refusal("Finish your current exchange first");
  // The limits and the bonus are both read from the offer that Untidy::Told returns, not from
  // kExchangeTiers, so they belong to the same tier.
  const JsonValue offer = Untidy::Told(platform, request.Path, ExchangeOffer());
  const auto& tiers = offer["exchangePool"].Items();
  // The first match wins, so 2000 coins get 5 percent and not 10. Coins::Named lets through two
  // decimal places at most, so no number can fall between 99.99 and 100.
  const auto tier = std::ranges::find_if(tiers, [&](const JsonValue& each) {
    return coins >= each["minAmount"].ToDecimal() && coins <= each["maxAmount"].ToDecimal(coins);
  });
  if (tier == tiers.end()) return Refusal("This amount can't be exchanged");

  // For 500 coins the bonus is 5 percent, which makes 500 * 0.5 * 105 / 100 = 262.5 in money.
  const Decimal percent = 100 + (*tier)["exchangeRatio"].ToDecimal();
  const Decimal amount = (coins * Coins::kRate * percent / 100).Truncate(2);
  Decimal& fund = platform.State<ExchangeFund>().Left;
  // A fund that is too small is no refusal: the request succeeds with false as its result, and the
  // coins stay with the player.
  if (amount > fund) return Success(false);
  // This throws if the player has too few coins, so it must come before the fund and the task are
  // changed.
  Coins::Change(platform, player, -coins);
  fund -= amount;
  task = {"inProgress", amount, 0, PlatformTime::Now() + kExchangeDays * PlatformTime::kDay};
  return Success(true);
}

JsonValue ExchangeSchedule(const ExchangeTask& task) {
  // With 53 hours left the reply says 2 days and 5 hours, and parts of an hour are dropped. An
  // exchange that has ended reports 0, even if it was worked off long before its deadline.
  const qint64 left = task.IsRunning() ? task.Deadline - PlatformTime::Now() : 0;
  return JsonValue::Object({{"periodId", ExchangePeriod()},
                            {"siteAmount", task.Amount},
                            {"currentAmount", task.Done},
                            {"targetAmount", task.Target()},
                            {"remainingDays", left / PlatformTime::kDay},
                            {"remainingHours", left % PlatformTime::kDay / PlatformTime::kHour},
                            {"status", task.Status},
                            {"hasDisplayed", task.Status == "NULL"},
                            {"bonusSendWay", "freeze"}});
}

// Builds on the same offer that the "info" request sends, so a change of the tiers shows in both.
JsonValue ExchangeRules(const Platform& platform) {
  JsonValue rules = ExchangeOffer();
  rules.Set("currencyName", Coins::kName);
  rules.Set("siteName", platform.Site["siteName"]);
  rules.Set("period", ExchangePeriod());
  rules.Set("multiple", kExchangeMultiple);
  rules.Set("days", kExchangeDays);
  rules.Set("unfreezeRule",
            "Bets on all games count. If you give up or run out of time, the coins are lost.");
  rules.Set("betReturnRatio", Coins::EarningRules());
  rules.Set("bonusSendWay", "freeze");
  return rules;
}

}  // namespace

SANDBOX_ACTIVITY(JackpotExchange) {
  activity.Id = kExchangeId;
  activity.Type = "jackpot_exchange";
  activity.Art = {kExchangeTitle, "Turn coins into money", Emblem::Coins, Emblem::Gem, 200, 45};
  activity.IsListed = false;
  activity.Participation = [](Platform& platform, Account& player, JsonValue& participation) {
    const ExchangeTask& task = ExchangeOf(platform, player);
    // An ended exchange alone is not enough to be listed here: the player must also have coins.
    if (!task.IsRunning() && player.Coins == 0) return;
    participation.Set("exchangeParticipationResult",
                      JsonValue::Object({{"prizeAmountTotal", platform.State<ExchangeFund>().Left},
                                         {"usableCurrency", player.Coins},
                                         {"exchangeProbability", Coins::kRate},
                                         {"status", task.Status},
                                         {"totalAmount", task.Amount},
                                         {"prizeAmount", task.Amount},
                                         {"auditMultiple", kExchangeMultiple},
                                         {"effectBetAmount", task.Done},
                                         {"auditPoint", task.Target()},
                                         {"auditValidityTime", task.Deadline}}));
  };
}

SANDBOX_AREA(JackpotExchange) {
  platform.OnBooked.push_back([&](Account& player, const LedgerEntry& entry) {
    if (entry.Kind == Movement::Bet) WorkOffExchange(platform, player, -entry.Amount);
  });

  const QString folder = QStringLiteral("/activity-api/jackpot/exchange/");
  router.Get(folder + "info", [&](const HttpRequest&) {
    JsonValue info = ExchangeOffer();
    info.Set("periodId", ExchangePeriod());
    info.Set("exchangePoolAmount", platform.State<ExchangeFund>().Left);
    return Success(info);
  });
  router.Post(folder + "support", [&](const HttpRequest&) { return Success(ExchangeRules(platform)); });
  router.Post(folder + "apply", platform.ForPlayer([&](Account& player, const HttpRequest& request) {
    return BeginExchange(platform, player, request);
  }));
  // Even this read can end an exchange, as ExchangeOf checks the deadline first.
  router.Get(folder + "schedule", platform.ForPlayer([&](Account& player, const HttpRequest&) {
    return Success(ExchangeSchedule(ExchangeOf(platform, player)));
  }));
  router.Post(folder + "giveUp", platform.ForPlayer([&](Account& player, const HttpRequest& request) {
    request.Needed("periodId");
    if (!ExchangeOf(platform, player).IsRunning()) return Refusal("You have no exchange in progress");
    EndExchange(platform, player, "userCancel");
    // The player has given up himself, so no result waits to be shown to him.
    player.State<ExchangeTask>() = {};
    return Success(true);
  }));
  router.Post(folder + "exchangeResultHasDisplayed",
              platform.ForPlayer([&](Account& player, const HttpRequest&) {
                // Clears a result once the client has shown it. A running exchange is left alone,
                // and the reply is the same.
                if (ExchangeTask& task = ExchangeOf(platform, player); !task.IsRunning()) task = {};
                return Success(true);
              }));

  // Sets what is left, without regard to running exchanges. If one of 100 expires after the pool
  // was set to 1000, the fund holds 1100.
  router.Control("PUT", "jackpot-exchange", [&](const JsonValue& order) {
    platform.State<ExchangeFund>().Left = order["pool"].ToDecimal();
  });
}
