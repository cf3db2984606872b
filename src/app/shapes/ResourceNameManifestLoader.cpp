#include "app/shapes/ResourceNameManifestLoader.h"

#include "engine/Console.h"

Ref<ResourceNameManifestJson> ResourceNameManifestLoader::Load(const QString& manifestPath) {
  if (const auto text = ReadResource(manifestPath)) return Json::Read<ResourceNameManifestJson>(*text);
  Console::Error("[ManifestLoader] Not found: " + manifestPath);
  return nullptr;
}

QString ResourceNameManifestLoader::GetFullResourcePath(const Ref<ResourceNameManifestJson>& manifest,
                                                        const QString& nameNoExt) {
  if (!manifest) return {};
  return manifest->ResourcesFolder.isEmpty() ? nameNoExt : manifest->ResourcesFolder + '/' + nameNoExt;
}

std::optional<QByteArray> ResourceNameManifestLoader::ReadResource(const QString& path) {
  QFile file(":/BuiltIn/" + path + ".json");
  return file.open(QIODevice::ReadOnly) ? std::optional(file.readAll()) : std::nullopt;
}
