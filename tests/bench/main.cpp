/*
 * Runs the benchmarks that the command line selects. The heap and the web engine are prepared
 * before the application object exists, and the entry popups are off before the first benchmark
 * runs.
 */
#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "engine/Heap.h"
#include "engine/web/WebEngine.h"
#include "support/EntryPopups.h"

int main(int argc, char** argv) {
  Heap::Prepare();
  WebEngine::Prepare();
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  EntryPopups::SwitchOff();
  benchmark::RunSpecifiedBenchmarks();
  benchmark::Shutdown();
}
