/*
 * Holds the catalogue: the categories, the providers and the games, each built on the first call
 * and unchanged from then on. Games() turns the rows of a compact table into full records. It
 * derives the id, the type, the trial flag and the recommendation from a row's place or kind, and
 * finds the provider by the maker's name. The Find functions search these lists by id and return
 * pointers into them, which stay valid until the program ends.
 */
#include "game/Games.h"

#include <algorithm>

namespace {

// What is written by hand for each game; Games() works out the rest. The members stand in the
// order of the values in the rows.
struct GameRow {
  // Must be the id of a category in GameCategories(), since Games() uses the category it finds
  // without a check.
  const char* Kind;
  const char* Title;
  // Must match a provider's name in GameProviders() to the letter. It also becomes the second line
  // of the cover.
  const char* Maker;
  Emblem Motif;
  Emblem Companion;
  int Hue;
  int AccentHue;
};

// The place of a row decides its id, its type and whether it is recommended, so new rows belong at
// the end. A row put in earlier would shift all that follow. Other code names games by id: the one
// under maintenance at the start (1022, "Thunder Steps"), the demo account's favourites, the three
// special games 1058 to 1060, and the new releases above 1048.
constexpr GameRow kGameRows[] = {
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
    {"slots", "Lucky Monsoon", "Demo Spins", Emblem::Bolt, Emblem::Gem, 205, 170},
    {"slots", "Peacock Palace", "Demo Spins", Emblem::Crown, Emblem::Star, 186, 280},
    {"slots", "Saffron Sevens", "Demo Spins", Emblem::Seven, Emblem::Coins, 32, 8},
    {"slots", "Cherry Carnival", "Demo Spins", Emblem::Cherry, Emblem::Gift, 338, 350},
    {"slots", "Moonlit Bells", "Demo Spins", Emblem::Bell, Emblem::Star, 248, 210},
    {"slots", "Opal Mine", "Demo Spins", Emblem::Gem, Emblem::Bomb, 290, 170},
    {"slots", "Spice Bazaar", "Demo Reels", Emblem::Coins, Emblem::Bell, 6, 40},
    {"slots", "Festival Lights", "Demo Reels", Emblem::Star, Emblem::Bell, 44, 320},
    {"slots", "Frozen Sevens", "Demo Arcade", Emblem::Seven, Emblem::Gem, 196, 215},
    {"slots", "Secret Parcel", "Demo Arcade", Emblem::Gift, Emblem::Crown, 142, 45},
    {"slots", "Mango Grove", "Demo Spins", Emblem::Cherry, Emblem::Coins, 88, 36},
    {"slots", "Royal Vault", "Demo Reels", Emblem::Crown, Emblem::Chips, 272, 48},
    {"live", "Sapphire Wheel", "Demo Live", Emblem::Wheel, Emblem::Gem, 220, 200},
    {"live", "Palace Cards", "Demo Live", Emblem::Cards, Emblem::Star, 8, 44},
    {"live", "Lightning Lounge", "Demo Live", Emblem::Dice, Emblem::Bolt, 266, 52},
    {"live", "Velvet Stakes", "Demo Live", Emblem::Chips, Emblem::Crown, 318, 280},
    {"crash", "Orbit Run", "Demo Spins", Emblem::Rocket, Emblem::Gem, 188, 20},
    {"crash", "Gem Sweeper", "Demo Spins", Emblem::Bomb, Emblem::Star, 150, 300},
    {"crash", "Short Fuse", "Demo Spins", Emblem::Bomb, Emblem::Coins, 280, 24},
    {"table", "Three Kings", "Demo Cards", Emblem::Crown, Emblem::Cards, 356, 220},
    {"table", "Seven Up", "Demo Cards", Emblem::Dice, Emblem::Seven, 132, 350},
    {"table", "Garden Roulette", "Demo Cards", Emblem::Wheel, Emblem::Cherry, 112, 340},
    {"sports", "Final Whistle", "Demo Sports", Emblem::Ball, Emblem::Bell, 24, 200},
    {"lottery", "Daily Draw", "Demo Draws", Emblem::Star, Emblem::Coins, 210, 40},
    {"lottery", "Colour Pick", "Demo Draws", Emblem::Wheel, Emblem::Star, 300, 160},
    {"lottery", "Golden Ticket", "Demo Draws", Emblem::Gift, Emblem::Star, 40, 350},
    {"lottery", "Quick Three", "Demo Draws", Emblem::Dice, Emblem::Star, 172, 20},
    {"lottery", "Lucky Seven Draw", "Demo Draws", Emblem::Seven, Emblem::Gift, 232, 50},
    {"lottery", "Bingo Bells", "Demo Draws", Emblem::Bell, Emblem::Gift, 330, 190},
    {"lottery", "Diamond Scratch", "Demo Draws", Emblem::Gem, Emblem::Crown, 176, 310},
};

// Searches from the front and returns null if no item has the id. The result points into the
// vector, so the vector must outlive it and must not grow; the static lists here meet both
// conditions.
template <class Item>
const Item* WithId(const std::vector<Item>& items, const QString& id) {
  const auto found = std::ranges::find(items, id, &Item::Id);
  return found == items.end() ? nullptr : &*found;
}

}  // namespace

