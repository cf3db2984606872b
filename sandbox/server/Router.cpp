/*
 * Finds the handler for a request and turns its outcome into one reply. Handlers are registered
 * beforehand under an exact path, a path with an id or a folder, and Dispatch tries them in that
 * order. Answer wraps Dispatch: a standard exception becomes an envelope, and the result passes
 * through Translated, so refusals are translated as well.
 */
#include "server/Router.h"

#include "server/Translations.h"

namespace {

HttpReply Envelope(const QString& code, const JsonValue& data, const JsonValue& message, int status = 200) {
  return PlainJson(JsonValue::Object({{"code", code}, {"data", data}, {"message", message}}), status);
}

}  // namespace

void Router::Add(const QString& method, const QString& path, RequestHandler handler) {
  const QString route = method + ' ' + path;
  // The hash would silently replace the first handler by the second, so the program ends instead.
  if (routes_.contains(route)) qFatal("two areas answer %s", qPrintable(route));
  routes_[route] = std::move(handler);
  if (path.contains("{0}")) routesWithId_ << route;
}

void Router::AddControl(const char* method, const char* name,
                        std::function<JsonValue(const JsonValue&)> action) {
  Add(method, QStringLiteral("/__sandbox/") + name, [action](const HttpRequest& request) {
    // Query members are set after those of the body and win over them: the body {"a":1} with
    // "?a=2" gives "a" as the text "2".
    JsonValue order = request.Body.isEmpty() ? JsonValue::Object() : Json::Read<JsonValue>(request.Body);
    for (const auto& [key, value] : request.Query.queryItems(QUrl::FullyDecoded)) order.Set(key, value);
    return PlainJson(action(order));
  });
}

// Compares the path as it is written, without trying folders or filling in ids. HEAD needs no
// entry, since Dispatch looks it up as GET.
bool Router::Knows(const QString& path) const {
  return std::ranges::any_of(std::array{"GET ", "POST ", "PUT ", "DELETE "},
                             [&](const char* method) { return routes_.contains(method + path); });
}

HttpReply Router::Answer(const HttpRequest& request) const {
  const auto answer = [&] {
    try {
      return Dispatch(request);
    } catch (const std::exception& error) {
      // A control reports every failure as HTTP 400, even a Refused. On other paths a Refused
      // becomes the platform's "no" under HTTP 200, and other exceptions give 400.
      const bool isRefusal = dynamic_cast<const Refused*>(&error) && !request.Path.startsWith("/__sandbox/");
      return isRefusal ? Refusal(error.what()) : Envelope("400", {}, error.what(), 400);
    }
  };
  return Translated(answer(), request);
}

HttpReply Router::Dispatch(const HttpRequest& request) const {
  const bool isRead = request.Method == "GET" || request.Method == "HEAD";
  const QString asked =
      (isRead ? QStringLiteral("GET") : QString::fromLatin1(request.Method)) + ' ' + request.Path;
  if (const auto found = routes_.constFind(asked); found != routes_.constEnd()) return (*found)(request);
  for (const QString& route : routesWithId_) {
    const QString before = route.section("{0}", 0, 0);
    const QString after = route.section("{0}", 1);
    // For "GET /community/{0}" and "GET /community/telegram" this is 23 - 15 - 0 = 8. Zero or less
    // means that the id is empty or that the two ends would overlap.
    const qsizetype length = asked.size() - before.size() - after.size();
    if (length <= 0 || !asked.startsWith(before) || !asked.endsWith(after)) continue;
    HttpRequest withId = request;
    withId.PathId = asked.mid(before.size(), length);
    // An id is a single part of the path. If it holds a slash, the search goes on with the next
    // route, in the order of registration.
    if (!withId.PathId.contains('/')) return routes_[route](withId);
  }
  // Read from the back, the map gives "/a/b/" before "/a/", so the longest folder that fits answers.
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
