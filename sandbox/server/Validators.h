// Lets a client ask whether what it has still holds.
#pragma once

#include "server/Http.h"

#include <QDateTime>

// Adds "ETag" and "Last-Modified", and answers 304 when the request names either of them.
HttpReply WithValidators(const HttpRequest& request, HttpReply reply, const QDateTime& changedAt);
QByteArray ContentTypeOf(const QString& path);
