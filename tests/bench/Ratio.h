#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <vector>

// Measures `ours` as a multiple of `baseline`. Runs the two in turns, so that a busy machine slows both
// alike, and reports the median of the ratios.
template <class Baseline, class Ours>
void MeasureRatio(benchmark::State& state, Baseline baseline, Ours ours) {
  const auto secondsOf = [](auto& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
  };
  std::vector<double> ratios;
  for (auto _ : state) {
    const double bare = secondsOf(baseline);
    const double own = secondsOf(ours);
    state.SetIterationTime(own);
    ratios.push_back(own / bare);
  }
  std::ranges::sort(ratios);
  state.counters["ratio"] = ratios[ratios.size() / 2];
}
