#include "core/api/CFileManager.h"

#include <QCryptographicHash>
#include <QDir>
#include <QDirIterator>
#include <QFileInfo>
#include <stdexcept>

#include "engine/storage/Paths.h"

namespace CFileManager {

QString DownloadFolder() {
  return Paths::Data() + QStringLiteral("/Downloads");
}

QString SplitQuery(const QString& url) {
  return url.section('?', 0, 0);
}

QString GetHashFileName(const QString& url) {
  const QByteArray hash = QCryptographicHash::hash(SplitQuery(url).toUtf8(), QCryptographicHash::Md5).toHex();
  // A version at the end of the query stands in for the extension, so that each version is a file of its own.
  const qsizetype dot = url.lastIndexOf('.');
  if (dot <= url.lastIndexOf('/')) return hash;
  const QString extension = SplitQuery(url.mid(dot));
  return extension.size() > 1 ? hash + extension : QString::fromLatin1(hash);
}

QString GetAbsoluteFilePath(const QString& fileName) {
  const QString root = DownloadFolder();
  QString path = QString(fileName).replace('\\', '/');
  if (path != root && !path.startsWith(root + '/')) path = root + '/' + path;
  path = QDir::cleanPath(path);
  if (path != root && !path.startsWith(root + '/')) {
    throw std::invalid_argument("the path leads out of the download folder");
  }
  return path;
}

bool FileExist(const QString& fileName) {
  return QFileInfo(GetAbsoluteFilePath(fileName)).isFile();
}

qint64 ReadDirectorySize(const QString& path) {
  qint64 size = 0;
  QDirIterator files(GetAbsoluteFilePath(path), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
  while (files.hasNext()) {
    files.next();
    size += files.fileInfo().size();
  }
  return size;
}

void DeleteFolder(const QString& path) {
  QDir(GetAbsoluteFilePath(path)).removeRecursively();
}

}  // namespace CFileManager
