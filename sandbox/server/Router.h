#pragma once

// Calls the function that answers a path, and builds the envelope in which all replies of the API travel.

#include <QHash>
#include <functional>

#include "core/json/Json.h"
#include "server/Http.h"

using RequestHandler = std::function<HttpReply(const HttpRequest&)>;

// A path may hold one "{0}" for an id.
class Router {
 public:
  void Get(const QString& path, RequestHandler handler) { Add("GET", path, std::move(handler)); }
  void Post(const QString& path, RequestHandler handler) { Add("POST", path, std::move(handler)); }
  void Put(const QString& path, RequestHandler handler) { Add("PUT", path, std::move(handler)); }
  void Delete(const QString& path, RequestHandler handler) { Add("DELETE", path, std::move(handler)); }
  // Answers reads of every path that begins so. Where several beginnings fit, the longest one answers.
  void Folder(const QString& beginning, RequestHandler handler) { folders_[beginning] = std::move(handler); }

  // Adds the control "/__sandbox/" + name. The action gets the members of body and query as one object, and
  // may return the reply's JSON.
  template <class Action>
  void Control(const char* method, const char* name, Action action) {
    AddControl(method, name, [action](const JsonValue& order) -> JsonValue {
      if constexpr (std::is_void_v<decltype(action(order))>) {
        action(order);
        return true;
      } else {
        return action(order);
      }
    });
  }

  // Whether the path has a handler, for whatever HTTP method.
  bool Knows(const QString& path) const;
  HttpReply Answer(const HttpRequest& request) const;

 private:
  void Add(const QString& method, const QString& path, RequestHandler handler);
  void AddControl(const char* method, const char* name, std::function<JsonValue(const JsonValue&)> action);
  HttpReply Dispatch(const HttpRequest& request) const;

  // Handlers by method and path.
  QHash<QString, RequestHandler> routes_;
  QStringList routesWithId_;
  std::map<QString, RequestHandler> folders_;
};

HttpReply PlainJson(const JsonValue& value, int status = 200);
HttpReply Success(const JsonValue& data);
// An ordinary "no" of the platform: HTTP 200 with another code and a message for the player.
HttpReply Refusal(const QString& message, const QString& code = QStringLiteral("500"));
