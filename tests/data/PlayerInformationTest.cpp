/*
 * Follows a player's session from login to logout: when profile and login events are raised, which
 * replies are accepted and what is left at the end. The session ID makes somebody logged in, and
 * the profile may come later, late or not at all. The fixture writes each event into one text in
 * the order heard, so a test compares whole sequences. PlayerInformation is a shared instance, and
 * the replies come from a local server.
 */
#include "data/PlayerInformation.h"

#include "data/Balance.h"
#include "data/UserNotices.h"
#include "services/account/AccountService.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

struct PlayerInformationTest : ServiceFixture {
  PlayerInformationTest() {
    Profile = Player.PlayerInfoDataCallBack.Subscribe([this] { Heard += "profile "; });
    State = Player.LoginStateChange.Subscribe([this] { Heard += Player.IsLogin() ? "login " : "logout "; });
    UserNotices::ShowToast = [this](const QString& text, double) { Toast = text; };
  }
  ~PlayerInformationTest() override { UserNotices::ShowToast = nullptr; }

  // Wraps the data in a successful reply. Several replies for one path are used up one after the
  // other, which the tests on late and repeated answers rely on.
  void Answer(const QByteArray& path, const QByteArray& data) {
    Server.Reply(path, {.Body = R"({"code":"200","data":)" + data + "}"});
  }
  // Empties the record as well, so the next check sees only newer events.
  QString TakeHeard() { return std::exchange(Heard, {}); }

  PlayerInformation& Player = PlayerInformation::Instance();
  QString Heard, Toast;
  // Declared after Heard and so destroyed before it, as the callbacks write into that text.
  Subscription Profile, State;
};

}  // namespace

TEST_F(PlayerInformationTest, ALoginIsAnnouncedWhenTheLobbyHasTakenItIn) {
  // Stays open until Set is called, which holds the lobby in the middle of its work: the profile
  // is announced at once, the login only afterwards.
  Completion<> lobbyIsReady;
  const auto lobby = Player.SubscribeLoginStateChangeAsync([&] { return lobbyIsReady.GetTask(); });
  Player.SID = "session";
  Player.SetPlayerData(PlayerInfoData());
  EXPECT_EQ(TakeHeard(), "profile ");
  lobbyIsReady.Set();
  EXPECT_EQ(TakeHeard(), "login ");

  // A further profile in the same session is no new login.
  Player.SetPlayerData(PlayerInfoData());
  EXPECT_EQ(TakeHeard(), "profile ");
  Player.Clear();
  EXPECT_EQ(TakeHeard(), "logout ");
  // Nobody is logged in any more, so a second Clear must stay silent.
  Player.Clear();
  EXPECT_EQ(TakeHeard(), "");
}

// The login is announced after the lobby's handler has finished, so with no handler subscribed it
// isn't announced at all.
TEST_F(PlayerInformationTest, WithoutALobbyNoLoginIsAnnounced) {
  Player.SID = "session";
  Player.SetPlayerData(PlayerInfoData());
  EXPECT_EQ(TakeHeard(), "profile ");
}

TEST_F(PlayerInformationTest, ARefreshBringsTheProfileAndWhetherGuestsMayPlay) {
  Answer("/player-api/playerInfo",
         R"({"Id":"7","username":"asha","totalAssets":null,"walletBalance":12.50})");
  Answer("/player-api/isShowGuestLogin", R"({"guest":true,"showGuestLogin":true})");
  // Without a session nothing is sent, so both prepared replies are still there for the refresh
  // below.
  Await(Player.RefreshPlayerInfoData());
  EXPECT_TRUE(Server.Requests().empty()) << "nobody is logged in";

  Player.SID = "session";
  Await(Player.RefreshPlayerInfoData());
  EXPECT_EQ(Player.PlayerData()->Id, "7");
  // The amount keeps the digits of the JSON text; as a floating-point number it would lose the
  // last zero.
  EXPECT_EQ(Player.PlayerData()->WalletBalance.ToString(), "12.50");
  EXPECT_EQ(Player.PlayerData()->Phone, "");
  EXPECT_TRUE(Player.IsShowGuestMode);
}

