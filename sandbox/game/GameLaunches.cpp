// Into a game and out again: links, the providers' wallets, and the games played last.

#include "game/GameLaunches.h"

#include "game/GamePages.h"
#include "game/GameShelf.h"
#include "platform/Area.h"

namespace {

constexpr qsizetype kRecentGames = 12;

// The part of the balance that lies with each provider. The ledger's balance includes it.
struct ProviderWallets {
  std::map<QString, Decimal> ByProvider;
};

void MoveBalanceTo(const GameProvider& provider, Account& account) {
  account.State<ProviderWallets>().ByProvider = {{provider.Id, account.Balance()}};
}

// The newest first.
struct RecentGames {
  explicit RecentGames(Account& account) {
    for (const Bet& bet : account.Ledger.Bets) Add(bet.GameId);
  }
  void Add(const QString& id) {
    Ids.removeAll(id);
    Ids.prepend(id);
    if (Ids.size() > kRecentGames) Ids.removeLast();
  }

  QStringList Ids;
};

void FollowRound(Account& account, const LedgerEntry& entry) {
  const Game* game =
      entry.Kind == Movement::Bet || entry.Kind == Movement::Win ? FindGame(entry.Source) : nullptr;
  if (game) account.State<RecentGames>().Add(game->Id);
  for (auto& [provider, amount] : account.State<ProviderWallets>().ByProvider) {
    if (game && game->ProviderId == provider) amount += entry.Amount;
    amount = std::clamp(amount, Decimal(), entry.BalanceAfter);
  }
}

const GameProvider& NamedProvider(const HttpRequest& request) {
  const GameProvider* provider = FindProvider(request.Needed("apiId").ToText());
  if (!provider) throw Refused("There is no such provider");
  return *provider;
}

HttpReply LaunchGame(Platform& platform, const QString& gameHost, Account* player,
                     const HttpRequest& request) {
  GameLaunch launch{player, &NamedProvider(request)};
  if (const JsonValue id = request.Field("gameId"); !id.IsNull()) {
    launch.Game = FindGame(id.ToText());
    if (!launch.Game || launch.Game->ProviderId != launch.Provider->Id)
      return Refusal("There is no such game");
    if (platform.State<GameShelf>().StatusOf(*launch.Game) != "NORMAL")
      return Refusal("This game is under maintenance");
    if (!player && !launch.Game->HasTrial) return Refusal("This game has no trial play");
    if (player) player->State<RecentGames>().Add(launch.Game->Id);
  }
  if (player) MoveBalanceTo(*launch.Provider, *player);

  const QString apiHost = QString::fromUtf8(request.Headers.Get("Host")).section(':', 0, 0);
  launch.WayBack = QStringLiteral("http://%1:%2/").arg(apiHost).arg(platform.Port());
  const QString token = RandomKey(24);
  platform.State<GameLaunches>().ByToken[token] = launch;
  return Success(LinkTo(gameHost, launch, token, request.Language));
}

}  // namespace

SANDBOX_AREA(GameLaunches) {
  platform.OnBooked.push_back(FollowRound);

  router.Post("/game-api/getGameLink.html",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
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
               std::ranges::sort(games, {}, [&](const Game* game) { return ids.indexOf(game->Id); });
               return Success(JsonValue::Array(shelf.Tiles(games)));
             }));

  router.Post("/game-api/thirdPartyWallet/deposit",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                MoveBalanceTo(NamedProvider(request), account);
                return Success(true);
              }));
  for (const char* path : {"/game-api/thirdPartyWallet/recover", "/game-api/thirdPartyWallet/fetchBalance"})
    router.Post(path, platform.ForPlayer([&](Account& account, const HttpRequest& request) {
      if (account.State<ProviderWallets>().ByProvider.erase(NamedProvider(request).Id))
        platform.Push(account, "UPDATE_AMOUNT");
      return Success(true);
    }));

  router.Control("GET", "provider-wallets", [&](const JsonValue& order) {
    JsonValue wallets = JsonValue::Object();
    for (const auto& [provider, amount] : platform.Named(order).State<ProviderWallets>().ByProvider)
      wallets.Set(provider, amount);
    return wallets;
  });
}
