// The daily check-in. Its cycles have seven days; the first begins on the day of the registration.

#include <set>

#include "activity/Rewards.h"
#include "activity/vip/VipLevels.h"
#include "platform/Area.h"

namespace {

// Ties the check-in together: the same id finds the activity, checks that it is running and goes
// along with each payout.
constexpr const char* kSignIn = "sign-in";
constexpr int kSignInDays = 7;
// Indexed by day - 1, so day 3 brings 12. These are the amounts before the VIP bonus, which Pay
// adds.
constexpr int kDailySignRewards[kSignInDays] = {5, 8, 12, 18, 28, 48, 88};
// Pairs of a count and a reward. The count is the number of days checked in during the cycle, not
// a day's number, so days 1, 2 and 4 are enough for the first chest.
constexpr std::pair<int, int> kSignInMilestones[] = {{3, 20}, {5, 50}, {7, 120}};

// One set of rules in the platform's state, shared by all players. A change through the control
// route applies from the next request on, because a sheet refers to this object instead of copying
// it.
struct SignInRules {
  // "PLATFORM_COIN_RESIGN" takes coins, "BET_RESIGN" looks at today's bets and "FALSE" turns
  // making up for days off. Every other text counts deposits.
  QString ReSignWay = "DEPOSIT_RESIGN";
  // The deposits, bets or coins that it takes to make up for one missed day.
  Decimal ReSignAmount = 100;
  // The deposits and bets that a day needs before the player can check in.
  Decimal NeededDeposits;
  Decimal NeededBets;
};

struct SignInCycle {
  // The numbers of the days, 1 to 7, whether checked in on time or made up for later.
  std::set<int> Signed;
  // Holds the counts of the claimed chests (3, 5 or 7), not the days on which they were claimed.
  std::set<int> Milestones;
};

// A player's check-ins, kept in the account's state. Nothing resets them at the end of a week: the
// number of days passed selects another entry of Cycles, which starts out empty.
struct SignInCalendar {
  // A demo account starts four days back, so today is its day 5. With days 1, 2 and 4 signed, it
  // shows a missed day 3, an open chest for three check-ins and an open check-in for today.
  explicit SignInCalendar(Account& account)
      : Start(account.IsDemo ? PlatformTime::Day(-4).From : account.CreatedAt) {
    if (account.IsDemo) Cycles[0].Signed = {1, 2, 4};
  }

  // Counts calendar days, not spans of 24 hours, by measuring from the last moment of today. An
  // account created yesterday at 23:00 has 25 hours less a moment behind it, which gives 1; one
  // created today gives 0.
  int DaysPassed() const {
    return static_cast<int>((PlatformTime::Day().Until - 1 - Start) / PlatformTime::kDay);
  }
  // From 1 to 7. After 6 days it is day 7, after 7 days it is day 1 of the next cycle.
  int Today() const { return DaysPassed() % kSignInDays + 1; }
  // The date on which the present cycle began: on day 5 that is four days ago. The client sends it
  // back, and NamedDay uses it to notice a request from an earlier cycle.
  QString Version() const { return PlatformTime::Format(PlatformTime::Day(1 - Today()).From, "yyyyMMdd"); }
  // Creates the cycle on first use. A std::map keeps its elements in place, so the reference that
  // SignInSheet holds stays valid when further cycles are added.
  SignInCycle& Cycle() { return Cycles[DaysPassed() / kSignInDays]; }

  qint64 Start;
  std::map<int, SignInCycle> Cycles;
  // How many missed days the player made up for on each day.
  std::map<int, int> ReSigns;
};

// The player's present cycle, under the site's rules.
class SignInSheet {
 public:
  // The sheet is bound to the cycle of the moment at which it is built. It should therefore live
  // for one request and not be kept past midnight.
  SignInSheet(Platform& platform, Account& player)
      : platform_(platform),
        player_(player),
        rules_(platform.State<SignInRules>()),
        calendar_(player.State<SignInCalendar>()),
        cycle_(calendar_.Cycle()) {}

  // Looks only at whether today is still unsigned. The needed deposits and bets are left to Claim.
  bool IsTodayOpen() const { return DayStatus(calendar_.Today()) == "CAN_SIGN"; }
  // Missed days that could be made up for don't count as due.
  bool HasAnythingDue() const {
    return IsTodayOpen() || std::ranges::any_of(kSignInMilestones, [&](const auto& each) {
             return MilestoneStatus(each.first) == "CAN_SIGN";
           });
  }

