/*
 * Wraps Qt's file classes for callers that hold a file name and its folder apart. Whole files are
 * read and replaced through AtomicFile, while appending works on the file in place. Failures show
 * in different ways: some functions throw, WriteFile fills the caller's error text, and others log
 * or return a neutral value.
 */
#include "core/api/CIO.h"

#include <QBuffer>
#include <QDateTime>
#include <QDir>
#include <QDirIterator>
#include <stdexcept>

#include "engine/Console.h"
#include "engine/storage/AtomicFile.h"

namespace CIO {

QString PathCombine(const QString& fileName, const QString& path) {
  // An absolute fileName comes back unchanged, and path is then ignored.
  return path.isEmpty() ? fileName : QDir(path).filePath(fileName);
}

void DirectoryExists(const QString& path) {
  if (!QDir().mkpath(path)) Console::Error("DirectoryCreateDirectory:" + path + " Fail");
}

void DeleteFolder(const QString& path) {
  // An empty path is left alone: QDir would take it for the working folder, and remove that.
  if (path.isEmpty() || QDir(path).removeRecursively()) return;
  throw std::runtime_error("the folder can't be deleted: " + path.toStdString());
}

qint64 ReadDirectorySize(const QString& path) {
  // Without this check a missing folder would count as 0 bytes, since the iterator finds nothing
  // there.
  if (!QFileInfo(path).isDir()) throw std::runtime_error("there is no folder " + path.toStdString());
  qint64 size = 0;
  for (QDirIterator files(path, QDir::Files | QDir::Hidden, QDirIterator::Subdirectories); files.hasNext();) {
    size += files.nextFileInfo().size();
  }
  return size;
}

bool IsFileExists(const QString& fullPath) {
  return QFileInfo(fullPath).isFile();
}

bool IsFileExists(const QString& fileName, const QString& path) {
  return IsFileExists(PathCombine(fileName, path));
}

void Create(const QString& fullPath) {
  // WriteOnly empties a file that already exists; the temporary QFile closes it again at once.
  if (!QFile(fullPath).open(QIODevice::WriteOnly)) Console::Error("Create:" + fullPath + " Fail");
}

void DeleteFile(const QString& fileName, const QString& path) {
  if (IsFileExists(fileName, path) && !QFile::remove(PathCombine(fileName, path))) {
    Console::Error("DeleteFile:" + path + " Fail");
  }
}

void WriteFile(bool append, const QString& content, const QString& fileName, const QString& path,
               QString& error) {
  if (!append) return WriteFile(content.toUtf8(), fileName, path, error);
  DirectoryExists(path);
  QFile file(PathCombine(fileName, path));
  // Stops at the first step that fails, so that the error text belongs to it. The flush hands Qt's
  // buffer to the system here, where a failed write can still be reported.
  if (!file.open(QIODevice::Append) || file.write(content.toUtf8() + '\n') < 0 || !file.flush()) {
    error = file.errorString();
  }
}

void WriteFile(const QByteArray& bytes, const QString& fileName, const QString& path, QString& error) {
  if (AtomicFile::Write(PathCombine(fileName, path), bytes)) return;
  error = "the file can't be written: " + PathCombine(fileName, path);
  Console::Warning("CIO寫檔失敗:" + error);
}

QString ReadFile(const QString& fileName, const QString& path) {
  // An unreadable file and an empty one both give an empty text; ReadFileToBytes can tell them
  // apart.
  return QString::fromUtf8(ReadFileToBytes(fileName, path).value_or(""));
}

QStringList ReadFileToArrayString(const QString& fileName, const QString& path) {
  QStringList lines = ReadFile(fileName, path).replace("\r\n", "\n").split(u'\n');
  // The text "a\r\nb\n" splits into "a", "b" and "", and the empty end is dropped. An empty file
  // gives an empty list.
  if (lines.last().isEmpty()) lines.removeLast();
  return lines;
}

std::optional<QByteArray> ReadFileToBytes(const QString& fileName, const QString& path) {
  return AtomicFile::Read(PathCombine(fileName, path));
}

std::unique_ptr<QIODevice> ReadFileToStream(const QString& fileName, const QString& path) {
  const auto bytes = ReadFileToBytes(fileName, path);
  if (!bytes) throw std::invalid_argument("the file can't be read: " + fileName.toStdString());
  auto stream = std::make_unique<QBuffer>();
  // The data must be set before the buffer is opened, because QBuffer ignores setData while open.
  stream->setData(*bytes);
  stream->open(QIODevice::ReadOnly);
  return stream;
}

qint64 ReadFileSize(const QString& fileName, const QString& path) {
  // A missing file gives 0, just like an empty one.
  return QFileInfo(PathCombine(fileName, path)).size();
}

qint64 ReadFileLastWriteTime(const QString& fileName, const QString& path) {
  const QDateTime written = QFileInfo(PathCombine(fileName, path)).lastModified();
  // A millisecond holds 10,000 units of 100 ns, so a file written one second after the start of
  // 1601 gives 10,000,000.
  return written.isValid() ? QDate(1601, 1, 1).startOfDay(Qt::UTC).msecsTo(written) * 10'000 : -1;
}

}  // namespace CIO
