#pragma once

// Makes the platform's replies as untidy as those of operators who fill in half of each form: members are
// missing, lists come in any order, and texts are typed carelessly.

#include "platform/Platform.h"

namespace Untidy {

// The reply as such a platform sends it; unchanged unless the control "untidy" has switched this on.
HttpReply Sent(Platform& platform, const HttpRequest& request, HttpReply reply);

// A record as the reply to that path shows it to the player. Money is booked by this record, so that the
// platform keeps its word.
JsonValue Told(Platform& platform, const QString& path, JsonValue record);

}  // namespace Untidy
