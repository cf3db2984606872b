/*
 * Registers the QML templates of the source tree with the asset system, each as a catalogue with a
 * single entry, so that a test can replace or remove one template alone. The map catalogs_ keeps
 * the pointer of each catalogue under its key, because removal needs that same pointer.
 */
#include "support/SourceAssets.h"

#include <QDir>

#include "core/common/VersionInfo.h"
#include "engine/assets/AssetSystem.h"

QString SourcePath(const QString& path) {
  return QDir(qEnvironmentVariable("SOURCE_DIR", ".")).absoluteFilePath(path);
}

SourceAssets::SourceAssets() {
  const QDir templates(SourcePath("assets/templates"));
  for (const QFileInfo& area : templates.entryInfoList(QDir::Dirs | QDir::NoDotAndDotDot)) {
    for (const QFileInfo& file : QDir(area.filePath()).entryInfoList({"*.qml"}))
      AddTemplate(file.completeBaseName(), file.filePath());
  }
}

void SourceAssets::AddTemplate(const QString& key, const QString& path) {
  AssetEntry entry{key, {}, AssetKind::Template, SourcePath(path)};
  for (const auto& layout : EnumTexts<VersionInfo::Layout>)
    entry.Labels << EnumExtensions::GetEnumName(layout.Value);
  // Without this, adding a key again would overwrite the pointer by which the earlier catalogue is
  // removed.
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
