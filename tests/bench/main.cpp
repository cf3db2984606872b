#include <benchmark/benchmark.h>

#include <QGuiApplication>

int main(int argc, char** argv) {
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  benchmark::RunSpecifiedBenchmarks();
  benchmark::Shutdown();
}
