// Measures a list of 10,000 mixed rows. "of_budget" is the main thread's processor time over the time
// allowed: 10 ms to set the rows, 2 ms for a scrolled frame. Both count all that comes before drawing:
// filling the cells, laying their texts and columns out, and building the scene graph's nodes.

#include <benchmark/benchmark.h>
#include <private/qquickwindow_p.h>

#include "ProcessorTime.h"
#include "engine/Workers.h"
#include "engine/scene/SceneManager.h"
#include "engine/scene/TextItem.h"
#include "support/Wait.h"
#include "support/samples/PictureSamples.h"
#include "support/stage/MotionStage.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/pictures/FileLocks.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/pictures/PngOrWebplToTexture.h"
#include "ui/text/PatternExtensions.h"

namespace {

constexpr int kRows = 10'000;
constexpr int kCovers = 24;

struct BenchRecord {
  QString Title;
  QString Detail;
  QString CoverUrl;
  Decimal Amount;
  SiteTime Time;
  double Progress = 0;
};

class BenchRecordCell : public RecordCell<BenchRecord> {
 public:
  static inline int64_t Fills = 0;

  Part<TextItem> Title{this, "Title"};
  Part<TextItem> Detail{this, "Detail"};
  Part<TextItem> Amount{this, "Amount"};
  Part<TextItem> Time{this, "Time"};
  Part<PictureSlot> Cover{this, "Cover", Optional};
  Part<QQuickItem> Progress{this, "Progress", Optional};

 protected:
  void Show(const BenchRecord& record) override {
    Title->SetText(record.Title);
    Detail->SetText(record.Detail);
    Amount->SetText("$ " + PatternExtensions::ToCustomString(record.Amount, "N2"));
    Time->SetText(PatternExtensions::ToCustomString(record.Time, "G"));
    if (Cover) Cover->Load(record.CoverUrl);
    if (Progress) Progress->setProperty("value", record.Progress);
    ++Fills;
  }
};
REGISTER_COMPONENT(BenchRecordCell);

struct RecordScreen {
  RecordScreen() {
    for (int cover = 0; cover < kCovers; ++cover) {
      const QByteArray path = "/cover" + QByteArray::number(cover) + ".png";
      Host.Reply(path, PictureAnswer(PictureBytes(QColor::fromHsv(cover * 15, 200, 200), {200, 200})));
      Covers += Host.Url() + path;
      Await(PngOrWebplToTexture::LoadTexture(Covers.back()));
    }
    for (int row = 0; row < kRows; ++row) {
      const bool isBonus = row % 5 == 4;
      const QString detail = isBonus ? "Bet %1 on slot games before it ends to move this bonus to your wallet"
                                     : "Order no. 20260131%1";
      Rows.push_back(
          MakeRow(isBonus ? "Bonus" : "Bet",
                  BenchRecord{QStringLiteral("Golden Harbour %1").arg(row), detail.arg(row * 7919),
                              Covers[row % kCovers], Decimal(row * 137),
                              SiteTime(std::chrono::minutes(29'000'000 + row)), row % 100 / 100.0}));
    }
    Open();
  }
  ~RecordScreen() {
    for (const QString& cover : Covers) Await(FileLocks::ForPath(PngOrWebplToTexture::GetSavePath(cover)));
    WaitForWorkers();
  }

  void Open() {
    SceneManager::UnloadScene();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    List = Screen.Load("tests/bench/RecordList.qml")->findChild<ScrollerEX*>("List");
    Screen.Window.grabWindow();
  }
  // Does all that comes before drawing a frame, with the results that worker threads have sent meanwhile.
  void PrepareFrame() {
    QCoreApplication::sendPostedEvents(nullptr, QEvent::MetaCall);
    QQuickWindowPrivate::get(&Screen.Window)->polishItems();
    QQuickWindowPrivate::get(&Screen.Window)->syncSceneGraph();
  }

  TestServer Host;
  MotionStage Screen;
  QStringList Covers;
  CellRows Rows;
  ScrollerEX* List = nullptr;
};

// The time to set all rows. With "fresh" the list has just been opened and must first make its cells.
void ListSetRows(benchmark::State& state) {
  RecordScreen records;
  std::vector<double> seconds;
  for (auto _ : state) {
    if (state.range(0)) records.Open();
    // The rows are moved on, so that every text in view changes.
    std::ranges::rotate(records.Rows, records.Rows.begin() + 20);
    const double start = MainThreadSeconds();
    records.List->SetData(records.Rows);
    records.PrepareFrame();
    state.SetIterationTime(seconds.emplace_back(MainThreadSeconds() - start));
  }
  std::ranges::sort(seconds);
  state.counters["of_budget"] = seconds[seconds.size() / 2] / 0.010;
  state.counters["live_cells"] = records.List->ActiveCells().size();
}
BENCHMARK(ListSetRows)
    ->ArgName("fresh")
    ->Arg(0)
    ->Arg(1)
    ->UseManualTime()
    ->Iterations(40)
    ->Unit(benchmark::kMillisecond);

// The time for a frame while the list scrolls: as fast as the hardest fling, and so fast that each frame has
// new cells.
void ListScrolledFrame(benchmark::State& state) {
  RecordScreen records;
  ScrollerEX& list = *records.List;
  list.SetData(records.Rows);
  size_t mostCells = 0;
  std::vector<double> seconds;
  BenchRecordCell::Fills = 0;
  for (auto _ : state) {
    list.SetVelocity({0, static_cast<double>(state.range(0))});
    const double start = MainThreadSeconds();
    Clock::Instance().StepFrame();
    records.PrepareFrame();
    state.SetIterationTime(seconds.emplace_back(MainThreadSeconds() - start));
    mostCells = std::max(mostCells, list.ActiveCells().size());
    // Drawing isn't counted, but it leaves the processor's caches as a real frame finds them.
    records.Screen.Window.grabWindow();
  }
  std::ranges::sort(seconds);
  state.counters["of_budget"] = seconds[seconds.size() / 2] / 0.002;
  state.counters["of_budget_p99"] = seconds[seconds.size() * 99 / 100] / 0.002;
  state.counters["rows_a_frame"] = static_cast<double>(BenchRecordCell::Fills) / seconds.size();
  state.counters["live_cells"] = mostCells;
}
BENCHMARK(ListScrolledFrame)
    ->ArgName("pixels_a_second")
    ->Arg(8000)
    ->Arg(60'000)
    ->UseManualTime()
    ->Iterations(600)
    ->Unit(benchmark::kMillisecond);

}  // namespace
