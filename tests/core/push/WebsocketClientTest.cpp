// Tests the WebSocket client with a server that is written in Python, on Debian's python3-websockets.

#include "core/push/WebsocketClient.h"

#include <gtest/gtest.h>

#include <dlfcn.h>
#include <netdb.h>

#include <QTcpServer>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <csignal>

#include "core/json/Json.h"
#include "core/push/WebsocketManager.h"
#include "engine/net/CertificateAuthority.h"
#include "engine/storage/AtomicFile.h"
#include "support/Wait.h"
#include "support/servers/ChildProcess.h"
#include "support/servers/TestServer.h"
#include "support/watch/ConsoleLines.h"

// Replaces the system's function, to give the name "twofold.example" two addresses of this machine.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* wish, addrinfo** found) {
  static const auto resolve = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
  if (QByteArrayView(name) != "twofold.example") return resolve(name, service, wish, found);
  if (const int failure = resolve("127.0.0.2", service, wish, found)) return failure;
  while (*found) found = &(*found)->ai_next;
  return resolve("127.0.0.1", service, wish, found);
}

namespace {

struct WebsocketClientTest : testing::Test {
  WebsocketClientTest() {
    Clock::Instance().SetManual({});
    Settings->Ip = "127.0.0.1";
    Settings->Hostname = "line.example";
    subscriptions_ = {
        Client->OnOpenCall.Subscribe([this] { ++Opens; }),
        Client->OnMessage.Subscribe([this](const QString& text) { Messages << text; }),
        Client->OnClose.Subscribe([this](const CloseEventArgs& close) { Closes << close.Code; }),
    };
  }
  ~WebsocketClientTest() override {
    Client->Close();
    server_.kill();
    server_.waitForFinished();
    CertificateAuthority::Trust({});
    Clock::Instance().SetReal();
  }

