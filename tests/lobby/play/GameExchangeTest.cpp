/*
 * Exchanges a player's coins for prize money from within an open game, against the sandbox server.
 * A tap on the floating button leaves the game for the exchange page, and submitting an amount or
 * giving up leads back to it. The header then shows the new figures, which come from answers or
 * from pushes, so the tests wait for them instead of reading them once. The game has to be open
 * before anything here is called, because the helpers reach through Game().
 */
#include "core/api/ApiPaths.h"
#include "engine/scene/TextFieldItem.h"
#include "services/ServiceCaches.h"
#include "support/fixtures/GameFixture.h"
#include "ui/floating/native/NativeEventData.h"

namespace {

struct GameExchangeTest : GameFixture {
  static PlayGamePageHeader& Header() { return *Game()->PlayGamePageHeaderV; }
  // Sends the event of a tap on the floating button, which isn't visible here.
  static void TapFloatingButton() {
    Game()->FloatingBtn->NativeReciveEvent(
        QString(R"({"ActionKey": "%1"})").arg(NativeEventMgr::ACTION_CLICK));
  }
  // The beginning of the text is compared, so "₹ 10" would also accept "₹ 10.5".
  [[nodiscard]] static bool Freezes(const QString& prize) {
    return WaitUntil([&] { return Header().AvailableBalance->Text().startsWith(prize); });
  }
  // Two coins make one rupee in these tests: 20 coins give ₹ 10, and 40 give ₹ 20. The prize is
  // the one the header shows first, which may differ if the answer is held back.
  void Exchange(const QString& coins, const QString& prize) {
    TapFloatingButton();
    EXPECT_FALSE(Game()->IsShowWebView());
    Type("MoneyInputField", coins);
    Tap("SubmitButton");
    ASSERT_TRUE(GameShows() && Freezes(prize));
  }
};

TEST_F(GameExchangeTest, WhatWasGivenUpGoesThoughTheServerTellsOfItLate) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // The fault stays in place while the player gives up, so the frozen prize has to return to ₹ 0
  // even though word of the exchange is late.
  Sandbox.AddFault(
      JsonValue::Object({{"path", ApiPaths::ScheduleJackpotExchange.toString()}, {"late", 1000}}));
  Await(Game()->Exchange->GetJackpotInfo());
  ASSERT_TRUE(WaitUntil([] { return Header().IsShowExchange(); }));
  Exchange("20", "₹ 10");
  TapFloatingButton();
  Tap("GiveUpButton");
  Tap("ComfirmBtn");
  EXPECT_TRUE(GameShows() && Freezes("₹ 0"));
}

TEST_F(GameExchangeTest, CoinsAreExchangedGivenUpAndReleasedAboveTheGame) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  // Opening a game doesn't ask for the exchange by itself here, which is why the tests call
  // GetJackpotInfo before they wait for the header.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetJackpotExchangeInfo), 0);
  Await(Game()->Exchange->GetJackpotInfo());
  ASSERT_TRUE(WaitUntil([] { return Header().IsShowExchange(); }));

  // The exchange succeeds, but the server tells of it only a moment later.
  const QString schedule = ApiPaths::ScheduleJackpotExchange;
  // This answer reports success but carries no figures, so the header still says ₹ 0 when the game
  // is back. The faults are cleared before the wait for ₹ 10, which has to come from a later
  // message.
  Sandbox.AddFault(JsonValue::Object({{"path", schedule}, {"body", R"({"code":"200"})"}}));
  Exchange("20", "₹ 0");
  Sandbox.ClearFaults();
  ASSERT_TRUE(Freezes("₹ 10"));
  TapFloatingButton();
  ASSERT_TRUE(Shows("0/30"));
  Save("lobby/play/exchange-task");
  Tap("GiveUpButton");
  Tap("ComfirmBtn");
  ASSERT_TRUE(GameShows() && Freezes("₹ 0"));

  Exchange("40", "₹ 20");
  Push("jackpot_exchange_status", R"({"amount": 20, "status": "inProgress"})");
  EXPECT_FALSE(Header().TipScheduleImage->isVisible());
  // The first task counted to 30 for ₹ 10. At that rate ₹ 20 takes a stake of 60, which this one
  // bet reaches, and the equal win leaves the balance as it was.
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 60}, {"win", 60}}));
  Push("jackpot_exchange_status", R"({"amount": 20, "status": "receivedNotify"})");
  EXPECT_TRUE(Header().TipScheduleImage->isVisible());
  // Opening the finished task takes the hint away and releases the frozen prize. The server is
  // told once that the result has been displayed.
  TapFloatingButton();
  EXPECT_TRUE(Shows("Task complete! ₹ 20"));
  EXPECT_FALSE(Header().TipScheduleImage->isVisible());
  ASSERT_TRUE(Freezes("₹ 0"));
  Save("lobby/play/exchange-finished");
  Tap("ConfirmButton");
  EXPECT_TRUE(GameShows());
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::SetExchangeResultHasDisplayed), 1);
}

