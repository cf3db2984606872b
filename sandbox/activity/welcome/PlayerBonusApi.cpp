// Bonuses for registering, for a day's first login and for the tasks that complete a profile.

#include <QSet>

#include "activity/Rewards.h"
#include "platform/Area.h"
#include "wallet/FundAccounts.h"

namespace {

// The first two ids double as the key that marks a bonus as paid or as the name of its activity:
// the register bonus is both, while the profile tasks share one activity and are told apart by
// their Way.
constexpr const char* kProfileTasks = "profile-tasks";
constexpr const char* kRegisterBonus = "register-bonus";
constexpr const char* kLoginBonus = "login-bonus";
constexpr int kRegisterBonusAmount = 28;
constexpr int kLoginBonusAmount = 3;

// Way is what a client sends as taskWay and also the key under which a payment is remembered, so
// the keys preset in PaidPlayerBonuses must be spelled the same. Key only builds field names in
// the condition answer.
struct ProfileTask {
  const char* Way;
  const char* Key;
  int Amount;
  bool (*IsDone)(Account&);
};
// The nickname task counts as done once the nickname doesn't end in a space and the last four
// characters of the player's Id: for the Id 100234, "Guest 0234" is not done and "Guest" is.
constexpr ProfileTask kAllProfileTasks[] = {
    {"PHONE", "phone", 10, [](Account& player) { return !player.Phone.isEmpty(); }},
    {"EMAIL", "email", 8, [](Account& player) { return !player.Email.isEmpty(); }},
    {"WITHDRAW_ACCOUNT", "withdrawAccount", 15,
     [](Account& player) { return player.State<FundAccounts>().HasAny(); }},
    {"NICKNAME", "nickname", 5,
     [](Account& player) { return !player.Nickname.endsWith(' ' + player.Id.right(4)); }}};

// One set per player serves the three activities: it holds the Way of a task, the id of the
// register bonus or a day in digits. A demo account starts with three keys in it, so GrantOnce
// answers those with 0.
struct PaidPlayerBonuses {
  explicit PaidPlayerBonuses(Account& account) {
    if (account.IsDemo) Keys = {kRegisterBonus, "PHONE", "WITHDRAW_ACCOUNT"};
  }
  QSet<QString> Keys;
};

// Open means not yet paid while the activity runs. Whether the player has done the task isn't
// looked at, so ClaimProfileTask can still refuse an open one.
bool IsTaskOpen(Platform& platform, Account& player, const QString& way) {
  return Activities::IsRunning(platform, kProfileTasks) &&
         !player.State<PaidPlayerBonuses>().Keys.contains(way);
}

// Pays a bonus unless the player has had it. Then the answer is an amount of 0 and no refusal, because
// clients ask at every occasion.
JsonValue GrantOnce(Platform& platform, Account& player, const char* activityId, const QString& key,
                    int amount) {
  QSet<QString>& paid = player.State<PaidPlayerBonuses>().Keys;
  // An activity that isn't running leaves the key unused, so the bonus can still be claimed once
  // it runs.
  if (!Activities::IsRunning(platform, activityId) || paid.contains(key))
    return JsonValue::Object({{"receiveStatus", false}, {"rewardState", false}, {"amount", 0}});
  // The set is a reference into the player's state, so the insert lasts and a later claim with the
  // same key ends above.
  paid.insert(key);
  JsonValue result = Rewards::Pay(platform, player, activityId, amount);
  result.Set("rewardState", true);
  result.Set("activityName", Activities::Find(activityId)->Name());
  result.Set("amount", amount);
  return result;
}

HttpReply ClaimProfileTask(Platform& platform, Account& player, const HttpRequest& request) {
  const auto* task =
      std::ranges::find(kAllProfileTasks, request.Needed("taskWay").ToText(), &ProfileTask::Way);
  // The test for the end comes first, since IsDone can't be read through the end pointer. An
  // unknown taskWay gets the same refusal as an unfinished task; a done task that was paid before
  // passes and gets GrantOnce's 0.
  if (task == std::end(kAllProfileTasks) || !task->IsDone(player))
    return Refusal("This task is not done yet.");
  JsonValue result = GrantOnce(platform, player, kProfileTasks, task->Way, task->Amount);
  result.Set("taskWay", task->Way);
  return Success(result);
}

}  // namespace

SANDBOX_ACTIVITY(ProfileTasks) {
  activity.Id = kProfileTasks;
  activity.Type = "player_bonus";
  activity.Art = {"Profile Bonus", "Complete your profile", Emblem::Star, Emblem::Gift, 200, 45};
  activity.IsListed = false;
  activity.RedDots = [](Platform& platform, Account& player, JsonValue& dots) {
    dots.Set("nickname", IsTaskOpen(platform, player, "NICKNAME"));
  };
}

SANDBOX_ACTIVITY(RegisterBonus) {
  activity.Id = kRegisterBonus;
  activity.Type = "register_bonus";
  activity.Art = {"Welcome Bonus", "For every new player", Emblem::Gift, Emblem::Coins, 340, 45};
  activity.IsListed = false;
  activity.AuditMultiple = 3;
  activity.Info = [](Platform&, Account*, JsonValue& info) {
    info.Set("registerBonus", JsonValue::Object({{"isActive", true}, {"amount", kRegisterBonusAmount}}));
  };
}

SANDBOX_ACTIVITY(LoginBonus) {
  activity.Id = kLoginBonus;
  activity.Type = "login_bonus";
  activity.Art = {"Login Bonus", "Once a day", Emblem::Bell, Emblem::Coins, 40, 200};
  activity.IsListed = false;
  activity.IsOnAtStart = false;
  activity.Info = [](Platform&, Account*, JsonValue& info) { info.Set("loginBonusActive", true); };
}

SANDBOX_AREA(PlayerBonuses) {
  router.Get("/activity-api/playerBonus/condition",
             platform.ForPlayer([&](Account& player, const HttpRequest&) {
               JsonValue tasks;
               for (const ProfileTask& task : kAllProfileTasks) {
                 tasks.Set(task.Key + QStringLiteral("RewardAmount"), task.Amount);
                 tasks.Set(task.Key + QStringLiteral("RewardState"), IsTaskOpen(platform, player, task.Way));
               }
               return Success(tasks);
             }));
  router.Get("/activity-api/playerBonus/totalRewardInfo",
             platform.ForPlayer([&](Account& player, const HttpRequest&) {
               // While the activity runs, a player who has claimed nothing gets 10 + 8 + 15 + 5 =
               // 38, and such a demo account 8 + 5 = 13.
               int open = 0;
               for (const ProfileTask& task : kAllProfileTasks)
                 open += IsTaskOpen(platform, player, task.Way) ? task.Amount : 0;
               return Success(JsonValue::Object({{"isCanReward", open > 0}, {"totalAmount", open}}));
             }));
  router.Post("/activity-api/playerBonus/reward",
              platform.ForPlayer(std::bind_front(ClaimProfileTask, std::ref(platform))));
  router.Post(
      "/activity-api/registerBonus/reward", platform.ForPlayer([&](Account& player, const HttpRequest&) {
        return Success(GrantOnce(platform, player, kRegisterBonus, kRegisterBonus, kRegisterBonusAmount));
      }));
  // The key is the current day, so a new day brings a new key and another 3, while a second claim
  // on the same day gets 0.
  router.Post("/activity-api/loginBonus/reward", platform.ForPlayer([&](Account& player, const HttpRequest&) {
    return Success(GrantOnce(platform, player, kLoginBonus,
                             PlatformTime::Format(PlatformTime::Now(), "yyyyMMdd"), kLoginBonusAmount));
  }));
}
