#include "engine/assets/AssetSystem.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFile>
#include <QResource>
#include <stdexcept>

#include "engine/assets/AssetFetch.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace {

constexpr qint64 kMostCatalogBytes = 16 << 20;
constexpr qint64 kSlowBytesPerMillisecond = 32;

QString DigestOf(const QByteArray& bytes) {
  return QString::fromLatin1(QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex());
}

Task<> NextTurn() {
  const Completion<> completion;
  PostToMain([completion] { completion.Set(); });
  return completion.GetTask();
}

}  // namespace

struct AssetBundle {
  BundleInfo Info;
  QString File;
  QString Root;
  bool IsWhole = false;  // lies on the disk and had the right digest in this run
  int Holders = 0;
  qint64 Received = 0;
  std::optional<Task<>> Providing;
  std::function<void()> Abort;

  void Hold() {
    if (Holders == 0 && !QResource::registerResource(File, Root)) {
      IsWhole = false;
      throw std::runtime_error("the bundle can't be opened: " + Info.Url.toStdString());
    }
    ++Holders;
  }
  void LetGo() {
    if (--Holders == 0) QResource::unregisterResource(File, Root);
  }
};

void AssetHandle::Release() const {
  if (!IsValid()) return;
  held_->Released = true;
  // What the asset made is being destroyed just now and may still read from the bundle.
  PostToMain([bundles = std::exchange(held_->Bundles, {})] {
    for (const auto& bundle : bundles) bundle->LetGo();
  });
}

double AssetDownload::Fraction() const {
  qint64 received = 0;
  qint64 size = 0;
  for (const auto& bundle : bundles_) {
    received += bundle->IsWhole ? bundle->Info.Size : bundle->Received;
    size += bundle->Info.Size;
  }
  return size == 0 ? 1 : static_cast<double>(received) / static_cast<double>(size);
}

void AssetDownload::Release() {
  // A stalled request must not be joined by the next attempt, so it ends for everybody.
  for (const auto& bundle : std::exchange(bundles_, {})) {
    if (const auto abort = bundle->Abort) abort();
  }
}

AssetSystem& AssetSystem::Instance() {
  static auto* const instance = new AssetSystem;
  return *instance;
}

void AssetSystem::SetInternalIdTransform(std::function<QString(const QString&)> transform) {
  transform_ = std::move(transform);
}

QString AssetSystem::Transformed(const QString& id) const {
  return transform_ ? transform_(id) : id;
}

Task<std::shared_ptr<const AssetCatalog>> AssetSystem::LoadCatalog(QString url) {
  const QByteArray file =
      co_await StartAssetFetch(Transformed(url), timeoutSeconds_ * 1000, kMostCatalogBytes).Bytes;
  auto work = OnWorker([file, url, keyFile = Paths::Shipped() + QStringLiteral("/catalog_key.pub")] {
    const QByteArray key = QByteArray::fromBase64(AtomicFile::Read(keyFile).value_or(QByteArray()));
    return std::make_shared<const AssetCatalog>(AssetCatalog::Read(file, url, key));
  });
  std::shared_ptr<const AssetCatalog> catalog = co_await std::move(work);
  AddCatalog(catalog);
  co_return catalog;
}

void AssetSystem::RemoveCatalog(const std::shared_ptr<const AssetCatalog>& catalog) {
  std::erase(catalogs_, catalog);
}

std::vector<const AssetEntry*> AssetSystem::Locate(const QStringList& keys) const {
  std::vector<const AssetEntry*> entries;
  for (const auto& catalog : catalogs_) {
    const auto found = catalog->Locate(keys);
    entries.insert(entries.end(), found.begin(), found.end());
  }
  return entries;
}

std::shared_ptr<AssetBundle> AssetSystem::BundleOf(const BundleInfo& info) {
  const QString file = Paths::Data() + QStringLiteral("/Bundles/") + info.Digest;
  auto& bundle = bundles_[file];
  if (!bundle) {
    bundle = std::make_shared<AssetBundle>();
    bundle->File = file;
    bundle->Root = QStringLiteral("/bundles/") + info.Digest;
  }
  bundle->Info = info;
  return bundle;
}

std::vector<std::shared_ptr<AssetBundle>> AssetSystem::BundlesOf(const QStringList& keys) {
  std::vector<std::shared_ptr<AssetBundle>> bundles;
  for (const AssetEntry* entry : Locate(keys)) {
    if (!entry->Bundle) continue;
    const auto bundle = BundleOf(*entry->Bundle);
    if (std::find(bundles.begin(), bundles.end(), bundle) == bundles.end()) bundles.push_back(bundle);
  }
  return bundles;
}

