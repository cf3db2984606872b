/*
 * Resolves keys through the catalogues in use to entries and their bundles, has those bundles
 * fetched and mounted, and gives back the places to read from. The map of bundles holds weak
 * references, so a bundle lives as long as a catalogue in use, a handle, a download or a running
 * task holds it. Loads, size queries and downloads for the same digest therefore share one bundle
 * object. Lookups run on the caller's thread, while checks of content and the clean-up of the
 * folder go to a worker.
 */
#include "engine/assets/AssetSystem.h"

#include <QDirIterator>
#include <QSet>
#include <stdexcept>

#include "engine/assets/AssetBundle.h"
#include "engine/assets/AssetNetworking.h"
#include "engine/assets/Authenticity.h"
#include "engine/storage/Paths.h"

namespace {

constexpr qint64 kMostCatalogBytes = 16 << 20;
// Added to the 10 seconds of the time-out, this gives a catalogue 40 seconds in all.
constexpr int kSlowCatalogMilliseconds = 30'000;

// Completes in a later turn of the main loop. Tasks that wait for it can't end inside the call
// that started them, even if there is nothing to do.
Task<> NextTurn() {
  const Completion<> completion;
  PostToMain([completion] { completion.Set(); });
  return completion.GetTask();
}

QString BundleFolder() {
  return Paths::Data() + QStringLiteral("/Bundles/");
}

}  // namespace

void AssetHandle::Release() const {
  if (!IsValid()) return;
  // The flag is shared by all copies of the handle; an Open that is still waiting for its bundles
  // sees it and fails instead of filling the handle again.
  held_->Released = true;
  // The bundles are released a turn later: objects that were made from the asset are being destroyed just
  // now, and may still read from them.
  PostToMain([bundles = std::exchange(held_->Bundles, {})] {});
}

// Weighs each bundle by its size: one of 100 bytes at half and one of 300 at zero give 50 / 400 =
// 0.125. Without bundles the result is 1, which also avoids a division by zero.
double AssetDownload::Fraction() const {
  double received = 0;
  double size = 0;
  for (const auto& bundle : bundles_) {
    received += bundle->Fraction() * static_cast<double>(bundle->Size());
    size += static_cast<double>(bundle->Size());
  }
  return size == 0 ? 1 : received / size;
}

void AssetDownload::Release() {
  // The lambda takes the task as a parameter and captures nothing, because a coroutine's captures
  // would die with the temporary lambda. It starts before the aborts, so the failures they cause
  // are already awaited.
  Forget("a released download", [](Task<> done) -> Task<> {
    try {
      co_await done;
    } catch (const std::exception&) {
      // Whoever releases a download has heard of its failure, or no longer cares.
    }
  }(done_));
  // A stalled request must not be joined by the next attempt, so it ends for everybody.
  for (const auto& bundle : std::exchange(bundles_, {})) bundle->Abort();
}

AssetSystem& AssetSystem::Instance() {
  // Never deleted, so no destructor runs during the program's exit.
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
  const auto fetch = AssetNetworking::Start(Transformed(url), kMostCatalogBytes, kSlowCatalogMilliseconds);
  AssetNetworking::EndWhenStalled(fetch.Exchange);
  const QByteArray file = co_await fetch.Bytes;
  // Checked against the untransformed address, since the transform only decides where to fetch
  // from. The key is read from disk, which is another reason for the worker. A file that fails the
  // check throws here and never reaches the list.
  std::shared_ptr<const AssetCatalog> catalog = co_await OnWorker([file, url] {
    return std::make_shared<const AssetCatalog>(AssetCatalog::Read(file, url, Authenticity::BuildKey()));
  });
  AddCatalog(catalog);
  co_return catalog;
}

void AssetSystem::AddCatalog(std::shared_ptr<const AssetCatalog> catalog) {
  catalogs_.push_back({std::move(catalog), {}});
}

void AssetSystem::RemoveCatalog(const std::shared_ptr<const AssetCatalog>& catalog) {
  std::erase_if(catalogs_, [&](const CatalogInUse& inUse) { return inUse.Catalog == catalog; });
}

TableInfo AssetSystem::TableAt(const QString& url) const {
  for (const CatalogInUse& inUse : catalogs_) {
    for (const TableInfo& table : inUse.Catalog->Tables()) {
      // The slash makes whole names match: "a.json" fits ".../a.json" but not ".../data.json". The
      // first catalogue that lists a match decides.
      if (url.endsWith(QLatin1Char('/') + table.Path)) return table;
    }
  }
  throw std::runtime_error("no catalogue vouches for " + url.toStdString());
}

Task<QByteArray> AssetSystem::LoadTable(QString url) {
  const TableInfo table = TableAt(url);
  // The listed size is also the upper limit, so a longer body ends the request; a shorter one
  // fails the digest check below.
  const auto fetch = AssetNetworking::StartOfSize(url, table.Size, table.Size);
  AssetNetworking::EndWhenStalled(fetch.Exchange);
  const QByteArray bytes = co_await fetch.Bytes;
  const bool isGenuine =
      co_await OnWorker([bytes, digest = table.Digest] { return Authenticity::HasDigest(bytes, digest); });
  if (!isGenuine) throw std::runtime_error("altered table: " + url.toStdString());
  co_return bytes;
}

