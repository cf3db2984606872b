// Plays the part of the advertisers' services, which take tracking events over HTTP.

#include "platform/Area.h"

namespace {

// Keeps just the names of the events, in the order they arrived, over all requests and from both
// services.
struct Conversions {
  JsonValue Events = JsonValue::Array();
};

// Both routes share this. They differ in where the token comes from, the query or a header, and in
// the key that holds an event's name. A wrong token ends the call before the body is read, so
// nothing is stored. The reply counts this request's events only.
HttpReply TakeEvent(Platform& platform, const HttpRequest& request, const QString& token,
                    const char* nameKey) {
  if (token != "sandbox-token") return PlainJson(JsonValue::Object({{"error", "Unknown token"}}), 401);
  const JsonValue events = request.Needed("data");
  for (const JsonValue& event : events.Items()) platform.State<Conversions>().Events.Append(event[nameKey]);
  return PlainJson(JsonValue::Object({{"events_received", events.Items().size()}}));
}

}  // namespace

SANDBOX_AREA(ConversionsApi) {
  router.Post("/conversions/v1/{0}/events", [&](const HttpRequest& request) {
    return TakeEvent(platform, request, request.Query.queryItemValue("access_token"), "event_name");
  });
  router.Post("/conversions/open_api/v1.3/event/track/", [&](const HttpRequest& request) {
    return TakeEvent(platform, request, QString::fromUtf8(request.Headers.Get("Access-Token")), "event");
  });
  router.Control("GET", "conversions",
                 [&](const JsonValue&) { return platform.State<Conversions>().Events; });
}
