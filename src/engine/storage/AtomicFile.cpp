/*
 * Writes files whole, at once or on a background thread. WriteLater puts the bytes into a map and
 * queues a job, which takes whatever the map then holds for the path. Read asks the map before the
 * disk, so it sees bytes that are still on their way. The lock isn't held during the disk work.
 */
#include "engine/storage/AtomicFile.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QHash>
#include <QSaveFile>
#include <QThreadPool>
#include <mutex>

#include "engine/Console.h"

namespace {

struct Background {
  std::mutex Lock;
  QHash<QString, QByteArray> Pending;  // an entry stays until its bytes lie on the disk
  QThreadPool Thread;

  Background() {
    // With one thread, two jobs never write the same path at once.
    Thread.setMaxThreadCount(1);
    qAddPostRoutine(AtomicFile::Finish);
  }

  static Background& Instance() {
    static auto* const instance = new Background;
    return *instance;
  }

  void WriteLatest(const QString& path) {
    QByteArray bytes;
    {
      std::lock_guard lock(Lock);
      const auto entry = Pending.constFind(path);
      // An earlier job has already written the newest bytes of this path.
      if (entry == Pending.cend()) return;
      bytes = *entry;
    }
    // After a failure the entry stays, so that Read still returns it and Finish can retry.
    if (!AtomicFile::Write(path, bytes)) return Console::Error("the file could not be written: " + path);
    std::lock_guard lock(Lock);
    const auto entry = Pending.constFind(path);
    // If WriteLater has put in other bytes during the write, the entry no longer shares memory
    // with these and stays for the next job.
    if (entry != Pending.cend() && entry->isSharedWith(bytes)) Pending.erase(entry);
  }
};

}  // namespace

namespace AtomicFile {

bool Write(const QString& path, const QByteArray& bytes) {
  QDir().mkpath(QFileInfo(path).path());
  QSaveFile file(path);
  // Only the flush tells whether the disk has taken the last bytes.
  return file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size() && file.flush() &&
         file.commit();
}

void WriteLater(const QString& path, const QByteArray& bytes) {
  auto& background = Background::Instance();
  {
    std::lock_guard lock(background.Lock);
    background.Pending.insert(path, bytes);
  }
  background.Thread.start([path] { Background::Instance().WriteLatest(path); });
}

void Finish() {
  auto& background = Background::Instance();
  background.Thread.waitForDone();
  // The disk may have room again.
  for (const QString& path : background.Pending.keys()) background.WriteLatest(path);
  // What has failed again is given up.
  background.Pending.clear();
}

std::optional<QByteArray> Read(const QString& path) {
  auto& background = Background::Instance();
  {
    std::lock_guard lock(background.Lock);
    if (const auto entry = background.Pending.constFind(path); entry != background.Pending.cend())
      return *entry;
  }
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly | QIODevice::Unbuffered)) return std::nullopt;
  return file.readAll();
}

}  // namespace AtomicFile
