/*
 * Covers the popup that tells a player about arrived deposits, bets and the bonus earned by
 * betting. Deposits and bets come from pushed figures in the shared LobbyGameListData, which the
 * popup sets back to zero once it has used them, while the bonus is asked from the server. When
 * there is nothing to tell, the popup calls its callback without showing itself. The tests
 * therefore set the figures and the server's answer before each opening.
 */
#include "core/api/ApiPaths.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "lobby/HomeFixture.h"
#include "services/ServiceCaches.h"

namespace {

struct PopBetRewardTest : HomeFixture {
  PopBetRewardTest() {
    LogIn();
    // Cleared after the login, so that figures which came with it don't count either.
    Pushed = {};
  }

  // Refers to the singleton's own record: a write acts like a push from the server, and a read
  // shows what the popup has left.
  LobbyGameListData::WebSocketInfoData& Pushed = LobbyGameListData::Instance().WebSocketInfo;
};

TEST_F(PopBetRewardTest, TellsEachFigureOnceInItsOrder) {
  // The bonus is counted from this time. The test with nothing to tell sets none at first and sees
  // no request.
  PreferenceData::SetPlayGameUTCStartTime("2020-01-01T00:00:00.000Z");
  Break(ApiPaths::GetSumPlayerBetBonusInTimeBetween, "body", R"({"code":"200","data":{"totalAmount":8}})");
  Pushed.RechargeAdd = 1500;
  Pushed.BetAdd = 20;
  Dialogs().ShowPopBetReward();
  ASSERT_TRUE(Shows("Your bets earned 8"));
  EXPECT_TRUE(Shows("₹ 1,500 has arrived"));
  EXPECT_TRUE(Shows("₹ 20 in bets"));
  EXPECT_EQ(Pushed.RechargeAdd + Pushed.BetAdd, 0);
  Save("lobby/bet-reward");
  EXPECT_TRUE(Closes("PopBetReward"));

  // At the next deposit the popup tells only of coins that the player has earned since.
  for (const auto& [total, words] : {std::pair(8, "₹ 20 in bets"), {11, "Your bets earned 3"}}) {
    // The server gives a running total of which 8 has been told already. Another 8 adds nothing,
    // so the bets stand alone, while 11 gives 11 - 8 = 3.
    Break(ApiPaths::GetSumPlayerBetBonusInTimeBetween, "body",
          QStringLiteral(R"({"code":"200","data":{"totalAmount":%1}})").arg(total));
    // The popup before has used up the bets. Without new ones a total of 8 would leave nothing to
    // show.
    Pushed.BetAdd = 20;
    Dialogs().ShowPopBetReward();
    EXPECT_TRUE(Shows(words));
    EXPECT_EQ(Screen.Find<TextItem>("ContentText")->Text().contains("earned"), total > 8);
    EXPECT_TRUE(Closes("PopBetReward"));
  }
}

TEST_F(PopBetRewardTest, WithoutAVipClubItNamesNoLevel) {
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "vip"}, {"on", false}}));
  // The switch was changed behind the client's back, so the cached answers must go and the
  // activity must be asked again before the popup opens.
  ServiceCaches::Clear();
  Await(ActivityData::Instance().CheckPlayerActivityAsync(ActivityType::VIP));
  Pushed.RechargeAdd = 300;
  Pushed.BetAdd = 20;
  Dialogs().ShowPopBetReward();
  ASSERT_TRUE(Shows("₹ 300 has arrived"));
  EXPECT_EQ(Screen.Find<TextItem>("ContentText")->Text(), "₹ 300 has arrived");
  // The bets are used up even though the popup had no level to relate them to.
  EXPECT_EQ(Pushed.BetAdd, 0);
}

TEST_F(PopBetRewardTest, GoesUnseenWithNothingToTellAndOutlivesARefusal) {
  bool isClosed = false;
  Dialogs().ShowPopBetReward([&] { isClosed = true; });
  EXPECT_TRUE(WaitUntil([&] {
    // Checked at each poll, so a popup that appears for a moment fails the test too.
    EXPECT_FALSE(Screen.Find("ContentText"));
    return isClosed;
  }));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetSumPlayerBetBonusInTimeBetween), 0);

  PreferenceData::SetPlayGameUTCStartTime("2020-01-01T00:00:00.000Z");
  Refuse(ApiPaths::GetSumPlayerBetBonusInTimeBetween);
  Pushed.BetAdd = 20;
  Dialogs().ShowPopBetReward();
  EXPECT_TRUE(Shows("₹ 20 in bets"));
  // The refused bonus is passed over in silence, and the pushed bets are still told.
  EXPECT_FALSE(Screen.Find("ToastText"));
}

TEST_F(PopBetRewardTest, AsksNothingForAPlayerWhoseSessionHasEnded) {
  PreferenceData::SetPlayGameUTCStartTime("2020-01-01T00:00:00.000Z");
  // The start time is set already, so it is the ended session that holds the request back.
  PlayerInformation::EndSession();
  bool isClosed = false;
  Dialogs().ShowPopBetReward([&] { isClosed = true; });
  EXPECT_TRUE(WaitUntil([&] { return isClosed; }));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetSumPlayerBetBonusInTimeBetween), 0);
}

}  // namespace
