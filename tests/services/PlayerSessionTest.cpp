/*
 * Follows one player's session through logins, a refused login, logouts and broken replies, with a
 * local server that gives whatever answer the test has put in Next. The calls go through
 * AccountService, and the checks read the shared state behind it: the player singleton, the
 * preferences, the default headers and the kept replies. A Ticket or Owner has to be created while
 * the session it stands for is the current one, since the later checks compare it with what
 * follows.
 */
#include "services/PlayerSession.h"

#include "data/PreferenceData.h"
#include "services/account/AccountService.h"
#include "support/fixtures/ServiceFixture.h"

namespace {

struct PlayerSessionTest : ServiceFixture {
  PlayerSessionTest() {
    // Next is read anew at each request because the handler captures this, so a test changes the
    // answer by assigning Next before it calls.
    Server.Handle([this](const TestServer::Received&) { return Next; });
  }

  void LogIn(const QByteArray& sid, const QByteArray& code = "200") {
    // The push token is built from the sid, so LogIn("second") must leave "push-second" in
    // WsToken.
    Next = {.Body = R"({"code":")" + code + R"(","data":{"wsToken":"push-)" + sid + R"("}})",
            .HeaderLines = {"SID: " + sid}};
    Await(AccountService::NormalLogin("asha", "secret"));
  }
  void HaveBalance(const QByteArray& balance) {
    Next = {.Body = R"({"code":"200","data":{"availableBalanceResult":{"balance":)" + balance + "}}}"};
  }
  // The reference leads into the reply's own data, which lets a test overwrite the balance there.
  static Decimal& BalanceOf(const ApiReply<AmountInfo>& reply) {
    return reply->Data->AvailableBalanceResult->Balance;
  }

  TestServer::Answer Next;
  PlayerInformation& Player = PlayerInformation::Instance();
};

}  // namespace

TEST_F(PlayerSessionTest, ALoginOverAnotherLeavesNothingOfThePlayerBefore) {
  LogIn("first");
  HaveBalance("1");
  Await(Player.RefreshAmountInfo());
  Player.SetPlayerData(PlayerInfoData());
  const PlayerSession::Ticket first;
  int changes = 0;
  const auto store = PlayerSession::Changed().Subscribe([&] { ++changes; });

  // The refusal still carries an SID header, but code 500 must keep it from replacing the session
  // "first".
  LogIn("refused", "500");
  EXPECT_TRUE(first.IsCurrent());
  EXPECT_EQ(Player.SID, "first");
  EXPECT_FALSE(Server.Last().Headers.contains("sid"));
  Await(AccountService::GetPlayerInfo());
  EXPECT_EQ(Server.Last().Headers.value("sid"), "first");

  LogIn("second");
  // Only the second accepted login counts as a change, since the subscription began after the
  // first and the refused one raises nothing.
  EXPECT_EQ(changes, 1);
  EXPECT_FALSE(first.IsCurrent() || Player.PlayerData() || Player.AmountInfo ||
               PreferenceData::IsNeverLogin());
  EXPECT_EQ(Player.WsToken, "push-second");
  HaveBalance("2");
  EXPECT_EQ(BalanceOf(Await(AccountService::GetAmountInfo())), Decimal(2));
  EXPECT_EQ(Server.Last().Headers.value("sid"), "second");
}

TEST_F(PlayerSessionTest, WhoLogsInAnewIsHimselfThoughTheAnswerNamesNobody) {
  LogIn("first");
  const PlayerSession::Owner owner;
  LogIn("second");
  EXPECT_EQ(owner.Now(), PlayerSession::Presence::Here);
}

TEST_F(PlayerSessionTest, NobodyCanChangeAKeptReplyForTheNextCaller) {
  HaveBalance("5");
  for (int i = 0; i < 3; ++i) {
    const auto reply = Await(AccountService::GetAmountInfo());
    // The exchange reads 5 and leaves 0 in the reply just received; if callers shared one object,
    // the next round would read 0.
    EXPECT_EQ(std::exchange(BalanceOf(reply), Decimal(0)), Decimal(5));
  }
  EXPECT_EQ(Server.Requests().size(), 1u);
}

TEST_F(PlayerSessionTest, ALogoutEndsTheSessionEvenWhenItsReplyIsBroken) {
  int signOuts = 0;
  const auto provider = AccountService::ThirdLoginEnded.Subscribe([&] { ++signOuts; });
  PreferenceData::SetThirdLoginType("GOOGLE");
  PreferenceData::SetThirdLoginToken("token");
  for (int i = 0; i < 2; ++i) {
    LogIn("session");
    const PlayerSession::Ticket session;
    Next = {.Body = "<html>"};
    EXPECT_ANY_THROW(Await(AccountService::Logout()));
    EXPECT_FALSE(session.IsCurrent() || Player.IsLogin() ||
                 Globals::ApiSettings().DefaultHeaders.Contains("SID"));
    EXPECT_TRUE(PreferenceData::IsNeverLogin());
    EXPECT_EQ(Await(PreferenceData::GetThirdLoginToken()), "");
    // The count stays at 1 in the second round, because the first logout has already cleared the
    // third-party token.
    EXPECT_EQ(signOuts, 1);
  }
}

TEST_F(PlayerSessionTest, ALoginWithABrokenReplyGivesNone) {
  Next = {.Body = "<html>", .HeaderLines = {"SID: session"}};
  EXPECT_FALSE(Await(AccountService::ThirdLogin("token", "GOOGLE")));
  EXPECT_FALSE(Player.IsLogin());
}
