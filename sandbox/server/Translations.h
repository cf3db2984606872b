// The platform's own texts in the languages of its players. What translations.json lacks stays English.
#pragma once

#include "server/Http.h"

// By the request's "Accept-Language".
HttpReply Translated(HttpReply reply, const HttpRequest& request);
