#pragma once

// Decoded pictures by key: everything that shows the same picture shares one copy, and what nobody shows any
// more stays for a while. Belongs to the main thread; the decoding happens on workers.

#include <QImage>
#include <QString>
#include <functional>
#include <unordered_map>

#include "engine/Task.h"
#include "engine/scene/PictureDecoding.h"

class PictureCache {
 public:
  static PictureCache& Instance();

  // Null when there is none.
  QImage Find(const QString& key);
  // Gives the kept picture, or decodes it. All who ask for a key while it is being decoded get the same copy.
  // A null picture isn't kept.
  Task<QImage> Get(const QString& key, std::function<QImage()> decode);
  // Takes the place of what the key had.
  void Put(const QString& key, const QImage& picture);

  // Pictures that are shown stay as they are; the next request decodes anew.
  void Clear();
  // How many bytes of pictures that nobody shows may stay.
  void SetSpareBytes(qint64 bytes);

 private:
  struct Entry {
    QImage Picture;
    uint64_t LastUse = 0;
  };

  Task<QImage> Decode(QString key, std::function<QImage()> decode);
  void Trim();

  std::unordered_map<QString, Entry> entries_;
  std::unordered_map<QString, Task<QImage>> running_;
  uint64_t uses_ = 0;
  uint64_t generation_ = 0;
  qint64 bytes_ = 0;
  qint64 spareBytes_ = 48 << 20;
};
