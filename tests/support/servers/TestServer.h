#pragma once

// A small HTTP server in the test's own process. It answers each path as told and remembers the requests:
//
//   TestServer server;
//   server.Reply("/player-api/siteConfig", {.Body = R"({"code":"200"})"});
//   server.Reply("/deposit", {.ClosesUnanswered = true});
//   ...
//   EXPECT_EQ(server.CountOf("/deposit"), 1);

#include <QByteArray>
#include <QHash>
#include <QList>
#include <QSslConfiguration>
#include <QString>
#include <QTcpServer>
#include <functional>
#include <vector>

class QTcpSocket;

class TestServer {
 public:
  struct Received {
    QByteArray Method;
    QByteArray Target;                      // path and query, as sent
    QHash<QByteArray, QByteArray> Headers;  // names in lower case
    QByteArray Body;

    QByteArray Path() const {
      return Target.left(Target.indexOf('?') < 0 ? Target.size() : Target.indexOf('?'));
    }
  };

  struct Answer {
    int Status = 200;
    QByteArray Body;
    QByteArray ContentType = "application/json;charset=UTF-8";
    QList<QByteArray> HeaderLines;  // such as "Set-Cookie: a=1; Path=/; HttpOnly"
    int DelayMilliseconds = 0;
    bool ClosesUnanswered = false;
    bool NeverAnswers = false;
    int TrickleMilliseconds = 0;  // sends the body byte by byte with this pause
    int ClosesAfterBytes = -1;    // ends the connection after so many bytes of the body
  };

  // With a host name the server speaks TLS with a certificate for it, which the process then trusts.
  explicit TestServer(const QString& tlsHost = {});
  ~TestServer();

  // The server's address, "http://127.0.0.1:port".
  QString Url() const;
  int Port() const;
  // Sends the client's requests with relative paths to this server.
  void BecomeLine() const;

  // The last answer of a path repeats; further calls for a path queue theirs. Other paths get 404.
  void Reply(const QByteArray& path, Answer answer);
  void Handle(std::function<Answer(const Received&)> handler) { handler_ = std::move(handler); }

  int CountOf(const QByteArray& path) const;
  int ConnectionCount() const { return connections_; }
  const std::vector<Received>& Requests() const { return requests_; }
  const Received& Last() const { return requests_.at(requests_.size() - 1); }

 private:
  void Read(QTcpSocket* socket);
  void Send(QTcpSocket* socket, const Answer& answer);
  Answer Choose(const Received& request);

  std::unique_ptr<QTcpServer> server_;
  std::function<Answer(const Received&)> handler_;
  QHash<QByteArray, QList<Answer>> answers_;
  std::vector<Received> requests_;
  int connections_ = 0;
  QHash<QTcpSocket*, QByteArray> unread_;
  QString scheme_ = QStringLiteral("http");
  QSslConfiguration formerTls_;
};
