/*
 * Checks when a closed push channel is opened again: after a pause, when the network returns, when
 * requests go through again, or not before the next login. A sandbox server closes channels,
 * delays or spoils answers and counts requests. The clock is manual, so pauses pass just when a
 * test advances it, while the traffic with the sandbox is awaited with WaitUntil. Deposits made
 * while the channel is closed show whether the player's data is brought up to date afterwards.
 */
#include "app/push/PushConnection.h"

#include "app/push/PushDispatcher.h"
#include "core/api/ApiPaths.h"
#include "core/push/WebsocketManager.h"
#include "data/AskAgain.h"
#include "engine/WaitAtMost.h"
#include "engine/net/Reachability.h"
#include "start/ServerSetup.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/servers/SandboxLogin.h"
#include "support/watch/RequestWatch.h"

namespace {

struct PushConnectionTest : ServiceFixture {
  PushConnectionTest() {
    Globals::ApiSettings().SetBaseURL(sandbox_.Url());
    WebSocketSettings channel;
    channel.Hostname = sandbox_.Host();
    channel.Port = QUrl(sandbox_.Url()).port();
    channel.Path = "/websocket-api/ws.do";
    channel.MaxRetries = 0;  // the client would else try six times more before it gives up
    WebsocketManager::Init(std::move(channel));
    Clock::Instance().SetManual({});
    // Comes last because following the login opens the channel, which needs the addresses and
    // settings from above.
    LogIn();
  }
  // Waits for requests that the last channel has set off. They would otherwise reach the next test's server.
  ~PushConnectionTest() override {
    WaitUntil([&] { return requests_.IsQuietFor(100); }, 2000);
  }

  void LogIn() {
    LogInAt(sandbox_);
    pushes_->FollowLogin();
  }
  [[nodiscard]] static bool Opens() { return WaitUntil(WebsocketManager::IsOpen); }
  [[nodiscard]] bool Ends(const JsonValue& how = {}) {
    // The sandbox closes the channel, with the given status if there is one; the result tells
    // whether the client noticed in time.
    sandbox_.Control("DELETE", "push", how);
    return WaitUntil([] { return !WebsocketManager::IsOpen(); });
  }
  // Closes the channel and gives the player a new session, whose channel the old token doesn't open.
  [[nodiscard]] bool EndsWithItsToken() {
    const bool hasEnded = Ends();
    const QString sid = sandbox_.Control("POST", "session", {})["sid"].ToText();
    // Requests take the session from the header, so it is replaced there as well as in the
    // player's data. Only the old channel token is then out of date.
    Globals::ApiSettings().DefaultHeaders.Set("SID", sid);
    PlayerInformation::Instance().SID = sid;
    return hasEnded;
  }
  [[nodiscard]] bool ADepositShows(const std::function<void()>& opens) {
    const Decimal before = PlayerInformation::Instance().PlayerData()->WalletBalance;
    // The deposit is made while the channel is closed, so its push is missed. The balance can rise
    // by 500 only if the player's data is fetched after the opening.
    sandbox_.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
    opens();
    return WaitUntil(
        [&] { return PlayerInformation::Instance().PlayerData()->WalletBalance == before + 500; });
  }

