/*
 * Checks HttpExchange against real servers on the local host: how requests share connections, what
 * a sleep or an Abort() does to them, how files are saved and which replies are refused. Start()
 * hands a request over and returns, and the reply comes later through a callback. TestServer gives
 * the ordinary answers, while raw sockets or a server on its own thread stand in where timing or
 * broken replies matter. Threads and open descriptors are counted through /proc, so these tests
 * need Linux.
 */
#include "engine/net/HttpExchange.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QTcpSocket>
#include <future>
#include <thread>

#include "engine/storage/AtomicFile.h"
#include "support/DataFolder.h"
#include "support/Wait.h"
#include "support/servers/TestServer.h"

namespace {

// Turns the callback into a plain call: it stores the reply in a Completion, and Await() returns
// once that is set.
HttpReply Exchange(HttpRequest request) {
  const Completion<HttpReply> end;
  const auto exchange = HttpExchange::Start(std::move(request), [end](HttpReply& reply) { end.Set(reply); });
  return Await(end.GetTask());
}

// A server that answers with header lines without an end, as fast as they are read.
class EndlessHead {
 public:
  // Waits until the server's thread knows its port. A promise gives out its future only once, so a
  // second call would throw.
  QString Url() { return QStringLiteral("http://127.0.0.1:%1/").arg(port_.get_future().get()); }
  std::atomic<bool> IsAsked = false;

 private:
  // This thread has no event loop, so the sockets are driven by the waitFor calls. Their limit of
  // 100 ms also bounds how long a stop request goes unnoticed.
  void Serve(const std::stop_token& stop) {
    QTcpServer server;
    server.listen(QHostAddress::LocalHost);
    port_.set_value(server.serverPort());
    while (!stop.stop_requested() && !server.waitForNewConnection(100)) continue;
    QTcpSocket* const socket = server.nextPendingConnection();
    if (socket) socket->write("HTTP/1.1 200 OK\r\n");
    IsAsked = socket != nullptr;
    while (!stop.stop_requested() && socket && socket->state() == QAbstractSocket::ConnectedState) {
      // New lines are added only while fewer than 100,000 bytes are unsent, or the endless reply
      // would fill this process's own memory.
      if (socket->bytesToWrite() < 100'000) socket->write("Next: " + QByteArray(10'000, 'x') + "\r\n");
      socket->waitForBytesWritten(100);
    }
  }

  std::promise<int> port_;
  // Declared last, so the thread starts after the promise and the flag exist. On destruction it is
  // stopped and joined before they go.
  std::jthread thread_{[this](const std::stop_token& stop) { Serve(stop); }};
};

}  // namespace

TEST(HttpExchangeTest, AServiceThatIsSilentHoldsUpNoOther) {
  TestServer server;
  server.Reply("/game-api/list", {.NeverAnswers = true});
  server.Reply("/cms-api/list", {});
  std::vector<std::shared_ptr<HttpExchange>> silent;
  for (int i = 0; i < 7; ++i)
    silent.push_back(HttpExchange::Start({.Url = server.Url() + "/game-api/list"}, [](HttpReply&) {}));
  // Seven requests were started, but only six reach the server, since one stays in the queue. With
  // the silent service's connections used up, the next request must still get through to another
  // path of the same host.
  ASSERT_TRUE(WaitUntil([&] { return server.CountOf("/game-api/list") == 6; }));
  EXPECT_EQ(Exchange({.Url = server.Url() + "/cms-api/list", .TimeoutMilliseconds = 5000}).Status, 200);
  for (const auto& exchange : silent) exchange->Abort();
}

// While the device slept the server may have closed the old connection, and the device doesn't know that yet.
TEST(HttpExchangeTest, AfterASleepAllGoesOutOnANewConnection) {
  constexpr int kSleeps = 20;
  TestServer server;
  server.Reply("/", {});
  server.Reply("/slow", {.DelayMilliseconds = 30});
  Clock& clock = Clock::Instance();
  const auto restore = qScopeGuard([&] { clock.SetReal(); });
  // Each thread of the process has a folder here. The entries "." and ".." are counted too, but
  // they cancel out in the difference.
  const auto threads = [] { return QDir("/proc/self/task").entryList(QDir::Dirs).size(); };
  const auto threadsBefore = threads();
  for (int sleep = 0; sleep < kSleeps; ++sleep) {
    const Completion<int> status;
    HttpExchange::Start({.Url = server.Url() + "/slow"},
                        [status](HttpReply& reply) { status.Set(reply.Status); });
    // The jump of five seconds plays the sleep. The slow request started just before it and must
    // still get its reply, though the next one may not use an old connection.
    clock.SetManual(clock.Now() + std::chrono::seconds(5));
    EXPECT_EQ(Exchange({.Method = "POST", .Url = server.Url() + "/"}).Status, 200);
    EXPECT_EQ(Await(status.GetTask()), 200) << "it was on its way";
  }
  EXPECT_GT(server.ConnectionCount(), kSleeps);
  // Twenty sleeps may leave fewer than ten additional threads, so a thread kept for each new
  // connection would fail here.
  EXPECT_LT(threads() - threadsBefore, kSleeps / 2);
}

