#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "engine/web/WebEngine.h"
#include "support/EntryPopups.h"

int main(int argc, char** argv) {
  WebEngine::Prepare();
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  EntryPopups::SwitchOff();
  benchmark::RunSpecifiedBenchmarks();
  benchmark::Shutdown();
}
