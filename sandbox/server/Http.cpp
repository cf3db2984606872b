/*
 * Turns the bytes of a connection into requests, looks up values in them, and writes the heads of
 * replies. HttpReader::Next takes one complete request off the buffer at each call, with TakeBody
 * finding where its body ends. It returns nothing both while bytes are still to come and after a
 * refusal, and refusal_ tells the two apart. A refusal is final for that reader.
 */
#include "server/Http.h"

#include <QUrl>

namespace {

constexpr qsizetype HeadLimit = 64 * 1024;
constexpr qsizetype BodyLimit = 32 * 1024 * 1024;

QByteArray Reason(int status) {
  switch (status) {
    case 200:
      return "OK";
    case 206:
      return "Partial Content";
    case 304:
      return "Not Modified";
    case 400:
      return "Bad Request";
    case 401:
      return "Unauthorized";
    case 403:
      return "Forbidden";
    case 404:
      return "Not Found";
    case 405:
      return "Method Not Allowed";
    case 500:
      return "Internal Server Error";
    case 502:
      return "Bad Gateway";
    case 503:
      return "Service Unavailable";
    default:
      // Clients go by the number, so a status without a phrase here, such as 431, still works.
      return "Status";
  }
}

}  // namespace

// Header names ignore case, and the first of several equal names wins. An absent header gives the
// same empty value as one without content.
QByteArray HttpHeaders::Get(const char* name) const {
  for (const auto& [key, value] : Lines)
    if (key.compare(name, Qt::CaseInsensitive) == 0) return value;
  return {};
}

QString HttpRequest::Host() const {
  const QByteArray domain = Headers.Get("domain");
  // The "domain" header goes before Host, and the port is cut off: "localhost:8080" gives
  // "localhost".
  return QString::fromUtf8(domain.isEmpty() ? Headers.Get("Host") : domain).section(QLatin1Char(':'), 0, 0);
}

QString HttpRequest::Cookie(const char* name) const {
  for (const QByteArray& pair : Headers.Get("Cookie").split(';')) {
    // Splits at the first equals sign only, so a value may contain more of them: "a=b=c" gives
    // "b=c" for "a".
    const qsizetype equals = pair.indexOf('=');
    if (equals > 0 && pair.left(equals).trimmed() == name)
      return QString::fromUtf8(pair.mid(equals + 1).trimmed());
  }
  return {};
}

QString HttpRequest::Session() const {
  const QString session = QString::fromUtf8(Headers.Get("SID"));
  return session.isEmpty() ? Cookie("SESSION") : session;
}

QString HttpRequest::Form(const QString& name) const {
  QByteArray body = Body;
  // In a form a plus stands for a space, but QUrlQuery leaves it alone. It is therefore rewritten
  // before decoding: "a+b%2Bc" gives "a b+c".
  return QUrlQuery(QString::fromUtf8(body.replace('+', "%20"))).queryItemValue(name, QUrl::FullyDecoded);
}

// The query goes before the body. A body that starts with a brace is read as JSON only, any other
// as a form; a name that the form lacks gives null.
JsonValue HttpRequest::Field(const QString& name) const {
  if (Query.hasQueryItem(name)) return QString(u""_qs).append(Query.queryItemValue(name, QUrl::FullyDecoded));
  if (Body.startsWith('{')) return Json::Read<JsonValue>(Body)[name];
  return QUrlQuery(QString::fromUtf8(Body)).hasQueryItem(name) ? JsonValue(QString(u""_qs).append(Form(name)))
                                                               : JsonValue();
}

// Throws Refused for a member that is absent, null or an empty text. Values such as 0 and false
// pass.
JsonValue HttpRequest::Needed(const QString& name) const {
  JsonValue value = Field(name);
  if (value.IsNull() || (value.IsText() && value.ToText().isEmpty())) throw Refused(name + " is missing");
  return value;
}

HttpReply HttpReply::Text(int status, const QByteArray& contentType, const QByteArray& body) {
  return {status, {{"Content-Type", contentType}}, body};
}

