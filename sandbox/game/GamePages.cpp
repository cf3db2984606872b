/*
 * Serves the pages behind the links that LaunchGame gives out, and settles their rounds. A request
 * carries the token of its launch, through which LaunchOf finds the player and the game. Describe
 * tells a page what to show, while spins and tips take their luck from NextRound and go through
 * Settle, which checks the stake and books the result. The server that answers at the games' host
 * is opened on demand and uses the same router as the rest of the platform.
 */
#include "game/GamePages.h"

#include <array>

#include "platform/Area.h"
#include "server/Translations.h"

namespace {

// A loopback address, so the games' host can be reached from this machine only.
const QString kGameAddress = QStringLiteral("127.0.0.77");
// These ids stand for rows of the game table and give three games special behaviour. The first
// shows the headers of its request, the second is linked as a piece of HTML, and the third tells
// its page the way back to the API's host.
const QString kHeadersGame = QStringLiteral("1058");
const QString kHtmlGame = QStringLiteral("1059");
const QString kLeavingGame = QStringLiteral("1060");

// What three equal symbols pay, as a multiple of the stake. If only the first two are equal, they pay
// kPairPays. On average 97% of the stakes go back.
constexpr std::array kThreePay{5, 8, 12, 20, 30, 45};
// Of the 216 equally likely rounds, six are triples, which pay 120 stakes together, and 30 have
// only the first two alike, which pay 90. That makes 210 of 216, about 97%. Changing a multiple or
// the number of symbols changes this share.
constexpr int kPairPays = 3;
// The place in this list is the number of a tip. The odds are kept as text, so that the page gets
// "3.40" with its last zero and Decimal can parse them without a detour through floating point.
constexpr std::array kMatchOdds{"1.85", "3.40", "4.20", "2.45", "3.10", "2.80",
                                "1.55", "3.90", "5.50", "2.95", "3.25", "2.30"};

// The English texts of the games' pages, which get them in the player's language.
constexpr const char* kGameTexts[] = {"Balance",
                                      "Trial",
                                      "Bet",
                                      "SPIN",
                                      "Lobby",
                                      "Good luck!",
                                      "WIN {0}",
                                      "No win this time",
                                      "No connection. Please try again.",
                                      "Three alike win · the first two pay ×{0}",
                                      "Leave the game?",
                                      "Tap an odd to bet {0}.",
                                      "Full time: you won {0}!",
                                      "Full time: not this time."};

using Reels = std::array<int, 3>;

// Keeps the games' server alive with the platform's state. It is null until GameHost has opened
// it.
struct GameServer {
  std::unique_ptr<HttpServer> Server;
};

// The outcome of the next round, shared by all players and by spins and tips alike.
struct NextRound {
  std::optional<Reels> Fixed;

  // Hands out the fixed reels once and clears them in the same step, so the round after that is
  // drawn by chance again. Each reel is an index into kThreePay, from 0 to 5.
  Reels Take() {
    const auto draw = [] { return QRandomGenerator::global()->bounded(static_cast<int>(kThreePay.size())); };
    return std::exchange(Fixed, std::nullopt).value_or(Reels{draw(), draw(), draw()});
  }
};

// Returns the stored launch itself, not a copy, because Settle changes its trial credit. Don't
// keep the reference across a new launch: inserting into the hash can move its entries.
GameLaunch& LaunchOf(Platform& platform, const HttpRequest& request) {
  auto& launches = platform.State<GameLaunches>().ByToken;
  const auto launch = launches.find(request.Needed("token").ToText());
  if (launch == launches.end()) throw Refused("This game has ended");
  return *launch;
}

// The game that was opened. The lobby of a provider shows the provider's first game.
const Game& GameOf(const GameLaunch& launch) {
  // Relies on each provider having at least one row in the game table.
  return launch.Game ? *launch.Game : *std::ranges::find(Games(), launch.Provider->Id, &Game::ProviderId);
}

template <class Values>
JsonValue ListOf(const Values& values) {
  JsonValue list = JsonValue::Array();
  for (const auto& value : values) list.Append(value);
  return list;
}

// Reads the state of a launch without changing it, so a page can ask as often as it likes.
JsonValue Describe(Platform& platform, const HttpRequest& request) {
  const GameLaunch& launch = LaunchOf(platform, request);
  const Game& game = GameOf(launch);
  JsonValue headers = JsonValue::Array();
  if (game.Id == kHeadersGame)
    for (const auto& [name, value] : request.Headers.Lines)
      headers.Append(QString::fromUtf8(name + ": " + value));
  JsonValue texts = JsonValue::Object();
  // The English text stays the key, and the translation for the request's language is the value.
  for (const char* english : kGameTexts) texts.Set(english, TranslationOf(english, request.Language));
  return JsonValue::Object({{"texts", texts},
                            {"title", game.Cover.Title},
                            {"maker", game.Cover.Line},
                            {"cover", game.CoverPath()},
                            {"hue", game.Cover.Hue},
                            {"sign", platform.Site["currencySign"]},
                            {"balance", launch.Balance()},
                            {"isTrial", !launch.Player},
                            {"pays", ListOf(kThreePay)},
                            {"pairPays", kPairPays},
                            {"odds", ListOf(kMatchOdds)},
                            {"headers", headers},
                            {"wayBack", game.Id == kLeavingGame ? launch.WayBack : QString("")}});
}

// Lets a page of any origin read the reply: the client opens the sports page from a file.
HttpReply ForAnyPage(HttpReply reply) {
  reply.Headers.Add("Access-Control-Allow-Origin", "*");
  return reply;
}

// Settles one round at the given multiple of the stake, where zero means a loss. It throws before
// any money moves if the stake is missing its purpose: text that is no number becomes zero and is
// refused like a negative one.
JsonValue Settle(Platform& platform, const HttpRequest& request, const Decimal& multiple) {
  GameLaunch& launch = LaunchOf(platform, request);
  const Decimal stake = Decimal::Parse(request.Needed("stake").ToText()).value_or(0);
  if (stake <= 0) throw Refused("That is no stake");
  if (stake > launch.Balance()) throw Refused("The balance is too low");
  const Decimal win = stake * multiple;
  if (launch.Player) {
    platform.Play(*launch.Player, {GameOf(launch).Id, stake, win}, GameOf(launch).Cover.Title);
    // The notice starts at a multiple of 5, the smallest triple, so a pair at 3 stays silent. Only
    // 45 counts as the jackpot. Among the tips, the odds of 5.50 alone reach the limit.
    if (multiple >= kThreePay.front()) {
      platform.Push(*launch.Player, "GAME_NOTIFY_CONFIG",
                    JsonValue::Object({{"voiceType", multiple == kThreePay.back() ? "JACKPOT" : "GREAT"}}));
    }
  } else {
    // Trial credit lives in the launch alone. A stake of 10 that wins 80 raises it by 70.
    launch.TrialCredit += win - stake;
  }
  // The balance is read after the booking, so the page gets the new one.
  return JsonValue::Object({{"win", win}, {"balance", launch.Balance()}});
}

}  // namespace

