#include "app/push/PushDispatcher.h"

#include "app/UIGlobal.h"
#include "app/push/Heartbeat.h"
#include "core/api/ApiPaths.h"
#include "data/WebSocketEventManager.h"
#include "data/news/NewsCenterData.h"
#include "shell/lobby/LobbyScene.h"
#include "support/fixtures/LobbyFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct PushDispatcherTest : LobbyFixture {
  PushDispatcherTest() { PlayerInformation::BeginSession("first"); }

  void Push(const QString& bizType, const QString& content) {
    Pushes->Receive(QStringLiteral(R"({"bizType":"%1","content":%2})").arg(bizType, content));
  }

  std::shared_ptr<PushDispatcher> Pushes = std::make_shared<PushDispatcher>();
  QStringList Heard;
  Subscription Listening = WebSocketEventManager::Instance().RegisterEventHandler(
      "news_of_the_day", [this](const QString& content) { Heard << content; });
};

TEST_F(PushDispatcherTest, HandsOnContentAsTextAndDropsWhatIsUnreadable) {
  const ConsoleLines errors(ConsoleLevel::Error);
  for (const char* text : {"no JSON", "[1]", R"({"bizType":"news_of_the_day"})", R"({"content":1})"})
    Pushes->Receive(text);
  Push("UPDATE_AMOUNT", "[1]");
  for (const char* content : {R"("text")", "null", "10.50", R"({"b":1,"a":[2]})"})
    Push("news_of_the_day", content);
  EXPECT_EQ(Heard, (QStringList{"text", "", "10.50", R"({"b":1,"a":[2]})"}));
  EXPECT_EQ(errors.CountWith("[Exception] Websocket Receive Data - Msg: "), 4);
}

TEST_F(PushDispatcherTest, PushesWaitForTheLobbyInOrderUnlessTheirLoginEnds) {
  Lobby().Destroy();
  Push("news_of_the_day", "1");
  PlayerInformation::BeginSession("second");
  Push("news_of_the_day", "2");
  Push("news_of_the_day", "3");
  EXPECT_TRUE(Heard.isEmpty());
  LoadLobby();
  Push("news_of_the_day", "4");
  ASSERT_TRUE(WaitUntil([&] { return Heard.size() == 3; }));
  EXPECT_EQ(Heard, (QStringList{"2", "3", "4"}));
}

TEST_F(PushDispatcherTest, ANewBalanceIsAskedOfTheServerAndABurstSharesOneQuestion) {
  const QByteArray path = QString(ApiPaths::GetPlayerInfo).toUtf8();
  for (const QByteArray name : {"before", "between", "after"})
    Server.Reply(path, {.Body = R"({"code":"200","data":{"username":")" + name + "\"}}"});
  PlayerInformation& player = PlayerInformation::Instance();
  Await(player.RefreshPlayerInfoData());
  for (int i = 0; i < 50; ++i) Push("UPDATE_AMOUNT", R"({"balance":"1","username":"pushed"})");
  EXPECT_TRUE(WaitUntil([&] { return player.PlayerData()->Username == "after"; }));
  EXPECT_EQ(Server.CountOf(path), 3);
}

TEST_F(PushDispatcherTest, NewsPushesNeedNoLobby) {
  Lobby().Destroy();
  NewsCenterData& news = NewsCenterData::Instance();
  size_t shown = 0;
  const auto showing = news.OnNotifyNewsCenterDetail.Subscribe([&] { shown = news.DetailDatas.size(); });
  Push("SITE_MSG_POPUP", R"({"title":"Hello"})");
  EXPECT_EQ(shown, 1u);
  const QByteArray path = QString(ApiPaths::GetNewsCenterList).toUtf8();
  const int before = Server.CountOf(path);
  Push("SITE_MSG", "null");
  EXPECT_TRUE(WaitUntil([&] { return Server.CountOf(path) > before; }));
}

struct HeartbeatTest : ServiceFixture {};

TEST_F(HeartbeatTest, BeatsOnlyForALoginAndCarriesOnlyItsCookies) {
  const QByteArray path = "/mobile-api/mineOrigin/alwaysRequest.html";
  Server.Reply(path, {.Status = 500});
  ApiSettings& line = Globals::ApiSettings();
  line.SetHostname("line.example");
  line.SetIp("127.0.0.1");
  Server.BecomeLine();
  line.DefaultHeaders.Set("SID", "session");
  ApiOperation::Create("/")->Request().AddCookie("SESSION", "cookie");
  Clock::Instance().SetManual({});

  const Heartbeat heartbeat{UIGlobal::CreateUriWithHostName};
  Clock::Instance().Advance(Heartbeat::PollingIntervals);
  PlayerInformation::Instance().SID = "session";
  for (int beats = 1; beats <= 2; ++beats) {
    Clock::Instance().Advance(Heartbeat::PollingIntervals);
    ASSERT_TRUE(WaitUntil([&] { return Server.CountOf(path) >= beats; }));
    EXPECT_EQ(Server.CountOf(path), beats);
  }
  EXPECT_EQ(Server.Last().Method + ' ' + Server.Last().Target, "POST " + path);
  EXPECT_EQ(Server.Last().Headers["cookie"], "SESSION=cookie");
  EXPECT_EQ(Server.Last().Headers["domain"], "line.example");
  EXPECT_FALSE(Server.Last().Headers.contains("sid"));
}

TEST_F(HeartbeatTest, ALoginIsAnnouncedAlsoWhenAHandlerFails) {
  PlayerInformation& player = PlayerInformation::Instance();
  int announced = 0;
  const auto failing = player.SubscribeLoginStateChangeAsync([]() -> Task<> {
    co_await Delay(0);
    throw std::runtime_error("as planned");
  });
  const auto listening = player.LoginStateChange.Subscribe([&] { ++announced; });
  player.SetPlayerData(PlayerInfoData());
  EXPECT_TRUE(WaitUntil([&] { return announced == 1; }));
}

}  // namespace