Task<std::vector<AssetLocation>> AssetSystem::Open(AssetHandle handle, QStringList keys, AssetKind kind) {
  co_await NextTurn();
  std::vector<AssetLocation> locations;
  std::vector<std::shared_ptr<AssetBundle>> bundles;
  std::vector<Task<>> providing;
  for (const AssetEntry* entry : Locate(keys)) {
    if (entry->Kind != kind) continue;
    if (!entry->Bundle) {
      locations.push_back({entry->Key, entry->Path});
      continue;
    }
    const auto bundle = BundleOf(*entry->Bundle);
    locations.push_back({entry->Key, QLatin1Char(':') + bundle->Root + QLatin1Char('/') + entry->Path});
    if (std::find(bundles.begin(), bundles.end(), bundle) != bundles.end()) continue;
    bundles.push_back(bundle);
    providing.push_back(Provide(bundle));
  }
  if (locations.empty())
    throw std::runtime_error("no catalogue holds " + keys.join(QLatin1Char('+')).toStdString());

  co_await WhenAll(std::move(providing));
  if (!handle.IsValid()) throw std::runtime_error("the load was released");
  for (const auto& bundle : bundles) {
    bundle->Hold();
    handle.held_->Bundles.push_back(bundle);
  }
  co_return locations;
}

Task<> AssetSystem::Provide(std::shared_ptr<AssetBundle> bundle) {
  if (bundle->IsWhole && QFile::exists(bundle->File)) co_return;
  if (!bundle->Providing || bundle->Providing->IsDone()) bundle->Providing = Fetch(bundle);
  const Task<> providing = *bundle->Providing;
  co_await providing;
}

Task<> AssetSystem::CheckCached(std::shared_ptr<AssetBundle> bundle) {
  if (bundle->IsWhole) co_return;
  auto work = OnWorker([file = bundle->File, digest = bundle->Info.Digest] {
    const auto bytes = AtomicFile::Read(file);
    return bytes && DigestOf(*bytes) == digest;
  });
  const bool isWhole = co_await std::move(work);
  if (isWhole) bundle->IsWhole = true;
}

Task<> AssetSystem::Fetch(std::shared_ptr<AssetBundle> bundle) {
  bundle->IsWhole = false;
  bundle->Received = 0;
  co_await CheckCached(bundle);
  if (bundle->IsWhole) co_return;

  const BundleInfo info = bundle->Info;
  const auto limit = timeoutSeconds_ * 1000 + static_cast<int>(info.Size / kSlowBytesPerMillisecond);
  const AssetFetch fetch = StartAssetFetch(Transformed(info.Url), limit, info.Size,
                                           [bundle](qint64 received) { bundle->Received = received; });
  bundle->Abort = fetch.Abort;
  const QByteArray bytes = co_await fetch.Bytes;
  auto work = OnWorker([bytes, info, file = bundle->File] {
    if (DigestOf(bytes) != info.Digest) throw std::runtime_error("altered bundle: " + info.Url.toStdString());
    if (!AtomicFile::Write(file, bytes))
      throw std::runtime_error("can't keep the bundle " + file.toStdString());
  });
  co_await std::move(work);
  bundle->IsWhole = true;
}

Task<qint64> AssetSystem::GetDownloadSize(QStringList keys) {
  co_await NextTurn();
  const auto bundles = BundlesOf(keys);
  std::vector<Task<>> checks;
  for (const auto& bundle : bundles) checks.push_back(CheckCached(bundle));
  co_await WhenAll(std::move(checks));
  qint64 size = 0;
  for (const auto& bundle : bundles) size += bundle->IsWhole ? 0 : bundle->Info.Size;
  co_return size;
}

AssetDownload AssetSystem::DownloadDependencies(QStringList keys) {
  auto bundles = BundlesOf(keys);
  return AssetDownload(bundles, ProvideAll(bundles));
}

Task<> AssetSystem::ProvideAll(std::vector<std::shared_ptr<AssetBundle>> bundles) {
  co_await NextTurn();
  std::vector<Task<>> providing;
  for (const auto& bundle : bundles) providing.push_back(Provide(bundle));
  co_await WhenAll(std::move(providing));
}
