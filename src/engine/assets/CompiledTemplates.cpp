/*
 * Keeps QML's disk cache between runs only where a list of checksums confirms it. Close writes one
 * line per file, and the next Open deletes the files whose line is missing, then the list itself.
 * After a crash there is no list, so the next Open empties the cache and QML compiles again.
 */
#include "engine/assets/CompiledTemplates.h"

#include <QDir>

#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace CompiledTemplates {

namespace {

QString Folder() {
  return Paths::Data() + "/CompiledTemplates";
}

QString ListOfSums() {
  // Lies beside the folder, not in it, so Entries doesn't take it for a compiled file.
  return Folder() + ".sums";
}

QFileInfoList Entries() {
  return QDir(Folder()).entryInfoList(QDir::Files);
}

// Against damage, not against an attacker. It must be quick: it runs at every start.
QByteArray LineOf(const QFileInfo& entry) {
  const QByteArray bytes = AtomicFile::Read(entry.filePath()).value_or(QByteArray());
  const size_t sum = std::hash<std::string_view>()({bytes.constData(), static_cast<size_t>(bytes.size())});
  return entry.fileName().toUtf8() + ' ' + QByteArray::number(static_cast<quint64>(sum), 16) + '\n';
}

}  // namespace

void Open() {
  const QByteArray sums = AtomicFile::Read(ListOfSums()).value_or(QByteArray());
  for (const QFileInfo& entry : Entries()) {
    if (!sums.contains(LineOf(entry))) QFile::remove(entry.filePath());
  }
  // A run that crashes vouches for nothing.
  QFile::remove(ListOfSums());
  // Must be set before QML first looks for its cache.
  qputenv("QML_DISK_CACHE_PATH", QFile::encodeName(Folder()));
}

void Close() {
  QFile list(ListOfSums());
  if (!list.open(QIODevice::WriteOnly)) return;
  for (const QFileInfo& entry : Entries()) list.write(LineOf(entry));
}

void Clear() {
  QDir(Folder()).removeRecursively();
}

}  // namespace CompiledTemplates
