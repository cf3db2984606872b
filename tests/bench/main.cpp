#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "engine/web/WebEngine.h"
#include "shell/entry/PopupProcess.h"

int main(int argc, char** argv) {
  WebEngine::Prepare();
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  PopupProcess::PlaysSteps = false;  // they would lie over what is measured
  benchmark::RunSpecifiedBenchmarks();
  benchmark::Shutdown();
}
