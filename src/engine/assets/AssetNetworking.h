#pragma once

// The web requests of the asset system.

#include <QByteArray>
#include <QString>

#include "engine/Task.h"

class HttpExchange;

namespace AssetNetworking {

inline constexpr int REQ_TIMEOUT_SECONDS = 10;

struct Fetch {
  Task<QByteArray> Bytes;  // fails unless the whole body arrived with status 200
  std::weak_ptr<HttpExchange> Exchange;
};

// The time-out holds for the whole exchange; a body longer than allowed ends it too.
Fetch Start(const QString& url, qint64 mostBytes, int extraMilliseconds = 0);
// Fetches a file of known size. It may take longer than the time-out by as much as all files that are fetched
// together need on a slow line, because they share that line.
Fetch StartOfSize(const QString& url, qint64 bytes, qint64 bytesOfAll);
// Ends an exchange that has received nothing for the time-out of a request, however long the whole may take.
void EndWhenStalled(std::weak_ptr<HttpExchange> exchange, qint64 receivedBefore = 0);

}  // namespace AssetNetworking
