// Compares the choice among twenty lines, of which nineteen are silent and one answers after 20 ms, with a
// probe of that one alone.

#include <QTcpServer>

#include "bench/Ratio.h"
#include "core/lines/LineSwitcher.h"
#include "support/Wait.h"
#include "support/servers/Installation.h"

namespace {

constexpr int kSilentLines = 19;
constexpr int kLinePort = LineSwitcher::ORDERED_PORTS_IP[0];

void ChoiceAmongTwentyLines(benchmark::State& state) {
  const SandboxProcess sandbox(
      {"--address", Installation::DrawLoopbackAddress(), "--port", QString::number(kLinePort)});
  sandbox.AddFault(JsonValue::Object({{"path", "/__checkDo"}, {"delay", 20}}));
  const LineAddress answering("api.sandbox.localhost", sandbox.Host());
  const auto switcher = std::make_shared<LineSwitcher>(
      LineSwitchOptions{.SecondBossApiServers = {BossApiServerDomain("unasked")}});

  // Each round has new addresses, so that no connection to them is open yet, as at a start.
  std::vector<std::vector<LineAddress>> rounds(state.max_iterations);
  std::deque<QTcpServer> silent;
  for (std::vector<LineAddress>& lines : rounds) {
    while (lines.size() < kSilentLines) {
      lines.emplace_back(answering.Domain, Installation::DrawLoopbackAddress());
      silent.emplace_back().listen(QHostAddress(lines.back().Ip), kLinePort);
      silent.back().pauseAccepting();
    }
    lines.push_back(answering);
  }

  int failures = 0;
  const auto choose = [&](const std::vector<LineAddress>& lines) {
    failures += Await(switcher->ProbeLines(lines)).Ip != answering.Ip;
  };
  auto round = rounds.begin();
  MeasureRatio(state, [&] { choose({answering}); }, [&] { choose(*round++); });
  if (failures > 0) state.SkipWithError("the answering line was not chosen");
  state.SetLabel("target: at most 2");
}
BENCHMARK(ChoiceAmongTwentyLines)->UseManualTime()->Iterations(11)->Unit(benchmark::kMillisecond);

}  // namespace
