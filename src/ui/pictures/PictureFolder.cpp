/*
 * Trims the download folder to a size limit in two passes. A worker first lists the pictures to
 * remove, oldest first, without taking locks. Each is then removed under its own file lock, after
 * a check that it hasn't changed since it was listed.
 */
#include "ui/pictures/PictureFolder.h"

#include <QDirIterator>
#include <map>

#include "core/api/CFileManager.h"
#include "ui/pictures/FileLocks.h"
#include "ui/pictures/ImageMetaStore.h"

namespace {

struct StoredPicture {
  QString Path;
  qint64 Bytes = 0;  // the size of the picture and its record
  QDateTime LastUse;
};

std::vector<StoredPicture> FindSurplus(const QString& folder, qint64 mostBytes) {
  std::map<QString, StoredPicture> pictures;
  qint64 bytes = 0;
  // The path of an empty name is just the ending of a record. Cutting it off books a record under
  // its picture: 100 bytes of picture and 1 of record count as one entry of 101.
  const QString recordEnd = ImageMetaStore::GetMetaPath({});
  for (QDirIterator files(folder, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
    const QFileInfo file = files.nextFileInfo();
    const bool isRecord = file.fileName().endsWith(recordEnd);
    const QString path = isRecord ? file.filePath().chopped(recordEnd.size()) : file.filePath();
    StoredPicture& picture = pictures[path];
    picture.Path = path;
    picture.Bytes += file.size();
    if (!isRecord) picture.LastUse = file.lastModified();
    bytes += file.size();
  }

  std::vector<StoredPicture> surplus;
  for (auto& [path, picture] : pictures) surplus.push_back(std::move(picture));
  std::ranges::stable_sort(surplus, {}, &StoredPicture::LastUse);
  // Erasing from the list means keeping the file. With a limit of 100 and sizes of 50, 40 and 30
  // from the oldest on, the 50 stays listed, the total falls from 120 to 70, and the other two are
  // kept.
  std::erase_if(surplus, [&](const StoredPicture& picture) {
    if (bytes <= mostBytes) return true;
    bytes -= picture.Bytes;
    return false;
  });
  return surplus;
}

void RemoveUnlessUsed(const StoredPicture& picture) {
  // Another time than the listed one means the file was written or touched since, so it stays.
  if (QFileInfo(picture.Path).lastModified() != picture.LastUse) return;
  QFile::remove(ImageMetaStore::GetMetaPath(picture.Path));
  QFile::remove(picture.Path);
}

}  // namespace

Task<> PictureFolder::RemoveLongUnused(qint64 mostBytes) {
  const std::vector<StoredPicture> surplus = co_await OnWorker(
      [folder = CFileManager::DownloadFolder(), mostBytes] { return FindSurplus(folder, mostBytes); });
  for (const StoredPicture& picture : surplus) {
    // While the file's lock is held, nobody downloads or checks the picture.
    const KeyedLocks::Hold gate = co_await FileLocks::ForPath(picture.Path);
    // The time is compared inside the lock, so that a download that held it before is noticed.
    co_await OnWorker([picture] { RemoveUnlessUsed(picture); });
  }
}
