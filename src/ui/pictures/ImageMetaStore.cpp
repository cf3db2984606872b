#include "ui/pictures/ImageMetaStore.h"

#include <QDir>
#include <QFile>

#include "engine/Console.h"
#include "engine/storage/AtomicFile.h"

namespace {

// The record as JSON with one member a line. A text that was never set is written as an empty one.
QByteArray Indented(const ImageMeta& meta) {
  const auto record = Json::Read<JsonValue>(Json::Write(meta));
  QByteArrayList lines;
  for (const auto& [key, value] : record.Members()) {
    lines += "    \"" + key.toUtf8() + "\": " + (value.IsNull() ? QByteArray("\"\"") : Json::Write(value));
  }
  return "{\n" + lines.join(",\n") + "\n}";
}

}  // namespace

namespace ImageMetaStore {

QString GetMetaPath(const QString& localPath) {
  return localPath + QStringLiteral(".meta.json");
}

std::optional<ImageMeta> Load(const QString& localPath) {
  const QByteArray text = AtomicFile::Read(GetMetaPath(localPath)).value_or(QByteArray()).trimmed();
  if (text.isEmpty()) return std::nullopt;
  try {
    return Json::Read<ImageMeta>(text);
  } catch (const JsonError& error) {
    Console::Warning(QStringLiteral("[ImageMetaStore] 讀取 meta 失敗：") + QString::fromUtf8(error.what()));
    return std::nullopt;
  }
}

// Writes the record without AtomicFile, which syncs the disk. Pictures are checked all the time, and a record
// that is cut off costs only one download.
void Save(const QString& localPath, const ImageMeta& meta) {
  const QString path = GetMetaPath(localPath);
  const QByteArray text = Indented(meta);
  QDir().mkpath(QFileInfo(path).path());
  QFile file(path);
  if (!file.open(QIODevice::WriteOnly) || file.write(text) != text.size() || !file.flush())
    Console::Warning(QStringLiteral("[ImageMetaStore] 寫入 meta 失敗：") + path);
}

}  // namespace ImageMetaStore
