// A list of 10,000 mixed rows. "of_budget" is the time taken over the time allowed: 10 ms to set the rows,
// 2 ms of processor time for a scrolled frame without drawing.

#include <benchmark/benchmark.h>
#include <private/qquickwindow_p.h>

#include <ctime>

#include "support/MotionStage.h"
#include "support/NumberCell.h"

namespace {

constexpr int kRows = 10'000;

double ProcessorMilliseconds() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return now.tv_sec * 1e3 + now.tv_nsec / 1e6;
}

ScrollerEX& OpenList(Stage& stage) {
  return *stage.Load("tests/support/LongList.qml")->findChild<ScrollerEX*>("List");
}

// With 1, into a list that has just been opened and has yet to make its cells.
void ListSetRows(benchmark::State& state) {
  MotionStage stage;
  const CellRows rows = NumberCell::Rows(kRows, 0, true);
  ScrollerEX* list = &OpenList(stage);
  double spent = 0;
  for (auto _ : state) {
    if (state.range(0)) {
      state.PauseTiming();
      list->Destroy();
      list = &OpenList(stage);
      state.ResumeTiming();
    }
    const double start = ProcessorMilliseconds();
    list->SetData(rows);
    spent += ProcessorMilliseconds() - start;
  }
  state.counters["of_budget"] = spent / state.iterations() / 10;
  state.counters["live_cells"] = list->ActiveCells().size();
}
BENCHMARK(ListSetRows)->ArgName("fresh")->Arg(0)->Arg(1)->Iterations(40)->Unit(benchmark::kMillisecond);

// At the speed of the hardest fling, and at one that replaces every cell in every frame.
void ListScrolledFrame(benchmark::State& state) {
  MotionStage stage;
  ScrollerEX& list = OpenList(stage);
  list.SetData(NumberCell::Rows(kRows, 0, true));
  size_t mostCells = 0;
  const double start = ProcessorMilliseconds();
  for (auto _ : state) {
    if (list.NormalizedScrollPosition() > 0.99) list.SetScrollPosition(0);
    list.SetVelocity({0, static_cast<double>(state.range(0))});
    Clock::Instance().StepFrame();
    QQuickWindowPrivate::get(&stage.Window)->polishItems();
    mostCells = std::max(mostCells, list.ActiveCells().size());
  }
  state.counters["of_budget"] = (ProcessorMilliseconds() - start) / state.iterations() / 2;
  state.counters["live_cells"] = mostCells;
}
BENCHMARK(ListScrolledFrame)
    ->ArgName("pixels_a_second")
    ->Arg(8000)
    ->Arg(60'000)
    ->Unit(benchmark::kMillisecond);

}  // namespace
