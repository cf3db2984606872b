/*
 * Makes templates in the source folder loadable by key, by handing the AssetSystem a catalog with
 * a single entry for each file. The map remembers the catalog of each key, so that one template
 * can be replaced or taken out alone.
 */
#include "support/stage/SourceAssets.h"

#include <QDirIterator>

#include "core/common/VersionInfo.h"
#include "engine/assets/AssetSystem.h"

QString SourcePath(const QString& path) {
  // An absolute path comes back unchanged, so callers may pass either kind.
  return QDir(qEnvironmentVariable("SOURCE_DIR", ".")).absoluteFilePath(path);
}

QFileInfoList SourceFiles(const QString& folder, const QString& pattern) {
  QFileInfoList found;
  QDirIterator files(SourcePath(folder), {pattern}, QDir::Files, QDirIterator::Subdirectories);
  while (files.hasNext()) found << files.nextFileInfo();
  return found;
}

SourceAssets::SourceAssets() {
  for (const QFileInfo& file : SourceFiles("assets/templates", "*.qml"))
    AddTemplate(file.completeBaseName(), file.filePath());
}

void SourceAssets::AddTemplate(const QString& key, const QString& path) {
  // The key "A-B" gives an entry named A with only the layout B as its label. A key without a
  // hyphen gets the labels of all layouts.
  AssetEntry entry{key.section('-', 0, 0), {}, AssetKind::Template, SourcePath(path)};
  const QString own = key.section('-', 1);
  for (const auto& layout : EnumTexts<VersionInfo::Layout>) {
    const QString name = EnumExtensions::GetEnumName(layout.Value);
    if (own.isEmpty() || own == name) entry.Labels << name;
  }
  // The old catalog has to leave the AssetSystem before the map forgets its pointer.
  Remove(key);
  catalogs_[key] = std::make_shared<const AssetCatalog>(std::vector{entry});
  AssetSystem::Instance().AddCatalog(catalogs_[key]);
}

void SourceAssets::Remove(const QString& key) {
  if (const auto removed = catalogs_.extract(key)) AssetSystem::Instance().RemoveCatalog(removed.mapped());
}

void SourceAssets::Clear() {
  while (!catalogs_.empty()) Remove(catalogs_.begin()->first);
}
