#include <benchmark/benchmark.h>
#include <private/qquickitem_p.h>

#include <QBuffer>
#include <QRandomGenerator>
#include <QSGImageNode>
#include <QTimer>

#include "ProcessorTime.h"
#include "engine/scene/PictureCache.h"
#include "engine/storage/AtomicFile.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"
#include "support/stage/Stage.h"
#include "ui/pictures/FileLocks.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/pictures/PngOrWebplToTexture.h"

namespace {

constexpr double kFrameSeconds = 1.0 / 60;

// The texture of the slot's picture. Null until a frame with it has been drawn.
QSGTexture* DrawnTexture(PictureSlot* slot) {
  QSGNode* const node = QQuickItemPrivate::get(slot)->paintNode;
  return node ? static_cast<QSGImageNode*>(node->firstChild())->texture() : nullptr;
}

struct Tiles {
  Tiles(int count, QSize size) {
    const QString qml = R"(SceneObject { Grid { objectName: "Grid"; columns: 10; Repeater { model: %1
        RemotePicture { width: %2; height: %3; radius: Style.radiusSmall } } } })";
    Screen.Make(qml.arg(count).arg(size.width()).arg(size.height()).toUtf8());
    for (QQuickItem* item : Screen.Find("Grid")->childItems()) {
      if (auto* const slot = qobject_cast<PictureSlot*>(item)) Slots.push_back(slot);
    }
  }

  // Loads the picture into all slots and returns the seconds until they are drawn.
  double Show(const QString& url) {
    QElapsedTimer passed;
    passed.start();
    for (PictureSlot* slot : Slots) slot->Load(url);
    // This event loop sleeps while it waits, so the main thread's processor time is only its work.
    QEventLoop loop;
    QObject::connect(&Screen.Window, &QQuickWindow::frameSwapped, &loop, [&] {
      if (std::ranges::all_of(Slots, DrawnTexture)) loop.quit();
    });
    QTimer::singleShot(10'000, &loop, [&] { loop.exit(1); });
    if (loop.exec() != 0) throw std::runtime_error("the picture did not come");
    return passed.nsecsElapsed() / 1e9;
  }
  // Removes the picture from memory, so that only the disk has it, as after a new start.
  void Forget(const QString& url) {
    Await(FileLocks::ForPath(PngOrWebplToTexture::GetSavePath(url)));
    for (PictureSlot* slot : Slots) slot->Clear();
    WaitUntil([&] { return std::ranges::none_of(Slots, DrawnTexture); });
    PictureCache::Instance().Clear();
  }

  SandboxProcess Sandbox;
  Stage Screen;
  std::vector<PictureSlot*> Slots;
};

// The time from the call until a stored picture is drawn, in frames of a 60 Hz display. The aim is two at
// most.
void StoredPictureOnScreen(benchmark::State& state, const char* path, QSize size) {
  Tiles tiles(1, size);
  const QString url = tiles.Sandbox.Url() + path;
  tiles.Show(url);
  std::vector<double> frames;
  for (auto _ : state) {
    tiles.Forget(url);
    const double seconds = tiles.Show(url);
    state.SetIterationTime(seconds);
    frames.push_back(seconds / kFrameSeconds);
  }
  std::ranges::sort(frames);
  state.counters["frames_median"] = frames[frames.size() / 2];
  state.counters["frames_worst"] = frames.back();
  tiles.Forget(url);
}
BENCHMARK_CAPTURE(StoredPictureOnScreen, cover_png, "/demo/games/1001.png", QSize(110, 146))
    ->UseManualTime()
    ->Iterations(40)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(StoredPictureOnScreen, banner_webp, "/demo/banners/welcome_en_US.webp", QSize(350, 150))
    ->UseManualTime()
    ->Iterations(40)
    ->Unit(benchmark::kMillisecond);

// Counts what a hundred tiles with the same picture cost. The aim is one download, one decoded copy and one
// texture.
void HundredTilesOfOnePicture(benchmark::State& state) {
  Tiles tiles(100, {39, 52});
  const QString path = "/demo/games/1002.webp";
  for (auto _ : state) state.SetIterationTime(tiles.Show(tiles.Sandbox.Url() + path));
  QSet<qint64> copies;
  QSet<QSGTexture*> textures;
  for (PictureSlot* slot : tiles.Slots) {
    copies += slot->Image().cacheKey();
    textures += DrawnTexture(slot);
  }
  tiles.Forget(tiles.Sandbox.Url() + path);
  state.counters["downloads"] = tiles.Sandbox.RequestCount(path);
  state.counters["decoded_copies"] = copies.size();
  state.counters["textures"] = textures.size();
}
BENCHMARK(HundredTilesOfOnePicture)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Compares the main thread's work for showing a photo of nine million points, drawing included, with that of
// decoding it.
void LargePictureOnTheMainThread(benchmark::State& state) {
  QImage photo(3000, 3000, QImage::Format_RGB32);
  QRandomGenerator(1).fillRange(reinterpret_cast<quint32*>(photo.bits()), photo.sizeInBytes() / 4);
  QBuffer file;
  photo.save(&file, "jpg");
  const double before = MainThreadSeconds();
  benchmark::DoNotOptimize(DecodePicture(file.data()));
  const double decoding = MainThreadSeconds() - before;

  Tiles tiles(1, {350, 350});
  const QString url = tiles.Sandbox.Url() + "/photo.jpg";
  AtomicFile::Write(PngOrWebplToTexture::GetSavePath(url), file.data());
  tiles.Show(url);
  double onMain = 0;
  for (auto _ : state) {
    tiles.Forget(url);
    const double start = MainThreadSeconds();
    state.SetIterationTime(tiles.Show(url));
    onMain += (MainThreadSeconds() - start) / state.max_iterations;
  }
  state.counters["main_thread_ms"] = onMain * 1000;
  state.counters["main_to_decoding"] = onMain / decoding;
  tiles.Forget(url);
}
BENCHMARK(LargePictureOnTheMainThread)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