TEST_F(PlayerInformationTest, AProfileThatIsMissingOrOvertakenLeavesTheOneThatIsThere) {
  // The replies in order: an old profile that takes 100 ms, a new one at once, and none.
  Server.Reply("/player-api/playerInfo",
               {.Body = R"({"code":"200","data":{"Id":"old"}})", .DelayMilliseconds = 100});
  Answer("/player-api/playerInfo", R"({"Id":"new"})");
  Answer("/player-api/playerInfo", "null");
  const auto lobby = Player.SubscribeLoginStateChangeAsync([] { return WhenAll({}); });
  Player.SID = "session";
  const auto late = Player.RefreshPlayerInfoData();
  // The first request must have reached the server before the next is sent, or the two could swap
  // replies.
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf("/player-api/playerInfo") == 1; }));
  Await(RefreshBalance());
  Await(late);
  Await(RefreshBalance());
  EXPECT_EQ(Server.CountOf("/player-api/playerInfo"), 3);
  ASSERT_TRUE(Player.PlayerData());
  EXPECT_EQ(Player.PlayerData()->Id, "new");
  // Three replies, but one profile event: neither the overtaken one nor the null may raise
  // another.
  EXPECT_EQ(TakeHeard(), "login profile ");
}

// A refresh runs in the background, so a refusal must not bother the player with a toast.
TEST_F(PlayerInformationTest, ARefusalIsOnlyLoggedAndChangesNothing) {
  Server.Handle([](const TestServer::Received&) {
    return TestServer::Answer{.Body = R"({"code":"500","message":"closed"})"};
  });
  Player.SID = "session";
  Await(Player.RefreshPlayerInfoData());
  EXPECT_EQ(Toast, "");
  EXPECT_FALSE(Player.PlayerData());
  EXPECT_FALSE(Player.IsShowGuestMode);
}

TEST_F(PlayerInformationTest, TheSessionIsALoginAndItsProfileIsFetchedUntilItComes) {
  // The retries wait on this clock, so the test moves it by hand instead of waiting.
  Clock::Instance().SetManual(Clock::Instance().Now());
  const auto lobby = Player.SubscribeLoginStateChangeAsync([] { return WhenAll({}); });
  Server.Reply("/player-api/playerInfo", {.Body = R"({"code":"500","message":"Later"})"});
  Server.Reply("/player-api/playerInfo", {.Body = ""});
  Answer("/player-api/playerInfo", R"({"Id":"7"})");
  Player.SID = "session";
  Await(Player.RefreshPlayerInfoData());
  // The refresh was refused, yet the session alone already counts as a login.
  EXPECT_EQ(TakeHeard(), "login ");

  // The replies travel in real time while the pauses run on the manual clock, so each round moves
  // the clock a second further and looks again.
  ASSERT_TRUE(WaitUntil([&] {
    Clock::Instance().Advance(1000);
    return bool(Player.PlayerData());
  }));
  // The login is announced once more, now that there is a profile to go with it.
  EXPECT_EQ(TakeHeard(), "profile login ");
  Player.Clear();
  EXPECT_EQ(TakeHeard(), "logout ");
}

// The logout depends on the session and not on the profile, so it is announced even though no
// profile ever came.
TEST_F(PlayerInformationTest, ALoginThatNeverGotItsProfileEndsToo) {
  const auto lobby = Player.SubscribeLoginStateChangeAsync([] { return WhenAll({}); });
  Answer("/player-api/playerInfo", "null");
  Player.SID = "session";
  Await(Player.RefreshPlayerInfoData());
  Player.Clear();
  EXPECT_EQ(TakeHeard(), "login logout ");
}

TEST_F(PlayerInformationTest, AReplyWithoutAProfileIsNoLogout) {
  const auto lobby = Player.SubscribeLoginStateChangeAsync([] { return WhenAll({}); });
  Player.SID = "session";
  Player.SetPlayerData(PlayerInfoData());
  // Throws away the events of the login, so that the last check hears only what the refresh
  // causes.
  TakeHeard();
  Answer("/player-api/playerInfo", "null");
  Await(Player.RefreshPlayerInfoData());
  EXPECT_TRUE(Player.PlayerData());
  EXPECT_EQ(TakeHeard(), "");
}

