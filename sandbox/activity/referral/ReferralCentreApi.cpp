// Answers the agent centre's requests: a player's bonuses for invitations, his shares of the referral wheel
// and his commission, as sums and as records.

#include "activity/referral/Invitations.h"
#include "activity/referral/Team.h"
#include "platform/Area.h"

namespace {

// Rows of one kind of income, and the name under which each has its amount.
struct IncomeRows {
  const char* AmountKey;
  std::vector<JsonValue> Rows;

  Decimal Total() const {
    Decimal sum;
    for (const JsonValue& row : Rows) sum += row[AmountKey].ToDecimal();
    return sum;
  }
};

IncomeRows WheelIncome(Platform& platform, Account& player, Period period) {
  IncomeRows income{"bonusAmount", {}};
  for (const InvitationBonus& bonus : Invitations::Bonuses(platform, player, period)) {
    if (bonus.Type != "recommend_wheel") continue;
    income.Rows.push_back(JsonValue::Object(
        {{"receiveTime", bonus.Time}, {"sourceUsername", bonus.FriendName}, {"bonusAmount", bonus.Amount}}));
  }
  return income;
}

IncomeRows InvitationIncome(Platform& platform, Account& player, Period period) {
  IncomeRows income{"bonus", {}};
  for (const InvitationBonus& bonus : Invitations::Bonuses(platform, player, period)) {
    if (bonus.Type == "recommend_wheel") continue;
    income.Rows.push_back(JsonValue::Object({{"receiveTime", bonus.Time},
                                             {"username", bonus.FriendName},
                                             {"bonusType", bonus.Type},
                                             {"bonus", bonus.Amount}}));
  }
  return income;
}

IncomeRows CommissionIncome(Platform& platform, Account& player, Period period) {
  IncomeRows income{"bonus", {}};
  for (const Settlement& day : Team(platform, player).Settlements(period))
    income.Rows.push_back(JsonValue::Object({{"settlementTime", day.Time},
                                             {"receiveStatus", day.IsClaimed ? "01" : "00"},
                                             {"bonus", day.Amount}}));
  return income;
}

Decimal ReferralIncome(Platform& platform, Account& player, Period period = {}) {
  Decimal sum = CommissionIncome(platform, player, period).Total();
  for (const InvitationBonus& bonus : Invitations::Bonuses(platform, player, period)) sum += bonus.Amount;
  return sum;
}

JsonValue ReferralOverview(Platform& platform, Account& player) {
  const Team team(platform, player);
  Decimal deposits;
  Decimal bets[Team::kLevels];
  for (const TeamMember& member : team.Members()) {
    deposits += member.Player->Ledger.Sum(Movement::Deposit);
    bets[member.Level - 1] += member.Player->Ledger.Turnover();
  }
  return JsonValue::Object({{"todayIncome", ReferralIncome(platform, player, PlatformTime::Day())},
                            {"yesterdayIncome", ReferralIncome(platform, player, PlatformTime::Day(-1))},
                            {"allIncome", ReferralIncome(platform, player)},
                            {"recommendedNum", team.CountOn(1)},
                            {"validRecommendedNum", Invitations::ValidFriends(platform, player)},
                            {"subordinatesRechargeAmount", deposits},
                            {"levelOneBetAmount", bets[0]},
                            {"levelTwoBetAmount", bets[1]},
                            {"levelThreeBetAmount", bets[2]}});
}

JsonValue IncomeBySource(Platform& platform, Account& player, const char* type, Period period) {
  QHash<QString, Decimal> sums;
  for (const InvitationBonus& bonus : Invitations::Bonuses(platform, player, period))
    sums[bonus.Type] += bonus.Amount;
  const Team team(platform, player);
  int newMembers = 0;
  int depositors = 0;
  Decimal deposits;
  for (const TeamMember& member : team.Members()) {
    newMembers += period.Holds(member.Player->CreatedAt) ? 1 : 0;
    depositors += member.Player->Ledger.Of(Movement::Deposit, period).empty() ? 0 : 1;
    deposits += member.Player->Ledger.Sum(Movement::Deposit, period);
  }
  return JsonValue::Object({{"type", type},
                            {"total", ReferralIncome(platform, player, period)},
                            {"recommendWheelBonusAmount", sums.value("recommend_wheel")},
                            {"recommendRegisterBonusAmount", sums.value("recommend_register")},
                            {"recommendRechargeBonusAmount", sums.value("recommend_recharge")},
                            {"recommendBetBonusAmount", sums.value("recommend_bet")},
                            {"recommendExtBonusAmount", sums.value("recommend_ext")},
                            {"commissionBonusAmount", CommissionIncome(platform, player, period).Total()},
                            {"newSubordinates", newMembers},
                            {"rechargeNum", depositors},
                            {"rechargeAmount", deposits},
                            {"validRecommendedNum", Invitations::ValidFriends(platform, player, period)}});
}

// The ten who have earned most, among the accounts and some made-up agents.
JsonValue ReferralRanking(Platform& platform) {
  struct Earner {
    QString Name;
    QString Avatar;
  };
  std::multimap<Decimal, Earner, std::greater<>> earners;
  for (Account* account : platform.Accounts.All())
    if (!platform.Accounts.ReferredBy(*account).empty())
      earners.emplace(ReferralIncome(platform, *account), Earner{account->MaskedName(), account->Avatar});
  for (int number = 1; number <= 8; ++number)
    earners.emplace(8400 / (number + 2),
                    Earner{QStringLiteral("demo***%1").arg(number), QString::number(number + 3)});
  JsonValue rows = JsonValue::Array();
  for (const auto& [income, earner] : earners) {
    if (rows.Items().size() == 10) break;
    rows.Append(JsonValue::Object({{"rank", QString::number(rows.Items().size() + 1)},
                                   {"playerName", earner.Name},
                                   {"profileIcon", "/demo/avatars/" + earner.Avatar + ".png"},
                                   {"bonusAmount", income}}));
  }
  return rows;
}

}  // namespace

