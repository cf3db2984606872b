/*
 * Loads remote files through copies on the disk. Load looks for the copy, downloads it when it is
 * missing, and reads it on a worker. Downloads are keyed by save path, so requests for one file
 * that overlap wait on the same task. The loaders for bytes and for pictures differ only in the
 * read function they hand to Load.
 */
#include "core/api/CDownloadFileManager.h"

#include <QFile>
#include <QUrl>

#include "core/api/ApiOperation.h"
#include "core/api/CFileManager.h"
#include "engine/SharedTasks.h"
#include "engine/Workers.h"
#include "engine/scene/PictureDecoding.h"

namespace {

// The running downloads by save path, so that two addresses of the same file share one.
SharedTasks<> downloading;

[[noreturn]] void FailDownload(const QString& url) {
  throw std::runtime_error("download file error " + url.toStdString());
}

// Takes its strings by value: a coroutine keeps copies of such parameters, while references could
// end during the wait.
Task<> DownloadFile(QString url, QString saveFullPath) {
  const QUrl address(url);
  const bool isWeb = address.scheme() == QLatin1String("https") || address.scheme() == QLatin1String("http");
  if (!address.isValid() || !isWeb) FailDownload(url);
  const auto operation = ApiOperation::Create(url, true);
  const auto response = co_await operation->DownloadFile(saveFullPath);
  if (!response || response->IsError) FailDownload(url);
}

Task<> DownloadFileTask(const QString& url, const QString& saveFullPath) {
  if (CDownloadFileManager::DebugMode && downloading.IsRunning(saveFullPath)) {
    Console::Warning("download task 已存在使用正在下載的任務 \r\nurl : " + url +
                     " saveFullPath:" + saveFullPath + ' ');
  }
  return downloading.Join(saveFullPath, [&] { return DownloadFile(url, saveFullPath); });
}

// A file that can't be opened gives a null array, which Load takes for a bad copy.
QByteArray ReadBytes(const QString& path) {
  QFile file(path);
  return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

QImage ReadTexture(const QString& path) {
  return DecodePicture(ReadBytes(path));
}

template <class T>
Task<T> Load(QString url, QString subFolder, T (*read)(const QString& path)) {
  const QString path = CDownloadFileManager::GetSavePath(url, subFolder);
  bool isStored = QFile::exists(path);
  for (;;) {
    if (!isStored) co_await DownloadFileTask(url, path);
    const T content = co_await OnPictureWorker([read, path] {
      CFileManager::MarkUsed(path);
      return read(path);
    });
    if (!content.isNull()) co_return content;
    QFile::remove(path);
    // A bad copy that was there before clears the flag, and the next round downloads it. If that
    // fresh copy is bad too, the flag is already false and the load fails, so the loop runs at
    // most twice.
    if (!std::exchange(isStored, false)) FailDownload(url);
  }
}

}  // namespace

namespace CDownloadFileManager {

Task<QByteArray> LoadFileRawDataAsync(const QString& url, const QString& subFolder) {
  return Load(url, subFolder, ReadBytes);
}

Task<QImage> LoadTextureAsync(const QString& url, const QString& subFolder) {
  return Load(url, subFolder, ReadTexture);
}

QString GetSavePath(const QString& url, const QString& subFolder) {
  return CFileManager::GetAbsoluteFilePath(subFolder + '/' + CFileManager::GetHashFileName(url));
}

// Expects the path as GetSavePath gives it, since Load starts its downloads under that key.
bool CheckDownloadTaskExist(const QString& saveFullPath) {
  return downloading.IsRunning(saveFullPath);
}

}  // namespace CDownloadFileManager
