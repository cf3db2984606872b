#pragma once

// A Qt resource file that is downloaded once, kept in the data folder under its digest, and checked before
// its first use in each run. Once mounted it can be read, under a root of its own, for as long as this object
// lives. Where the disk is full or read-only it stays in memory for this run.

#include <memory>
#include <optional>

#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/assets/AssetCatalog.h"

class HttpExchange;

class AssetBundle : public std::enable_shared_from_this<AssetBundle> {
 public:
  AssetBundle(BundleInfo info, QString file);
  ~AssetBundle();

  const QString& Url() const { return info_.Url; }
  qint64 Size() const { return info_.Size; }
  // True once the bundle is at hand and its digest has been checked.
  bool IsWhole() const { return isWhole_; }
  double Fraction() const;

  Task<> CheckCached();
  // Ends when the bundle is whole. Joins a download that is running. The size is that of all which are
  // provided together.
  Task<> Provide(QString url, qint64 bytesOfAll);
  // Ends the download, also one that waits for its turn on the network. The next Provide begins anew.
  void Abort();

  // Throws when the file can't be opened; the next Provide then fetches it anew.
  void Mount();
  QString PathOf(const QString& entry) const { return u':' + root_ + u'/' + entry; }

 private:
  Task<> Fetch(QString url, qint64 bytesOfAll);

  BundleInfo info_;
  QString file_;
  QString root_;
  QByteArray unsaved_;
  bool isReceived_ = false;
  bool isWhole_ = false;
  bool isMounted_ = false;
  std::optional<Task<>> fetching_;
  LatestCall fetches_;
  std::weak_ptr<HttpExchange> exchange_;
};
