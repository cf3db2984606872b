#pragma once

// What goes wrong on demand, path by path, and how often each path was asked.

#include <chrono>
#include <deque>
#include <functional>
#include <vector>

#include "core/json/Json.h"
#include "server/HttpServer.h"

// Tells what held some time ago, as a copy of a database does that lags behind.
class LateReads {
 public:
  // Before anything may change.
  void Remember(const std::function<HttpReply(const HttpRequest&)>& answer);
  // Who asks for the first time gets what holds now.
  HttpReply Of(const HttpRequest& request, int milliseconds, const std::function<HttpReply()>& answer);

 private:
  struct Read {
    HttpRequest Request;
    std::deque<std::pair<std::chrono::steady_clock::time_point, HttpReply>> Past;
  };
  std::map<QByteArray, Read> reads_;
};

struct Fault {
  // A path as it is requested; "*" at the end stands for any rest.
  QString Path;
  // One for each of the next replies; 200 leaves that reply alone. Without any, the fault stays until it is
  // removed.
  std::vector<int> Statuses;
  // Where a status such as 301 sends the client.
  QString Location;
  int Delay = 0;
  int Trickle = 0;
  // The request is handled, and its answer never comes.
  bool Close = false;
  bool Cut = false;
  // One byte in the middle of the body is another one.
  bool Alter = false;
  // So many milliseconds the answer lags behind. Only for what reads: it is asked again and again.
  int Late = 0;
  std::shared_ptr<LateReads> Reads = std::make_shared<LateReads>();
  // Takes the place of the reply's body.
  std::optional<QString> Body;
  QString ContentType = QStringLiteral("text/html");

  static constexpr auto Fields() {
    return std::tuple(Field("path", &Fault::Path), Field("statuses", &Fault::Statuses),
                      Field("location", &Fault::Location), Field("delay", &Fault::Delay),
                      Field("trickle", &Fault::Trickle), Field("close", &Fault::Close),
                      Field("cut", &Fault::Cut), Field("alter", &Fault::Alter), Field("late", &Fault::Late),
                      Field("body", &Fault::Body), Field("contentType", &Fault::ContentType));
  }
};

class Faults {
 public:
  // Replaces the fault of the same path.
  void Set(const Fault& fault);
  void Remove(const QString& path);
  void Clear() { faults_.clear(); }

  // Before each request, whatever it is.
  void RememberReads(const std::function<HttpReply(const HttpRequest&)>& answer) const;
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
