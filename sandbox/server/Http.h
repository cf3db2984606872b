#pragma once

// HTTP/1.1 messages as the sandbox reads and writes them.

#include <QByteArray>
#include <QString>
#include <QUrlQuery>
#include <functional>
#include <optional>
#include <utility>
#include <vector>

#include "core/json/Json.h"

class QTcpSocket;

// Thrown anywhere below a handler, it is answered as the platform's ordinary "no" with this message.
struct Refused : std::runtime_error {
  explicit Refused(const QString& message) : std::runtime_error(message.toStdString()) {}
};

class HttpHeaders {
 public:
  HttpHeaders() = default;
  HttpHeaders(std::initializer_list<std::pair<QByteArray, QByteArray>> lines) : Lines(lines) {}

  QByteArray Get(const char* name) const;
  void Add(const QByteArray& name, const QByteArray& value) { Lines.emplace_back(name, value); }

  std::vector<std::pair<QByteArray, QByteArray>> Lines;
};

struct HttpRequest {
  QByteArray Method;
  QString Path;
  QUrlQuery Query;
  HttpHeaders Headers;
  QByteArray Body;
  // The player's, such as "hi_IN".
  QString Language;
  // What stands in the place of "{0}" in the route.
  QString PathId;

  // A client that calls a server by its address names the site in "domain".
  QString Host() const;
  QString Cookie(const char* name) const;
  // It travels as a header, and as a cookie where no headers are set. Empty for a visitor.
  QString Session() const;
  // Fields of an url-encoded form; blanks may come as "+".
  QString Form(const QString& name) const;
  // A field from wherever it stands: query, form or JSON body. Null when it wasn't sent.
  JsonValue Field(const QString& name) const;
  // The same, but a field that is missing or empty is refused.
  JsonValue Needed(const QString& name) const;
};

struct HttpReply {
  int Status = 200;
  HttpHeaders Headers;
  QByteArray Body;
  // So long it takes to do what was asked for.
  int WorkMilliseconds = 0;
  // For a reply that switches protocols: gets the connection, which goes when it closes.
  std::function<void(QTcpSocket*)> TakeOver;

  static HttpReply Text(int status, const QByteArray& contentType, const QByteArray& body);
  static HttpReply NotFound() { return Text(404, "text/plain", "not found"); }

  QByteArray Head(bool keepAlive) const;
};

// Cuts a stream of bytes into requests.
class HttpReader {
 public:
  void Feed(const QByteArray& bytes) { buffer_ += bytes; }
  std::optional<HttpRequest> Next();
  // The stream makes no sense any more; the number says why, as an HTTP status.
  int Refusal() const { return refusal_; }

 private:
  std::optional<QByteArray> TakeBody(const HttpHeaders& headers, qsizetype start, qsizetype* end);
  std::optional<HttpRequest> Refuse(int status);

  QByteArray buffer_;
  int refusal_ = 0;
};
