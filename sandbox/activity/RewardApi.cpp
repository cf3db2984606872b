// Lists the rewards of all activities, and pays those that a player claims by their id.

#include "activity/Rewards.h"
#include "platform/Area.h"

namespace {

// Whether the reward belongs in the giveaway list, which has the daily awards only.
bool IsGiveaway(const Reward& reward) {
  // Goes by type and not by id, so several activities of one type all count.
  const QString& type = Activities::Find(reward.ActivityId)->Type;
  return type == "profit_loss" || type == "rebate_water" || type == "reback_water";
}

JsonValue GiveawayOf(const Reward& reward) {
  const Activity& activity = *Activities::Find(reward.ActivityId);
  // The amount as a percentage of the turnover or loss: 5 for 400 gives 1.25. Without a turnover
  // the rate is 0, which also avoids a division by zero.
  const Decimal rate = reward.Effective > 0 ? (reward.Amount * 100 / reward.Effective).Round(2) : Decimal();
  const JsonValue result = JsonValue::Object({{"date", PlatformTime::Format(reward.Time, "yyyy-MM-dd")},
                                              {"point", rate},
                                              {"effective", reward.Effective}});
  // ResultData is JSON written as a text inside the reply, not a nested object, so the client has
  // to parse it separately.
  return JsonValue::Object({{"ActivityMessageId", activity.Id},
                            {"ActivityName", activity.Name()},
                            {"Amount", reward.Amount},
                            {"RecordId", reward.Id},
                            {"ResultData", QString::fromUtf8(Json::Write(result))},
                            {"BonusType", activity.Type}});
}

// The record of an award. The client shows the amount as it is sent, so it always has two decimal places.
JsonValue AwardRecordOf(const Reward& reward) {
  // The sum with 0.00 turns 5 into 5.00, which rounding alone needn't do. A status of "00" means
  // that the reward can still be claimed. The history below leaves out lapsed rewards, so there
  // "01" stands for a claimed one.
  return JsonValue::Object({{"bonusId", reward.Id},
                            {"effective", reward.Effective},
                            {"amount", (reward.Amount + 0.00_m).Round(2)},
                            {"receiveStatus", reward.IsDue() ? "00" : "01"},
                            {"dayDate", reward.Time}});
}

}  // namespace

SANDBOX_AREA(ActivityRewards) {
  router.Post("/activity-api/activity/unReceiveBonusRecordList",
              platform.ForPlayer([&](Account& player, const HttpRequest&) {
                JsonValue records = JsonValue::Array();
                // Due() has already dropped claimed and lapsed rewards and those of activities
                // that don't run, so only the type is left to check.
                for (const Reward& reward : Rewards::Due(platform, player))
                  if (IsGiveaway(reward)) records.Append(GiveawayOf(reward));
                return Success(records);
              }));
  router.Post("/activity-api/effective/history",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                JsonValue records = JsonValue::Array();
                // Of() also returns claimed rewards, which the history needs. Those that lapsed
                // unclaimed are skipped.
                for (const Reward& reward : Rewards::Of(platform, player, request.Needed("id").ToText()))
                  if (!reward.HasLapsed()) records.Append(AwardRecordOf(reward));
                return Success(records);
              }));

  // One handler serves all three paths. It finds the reward by its id alone, so the path doesn't
  // limit which type of reward can be claimed.
  const RequestHandler claim = platform.ForPlayer([&](Account& player, const HttpRequest& request) {
    return Rewards::Claim(platform, player, request.Needed("id").ToText());
  });
  router.Post("/activity-api/activity/receiveBonus", claim);
  router.Post("/activity-api/activity/receiveRebateWater", claim);
  router.Post("/activity-api/effective/receive", claim);

  router.Control("POST", "reward", [&](const JsonValue& order) -> JsonValue {
    // A new key for each order without one lets repeated orders add further rewards. With a key
    // that the activity has used, Offer() adds nothing and the reply names the earlier reward,
    // which keeps its first amount.
    const QString key = order.Contains(u"key") ? order["key"].ToText() : platform.NewId("control");
    const Reward reward{.ActivityId = Activities::Named(order).Id,
                        .Key = key,
                        .Amount = order["amount"].ToDecimal(50),
                        .BonusType = order["bonusType"].ToText(),
                        .Effective = order["effective"].ToDecimal()};
    return JsonValue::Object({{"id", Rewards::Offer(platform, platform.Named(order), reward).Id}});
  });
}
