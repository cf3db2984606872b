/*
 * Drives the popup in which a player with little money left spins for an extra on the next
 * deposit. The fixture's constructor brings a new player to that state and fetches the offer, and
 * Show hands it to the popup with two callbacks, which count in NextSteps and Closings. Tests put
 * their own reply to the draw at kDrawPath and follow the popup through its phase property, from
 * idle over spinning to won.
 */
#include "activities/OfferFixture.h"
#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "support/stage/Screen.h"

struct ReliefRechargeTest : OfferFixture {
  static constexpr const char* kDrawPath = "/activity-api/reliefRecharge/reward";

  ReliefRechargeTest() {
    LogInAsNewPlayer();
    Deposit(100);
    // Leaves about 10 of the balance. The caches are emptied and the amounts read again
    // afterwards, because the offer has to be judged by the balance after this bet.
    Bet(static_cast<int>(Balance().ToInt64()) - 10, 0);
    ServiceCaches::Clear();
    Await(PlayerInformation::Instance().RefreshAmountInfo());
    Offer = Await(ActivityService::GetReliefRechargeInfoAsync())->Data;
  }
  void Show() {
    Dialogs().ShowPopupReliefRecharge(Offer, [this] { ++NextSteps; }, CountClosing());
  }
  // Call this only while the popup is open, since the phase is read straight from its dialog.
  bool ComesTo(const char* phase) {
    return WaitUntil(
        [&] { return Dialogs().GetOpenDialogWnd("PopupReliefRecharge")->property("phase") == phase; },
        15'000);
  }

  Ref<ReliefRechargeData> Offer;
  int NextSteps = 0;
};

TEST_F(ReliefRechargeTest, TheReelsStopOnWhatWasDrawnEvenIfItWasOnNone) {
  Show();
  ASSERT_TRUE(Shows("Spin for your deposit extra"));
  SaveAtRest("relief");
  AnswerData(kDrawPath, "12.5");
  Tap("DrawBtn1");
  ASSERT_TRUE(ComesTo("spinning"));
  // A second tap during the spin must not draw again, which the request count below confirms.
  Tap("DrawBtn2");
  EXPECT_EQ(Screen.Find("CloseButton"), nullptr);
  ASSERT_TRUE(ComesTo("won"));
  WaitUntil([] { return false; }, 700);
  // The drawn 12.5 comes on top of the deposit itself: 100% + 12.5% = 112.5%, the same on all
  // three reels.
  EXPECT_EQ(Texts("RewardText"), QStringList(3, "112.5%"));
  SaveUnchecked(Screen.Window, "activities/relief-won");
  EXPECT_TRUE(Shows("is worth 112.5% of what you pay"));
  Screen.Finger.Tap(QPointF(10, 60));
  EXPECT_FALSE(WaitUntil([&] { return !Screen.Find("ComfirmBtn"); }, 500)) << "the extra was given up";
  EXPECT_EQ(Sandbox.RequestCount(kDrawPath), 1);
  EXPECT_EQ(Closings, 1);
  EXPECT_EQ(NextSteps, 0);

  Show();
  EXPECT_TRUE(WaitUntil([&] { return Closings == 2; })) << "a used offer came back";
}

TEST_F(ReliefRechargeTest, AnExtraWaitsForItsWinnerIfHisSessionEndsDuringTheSpin) {
  const QString winner = PlayerInformation::Instance().PlayerData()->Username;
  const struct {
    bool LogsOut;
    int AfterMilliseconds;
    QString Next;
  } cases[] = {{false, 0, winner}, {true, 2000, winner}, {true, 0, "9000000001"}};
  for (const auto& [logsOut, milliseconds, next] : cases) {
    SCOPED_TRACE(testing::Message() << logsOut << next.toStdString());
    PreferenceData::SetIsNeverLogin(logsOut);
    // All rounds share one Offer object, and a draw uses it up, so it has to be made available
    // again.
    Offer->Status = true;
    Show();
    AnswerData(kDrawPath, "12.5");
    Tap("DrawBtn1");
    ASSERT_TRUE(ComesTo("spinning"));
    Await(Delay(milliseconds));
    LogOut();
    LogIn(next);
    // For another player the wait has to run out: the extra must stay hidden for the full 10
    // seconds.
    EXPECT_EQ(WaitUntil([&] { return Screen.Find("ComfirmBtn"); }, 10'000), next == winner);
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(ReliefRechargeTest, AFailedDrawNeitherSpinsNorKeepsThePlayer) {
  UseSmallScreenInPortuguese();
  Offer->ShowAgainSwitch = false;
  Show();
  ASSERT_TRUE(Opens("PopupReliefRecharge"));
  EXPECT_EQ(Screen.Find("NotShowToggle"), nullptr);
  SaveAtRest("relief-small");
  // The second reply reports success but carries no result, so the player is told that the draw
  // may have counted.
  for (const auto& [body, words] : {std::pair{R"({"code":"500","message":"Not now"})", "Not now"},
                                    {R"({"code":"200"})", "pode ter contado"}}) {
    Answer(kDrawPath, body);
    Tap("DrawBtn2");
    EXPECT_TRUE(Shows(words));
    EXPECT_TRUE(ComesTo("idle"));
  }
  Tap("CloseButton");
  EXPECT_EQ(NextSteps, 1);
  EXPECT_EQ(Closings, 1);
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(ReliefRechargeTest, ADrawThatADepositHasEndedIsNoLongerOffered) {
  Show();
  ASSERT_TRUE(Shows("Spin for your deposit extra"));
  Deposit(500);
  // Without the new balance the popup can't tell whether the offer still holds, so it stays open.
  // Once the balance can be read, the same tap closes it.
  Answer(ApiPaths::GetAmountInfo.data(), R"({"code":"500","message":"Not now"})");
  Tap("DrawBtn1");
  ASSERT_TRUE(Shows("not available"));
  EXPECT_FALSE(WaitUntil([&] { return Closings > 0; }, 1000)) << "nobody knows the balance";
  Sandbox.ClearFaults();
  Tap("DrawBtn1");
  EXPECT_TRUE(WaitUntil([&] { return Closings == 1; }));
}

TEST_F(ReliefRechargeTest, AnOfferThatTheBalanceReachesIsPassedOver) {
  // A balance equal to the limit already counts as reaching it, so the popup goes to the next step
  // by itself.
  Offer->Amount = Balance();
  Show();
  EXPECT_TRUE(WaitUntil([&] { return NextSteps == 1 && Closings == 1; }));
}
