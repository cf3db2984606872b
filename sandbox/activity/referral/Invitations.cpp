#include "activity/referral/Invitations.h"

#include "activity/Rewards.h"
#include "platform/Area.h"

namespace {

constexpr const char* kInviteFriends = "recommend";
constexpr int kBonusPerFriend = 10;
constexpr int kFriendsDeposits = 500;
constexpr int kBonusPerDepositor = 50;
constexpr int kFriendsBets = 1000;
constexpr int kBonusPerBettor = 30;
// The numbers of valid friends that open a chest, each with the money in it.
constexpr std::pair<int, int> kInvitationChests[] = {{1, 50},    {3, 100},   {5, 200},    {10, 500},
                                                     {20, 1000}, {50, 3000}, {100, 8000}, {500, 50'000}};
constexpr int kChestsOpenedInDemo = 10;

struct InvitationBook {
  std::vector<InvitationBonus> Paid;
};

struct AgentRules {
  QString Html;
};

// The time at which the account's deposits or bets reached the target, or 0.
qint64 TimeOfReaching(const Account& account, Movement kind, int target) {
  Decimal sum;
  for (const LedgerEntry& entry : account.Ledger.Of(kind)) {
    sum += entry.Amount.Abs();
    if (sum >= target) return entry.Time;
  }
  return 0;
}

void PayInvitationBonuses(Platform& platform, Account& player, const Account& invited) {
  std::vector<InvitationBonus> earned = {
      {"recommend_register", invited.Username, kBonusPerFriend, invited.CreatedAt},
      {"recommend_recharge", invited.Username, kBonusPerDepositor,
       TimeOfReaching(invited, Movement::Deposit, kFriendsDeposits)},
      {"recommend_bet", invited.Username, kBonusPerBettor,
       TimeOfReaching(invited, Movement::Bet, kFriendsBets)}};
  // The bonuses for the demonstration account's friends are history: they are listed, but no money is paid.
  if (invited.IsDemoFriend) earned.push_back({"recommend_wheel", invited.Username, 12, earned[1].Time});

  auto& paid = player.State<InvitationBook>().Paid;
  for (const InvitationBonus& bonus : earned) {
    const auto isSame = [&](const InvitationBonus& each) {
      return each.Type == bonus.Type && each.FriendName == bonus.FriendName;
    };
    if (bonus.Time == 0 || std::ranges::any_of(paid, isSame)) continue;
    paid.push_back(bonus);
    if (!invited.IsDemoFriend) Rewards::Grant(platform, player, kInviteFriends, bonus.Amount);
  }
}

void AccrueInvitations(Platform& platform, Account& player) {
  for (const Account* invited : platform.Accounts.ReferredBy(player))
    PayInvitationBonuses(platform, player, *invited);
  const int64_t valid = Invitations::ValidFriends(platform, player);
  for (const auto& [friends, amount] : kInvitationChests) {
    if (friends > valid) break;
    const qint64 openedAt =
        player.IsDemo && friends <= kChestsOpenedInDemo ? PlatformTime::Day(friends - 15).From : 0;
    Rewards::Offer(platform, player,
                   {.ActivityId = kInviteFriends,
                    .Key = QString::number(friends),
                    .Amount = amount,
                    .Time = openedAt,
                    .ClaimedAt = openedAt});
  }
}

JsonValue InvitationChests(Platform& platform, Account* player) {
  const auto offered = player ? Rewards::Of(platform, *player, kInviteFriends) : std::vector<Reward>();
  JsonValue chests;
  for (const auto& [friends, amount] : kInvitationChests) {
    const auto reward = std::ranges::find(offered, QString::number(friends), &Reward::Key);
    const bool isReached = reward != offered.end();
    chests.Append(JsonValue::Object({{"registerNum", friends},
                                     {"wallet", amount},
                                     {"receive", isReached && !reward->IsDue()},
                                     {"recordId", isReached ? reward->Id : QString()}}));
  }
  return chests;
}

Decimal DueInInvitationChests(Platform& platform, Account* player) {
  Decimal sum;
  if (player)
    for (const Reward& chest : Rewards::Due(platform, *player, kInviteFriends)) sum += chest.Amount;
  return sum;
}

JsonValue InvitationDetail(Platform& platform, Account* player) {
  Decimal received;
  if (player)
    for (const InvitationBonus& bonus : Invitations::Bonuses(platform, *player))
      if (bonus.Type != "recommend_wheel") received += bonus.Amount;
  Decimal allChests;
  for (const auto& chest : kInvitationChests) allChests += chest.second;
  const int perFriend = kBonusPerFriend + kBonusPerDepositor + kBonusPerBettor;
  return JsonValue::Object(
      {{"totalBonus", perFriend},
       {"receivedBonus", received},
       {"expectedTotalBonus", allChests + perFriend * std::rbegin(kInvitationChests)->first},
       {"recommendedNum", player ? platform.Accounts.ReferredBy(*player).size() : 0},
       {"validRecommendedNum", player ? Invitations::ValidFriends(platform, *player) : 0},
       {"register", JsonValue::Object({{"bonus", kBonusPerFriend}})},
       {"recharge", JsonValue::Object({{"rechargeNum", kFriendsDeposits}, {"wallet", kBonusPerDepositor}})},
       {"bet", JsonValue::Object({{"betNum", kFriendsBets}, {"wallet", kBonusPerBettor}})},
       {"ext", InvitationChests(platform, player)},
       {"extCount", std::size(kInvitationChests)},
       {"extRecharge", true},
       {"extBet", true},
       {"condition", "single"},
       {"bonusWay", "single"},
       {"bonusStatus", true},
       {"ipLimit", 0}});
}

JsonValue InvitationParticipation(Platform& platform, Account& player) {
  const auto bonuses = Invitations::Bonuses(platform, player);
  const auto part = [&](const char* type, int each, std::vector<JsonValue::Member> members) {
    const auto count = std::ranges::count(bonuses, type, &InvitationBonus::Type);
    members.insert(members.end(), {{"totalPlayerNum", count}, {"totalBonus", count * each}});
    return JsonValue::Object(members);
  };
  JsonValue result = JsonValue::Object(
      {{"registerBonus", part("recommend_register", kBonusPerFriend, {{"bonus", kBonusPerFriend}})},
       {"rechargeBonus", part("recommend_recharge", kBonusPerDepositor,
                              {{"rechargeNum", kFriendsDeposits}, {"rechargeBonus", kBonusPerDepositor}})},
       {"betBonus",
        part("recommend_bet", kBonusPerBettor, {{"bonusNum", kFriendsBets}, {"bonus", kBonusPerBettor}})}});
  const auto* next = std::ranges::upper_bound(kInvitationChests, Invitations::ValidFriends(platform, player),
                                              {}, &std::pair<int, int>::first);
  if (next != std::end(kInvitationChests))
    result.Set("extraBonus", JsonValue::Object({{"extNum", next->first},
                                                {"bonus", next->second},
                                                {"extBonusRecharge", true},
                                                {"extBonusBet", true}}));
  return result;
}

}  // namespace

std::vector<InvitationBonus> Invitations::Bonuses(Platform& platform, Account& player, Period period) {
  const std::vector<Reward> chests = Rewards::Of(platform, player, kInviteFriends);
  std::vector<InvitationBonus> bonuses = player.State<InvitationBook>().Paid;
  for (const Reward& chest : chests)
    if (!chest.IsDue()) bonuses.push_back({"recommend_ext", player.Username, chest.Amount, chest.ClaimedAt});
  std::erase_if(bonuses, [&](const InvitationBonus& bonus) { return !period.Holds(bonus.Time); });
  std::ranges::stable_sort(bonuses, std::greater(), &InvitationBonus::Time);
  return bonuses;
}

qint64 Invitations::ValidSince(const Account& invited) {
  const qint64 deposited = TimeOfReaching(invited, Movement::Deposit, kFriendsDeposits);
  const qint64 played = TimeOfReaching(invited, Movement::Bet, kFriendsBets);
  return deposited == 0 || played == 0 ? 0 : std::max(deposited, played);
}

int64_t Invitations::ValidFriends(Platform& platform, const Account& player, Period period) {
  return std::ranges::count_if(platform.Accounts.ReferredBy(player), [&](const Account* invited) {
    const qint64 since = ValidSince(*invited);
    return since != 0 && period.Holds(since);
  });
}

void Invitations::ShareWheelBonus(Platform& platform, const Account& winner, const Decimal& bonus) {
  Account* referrer = platform.Accounts.ReferrerOf(winner);
  const Decimal share = (bonus * 0.1_m).Truncate(2);
  if (!referrer || share.IsZero() || !Activities::IsRunning(platform, kInviteFriends)) return;
  referrer->State<InvitationBook>().Paid.push_back(
      {"recommend_wheel", winner.Username, share, PlatformTime::Now()});
  Rewards::Grant(platform, *referrer, kInviteFriends, share);
}

// In the lobby this activity opens the agent centre, because the site's settings name its id for that.
SANDBOX_ACTIVITY(AgentCentre) {
  activity.Id = "agent-centre";
  activity.Type = "custom";
  activity.Art = {"Agent Centre", "Build a team, earn every day", Emblem::Crown, Emblem::Coins, 262, 45};
  activity.Description =
      "<p>Share your link. Every friend who joins and plays earns you bonuses and commission.</p>"
      "<p><img src=\"/demo/activities/agent-centre.png\"><img src=\"/demo/activities/recommend.png\">"
      "<img src=\"/demo/activities/commission.png\"></p>";
  activity.Order = 60;
  activity.Texts = [](Platform& platform, Account*, JsonValue& texts) {
    const QString& rules = platform.State<AgentRules>().Html;
    texts.Set("reommend", JsonValue::Object({{"hasComissionRewardRules", !rules.isEmpty()},
                                             {"comissionRewardRules", rules}}));
  };
}

SANDBOX_ACTIVITY(InviteFriends) {
  activity.Id = kInviteFriends;
  activity.Type = "recommend";
  activity.Art = {"Invite Friends", "Up to ₹ 90 for each", Emblem::Gift, Emblem::Coins, 20, 50};
  activity.Description =
      "<p>Share your link, and earn with every friend who registers through it.</p>"
      "<ol><li>₹ 10 for the registration, ₹ 50 when the friend has deposited ₹ 500, and ₹ 30 for bets of "
      "₹ 1,000.</li>"
      "<li>A friend who has done both is valid, and counts for your chests.</li>"
      "<li>Bonuses need a turnover of their own amount.</li></ol>";
  activity.Order = 60;
  activity.Accrue = AccrueInvitations;
  activity.Detail = [](Platform& platform, Account* player, JsonValue& detail) {
    detail.Set("recommend", InvitationDetail(platform, player));
  };
  activity.Info = [](Platform& platform, Account* player, JsonValue& info) {
    Activities::MergeInto(info, "myBounds",
                          {{"recommendActivityId", kInviteFriends},
                           {"recommendExtBonus", DueInInvitationChests(platform, player)}});
  };
  // The chests aren't listed among unclaimed rewards: they are opened in the activity's own window only.
  activity.Unclaimed = [](Platform&, Account&, JsonValue&) {};
  activity.Participation = [](Platform& platform, Account& player, JsonValue& participation) {
    participation.Set("recommendParticipationResult", InvitationParticipation(platform, player));
  };
  activity.OnBooked = [](Platform& platform, Account& player, const LedgerEntry&) {
    if (Account* const referrer = platform.Accounts.ReferrerOf(player))
      PayInvitationBonuses(platform, *referrer, player);
  };
}

SANDBOX_AREA(InviteFriends) {
  router.Get("/activity-api/recommend/record/list", platform.ForPlayer([&](Account& player,
                                                                           const HttpRequest& request) {
    std::vector<JsonValue> rows;
    for (const InvitationBonus& bonus : Invitations::Bonuses(platform, player)) {
      if (bonus.Type == "recommend_wheel") continue;
      rows.push_back(JsonValue::Object({{"username", bonus.FriendName},
                                        {"rechargeType", bonus.Type},
                                        {"bonus", bonus.Amount},
                                        {"receiveTime", bonus.Time}}));
    }
    return Success(PageOf(rows, request.Needed("pageNo").ToInt64(), request.Needed("pageSize").ToInt64()));
  }));
  router.Control("PUT", "agent-rules", [&](const JsonValue& order) {
    platform.State<AgentRules>().Html = order["html"].ToText();
    return JsonValue::Object();
  });
  router.Control("POST", "friend", [&](const JsonValue& order) {
    Account& referrer = platform.Named(order);
    Account& invited = *platform.Accounts.Register(platform.NewId("friend"), RandomKey(16), false);
    invited.ReferrerId = referrer.Id;
    return JsonValue::Object({{"username", invited.Username}});
  });
}
