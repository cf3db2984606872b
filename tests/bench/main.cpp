#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "engine/web/WebEngine.h"

int main(int argc, char** argv) {
  WebEngine::Prepare();
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  benchmark::RunSpecifiedBenchmarks();
  benchmark::Shutdown();
}
