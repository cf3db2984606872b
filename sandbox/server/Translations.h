// The platform's own texts in the languages of its players. What translations.json lacks stays English.
#pragma once

#include "server/Http.h"

QString TranslationOf(const QString& english, const QString& language);
// By the request's "Accept-Language".
HttpReply Translated(HttpReply reply, const HttpRequest& request);
