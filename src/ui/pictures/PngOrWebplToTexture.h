#pragma once

// The picture of an address. One that lies on the disk is given without waiting for the network and checked
// against the server in the background, for the next time. One that doesn't is downloaded once, however many
// ask for it. Everybody gets the same decoded copy. To put a picture on a screen, use a PictureSlot.

#include <QImage>
#include <QString>

#include "engine/Task.h"

namespace PngOrWebplToTexture {

inline constexpr int DefaultTtlMs = 10'000;
inline constexpr int DefaultPerReqTimeoutSec = 30;
inline constexpr int DefaultOverallTimeoutMs = 60'000;

// The picture under its own address (whatever its format), else its ".webp" variant. Null on any failure.
Task<QImage> LoadTexture(QString url);
// The same, but the ".webp" variant is tried first.
Task<QImage> LoadTexturePriorityWebp(QString url);

// Load a picture in one format alone. Null when the server has none. They throw when the overall time is
// over.
Task<QImage> LoadPngTextureFast(QString url, int ttlMs = DefaultTtlMs,
                                int perRequestTimeoutSec = DefaultPerReqTimeoutSec,
                                int overallTimeoutMs = DefaultOverallTimeoutMs);
Task<QImage> LoadWebpTextureFast(QString url, int ttlMs = DefaultTtlMs,
                                 int perRequestTimeoutSec = DefaultPerReqTimeoutSec,
                                 int overallTimeoutMs = DefaultOverallTimeoutMs);

// Null on any failure.
Task<QImage> LoadTextureFromFileAsync(QString path);

// Whether the server has said of every variant that it doesn't exist.
bool IsMissing(const QString& url);

// Whether a variant of the address is decoded already, so that loading it costs nothing.
bool IsInMemory(const QString& url);

QString GetSavePath(const QString& url, const QString& subFolder = {});
// `extension` includes the dot.
QString ForceExtension(const QString& url, const QString& extension);

}  // namespace PngOrWebplToTexture