 protected:
  SandboxProcess sandbox_;
  RequestWatch requests_;
  std::shared_ptr<PushDispatcher> pushes_ = std::make_shared<PushDispatcher>();
};

TEST_F(PushConnectionTest, OpensAgainAfterTheChannelGaveUpAndShowsWhatWasMissed) {
  ASSERT_TRUE(Opens());
  ASSERT_TRUE(EndsWithItsToken());
  EXPECT_TRUE(ADepositShows([] { Clock::Instance().Advance(PushConnection::kFirstPause); }));
  ASSERT_TRUE(Opens());

  ASSERT_TRUE(EndsWithItsToken());
  EXPECT_TRUE(ADepositShows([] {
    // Going offline and back announces the network's return. The clock isn't advanced, so the
    // pause can't be what opens the channel.
    Reachability::SetUnplugged(true);
    Reachability::SetUnplugged(false);
  })) << "the network is back, so there is nothing to wait for";
  ASSERT_TRUE(Opens());

  ASSERT_TRUE(EndsWithItsToken());
  EXPECT_TRUE(ADepositShows([] { AskAgain().Raise(); })) << "requests go through again";
  ASSERT_TRUE(Opens());
  AskAgain().Raise();
  EXPECT_TRUE(WebsocketManager::IsOpen()) << "nothing was amiss";

  ASSERT_TRUE(Ends());
  // After the logout neither the longest pause nor the returning network may open the channel.
  PlayerInformation::EndSession();
  Clock::Instance().Advance(PushConnection::kLongestPause);
  Reachability::SetUnplugged(true);
  Reachability::SetUnplugged(false);
  EXPECT_FALSE(WaitUntil(WebsocketManager::IsOpen, 200));
}

TEST_F(PushConnectionTest, StaysClosedAsTheServerWantsUntilALoginIsAnnounced) {
  ASSERT_TRUE(Opens());
  // Status 1000 is the normal closure of the WebSocket protocol and is taken as the server's wish.
  // Network, requests and pause, tried in turn below, must therefore all fail to open the channel.
  ASSERT_TRUE(Ends(JsonValue::Object({{"status", 1000}})));
  Reachability::SetUnplugged(true);
  Reachability::SetUnplugged(false);
  AskAgain().Raise();
  Clock::Instance().Advance(PushConnection::kLongestPause);
  EXPECT_FALSE(WaitUntil(WebsocketManager::IsOpen, 200));

  EXPECT_TRUE(ADepositShows([this] { pushes_->FollowLogin(); })) << "it is the same session";
  ASSERT_TRUE(Opens());
  // Closed without that status, so the earlier refusal to reconnect must no longer apply.
  ASSERT_TRUE(Ends());
  AskAgain().Raise();
  EXPECT_TRUE(Opens()) << "this time the connection just broke";
}

TEST_F(PushConnectionTest, AsksOnceForAFreshTokenAndOpensAlsoWithoutAny) {
  const QString path = ApiPaths::GetSystemAccountIndexUrl;
  // Three ways to get no fresh token: a refused request, a body that can't be read as an answer,
  // and a success without data. The channel has to open each time, and even the 401 must not log
  // the player out.
  const JsonValue failures[] = {JsonValue::Object({{"path", path}, {"statuses", JsonValue::Array({401})}}),
                                JsonValue::Object({{"path", path}, {"body", "no envelope"}}),
                                JsonValue::Object({{"path", path}, {"body", R"({"code":"200"})"}})};
  int asked = 0;
  for (const JsonValue& failure : failures) {
    ASSERT_TRUE(Opens());
    ASSERT_TRUE(Ends());
    sandbox_.AddFault(failure);
    Reachability::SetUnplugged(true);
    Reachability::SetUnplugged(false);
    // A second reason to open right after the first. The count below rises by one per round, so
    // both share a single question.
    AskAgain().Raise();
    ASSERT_TRUE(Opens());
    EXPECT_EQ(sandbox_.RequestCount(path), ++asked);
    EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
  }

  ASSERT_TRUE(Ends());
  sandbox_.AddFault(JsonValue::Object({{"path", path}, {"delay", 300}}));
  AskAgain().Raise();
  // A new login while the former one's question is still delayed by 300 ms; it must open its own
  // channel without waiting for that answer.
  LogIn();
  ASSERT_TRUE(Opens()) << "the former login's question held up the next one";
  ASSERT_TRUE(Ends());
  AskAgain().Raise();
  EXPECT_TRUE(Opens());

  ASSERT_TRUE(Ends());
  sandbox_.AddFault(JsonValue::Object({{"path", path}, {"delay", 60'000}}));
  AskAgain().Raise();
  // The answer is a minute away, but the question is given up after this time and the channel
  // opens without it.
  Clock::Instance().Advance(kAsidePatienceMilliseconds);
  EXPECT_TRUE(Opens()) << "a question without an answer held up the channel";
}

TEST_F(PushConnectionTest, AServiceThatDropsEachChannelIsAskedEverMoreRarelyUntilOneHolds) {
  const auto opensAfterThePause = [] {
    Clock::Instance().Advance(PushConnection::kFirstPause);
    return WaitUntil(WebsocketManager::IsOpen, 1000);
  };
  ASSERT_TRUE(Opens());
  ASSERT_TRUE(Ends());
  ASSERT_TRUE(opensAfterThePause());
  ASSERT_TRUE(Ends());
  // After the second drop in a row one pause is too short, but a second one on top is enough.
  EXPECT_FALSE(opensAfterThePause());
  ASSERT_TRUE(opensAfterThePause());
  // The channel now holds for the length of the first pause, which resets the waiting time: after
  // the next drop a single pause is enough again.
  Clock::Instance().Advance(PushConnection::kFirstPause);
  ASSERT_TRUE(Ends());
  EXPECT_TRUE(opensAfterThePause());
}

TEST_F(PushConnectionTest, AChannelThatCameBackByItselfStays) {
  // Replaces the fixture's channel settings, whose MaxRetries of 0 keeps the client from
  // reconnecting by itself.
  ServerSetup::InitWebSocketManager();
  LogIn();
  ASSERT_TRUE(Opens());
  int opened = 0;
  const auto listening = WebsocketManager::OnOpen.Subscribe([&] { ++opened; });
  sandbox_.Control("DELETE", "push", {});
  ASSERT_TRUE(WaitUntil([] { return !WebsocketManager::IsOpen(); }));
  // Holds back the answer about the token for a second, so that the client's own attempt can open
  // the channel first.
  sandbox_.AddFault(
      JsonValue::Object({{"path", QString(ApiPaths::GetSystemAccountIndexUrl)}, {"delay", 1000}}));
  AskAgain().Raise();
  Clock::Instance().Advance(1000);
  ASSERT_TRUE(Opens());

  // The emptied token is filled again when the delayed answer arrives. Only then does the count
  // tell whether that answer replaced the channel that was already open.
  PlayerInformation::Instance().WsToken.clear();
  ASSERT_TRUE(WaitUntil([] { return !PlayerInformation::Instance().WsToken.isEmpty(); }));
  EXPECT_FALSE(WaitUntil([&] { return opened > 1; }, 200)) << "what is pushed in between is lost";
}

}  // namespace