  // The rows carry the rewards without the VIP bonus. The percentage goes separately as
  // "vipBonus", while Claim replies with the full amount.
  JsonValue Process() const {
    JsonValue days, milestones;
    for (int day = 1; day <= kSignInDays; ++day)
      days.Append(Row(day, DayStatus(day), kDailySignRewards[day - 1]));
    for (const auto& [count, reward] : kSignInMilestones)
      milestones.Append(Row(count, MilestoneStatus(count), reward));
    const Activity& activity = *Activities::Find(kSignIn);
    return JsonValue::Object({{"activityName", activity.Name()},
                              {"activityDescription", activity.Description},
                              {"signVersion", calendar_.Version()},
                              {"currentVipLevel", Vip::NameOf(Vip::GradeOf(player_))},
                              {"vipBonus", VipPercent()},
                              {"reSignWay", rules_.ReSignWay},
                              {"reSignAmount", rules_.ReSignAmount},
                              {"currentCumulateSignDay", cycle_.Signed.size()},
                              {"signDayList", days},
                              {"cumulateSignDayList", milestones},
                              {"audit", activity.AuditMultiple},
                              {"currentDepositAmount", Today(Movement::Deposit)},
                              {"needDepositAmount", rules_.NeededDeposits},
                              {"currentEffectiveAmount", Today(Movement::Bet)},
                              {"needEffectiveAmount", rules_.NeededBets},
                              {"showAgainSwitch", true},
                              {"bonusSendWay", "freeze"},
                              {"currentDay", calendar_.Today()}});
  }

  // Serves both kinds of reward. For "DAILY_SIGN" the request's "day" is a day's number, for
  // "CUMULATE_SIGN" it is the count that opens a chest.
  HttpReply Claim(const HttpRequest& request) {
    const int day = NamedDay(request);
    const QString type = request.Needed("signType").ToText();
    // "CAN_SIGN" holds for today alone, so the day is sure to be within 1 to 7 when Sign uses it
    // as an index.
    if (type == "DAILY_SIGN" && DayStatus(day) == "CAN_SIGN") {
      if (Today(Movement::Deposit) < rules_.NeededDeposits || Today(Movement::Bet) < rules_.NeededBets)
        return Refusal("Today's deposits or bets are not enough yet.");
      return Sign(day);
    }
    for (const auto& [count, reward] : kSignInMilestones) {
      if (type != "CUMULATE_SIGN" || count != day || MilestoneStatus(count) != "CAN_SIGN") continue;
      // Recorded ahead of the payment, so that a repeated request finds the chest finished.
      cycle_.Milestones.insert(count);
      return Pay(reward);
    }
    return Refusal("This reward has been claimed or is not available.");
  }

  HttpReply CheckReSign(const HttpRequest& request) const {
    // Called for its checks alone: it throws if the day is not a missed one.
    NamedMissedDay(request);
    const JsonValue way = JsonValue::Object({{"reSignWay", rules_.ReSignWay},
                                             {"targetAmount", rules_.ReSignAmount},
                                             {"differenceAmount", MissingForReSign()}});
    return Success(JsonValue::Object(
        {{"isAvailable", MissingForReSign().IsZero()}, {"reSignInfo", JsonValue::Array({way})}}));
  }

  // The price is settled before the day is signed. Coins are taken away, whereas deposits and bets
  // stay in the ledger and are used up by the count in ReSigns.
  HttpReply ReSign(const HttpRequest& request) {
    const int day = NamedMissedDay(request);
    if (MissingForReSign() > 0) return Refusal("The condition for a missed day's check-in is not met yet.");
    if (rules_.ReSignWay == "PLATFORM_COIN_RESIGN") player_.Coins -= rules_.ReSignAmount;
    ++calendar_.ReSigns[calendar_.DaysPassed()];
    return Sign(day);
  }

 private:
  // The player's deposits or bets of the present calendar day, not to be confused with the
  // calendar's Today, which is a day's number.
  Decimal Today(Movement kind) const { return player_.Ledger.Sum(kind, PlatformTime::Day()); }
  int VipPercent() const { return 5 * Vip::GradeOf(player_); }

  // The order matters: a signed day is finished even if it is today. The number isn't checked
  // here, so 0 or less would come out as a missed day.
  QString DayStatus(int day) const {
    if (cycle_.Signed.contains(day)) return "FINISHED_SIGN";
    if (day == calendar_.Today()) return "CAN_SIGN";
    return day < calendar_.Today() && rules_.ReSignWay != "FALSE" ? "RE_SIGN" : "UN_SIGN";
  }
  QString MilestoneStatus(int count) const {
    if (cycle_.Milestones.contains(count)) return "FINISHED_SIGN";
    return std::ssize(cycle_.Signed) >= count ? "CAN_SIGN" : "UN_SIGN";
  }
  // The record of a day or a chest. It names no picture, so that the client shows its own.
  static JsonValue Row(int day, const QString& status, int reward) {
    return JsonValue::Object(
        {{"day", day}, {"signStatus", status}, {"rewardAmount", reward}, {"iconPath", ""}});
  }

  // Refuses a request from an earlier cycle, where the same number meant another day. The range of
  // the day is left to the callers.
  int NamedDay(const HttpRequest& request) const {
    if (request.Needed("signVersion").ToText() != calendar_.Version())
      throw Refused("A new check-in week has begun.");
    return static_cast<int>(request.Needed("day").ToInt64());
  }
  // Needs just the lower bound, because "RE_SIGN" already implies a day before today.
  int NamedMissedDay(const HttpRequest& request) const {
    const int day = NamedDay(request);
    if (day < 1 || DayStatus(day) != "RE_SIGN") throw Refused("This day can't be checked in afterwards.");
    return day;
  }

