#pragma once

// The same platform, run by people who fill in half of the form: their replies have holes and come in any
// order, and their texts are typed as they come.

#include "platform/Platform.h"

namespace Untidy {

// The reply as such a platform sends it; unchanged unless the control "untidy" has switched this on.
HttpReply Sent(Platform& platform, const HttpRequest& request, HttpReply reply);

// A record of a reply as the player reads it. Money is booked by this, so that the platform keeps its word.
JsonValue Told(Platform& platform, const QString& path, JsonValue record);

}  // namespace Untidy