TEST_F(PlayerInformationTest, TheProfileOfASessionThatHasEndedIsDropped) {
  Answer("/player-api/playerInfo", R"({"username":"asha"})");
  Answer("/activity-api/activity/getAmountInfo", R"({"availableTotal":5})");
  Player.SID = "session";
  // Both requests start while the session is still there and are awaited after its end. Their
  // answers are valid but belong to nobody, so neither may be stored.
  const auto profile = Player.RefreshPlayerInfoData();
  const auto balances = Player.RefreshAmountInfo();
  PlayerInformation::EndSession();
  Await(profile);
  Await(balances);
  EXPECT_FALSE(Player.PlayerData());
  EXPECT_FALSE(Player.AmountInfo);
}

TEST_F(PlayerInformationTest, AnOlderAnswerThatComesLastChangesNothing) {
  // The first answer says 5 and takes 200 ms, the second says 9 and comes at once. One body holds
  // the fields of both replies and so serves both paths.
  for (const auto& [balance, delay] : {std::pair("5", 200), std::pair("9", 0)}) {
    const QByteArray data = R"({"code":"200","data":{"walletBalance":)" + QByteArray(balance) +
                            R"(,"availableTotal":)" + balance + "}}";
    for (const char* path : {"/player-api/playerInfo", "/activity-api/activity/getAmountInfo"})
      Server.Reply(path, {.Body = data, .DelayMilliseconds = delay});
  }
  Player.SID = "session";
  // These are sent first so that they get the slow replies.
  const Task<> older[] = {Player.RefreshPlayerInfoData(), Player.RefreshAmountInfo()};
  Await(Player.RefreshPlayerInfoData());
  Await(Player.RefreshAmountInfo());
  // Without this wait the checks would run before the old answers arrive and prove nothing.
  for (const auto& late : older) Await(late);
  EXPECT_EQ(Player.PlayerData()->WalletBalance.ToString(), "9");
  EXPECT_EQ(Player.AmountInfo->availableTotal.ToString(), "9");
}

TEST_F(PlayerInformationTest, BalancesFromAnotherReplyAnswerTheNextQuestion) {
  AmountInfo balances;
  balances.availableTotal = 12.50_m;
  Player.UpdateAmountInfo(balances);
  // Balances that came with another reply are handed out here without a request to the server.
  EXPECT_EQ(Await(AccountService::GetAmountInfo())->Data->availableTotal.ToString(), "12.50");
  EXPECT_TRUE(Server.Requests().empty());
}

TEST_F(PlayerInformationTest, TheEndOfASessionLeavesNothingOfIt) {
  auto& settings = Globals::ApiSettings();
  settings.DefaultHeaders.Set("SID", "session");
  Player.SID = "session";
  Player.WsToken = "token";
  Player.SetPlayerData(PlayerInfoData());
  Player.UpdateAmountInfo(AmountInfo());
  PlayerInformation::EndSession();
  EXPECT_FALSE(settings.DefaultHeaders.Contains("SID"));
  EXPECT_FALSE(Player.IsLogin() || Player.PlayerData() || Player.AmountInfo || !Player.WsToken.isEmpty());
  // Balances kept from the old session would answer this without a request, so the one request
  // counted below proves that they are gone.
  Answer("/activity-api/activity/getAmountInfo", "null");
  Await(AccountService::GetAmountInfo());
  EXPECT_EQ(Server.Requests().size(), 1u);
}

TEST_F(PlayerInformationTest, WhoHearsOfTheLogoutNoLongerGetsTheBalances) {
  Answer("/activity-api/activity/getAmountInfo", "null");
  Player.SID = "session";
  Player.SetPlayerData(PlayerInfoData());
  Player.UpdateAmountInfo(AmountInfo());
  std::optional<Task<ApiReply<AmountInfo>>> asked;
  // Asks for the balances in the middle of the logout. They have to be dropped before the logout
  // is announced, or the listener would get those of the player who has just left; the server
  // itself answers null.
  const auto lobby = Player.SubscribeLoginStateChangeAsync([&] {
    asked = AccountService::GetAmountInfo();
    return WhenAll({});
  });
  PlayerInformation::EndSession();
  EXPECT_FALSE(Await(asked.value())->Data);
}