QByteArray HttpReply::Head(bool keepAlive) const {
  QByteArray head = "HTTP/1.1 " + QByteArray::number(Status) + ' ' + Reason(Status) + "\r\n";
  for (const auto& [name, value] : Headers.Lines) head += name + ": " + value + "\r\n";
  // After a takeover the connection speaks another protocol, so neither a length nor a second
  // Connection header may follow; the reply brings its own.
  if (TakeOver) return head + "\r\n";
  if (Status != 304) head += "Content-Length: " + QByteArray::number(Body.size()) + "\r\n";
  return head + (keepAlive ? "Connection: keep-alive\r\n\r\n" : "Connection: close\r\n\r\n");
}

// Returns the empty result so that callers can refuse and leave in one statement. The bytes left
// are dropped, since the start of a next request can't be told any more.
std::optional<HttpRequest> HttpReader::Refuse(int status) {
  refusal_ = status;
  buffer_.clear();
  return {};
}

std::optional<HttpRequest> HttpReader::Next() {
  if (refusal_) return {};
  const qsizetype headEnd = buffer_.indexOf("\r\n\r\n");
  // Without the blank line the head is incomplete: wait for more, up to the limit.
  if (headEnd < 0) return buffer_.size() > HeadLimit ? Refuse(431) : std::nullopt;

  HttpRequest request;
  const QList<QByteArray> lines = buffer_.left(headEnd).replace("\r\n", "\n").split('\n');
  const QList<QByteArray> first = lines.front().split(' ');
  if (first.size() != 3 || !first[2].startsWith("HTTP/1.")) return Refuse(400);
  request.Method = first[0];
  const QUrl url = QUrl::fromEncoded(first[1]);
  request.Path = url.path(QUrl::FullyDecoded);
  request.Query = QUrlQuery(url);
  for (qsizetype i = 1; i < lines.size(); ++i) {
    const qsizetype colon = lines[i].indexOf(':');
    if (colon <= 0) return Refuse(400);
    request.Headers.Add(lines[i].left(colon).trimmed(), lines[i].mid(colon + 1).trimmed());
  }

  qsizetype end = 0;
  // Skips the four bytes of the blank line. Until the body is complete nothing leaves the buffer,
  // so the next call parses the same head again.
  const std::optional<QByteArray> body = TakeBody(request.Headers, headEnd + 4, &end);
  if (!body) return {};
  request.Body = *body;
  // Bytes after the end belong to the next request and stay for the next call.
  buffer_.remove(0, end);
  return request;
}

std::optional<QByteArray> HttpReader::TakeBody(const HttpHeaders& headers, qsizetype start, qsizetype* end) {
  if (headers.Get("Transfer-Encoding").toLower() != "chunked") {
    // Without a Content-Length this is 0, which makes an empty body.
    const qsizetype length = headers.Get("Content-Length").toLongLong();
    if (length < 0 || length > BodyLimit) return Refuse(413), std::nullopt;
    if (buffer_.size() < start + length) return {};
    *end = start + length;
    return buffer_.mid(start, length);
  }

  QByteArray body;
  // Each round takes one chunk. In "5\r\nhello\r\n0\r\n\r\n" the first starts at 0 and the second
  // at 10; its size of 0 ends the body at 15.
  for (qsizetype at = start;;) {
    const qsizetype lineEnd = buffer_.indexOf("\r\n", at);
    if (lineEnd < 0) return {};
    bool isNumber = false;
    const qsizetype size =
        buffer_.mid(at, lineEnd - at).split(';').front().trimmed().toLongLong(&isNumber, 16);
    // Checks the sum before the chunk is added, so that many small chunks can't pass the limit
    // together.
    if (!isNumber || size < 0 || body.size() + size > BodyLimit) return Refuse(400), std::nullopt;
    if (buffer_.size() < lineEnd + 2 + size + 2) return {};
    body += buffer_.mid(lineEnd + 2, size);
    at = lineEnd + 2 + size + 2;
    if (size == 0) {
      *end = at;
      return body;
    }
  }
}
