#include "app/push/PushConnection.h"

#include "app/push/PushDispatcher.h"
#include "core/push/WebsocketManager.h"
#include "data/AskAgain.h"
#include "engine/net/Reachability.h"
#include "start/ServerSetup.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/servers/SandboxLogin.h"

namespace {

struct PushConnectionTest : ServiceFixture {
  PushConnectionTest() {
    Globals::ApiSettings().SetBaseURL(sandbox_.Url());
    ServerSetup::InitWebSocketManager();
    Clock::Instance().SetManual({});
    LogInAt(sandbox_);
    pushes_->FollowLogin();
  }

  [[nodiscard]] static bool Opens() { return WaitUntil(WebsocketManager::IsOpen); }
  // A status of 1000 is final; a broken connection would be tried six times more.
  [[nodiscard]] bool Ends() {
    sandbox_.Control("DELETE", "push", JsonValue::Object({{"status", 1000}}));
    return WaitUntil([] { return !WebsocketManager::IsOpen(); });
  }
  [[nodiscard]] bool ADepositShows(const std::function<void()>& opens) {
    const Decimal before = PlayerInformation::Instance().PlayerData()->WalletBalance;
    sandbox_.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
    opens();
    return WaitUntil(
        [&] { return PlayerInformation::Instance().PlayerData()->WalletBalance == before + 500; });
  }

 private:
  SandboxProcess sandbox_;
  std::shared_ptr<PushDispatcher> pushes_ = std::make_shared<PushDispatcher>();
};

TEST_F(PushConnectionTest, OpensAgainAfterTheChannelGaveUpAndShowsWhatWasMissed) {
  ASSERT_TRUE(Opens());
  ASSERT_TRUE(Ends());
  EXPECT_TRUE(ADepositShows([] { Clock::Instance().Advance(PushConnection::kFirstPause); }));
  ASSERT_TRUE(Opens());

  ASSERT_TRUE(Ends());
  EXPECT_TRUE(ADepositShows([] {
    Reachability::SetUnplugged(true);
    Reachability::SetUnplugged(false);
  })) << "the network is back, so there is nothing to wait for";
  ASSERT_TRUE(Opens());

  ASSERT_TRUE(Ends());
  EXPECT_TRUE(ADepositShows([] { AskAgain().Raise(); })) << "requests go through again";
  ASSERT_TRUE(Opens());
  AskAgain().Raise();
  EXPECT_TRUE(WebsocketManager::IsOpen()) << "nothing was amiss";

  ASSERT_TRUE(Ends());
  PlayerInformation::EndSession();
  Clock::Instance().Advance(PushConnection::kLongestPause);
  Reachability::SetUnplugged(true);
  Reachability::SetUnplugged(false);
  EXPECT_FALSE(WaitUntil(WebsocketManager::IsOpen, 200));
}

}  // namespace