// Port 0 lets the system choose a free port, which the returned address then names. The server is
// stored only once it listens, so after a failure the next call tries again.
QString GameHost(const Router& router, Platform& platform) {
  auto& server = platform.State<GameServer>().Server;
  if (!server) {
    auto opened = std::make_unique<HttpServer>(Areas::Serve(router, platform));
    if (!opened->Listen(kGameAddress, 0)) throw Refused("The games' host can't be opened");
    server = std::move(opened);
  }
  return QStringLiteral("http://%1:%2").arg(kGameAddress).arg(server->Port());
}

JsonValue LinkTo(const QString& gameHost, const GameLaunch& launch, const QString& token,
                 const QString& language) {
  const QString url = gameHost + "/games/play?token=" + token;
  // This game's link is a whole document, with a note above a frame that loads the usual address.
  // The note has percent signs in it, so the client must show the HTML as it stands: undoing
  // percent escapes would turn "100%25" into "100%".
  if (launch.Game && launch.Game->Id == kHtmlGame) {
    const QString note = TranslationOf("Happy hour: 100%25 is no typo, and 97% go back · ₹", language);
    const QString page =
        "<!DOCTYPE html><body "
        "style='margin:0;height:100vh;display:flex;flex-direction:column;background:#17122b'>"
        "<div id='note' style='padding:6px;color:#ffd977;font:13px sans-serif;text-align:center'>" +
        note + "</div><iframe style='flex:1;border:0' src='" + url + "'></iframe>";
    return JsonValue::Object({{"type", "HTML"}, {"html", page}});
  }
  return JsonValue::Object({{"type", "URL"},
                            {"url", url},
                            {"supportIframe", true},
                            {"header", JsonValue::Object({{"X-Game-Provider", launch.Provider->Id}})}});
}

SANDBOX_AREA(GamePages) {
  router.Get("/games/play", [&](const HttpRequest& request) {
    // The JSON goes into the middle of an HTML page, where a "<" in a title or a header could be
    // read as markup. Its escaped form means the same to a JSON parser.
    const QByteArray game = Json::Write(Describe(platform, request)).replace('<', "\\u003c");
    return HttpReply::Text(200, "text/html; charset=utf-8", QByteArray(kReelsPage).replace("{{game}}", game));
  });
  router.Get("/games/state",
             [&](const HttpRequest& request) { return ForAnyPage(Success(Describe(platform, request))); });
  router.Post("/games/spin", [&](const HttpRequest& request) {
    const Reels reels = platform.State<NextRound>().Take();
    // Reels 4, 4, 4 pay 30, reels 4, 4, 1 pay 3, and reels 4, 1, 4 pay nothing, since only a pair
    // at the start counts.
    const int multiple = reels[0] != reels[1] ? 0 : reels[1] == reels[2] ? kThreePay[reels[0]] : kPairPays;
    JsonValue round = Settle(platform, request, multiple);
    round.Set("reels", ListOf(reels));
    return Success(round);
  });

  router.Get("/dist/style.css",
             [](const HttpRequest&) { return HttpReply::Text(200, "text/css", kSportsStyle); });
  router.Get("/dist/LuckySports.umd.js", [](const HttpRequest&) {
    return HttpReply::Text(200, "text/javascript; charset=utf-8", kSportsLibrary);
  });
  router.Post("/games/tip", [&](const HttpRequest& request) {
    const size_t tip = request.Needed("tip").ToText().toUInt();
    if (tip >= kMatchOdds.size()) throw Refused("There is no such match");
    // An odd first reel wins, which is half of the draws. Fixing the next round therefore decides
    // a tip as well.
    const bool isWon = platform.State<NextRound>().Take()[0] % 2;
    // A won tip pays its odds as the multiple: 10 at "1.85" bring 18.5.
    return ForAnyPage(
        Success(Settle(platform, request, isWon ? *Decimal::Parse(std::string_view(kMatchOdds[tip])) : 0)));
  });

  // The remainder keeps each reel a valid index into kThreePay; a 7 becomes a 1.
  router.Control("PUT", "next-round", [&](const JsonValue& order) {
    Reels reels{};
    for (size_t i = 0; i < reels.size(); ++i)
      reels[i] = static_cast<int>(order["reels"].Items().at(i).ToInt64() % kThreePay.size());
    platform.State<NextRound>().Fixed = reels;
  });
}
