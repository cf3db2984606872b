#pragma once

// Loads assets by key from the catalogues that are in use, which are checked with the key in the shipped
// folder. A bundle that was opened stays readable while a handle holds it or its catalogue is in use. Nothing
// completes inside the call that starts it.

#include <QString>
#include <QStringList>
#include <functional>
#include <map>
#include <memory>
#include <set>

#include "engine/Task.h"
#include "engine/assets/AssetCatalog.h"
#include "engine/assets/Assets.h"

class AssetBundle;
using AssetBundles = std::set<std::shared_ptr<AssetBundle>>;

// Holds the bundles of one load until it is released. All copies stand for the same load; the first release
// counts.
class AssetHandle {
 public:
  bool IsValid() const { return held_ && !held_->Released; }
  void Release() const;

 private:
  friend class AssetSystem;
  struct Held {
    AssetBundles Bundles;
    bool Released = false;
  };
  std::shared_ptr<Held> held_;
};

template <class T>
struct AssetLoad {
  AssetHandle Handle;
  Task<std::vector<T>> Assets;  // never empty; fails when nothing matches or a bundle can't be had
};

// A running download of bundles. Release ends what is still running.
class AssetDownload {
 public:
  bool IsDone() const { return done_.IsDone(); }
  bool IsSuccess() const { return done_.IsDone() && !done_.IsFailed(); }
  double Fraction() const;
  Task<> Done() const { return done_; }
  void Release();

 private:
  friend class AssetSystem;
  AssetDownload(AssetBundles bundles, Task<> done) : bundles_(std::move(bundles)), done_(std::move(done)) {}
  AssetBundles bundles_;
  Task<> done_;
};

class AssetSystem {
 public:
  static AssetSystem& Instance();

  // Gives the address to fetch for a location; asked again for every fetch.
  void SetInternalIdTransform(std::function<QString(const QString& id)> transform);

  // The catalogue's keys resolve from the moment the task ends until it is removed.
  Task<std::shared_ptr<const AssetCatalog>> LoadCatalog(QString url);
  void AddCatalog(std::shared_ptr<const AssetCatalog> catalog);
  void RemoveCatalog(const std::shared_ptr<const AssetCatalog>& catalog);

  // Every asset of type T that carries all the keys; a key is an asset's own or one of its labels.
  template <class T>
  AssetLoad<T> LoadAssets(QStringList keys) {
    AssetHandle handle;
    handle.held_ = std::make_shared<AssetHandle::Held>();
    return {handle, Read<T>(handle, std::move(keys))};
  }

  // The file at exactly this address, which a catalogue in use must list among its tables.
  Task<QByteArray> LoadTable(QString url);

  // The bytes that a download for these keys would fetch.
  Task<qint64> GetDownloadSize(QStringList keys);
  AssetDownload DownloadDependencies(QStringList keys);
  // Deletes the stored bundles that no catalogue in use names and nobody holds.
  Task<> RemoveUnusedBundles();

 private:
  struct CatalogInUse {
    std::shared_ptr<const AssetCatalog> Catalog;
    AssetBundles Bundles;  // the bundles that were asked for
  };
  struct Found {
    const AssetEntry* Entry;
    std::shared_ptr<AssetBundle> Bundle;
  };

  template <class T>
  Task<std::vector<T>> Read(AssetHandle handle, QStringList keys) {
    const std::vector<AssetLocation> locations = co_await Open(handle, std::move(keys), T::Kind);
    co_return co_await OnWorker([locations] {
      std::vector<T> read;
      for (const auto& location : locations) read.push_back(T::Read(location));
      return read;
    });
  }

  TableInfo TableAt(const QString& url) const;
  Task<std::vector<AssetLocation>> Open(AssetHandle handle, QStringList keys, AssetKind kind);
  std::vector<Found> Locate(const QStringList& keys);
  std::shared_ptr<AssetBundle> BundleOf(const BundleInfo& info);
  AssetBundles BundlesOf(const QStringList& keys);
  Task<> Provide(AssetBundles bundles);
  QString Transformed(const QString& id) const;

  std::function<QString(const QString&)> transform_;
  std::vector<CatalogInUse> catalogs_;
  std::map<QString, std::weak_ptr<AssetBundle>> bundles_;  // by file
};
