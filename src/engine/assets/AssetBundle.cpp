/*
 * Brings a bundle from the disk or the network to a mounted Qt resource. Provide shares one
 * running Fetch, which tries the file on disk first and downloads only if its digest doesn't
 * match. The bytes are checked and written on a worker, while the flags change back on the main
 * thread. Mount then registers the file, or the bytes in unsaved_ where they couldn't be written.
 */
#include "engine/assets/AssetBundle.h"

#include <QResource>

#include "engine/Console.h"
#include "engine/assets/AssetNetworking.h"
#include "engine/assets/Authenticity.h"
#include "engine/net/HttpExchange.h"
#include "engine/storage/AtomicFile.h"

namespace {

const uchar* Raw(QByteArrayView bytes) {
  return reinterpret_cast<const uchar*>(bytes.constData());
}

}  // namespace

AssetBundle::AssetBundle(BundleInfo info, QString file)
    : info_(std::move(info)), file_(std::move(file)), root_(QStringLiteral("/bundles/") + info_.Digest) {}

AssetBundle::~AssetBundle() {
  if (!isMounted_) return;
  // Qt finds a registration by the same source and root, so unsaved_ must not change between Mount
  // and here.
  unsaved_.isEmpty() ? QResource::unregisterResource(file_, root_)
                     : QResource::unregisterResource(Raw(unsaved_), root_);
}

double AssetBundle::Fraction() const {
  if (isWhole_ || isReceived_) return 1;
  const auto exchange = exchange_.lock();
  return exchange && !exchange->IsDone() ? exchange->Progress() : 0;
}

Task<> AssetBundle::CheckCached() {
  if (isWhole_) co_return;
  const bool isWhole = co_await OnWorker(
      [file = file_, digest = info_.Digest] { return Authenticity::FileHasDigest(file, digest); });
  if (isWhole) isWhole_ = true;
}

Task<> AssetBundle::Provide(QString url, qint64 bytesOfAll) {
  if (!fetching_ || fetching_->IsDone()) fetching_ = Fetch(std::move(url), bytesOfAll);
  return *fetching_;
}

Task<> AssetBundle::Fetch(QString url, qint64 bytesOfAll) {
  isReceived_ = false;
  const auto ticket = fetches_.Begin();
  co_await CheckCached();
  if (isWhole_) co_return;
  // Abort may find no exchange yet while the file is being checked, so the ticket is what keeps
  // the download from starting.
  if (!ticket.IsLatest()) throw std::runtime_error("the download was ended: " + url.toStdString());

  const auto fetch = AssetNetworking::StartOfSize(url, Size(), bytesOfAll);
  exchange_ = fetch.Exchange;
  const QByteArray bytes = co_await fetch.Bytes;
  isReceived_ = true;
  const bool isSaved = co_await OnWorker([bytes, url, digest = info_.Digest, file = file_] {
    if (!Authenticity::HasDigest(bytes, digest))
      throw std::runtime_error("altered bundle: " + url.toStdString());
    return AtomicFile::Write(file, bytes);
  });
  // Going on could fill unsaved_ after the file was mounted, and the destructor would then
  // unregister the wrong source.
  if (isWhole_) co_return;  // a download that was begun later has been quicker
  if (!isSaved) Console::Error(QStringLiteral("can't keep the bundle ") + file_);
  unsaved_ = isSaved ? QByteArray() : bytes;
  isWhole_ = true;
}

void AssetBundle::Abort() {
  fetches_.Drop();
  // Without this the next Provide could join the aborted download.
  fetching_.reset();
  if (const auto exchange = exchange_.lock()) exchange->Abort();
}

void AssetBundle::Mount() {
  if (isMounted_) return;
  isWhole_ = isMounted_ = unsaved_.isEmpty() ? QResource::registerResource(file_, root_)
                                             : QResource::registerResource(Raw(unsaved_), root_);
  if (!isMounted_) throw std::runtime_error("the bundle can't be opened: " + Url().toStdString());
}