SANDBOX_AREA(ReferralCentre) {
  const QString centre = "/activity-api/allRecommend/";
  router.Get(centre + "overview", platform.ForPlayer([&](Account& player, const HttpRequest&) {
    return Success(ReferralOverview(platform, player));
  }));
  router.Get(centre + "bonusRank", [&](const HttpRequest&) { return Success(ReferralRanking(platform)); });
  router.Get(centre + "incomeOverview", platform.ForPlayer([&](Account& player, const HttpRequest&) {
    return Success(JsonValue::Array({IncomeBySource(platform, player, "today", PlatformTime::Day()),
                                     IncomeBySource(platform, player, "yesterday", PlatformTime::Day(-1)),
                                     IncomeBySource(platform, player, "all", {})}));
  }));

  const auto addRecords = [&](const QString& name, IncomeRows (*source)(Platform&, Account&, Period)) {
    const auto read = [&platform, source](Account& player, const HttpRequest& request) {
      return source(platform, player,
                    {request.Needed("startDate").ToInt64(), request.Needed("endDate").ToInt64() + 1});
    };
    router.Post(centre + name + "List",
                platform.ForPlayer([read](Account& player, const HttpRequest& request) {
                  return Success(PageOf(read(player, request).Rows, request.Needed("pageNumber").ToInt64(),
                                        request.Needed("pageSize").ToInt64()));
                }));
    router.Post(centre + name + "Total",
                platform.ForPlayer([read](Account& player, const HttpRequest& request) {
                  return Success(read(player, request).Total());
                }));
  };
  addRecords("recommendWheelBonus", WheelIncome);
  addRecords("commissionBonus", CommissionIncome);
  addRecords("recommendBonus", InvitationIncome);
}
