#pragma once

// The faults that a control has ordered for the replies of a path, and the counts of requests to each path.

#include <chrono>
#include <deque>
#include <functional>
#include <vector>

#include "core/json/Json.h"
#include "server/HttpServer.h"

// Answers reads with data that is some time old, as a copy of a database does that lags behind.
class LateReads {
 public:
  // Stores what each known read would answer at this moment. Call it before each request, which may change
  // data.
  void Remember(const std::function<HttpReply(const HttpRequest&)>& answer);
  // The reply that held so many milliseconds ago. A read that comes for the first time gets the present one.
  HttpReply Of(const HttpRequest& request, int milliseconds, const std::function<HttpReply()>& answer);

 private:
  struct Read {
    HttpRequest Request;
    std::deque<std::pair<std::chrono::steady_clock::time_point, HttpReply>> Past;
  };
  std::map<QByteArray, Read> reads_;
};

struct Fault {
  // The path whose replies fail; "*" at its end stands for any rest.
  QString Path;
  // HTTP statuses of the next replies, one for each; 200 leaves that reply as it is. Without any, the fault
  // stays until it is removed.
  std::vector<int> Statuses;
  // Where a status such as 301 sends the client.
  QString Location;
  int Delay = 0;
  int Trickle = 0;
  // The request is handled, but the connection closes without a reply.
  bool Close = false;
  bool Cut = false;
  // Changes one byte in the middle of the body.
  bool Alter = false;
  // The reply tells what held so many milliseconds ago. Only for paths that read: the request is repeated to
  // remember its replies.
  int Late = 0;
  std::shared_ptr<LateReads> Reads = std::make_shared<LateReads>();
  // Sent in place of the reply's body.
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

  // Stores the present replies for faults with "late". Call it before each request, whatever its path.
  void RememberReads(const std::function<HttpReply(const HttpRequest&)>& answer) const;
  Delivery Deliver(const HttpRequest& request, const std::function<HttpReply()>& answer);

 private:
  std::vector<Fault> faults_;
};

class RequestCounts {
 public:
  void Add(const HttpRequest& request);
  void Clear() { paths_.clear(); }
  // {"count":…,"last":{…}} for the requests of one path.
  JsonValue Of(const QString& path) const;
  // {path: count} for all paths.
  JsonValue All() const;

 private:
  struct Entry {
    int Count = 0;
    HttpRequest Last;
  };
  std::map<QString, Entry> paths_;
};
