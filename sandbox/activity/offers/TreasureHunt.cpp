// The treasure hunt: after so many rounds in certain games a player gets a treasure. The asset hosts list the
// games.

#include "activity/Rewards.h"
#include "game/Games.h"

namespace Offers::TreasureHunt {

const QString kId = "treasure-hunt";
constexpr int kRoundsToTreasure = 25;
constexpr int kTreasures[] = {50, 8, 188, 20, 1000};

struct Hunter {
  int Rounds = 0;
};

SANDBOX_ACTIVITY(TreasureHunt) {
  activity.Id = kId;
  activity.Type = "activity";
  activity.Art = {"Treasure Hunt", "Treasures in selected games", Emblem::Gem, Emblem::Coins, 40, 20};
  activity.IsListed = false;
  activity.HasItsGround = [](Platform& platform) {
    return platform.SiteSetting["treasureHuntActivity"].ToBool();
  };
  activity.AuditMultiple = 0;
  activity.OnBooked = [](Platform& platform, Account& player, const LedgerEntry& entry) {
    const Game* const game = entry.Kind == Movement::Bet ? FindGame(entry.Source) : nullptr;
    if (!game || !game->IsRecommended) return;
    const int rounds = ++player.State<Hunter>().Rounds;
    if (rounds % kRoundsToTreasure != 0) return;
    const int treasure = kTreasures[(rounds / kRoundsToTreasure - 1) % std::size(kTreasures)];
    Rewards::Grant(platform, player, kId, treasure);
  };
}

}  // namespace Offers::TreasureHunt
