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

// Thrown anywhere below a handler to refuse the request: the client gets the platform's ordinary "no" with
// this message for the player.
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
  // The player's language, such as "hi_IN".
  QString Language;
  // The part of the path that stands in the place of the route's "{0}".
  QString PathId;

  // The site's host name. A client that calls a server by its IP address names the site in the "domain"
  // header.
  QString Host() const;
  QString Cookie(const char* name) const;
  // The session id, from its header, or from its cookie where a page sets no headers. Empty for a visitor.
  QString Session() const;
  // A field of a URL-encoded body, in which blanks may come as "+".
  QString Form(const QString& name) const;
  // A field of the request, whether it stands in the query, a form or a JSON body. Null when it wasn't sent.
  JsonValue Field(const QString& name) const;
  // As Field(), but refuses the request when the field is missing or empty.
  JsonValue Needed(const QString& name) const;
};

struct HttpReply {
  int Status = 200;
  HttpHeaders Headers;
  QByteArray Body;
  // How long the platform works on the request before it replies.
  int WorkMilliseconds = 0;
  // Set in a reply that switches protocols: it is given the socket, which is deleted when it closes.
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
  // An HTTP status such as 400 once the stream can't be read as requests, else 0.
  int Refusal() const { return refusal_; }

 private:
  std::optional<QByteArray> TakeBody(const HttpHeaders& headers, qsizetype start, qsizetype* end);
  std::optional<HttpRequest> Refuse(int status);

  QByteArray buffer_;
  int refusal_ = 0;
};
