#pragma once

// Keeps a cached picture in step with its server by conditional requests. Only bytes that decode replace a
// file, by one renaming; a file that doesn't decode counts as missing. A failed request changes nothing.
//
// A request carries nothing that names the player or the device. Calls for one path run one after the other.
// A new picture is also put into the PictureCache under its path, since it had to be decoded anyway.

#include <QByteArray>
#include <QString>
#include <stdexcept>
#include <stop_token>

#include "engine/Task.h"

namespace SmartImageUpdater {

inline constexpr char DefaultAccept[] = "image/png";

// How an operation ends whose token was stopped.
struct Cancelled : std::runtime_error {
  Cancelled() : std::runtime_error("the download of a picture was cancelled") {}
};

struct Latest {
  QByteArray Bytes;  // empty when the server has no such picture
  bool IsUpdated = false;
};

// Whether the server has last said that there is no picture for that path, as far as it was asked in this
// run.
bool IsMissing(const QString& localPath);

// True when a new download replaced the file. A time limit of 0 or less is none.
Task<bool> EnsureLatestToFileAsync(QString url, QString localPath, int perRequestTimeoutSec,
                                   QByteArray accept = DefaultAccept, std::stop_token token = {});
// Asks nothing while the server's last answer is younger than minFreshMs.
Task<bool> EnsureLatestToFileWithTtlAsync(QString url, QString localPath, int perRequestTimeoutSec,
                                          int minFreshMs, QByteArray accept = DefaultAccept,
                                          std::stop_token token = {});

// Brings the stored copy up to date and gives its bytes. This and the next function have no time-out: only
// the token ends them.
Task<Latest> EnsureLatestBytesWithFlagAsync(QString url, QString localPath, QByteArray accept = DefaultAccept,
                                            std::stop_token token = {});
Task<QByteArray> EnsureLatestBytesAsync(QString url, QString localPath, QByteArray accept = DefaultAccept,
                                        std::stop_token token = {});
Task<QByteArray> EnsureLatestBytesWithTtlAsync(QString url, QString localPath, int perRequestTimeoutSec,
                                               int minFreshMs, QByteArray accept = DefaultAccept,
                                               std::stop_token token = {});

}  // namespace SmartImageUpdater
