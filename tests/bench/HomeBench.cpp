// Measures the home page, with data from the sandbox. "of_budget" is the main thread's processor time over
// the time allowed: 4 ms for a scrolled frame with 300 tiles before drawing, and 1% of a core while a window
// covers the page.

#include <benchmark/benchmark.h>
#include <private/qquickwindow_p.h>

#include <QEventLoop>
#include <QTimer>

#include "ProcessorTime.h"
#include "lobby/HomeFixture.h"
#include "services/game/GameService.h"

namespace {

struct BenchHome : HomeFixture {
  void TestBody() override {}

  void ShowTiles(size_t count) {
    const auto page = Await(GameService::GetGamePageInfo({}, {}, {}, 1, 60, CategoryNavigationType::Normal));
    const std::vector<GameMachineContent>& known = page->Data->GameMachineContentList;
    std::vector<GameMachineContent> games;
    while (games.size() < count) games.push_back(known[games.size() % known.size()]);
    Group(0).ListGroup->SetData(games, {});
  }

  void Rest(int milliseconds) {
    QEventLoop loop;
    QTimer::singleShot(milliseconds, &loop, &QEventLoop::quit);
    loop.exec();
  }
};

void HomeScrolledFrame(benchmark::State& state) {
  BenchHome home;
  home.ShowTiles(300);
  home.AwaitPictures();
  ScrollViewItem& page = *home.Home().ScrollRect;
  QQuickWindowPrivate& window = *QQuickWindowPrivate::get(&home.Screen.Window);
  std::vector<double> seconds;
  for (auto _ : state) {
    const double start = MainThreadSeconds();
    page.ScrollTo(page.Offset() + QPointF(0, 50));
    window.polishItems();
    window.syncSceneGraph();
    state.SetIterationTime(seconds.emplace_back(MainThreadSeconds() - start));
    const double beforeDrawing = MainThreadSeconds();
    home.Screen.Window.grabWindow();
    state.counters["drawing_ms"] += 1000 * (MainThreadSeconds() - beforeDrawing) / state.max_iterations;
  }
  std::ranges::sort(seconds);
  state.counters["of_budget"] = seconds[seconds.size() / 2] / 0.004;
  state.counters["of_budget_p99"] = seconds[seconds.size() * 99 / 100] / 0.004;
}
BENCHMARK(HomeScrolledFrame)->UseManualTime()->Iterations(300)->Unit(benchmark::kMillisecond);

// The processor time of a page that nobody touches, drawing included. In view 5% of a core is allowed.
void HomeAtRest(benchmark::State& state) {
  constexpr int kMilliseconds = 10'000;
  const bool isCovered = state.range(0);
  BenchHome home;
  VersionSetup::Version.UseLayout = static_cast<VersionInfo::Layout>(state.range(1));
  home.LoadLobby();
  if (isCovered) home.Lobby().OpenLobbyGameWnd({}, {});
  home.Rest(2000);
  home.AwaitPictures();
  for (auto _ : state) {
    const double start = MainThreadSeconds();
    home.Rest(kMilliseconds);
    const double share = (MainThreadSeconds() - start) * 1000 / kMilliseconds;
    state.counters["of_budget"] = share / (isCovered ? 0.01 : 0.05);
  }
}
BENCHMARK(HomeAtRest)
    ->ArgNames({"covered", "layout"})
    ->ArgsProduct({{0, 1}, {0, 1, 2, 3}})
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);

}  // namespace
