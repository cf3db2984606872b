// Compensation for yesterday's loss: a small share is free, and today's first deposit that reaches a tier
// brings a larger one.

#include "activity/offers/Terms.h"
#include "wallet/Orders.h"

namespace Offers::Comeback {

const QString kId = "comeback";
const QString kConfigType = "profit_loss_first_recharge";
// Here the second number of a tier is a percentage of the loss, not an amount of money. The tiers
// go up, which MostPercent relies on when it takes the last one.
const Tier kTiers[] = {{500, 5}, {2000, 10}, {5000, 15}};
constexpr int kRecommended = 2000;
constexpr int kFreePercent = 2;
constexpr int kLeastLoss = 500;
constexpr int kAudit = 2;

Decimal MostPercent() {
  return std::rbegin(kTiers)->Bonus;
}

// The limit is a threshold, not a deduction: a loss of 499 covers nothing, and one of 600 is
// covered in full. A day that the player won also gives zero.
Decimal CoveredLoss(const Account& player, int day) {
  const Decimal loss = player.Ledger.Loss(PlatformTime::Day(day));
  return loss < kLeastLoss ? Decimal() : loss;
}

// The date in the key gives each day its own pair of rewards, and the part keeps the free one
// apart from the deposit's.
QString KeyOfToday(const char* part) {
  return DateOf(PlatformTime::Day()) + part;
}

// Offers both parts, which can be claimed until the end of the day.
void Accrue(Platform& platform, Account& player) {
  const Decimal loss = CoveredLoss(player, -1);
  // Both parts are reckoned from yesterday's loss and lapse at the end of today. After a loss of
  // 1,000 the free part is 20, and a deposit of 2,000 brings another 100.
  const auto earn = [&](const char* part, const Decimal& percent) {
    Earn(platform, player,
         {.ActivityId = kId,
          .Key = KeyOfToday(part),
          .Amount = Percent(percent, loss),
          .Effective = loss,
          .LapsesAt = PlatformTime::Day().Until});
  };
  earn("/free", kFreePercent);
  // Today's deposits all share one key, so their order matters: the first that reaches a tier sets
  // the bonus.
  for (const LedgerEntry& deposit : player.Ledger.Of(Movement::Deposit, PlatformTime::Day()))
    earn("/deposit", BonusAt(kTiers, deposit.Amount));
}

// Compares percentages to find the tier of an order that is still unpaid. An order for 3,000 marks
// the tier from 2,000 and not the one from 500, although it exceeds both.
bool WaitsForDeposit(Account& player, const Tier& tier) {
  return std::ranges::any_of(player.State<Orders>().All, [&](const Order& order) {
    return order.Kind == Movement::Deposit && order.Status == Order::State::Waiting &&
           PlatformTime::Day().Holds(order.CreatedAt) && BonusAt(kTiers, order.Amount) == tier.Bonus;
  });
}

JsonValue Row(const Tier& tier, const Decimal& loss) {
  return JsonValue::Object({{"rechargeAmount", tier.From},
                            {"bonus", Percent(tier.Bonus, loss)},
                            {"ratio", tier.Bonus},
                            {"recommended", tier.From == kRecommended},
                            {"audit", kAudit},
                            {"multiplier", 1}});
}

JsonValue RowsOf(Platform& platform, Account& player) {
  JsonValue rows =
      JsonValue::Object({{"rechargeBonusList", JsonValue::Array()}, {"freeBonusList", JsonValue::Array()}});
  const auto free = Earned(platform, player, kId, KeyOfToday("/free"));
  // Without a free reward there was no covered loss, so there is nothing to offer for a deposit
  // either, and both lists stay empty.
  if (!free) return rows;
  JsonValue freeRow = Row({0, kFreePercent}, free->Effective);
  freeRow.Set("activityResultRecordId", free->Id);
  freeRow.Set("receiveBonus", !free->IsDue());
  Activities::AppendTo(rows, "freeBonusList", freeRow);

  const auto earned = Earned(platform, player, kId, KeyOfToday("/deposit"));
  for (const Tier& tier : kTiers) {
    // The loss stored with the free reward is used for each tier, so that the rows agree with what
    // was earned.
    JsonValue row = Row(tier, free->Effective);
    // Until a deposit has earned its part, each tier is listed, with a mark where an order is
    // waiting. After that only the earned tier stays, recognised by its amount, and once the
    // reward is no longer due no tier is left.
    if (!earned) {
      row.Set("depositProcessing", WaitsForDeposit(player, tier));
    } else if (earned->IsDue() && earned->Amount == row["bonus"].ToDecimal()) {
      row.Set("activityResultRecordId", earned->Id);
      row.Set("receiveBonus", true);
      rows.Set("effectiveRechargeBonusVo", row);
    } else {
      continue;
    }
    Activities::AppendTo(rows, "rechargeBonusList", row);
  }
  return rows;
}

JsonValue DetailOf(Platform& platform, Account* player) {
  JsonValue record = JsonValue::Object({{"bonusConfig", TierRecords(kTiers, "amount")},
                                        {"bonusConfigType", kConfigType},
                                        {"maxRatio", MostPercent()}});
  // A guest has no losses to show, so he gets the general terms alone.
  if (!player) return record;
  const JsonValue rows = RowsOf(platform, *player);
  // A free reward that is still due keeps the display on even when the deposit's part has been
  // claimed and its list is empty.
  const bool hasRows =
      !rows["rechargeBonusList"].Items().empty() || !Rewards::Due(platform, *player, kId).empty();
  record.Set("effectiveRechargeBonusResult", rows);
  record.Set("effectiveRechargeBonusResultDisplay", hasRows);
  // A day of winnings is shown as zero instead of a negative loss. This figure ignores the
  // threshold, but the next one doesn't: after losing 300 today the player sees 300 here and a
  // free share of 0.
  record.Set("nowDayEffective", std::max(player->Ledger.Loss(PlatformTime::Day()), Decimal()));
  record.Set("nowDayAmount", Percent(kFreePercent, CoveredLoss(*player, 0)));
  record.Set("preDayEffective", CoveredLoss(*player, -1));
  // The best that a deposit can bring, today from yesterday's loss and tomorrow from today's. A
  // covered loss of 1,000 gives 150 at the top tier.
  record.Set("favorableMax", Percent(MostPercent(), CoveredLoss(*player, -1)));
  record.Set("favorableMaxTomorrow", Percent(MostPercent(), CoveredLoss(*player, 0)));
  return record;
}

// When the offer isn't running, the reply holds just the flag that hides it. Otherwise the popup
// and the hall follow one condition, and the details are left null when there is nothing to claim
// or to deposit for.
JsonValue DisplayInfo(Platform& platform, Account* player) {
  if (!Activities::IsRunning(platform, kId)) return JsonValue::Object({{"profitLossDisplay", false}});
  const JsonValue detail = DetailOf(platform, player);
  const bool hasRows = detail["effectiveRechargeBonusResultDisplay"].ToBool();
  return JsonValue::Object(
      {{"profitLossDisplay", true},
       {"profitLossDetailVo", hasRows ? detail : JsonValue()},
       {"showPopup", hasRows},
       {"showInHall", hasRows},
       {"messageId", kId},
       {"activityName", Activities::Find(kId)->Name()},
       {"maxRatio", MostPercent()},
       {"nowDayEffective", detail["nowDayEffective"]},
       {"favorableMax", detail["favorableMax"]},
       {"bonusConfigType", kConfigType},
       {"bonusSendWay", Activities::Find(kId)->Freezes(platform) ? "freeze" : "withdraw"}});
}

SANDBOX_ACTIVITY(Comeback) {
  activity.Id = kId;
  activity.Type = "profit_loss";
  activity.Art = {"Comeback Bonus", "Up to 15% of yesterday's loss", Emblem::Rocket, Emblem::Coins, 258, 20};
  activity.Description =
      "<p>Lost ₹ 500 or more yesterday? Take 2% back for free, and up to 15% more with a deposit today.</p>"
      "<ol><li>The first deposit that reaches a tier counts.</li><li>Claim both before "
      "midnight.</li><li>Wager the bonus twice before withdrawing.</li></ol>";
  activity.Order = 30;
  activity.AuditMultiple = kAudit;
  activity.Accrue = Accrue;
  activity.Detail = [](Platform& platform, Account* player, JsonValue& detail) {
    detail.Set("profitLoss", DetailOf(platform, player));
  };
  activity.Home = [](Platform& platform, Account* player, JsonValue& home) {
    home.Set("profitLossDisplayInfo", DisplayInfo(platform, player));
  };
  activity.Participation = [name = activity.Name()](Platform& platform, Account& player, JsonValue& result) {
    const JsonValue detail = DetailOf(platform, &player);
    // Without rows to show, the player isn't listed as taking part.
    if (!detail["effectiveRechargeBonusResultDisplay"].ToBool()) return;
    Activities::AppendTo(
        result, "profitLossParticipationResult",
        JsonValue::Object({{"activityName", name},
                           {"betAmount", LostByAllToday(platform)},
                           {"nextDayReward", detail["nowDayAmount"]},
                           {"percent", kFreePercent},
                           {"effectiveRechargeBonusResult", detail["effectiveRechargeBonusResult"]}}));
  };
}

SANDBOX_AREA(Comeback) {
  // Guests may ask too: the player is handed on as a pointer, and DetailOf answers a null one with
  // the terms.
  router.Get("/activity-api/activityInfo/profitLossDisplayInfo", [&](const HttpRequest& request) {
    return Success(DisplayInfo(platform, platform.Player(request)));
  });
}

}  // namespace Offers::Comeback