// The entries point into their catalogues, so use them before the next co_await, during which a
// catalogue may be removed. Each bundle found is also stored with its catalogue, which keeps it
// alive after the load's handle is gone.
std::vector<AssetSystem::Found> AssetSystem::Locate(const QStringList& keys) {
  std::vector<Found> found;
  for (auto& [catalog, bundles] : catalogs_) {
    for (const AssetEntry* entry : catalog->Locate(keys)) {
      found.push_back({entry, entry->Bundle ? BundleOf(*entry->Bundle) : nullptr});
      if (entry->Bundle) bundles.insert(found.back().Bundle);
    }
  }
  return found;
}

std::shared_ptr<AssetBundle> AssetSystem::BundleOf(const BundleInfo& info) {
  const QString file = BundleFolder() + info.Digest;
  // A missing or expired reference locks to null, and a new bundle takes its place. Two catalogues
  // that name the same digest get the same object, with the address of whichever asked first.
  auto bundle = bundles_[file].lock();
  if (!bundle) bundles_[file] = bundle = std::make_shared<AssetBundle>(info, file);
  return bundle;
}

AssetBundles AssetSystem::BundlesOf(const QStringList& keys) {
  AssetBundles bundles;
  for (const Found& found : Locate(keys)) {
    if (found.Bundle) bundles.insert(found.Bundle);
  }
  return bundles;
}

Task<> AssetSystem::Provide(AssetBundles bundles) {
  qint64 bytes = 0;
  // Each bundle gets the sum of all sizes, since they share the line and each may need the time of
  // the whole set.
  for (const auto& bundle : bundles) bytes += bundle->Size();
  std::vector<Task<>> providing{NextTurn()};
  for (const auto& bundle : bundles) providing.push_back(bundle->Provide(Transformed(bundle->Url()), bytes));
  return WhenAll(std::move(providing));
}

Task<std::vector<AssetLocation>> AssetSystem::Open(AssetHandle handle, QStringList keys, AssetKind kind) {
  co_await NextTurn();
  std::vector<AssetLocation> locations;
  AssetBundles bundles;
  for (const auto& [entry, bundle] : Locate(keys)) {
    // Keys may match assets of several kinds, for instance through a shared label; only those of
    // the requested kind have their bundles fetched.
    if (entry->Kind != kind) continue;
    locations.push_back({entry->Key, bundle ? bundle->PathOf(entry->Path) : entry->Path});
    if (bundle) bundles.insert(bundle);
  }
  if (locations.empty())
    throw std::runtime_error("no catalogue holds " + keys.join(QLatin1Char('+')).toStdString());

  co_await Provide(bundles);
  // The handle may have been released during the wait. Without this check it would take hold of
  // bundles that no later Release lets go, as only the first one counts.
  if (!handle.IsValid()) throw std::runtime_error("the load was released");
  for (const auto& bundle : bundles) bundle->Mount();
  handle.held_->Bundles = std::move(bundles);
  co_return locations;
}

Task<qint64> AssetSystem::GetDownloadSize(QStringList keys) {
  const AssetBundles bundles = BundlesOf(keys);
  std::vector<Task<>> checks{NextTurn()};
  // The checks must end before IsWhole is asked below.
  for (const auto& bundle : bundles) checks.push_back(bundle->CheckCached());
  co_await WhenAll(std::move(checks));
  qint64 size = 0;
  for (const auto& bundle : bundles) size += bundle->IsWhole() ? 0 : bundle->Size();
  co_return size;
}

AssetDownload AssetSystem::DownloadDependencies(QStringList keys) {
  AssetBundles bundles = BundlesOf(keys);
  // Whole bundles are dropped, so the fraction counts only what is to be fetched. If none remain,
  // it is 1 and the task ends a turn later.
  std::erase_if(bundles, [](const auto& bundle) { return bundle->IsWhole(); });
  return AssetDownload(bundles, Provide(bundles));
}

Task<> AssetSystem::RemoveUnusedBundles() {
  QSet<QString> used;
  for (const CatalogInUse& inUse : catalogs_) {
    for (const AssetEntry& entry : inUse.Catalog->Entries()) {
      if (entry.Bundle) used << entry.Bundle->Digest;
    }
  }
  for (const auto& [file, bundle] : bundles_) {
    // Covers bundles whose catalogue was removed while a handle or download still holds them. The
    // file name is the digest, as in the entries above.
    if (!bundle.expired()) used << QFileInfo(file).fileName();
  }
  return OnWorker([used, folder = BundleFolder()] {
    for (QDirIterator files(folder, QDir::Files); files.hasNext();) {
      const QString file = files.next();
      if (!used.contains(files.fileName())) QFile::remove(file);
    }
  });
}
