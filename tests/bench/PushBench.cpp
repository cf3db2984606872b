// Measures how long a frame must wait while 10,000 pushes arrive in one burst and are handed to a handler.

#include <benchmark/benchmark.h>

#include "bench/ProcessorTime.h"
#include "core/push/WebsocketManager.h"
#include "data/WebSocketEventManager.h"
#include "start/ServerSetup.h"
#include "support/fixtures/LobbyFixture.h"
#include "support/servers/SandboxLogin.h"

namespace {

constexpr int kBurst = 10'000;

struct PushedLobby : LobbyFixture {
  void TestBody() override {}
};

// Waits until the main thread has done all that the login has set off, which isn't to be measured.
void AwaitRest() {
  constexpr int kWhile = 200;
  constexpr double kRestingSeconds = 0.01;
  for (double worked = 1; worked > kRestingSeconds;) {
    const double before = MainThreadSeconds();
    WaitUntil([] { return false; }, kWhile);
    worked = MainThreadSeconds() - before;
  }
}

void BurstOfPushes(benchmark::State& state) {
  const SandboxProcess sandbox;
  const PushedLobby lobby;
  Console::SetListener(nullptr);  // the program has no listener either
  Globals::ApiSettings().SetBaseURL(sandbox.Url());
  ServerSetup::InitWebSocketManager();
  LogInAt(sandbox);
  if (!WaitUntil(WebsocketManager::IsOpen)) return state.SkipWithError("the channel did not open");
  AwaitRest();

  int heard = 0, misplaced = 0;
  const auto listening = WebSocketEventManager::Instance().RegisterEventHandler(
      "count", [&](const QString& content) { misplaced += content.toInt() != heard++; });
  QElapsedTimer sinceTurn;
  double longestWait = 0;
  // The longest work is measured beside the longest wait, which on a busy machine includes other programs'
  // turns.
  double workAtTurn = 0, longestWork = 0;
  QTimer frames;
  frames.setTimerType(Qt::PreciseTimer);
  frames.callOnTimeout([&] {
    longestWait = std::max(longestWait, sinceTurn.nsecsElapsed() / 1e6);
    sinceTurn.start();
    const double before = std::exchange(workAtTurn, MainThreadSeconds());
    longestWork = std::max(longestWork, workAtTurn - before);
  });
  frames.start(1);

  for (auto _ : state) {
    heard = 0;
    // The call blocks the main thread, so the whole burst has arrived when that goes on.
    sandbox.Control("POST", "push", JsonValue::Object({{"bizType", "count"}, {"burst", kBurst}}));
    sinceTurn.start();
    workAtTurn = MainThreadSeconds();
    if (!WaitUntil([&] { return heard == kBurst; }) || misplaced > 0)
      return state.SkipWithError("pushes were lost or reordered");
    longestWait = std::max(longestWait, sinceTurn.nsecsElapsed() / 1e6);
  }
  state.counters["longest wait, ms"] = longestWait;
  state.counters["longest work, ms"] = longestWork * 1e3;
  state.SetLabel("target: at most 16");
}
BENCHMARK(BurstOfPushes)->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
