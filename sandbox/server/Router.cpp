#include "server/Router.h"

namespace {

HttpReply Envelope(const QString& code, const JsonValue& data, const JsonValue& message, int status = 200) {
  return PlainJson(JsonValue::Object({{"code", code}, {"data", data}, {"message", message}}), status);
}

}  // namespace

HttpReply Router::Answer(const HttpRequest& request) const {
  const bool isRead = request.Method == "GET" || request.Method == "HEAD";
  const QString method = isRead ? QStringLiteral("GET") : QString::fromLatin1(request.Method);
  if (const auto found = exact_.constFind(method + ' ' + request.Path); found != exact_.constEnd())
    return (*found)(request);
  // Longer beginnings sort behind their own beginnings.
  if (isRead)
    for (auto folder = folders_.rbegin(); folder != folders_.rend(); ++folder)
      if (request.Path.startsWith(folder->first)) return folder->second(request);
  return Envelope("404", {}, "There is nothing at " + request.Path, 404);
}

HttpReply PlainJson(const JsonValue& value, int status) {
  return HttpReply::Text(status, "application/json;charset=UTF-8", Json::Write(value));
}

HttpReply Success(const JsonValue& data) {
  return Envelope("200", data, {});
}

HttpReply Refusal(const QString& message, const QString& code) {
  return Envelope(code, {}, message);
}
