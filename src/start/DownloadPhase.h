#pragma once

// One phase of the boot download, for catalogues, bundles or tables. It gives each asset host one try and
// fills its own segment of the bar. Its result tells whether it has succeeded.

#include <QStringList>
#include <stop_token>

#include "core/assets/AddressableCatalogMgr.h"

class LoadingProgressBar;

class DownloadPhase : public std::enable_shared_from_this<DownloadPhase> {
 public:
  static constexpr int STALL_TIMEOUT_MILLISECONDS = 12'000;
  static constexpr double MIN_DELTA_PCT = 0.0005;
  static constexpr int UI_THROTTLE_MILLISECONDS = 80;

  struct Segment {
    QString Label;
    int Base = 0;
    int Width = 0;
  };

  // With `switchFirst` the phase begins on the next host.
  DownloadPhase(std::shared_ptr<LoadingProgressBar> bar, Segment segment, bool switchFirst,
                std::stop_token stop);

  Task<bool> TryLoadCatalogsWithHostPollingAsync(std::vector<CatalogInfo> catalogs);
  Task<bool> TryDownloadWithHostPollingAsync(QStringList keys);
  // Asks the next host only for the tables that are still missing.
  Task<bool> TryLoadTablesWithHostPollingAsync(std::vector<std::function<Task<>()>> tables);

 private:
  Task<bool> PollHosts(std::function<Task<bool>()> attempt, double backOffRatio);
  Task<bool> LoadCatalogs(std::vector<CatalogInfo> catalogs);
  Task<bool> Download(QStringList keys, qint64 total);
  Task<bool> LoadTables(std::vector<std::function<Task<>()>>* missing);
  Task<bool> Watch(Task<> work, std::function<bool()> goOn);
  Task<> Tick(Completion<bool> outcome, std::function<bool()> goOn);

  bool IsStopped() const;
  void Begin();
  void Show(int filled, const QString& suffix);
  void BackOff(double ratio);
  QString CatalogsText() const;
  QString BytesText(qint64 done, qint64 total) const;

  std::shared_ptr<LoadingProgressBar> bar_;
  Segment segment_;
  bool switchFirst_;
  std::stop_token stop_;
};
