#include "ui/pictures/SmartImageUpdater.h"

#include <QCryptographicHash>
#include <QSet>

#include "core/api/ApiSettings.h"
#include "core/api/CFileManager.h"
#include "engine/Clock.h"
#include "engine/Console.h"
#include "engine/Workers.h"
#include "engine/net/HttpExchange.h"
#include "engine/scene/PictureCache.h"
#include "engine/storage/AtomicFile.h"
#include "ui/pictures/FileLocks.h"
#include "ui/pictures/ImageMetaStore.h"

namespace SmartImageUpdater {
namespace {

// Pictures may use four of the network library's six connections to a host, so that other requests needn't
// queue behind them. Further ones wait here, where their time-out doesn't run yet.
constexpr int kRequestsPerHost = 4;
// Checks of stored pictures may use two of the four connections, so that a missing picture always finds one
// free.
constexpr int kChecksPerHost = 2;

// A picture on the disk. Without bytes there is none that can be used, and its record is blank.
struct LocalCopy {
  QByteArray Bytes;
  ImageMeta Meta;
};

// The paths of pictures that don't exist, as the server has said.
QSet<QString> missing;

int64_t NowMs() {
  return Clock::Instance().Now().time_since_epoch().count();
}

QString ComputeMD5(const QByteArray& bytes) {
  return QString::fromLatin1(QCryptographicHash::hash(bytes, QCryptographicHash::Md5).toHex());
}

LocalCopy ReadLocalCopy(const QString& url, const QString& path, bool isKnownToDecode) {
  LocalCopy copy{AtomicFile::Read(path).value_or(QByteArray()), {.Url = url}};
  if (!isKnownToDecode && DecodePicture(copy.Bytes).isNull()) copy.Bytes.clear();
  if (copy.Bytes.isEmpty()) return copy;
  CFileManager::MarkUsed(path);
  // The validators of another address say nothing about this one.
  if (const auto meta = ImageMetaStore::Load(path); meta && (meta->Url == url || meta->Url.isEmpty()))
    copy.Meta = *meta;
  return copy;
}

bool IsFresh(const ImageMeta& meta, int minFreshMs) {
  const int64_t age = NowMs() - meta.LastValidatedAtMs;
  return meta.LastValidatedAtMs >= 1 && age >= 0 && age < minFreshMs;
}

HttpRequest RequestFor(const QString& url, const ImageMeta& meta, int timeoutSec, const QByteArray& accept) {
  HttpRequest request{.Url = QUrl(url),
                      .Headers = {{"Accept", accept}, {"Cache-Control", "no-cache"}},
                      .TimeoutMilliseconds = std::max(0, timeoutSec) * 1000};
  if (!meta.Etag.isEmpty()) request.Headers.emplace_back("If-None-Match", meta.Etag.toLatin1());
  if (!meta.LastModified.isEmpty())
    request.Headers.emplace_back("If-Modified-Since", meta.LastModified.toLatin1());
  // A site without a picture host keeps its pictures on the line, which is called by its IP address.
  const ApiSettings& line = Globals::ApiSettings();
  if (!line.Ip().isEmpty() && !line.Hostname().isEmpty() && url.startsWith(line.BaseURL() + '/')) {
    request.CertificateHost = line.Hostname();
    request.Headers.emplace_back("domain", line.Hostname().toUtf8());
  }
  return request;
}

Task<HttpReply> SendWebRequestAsync(HttpRequest request, bool isCheck, std::stop_token token) {
  // An address from a server must not reach the device's own files.
  if (request.Url.scheme() != QLatin1String("https") && request.Url.scheme() != QLatin1String("http"))
    co_return HttpReply{.EndedBy = HttpReply::Ending::NetworkFailed};
  static auto* const checks = new KeyedLocks(kChecksPerHost);
  KeyedLocks::Hold checksTurn;
  if (isCheck) {
    checksTurn = co_await checks->Take(request.Url.authority(), token);
    if (!checksTurn) throw Cancelled();
  }
  static auto* const hosts = new KeyedLocks(kRequestsPerHost);
  const KeyedLocks::Hold turn = co_await hosts->Take(request.Url.authority(), token);
  if (!turn) throw Cancelled();
  const Completion<HttpReply> ended;
  const auto exchange =
      HttpExchange::Start(std::move(request), [ended](HttpReply& reply) { ended.Set(std::move(reply)); });
  const std::stop_callback abort(token, [exchange] { PostToMain([exchange] { exchange->Abort(); }); });
  co_return co_await ended.GetTask();
}

// A header that the reply lacks leaves its field as it is.
void UpdateMetaFromHeaders(ImageMeta& meta, const HttpReply& reply) {
  for (const auto& [name, value] : reply.Headers) {
    if (value.isEmpty()) continue;
    const QByteArray key = name.toLower();
    if (key == "etag") meta.Etag = QString::fromLatin1(value);
    if (key == "last-modified") meta.LastModified = QString::fromLatin1(value);
    bool isNumber = false;
    if (const int64_t length = value.toLongLong(&isNumber); isNumber && key == "content-length")
      meta.ContentLength = length;
  }
  meta.LastValidatedAtMs = NowMs();
}

void Confirm(const QString& path, LocalCopy copy) {
  if (copy.Meta.LocalMD5.isEmpty()) copy.Meta.LocalMD5 = ComputeMD5(copy.Bytes);
  ImageMetaStore::Save(path, copy.Meta);
}

// Null when the bytes are no picture. One that can't be stored can still be shown.
QImage Replace(const QString& path, LocalCopy copy) {
  const QImage picture = DecodePicture(copy.Bytes);
  if (picture.isNull()) return {};
  if (AtomicFile::Write(path, copy.Bytes)) {
    copy.Meta.LocalMD5 = ComputeMD5(copy.Bytes);
    ImageMetaStore::Save(path, copy.Meta);
  } else {
    Console::Warning("a picture could not be stored: " + path);
  }
  return picture;
}

Task<Latest> Revalidate(QString url, QString path, int timeoutSec, int minFreshMs, QByteArray accept,
                        std::stop_token token) {
  const KeyedLocks::Hold gate = co_await FileLocks::ForPath(path, token);
  if (!gate) throw Cancelled();

  const bool isDecoded = !PictureCache::Instance().Find(path).isNull();
  LocalCopy local =
      co_await OnPictureWorker([url, path, isDecoded] { return ReadLocalCopy(url, path, isDecoded); });
  const Latest unchanged{local.Bytes, false};
  if (IsFresh(local.Meta, minFreshMs)) co_return unchanged;

  const HttpReply reply = co_await SendWebRequestAsync(RequestFor(url, local.Meta, timeoutSec, accept),
                                                       !local.Bytes.isEmpty(), token);
  if (token.stop_requested()) throw Cancelled();

  const bool isMissing = reply.Status == 404 || reply.Status == 410;
  isMissing ? (void)missing.insert(path) : (void)missing.remove(path);
  if (reply.Status == 304 && !local.Bytes.isEmpty()) {
    UpdateMetaFromHeaders(local.Meta, reply);
    co_await OnWorker([path, local] { Confirm(path, local); });
    co_return unchanged;
  }
  if (reply.Status < 200 || reply.Status > 299) co_return unchanged;

  LocalCopy fetched{reply.Body, {.Url = url, .ContentLength = local.Meta.ContentLength}};
  UpdateMetaFromHeaders(fetched.Meta, reply);
  const QImage picture = co_await OnPictureWorker([path, fetched] { return Replace(path, fetched); });
  if (picture.isNull()) co_return unchanged;
  PictureCache::Instance().Put(path, picture);
  co_return Latest{reply.Body, true};
}

}  // namespace

bool IsMissing(const QString& localPath) {
  return missing.contains(localPath);
}

Task<bool> EnsureLatestToFileAsync(QString url, QString localPath, int perRequestTimeoutSec,
                                   QByteArray accept, std::stop_token token) {
  return EnsureLatestToFileWithTtlAsync(url, localPath, perRequestTimeoutSec, 0, accept, token);
}

Task<bool> EnsureLatestToFileWithTtlAsync(QString url, QString localPath, int perRequestTimeoutSec,
                                          int minFreshMs, QByteArray accept, std::stop_token token) {
  const Latest latest = co_await Revalidate(url, localPath, perRequestTimeoutSec, minFreshMs, accept, token);
  co_return latest.IsUpdated;
}

Task<Latest> EnsureLatestBytesWithFlagAsync(QString url, QString localPath, QByteArray accept,
                                            std::stop_token token) {
  return Revalidate(url, localPath, 0, 0, accept, token);
}

Task<QByteArray> EnsureLatestBytesAsync(QString url, QString localPath, QByteArray accept,
                                        std::stop_token token) {
  return EnsureLatestBytesWithTtlAsync(url, localPath, 0, 0, accept, token);
}

Task<QByteArray> EnsureLatestBytesWithTtlAsync(QString url, QString localPath, int perRequestTimeoutSec,
                                               int minFreshMs, QByteArray accept, std::stop_token token) {
  const Latest latest = co_await Revalidate(url, localPath, perRequestTimeoutSec, minFreshMs, accept, token);
  co_return latest.Bytes;
}

}  // namespace SmartImageUpdater
