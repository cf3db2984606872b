#pragma once

// Translates the platform's own texts for its players. A text that translations.json lacks stays English.

#include "server/Http.h"

// An entry such as "Pay {0}" serves every text that differs from it in that one place.
QString TranslationOf(const QString& english, const QString& language);
// The reply with its texts in the language of the request.
HttpReply Translated(HttpReply reply, const HttpRequest& request);