  // How much the player still lacks to make up for a missed day. Deposits and bets count for one missed day
  // only.
  Decimal MissingForReSign() const {
    // With an amount of 100, one day made up for today and deposits of 150, the player holds 50
    // and lacks 50.
    const Decimal spent = rules_.ReSignAmount * calendar_.ReSigns[calendar_.DaysPassed()];
    // Coins need no deduction for earlier days, since ReSign has already taken them from the
    // account.
    const Decimal held =
        rules_.ReSignWay == "PLATFORM_COIN_RESIGN"
            ? player_.Coins
            : Today(rules_.ReSignWay == "BET_RESIGN" ? Movement::Bet : Movement::Deposit) - spent;
    return std::max(Decimal(), rules_.ReSignAmount - held);
  }

  // The day must be within 1 to 7, which Claim and ReSign ensure through its status.
  HttpReply Sign(int day) {
    cycle_.Signed.insert(day);
    return Pay(kDailySignRewards[day - 1]);
  }
  HttpReply Pay(int reward) {
    // At VIP3 the bonus is 15 percent, so a reward of 12 becomes 12 * 115 * 0.01 = 13.8.
    const Decimal amount = Decimal(reward * (100 + VipPercent())) * 0.01_m;
    JsonValue result = Rewards::Pay(platform_, player_, kSignIn, amount);
    result.Set("status", true);
    result.Set("rewardAmount", amount);
    return Success(result);
  }

  Platform& platform_;
  Account& player_;
  const SignInRules& rules_;
  SignInCalendar& calendar_;
  // Must stay below calendar_: members are initialised in the order of their declaration, and this
  // one comes from calendar_.Cycle().
  SignInCycle& cycle_;
};

}  // namespace

SANDBOX_ACTIVITY(SignIn) {
  activity.Id = kSignIn;
  activity.Type = "sign";
  activity.Art = {"Daily Check-in", "A gift on each of seven days", Emblem::Gift, Emblem::Star, 160, 45};
  activity.Description =
      "• Check in once a day. The rewards grow for seven days, then a new week begins.\n"
      "• Three, five and seven check-ins each open an extra chest.\n"
      "• Every VIP level adds 5% to your rewards.\n"
      "• Rewards need a turnover of twice their amount.";
  activity.IsListed = false;
  // The description tells the players this multiple in words, so the two have to change together.
  activity.AuditMultiple = 2;
  activity.Info = [](Platform&, Account*, JsonValue& info) { info.Set("signTaskActive", true); };
  activity.Home = [](Platform& platform, Account* player, JsonValue& home) {
    home.Set("homePop", player && SignInSheet(platform, *player).IsTodayOpen());
  };
  activity.RedDots = [](Platform& platform, Account& player, JsonValue& dots) {
    dots.Set("signIn", SignInSheet(platform, player).HasAnythingDue());
  };
}

SANDBOX_AREA(SignIn) {
  // Wraps a step, which is a lambda or a method of the sheet, into a handler that needs a player
  // and a running activity. The step is captured by value because the handler outlives this
  // function, and every request gets a fresh sheet.
  const auto onSheet = [&](auto step) {
    return platform.ForPlayer([&platform, step](Account& player, const HttpRequest& request) {
      Activities::NeedRunning(platform, kSignIn);
      return std::invoke(step, SignInSheet(platform, player), request);
    });
  };
  // Doesn't use onSheet, since it also answers guests and a stopped activity, with false instead
  // of a refusal.
  router.Get("/activity-api/activitySign/homePop", [&](const HttpRequest& request) {
    Account* player = platform.Player(request);
    return Success(player && Activities::IsRunning(platform, kSignIn) &&
                   SignInSheet(platform, *player).IsTodayOpen());
  });
  router.Get("/activity-api/activitySign/process",
             onSheet([](const SignInSheet& sheet, const HttpRequest&) { return Success(sheet.Process()); }));
  router.Post("/activity-api/activitySign/reward", onSheet(&SignInSheet::Claim));
  router.Post("/activity-api/activitySign/reSignCheck", onSheet(&SignInSheet::CheckReSign));
  router.Post("/activity-api/activitySign/reSign", onSheet(&SignInSheet::ReSign));

  // Changes the rules in place. The present values serve as fallbacks, so that an order can name
  // just the fields it wants to change.
  router.Control("PUT", "sign-in", [&](const JsonValue& order) {
    SignInRules& rules = platform.State<SignInRules>();
    if (order.Contains(u"reSignWay")) rules.ReSignWay = order["reSignWay"].ToText();
    rules.ReSignAmount = order["reSignAmount"].ToDecimal(rules.ReSignAmount);
    rules.NeededDeposits = order["needDeposit"].ToDecimal(rules.NeededDeposits);
    rules.NeededBets = order["needBet"].ToDecimal(rules.NeededBets);
  });
}