TEST_F(GameExchangeTest, FiguresThatComeAnewLeaveTheTypedAmount) {
  LogIn();
  ASSERT_TRUE(Plays("11", "1001"));
  Await(Game()->Exchange->GetJackpotInfo());
  ASSERT_TRUE(WaitUntil([] { return Header().IsShowExchange(); }));
  TapFloatingButton();
  Type("MoneyInputField", "20");
  // The second answer arrives while the field is filled. It may renew the figures around the
  // field, but 20 has to stay, together with the ₹ 10 worked out from it.
  Await(Game()->Exchange->GetJackpotInfo());
  EXPECT_EQ(Screen.Find<TextFieldItem>("MoneyInputField")->Text(), "20");
  EXPECT_TRUE(Shows("₹ 10"));
}

TEST_F(GameExchangeTest, PushesKeepTheFiguresAndAClosedExchangeHidesThem) {
  LogIn();
  Sandbox.Control("PUT", "jackpot", JsonValue::Object({{"exchange", false}}));
  // Answers kept from before the switch could hide that the exchange is now closed.
  ServiceCaches::Clear();
  ASSERT_TRUE(Plays("11", "1001"));
  const QString prize = Header().AvailableBalance->Text();
  Push("jackpot_wallet_change", "12.34");
  EXPECT_TRUE(Header().UsableCurrency->Text().endsWith("12.34"));
  EXPECT_EQ(Header().AvailableBalance->Text(), prize);
  // The two pushes concern different figures: the later change of the wallet must leave the frozen
  // 7.25 alone.
  Push("jackpot_exchange_status", R"({"amount": 7.25, "status": "expired"})");
  Push("jackpot_wallet_change", "13");
  EXPECT_TRUE(Freezes("₹ 7.25"));
  Save("lobby/play/pushed-figures");
  Tap("RotionScreenButton");
  Push("jackpot_wallet_change", "12.34");
  Save("lobby/play/pushed-figures-landscape");
  Tap("RotionScreenButton");
  Resize({360, 640});
  // Large amounts are shortened to fit the small window: 128250 becomes 128.25K, while 12.34 above
  // is written in full.
  Push("jackpot_wallet_change", "128250");
  EXPECT_TRUE(Header().UsableCurrency->Text().endsWith("128.25K"));
  Save("lobby/play/pushed-figures-small");

  // Up to here the header has lived on pushes. This answer is what tells the app that the exchange
  // is closed, and from then on a tap shows the expired tip.
  Await(Game()->Exchange->GetJackpotInfo());
  EXPECT_FALSE(Header().IsShowExchange() || Game()->Exchange->IsExchangeActive());
  TapFloatingButton();
  EXPECT_TRUE(Shows(TextOf("GamePageTipExpired")));
  Tap("CloseButton");
  EXPECT_TRUE(GameShows());
}

}  // namespace
