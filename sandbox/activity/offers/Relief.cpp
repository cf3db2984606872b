/*
 * Offers a player with a low balance a daily spin for a percentage on top of his next deposit.
 * InfoOf tells the client whether he qualifies, Spin fixes the day's percentage, and BonusOn turns
 * it into a bonus for a deposit order. All three rely on the Draw kept in the player's state, so a
 * spin must come before the bonus.
 */
#include "activity/offers/Relief.h"

#include "activity/offers/Terms.h"

namespace Offers::Relief {

const QString kId = "relief";
constexpr int kLowBalance = 50;
constexpr int kSlots[] = {5, 8, 10, 15, 20, 30, 50};
// Each value must also be in kSlots, which is the list of slots sent to the client.
constexpr int kDraws[] = {20, 10, 30, 8, 50, 15};

struct Draw {
  size_t Count = 0;
  // Starts as an empty period at time zero, so a player who has never spun has no draw of today.
  Period Day{0, 0};
  Decimal Percent;
  // Shared with the order's bonus, which can mark the draw as used later on. A new draw gets its
  // own flag, so an older order can't use up the new one.
  std::shared_ptr<bool> IsUsed = std::make_shared<bool>(false);

  bool IsOfToday() const { return Day.Holds(PlatformTime::Now()); }
};

// Whether the player can have the offer. The client compares the balance itself, since it asks only once.
bool Qualifies(Account& player) {
  // One deposit at any time in the past is enough. A draw of today that is still unused keeps the
  // offer open.
  const Draw& draw = player.State<Draw>();
  return player.Ledger.Sum(Movement::Deposit) > 0 && !(draw.IsOfToday() && *draw.IsUsed);
}

JsonValue InfoOf(Platform& platform, Account& player) {
  JsonValue info =
      JsonValue::Object({{"messageId", kId},
                         {"configId", "1"},
                         {"status", Activities::IsRunning(platform, kId)},
                         {"meetConditions", Qualifies(player)},
                         {"display", JsonValue::Object({{"homePop", true}, {"activityPage", false}})},
                         {"amount", kLowBalance},
                         {"rewardCount", 1},
                         {"auditMultiple", 1},
                         {"allRank", true},
                         {"showAgainSwitch", true}});
  for (const int percent : kSlots)
    Activities::AppendTo(info, "slots", JsonValue::Object({{"favorable", percent}}));
  for (const DepositChannel& channel : DepositChannels())
    Activities::AppendTo(info, "rechargeWays", channel.Code);
  return info;
}

// Draws the percentage of the day. Further requests on that day get the same one.
HttpReply Spin(Account& player) {
  if (!Qualifies(player) || player.Balance() >= kLowBalance) return Refusal("This offer is not available.");
  Draw& draw = player.State<Draw>();
  // The old count selects the percentage before the new draw replaces it: the first spin gives 20
  // and one on a later day 10.
  if (!draw.IsOfToday()) draw = {draw.Count + 1, PlatformTime::Day(), kDraws[draw.Count % std::size(kDraws)]};
  return Success(draw.Percent);
}

OrderBonus BonusOn(Platform& platform, Account& player, const JsonValue& messageId, const Decimal& percent,
                   const Decimal& deposit) {
  CheckRunning(platform, kId, messageId);
  const Draw& draw = player.State<Draw>();
  // The percentage named in the order must match the stored draw, so a client can't ask for a
  // higher one.
  if (!draw.IsOfToday() || *draw.IsUsed || draw.Percent != percent)
    throw Refused("This offer is not available.");
  // The flag is handed over but not set here, so asking for a bonus doesn't yet use up the draw.
  // At 20%, a deposit of 500 brings 100.
  return {"Second Wind", "relief_recharge", Percent(percent, deposit), draw.IsUsed};
}

SANDBOX_ACTIVITY(Relief) {
  activity.Id = kId;
  activity.Type = "relief_recharge";
  activity.Art = {"Second Wind", "Spin for up to 50% extra", Emblem::Seven, Emblem::Bell, 268, 350};
  activity.Description =
      "<p>When your balance falls below ₹ 50, spin once a day for an extra on your next deposit.</p>";
  activity.IsListed = false;
  activity.Texts = [](Platform&, Account*, JsonValue& texts) {
    texts.Set("reliefRecharge",
              JsonValue::Object({{"hasModalTitle", true}, {"modalTitle", "Spin for your deposit extra"}}));
  };
}

SANDBOX_AREA(Relief) {
  router.Get("/activity-api/reliefRecharge/info",
             platform.ForPlayer(
                 [&](Account& player, const HttpRequest&) { return Success(InfoOf(platform, player)); }));
  router.Get("/activity-api/reliefRecharge/reward",
             platform.ForPlayer([&](Account& player, const HttpRequest& request) {
               CheckRunning(platform, kId, request.Needed("messageId"));
               return Spin(player);
             }));
}

}  // namespace Offers::Relief
