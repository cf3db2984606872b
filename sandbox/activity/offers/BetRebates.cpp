// Rebates: a share of a day's stakes in one category of games, whether they won or lost.

#include "activity/offers/Terms.h"
#include "game/Games.h"

namespace Offers::BetRebates {

// This limit applies to each single bet, not to the day's total: ten bets of 9 count for nothing,
// while one of 10 counts in full.
constexpr int kLeastBet = 10;
constexpr int kMostBonus = 5000;

// The terms of one rebate, with the sums that follow from them. Rate is in percent, so 1.2 stands
// for 1.2% and not for 120%.
struct Rebate {
  QString Id;
  QString GameKind;
  Decimal Rate;
  // Providers that the client lists in place of the category's games.
  QStringList Providers;

  Decimal Stakes(const Account& player, const Period& day) const {
    Decimal stakes;
    for (const Bet& bet : player.Ledger.Bets) {
      if (!day.Holds(bet.Time) || bet.Stake < kLeastBet) continue;
      // A bet on a game that can't be found has no category, so it is left out.
      const Game* game = FindGame(bet.GameId);
      if (game && game->Kind == GameKind) stakes += bet.Stake;
    }
    return stakes;
  }

  // The cap holds for one day of one rebate. At 1.2%, stakes of 1,000 bring 12, while stakes of
  // 500,000 would bring 6,000 and are cut to 5,000.
  Decimal On(const Decimal& stakes) const { return std::min<Decimal>(Percent(Rate, stakes), kMostBonus); }

  // A guest gets the terms alone. For a player, today's figures are worked out afresh from the
  // bets, while yesterday's bonus is the reward that Accrue has stored under that date.
  JsonValue Record(Platform& platform, Account* player) const {
    const JsonValue terms =
        JsonValue::Object({{"bonus", Rate}, {"amount", 0}, {"minBet", kLeastBet}, {"maxBonus", kMostBonus}});
    JsonValue record = JsonValue::Object({{"apiTypeId", GameKind},
                                          {"fillType", Providers.isEmpty() ? "2" : "1"},
                                          {"apiIds", JsonValue::Array()},
                                          {"excludeGameIds", JsonValue::Array()},
                                          {"allGame", true},
                                          {"bonusConfig", terms}});
    for (const QString& provider : Providers) Activities::AppendTo(record, "apiIds", provider);
    if (!player) return record;
    const Decimal stakes = Stakes(*player, PlatformTime::Day());
    const QString yesterday = DateOf(PlatformTime::Day(-1));
    record.Set("nowDayEffective", stakes);
    record.Set("nowDayAmount", On(stakes));
    record.Set("preDayBonus", BonusRecord(Earned(platform, *player, Id, yesterday), yesterday));
    return record;
  }
};

// Sets what the rebates have in common and leaves type, art and order to the caller. The hooks
// hold their own copy of the rebate, because the argument is gone by the time they run. The
// activity's name is also read here, once, so the art is filled in before this call.
void Describe(Activity& activity, const Rebate& rebate) {
  activity.Id = rebate.Id;
  activity.ApiTypeId = rebate.GameKind;
  activity.Description =
      "<p>Every bet earns a rebate, whether it wins or loses.</p>"
      "<ol><li>Bets of ₹ 10 or more count.</li><li>Claim a day's rebate from the next day on, up to "
      "₹ 5,000.</li><li>Wager it once before withdrawing.</li></ol>";
  activity.Detail = [rebate](Platform& platform, Account* player, JsonValue& detail) {
    detail.Set("rebackWater", rebate.Record(platform, player));
  };
  activity.Accrue = [rebate](Platform& platform, Account& player) {
    for (const Period& day : RecentDays(-1)) {
      const Decimal stakes = rebate.Stakes(player, day);
      // The date is the reward's key, which gives each day a reward of its own and lets Record
      // look up yesterday's. It has to be made with DateOf in both places.
      Earn(platform, player, {rebate.Id, DateOf(day), rebate.On(stakes), {}, stakes, day.From});
    }
  };
  activity.Participation = [rebate, name = activity.Name()](Platform&, Account& player, JsonValue& result) {
    const Decimal stakes = rebate.Stakes(player, PlatformTime::Day());
    // A player without a counting bet today gets no entry, even if he placed smaller ones.
    if (stakes == 0) return;
    Activities::AppendTo(result, "rebateParticipationResult",
                         JsonValue::Object({{"messageId", rebate.Id},
                                            {"typeName", name},
                                            {"betAmount", stakes},
                                            {"nextDayReward", rebate.On(stakes)},
                                            {"percent", rebate.Rate}}));
  };
}

SANDBOX_ACTIVITY(SlotsRebate) {
  activity.Type = "rebate_water";
  activity.Art = {"Slots Rebate", "1.2% of every spin", Emblem::Cherry, Emblem::Seven, 318, 350};
  activity.Order = 36;
  Describe(activity, {"slots-rebate", "slots", 1.2_m});
}

SANDBOX_ACTIVITY(LiveRebate) {
  activity.Type = "reback_water";
  activity.Art = {"Live Table Rebate", "0.8% of every round", Emblem::Cards, Emblem::Chips, 150, 350};
  activity.Order = 38;
  // With providers named, the record's "fillType" becomes "1" and "apiIds" lists them; the slots
  // rebate names none and gets "2".
  Describe(activity, {"live-rebate", "live", 0.8_m, {"21", "22"}});
}

// The lobby has a tab for this rebate, which finds it by the id in "activityInfo".
SANDBOX_ACTIVITY(SportsRebate) {
  activity.Type = "rebate_water";
  activity.Art = {"Sports Rebate", "1% of every bet", Emblem::Ball, Emblem::Coins, 140, 45};
  activity.Order = 39;
  Describe(activity, {"sports-rebate", "sports", 1, {"41"}});
  // The id is copied when this lambda is made, so Describe, which sets it, has to come first.
  activity.Info = [id = activity.Id](Platform&, Account*, JsonValue& info) {
    info.Set("sportReWaterActivityId", id);
  };
}

}  // namespace Offers::BetRebates
