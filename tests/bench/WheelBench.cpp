// Measures the wheel of the lucky draw. "of_budget" is the main thread's processor time for a frame of a spin
// before drawing, over the 2 ms allowed; "frames" counts the frames that a standing wheel has drawn in two
// seconds.

#include <benchmark/benchmark.h>
#include <private/qquickwindow_p.h>

#include <QEventLoop>
#include <QTimer>

#include "ProcessorTime.h"
#include "kit/wheel/Roulette.h"
#include "support/Wait.h"
#include "support/stage/MotionStage.h"

namespace {

// Draws the wheel once with its four prizes before returning it, so that the cost of a first frame
// stays out of the figures of both benchmarks.
Roulette& FilledWheel(Stage& stage) {
  using enum RouletteBonusItemType;
  Roulette& wheel = *stage.Load("assets/templates/kit/wheel/Roulette.qml")->GetComponent<Roulette>();
  wheel.SetData(RouletteType::Gold,
                {{.Type = FixedBrl}, {.Type = RandomBrl}, {.Type = RandomJackpot}, {.Type = Coupon}});
  stage.Window.grabWindow();
  return wheel;
}

void WheelSpinningFrame(benchmark::State& state) {
  MotionStage stage;
  Roulette& wheel = FilledWheel(stage);
  QQuickWindowPrivate& window = *QQuickWindowPrivate::get(&stage.Window);
  std::vector<double> seconds;
  for (auto _ : state) {
    // A spin that has ended is followed by another before the clock is read, so the measured
    // frames are of a moving wheel and starting it costs them nothing.
    if (!wheel.IsAnimation()) Forget("a spin", wheel.SpinTo(5));
    const double start = MainThreadSeconds();
    Clock::Instance().StepFrame();
    window.polishItems();
    window.syncSceneGraph();
    state.SetIterationTime(seconds.emplace_back(MainThreadSeconds() - start));
    const double beforeDrawing = MainThreadSeconds();
    // The draw comes after the iteration's time has been set and is reported apart. Dividing by
    // max_iterations while summing makes the counter the mean per frame in milliseconds.
    stage.Window.grabWindow();
    state.counters["drawing_ms"] += 1000 * (MainThreadSeconds() - beforeDrawing) / state.max_iterations;
  }
  MotionStage::Settle();
  // Sorting lets the median and the 99th percentile be read by index: of 345 frames they are
  // numbers 172 and 341, which leaves three slower ones above. A median of 0.001 s gives 0.5 of
  // the budget.
  std::ranges::sort(seconds);
  state.counters["of_budget"] = seconds[seconds.size() / 2] / 0.002;
  state.counters["of_budget_p99"] = seconds[seconds.size() * 99 / 100] / 0.002;
}
BENCHMARK(WheelSpinningFrame)->UseManualTime()->Iterations(345)->Unit(benchmark::kMillisecond);

// Waits inside an event loop, because a sleep would also hold up the timers and frames that are to
// be counted.
void RestFor(int milliseconds) {
  QEventLoop loop;
  QTimer::singleShot(milliseconds, &loop, &QEventLoop::quit);
  loop.exec();
}

void WheelStanding(benchmark::State& state) {
  Stage stage;
  Roulette& wheel = FilledWheel(stage);
  int frames = 0;
  QObject::connect(&stage.Window, &QQuickWindow::afterAnimating, [&frames] { ++frames; });
  Await(wheel.SpinTo(5), 30'000);
  // Frames that trail the end of the spin still fall into its count, which the exchange then sets
  // back to zero for the standing wheel.
  RestFor(200);
  state.counters["frames_of_the_spin"] = std::exchange(frames, 0);
  for (auto _ : state) {
    const double start = MainThreadSeconds();
    RestFor(2000);
    state.counters["processor_ms"] = 1000 * (MainThreadSeconds() - start);
  }
  state.counters["frames"] = frames;
  // The lambda holds a reference to "frames", which is declared after the stage and so dies before
  // the window does.
  QObject::disconnect(&stage.Window, &QQuickWindow::afterAnimating, nullptr, nullptr);
}
BENCHMARK(WheelStanding)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
