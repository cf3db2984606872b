/*
 * Checks that a button which promises something for a deposit carries the right amount, and in the
 * second test the right channel, over to the deposit page. The cases sit in tables whose closures
 * open an offer, mostly on a prepared reply, and tap its button; the loop then reads the deposit
 * page and compares. A reply has to be set before its offer opens, because the offer's data is
 * loaded from it. Replies stay in force until the faults are cleared, so the loops drop them and
 * return to the lobby before the next case.
 */
#include "activities/OfferFixture.h"
#include "activities/rewards/ActivityRows.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/TextFieldItem.h"

// A button that promises something for a deposit opens the deposit page with the least amount that earns it.
TEST_F(OfferFixture, TheButtonOfAnOfferDepositsWhatEarnsIt) {
  LogIn();
  const auto openWith = [this](const char* detail, auto open) {
    AnswerData(kDetailPath, detail);
    open();
    Tap("DepositBtn");
  };
  // The path differs by case: one reply describes today's sign-in and the other the check for a
  // missed day. The second tap confirms the step that the first one opens.
  const auto signIn = [this](const char* path, const char* data, const char* button) {
    AnswerData(path, data);
    Dialogs().ShowPopupSignIn();
    Tap(button);
    Tap("ComfirmBtn");
  };
  const std::tuple<const char*, QString, std::function<void()>> cases[] = {
      {"the day's first deposit", "300",
       [&] {
         // The least deposit with a bonus wins: 100 earns 0 and is passed over, 300 earns 3, and
         // 5000 would be more than needed.
         openWith(
             R"({"dayFirstRecharge":{"bonusConfig":[{"recharge":100,"bonus":0},{"recharge":300,"bonus":3},
                                                         {"recharge":5000,"bonus":10}]}})",
             [&] { Lobby().OpenDayFirstRechargeWnd("day-first-deposit"); });
       }},
      {"the same in the list of offers", "300",
       [&] {
         DayFirstRechargeParticipationResult offer;
         // The same steps from the highest down, with the one that earns nothing last. Taking the
         // first or the last entry would give 5000 or 100 and not 300.
         offer.BonusConfig = {{5000, 10}, {300, 3}, {100, 0}};
         ActivityRows::Of({.DayFirstRechargeParticipationResult = offer}).at(0).Go();
       }},
      {"an offer that begins at no amount", "100",
       [&] {
         // A step at 0 earns a bonus but names no amount to pay in, and the page must still open
         // with 100.
         openWith(R"({"dayFirstRecharge":{"bonusConfig":[{"recharge":0,"bonus":3}]}})",
                  [&] { Lobby().OpenDayFirstRechargeWnd("day-first-deposit"); });
       }},
      {"the first of three deposits", "700",
       [&] {
         // The first deposit is listed second, so it has to be found by its type. Going by
         // position would give 900.
         openWith(R"({"threeRecharge":{"bonusConfig":[{"type":"second","minRecharge":900},
                                                      {"type":"first","minRecharge":700}]}})",
                  [&] { Lobby().OpenThreeRechargeBonusWnd("three-deposits"); });
       }},
      {"the seven days", "800",
       [&] {
         AnswerData(kDetailPath, R"({"sevenRecharge":{"applyStatus":"99","bonusConfig":{"amount":800}}})");
         Lobby().OpenSevenDayBonusWnd("seven-days");
         Tap("DepositNowBtn");
       }},
      {"what is missing for today's sign-in", "1300",
       [&] {
         // Part of the deposit is already made, so the button asks for the rest: 1500 - 200 =
         // 1300.
         signIn("/activity-api/activitySign/process",
                R"({"currentDay":1,"needDepositAmount":1500,"currentDepositAmount":200,
                    "signDayList":[{"day":1,"signStatus":"CAN_SIGN"}]})",
                "SignTodayBtn");
       }},
      {"what is missing for a missed day", "450",
       [&] {
         // Takes the way that goes by deposit, and of it the difference of 450, not the target of
         // 500. The 900 belongs to the way that goes by bets.
         signIn("/activity-api/activitySign/reSignCheck",
                R"({"reSignInfo":[{"reSignWay":"BET_RESIGN","targetAmount":900,"differenceAmount":900},
                                  {"reSignWay":"DEPOSIT_RESIGN","targetAmount":500,"differenceAmount":450}]})",
                "ReSignBtn");
       }},
  };
  for (const auto& [offer, amount, go] : cases) {
    SCOPED_TRACE(offer);
    go();
    ASSERT_TRUE(Reaches("DepositWnd"));
    // Gives an empty text while the page is loading, so the wait below doesn't end on an amount
    // that may still change.
    const auto shown = [&] {
      const auto* const field = Screen.Find<TextFieldItem>("MoneyInputField");
      return field && !UILoading::Current()->IsShow() ? field->Text() : QString();
    };
    ASSERT_TRUE(WaitUntil([&] { return !shown().isEmpty(); }));
    EXPECT_EQ(shown(), amount);
    Sandbox.ClearFaults();
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

// The deposit page selects a channel that earns the promised bonus, even if the site names others first.
TEST_F(OfferFixture, ThePageBeginsWithAChannelThatEarnsWhatWasPromised) {
  LogIn();
  const std::tuple<const char*, QString, QString, std::function<void()>> cases[] = {
      {"a rebate", "bank", "5000",
       [&] {
         // The card names just a first bonus and no amounts. Of the amounts that are listed, 1000
         // at the bank earns 0, and 5000 there is less than the 9000 of usdt, so the bank is
         // chosen with 5000.
         AnswerData(kDetailPath,
                    R"({"activityType":"per_recharge_rebate","perRechargeRebateDetailVo":{"detailList":[
             {"active":true,"channel":"card","firstBonusType":"rate","firstBonus":9},
             {"active":true,"channel":"usdt","perBonusList":[{"amount":9000,"bonus":3}]},
             {"active":true,"channel":"bank","perBonusList":[{"amount":1000,"bonus":0},{"amount":5000,"bonus":2}]}]}})");
         Lobby().OpenPerRebateWnd("deposit-rebate");
         Tap("GetCashbackBtn");
       }},
      {"a voucher", "card", "1000",
       [&] {
         // The voucher names "gone" first, yet the page has to settle on "card", with the 1000
         // that earns the voucher.
         AnswerData("/activity-api/cashVoucher/getConfig", R"({"active":true,"channels":["gone","card"],
             "currentCashVoucher":{"vipDetailList":[{"rechargeAmount":1000,"cashVoucherAmount":50}]}})");
         Tap("DepositMoreButton");
         Tap("CashcouponButton");
         Tap("GetRewardBtn");
       }},
  };
  for (const auto& [promise, channel, amount, go] : cases) {
    SCOPED_TRACE(promise);
    go();
    ASSERT_TRUE(Reaches("DepositWnd"));
    // The tile is looked up by its channel's name, and its selection counts once loading is over.
    const auto isChosen = [&] {
      const QQuickItem* const tile = Screen.Find("Channel " + channel);
      return tile && tile->property("selected").toBool() && !UILoading::Current()->IsShow();
    };
    EXPECT_TRUE(WaitUntil(isChosen));
    // Read a single time, so it comes after the wait for the chosen channel.
    EXPECT_EQ(Screen.Find<TextFieldItem>("MoneyInputField")->Text(), amount);
    Sandbox.ClearFaults();
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}
