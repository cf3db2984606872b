#include "start/DownloadPhase.h"

#include <cmath>

#include "core/assets/AddressableLoader.h"
#include "core/text/ByteToKMGTool.h"
#include "engine/Clock.h"
#include "engine/assets/AssetSystem.h"
#include "start/BuiltInText.h"
#include "start/LoadingProgressBar.h"

namespace {

constexpr double kCatalogBackOff = 0.3;
constexpr double kDownloadBackOff = 0.18;

int RoundHalfToEven(double value) {
  return static_cast<int>(std::nearbyint(value));
}

Task<> Report(Task<> work, Completion<bool> outcome) {
  try {
    co_await work;
  } catch (const std::exception& error) {
    Console::Error(QString::fromUtf8(error.what()));
  }
  outcome.Set(!work.IsFailed());
}

class StallWatch {
 public:
  bool IsStalled(double fraction) {
    const int64_t now = Clock::Instance().Milliseconds();
    if (std::abs(fraction - fraction_) >= DownloadPhase::MIN_DELTA_PCT) {
      fraction_ = fraction;
      movedAt_ = now;
    }
    return now - movedAt_ >= DownloadPhase::STALL_TIMEOUT_MILLISECONDS;
  }

 private:
  double fraction_ = 0;
  int64_t movedAt_ = Clock::Instance().Milliseconds();
};

}  // namespace

DownloadPhase::DownloadPhase(std::shared_ptr<LoadingProgressBar> bar, Segment segment, bool switchFirst,
                             std::stop_token stop)
    : bar_(std::move(bar)), segment_(std::move(segment)), switchFirst_(switchFirst), stop_(std::move(stop)) {}

Task<bool> DownloadPhase::TryLoadCatalogsWithHostPollingAsync(std::vector<CatalogInfo> catalogs) {
  Begin();
  const bool isLoaded =
      co_await PollHosts([this, catalogs] { return LoadCatalogs(catalogs); }, kCatalogBackOff);
  if (isLoaded) Show(segment_.Width, CatalogsText());
  co_return isLoaded;
}

Task<bool> DownloadPhase::TryDownloadWithHostPollingAsync(QStringList keys) {
  const qint64 total = co_await AssetSystem::Instance().GetDownloadSize(keys);
  if (IsStopped()) co_return false;
  Begin();
  if (total > 0) {
    const bool isDownloaded =
        co_await PollHosts([this, keys, total] { return Download(keys, total); }, kDownloadBackOff);
    if (!isDownloaded) co_return false;
  }
  Show(segment_.Width, BytesText(total, total));
  co_return true;
}

Task<bool> DownloadPhase::TryLoadTablesWithHostPollingAsync(std::vector<std::function<Task<>()>> tables) {
  if (IsStopped()) co_return false;
  bar_->SetLoadState(BuiltInText("Initializing") + u'.');
  co_return co_await PollHosts([this, &tables] { return LoadTables(&tables); }, kDownloadBackOff);
}

Task<bool> DownloadPhase::PollHosts(std::function<Task<bool>()> attempt, double backOffRatio) {
  if (switchFirst_) AddressableLoader::HostProvider().SwitchHost();
  for (int tries = AddressableLoader::HostProvider().HostLength(); tries > 0; --tries) {
    if (IsStopped()) break;
    const bool isDone = co_await attempt();
    if (IsStopped()) break;
    if (isDone) co_return true;
    AddressableLoader::HostProvider().SwitchHost();
    BackOff(backOffRatio);
  }
  co_return false;
}

// Nobody knows how much of a catalogue has come, so the bar creeps and the text counts up its dots.
Task<bool> DownloadPhase::LoadCatalogs(std::vector<CatalogInfo> catalogs) {
  return Watch(AddressableCatalogMgr::Instance().LoadRemoteCatalogAsync(std::move(catalogs)),
               [this, filled = 0]() mutable {
                 filled = std::min(filled + 1, segment_.Width - 1);
                 Show(filled, CatalogsText() + QString(1 + Clock::Instance().Milliseconds() / 500 % 3, u'.'));
                 return true;
               });
}

Task<bool> DownloadPhase::Download(QStringList keys, qint64 total) {
  AssetDownload download = AssetSystem::Instance().DownloadDependencies(keys);
  const bool isDownloaded =
      co_await Watch(download.Done(), [this, download, total, stall = StallWatch()]() mutable {
        const double fraction = download.Fraction();
        Show(std::min(RoundHalfToEven(fraction * segment_.Width), segment_.Width - 1),
             BytesText(static_cast<qint64>(fraction * static_cast<double>(total)), total));
        return !stall.IsStalled(fraction);
      });
  // After a reload of the application the next run may have joined this download, so it isn't released then.
  if (bar_->IsAlive()) download.Release();
  co_return isDownloaded;
}

Task<bool> DownloadPhase::LoadTables(std::vector<std::function<Task<>()>>* missing) {
  const auto asked = std::exchange(*missing, {});
  std::vector<Task<bool>> loads;
  for (const auto& load : asked) loads.push_back(Watch(load(), [] { return true; }));
  for (size_t index = 0; index < asked.size(); ++index) {
    const bool isLoaded = co_await loads[index];
    if (!isLoaded) missing->push_back(asked[index]);
  }
  co_return missing->empty();
}

// Waits for the work, and gives up at the first tick at which goOn returns false. True if the work succeeded.
Task<bool> DownloadPhase::Watch(Task<> work, std::function<bool()> goOn) {
  const Completion<bool> outcome;
  Forget("a download phase", Report(std::move(work), outcome));
  Forget("a download phase", Tick(outcome, std::move(goOn)));
  return outcome.GetTask();
}

// Ticks by the clock and not by frames: a hidden window draws none, and its download must end all the same.
Task<> DownloadPhase::Tick(Completion<bool> outcome, std::function<bool()> goOn) {
  for (;;) {
    co_await Delay(UI_THROTTLE_MILLISECONDS);
    if (outcome.IsDone()) co_return;
    if (IsStopped() || !goOn()) outcome.Set(false);
  }
}

bool DownloadPhase::IsStopped() const {
  return stop_.stop_requested() || !bar_->IsAlive();
}

void DownloadPhase::Begin() {
  bar_->SetRange(static_cast<float>(segment_.Base + segment_.Width), static_cast<float>(segment_.Base));
  bar_->SetLoadState(BuiltInText("DownloadAssets") + u'.');
}

void DownloadPhase::Show(int filled, const QString& suffix) {
  bar_->SetRange(static_cast<float>(segment_.Base + filled), -1);
  bar_->RefreshLoadStateAndDownloadSize(u'\n' + suffix);
}

// Takes the bar's target back after a failed try. The bar itself never goes back, so it stands still until
// later progress passes it.
void DownloadPhase::BackOff(double ratio) {
  const auto& [label, base, width] = segment_;
  const int step = std::max(RoundHalfToEven(ratio * width), 1);
  const int current = std::clamp(static_cast<int>(bar_->GetCurrent()), base, base + width);
  bar_->SetRange(static_cast<float>(std::clamp(current - step, base, base + width - 1)), -1);
}

QString DownloadPhase::CatalogsText() const {
  return QStringLiteral("Catalogs ") + segment_.Label;
}

QString DownloadPhase::BytesText(qint64 done, qint64 total) const {
  return QStringLiteral("%1/%2 %3")
      .arg(ByteToKMGTool::BytesToString(done), ByteToKMGTool::BytesToString(total), segment_.Label);
}
