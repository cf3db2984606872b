// Measures how much time logging takes from its caller.

#include "bench/Ratio.h"
#include "core/log/Log.h"
#include "core/log/LogManager.h"
#include "support/DataFolder.h"

namespace {

const QString kLine = QStringLiteral("the request for the player's balances has failed");

struct RunningLog {
  RunningLog() {
    Manager.SetWriteLogLevel(LogManager::Level::Error);
    Manager.Init();
  }
  DataFolder Folder;
  LogManager Manager;
};

// Compares logging a million lines below the write level, by each of the three ways in turn, with only making
// their text.
void QuietLinesAgainstMakingThem(benchmark::State& state) {
  constexpr int kLines = 1'000'000;
  RunningLog log;
  const Log logger = Log::GetLogger("Api");
  MeasureRatio(
      state,
      [] {
        for (int i = 0; i < kLines; ++i) benchmark::DoNotOptimize(kLine + u'.');
      },
      [&] {
        for (int i = 0; i < kLines; i += 3) {
          log.Manager.AddLog(LogManager::Level::Info, {}, kLine);
          Console::Info(kLine);
          logger.Debug(kLine);
        }
      });
}
BENCHMARK(QuietLinesAgainstMakingThem)->UseManualTime()->Iterations(15)->Unit(benchmark::kMillisecond);

// Compares putting 10,000 errors into the log's queue with appending each to a file.
void QueuedErrorsAgainstWritingThem(benchmark::State& state) {
  constexpr int kLines = 10'000;
  RunningLog log;
  QFile file(log.Folder.Path("direct.log"));
  (void)file.open(QIODevice::Append | QIODevice::Unbuffered);
  MeasureRatio(
      state,
      [&] {
        for (int i = 0; i < kLines; ++i) file.write(kLine.toUtf8());
      },
      [&] {
        for (int i = 0; i < kLines; ++i) log.Manager.AddLog(LogManager::Level::Error, {}, kLine);
      });
}
BENCHMARK(QueuedErrorsAgainstWritingThem)->UseManualTime()->Iterations(15)->Unit(benchmark::kMillisecond);

}  // namespace