  void StartServer(const QStringList& arguments = {}) {
    StartChild(
        server_, "/usr/bin/python3",
        QStringList{qEnvironmentVariable("SOURCE_DIR") + "/tests/core/push/foreign_server.py"} + arguments);
    if (!server_.waitForReadyRead(30'000))
      throw std::runtime_error(server_.readAllStandardError().toStdString());
    Settings->Port = server_.readLine().trimmed().toInt();
  }
  // Stops the server's process, so that the connection stays open but nobody answers.
  void Freeze() { kill(static_cast<pid_t>(server_.processId()), SIGSTOP); }
  [[nodiscard]] bool OpensAgain() {
    return WaitUntil([this, before = Opens] { return Opens > before; });
  }
  QString Ask(const QString& order) {
    Messages.clear();
    Client->Send(order, nullptr);
    WaitUntil([&] { return !Messages.isEmpty(); });
    return Messages.value(0);
  }
  [[nodiscard]] bool IsDroppedWith(int status) {
    Client->Send("close " + QString::number(status), nullptr);
    return WaitUntil([&] { return !Client->IsOpen(); });
  }

  std::shared_ptr<WebSocketSettings> Settings = std::make_shared<WebSocketSettings>();
  std::shared_ptr<WebsocketClient> Client =
      WebsocketClientFactory::CreateWebsocketClient<WebsocketClient>(Settings);
  ConsoleLines Lines;
  int Opens = 0;
  QStringList Messages;
  QList<int> Closes;

 private:
  QProcess server_;
  std::vector<Subscription> subscriptions_;
};

TEST_F(WebsocketClientTest, CallsTheAddressInTheNameOfTheHost) {
  StartServer();
  Settings->AddHeader("stid", "4711").AddHeader("evil", "a\r\nSID: b");
  Client->Connect();
  ASSERT_TRUE(OpensAgain());
  const auto seen = Json::Read<JsonValue>(Ask("handshake"));
  EXPECT_EQ(seen["path"].ToText(), "/api/msg/stomp/websocket");
  EXPECT_EQ(seen["host"].As<QStringList>(), QStringList{"line.example"});
  EXPECT_EQ(seen["origin"].At(0).ToText(), QStringLiteral("http://line.example:%1/").arg(*Settings->Port));
  EXPECT_EQ(seen["stid"].At(0).ToText(), "4711");
  EXPECT_FALSE(seen.Contains(u"sid"));
  EXPECT_EQ(Lines.CountWith("Key: stid"), 1);
  EXPECT_EQ(Lines.CountWith("4711"), 0);

  Settings->AddHeader("Host", "other.example");
  Settings->Ip.clear();
  Settings->Hostname = "localhost";
  Client->Connect();
  ASSERT_TRUE(OpensAgain());
  EXPECT_EQ(Json::Read<JsonValue>(Ask("handshake"))["host"].As<QStringList>(), QStringList{"other.example"});
  EXPECT_TRUE(Closes.isEmpty());
}

TEST_F(WebsocketClientTest, ReadsFragmentedLargeAndForeignTextsAndSkipsTheRest) {
  StartServer();
  Client->Connect();
  ASSERT_TRUE(OpensAgain());
  Client->Send("odd", nullptr);
  ASSERT_TRUE(WaitUntil([&] { return Messages.size() == 2; }));
  EXPECT_EQ(Messages[0], "fragménts हिन्दी 🎰");
  EXPECT_TRUE(Messages[1] == QString(2'000'000, u'ไ'));
  EXPECT_TRUE(Ask(QString(100'000, u'ব')) == QString(100'000, u'ব'));
}

TEST_F(WebsocketClientTest, ComesBackSixTimesButNotAfterANormalClose) {
  StartServer();
  Client->Connect();
  for (int drop = 1; drop <= 7; ++drop) {
    ASSERT_TRUE(OpensAgain()) << drop;
    EXPECT_TRUE(Closes.isEmpty());
    ASSERT_TRUE(IsDroppedWith(1011));
    Clock::Instance().Advance(1000);
  }
  EXPECT_EQ(Closes, QList{1011});

  Client->Connect();
  ASSERT_TRUE(OpensAgain());
  ASSERT_TRUE(IsDroppedWith(1000));
  EXPECT_EQ(Closes, (QList{1011, 1000}));

  Client->Connect();
  ASSERT_TRUE(OpensAgain());
  ASSERT_TRUE(IsDroppedWith(4000));
  Client->Close();
  Clock::Instance().Advance(5000);
  EXPECT_FALSE(WaitUntil([&] { return Opens > 9; }, 200));
}

TEST_F(WebsocketClientTest, ASilentServerIsADrop) {
  StartServer();
  Client->Connect();
  ASSERT_TRUE(OpensAgain());
  for (int i = 0; i < 100; ++i) Clock::Instance().Advance(10'000);
  EXPECT_EQ(Ask("still here"), "still here") << "the server had no time to answer the pings";
  Freeze();
  EXPECT_TRUE(WaitUntil([&] {
    Clock::Instance().Advance(10'000);
    return !Client->IsOpen();
  }));
}

TEST_F(WebsocketClientTest, AnAddressThatLeadsNowhereCostsOneTry) {
  StartServer();
  QTcpServer deadEnd;
  ASSERT_TRUE(deadEnd.listen(QHostAddress("127.0.0.2"), *Settings->Port));
  int tries = 0;
  QObject::connect(&deadEnd, &QTcpServer::newConnection, [&] {
    ++tries;
    deadEnd.nextPendingConnection()->abort();
  });
  Settings->Ip.clear();
  Settings->Hostname = "twofold.example";
  for (int i = 0; i < 2; ++i) {
    Client->Connect();
    ASSERT_TRUE(WaitUntil([&] {
      Clock::Instance().Advance(1000);
      return Client->IsOpen();
    }));
    ASSERT_TRUE(IsDroppedWith(1011));
    Clock::Instance().Advance(1000);
    ASSERT_TRUE(OpensAgain());
    EXPECT_LE(tries, 1);
  }
}

TEST_F(WebsocketClientTest, TrustsOnlyACertificateOfAKnownAuthorityForTheHost) {
  const QTemporaryDir folder;
  ASSERT_EQ(
      QProcess::execute("openssl", {"req", "-x509", "-newkey", "ed25519", "-nodes", "-subj", "/O=Test",
                                    "-addext", "subjectAltName=DNS:line.example", "-keyout",
                                    folder.filePath("key.pem"), "-out", folder.filePath("certificate.pem")}),
      0);
  StartServer({folder.path()});
  Settings->IsSSL = true;
  Settings->MaxRetries = 0;
  const QByteArray authority = AtomicFile::Read(folder.filePath("certificate.pem")).value();
  const struct {
    QByteArray Authority;
    QString Host;
    bool IsTrusted;
  } cases[] = {{"", "line.example", false},
               {authority, "other.example", false},
               {authority, "127.0.0.1", false},
               {authority, "line.example", true}};
  for (const auto& each : cases) {
    CertificateAuthority::Trust(each.Authority);
    Settings->Hostname = each.Host;
    Closes.clear();
    Client->Connect();
    ASSERT_TRUE(WaitUntil([&] { return Client->IsOpen() || !Closes.isEmpty(); }));
    EXPECT_EQ(Client->IsOpen(), each.IsTrusted) << qPrintable(each.Host);
  }
  EXPECT_EQ(Ask("secret"), "secret");
}

TEST_F(WebsocketClientTest, UnpacksSockJsFrames) {
  StartServer();
  WebSocketWithIP socket(QStringLiteral("ws://127.0.0.1:%1/base?a=1").arg(*Settings->Port));
  const auto listening =
      socket.WithSockJs().OnMessage.Subscribe([&](const QString& text) { Messages << text; });
  socket.ConnectAsync();
  ASSERT_TRUE(WaitUntil([&] { return socket.IsOpen(); }));
  for (const char* frame : {"o", "h", "c[3000]", "a[oops", R"(a["one",{"b":2}])", R"(m"three")"})
    socket.Send(frame);
  ASSERT_TRUE(WaitUntil([&] { return Messages.size() == 3; }));
  EXPECT_EQ(Messages, (QStringList{"one", R"({"b":2})", "three"}));
  EXPECT_EQ(Lines.CountWith("sockjs payload bad json:"), 1);
}

TEST_F(WebsocketClientTest, TheManagerEncodesOnlyWhatWouldBreakTheRequestAndFollowsTheLine) {
  TestServer former, chosen;
  for (const TestServer* line : {&former, &chosen}) {
    Settings->Port = line->Port();
    WebsocketManager::Init(*Settings);
  }
  WebsocketManager::ClearUrlArg();
  WebsocketManager::AddUrlArg("wsToken", "old");
  WebsocketManager::AddUrlArg("k", "v");
  WebsocketManager::AddUrlArg("wsToken", "a b#c\r\nd&e+f/=");
  WebsocketManager::Connect();
  ASSERT_TRUE(WaitUntil([&] { return !chosen.Requests().empty(); }));
  WebsocketManager::Close();
  EXPECT_EQ(chosen.Last().Target, "/api/msg/stomp/websocket?wsToken=a%20b%23c%0D%0Ad&e+f/=&k=v");
  EXPECT_TRUE(former.Requests().empty());
}

}  // namespace
