// Compares reading a list of games into records with the parser alone on the same text.

#include <rapidjson/reader.h>

#include "bench/Ratio.h"
#include "core/json/Json.h"

namespace {

struct Game {
  QString Id;
  QString Name;
  QString Vendor;
  QString Kind;
  QString Picture;
  Decimal LowestBet;
  int Order = 0;
  bool IsHot = false;
  bool IsNew = false;
  bool IsFavorite = false;
  bool IsUnderMaintenance = false;
  int64_t ReleasedAt = 0;
  std::vector<QString> Tags;
  static constexpr auto Fields() {
    return std::tuple(Field("gameId", &Game::Id), Field("gameName", &Game::Name),
                      Field("vendorCode", &Game::Vendor), Field("gameType", &Game::Kind),
                      Field("imageUrl", &Game::Picture), Field("lowestBet", &Game::LowestBet),
                      Field("order", &Game::Order), Field("hot", &Game::IsHot), Field("new", &Game::IsNew),
                      Field("favorite", &Game::IsFavorite), Field("maintenance", &Game::IsUnderMaintenance),
                      Field("releasedAt", &Game::ReleasedAt), Field("tags", &Game::Tags));
  }
};

struct Reply {
  QString Code;
  std::vector<Game> Games;
  static constexpr auto Fields() {
    return std::tuple(Field("code", &Reply::Code), Field("data", &Reply::Games));
  }
};

const QByteArray& GameList() {
  static const QByteArray text = [] {
    QByteArray made = R"({"code":"200","message":null,"data":[)";
    for (int i = 0; i < 5000; ++i) {
      if (i != 0) made += ',';
      made +=
          QStringLiteral(
              R"({"gameId":"%1","gameName":"Lucky Temple of Fortune %1","vendorCode":"VENDOR_%2","gameType":"SLOT",)"
              R"("imageUrl":"/images/games/covers/h5/en_US/vendor_%2/game_cover_%1.webp?v=20250131","lowestBet":0.%3,)"
              R"("order":%1,"hot":false,"new":true,"favorite":false,"maintenance":false,"releasedAt":17000%1,)"
              R"("tags":["jackpot","free-spins"],"landscape":false,"provider":{"id":%2,"rate":96.5},)"
              R"("description":"Spin through the halls of an ancient temple"})")
              .arg(10000 + i)
              .arg(i % 40)
              .arg(10 + i % 90)
              .toUtf8();
    }
    return made + "]}";
  }();
  return text;
}

void RecordsAgainstParserAlone(benchmark::State& state) {
  const QByteArray& text = GameList();
  MeasureRatio(
      state,
      [&] {
        rapidjson::StringStream stream(text.constData());
        rapidjson::BaseReaderHandler<> ignore;
        benchmark::DoNotOptimize(rapidjson::Reader().Parse(stream, ignore));
      },
      [&] { benchmark::DoNotOptimize(Json::Read<Reply>(text).Games.data()); });
  state.SetLabel("target: at most 2");
}
BENCHMARK(RecordsAgainstParserAlone)->UseManualTime()->Iterations(101)->Unit(benchmark::kMillisecond);

}  // namespace
