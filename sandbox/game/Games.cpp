#include "game/Games.h"

#include <algorithm>

const std::vector<Game>& Games() {
  static const std::vector<Game> games = [] {
    struct Row {
      const char* Kind;
      const char* Title;
      const char* Maker;
      Emblem Motif;
      Emblem Companion;
      int Hue;
      int AccentHue;
    };
    static constexpr Row rows[] = {
        {"slots", "Ruby Hall", "Demo Reels", Emblem::Gem, Emblem::Coins, 252, 350},
        {"slots", "Ember Crown", "Demo Reels", Emblem::Crown, Emblem::Gem, 16, 350},
        {"slots", "Velvet Sevens", "Demo Reels", Emblem::Seven, Emblem::Cherry, 282, 350},
        {"slots", "Orchard Night", "Demo Reels", Emblem::Cherry, Emblem::Star, 158, 350},
        {"slots", "Temple Bells", "Demo Reels", Emblem::Bell, Emblem::Coins, 198, 30},
        {"slots", "Harbour Gold", "Demo Reels", Emblem::Coins, Emblem::Gem, 216, 190},
        {"slots", "Star Parade", "Demo Reels", Emblem::Star, Emblem::Gift, 262, 330},
        {"slots", "Gift Avenue", "Demo Reels", Emblem::Gift, Emblem::Coins, 322, 268},
        {"slots", "Blue Lantern", "Demo Arcade", Emblem::Gem, Emblem::Star, 232, 198},
        {"slots", "Storm Kettle", "Demo Arcade", Emblem::Bolt, Emblem::Coins, 192, 262},
        {"slots", "Desert Caravan", "Demo Arcade", Emblem::Coins, Emblem::Crown, 26, 350},
        {"slots", "Jade Court", "Demo Arcade", Emblem::Crown, Emblem::Gem, 164, 150},
        {"live", "Grand Wheel", "Demo Studio", Emblem::Wheel, Emblem::Chips, 350, 350},
        {"live", "Midnight Tables", "Demo Studio", Emblem::Cards, Emblem::Chips, 236, 350},
        {"live", "Salon Dice", "Demo Studio", Emblem::Dice, Emblem::Chips, 352, 345},
        {"live", "Emerald Room", "Demo Studio", Emblem::Chips, Emblem::Dice, 152, 350},
        {"live", "High Terrace", "Demo Studio", Emblem::Cards, Emblem::Crown, 288, 330},
        {"live", "Golden Wheel", "Demo Studio", Emblem::Wheel, Emblem::Coins, 34, 350},
        {"crash", "Comet Climb", "Demo Arcade", Emblem::Rocket, Emblem::Star, 242, 350},
        {"crash", "Last Lantern", "Demo Arcade", Emblem::Bomb, Emblem::Gem, 12, 196},
        {"crash", "Skyline Dash", "Demo Arcade", Emblem::Rocket, Emblem::Coins, 302, 262},
        {"crash", "Thunder Steps", "Demo Arcade", Emblem::Bolt, Emblem::Gem, 268, 212},
        {"table", "Queen's Corner", "Demo Cards", Emblem::Cards, Emblem::Gem, 336, 350},
        {"table", "Twin Dice", "Demo Cards", Emblem::Dice, Emblem::Coins, 208, 350},
        {"table", "Chip Tower", "Demo Cards", Emblem::Chips, Emblem::Cards, 22, 200},
        {"table", "River Cards", "Demo Cards", Emblem::Cards, Emblem::Coins, 180, 200},
        {"sports", "Penalty Night", "Demo Sports", Emblem::Ball, Emblem::Star, 148, 350},
        {"sports", "Cup Fever", "Demo Sports", Emblem::Ball, Emblem::Crown, 222, 350},
        {"sports", "Stadium Stars", "Demo Sports", Emblem::Star, Emblem::Ball, 350, 350},
        {"sports", "Derby Lights", "Demo Sports", Emblem::Ball, Emblem::Bolt, 276, 215},
    };
    std::vector<Game> all;
    for (const Row& row : rows)
      all.push_back({QString::number(1001 + all.size()),
                     row.Kind,
                     {row.Title, row.Maker, row.Motif, row.Companion, row.Hue, row.AccentHue}});
    return all;
  }();
  return games;
}

const Game* FindGame(const QString& id) {
  const auto found =
      std::find_if(Games().begin(), Games().end(), [&](const Game& game) { return game.Id == id; });
  return found == Games().end() ? nullptr : &*found;
}
