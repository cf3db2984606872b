#pragma once

// A content catalogue: a signed JSON file that maps keys and labels to entries of bundles.
//
//   {"signature": "<Ed25519, base64>", "content": "<the catalogue as JSON text>"}
//   content: {"path": "Android/…/catalog_X.json",
//             "bundles": [{"file": "<relative to the catalogue>", "sha256": "<hexadecimal>", "size": 1}],
//             "assets": [{"key": "X", "labels": ["PreLoad"], "kind": "template", "bundle": 0, "path":
//             "X.qml"}],
//             "tables": [{"file": "<beside the catalogue>", "sha256": "<hexadecimal>", "size": 1}]}

#include <QByteArray>
#include <QMultiHash>
#include <QStringList>
#include <vector>

#include "engine/assets/Assets.h"

struct BundleInfo {
  QString Url;
  QString Digest;
  qint64 Size = 0;
};

struct AssetEntry {
  QString Key;
  QStringList Labels;
  AssetKind Kind = AssetKind::Data;
  QString Path;
  std::optional<BundleInfo> Bundle;  // absent for a file that lies at its path already

  bool Matches(const QStringList& keys) const;
};

// A file that lies beside the catalogue as it is, in no bundle.
struct TableInfo {
  QString Path;  // relative to the platform's folder
  QString Digest;
  qint64 Size = 0;
};

class AssetCatalog {
 public:
  explicit AssetCatalog(std::vector<AssetEntry> entries, std::vector<TableInfo> tables = {});
  // Checks the signature, and that the file is the one that the address names. Throws when anything is wrong.
  static AssetCatalog Read(const QByteArray& file, const QString& url, const QByteArray& publicKey);

  // The entries that carry every one of the keys, in the order of the catalogue.
  std::vector<const AssetEntry*> Locate(const QStringList& keys) const;
  const std::vector<AssetEntry>& Entries() const { return entries_; }
  const std::vector<TableInfo>& Tables() const { return tables_; }

 private:
  std::vector<AssetEntry> entries_;
  std::vector<TableInfo> tables_;
  QMultiHash<QString, int> byKey_;
};
