#pragma once

// Lets a client ask whether what it has still holds.

#include <QDateTime>

#include "server/Http.h"

// Adds "ETag" and "Last-Modified", and answers 304 when the request names either of them.
HttpReply WithValidators(const HttpRequest& request, HttpReply reply, const QDateTime& changedAt);
QByteArray ContentTypeOf(const QString& path);
