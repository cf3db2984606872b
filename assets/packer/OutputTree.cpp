/*
 * Reads and writes files with exceptions for failures, and brings a folder into line with a set of
 * paths. Write and Link note their path in written_ and change the disk where it differs.
 * RemoveTheRest deletes what lies below the root but was not noted, so it has to follow the last
 * Write and Link.
 */
#include "OutputTree.h"

#include <QDirIterator>
#include <filesystem>
#include <stdexcept>

namespace fs = std::filesystem;

QByteArray ReadFile(const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly)) throw std::runtime_error("can't read " + path.toStdString());
  return file.readAll();
}

QJsonDocument ReadJson(const QString& path) {
  QJsonParseError error;
  QJsonDocument document = QJsonDocument::fromJson(ReadFile(path), &error);
  if (error.error)
    throw std::runtime_error(QStringLiteral("%1: %2 at byte %3")
                                 .arg(path, error.errorString(), QString::number(error.offset))
                                 .toStdString());
  return document;
}

// Writes the file under a second name first, because a sandbox may be serving the folder.
void WriteFile(const QString& path, const QByteArray& bytes) {
  QDir().mkpath(QFileInfo(path).path());
  QFile file(path + ".part");
  if (!file.open(QIODevice::WriteOnly) || file.write(bytes) != bytes.size() || !file.flush())
    throw std::runtime_error("can't write " + path.toStdString());
  // Unlike QFile::rename, this replaces a file that is already there. The flush comes before it,
  // so that no buffered bytes are missing under the final name.
  fs::rename(file.filesystemFileName(), path.toStdString());
}

QStringList FilesBelow(const QDir& folder) {
  QStringList paths;
  // System also lists links whose target is gone; without it RemoveTheRest would leave them lying.
  for (QDirIterator files(folder.path(), QDir::Files | QDir::System, QDirIterator::Subdirectories);
       files.hasNext();)
    paths << folder.relativeFilePath(files.next());
  paths.sort();
  return paths;
}

void OutputTree::Write(const QString& path, const QByteArray& bytes) {
  written_ << path;
  const QString file = root_.filePath(path);
  if (!QFile::exists(file) || ReadFile(file) != bytes) WriteFile(file, bytes);
}

void OutputTree::Link(const QString& path, const QString& target) {
  written_ << path;
  const fs::path link = root_.filePath(path).toStdString();
  // A link at v/a/b/c/t.json to v/tables/t.json gets ../../../tables/t.json, so the tree can be
  // moved as a whole.
  const fs::path way = fs::path(root_.filePath(target).toStdString()).lexically_relative(link.parent_path());
  // Where nothing or a plain file lies, read_symlink gives an empty path, which differs from way.
  if (std::error_code noLink; fs::read_symlink(link, noLink) == way) return;
  fs::create_directories(link.parent_path());
  fs::remove(link);
  fs::create_symlink(way, link);
}

void OutputTree::RemoveTheRest() const {
  for (const QString& path : FilesBelow(root_)) {
    if (written_.contains(path)) continue;
    QFile::remove(root_.filePath(path));
    root_.rmpath(QFileInfo(path).path());  // as far as it is empty now
  }
}
