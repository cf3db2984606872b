#include "core/api/CFileManager.h"

#include <QDir>
#include <QFileInfo>
#include <QUrl>
#include <filesystem>
#include <stdexcept>

#include "core/api/CIO.h"
#include "core/crypto/CMD5.h"
#include "engine/Clock.h"
#include "engine/storage/Paths.h"

namespace CFileManager {

QString DownloadFolder() {
  return Paths::Data() + QStringLiteral("/Downloads");
}

QString SplitQuery(const QString& url) {
  return url.section('?', 0, 0);
}

QString GetHashFileName(const QString& url) {
  const QString hash = CMD5::GetMD5Hash(SplitQuery(url));
  // A version at the end of the query stands in for the extension, so that each version is a file of its own.
  const qsizetype dot = url.lastIndexOf('.');
  if (dot <= url.lastIndexOf('/')) return hash;
  const QString extension = SplitQuery(url.mid(dot));
  // A signature in that place can be longer than a file's name may be.
  constexpr qsizetype kLongestExtension = 64;
  if (extension.size() > kLongestExtension) return hash + u'.' + CMD5::GetMD5Hash(extension);
  return extension.size() > 1 ? hash + extension : hash;
}

void ArrangeUrl(QString& url) {
  url.replace(u'\\', u'/');
}

QString ExtractFileName(const QString& url) {
  const QUrl address(url);
  if (!address.isValid() || address.isRelative()) throw std::invalid_argument("not a whole address");
  return address.isLocalFile() ? address.fileName() : QString();
}

QString FileNameWithoutExtension(const QString& url) {
  return QFileInfo(ExtractFileName(url)).completeBaseName();
}

QString GetAbsoluteFilePath(const QString& fileName) {
  QString path = fileName;
  ArrangeUrl(path);
  path = QDir::cleanPath(PathRootIsDefaultFolder(path) ? path : DownloadFolder() + u'/' + path);
  if (!PathRootIsDefaultFolder(path))
    throw std::invalid_argument("the path leads out of the download folder");
  return path;
}

QString GetAbsoluteFullPath(const QString& relativePath) {
  const QString folder = GetAbsoluteFilePath(relativePath);
  CIO::DirectoryExists(folder);
  return folder;
}

bool PathRootIsDefaultFolder(const QString& path) {
  return (path + u'/').startsWith(DownloadFolder() + u'/');
}

bool FileExist(const QString& fileName) {
  return CIO::IsFileExists(GetAbsoluteFilePath(fileName));
}

void MarkUsed(const QString& path) {
  using namespace std::chrono;
  // Close enough to tell what was not used for weeks, and most pictures are shown again within it.
  constexpr hours kPrecision{1};
  std::error_code error;
  const std::filesystem::path file = path.toStdString();
  const auto marked = file_clock::to_sys(std::filesystem::last_write_time(file, error));
  const UtcTime now = Clock::Instance().Now();
  if (!error && abs(marked - now) >= kPrecision)
    std::filesystem::last_write_time(file, file_clock::from_sys(now), error);
}

qint64 ReadDirectorySize(const QString& path) {
  const QString folder = GetAbsoluteFilePath(path);
  return QFileInfo(folder).isDir() ? CIO::ReadDirectorySize(folder) : 0;
}

void DeleteFolder(const QString& path) {
  CIO::DeleteFolder(GetAbsoluteFilePath(path));
}

}  // namespace CFileManager