// The system goes on sending the bytes that a closed connection holds. So a write that was given up could
// arrive after the player's next try.
TEST(HttpExchangeTest, OnlyAWriteThatWasGivenUpNeverArrivesWhole) {
  const QByteArray body(1 << 20, 'x');
  QTcpServer server;
  ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
  const QUrl url(QStringLiteral("http://127.0.0.1:%1/").arg(server.serverPort()));
  const auto write = [&] {
    auto exchange = HttpExchange::Start({.Method = "POST", .Url = url, .Body = body}, [](HttpReply&) {});
    EXPECT_TRUE(WaitUntil([&] { return server.hasPendingConnections(); }));
    QTcpSocket* const socket = server.nextPendingConnection();
    // The server takes in next to nothing, so the body of 1 MiB stays in the system's buffers and
    // with the client.
    socket->setReadBufferSize(1);
    return std::pair(std::move(exchange), socket);
  };
  const auto isWhole = [&](QTcpSocket* socket) {
    // Zero lifts the limit. Reading goes on until more bytes than the body's have come, head
    // included, or the client has closed the connection.
    socket->setReadBufferSize(0);
    qsizetype arrived = 0;
    EXPECT_TRUE(WaitUntil([&] {
      arrived += socket->readAll().size();
      return arrived > body.size() || socket->state() == QAbstractSocket::UnconnectedState;
    }));
    return arrived > body.size();
  };
  const auto descriptors = [] { return QDir("/proc/self/fd").entryList(QDir::System).size(); };
  const auto givenUp = write();
  const auto awaited = write();
  WaitUntil([] { return false; }, 200);  // meanwhile the system takes the bytes from the client
  const auto openBefore = descriptors();
  givenUp.first->Abort();
  // Reading must not begin until the client's socket is closed. Otherwise the server would make
  // room, and the rest of the body could still arrive.
  ASSERT_TRUE(WaitUntil([&] { return descriptors() < openBefore; }));
  EXPECT_FALSE(isWhole(givenUp.second));
  EXPECT_TRUE(isWhole(awaited.second));
  awaited.first->Abort();
}

TEST(HttpExchangeTest, AHostileServerHoldsUpNobodyAndManyServersLeaveNoThreads) {
  EndlessHead hostile;
  const auto endless = HttpExchange::Start({.Url = hostile.Url()}, [](HttpReply&) {});
  TestServer server;
  server.Reply("/", {});
  // The endless reply must be under way first, or the exchange below would prove nothing.
  ASSERT_TRUE(WaitUntil([&] { return hostile.IsAsked.load(); }));
  EXPECT_EQ(Exchange({.Url = server.Url() + "/", .TimeoutMilliseconds = 5000}).Status, 200);
  endless->Abort();

  const auto threads = [] { return QDir("/proc/self/task").entryList(QDir::Dirs).size(); };
  const auto threadsBefore = threads();
  qint64 longest = 0;
  for (int i = 0; i < 100; ++i) {
    TestServer other;
    other.Reply("/", {});
    const Completion<int> status;
    QElapsedTimer passed;
    passed.start();
    HttpExchange::Start({.Url = other.Url() + "/"}, [status](HttpReply& reply) { status.Set(reply.Status); });
    // Only Start() is timed, not the reply. It runs on the caller's thread and must not wait for
    // the threads of earlier servers to end.
    longest = std::max(longest, passed.elapsed());
    ASSERT_EQ(Await(status.GetTask()), 200);
  }
  EXPECT_LT(longest, 4000) << "its thread was waited for";
  EXPECT_LT(threads() - threadsBefore, 50);
}

