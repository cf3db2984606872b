#pragma once

// One web request of the asset system.

#include <QByteArray>
#include <QString>
#include <functional>

#include "engine/Task.h"

struct AssetFetch {
  Task<QByteArray> Bytes;       // fails unless the whole body arrived with status 200
  std::function<void()> Abort;  // does nothing once the request has ended
};

// The limit holds for the whole exchange; a body longer than allowed ends it too.
AssetFetch StartAssetFetch(const QString& url, int limitMilliseconds, qint64 mostBytes,
                           std::function<void(qint64 received)> onProgress = nullptr);
