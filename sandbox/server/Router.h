// Which function answers which path, and the platform's reply envelope.
#pragma once

#include "core/json/Json.h"
#include "server/Http.h"

#include <QHash>

#include <functional>

using RequestHandler = std::function<HttpReply(const HttpRequest&)>;

class Router {
 public:
  void Get(const QString& path, RequestHandler handler) { exact_["GET " + path] = std::move(handler); }
  void Post(const QString& path, RequestHandler handler) { exact_["POST " + path] = std::move(handler); }
  void Put(const QString& path, RequestHandler handler) { exact_["PUT " + path] = std::move(handler); }
  void Delete(const QString& path, RequestHandler handler) { exact_["DELETE " + path] = std::move(handler); }
  // Reads of everything below a folder; of several that fit, the longest holds.
  void Folder(const QString& beginning, RequestHandler handler) { folders_[beginning] = std::move(handler); }

  HttpReply Answer(const HttpRequest& request) const;

 private:
  QHash<QString, RequestHandler> exact_;
  std::map<QString, RequestHandler> folders_;
};

HttpReply PlainJson(const JsonValue& value, int status = 200);
HttpReply Success(const JsonValue& data);
// An ordinary "no" of the platform: HTTP 200 with another code and a message for the player.
HttpReply Refusal(const QString& message, const QString& code = QStringLiteral("500"));
