// Measures the way into a game and out again. A frame is 16.7 ms.

#include <benchmark/benchmark.h>

#include "bench/Measures.h"
#include "services/game/GameService.h"
#include "support/fixtures/GameFixture.h"
#include "ui/loading/UILoading.h"

namespace {

struct PlayedLobby : GameFixture {
  void TestBody() override {}
};

void TwentyGames(benchmark::State& state) {
  PlayedLobby lobby;
  lobby.LogIn();
  Console::SetListener(nullptr);  // the program has no listener either
  QElapsedTimer sinceReply;
  const auto replies = Globals::ApiSettings().OnResponse.Subscribe([&](Ref<ApiResponse> response) {
    sinceReply.start();
    return response;
  });
  const QString url = Await(GameService::GetTrialGameLink("11", "1001"))->Data->Url;
  const auto loadBare = [&] {
    WebViewItem view(lobby.Screen.Window.contentItem());
    view.setSize(lobby.Screen.Window.size());
    bool isLoaded = false;
    const auto end = view.LoadEnded.Subscribe([&](bool) { isLoaded = true; });
    return MillisecondsOf([&] {
      view.LoadUrl(url);
      WaitForWeb([&] { return isLoaded; });
    });
  };

  std::vector<double> overlay, window, page, back, memory;
  for (auto _ : state) {
    const double bare = loadBare();
    QElapsedTimer sinceWindow;
    const auto opened = lobby.Lobby().AddChangeStacWndEvent([&](const QString&, const QString& to) {
      if (to != "PlayGameWnd") return;
      window.push_back(sinceReply.nsecsElapsed() / 1e6);
      sinceWindow.start();
    });
    overlay.push_back(MillisecondsOf([&] { lobby.Lobby().OpenPlayGameWnd("A game", "11", "1001", false); }));
    if (!WaitForWeb([&] { return lobby.Game() && lobby.Game()->IsShowWebView(); }))
      return state.SkipWithError("the game did not show");
    page.push_back(sinceWindow.nsecsElapsed() / 1e6 / bare);
    if (!lobby.GameShows()) return state.SkipWithError("the overlay stayed");
    back.push_back(MillisecondsOf([&] { lobby.Game()->Close(); }));
    Await(Delay(200));
    memory.push_back(ResidentPages());
  }
  state.counters["overlay, ms"] = Median(overlay);
  state.counters["window, ms"] = Median(window);
  state.counters["page ratio"] = Median(page);
  state.counters["back, ms"] = Median(back);
  state.counters["memory ratio"] = memory.back() / memory.front();
  state.SetLabel("targets: overlay 17, window and back 33, ratios 1.1");
}
BENCHMARK(TwentyGames)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
