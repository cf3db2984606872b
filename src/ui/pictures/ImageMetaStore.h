#pragma once

// ImageMetaStore keeps what the server said of a cached picture in a small file beside it. Its functions wait
// for the disk: call them on worker threads.

#include <QString>
#include <optional>

#include "core/json/Json.h"

struct ImageMeta {
  QString Url;
  QString Etag;
  QString LastModified;
  int64_t ContentLength = 0;
  QString LocalMD5;
  int64_t LastValidatedAtMs = 0;  // Unix time; 0 when never

  static constexpr auto Fields() {
    return std::tuple(
        Field("url", &ImageMeta::Url), Field("etag", &ImageMeta::Etag),
        Field("lastModified", &ImageMeta::LastModified), Field("contentLength", &ImageMeta::ContentLength),
        Field("localMD5", &ImageMeta::LocalMD5), Field("lastValidatedAtMs", &ImageMeta::LastValidatedAtMs));
  }
};

namespace ImageMetaStore {

QString GetMetaPath(const QString& localPath);
// Nothing when the record is missing, blank or unreadable.
std::optional<ImageMeta> Load(const QString& localPath);
// A failure is logged.
void Save(const QString& localPath, const ImageMeta& meta);

}  // namespace ImageMetaStore
