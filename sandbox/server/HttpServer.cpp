/*
 * Accepts connections on this machine and answers the requests of each one in turn. Every accepted
 * socket gets an HttpConnection, which feeds arriving bytes to its reader, gives a complete
 * request to the shared handler and sends the resulting Delivery, perhaps after a wait.
 * AnswerNext, Send, Trickle and Finish form a cycle under isBusy_, which is set when a request is
 * taken and cleared only when the reply is out and the connection stays open.
 */
#include "server/HttpServer.h"

#include <QSslServer>
#include <QTimer>

HttpServer::HttpServer(HttpHandler handler) : handler_(std::move(handler)), four_(new QTcpServer) {}

HttpServer::HttpServer(HttpHandler handler, const QSslConfiguration& tls) : handler_(std::move(handler)) {
  auto secure = std::make_unique<QSslServer>();
  secure->setSslConfiguration(tls);
  four_ = std::move(secure);
}

bool HttpServer::Listen(const QString& host, quint16 port) {
  const bool isNamed = host == "localhost";
  // QHostAddress reads addresses and looks up no names, so "localhost" is turned into one here.
  // Any other name gives a null address, which fails the loopback check below.
  const QHostAddress address = isNamed ? QHostAddress(QHostAddress::LocalHost) : QHostAddress(host);
  if (!address.isLoopback() || !four_->listen(address, port)) return false;
  // "localhost" may mean the IPv4 or the IPv6 address, so both are served. A machine without IPv6 does with
  // one.
  if (isNamed && !six_.listen(QHostAddress::LocalHostIPv6, four_->serverPort()) &&
      six_.serverError() == QAbstractSocket::AddressInUseError) {
    // Something else holds this port on the IPv6 side, and clients that take "localhost" for IPv6
    // would reach that instead, so the IPv4 side is given up too.
    four_->close();
    return false;
  }
  // This signal comes once a connection stands in the queue that Accept empties, which under TLS
  // is after the handshake. If six_ isn't listening, it just never signals.
  for (QTcpServer* server : {four_.get(), &six_})
    connect(server, &QTcpServer::pendingConnectionAvailable, this, [this, server] { Accept(*server); });
  return true;
}

void HttpServer::Accept(QTcpServer& server) {
  while (QTcpSocket* socket = server.nextPendingConnection()) new HttpConnection(socket, handler_, this);
}

HttpConnection::HttpConnection(QTcpSocket* socket, const HttpHandler& handler, QObject* parent)
    : QObject(parent), socket_(socket), handler_(handler) {
  // The socket was a child of its server. As a child of the connection it is deleted together with
  // it, once "disconnected" has led to deleteLater.
  socket_->setParent(this);
  socket_->setSocketOption(QAbstractSocket::LowDelayOption, 1);
  connect(socket_, &QTcpSocket::readyRead, this, [this] {
    reader_.Feed(socket_->readAll());
    AnswerNext();
  });
  connect(socket_, &QTcpSocket::disconnected, this, &QObject::deleteLater);
  // The first request may have come together with the end of a TLS handshake, and then no signal tells of it.
  reader_.Feed(socket_->readAll());
  QMetaObject::invokeMethod(this, &HttpConnection::AnswerNext, Qt::QueuedConnection);
}

void HttpConnection::AnswerNext() {
  // Bytes that come in the meantime wait in the reader, and Finish calls again for them.
  if (isBusy_) return;
  const std::optional<HttpRequest> request = reader_.Next();
  if (!request) {
    // Without a refusal the request is merely incomplete, and the next readyRead tries again.
    if (!reader_.Refusal()) return;
    isBusy_ = true;
    return Send({HttpReply::Text(reader_.Refusal(), "text/plain", "")}, false, true);
  }

  isBusy_ = true;
  const bool keepAlive = request->Headers.Get("Connection").toLower() != "close";
  const bool withBody = request->Method != "HEAD";
  const Delivery delivery = handler_(*request);
  const int wait = delivery.DelayMilliseconds + delivery.Reply.WorkMilliseconds;
  // The two delays add up: 200 and 300 give one timer of 500 ms. Its lambda holds copies, as the
  // request and the delivery are gone by then, and it isn't called if the connection is deleted
  // first.
  if (wait == 0) return Send(delivery, keepAlive, withBody);
  // The usual kind of timer may fire before its time.
  QTimer::singleShot(wait, Qt::PreciseTimer, this, [=, this] { Send(delivery, keepAlive, withBody); });
}

void HttpConnection::Send(const Delivery& delivery, bool keepAlive, bool withBody) {
  if (delivery.End == Delivery::Ending::Unanswered) return socket_->abort();

  QByteArray body = withBody ? delivery.Reply.Body : QByteArray();
  // Only the body is halved, 1001 bytes to 500, while the head below is still made from the whole
  // reply.
  if (delivery.End == Delivery::Ending::CutShort) {
    body.truncate(body.size() / 2);
    keepAlive = false;
  }
  socket_->write(delivery.Reply.Head(keepAlive));
  // isBusy_ stays set and readyRead is cut off, so the new user of the socket alone reads from it.
  // The link to "disconnected" stays and still cleans up.
  if (delivery.Reply.TakeOver) {
    disconnect(socket_, &QTcpSocket::readyRead, this, nullptr);
    return delivery.Reply.TakeOver(socket_);
  }
  if (delivery.TrickleBytes > 0) return Trickle(body, delivery.TrickleBytes, keepAlive);
  socket_->write(body);
  Finish(keepAlive);
}

// Calls itself through a timer until the rest fits into one piece: 250 bytes at 100 go out as 100,
// 100 and 50. An empty body finishes at once.
void HttpConnection::Trickle(const QByteArray& rest, int bytes, bool keepAlive) {
  socket_->write(rest.left(bytes));
  if (rest.size() <= bytes) return Finish(keepAlive);
  QTimer::singleShot(100, this, [=, this] { Trickle(rest.mid(bytes), bytes, keepAlive); });
}

void HttpConnection::Finish(bool keepAlive) {
  // Bytes already written are still sent before the socket closes.
  if (!keepAlive) return socket_->disconnectFromHost();
  isBusy_ = false;
  // The next request is answered from the event loop, so that many requests sent at once don't grow the
  // stack.
  QMetaObject::invokeMethod(this, &HttpConnection::AnswerNext, Qt::QueuedConnection);
}
