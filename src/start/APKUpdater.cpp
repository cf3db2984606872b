#include "start/APKUpdater.h"

#include <QCoreApplication>
#include <QDir>
#include <QFileInfo>
#include <QRegularExpression>

#include "app/UIGlobal.h"
#include "core/common/AppVersion.h"
#include "engine/assets/Authenticity.h"
#include "engine/net/HttpExchange.h"
#include "engine/storage/Paths.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"

REGISTER_COMPONENT(APKUpdater);

namespace {

constexpr qint64 kSmallestPackage = 1024 * 1024;
constexpr qint64 kLargestPackage = 1024 * kSmallestPackage;
constexpr int kWatchMilliseconds = 100;
// A forced download can't be stopped by the player, so one that stands still has to end by itself.
constexpr int kStallMilliseconds = 30'000;

// Whether the offered package lies at that path. Another file, or one too small to be a package, is removed.
Task<bool> IsStored(QString path, QString digest) {
  const QFileInfo file(path);
  if (!file.exists()) co_return false;
  if (file.size() < kSmallestPackage) {
    Console::Error(QStringLiteral("安裝失敗：APK 檔案大小異常 (%1 KB)，可能下載不完整 → %2")
                       .arg(QString::number(static_cast<double>(file.size()) / 1024, 'f', 2), path));
  } else {
    const bool isGenuine = co_await OnWorker([=] { return Authenticity::FileHasDigest(path, digest); });
    if (isGenuine) co_return true;
    Console::Error(QStringLiteral("安裝失敗：the package is not the one that was offered → ") + path);
  }
  QFile::remove(path);
  co_return false;
}

}  // namespace

APKUpdater& UIGlobal::APKUpdater() {
  return Instance().Unit<::APKUpdater>("APKUpdater");
}

QString APKUpdater::PackagePath(const VersionUpdateInformation& offer) {
  // The address may hold any text. A null character in it would cut off the rest of the file's name.
  static const QRegularExpression kUnsafe(QStringLiteral("[^A-Za-z0-9._-]"));
  // The number in a name like "app_2" would be read as the first one of the version that follows it.
  static const QRegularExpression kNumberAtEnd(QStringLiteral("_(?=\\d+\\z)"));
  const QString name =
      QFileInfo(QUrl(offer.URL).path()).completeBaseName().replace(kUnsafe, "_").replace(kNumberAtEnd, "-");
  return QStringLiteral("%1/%2_%3.apk")
      .arg(Paths::Data(), name, offer.OfferedVersion().toString().replace('.', '_'));
}

void APKUpdater::RemoveOldPackages() {
  const QVersionNumber installed = AppVersion::Parse(QCoreApplication::applicationVersion());
  static const QRegularExpression kVersion(QStringLiteral("((?:_\\d+){2,4})\\.apk\\z"));
  QDir folder(Paths::Data());
  for (const QString& name : folder.entryList({QStringLiteral("*.apk")}, QDir::Files)) {
    const QString version = kVersion.match(name).captured(1).mid(1).replace('_', '.');
    if (!version.isEmpty() && QVersionNumber::fromString(version) <= installed) folder.remove(name);
  }
}

Task<> APKUpdater::DownloadAndInstall(VersionUpdateInformation vserionData, Action getVersionInfo,
                                      Action callBack) {
  const QString path = PackagePath(vserionData);
  if (std::exchange(isRunning_, true)) co_return;
  cancelDownload_ = false;

  const auto self = shared_from_this();
  UIGlobal::DialogManager().ShowVersionProgress(vserionData.Constraint, callBack, [this, self] { Cancel(); });
  bool isStored = co_await IsStored(path, vserionData.SHA256);
  if (!isStored && !cancelDownload_) {
    co_await Download(QUrl(vserionData.URL), path);
    isStored = co_await IsStored(path, vserionData.SHA256);
  }
  if (!IsAlive()) co_return;
  UIGlobal::DialogManager().CloseVersionProgress();
  isRunning_ = false;

  if (cancelDownload_) co_return getVersionInfo();
  UIGlobal::DialogManager().ShowLocalPopPrompt(
      {.Title = BuiltInText("PopPromptTitleImportant"),
       .Content = BuiltInText(isStored ? "APKUpdaterNoInstaller" : "DownloadAssetsFail"),
       .ComfirmAction = std::move(getVersionInfo),
       .Remind = isStored ? path : QString()});
}

Task<> APKUpdater::Download(QUrl url, QString path) {
  if (url.scheme() != u"https" && url.scheme() != u"http") {
    co_return Console::Error(QStringLiteral("下載失敗: the address is no web address"));
  }
  Console::Info(QStringLiteral("開始下載更新 APK..., apkPath : ") + url.toDisplayString());
  const Completion<> ended;
  HttpRequest request{.Url = url, .SavePath = path, .MostBytes = kLargestPackage};
  download_ = HttpExchange::Start(std::move(request), [ended](HttpReply& reply) {
    if (reply.IsError()) Console::Error(QStringLiteral("下載失敗: ") + reply.ErrorText);
    // The routine goes on later, and not inside the tap or the reload that has ended the download.
    PostToMain([ended] { ended.Set(); });
  });
  Watch(0, Clock::Instance().Milliseconds());
  co_await ended.GetTask();
  watch_.Cancel();
  download_.reset();
}

void APKUpdater::Watch(qint64 receivedBefore, int64_t lastProgressAt) {
  const int64_t now = Clock::Instance().Milliseconds();
  const qint64 received = download_->ReceivedBytes();
  if (received != receivedBefore) lastProgressAt = now;
  if (now - lastProgressAt >= kStallMilliseconds) return download_->Abort();
  UIGlobal::DialogManager().SetVersionProgress(download_->Progress());
  watch_ = Clock::Instance().After(kWatchMilliseconds, [=, this] { Watch(received, lastProgressAt); });
}

void APKUpdater::Cancel() {
  cancelDownload_ = true;
  watch_.Cancel();
  if (download_) download_->Abort();
}
