/*
 * Pays one fixed bonus to a player who verifies a phone and adds a withdrawal account before the
 * first deposit. Quests reads this progress from the account whenever it is needed, so no progress
 * is stored here. Accrue turns finished quests into a reward, the apply route claims it, and the
 * status, the client's records and IsOver are worked out from Quests together with that reward. A
 * null player is a guest, and the functions that build records accept one.
 */
#include "account/Identity.h"
#include "activity/offers/Terms.h"
#include "wallet/FundAccounts.h"

namespace Offers::Rookie {

// Both the activity's id and the key of its reward. HasClaimed and StatusOf find the reward by
// this pair, so it must match what Accrue passes to Earn.
const QString kId = "rookie";
constexpr int kBonus = 77;
// The bonus can be withdrawn only after these deposits, as the site's rules for withdrawals ask.
constexpr int kLeastDeposits = 100;
// The turnover as a multiple of the bonus: 2 * 77 = 154 in bets.
constexpr int kAudit = 2;

// A snapshot taken when it is constructed, so it doesn't follow later changes to the account. For
// a guest every flag is false.
struct Quests {
  explicit Quests(Account* player)
      : HasPhone(player && !player->Phone.isEmpty()),
        IsPhoneVerified(player && player->State<Identity>().IsPhoneVerified),
        HasWithdrawAccount(player && player->State<FundAccounts>().HasAny()),
        HasDeposited(player && player->Ledger.Sum(Movement::Deposit) > 0) {}

  // A phone number that is merely entered doesn't count. The deposit is left out too, because
  // callers treat it as the end of the quests and not as one of them.
  bool AreDone() const { return IsPhoneVerified && HasWithdrawAccount; }

  bool HasPhone;
  bool IsPhoneVerified;
  bool HasWithdrawAccount;
  bool HasDeposited;
};

// A reward that exists but is no longer due counts as claimed. Guests and players who never earned
// it get false.
bool HasClaimed(Platform& platform, Account* player) {
  const auto reward = player ? Earned(platform, *player, kId, kId) : std::nullopt;
  return reward && !reward->IsDue();
}

// "02" stands for claimed, "03" for a deposit made without the reward having been earned, and "01"
// for the rest, guests included. HasDeposited must be tested first: it is false for a guest, so
// the null player is never dereferenced.
const char* StatusOf(Platform& platform, Account* player) {
  if (HasClaimed(platform, player)) return "02";
  return Quests(player).HasDeposited && !Earned(platform, *player, kId, kId) ? "03" : "01";
}

// Whether nothing is left to claim. A deposit ends the quests, but a reward that was earned before stays.
bool IsOver(Platform& platform, Account& player) {
  return HasClaimed(platform, &player) ||
         (Quests(&player).HasDeposited && Rewards::Due(platform, player, kId).empty());
}

JsonValue WithRules(JsonValue record) {
  record.Set("registerType", "phone_verified");
  record.Set("bindWithdrawAccountActive", true);
  record.Set("downloadAppAndLoginActive", true);
  return record;
}

JsonValue ConditionOf(Account* player) {
  const Quests quests(player);
  JsonValue record = JsonValue::Object({{"hasPhoneVerified", quests.IsPhoneVerified},
                                        {"hasWithdrawAccount", quests.HasWithdrawAccount},
                                        {"hasAppLogin", player != nullptr},
                                        {"hasRecharged", quests.HasDeposited},
                                        {"isConditionMet", quests.AreDone()},
                                        {"canReceiveOnPWA", false}});
  // The fields below are read from the account, so a guest's record ends here.
  if (!player) return record;
  const auto text = [](qint64 time) { return PlatformTime::Format(time, "yyyy-MM-dd HH:mm:ss"); };
  record.Set("playerPhoneNumber", player->Phone);
  record.Set("hasAppLoginTime", text(player->CreatedAt));
  // A sum above 0 means that there is at least one deposit, which front() needs.
  if (quests.HasDeposited)
    record.Set("firstRechargeTime", text(player->Ledger.Of(Movement::Deposit).front().Time));
  return record;
}

void Describe(Platform& platform, Account* player, JsonValue& detail) {
  const JsonValue config = JsonValue::Object({{"bonusWallet", kBonus},
                                              {"accumulateRechargeAmount", kLeastDeposits},
                                              {"withdrawAudit", kAudit},
                                              {"limitedIp", false},
                                              {"limitedDevice", false}});
  detail.Set("rookieDetailVo", JsonValue::Object({{"rookieConfig", WithRules(config)},
                                                  {"status", StatusOf(platform, player)},
                                                  {"rookieCondition", WithRules(ConditionOf(player))}}));
}

void AddInfo(Platform& platform, Account* player, JsonValue& info) {
  const Quests quests(player);
  // False for a guest. The test for activityId below relies on that: it stops at !hasClaimed and
  // doesn't touch the null player.
  const bool hasClaimed = HasClaimed(platform, player);
  JsonValue rookie = JsonValue::Object({{"isActive", true},
                                        {"hasApplied", hasClaimed},
                                        {"hasRecharged", quests.HasDeposited},
                                        {"hasPhoneVerified", quests.HasPhone},
                                        {"hasLimitReached", false},
                                        {"isConditionMet", quests.AreDone()},
                                        {"amount", kBonus}});
  // The withdrawal page tells the limit for as long as the activity is named here.
  if (!hasClaimed || player->Ledger.Sum(Movement::Deposit) < kLeastDeposits) rookie.Set("activityId", kId);
  info.Set("rookieConfigResult", rookie);
}

SANDBOX_ACTIVITY(Rookie) {
  activity.Id = kId;
  activity.Type = "rookie";
  activity.Art = {"Newcomer Quests", "Three easy steps to ₹ 77", Emblem::Star, Emblem::Gift, 132, 40};
  activity.Description =
      "<p>Verify your phone, add a withdrawal account and log in from the app, before your first deposit.</p>"
      "<ol><li>Once for each player.</li><li>Wager the bonus twice before withdrawing.</li></ol>";
  activity.Order = 18;
  activity.AuditMultiple = kAudit;
  activity.IsOver = IsOver;
  activity.Detail = Describe;
  activity.Info = AddInfo;
  // For ordinary players the reward must accrue before the first deposit, since afterwards this
  // adds nothing. Dating it to the registration lets Earn mark it as claimed for a demonstration
  // account that is old enough.
  activity.Accrue = [](Platform& platform, Account& player) {
    // The demonstration account did its quests before its history of deposits.
    if (const Quests quests(&player); quests.AreDone() && (!quests.HasDeposited || player.IsDemo))
      Earn(platform, player, {.ActivityId = kId, .Key = kId, .Amount = kBonus, .Time = player.CreatedAt});
  };
  activity.Participation = [](Platform& platform, Account& player, JsonValue& result) {
    if (!IsOver(platform, player))
      result.Set("rookieParticipationResult",
                 JsonValue::Object({{"rewardAmount", kBonus}, {"rewardStatus", false}}));
  };
}

SANDBOX_AREA(Rookie) {
  router.Post("/activity-api/rookie/apply", platform.ForPlayer([&](Account& player, const HttpRequest&) {
    return Rewards::ClaimOf(platform, player, kId);
  }));
}

}  // namespace Offers::Rookie
