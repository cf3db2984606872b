/*
 * Turns a signed file into a catalogue that finds assets by key and label. Read checks the
 * signature and then the address before it builds entries, and throws if either is wrong, so
 * nothing of a rejected file is used. The constructor indexes the entries by position. Locate
 * takes the first key from that index and leaves the rest to Matches.
 */
#include "engine/assets/AssetCatalog.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <algorithm>
#include <stdexcept>

#include "engine/assets/Authenticity.h"

bool AssetEntry::Matches(const QStringList& keys) const {
  return std::all_of(keys.begin(), keys.end(),
                     [this](const QString& key) { return key == Key || Labels.contains(key); });
}

AssetCatalog::AssetCatalog(std::vector<AssetEntry> entries, std::vector<TableInfo> tables)
    : entries_(std::move(entries)), tables_(std::move(tables)) {
  // Keys and labels share one index, so a lookup needn't know which of them it was given.
  for (int index = 0; const AssetEntry& entry : entries_) {
    byKey_.insert(entry.Key, index);
    for (const QString& label : entry.Labels) byKey_.insert(label, index);
    ++index;
  }
}

AssetCatalog AssetCatalog::Read(const QByteArray& file, const QString& url, const QByteArray& publicKey) {
  const QJsonObject envelope = QJsonDocument::fromJson(file).object();
  const QByteArray text = envelope.value(QLatin1String("content")).toString().toUtf8();
  const QByteArray signature =
      QByteArray::fromBase64(envelope.value(QLatin1String("signature")).toString().toLatin1());
  // The signature covers the bytes of the content string, so they are checked as they stand and
  // parsed only afterwards.
  if (!Authenticity::IsSigned(text, signature, publicKey))
    throw std::runtime_error("the catalogue's signature is wrong");

  const QJsonObject content = QJsonDocument::fromJson(text).object();
  // A host may not pass off one signed catalogue as another.
  const QString path = content.value(QLatin1String("path")).toString();
  // The slash makes the path match whole folder names: "a/list" fits an address that ends in
  // "/a/list", but not one that ends in "/ba/list".
  if (path.isEmpty() || !url.endsWith(QLatin1Char('/') + path)) {
    throw std::runtime_error("the catalogue belongs to another address");
  }

  std::vector<BundleInfo> bundles;
  for (const QJsonValue bundle : content.value(QLatin1String("bundles")).toArray()) {
    bundles.push_back({QUrl(url).resolved(QUrl(bundle[QLatin1String("file")].toString())).toString(),
                       bundle[QLatin1String("sha256")].toString(),
                       static_cast<qint64>(bundle[QLatin1String("size")].toDouble())});
  }
  std::vector<AssetEntry> entries;
  for (const QJsonValue asset : content.value(QLatin1String("assets")).toArray()) {
    // A missing or non-numeric index becomes -1 and is rejected below, instead of passing for
    // bundle 0.
    const int bundle = asset[QLatin1String("bundle")].toInt(-1);
    const auto kind = AssetKindOf(asset[QLatin1String("kind")].toString());
    if (!kind || bundle < 0 || bundle >= static_cast<int>(bundles.size())) {
      throw std::runtime_error("the catalogue has an entry that can't be read");
    }
    AssetEntry entry{asset[QLatin1String("key")].toString(),
                     {},
                     *kind,
                     asset[QLatin1String("path")].toString(),
                     bundles[static_cast<size_t>(bundle)]};
    for (const QJsonValue label : asset[QLatin1String("labels")].toArray()) entry.Labels << label.toString();
    entries.push_back(std::move(entry));
  }
  // "v1/list" gives "v1/"; without a slash lastIndexOf returns -1 and the folder is empty.
  const QString folder = path.left(path.lastIndexOf(QLatin1Char('/')) + 1);
  std::vector<TableInfo> tables;
  for (const QJsonValue table : content.value(QLatin1String("tables")).toArray()) {
    tables.push_back({folder + table[QLatin1String("file")].toString(),
                      table[QLatin1String("sha256")].toString(),
                      static_cast<qint64>(table[QLatin1String("size")].toDouble())});
  }
  return AssetCatalog(std::move(entries), std::move(tables));
}

std::vector<const AssetEntry*> AssetCatalog::Locate(const QStringList& keys) const {
  std::vector<const AssetEntry*> found;
  if (keys.isEmpty()) return found;
  QList<int> indexes = byKey_.values(keys.first());
  // Sorting puts the results in the catalogue's order, whatever order the index gives.
  std::sort(indexes.begin(), indexes.end());
  for (const int index : indexes) {
    const AssetEntry& entry = entries_[static_cast<size_t>(index)];
    // The pointers lead into entries_, so they are valid only while the catalogue keeps it.
    if (entry.Matches(keys)) found.push_back(&entry);
  }
  return found;
}
