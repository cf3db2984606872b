#pragma once

// The sandbox's HTTP server. It listens on this machine only, and its connections stay open between requests.

#include <QObject>
#include <QSslConfiguration>
#include <QTcpServer>
#include <QTcpSocket>
#include <functional>

#include "server/Http.h"

// A reply, and how it is sent: delayed, slowly, cut short or not at all.
struct Delivery {
  enum class Ending { Whole, Unanswered, CutShort };

  HttpReply Reply;
  int DelayMilliseconds = 0;
  // Sends so many bytes of the body every 100 ms; 0 sends all at once.
  int TrickleBytes = 0;
  Ending End = Ending::Whole;
};

using HttpHandler = std::function<Delivery(const HttpRequest&)>;

class HttpServer : public QObject {
 public:
  explicit HttpServer(HttpHandler handler);
  HttpServer(HttpHandler handler, const QSslConfiguration& tls);

  // Port 0 stands for any free one. Returns false when the port is taken.
  bool Listen(const QString& host, quint16 port);
  quint16 Port() const { return four_->serverPort(); }

 private:
  void Accept(QTcpServer& server);

  HttpHandler handler_;
  std::unique_ptr<QTcpServer> four_;
  QTcpServer six_;
};

// One connection: a request is read only when the one before it has been answered.
class HttpConnection : public QObject {
 public:
  HttpConnection(QTcpSocket* socket, const HttpHandler& handler, QObject* parent);

 private:
  void AnswerNext();
  void Send(const Delivery& delivery, bool keepAlive, bool withBody);
  void Trickle(const QByteArray& rest, int bytes, bool keepAlive);
  void Finish(bool keepAlive);

  QTcpSocket* socket_;
  const HttpHandler& handler_;
  HttpReader reader_;
  bool isBusy_ = false;
};
