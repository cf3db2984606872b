#pragma once

// Decoded GIFs by address: each is fetched and decoded once, and everything that shows it shares its frames.
// Those that nobody shows any more stay as long as there is room.

#include <QString>
#include <list>

#include "core/common/Singleton.h"
#include "engine/SharedTasks.h"
#include "engine/scene/PictureDecoding.h"

using DecodeGifData = Animation;

class SaveDecodeGifData : public Singleton<SaveDecodeGifData> {
 public:
  // Fetches a web address through the picture cache, or reads a local path, and decodes it. False when that
  // gave no frames. Queued GIFs are decoded one after the other, so that they leave workers for the rest.
  Task<bool> Load(const QString& url, bool isQueued);

  // Null until the address has frames. To keep them, copy them before the next GIF is saved.
  const DecodeGifData* GetGifData(const QString& url) const;
  // Refuses an empty address and a GIF without frames.
  bool SaveGifData(const QString& url, DecodeGifData data, const QByteArray& gifBytes = {});
  // How many bytes of frames that nobody shows may stay.
  void SetSpareBytes(qint64 bytes) { spareBytes_ = bytes; }

  Task<bool> DecodeGifToTexture(QString url, QByteArray gifBytes);
  // Decodes the animation after all that were added before it.
  Task<bool> AddWaitDecodeGifDatas(const QString& url, const QByteArray& gifBytes);

  // The ending of the address's file name, in lower case and without the dot.
  static QString GetExtension(const QString& url);
  // The file of a decoded GIF whose address ends in "gif"; else empty.
  QByteArray GetBytesToGifImageUrl(const QString& url) const;
  // Whether there are bytes that could be uploaded for a picture: its GIF, its texture unless that came from
  // a file, or the file at its address. No server takes them, so nothing is sent.
  Task<bool> UpDataImageToServer(QString activeURL, QImage dataTexture, QString currentUrl) const;

 private:
  Task<bool> Fetch(QString url, bool isQueued);
  Task<bool> DecodeAfter(std::optional<Task<bool>> before, QString url, QByteArray gifBytes);

  void Trim();

  struct Entry {
    QString Url;
    DecodeGifData Gif;
    QByteArray File;
  };
  std::list<Entry> entries_;  // the last saved first
  qint64 spareBytes_ = 48 << 20;
  SharedTasks<bool> loads_;
  std::optional<Task<bool>> lastWaiting_;
};