// Category lists and the tabs of the home page follow this order. The ids double as names of
// icons. A category without types gives its games an empty type.
const std::vector<GameCategory>& GameCategories() {
  static const std::vector<GameCategory> categories = {
      {"slots", "Slots", {"Classic", "Video", "Jackpot"}},
      {"live", "Live", {"Tables", "Shows"}},
      {"crash", "Crash", {}},
      {"table", "Tables", {}},
      {"sports", "Sports", {}},
      {"lottery", "Lottery", {"Draws", "Instant"}},
  };
  return categories;
}

// Each row holds the id, the name and the name of the icon. Lists of providers keep this order.
const std::vector<GameProvider>& GameProviders() {
  static const std::vector<GameProvider> providers = {
      {"11", "Demo Reels", "slots"},   {"12", "Demo Arcade", "crash"},  {"13", "Demo Spins", "gem"},
      {"21", "Demo Studio", "live"},   {"22", "Demo Live", "chips"},    {"31", "Demo Cards", "table"},
      {"41", "Demo Sports", "sports"}, {"51", "Demo Draws", "lottery"},
  };
  return providers;
}

// The list is built once, by a function that runs when the static variable is initialised. It
// calls FindCategory and GameProviders(), so neither of them may call Games() in turn, which would
// enter the unfinished initialisation again.
const std::vector<Game>& Games() {
  static const std::vector<Game> games = [] {
    std::vector<Game> all;
    for (const GameRow& row : kGameRows) {
      // Taken before the new game is added, so the first row has number 0.
      const auto number = static_cast<qsizetype>(all.size());
      const QStringList& types = FindCategory(row.Kind)->Types;
      // The reference is good only until the next game is added, because the vector may then move
      // its items. It isn't used beyond this pass of the loop.
      Game& game = all.emplace_back();
      // Ids run without gaps: the first row becomes "1001" and the sixtieth "1060".
      game.Id = QString::number(1001 + number);
      game.Kind = row.Kind;
      game.Cover = {row.Title, row.Maker, row.Motif, row.Companion, row.Hue, row.AccentHue};
      // Finds the provider by name, so "Demo Live" yields the id "22". The result is used at once,
      // which is why the maker must exist.
      game.ProviderId = std::ranges::find(GameProviders(), game.Cover.Line, &GameProvider::Name)->Id;
      // Deals out the category's types in turn, by the number in the whole table and not within
      // the category. "Velvet Sevens" has number 2, and 2 % 3 picks "Jackpot"; "Grand Wheel" has
      // number 12, and 12 % 2 picks "Tables". The test for an empty list also prevents a division
      // by zero.
      game.Type = types.isEmpty() ? QString() : types[number % types.size()];
      // Live and sports games can't be tried without an account, and LaunchGame refuses a trial
      // link for them.
      game.HasTrial = game.Kind != "live" && game.Kind != "sports";
      // Every third row is recommended: 1001, 1004, 1007 and so on.
      game.IsRecommended = number % 3 == 0;
    }
    return all;
  }();
  return games;
}

// Null for an unknown id. Games() calls this while it builds its list.
const GameCategory* FindCategory(const QString& id) {
  return WithId(GameCategories(), id);
}

// Null for an unknown id, which NamedProvider turns into a refusal.
const GameProvider* FindProvider(const QString& id) {
  return WithId(GameProviders(), id);
}

// Null for an id outside the table. Callers pass ids straight from requests and ledger entries, so
// they must check. A disabled game is found as well, since the status is kept in GameShelf.
const Game* FindGame(const QString& id) {
  return WithId(Games(), id);
}
