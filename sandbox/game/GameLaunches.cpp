// Gives links into games, moves the balance to the games' providers and back, and remembers the games played
// last.

#include "game/GameLaunches.h"

#include "game/GamePages.h"
#include "game/GameShelf.h"
#include "platform/Area.h"

namespace {

constexpr qsizetype kRecentGames = 12;

// A wallet exists from the first transfer to a provider until the time in EndsAt. The greatest
// value means that no return has been asked for.
struct ProviderWallet {
  Decimal Amount;
  // The time at which the provider will have returned the money. From then on the wallet doesn't exist.
  qint64 EndsAt = std::numeric_limits<qint64>::max();
};

// How much of the player's balance lies with each provider. The ledger's balance includes it.
struct ProviderWallets {
  std::map<QString, ProviderWallet> ByProvider;
};

// Drops the wallets whose time is up before it hands out the rest. No timer does this, so the
// wallets must be read through here. Nothing has to be credited on removal: the ledger's balance
// held the money all along, and without the wallet it simply counts as free again.
std::map<QString, ProviderWallet>& WalletsOf(Account& account) {
  auto& wallets = account.State<ProviderWallets>().ByProvider;
  std::erase_if(wallets, [](const auto& entry) { return entry.second.EndsAt <= PlatformTime::Now(); });
  return wallets;
}

// How long a provider takes to return the money.
struct ReturnTime {
  int Milliseconds = 500;
};

// Gives the provider all of the balance that doesn't lie with another one.
void MoveBalanceTo(const GameProvider& provider, Account& account) {
  // With a balance of 500, of which 200 lie with one provider and 50 with this one, 250 are free
  // and this wallet grows to 300. If nothing is free, it gets zero.
  auto& wallets = WalletsOf(account);
  Decimal free = account.Balance();
  for (const auto& [id, wallet] : wallets) free -= wallet.Amount;
  wallets[provider.Id].Amount += std::max(free, Decimal());
}

// The games that the player opened or played last, newest first.
struct RecentGames {
  // Starts from the bets in the ledger. Since Add puts each game in front, the bets must run from
  // the oldest to the newest.
  explicit RecentGames(Account& account) {
    for (const Bet& bet : account.Ledger.Bets) Add(bet.GameId);
  }
  // Removing the id first keeps each game in the list once. The list grows by one at most, so
  // dropping a single id restores the limit.
  void Add(const QString& id) {
    Ids.removeAll(id);
    Ids.prepend(id);
    if (Ids.size() > kRecentGames) Ids.removeLast();
  }

  QStringList Ids;
};

// Keeps the wallets in step with the ledger after a booking. A bet or a win changes the wallet of
// the game's provider by the signed amount. The clamp then covers bookings of other kinds: if one
// leaves a balance of 120, a wallet of 300 shrinks to 120.
void FollowRound(Account& account, const LedgerEntry& entry) {
  const Game* game =
      entry.Kind == Movement::Bet || entry.Kind == Movement::Win ? FindGame(entry.Source) : nullptr;
  if (game) account.State<RecentGames>().Add(game->Id);
  for (auto& [provider, wallet] : WalletsOf(account)) {
    if (game && game->ProviderId == provider) wallet.Amount += entry.Amount;
    wallet.Amount = std::clamp(wallet.Amount, Decimal(), entry.BalanceAfter);
  }
}

// Throws for an unknown id, so callers can use the reference without a check.
const GameProvider& NamedProvider(const HttpRequest& request) {
  const GameProvider* provider = FindProvider(request.Needed("apiId").ToText());
  if (!provider) throw Refused("There is no such provider");
  return *provider;
}

// Opens a game, or the provider's lobby if the request names no game. The checks come before the
// changes: a refused launch moves no money and isn't remembered as played.
HttpReply LaunchGame(Platform& platform, const QString& gameHost, Account* player,
                     const HttpRequest& request) {
  GameLaunch launch{player, &NamedProvider(request)};
  if (const JsonValue id = request.Field("gameId"); !id.IsNull()) {
    launch.Game = FindGame(id.ToText());
    // The game must belong to the named provider, because that provider's wallet pays for the
    // rounds.
    if (!launch.Game || launch.Game->ProviderId != launch.Provider->Id)
      return Refusal("There is no such game");
    if (platform.State<GameShelf>().StatusOf(*launch.Game) != "NORMAL")
      return Refusal("This game is under maintenance");
    if (!player && !launch.Game->HasTrial) return Refusal("This game has no trial play");
    if (player) player->State<RecentGames>().Add(launch.Game->Id);
  }
  if (player) MoveBalanceTo(*launch.Provider, *player);

  // The Host header may carry a port, which is cut off: "localhost:80" becomes "localhost". The
  // platform's own port is put in its place.
  const QString apiHost = QString::fromUtf8(request.Headers.Get("Host")).section(':', 0, 0);
  launch.WayBack = QStringLiteral("http://%1:%2/").arg(apiHost).arg(platform.Port());
  const QString token = RandomKey(24);
  // The link carries only the token. The pages find the player, the provider and the game again
  // through this entry.
  platform.State<GameLaunches>().ByToken[token] = launch;
  return Success(LinkTo(gameHost, launch, token, request.Language));
}

}  // namespace

