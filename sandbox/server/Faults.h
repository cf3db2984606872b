#pragma once

// What goes wrong on demand, path by path, and how often each path was asked.

#include <functional>
#include <vector>

#include "core/json/Json.h"
#include "server/HttpServer.h"

struct Fault {
  // A path as it is requested; "*" at the end stands for any rest.
  QString Path;
  // One for each of the next replies; 200 leaves that reply alone. Without any, the fault stays until it is
  // removed.
  std::vector<int> Statuses;
  int Delay = 0;
  int Trickle = 0;
  // The request is handled, and its answer never comes.
  bool Close = false;
  bool Cut = false;
  // One byte in the middle of the body is another one.
  bool Alter = false;
  // Takes the place of the reply's body.
  std::optional<QString> Body;
  QString ContentType = QStringLiteral("text/html");

  static constexpr auto Fields() {
    return std::tuple(Field("path", &Fault::Path), Field("statuses", &Fault::Statuses),
                      Field("delay", &Fault::Delay), Field("trickle", &Fault::Trickle),
                      Field("close", &Fault::Close), Field("cut", &Fault::Cut), Field("alter", &Fault::Alter),
                      Field("body", &Fault::Body), Field("contentType", &Fault::ContentType));
  }
};

class Faults {
 public:
  // Replaces the fault of the same path.
  void Set(const Fault& fault);
  void Remove(const QString& path);
  void Clear() { faults_.clear(); }

  Delivery Deliver(const HttpRequest& request, const std::function<HttpReply()>& answer);

 private:
  std::vector<Fault> faults_;
};

class RequestCounts {
 public:
  void Add(const HttpRequest& request);
  void Clear() { paths_.clear(); }
  // {"count":…,"last":{…}} of one path.
  JsonValue Of(const QString& path) const;
  // {path: count} of all.
  JsonValue All() const;

 private:
  struct Entry {
    int Count = 0;
    HttpRequest Last;
  };
  std::map<QString, Entry> paths_;
};
