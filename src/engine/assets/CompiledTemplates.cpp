#include "engine/assets/CompiledTemplates.h"

#include <QDir>

#include "engine/storage/Paths.h"

namespace CompiledTemplates {

namespace {

QString Folder() {
  return Paths::Data() + "/CompiledTemplates";
}

QString MarkOfARun() {
  return Folder() + ".open";
}

}  // namespace

void Open() {
  if (QFile::exists(MarkOfARun())) Clear();
  QFile(MarkOfARun()).open(QIODevice::WriteOnly);
  qputenv("QML_DISK_CACHE_PATH", QFile::encodeName(Folder()));
}

void Close() {
  QFile::remove(MarkOfARun());
}

void Clear() {
  QDir(Folder()).removeRecursively();
}

}  // namespace CompiledTemplates
