#pragma once

// Lets a client ask whether the copy of a file that it keeps is still good.

#include <QDateTime>

#include "server/Http.h"

// Adds "ETag" and "Last-Modified", and answers 304 when the request names either of them.
HttpReply WithValidators(const HttpRequest& request, HttpReply reply, const QDateTime& changedAt);
QByteArray ContentTypeOf(const QString& path);
