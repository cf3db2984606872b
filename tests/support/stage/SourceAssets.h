#pragma once

// For as long as this lives, every assets/templates/<area>/<Key>.qml loads by its key through AssetsLoad, and
// every <Key>-<layout>.qml by that and its layout, straight from the source folder and without an asset host.

#include <QFileInfo>
#include <QString>
#include <map>
#include <memory>

class AssetCatalog;

// A path of the repository as an absolute one.
QString SourcePath(const QString& path);
// In all sub-folders.
QFileInfoList SourceFiles(const QString& folder, const QString& pattern);

class SourceAssets {
 public:
  SourceAssets();
  ~SourceAssets() { Clear(); }
  SourceAssets(const SourceAssets&) = delete;
  SourceAssets& operator=(const SourceAssets&) = delete;

  // A test's own template under a key, in place of the real one if there is any.
  void AddTemplate(const QString& key, const QString& path);
  // Loads of the key fail from now on.
  void Remove(const QString& key);
  // For tests that download the real bundles.
  void Clear();

 private:
  std::map<QString, std::shared_ptr<const AssetCatalog>> catalogs_;  // one for each key
};
