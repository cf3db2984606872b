// Commission can be claimed as soon as a member of the team has deposited or bet.

#include "activity/Rewards.h"
#include "activity/referral/Team.h"
#include "platform/Area.h"

namespace {

// Names the activity and is also the source under which claimed commission is paid.
constexpr const char* kCommission = "commission";

// Filters the whole team first and cuts out the page afterwards, so the pages cover just the
// matching members. The total and the numbers by level still describe the whole team, whatever the
// filter.
HttpReply TeamList(Platform& platform, Account& player, const HttpRequest& request) {
  const Team team(platform, player);
  const QString name = request.Field("userName").ToText();
  const QString level = request.Field("levelId").ToText();
  std::vector<JsonValue> rows;
  for (const TeamMember& member : team.Members()) {
    const Account& account = *member.Player;
    // The search accepts a part of the username but only a complete id. An empty name is contained
    // in every username, so it filters nothing.
    if (!account.Username.contains(name) && account.Id != name) continue;
    // An empty level means all levels. Text that isn't a number is read as 0.
    if (!level.isEmpty() && level.toInt() != member.Level) continue;
    rows.push_back(JsonValue::Object({{"id", account.Id},
                                      {"uid", account.Id},
                                      {"userName", account.Username},
                                      {"createTime", account.CreatedAt},
                                      {"levelId", member.Level},
                                      {"bonus", Team::CommissionFrom(member)}}));
  }
  const JsonValue page =
      PageOf(rows, request.Needed("pageNumber").ToInt64(), request.Needed("pageSize").ToInt64());
  return Success(JsonValue::Object(
      {{"teamTotal", team.Members().size()}, {"teamNumMap", team.Levels()}, {"teamDetailResultPage", page}}));
}

// An unknown name is refused and doesn't fall back to "ALL", so a new period in the client needs a
// line here.
Period CommissionPeriod(const QString& name) {
  if (name == "ALL") return {};
  if (name == "WEEK") return PlatformTime::Week();
  if (name == "CURRENT_MONTH") return PlatformTime::Month();
  if (name == "LAST_MONTH") return PlatformTime::Month(-1);
  throw Refused("There is no such period");
}

// The period limits the rows but not availableTotalBonus, which covers everything unclaimed. It is
// the sum that ClaimCommission expects back as totalBonus, so the two must come from the same
// call.
HttpReply CommissionList(Platform& platform, Account& player, const HttpRequest& request) {
  const Team team(platform, player);
  std::vector<JsonValue> rows;
  for (const Settlement& day :
       team.Settlements(CommissionPeriod(request.Needed("commissionDateType").ToText()))) {
    rows.push_back(JsonValue::Object({{"settlementTime", PlatformTime::Format(day.Time, "yyyy-MM-dd")},
                                      {"receiveStatus", day.IsClaimed ? "01" : "00"},
                                      {"bonus", day.Amount}}));
  }
  const JsonValue page =
      PageOf(rows, request.Needed("pageNumber").ToInt64(), request.Needed("pageSize").ToInt64());
  return Success(JsonValue::Object({{"availableTotalBonus", team.Unclaimed()}, {"resultPage", page}}));
}

// Pays all unclaimed commission at once; there is no claim for a single day or a part. Unlike the
// offers that go through Earn, it pays directly and has no reward waiting to be claimed.
HttpReply ClaimCommission(Platform& platform, Account& player, const HttpRequest& request) {
  Activities::NeedRunning(platform, kCommission);
  Team team(platform, player);
  // Read before MarkClaimed and kept, because the same sum is compared, then paid after the
  // settlements are marked.
  const Decimal amount = team.Unclaimed();
  if (amount.IsZero()) return Refusal("There is no commission to claim.");
  // The player must claim the sum that he saw. If the page showed 12.50 and a friend's bet has
  // since raised it to 13.00, the claim is refused and nothing is marked or paid.
  if (request.Needed("totalBonus").ToDecimal() != amount)
    return Refusal("Your commission has changed. Please look again.");
  team.MarkClaimed();
  return Success(Rewards::Pay(platform, player, kCommission, amount));
}

}  // namespace

