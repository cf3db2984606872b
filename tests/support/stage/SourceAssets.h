#pragma once

// While a SourceAssets lives, AssetsLoad takes templates straight from the source folder, without an asset
// host: <Key>.qml in assets/templates/ by its key, and <Key>-<layout>.qml by its key and layout.

#include <QFileInfo>
#include <QString>
#include <map>
#include <memory>

class AssetCatalog;

// The absolute path of a file in the repository.
QString SourcePath(const QString& path);
// The files in a folder of the repository and its sub-folders whose names fit the pattern.
QFileInfoList SourceFiles(const QString& folder, const QString& pattern);

class SourceAssets {
 public:
  SourceAssets();
  ~SourceAssets() { Clear(); }
  SourceAssets(const SourceAssets&) = delete;
  SourceAssets& operator=(const SourceAssets&) = delete;

  // Loads a test's own template under the key, in place of the real one if there is one.
  void AddTemplate(const QString& key, const QString& path);
  // Makes later loads of the key fail.
  void Remove(const QString& key);
  // Removes all templates of this class, for tests that download the real bundles.
  void Clear();

 private:
  std::map<QString, std::shared_ptr<const AssetCatalog>> catalogs_;  // one for each key
};
