/*
 * Holds the fixed catalogue of games and finds a game by its id. The table is written as plain
 * rows, and the first call of Games() turns them into Game objects with ids counted up from 1001.
 * Later calls, including those made by FindGame, share that one list, which doesn't change
 * afterwards.
 */
#include "state/Games.h"

#include <algorithm>

const std::vector<Game>& Games() {
  static const std::vector<Game> games = [] {
    struct Row {
      const char* Kind;
      const char* Title;
      const char* Maker;
      Emblem Motif;
      int Hue;
    };
    // The place of a row decides its id. A row put in the middle or taken out shifts the ids of
    // all rows after it, so a new game that should leave the others alone goes at the end.
    static constexpr Row rows[] = {
        {"slots", "Ruby Hall", "Demo Reels", Emblem::Gem, 345},
        {"slots", "Ember Crown", "Demo Reels", Emblem::Crown, 18},
        {"slots", "Velvet Sevens", "Demo Reels", Emblem::Seven, 282},
        {"slots", "Orchard Night", "Demo Reels", Emblem::Cherry, 150},
        {"slots", "Temple Bells", "Demo Reels", Emblem::Bell, 200},
        {"slots", "Harbour Gold", "Demo Reels", Emblem::Coins, 214},
        {"slots", "Star Parade", "Demo Reels", Emblem::Star, 258},
        {"slots", "Gift Avenue", "Demo Reels", Emblem::Gift, 325},
        {"slots", "Blue Lantern", "Demo Arcade", Emblem::Gem, 224},
        {"slots", "Storm Kettle", "Demo Arcade", Emblem::Bolt, 190},
        {"slots", "Desert Caravan", "Demo Arcade", Emblem::Coins, 30},
        {"slots", "Jade Court", "Demo Arcade", Emblem::Crown, 158},
        {"live", "Grand Wheel Live", "Demo Studio", Emblem::Wheel, 2},
        {"live", "Midnight Tables", "Demo Studio", Emblem::Cards, 232},
        {"live", "Salon Dice", "Demo Studio", Emblem::Dice, 350},
        {"live", "Emerald Room", "Demo Studio", Emblem::Chips, 146},
        {"live", "High Terrace", "Demo Studio", Emblem::Cards, 292},
        {"live", "Golden Wheel", "Demo Studio", Emblem::Wheel, 40},
        {"crash", "Comet Climb", "Demo Arcade", Emblem::Rocket, 238},
        {"crash", "Last Lantern", "Demo Arcade", Emblem::Bomb, 12},
        {"crash", "Skyline Dash", "Demo Arcade", Emblem::Rocket, 305},
        {"crash", "Thunder Steps", "Demo Arcade", Emblem::Bolt, 264},
        {"table", "Queen's Corner", "Demo Cards", Emblem::Cards, 338},
        {"table", "Twin Dice", "Demo Cards", Emblem::Dice, 206},
        {"table", "Chip Tower", "Demo Cards", Emblem::Chips, 24},
        {"table", "River Cards", "Demo Cards", Emblem::Cards, 176},
        {"sports", "Penalty Night", "Demo Sports", Emblem::Ball, 142},
        {"sports", "Cup Fever", "Demo Sports", Emblem::Ball, 218},
        {"sports", "Stadium Stars", "Demo Sports", Emblem::Star, 352},
        {"sports", "Derby Lights", "Demo Sports", Emblem::Ball, 276},
    };
    std::vector<Game> all;
    // The size is read before the game is added: Ruby Hall finds an empty list and becomes "1001",
    // Ember Crown "1002", and the last of the 30 rows, Derby Lights, "1030".
    for (const Row& row : rows)
      all.push_back(
          {QString::number(1001 + all.size()), row.Kind, {row.Title, row.Maker, row.Motif, row.Hue}});
    return all;
  }();
  return games;
}

// Searches the list from the front and gives null for an unknown id. The pointer leads into the
// static list, so it stays valid and the caller must not delete it.
const Game* FindGame(const QString& id) {
  const auto found =
      std::find_if(Games().begin(), Games().end(), [&](const Game& game) { return game.Id == id; });
  return found == Games().end() ? nullptr : &*found;
}
