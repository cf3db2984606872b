#pragma once

// Downloads the package of an application update into the data folder, and keeps it only if it has the digest
// that the signed offer names. This system has no installer, so the player is told where the package lies.

#include <functional>

#include "engine/Clock.h"
#include "engine/Task.h"
#include "engine/scene/SceneComponent.h"
#include "localization/VersionUpdateInformation.h"

class HttpExchange;

class APKUpdater : public SceneComponent {
 public:
  using Action = std::function<void()>;

  // However the download ends, getVersionInfo runs once, to let the start go on. callBack runs when the
  // progress popup has taken the offer's place. A call during a download is ignored.
  Task<> DownloadAndInstall(VersionUpdateInformation vserionData, Action getVersionInfo, Action callBack);

  static QString PackagePath(const VersionUpdateInformation& offer);
  // Removes the packages of updates that are installed already.
  static void RemoveOldPackages();

 protected:
  void OnDestroy() override { Cancel(); }

 private:
  Task<> Download(QUrl url, QString path);
  void Watch(qint64 receivedBefore, int64_t lastProgressAt);
  void Cancel();

  std::shared_ptr<HttpExchange> download_;
  ClockTimer watch_;
  bool isRunning_ = false;
  bool cancelDownload_ = false;
};
