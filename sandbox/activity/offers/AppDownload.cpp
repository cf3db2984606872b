/*
 * Runs three gifts that open one day after another, each of which the player joins, bets for and
 * then claims. Joining stores a Wager in the player's Visit; Accrue turns a met wager into a
 * reward, and StatusOf reads both to tell how far a stage has come. The first use of Visit fixes
 * the first day, so callers check Qualifies before they reach for a stage's time, bets or status.
 * Without that check, the days would start to run before the player has deposited enough.
 */
#include "activity/offers/Terms.h"

namespace Offers::AppDownload {

const QString kId = "app-download";
constexpr int kLeastDeposits = 200;
constexpr int kTurnover = 10;
constexpr int kDaysOpen = 3;

// Type serves as the id that the client sends, the key of the joined wager and the key of the
// reward, so the three have to stay the same. Day counts from the player's first day, starting at
// 0.
struct Stage {
  const char* Type;
  const char* AmountKey;
  int Bonus;
  int Day;
};
constexpr Stage kStages[] = {{"app_download_first", "appDownloadFirst", 18, 0},
                             {"app_download_second", "appDownloadSecond", 28, 1},
                             {"app_download_third", "appDownloadThird", 58, 2}};

// The player's stages. The first day is the one on which the app first asks after he has deposited enough,
// since the states of an area are made at their first use.
struct Visit {
  qint64 FirstDay = PlatformTime::Day().From;
  std::map<QString, Wager> Applied;
};

bool Qualifies(const Account& player) {
  return player.Ledger.Sum(Movement::Deposit) >= kLeastDeposits;
}

// The stages overlap, as each opens a day after the one before and stays open for three. Counted
// from day 0, the first covers days 0 to 2, the second 1 to 3 and the third 2 to 4.
Period TimeOf(Account& player, const Stage& stage) {
  const qint64 from = player.State<Visit>().FirstDay + stage.Day * kDay;
  return {from, from + kDaysOpen * kDay};
}

// Null means that the player hasn't joined the stage. The pointer leads into a std::map, so it
// stays valid when other stages are joined.
const Wager* BetsOf(Account& player, const Stage& stage) {
  const auto& applied = player.State<Visit>().Applied;
  const auto found = applied.find(stage.Type);
  return found == applied.end() ? nullptr : &found->second;
}

// The reward is looked at before the time, so a stage whose bets were met in time doesn't turn to
// "EXPIRED" while its reward waits, and a claimed one can't be joined again. "APPLIED" covers both
// a wager that is still running and a reward that is due. A joined stage without a reward expires
// with its period.
QString StatusOf(Platform& platform, Account& player, const Stage& stage) {
  if (const auto reward = Earned(platform, player, kId, stage.Type))
    return reward->IsDue() ? "APPLIED" : "ENDED";
  const Period time = TimeOf(player, stage);
  if (PlatformTime::Now() < time.From) return "WAITING";
  if (PlatformTime::Now() >= time.Until) return "EXPIRED";
  return BetsOf(player, stage) ? "APPLIED" : "CAN_APPLY";
}

// The bonus comes from the wager stored at the join, and the stage's type becomes the reward's
// key, under which StatusOf finds it.
void Accrue(Platform& platform, Account& player) {
  if (!Qualifies(player)) return;
  for (const auto& [type, bets] : player.State<Visit>().Applied)
    if (bets.IsMet(player)) Earn(platform, player, {kId, type, bets.Bonus, type});
}

// A stage that is still to open counts as unfinished, so the offer isn't over between stages. Nor
// is it over for a player who hasn't deposited enough yet.
bool IsOver(Platform& platform, Account& player) {
  return Qualifies(player) && std::ranges::all_of(kStages, [&](const Stage& stage) {
           const QString status = StatusOf(platform, player, stage);
           return status == "ENDED" || status == "EXPIRED";
         });
}

JsonValue StageRecord(Platform& platform, Account& player, const Stage& stage) {
  const Period time = TimeOf(player, stage);
  const Wager* bets = BetsOf(player, stage);
  return JsonValue::Object({{"applyId", stage.Type},
                            {"type", stage.Type},
                            {"status", StatusOf(platform, player, stage)},
                            {"bonusAmount", stage.Bonus},
                            {"canApplyStartTime", time.From},
                            {"canApplyEndTime", time.Until},
                            {"effectiveProgressVo", bets ? bets->Record(player, stage.Type) : JsonValue()}});
}

void Describe(Platform& platform, Account* player, JsonValue& detail) {
  const bool qualifies = player && Qualifies(*player);
  JsonValue record = JsonValue::Object({{"receiveRewardFromPwa", false},
                                        {"fromApp", true},
                                        {"meetCondition", qualifies},
                                        {"audit", kTurnover}});
  for (const Stage& stage : kStages) {
    record.Set(stage.AmountKey, stage.Bonus);
    if (qualifies) Activities::AppendTo(record, "appDownloadDetails", StageRecord(platform, *player, stage));
  }
  detail.Set("appDownload", record);
}

// Joins a stage or, once the player has joined it, claims its reward. The client sends the same request for
// both.
HttpReply Apply(Platform& platform, Account& player, const QString& applyId) {
  // The search can end past the last stage, so that is ruled out before the stage is used.
  // Qualifies is asked before StatusOf for the sake of the first day.
  const Stage* stage = std::ranges::find_if(kStages, [&](const Stage& each) { return applyId == each.Type; });
  if (stage == std::end(kStages) || !Qualifies(player) || !Activities::IsRunning(platform, kId))
    return Refusal("This stage is not available.");
  // Any status but "CAN_APPLY" is handled as a claim, which is how the second request for a joined
  // stage gets to its reward.
  if (StatusOf(platform, player, *stage) != "CAN_APPLY")
    return Rewards::ClaimOf(platform, player, kId, applyId);
  // Bets count from the moment of joining until the stage's period ends, so joining late leaves
  // less time. For the first stage the wager is a bonus of 18 for a turnover of 18 * 10 = 180.
  player.State<Visit>().Applied[applyId] = {
      stage->Bonus, stage->Bonus * kTurnover, {PlatformTime::Now(), TimeOf(player, *stage).Until}};
  return Success(JsonValue::Object({{"receiveStatus", false}}));
}

SANDBOX_ACTIVITY(AppDownload) {
  activity.Id = kId;
  activity.Type = "app_download";
  activity.Art = {"App Bonus", "Three gifts for playing in the app", Emblem::Bolt, Emblem::Gift, 204, 280};
  activity.Description =
      "<p>Deposit ₹ 200 or more, and a new gift opens on each of your first three days in the app.</p>"
      "<ol><li>Join a stage within 3 days.</li><li>Bet 10 times its gift in that time, then claim "
      "it.</li></ol>";
  activity.Order = 40;
  // The player places the bets before he gets the gift, so it asks for no further turnover.
  activity.AuditMultiple = 0;
  activity.IsOver = IsOver;
  activity.Detail = Describe;
  activity.Accrue = Accrue;
  activity.Texts = [](Platform&, Account*, JsonValue& texts) {
    texts.Set("appDownload",
              JsonValue::Object({{"hasBeforeDownloadCustomDesc", true},
                                 {"beforeDownloadCustomDesc", "Install the app to collect three gifts."},
                                 {"hasAfterDownloadCustomDesc", true},
                                 {"afterDownloadCustomDesc",
                                  "Join each stage, bet 10 times its gift in time, and it is yours."}}));
  };
  activity.RedDots = [](Platform& platform, Account& player, JsonValue& dots) {
    if (!Qualifies(player)) return;
    for (const Stage& stage : kStages)
      if (StatusOf(platform, player, stage) == "CAN_APPLY") Activities::AddRedDot(dots, kId, stage.Type);
  };
}

SANDBOX_AREA(AppDownload) {
  router.Post("/activity-api/appdownload/apply",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                return Apply(platform, player, request.Needed("id").ToText());
              }));
}

}  // namespace Offers::AppDownload
