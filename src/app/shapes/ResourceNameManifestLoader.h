#pragma once

// A manifest lists the built-in resources of one folder. Paths are without their ending ".json". Nothing in
// the client calls it.

#include "core/common/Ref.h"

struct ResourceNameManifestJson {
  QString ResourcesFolder;
  QStringList Names;

  static constexpr auto Fields() {
    return std::tuple(Field("resourcesFolder", &ResourceNameManifestJson::ResourcesFolder),
                      Field("names", &ResourceNameManifestJson::Names));
  }
};

namespace ResourceNameManifestLoader {

// Reads a manifest. Null, with an error in the log, when there is no such manifest.
Ref<ResourceNameManifestJson> Load(const QString& manifestPath);
// The path of a resource in the manifest's folder. Empty without a manifest.
QString GetFullResourcePath(const Ref<ResourceNameManifestJson>& manifest, const QString& nameNoExt);
std::optional<QByteArray> ReadResource(const QString& path);

}  // namespace ResourceNameManifestLoader
