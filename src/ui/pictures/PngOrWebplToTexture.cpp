#include "ui/pictures/PngOrWebplToTexture.h"

#include <QCryptographicHash>
#include <QFile>

#include "core/api/CDownloadFileManager.h"
#include "core/api/CFileManager.h"
#include "engine/Clock.h"
#include "engine/SharedTasks.h"
#include "engine/Workers.h"
#include "engine/scene/PictureCache.h"
#include "engine/storage/AtomicFile.h"
#include "ui/pictures/SmartImageUpdater.h"

namespace PngOrWebplToTexture {
namespace {

// A format in which a server may hold a picture.
struct Variant {
  QString Url;
  QString Path;
  QByteArray Accept;
  bool IsWebp = false;
};

struct Limits {
  int TtlMs = DefaultTtlMs;
  int PerRequestTimeoutSec = DefaultPerReqTimeoutSec;
  int OverallTimeoutMs = DefaultOverallTimeoutMs;
};

// The running downloads by path, so that two who want the same picture share one.
SharedTasks<QImage> downloads;
SharedTasks<bool> checks;

Variant Png(const QString& url) {
  return {url, GetSavePath(url), SmartImageUpdater::DefaultAccept};
}

Variant Webp(const QString& url) {
  const QString webp = ForceExtension(url, QStringLiteral(".webp"));
  return {webp, GetSavePath(webp), "image/webp", true};
}

// The formats to ask for, in the order of preference. A ".webp" address has only one.
std::vector<Variant> VariantsOf(const QString& url, bool isWebpFirst) {
  const Variant png = Png(url);
  const Variant webp = Webp(url);
  if (png.Path == webp.Path) return {{url, png.Path, webp.Accept, isWebpFirst}};
  if (isWebpFirst) return {webp, png};
  return {png, webp};
}

void CheckInBackground(const Variant& variant, const Limits& limits) {
  Forget("checking a picture", checks.Join(variant.Path, [&] {
    return SmartImageUpdater::EnsureLatestToFileWithTtlAsync(
        variant.Url, variant.Path, limits.PerRequestTimeoutSec, limits.TtlMs, variant.Accept);
  }));
}

Task<QImage> Decode(const QString& path) {
  const PictureWorkers threads;
  return PictureCache::Instance().Get(
      path, [path] { return DecodePicture(AtomicFile::Read(path).value_or(QByteArray())); });
}

Task<QImage> Download(Variant variant, Limits limits) {
  std::stop_source overall;
  ClockTimer timer;
  if (limits.OverallTimeoutMs > 0)
    timer = Clock::Instance().After(limits.OverallTimeoutMs, [overall]() mutable { overall.request_stop(); });
  const int timeoutSec = variant.IsWebp ? 0 : limits.PerRequestTimeoutSec;
  // Takes a copy that is fresh enough as it is: somebody else's download may have ended a moment ago.
  co_await SmartImageUpdater::EnsureLatestToFileWithTtlAsync(
      variant.Url, variant.Path, timeoutSec, limits.TtlMs, variant.Accept, overall.get_token());
  co_return co_await LoadTextureFromFileAsync(variant.Path);
}

// A variant that is at hand goes before a preferred one that would have to be waited for.
Task<QImage> Load(std::vector<Variant> variants, Limits limits) {
  for (const bool isFromDisk : {false, true}) {
    for (size_t i = 0; i < variants.size(); ++i) {
      QImage picture = PictureCache::Instance().Find(variants[i].Path);
      if (isFromDisk) picture = co_await LoadTextureFromFileAsync(variants[i].Path);
      if (picture.isNull()) continue;
      for (size_t checked = 0; checked <= i; ++checked) CheckInBackground(variants[checked], limits);
      co_return picture;
    }
  }
  for (const Variant& variant : variants) {
    const auto download = downloads.Join(variant.Path, [&] { return Download(variant, limits); });
    const QImage picture = co_await download;
    if (!picture.isNull()) co_return picture;
  }
  co_return QImage();
}

Task<QImage> LoadOrNull(QString url, bool isWebpFirst) {
  try {
    const auto loading = Load(VariantsOf(url, isWebpFirst), {});
    co_return co_await loading;
  } catch (const std::exception&) {
    co_return QImage();
  }
}

}  // namespace

Task<QImage> LoadTexture(QString url) {
  return LoadOrNull(std::move(url), false);
}

Task<QImage> LoadTexturePriorityWebp(QString url) {
  return LoadOrNull(std::move(url), true);
}

Task<QImage> LoadPngTextureFast(QString url, int ttlMs, int perRequestTimeoutSec, int overallTimeoutMs) {
  return Load({Png(url)}, {ttlMs, perRequestTimeoutSec, overallTimeoutMs});
}

Task<QImage> LoadWebpTextureFast(QString url, int ttlMs, int perRequestTimeoutSec, int overallTimeoutMs) {
  return Load({Webp(url)}, {ttlMs, perRequestTimeoutSec, overallTimeoutMs});
}

Task<QImage> LoadTextureFromFileAsync(QString path) {
  // Most variants of a picture were never there, and that takes no worker to tell.
  if (!QFile::exists(path)) co_return PictureCache::Instance().Find(path);
  const auto decoding = Decode(path);
  co_return co_await decoding;
}

bool IsMissing(const QString& url) {
  return std::ranges::all_of(VariantsOf(url, false), SmartImageUpdater::IsMissing, &Variant::Path);
}

bool IsInMemory(const QString& url) {
  return std::ranges::any_of(VariantsOf(url, false), [](const Variant& variant) {
    return !PictureCache::Instance().Find(variant.Path).isNull();
  });
}

QString GetSavePath(const QString& url, const QString& subFolder) {
  const QString withoutQuery = CFileManager::SplitQuery(url);
  const QString path = CDownloadFileManager::GetSavePath(withoutQuery, subFolder);
  if (withoutQuery == url) return path;
  // A query may choose the picture, so each has a file of its own.
  return path + '.' + QCryptographicHash::hash(url.toUtf8(), QCryptographicHash::Md5).toHex();
}

QString ForceExtension(const QString& url, const QString& extension) {
  // Changes only the ending in the address's text. The rest must stay letter for letter, because the address
  // may be signed.
  const auto end = std::ranges::find_if(url, [](QChar letter) { return letter == '?' || letter == '#'; });
  const qsizetype pathEnd = end - url.begin();
  QString head = url.left(pathEnd);
  if (const qsizetype scheme = head.indexOf("://"); scheme >= 0 && head.indexOf('/', scheme + 3) < 0)
    head += '/';
  if (const qsizetype dot = head.lastIndexOf('.'); dot > head.lastIndexOf('/')) head.truncate(dot);
  return head + extension + url.mid(pathEnd);
}

}  // namespace PngOrWebplToTexture
