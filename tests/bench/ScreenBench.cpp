// Measures how fast the sweep's screens open, and whether memory grows. The demonstration player opens and
// closes every screen that its opener reaches, in rounds.

#include <benchmark/benchmark.h>

#include "bench/Measures.h"
#include "sweep/SweepStage.h"

namespace {

// Each round takes a minute. The first fills the caches. Memory that grows in the others would go on growing.
constexpr int kRounds = 3;
constexpr double kWantedMilliseconds = 50;

struct OpenedScreens : Sweep::SweepStage {
  void TestBody() override {}

  // Milliseconds from the opener to the first frame with the window. None when the opener first asks the
  // server.
  std::optional<double> OpenAndClose(const Sweep::Screen& row) {
    const Sweep::Opening opening = row.Prepare(*this);
    if (!opening.Taps.isEmpty()) return std::nullopt;
    QElapsedTimer sinceTap;
    bool hasReply = false;
    bool isWindowThere = false;
    std::optional<double> firstFrame;
    const auto replies = Globals::ApiSettings().OnResponse.Subscribe([&](Ref<ApiResponse> response) {
      hasReply = hasReply || !isWindowThere;
      return response;
    });
    const auto changes = Lobby().AddChangeStacWndEvent(
        [&](const QString&, const QString& to) { isWindowThere = isWindowThere || to == row.Key(); });
    const auto frames = QObject::connect(&Screen.Window, &QQuickWindow::frameSwapped, [&] {
      if (isWindowThere && !firstFrame) firstFrame = sinceTap.nsecsElapsed() / 1e6;
    });
    sinceTap.start();
    Open(opening);
    const bool isOpen = WaitUntil([&] { return IsOpen(row.Key()); }) && Rests();
    QObject::disconnect(frames);
    if (!isOpen) throw std::runtime_error(row.Name.toStdString() + " did not open");
    Dialogs().ClearAllPopupDialog();
    Lobby().BackToLobbyHomeWnd();
    if (!Rests()) throw std::runtime_error(row.Name.toStdString() + " did not close");
    return hasReply ? std::nullopt : firstFrame;
  }
};

void EveryScreen(benchmark::State& state) {
  OpenedScreens lobby;
  lobby.LogIn();
  Console::SetListener(nullptr);  // the program has no listener either
  std::map<QString, std::vector<double>> firstFrames;
  std::vector<double> memory;
  for (auto _ : state) {
    for (const Sweep::Screen& row : Sweep::Screens()) {
      if (row.For == Sweep::Audience::Visitors) continue;
      if (const auto milliseconds = lobby.OpenAndClose(row)) firstFrames[row.Key()].push_back(*milliseconds);
    }
    memory.push_back(ResidentPages());
  }
  std::vector<double> usual, first;
  QStringList slow;
  for (const auto& [key, times] : firstFrames) {
    first.push_back(times.front());
    usual.push_back(Median(times));
    if (usual.back() > kWantedMilliseconds)
      slow << QStringLiteral("%1 %2").arg(key).arg(usual.back(), 0, 'f', 0);
  }
  state.counters["windows"] = usual.size();
  state.counters["first frame, ms"] = Median(usual);
  state.counters["slowest, ms"] = std::ranges::max(usual);
  state.counters["at the first opening, ms"] = Median(first);
  state.counters["memory, last / first round"] = memory.back() / memory.front();
  state.SetLabel("wanted: frames within 50 ms, memory <= 1.1; " + slow.join(", ").toStdString());
}
BENCHMARK(EveryScreen)->Iterations(kRounds)->Unit(benchmark::kSecond);

}  // namespace
