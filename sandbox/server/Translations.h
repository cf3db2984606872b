#pragma once

// The platform's own texts in the languages of its players. What translations.json lacks stays English.

#include "server/Http.h"

// An entry such as "Pay {0}" serves every text that differs from it in that one place.
QString TranslationOf(const QString& english, const QString& language);
// By the request's language.
HttpReply Translated(HttpReply reply, const HttpRequest& request);