// Without a wallet the answer is zero, even if the ledger still holds money, for instance after
// the provider has returned it.
Decimal GameLaunch::Balance() const {
  if (!Player) return TrialCredit;
  const auto& wallets = WalletsOf(*Player);
  const auto wallet = wallets.find(Provider->Id);
  return wallet == wallets.end() ? Decimal() : wallet->second.Amount;
}

SANDBOX_AREA(GameLaunches) {
  platform.OnBooked.push_back(FollowRound);

  router.Post("/game-api/getGameLink.html",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                // The host is asked for only when a request comes, since the first call opens it.
                return LaunchGame(platform, GameHost(router, platform), &account, request);
              }));
  router.Post("/game-api/getTrialGameLink", [&](const HttpRequest& request) {
    return LaunchGame(platform, GameHost(router, platform), nullptr, request);
  });

  router.Get("/game-api/navigation/getRecentPlay",
             platform.ForPlayer([&](Account& account, const HttpRequest&) {
               const GameShelf& shelf = platform.State<GameShelf>();
               const QStringList& ids = account.State<RecentGames>().Ids;
               GameList games = shelf.Where([&](const Game& game) { return ids.contains(game.Id); });
               // Where returns the games in the catalogue's order. Sorting by their place in the
               // ids puts the newest first again.
               std::ranges::sort(games, {}, [&](const Game* game) { return ids.indexOf(game->Id); });
               return Success(JsonValue::Array(shelf.Tiles(games)));
             }));

  router.Post("/game-api/thirdPartyWallet/deposit",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                MoveBalanceTo(NamedProvider(request), account);
                return Success(true);
              }));
  // Both paths ask the provider to return the money. Without a wallet the reply is a plain success
  // with no work time.
  for (const char* path : {"/game-api/thirdPartyWallet/recover", "/game-api/thirdPartyWallet/fetchBalance"})
    router.Post(path, platform.ForPlayer([&](Account& account, const HttpRequest& request) {
      HttpReply reply = Success(true);
      auto& wallets = WalletsOf(account);
      if (const auto wallet = wallets.find(NamedProvider(request).Id); wallet != wallets.end()) {
        reply.WorkMilliseconds = platform.State<ReturnTime>().Milliseconds;
        // The smaller time wins, so asking again doesn't delay a return under way. Asked at 1000
        // and again at 1200, with 500 to wait, the wallet still ends at 1500.
        wallet->second.EndsAt = std::min(wallet->second.EndsAt, PlatformTime::Now() + reply.WorkMilliseconds);
      }
      return reply;
    }));

  router.Control("GET", "provider-wallets", [&](const JsonValue& order) {
    JsonValue wallets = JsonValue::Object();
    for (const auto& [provider, wallet] : WalletsOf(platform.Named(order)))
      wallets.Set(provider, wallet.Amount);
    return wallets;
  });
  // Applies to returns asked for from now on. Those under way keep their end.
  router.Control("PUT", "return-time", [&](const JsonValue& order) {
    platform.State<ReturnTime>().Milliseconds = static_cast<int>(order["milliseconds"].ToInt64());
  });
}