TEST(HttpExchangeTest, AFileComesWithItsLengthWhereTheServerCanTellIt) {
  const DataFolder folder;
  const QByteArray body(100'000, 'b');
  for (const bool alwaysPacks : {false, true}) {
    TestServer server;
    server.Handle([&](const TestServer::Received& request) -> TestServer::Answer {
      if (!alwaysPacks && request.Headers["accept-encoding"] == "identity") return {.Body = body};
      // qCompress() puts four bytes of length before the zlib stream. HTTP's "deflate" is the
      // stream alone, so they are cut off.
      return {.Body = qCompress(body).mid(4), .HeaderLines = {"Content-Encoding: deflate"}};
    });
    const QString path = folder.Path(alwaysPacks ? "packed" : "plain");
    EXPECT_FALSE(Exchange({.Url = server.Url() + "/package", .SavePath = path}).IsError());
    EXPECT_TRUE(AtomicFile::Read(path) == body);
    EXPECT_EQ(server.Requests().front().Headers["accept-encoding"], "identity");
    // A server that packs in spite of "identity" is asked a second time, and the file must still
    // be saved unpacked.
    EXPECT_EQ(server.CountOf("/package"), alwaysPacks ? 2 : 1);
  }
}

TEST(HttpExchangeTest, ARedirectsOwnPageDoesNotCountAgainstTheSizeOfTheFile) {
  TestServer server;
  server.Reply("/moved", {.Status = 302, .Body = QByteArray(145, 'x'), .HeaderLines = {"Location: /bundle"}});
  server.Reply("/bundle", {.Body = QByteArray(116, 'b')});
  // The redirect's page of 145 bytes is over the limit but isn't counted. The bundle of 116 bytes
  // just fits, and one byte less makes it fail.
  EXPECT_EQ(Exchange({.Url = server.Url() + "/moved", .MostBytes = 116}).Body.size(), 116);
  EXPECT_TRUE(Exchange({.Url = server.Url() + "/moved", .MostBytes = 115}).IsNetworkError());
}

TEST(HttpExchangeTest, AFileCanBeGivenUpAsItsHeadersArrive) {
  const DataFolder folder;
  QTcpServer server;
  ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
  const QUrl url(QStringLiteral("http://127.0.0.1:%1/").arg(server.serverPort()));
  const auto exchange = HttpExchange::Start({.Url = url, .SavePath = folder.Path("file")}, [](HttpReply&) {});
  ASSERT_TRUE(WaitUntil([&] { return server.hasPendingConnections(); }));
  QTcpSocket* const socket = server.nextPendingConnection();
  ASSERT_TRUE(WaitUntil([&] { return socket->bytesAvailable() > 0; }));
  // Nine bytes are promised and four are sent, so the download can't be complete.
  socket->write("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nbody");
  ASSERT_TRUE(socket->waitForBytesWritten());
  // During this pause the network's thread reads the whole reply. The main thread hears of it only after
  // Abort().
  std::this_thread::sleep_for(std::chrono::milliseconds(100));
  exchange->Abort();
  EXPECT_TRUE(exchange->IsDone());
  // Delivers what the network's thread has queued for this one. Even then the aborted exchange
  // must not leave a file.
  QCoreApplication::processEvents();
  EXPECT_FALSE(QFile::exists(folder.Path("file")));
}

TEST(HttpExchangeTest, AFileThatIsMissingIsNoRedirectThatLeadsToNone) {
  TestServer server;
  // A server must not be able to point the client at a local file.
  server.Reply("/moved", {.Status = 302, .HeaderLines = {"Location: file:///etc/hostname"}});
  const DataFolder folder;
  const auto errorOf = [&](const QString& path) {
    return Exchange({.Url = server.Url() + path, .SavePath = folder.Path("file")}).ErrorText;
  };
  EXPECT_EQ(errorOf("/moved"), "the redirect leads to no file");
  EXPECT_TRUE(errorOf("/missing").contains("/missing")) << qPrintable(errorOf("/missing"));
}

// A download is read no faster than the disk writes. That pause must not become a standstill.
TEST(HttpExchangeTest, ALongDownloadReachesTheDiskWhole) {
  const DataFolder folder;
  QByteArray body(40 << 20, 'x');
  // Marks each block of 4,096 bytes with its number, modulo 256: block 1 begins with 1, block 256
  // with 0 again. A block that is lost or out of place then shows in the comparison.
  for (qsizetype at = 0; at < body.size(); at += 4096) body[at] = static_cast<char>(at >> 12);
  // The empty name runs the download over plain HTTP, "localhost" over TLS.
  for (const char* tlsHost : {"", "localhost"}) {
    TestServer server(tlsHost);
    server.Reply("/package", {.Body = body});
    const QString path = folder.Path(QString("of") + tlsHost);
    EXPECT_FALSE(
        Exchange({.Url = server.Url() + "/package", .CertificateHost = tlsHost, .SavePath = path}).IsError())
        << tlsHost;
    EXPECT_TRUE(AtomicFile::Read(path) == body) << tlsHost;
  }
}

TEST(HttpExchangeTest, AReplyThatWouldFillTheMemoryFails) {
  TestServer server;
  server.Reply("/huge", {.Body = QByteArray(HttpRequest::kMostBytesInMemory + (16 << 20), 'x')});
  EXPECT_TRUE(Exchange({.Url = server.Url() + "/huge"}).IsNetworkError());
}