SANDBOX_ACTIVITY(TeamCommission) {
  activity.Id = kCommission;
  activity.Type = "commission";
  activity.Art = {"Team Commission", "Earn on three levels", Emblem::Chips, Emblem::Coins, 190, 45};
  // The rates are written out here, while the detail below takes them from Team, so a change there
  // must be repeated in this text. By the text, a deposit of 1000 brings 20 on the first level, 10
  // on the second and 5 on the third.
  activity.Description =
      "<p>Your friends, their friends and theirs are your team.</p>"
      "<ol><li>You earn 1% of the bets and 2% of the deposits of your own friends.</li>"
      "<li>The second level brings half of that, the third a quarter.</li>"
      "<li>Commission needs no turnover and never lapses.</li></ol>";
  activity.Order = 65;
  activity.AuditMultiple = 0;
  // A guest sees the rates with a count of 0. The number of direct players covers the first level
  // alone, not the whole team.
  activity.Detail = [](Platform& platform, Account* player, JsonValue& detail) {
    detail.Set("commission",
               JsonValue::Object({{"directPlayersNum", player ? Team(platform, *player).CountOn(1) : 0},
                                  {"commissionBet", Team::BetRate()},
                                  {"commissionDeposit", Team::DepositRate()},
                                  {"maximumPayoutRatio", Team::DepositRate()}}));
  };
  // Guests get an amount of 0, since a Team can't be built without an account.
  activity.Info = [](Platform& platform, Account* player, JsonValue& info) {
    Activities::MergeInto(info, "myBounds",
                          {{"commissionId", kCommission},
                           {"commissionWallet", player ? Team(platform, *player).Unclaimed() : 0}});
  };
  // The dot follows the unclaimed sum, so it goes once a claim has marked everything and returns
  // with new commission.
  activity.RedDots = [](Platform& platform, Account& player, JsonValue& dots) {
    if (Team(platform, player).Unclaimed() > 0) Activities::AddRedDot(dots, kCommission);
  };
  activity.Participation = [name = activity.Name()](Platform& platform, Account& player,
                                                    JsonValue& participation) {
    const Team team(platform, player);
    participation.Set("commissionParticipationResult", JsonValue::Object({{"activityName", name},
                                                                          {"activityId", kCommission},
                                                                          {"teamTotal", team.Unclaimed()},
                                                                          {"teamNumMap", team.Levels()}}));
  };
  // Commission has no reward record to list, so the message is put together here. Its record id is
  // made from today's date. The audit of 0 matches AuditMultiple: the money can be withdrawn
  // without further bets.
  activity.Unclaimed = [name = activity.Name()](Platform& platform, Account& player, JsonValue& unclaimed) {
    const Decimal amount = Team(platform, player).Unclaimed();
    if (amount.IsZero()) return;
    Activities::AppendTo(
        unclaimed, "bonusMessage",
        JsonValue::Object(
            {{"activityName", name},
             {"activityType", "commission"},
             {"amount", amount},
             {"audit", 0},
             {"messageId", kCommission},
             {"recordId", Platform::RewardId(PlatformTime::Format(PlatformTime::Now(), "yyyyMMdd"))},
             {"walletType", "wallet_withdrawable"}}));
  };
}

SANDBOX_AREA(TeamCommission) {
  // Binds the platform as the first argument, which leaves handlers that take the player and the
  // request, as ForPlayer calls them. Without std::ref, bind_front would try to store a copy of
  // the platform.
  const auto forPlayer = [&](auto answer) {
    return platform.ForPlayer(std::bind_front(answer, std::ref(platform)));
  };
  router.Post("/activity-api/commission/record/teamList", forPlayer(TeamList));
  router.Post("/activity-api/commission/record/bonusList", forPlayer(CommissionList));
  router.Get("/activity-api/commission/record/receiveReward", forPlayer(ClaimCommission));
}
