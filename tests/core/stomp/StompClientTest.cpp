#include "core/stomp/StompClient.h"

#include <gtest/gtest.h>

#include "support/Wait.h"
#include "support/servers/ChildProcess.h"
#include "support/watch/ConsoleLines.h"

namespace {

TEST(StompMessage, IsWrittenAsJsonAndReadLeniently) {
  StompMessage frame{"SEND", "a\"b\\"};
  frame.With("to", "/\"x\"").With("id", "1");
  EXPECT_EQ(SockJSStompMessageSerializer::Serialize(frame).toStdString(),
            R"(["SEND\nto:/\"x\"\nid:1\n\na\"b\\\u0000"])");
  EXPECT_THROW(frame.With("to", "a\nid:2"), std::invalid_argument);

  const auto read =
      StompMessageSerializer::Deserialize(QString("MESSAGE\na:1\nb:2:3\nc\n a : 4 \n\nx\n\ny\r\n") + QChar());
  EXPECT_EQ(read.Command + '|' + read.Headers.Value("a") + '|' + read.Body, "MESSAGE|4|x\n\ny");
  EXPECT_EQ(read.Headers.Count(), 1U);
}

TEST(StompClient, EscapesWhatIsNoPlainLetter) {
  EXPECT_EQ(StompClient::Escape("Az09@*_+-./ %\n~é€🎁").toStdString(),
            "Az09@*_+-./%20%25%0A%7E%E9%u20AC%uD83C%uDF81");
}

struct StompClientTest : testing::Test {
  StompClientTest() {
    Clock::Instance().SetManual({});
    StartChild(Broker, "/usr/bin/python3",
               {qEnvironmentVariable("SOURCE_DIR") + "/tests/core/stomp/broker.py"});
    Client->Settings->Port = Heard(1).toInt();
    Client->Settings->Ip = "127.0.0.1";
    Client->Settings->Hostname = "line.example";
  }
  ~StompClientTest() override {
    Client->Close();
    Broker.kill();
    Broker.waitForFinished();
    Clock::Instance().SetReal();
  }
  QString Heard(int count) {
    QStringList lines;
    while (lines.size() < count && WaitUntil([&] { return Broker.canReadLine(); }, 30'000))
      lines << QString::fromUtf8(Broker.readLine().trimmed());
    return lines.join(u'|');
  }
  void Subscribe(const QString& destination) {
    Client->Subscribe(destination, [this](const QString& body) { Bodies << body; });
  }
  [[nodiscard]] bool IsDroppedWith(const QString& status) {
    if (!WaitUntil([&] { return Client->IsRunning(); })) return false;
    Subscribe("/close/" + status);
    const bool isDropped = WaitUntil([&] { return !Client->IsRunning(); });
    Client->UnSubscribe("/close/" + status);
    return isDropped;
  }

  QProcess Broker;
  ConsoleLines Lines;
  std::shared_ptr<StompClient> Client =
      WebsocketClientFactory::CreateStompClient(std::make_shared<WebSocketSettings>());
  QStringList Bodies;
  int Closes = 0;
  Subscription watch = Client->OnClose.Subscribe([this](const CloseEventArgs&) { ++Closes; });
};

TEST_F(StompClientTest, SubscriptionsAreDeliveredAndOutlastADrop) {
  Client->CustomCookies = [](const WebSocketSettings&) {
    NameValues cookies;
    cookies.Set("a", "1");
    return cookies;
  };
  Subscribe("/early");
  Subscribe("/early");
  EXPECT_THROW(Subscribe("/a\nid:x"), std::invalid_argument);
  const auto connected = Client->OnConnected.Subscribe([&] { Subscribe("/\"late\"/*"); });
  Client->Connect();
  EXPECT_EQ(Heard(3), "CONNECT a=1|SUBSCRIBE sub-0 /early|SUBSCRIBE sub-1 /\"late\"/*");
  ASSERT_TRUE(WaitUntil([&] { return Bodies.size() >= 2; }));
  EXPECT_EQ(Bodies.join(u'|'), "for /early|for /\"late\"/*");

  ASSERT_TRUE(IsDroppedWith("1011"));
  Heard(1);
  ASSERT_TRUE(WaitUntil([&] { return Lines.CountWith("5秒後") == 1; }));
  Clock::Instance().Advance(5000);
  EXPECT_EQ(Closes, 1);
  EXPECT_EQ(Heard(3), "CONNECT a=1|SUBSCRIBE sub-3 /\"late\"/*|SUBSCRIBE sub-4 /early");
  Client->UnSubscribe("/early");
  EXPECT_EQ(Heard(1), "UNSUBSCRIBE sub-4");

  ASSERT_TRUE(IsDroppedWith("1000"));
  EXPECT_TRUE(WaitUntil([&] { return Closes == 2; }));
  EXPECT_EQ(Lines.CountWith("5秒後"), 1);
}

TEST_F(StompClientTest, GivesUpAfterSixAttemptsInARow) {
  Client->CustomUrlPath = [](auto) -> Task<QString> { co_return "ws://127.0.0.1:1/stomp"; };
  Client->Connect();
  for (int drops = 1; drops <= 7; ++drops) {
    ASSERT_TRUE(WaitUntil([&] { return Lines.CountWith("中斷狀態碼") == drops; }));
    Clock::Instance().Advance(5000);
  }
  EXPECT_EQ(Lines.CountWith("5秒後"), 6);
  EXPECT_EQ(Closes, 7);
}

}  // namespace
