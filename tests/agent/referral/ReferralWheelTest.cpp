/*
 * Plays the popup of the referral wheel against the sandbox, as a visitor and as a player: spins,
 * prizes, limits, lost or strange answers, and the loading of its styles. A test opens the popup,
 * spins through a helper that waits until the wheel has stopped, and then compares the prize with
 * the slice under the pointer. The number of spin requests shows whether a tap really spun. A
 * visitor's prize is kept in the preferences, while a player's comes from the server, so the two
 * are checked in different places.
 */
#include "agent/referral/PopRecommendRoulettePage.h"
#include "core/api/ApiPaths.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "services/ServiceCaches.h"
#include "support/fixtures/PlayFixture.h"
#include "support/player/WheelSight.h"
#include "ui/loading/UILoading.h"

namespace {

const QString kWheelPopup = DialogManager::PopRecommendRoulettePageAssetsName;
const QString kWheelSpin = ApiPaths::GetRecommendRouletteSpinUrl;

struct ReferralWheel : PlayFixture {
  void Open() {
    Dialogs().ShowPopRecommendRoulettePage();
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Wheel"); }));
    // Done at every opening, because each popup brings a wheel of its own.
    Hurry(*Screen.Find("Wheel"));
  }
  void Reopen() {
    Dialogs().ClearAllPopupDialog();
    Open();
  }
  // Waits for a new request and then for the wheel to stop. Both are needed: before the request
  // goes out the wheel is not spinning either, so that check alone could pass too early. A tap
  // that sends no request fails here, so tests for a used-up wheel call Tap instead.
  void Spin(const QString& button = "HubButton") {
    // Read before the tap, or a quick request would already be counted in it.
    const int before = Sandbox.RequestCount(kWheelSpin);
    Tap(button);
    ASSERT_TRUE(WaitUntil([&] {
      return Sandbox.RequestCount(kWheelSpin) > before &&
             !Screen.Find("Wheel")->parentItem()->property("spinning").toBool();
    }));
  }
  // Changes the wheel on the server, drops what the services have cached and loads the activities
  // again. Without the last two steps the popup could still open with the old style.
  void Restyle(const JsonValue& order) {
    Sandbox.Control("PUT", "referral-wheel", order);
    ServiceCaches::Clear();
    Await(ActivityData::Instance().GetActivityInfo());
  }
  // Empty when no prize is on screen, so it can be compared and polled without a check for null.
  QString Prize() const {
    const auto* const prize = Screen.Find<TextItem>("BonusRateText");
    return prize ? prize->Text() : QString();
  }
  // The body is sent as it stands, so a caller writes the code and success fields too, or
  // something that is no JSON at all.
  void Answer(const QString& path, const char* body) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", body}}));
  }
};

TEST_F(ReferralWheel, AVisitorSpinsOnceAndHisPrizeWaitsOnTheDevice) {
  Open();
  EXPECT_EQ(Screen.Find<TextItem>("GetTheBonusRateText")->Text(), "100%");
  EXPECT_TRUE(Shows("\n2. Two deposits a day"));
  Save("agent/wheel");
  // Two buttons tapped one after the other must lead to a single spin, as the count at the end of
  // the test confirms.
  Screen.Tap("PlanSpinButton");
  Screen.Tap("HubButton");
  ASSERT_TRUE(WaitUntil([&] { return Prize() == "20%"; }));
  EXPECT_EQ(UnderThePointer(*Screen.Find("Wheel"))["text"], "20%");
  Save("agent/wheel-won");

  Reopen();
  // The prize has outlived the popup, so it was read back from the device.
  EXPECT_EQ(Prize(), "20%");
  EXPECT_FALSE(Screen.Find("PlanSpinButton"));
  Save("agent/wheel-again");
  // With a prize waiting, the hub spins no more. The deposit button sends a visitor to the login
  // instead.
  Tap("HubButton");
  Tap("PlanDepositButton");
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  EXPECT_TRUE(Closes(kWheelPopup));
  EXPECT_EQ(Sandbox.RequestCount(kWheelSpin), 1);
}

TEST_F(ReferralWheel, AVisitorsPrizeThatComesAfterTheWheelWasClosedOrALoginIsKept) {
  // A fault with only a delay: the real answer still comes, but late enough for the popup to be
  // closed or the visitor to log in first.
  Sandbox.AddFault(JsonValue::Object({{"path", kWheelSpin}, {"delay", 300}}));
  for (const bool logsIn : {false, true}) {
    // Clears the prize of the round before, which would otherwise satisfy the wait at once.
    PreferenceData::SetGuestRecommendWheelSpinResult(nullptr);
    Open();
    Tap("HubButton");
    logsIn ? LogIn() : Dialogs().ClearAllPopupDialog();
    EXPECT_TRUE(WaitUntil([] { return bool(PreferenceData::GetGuestRecommendWheelSpinResult()); })) << logsIn;
  }
}

TEST_F(ReferralWheel, APlayerUsesUpHisSpinsAndThenWaits) {
  // Longer words on a small screen, so that the saved pictures show whether the texts fit.
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  LogInAsNewPlayer();
  Open();
  Spin();
  EXPECT_EQ(Prize(), "20%");
  // One of three spins is used, so two remain.
  EXPECT_TRUE(Shows("Giros restantes: 2"));
  Save("agent/wheel-small");
  Spin("PlanSpinButton");
  EXPECT_EQ(Prize(), "10%");
  // The last spin: a countdown appears, and the button for another spin is gone.
  Spin();
  EXPECT_EQ(UnderThePointer(*Screen.Find("Wheel"))["text"], "30%");
  EXPECT_TRUE(Screen.Find("CountdownText"));
  EXPECT_FALSE(Screen.Find("PlanSpinButton"));
  Save("agent/wheel-used-up");
  // No spins are left, so this tap sends nothing and the count below stays at 3.
  Tap("HubButton");
  Tap("PlanDepositButton");
  EXPECT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(Sandbox.RequestCount(kWheelSpin), 3);
}

TEST_F(ReferralWheel, ADepositThatIsPaidMeanwhileUsesThePrizeUp) {
  LogInAsNewPlayer();
  Open();
  Spin();
  ASSERT_EQ(Prize(), "20%");
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  // The deposit was made behind the program's back. The refreshed balance is what lets the popup
  // notice it and drop the prize.
  Await(RefreshBalance());
  EXPECT_TRUE(WaitUntil([&] { return Prize() == ""; }));
}

TEST_F(ReferralWheel, ARefusalOrAStrangeResultLeavesTheWheelUsableAndStoresNothingForAPlayer) {
  LogInAsNewPlayer();
  Open();
  Answer(kWheelSpin, R"({"code":"1","success":false,"message":"Not today"})");
  Spin();
  EXPECT_TRUE(Shows("Not today"));
  Sandbox.ClearFaults();
  // A success whose rate of 0.77 is on no slice, so the search for the slice gives -1 and the
  // wheel has nowhere to stop.
  Answer(kWheelSpin,
         R"({"code":"200","success":true,"data":{"bonusType":"rate","bonusRate":0.77,"recordId":"r"}})");
  // Read after the refused spin, so that the one refresh expected belongs to the strange result.
  const int refreshes = Sandbox.RequestCount(ApiPaths::GetRecommendRoulettePlayerInfoUrl);
  Spin();
  EXPECT_TRUE(Log.join('\n').contains("awardIndex is -1."));
  // The wheel has not been left turned towards a slice that was not won.
  EXPECT_EQ(Screen.Find("Wheel")->property("angle"), 0);
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetRecommendRoulettePlayerInfoUrl), refreshes + 1);
  EXPECT_FALSE(PreferenceData::GetGuestRecommendWheelSpinResult());
  Sandbox.ClearFaults();
  Spin();
  // The first prize in the server's order, so neither of the two answers set above had used up a
  // spin.
  EXPECT_EQ(Prize(), "20%");
}

TEST_F(ReferralWheel, ASpinWithoutAReadableAnswerSaysSoAndLeavesTheWheelUsable) {
  LogInAsNewPlayer();
  Open();
  // Not JSON, so the popup cannot tell whether the spin counted. It says so and asks for the
  // player's state again.
  Answer(kWheelSpin, "<html>");
  const int refreshes = Sandbox.RequestCount(ApiPaths::GetRecommendRoulettePlayerInfoUrl);
  Spin();
  EXPECT_TRUE(Shows("We couldn't confirm your spin"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetRecommendRoulettePlayerInfoUrl), refreshes + 1);
  Sandbox.ClearFaults();
  Spin();
  EXPECT_EQ(Prize(), "20%");
  // Here the connection is closed without an answer, yet the server has taken the spin. The prize
  // moves on from 20% to 10%, and the wheel has to end on that slice.
  Sandbox.AddFault(JsonValue::Object({{"path", kWheelSpin}, {"close", true}}));
  Spin();
  EXPECT_EQ(Prize(), "10%");
  EXPECT_EQ(UnderThePointer(*Screen.Find("Wheel"))["text"], "10%") << "the spin had counted";
}

TEST_F(ReferralWheel, SpinsThatCannotBeLoadedAreAskedAgain) {
  LogInAsNewPlayer();
  // Set before opening, so the popup's first look at the player's spins fails and it offers a
  // reload instead of a spin.
  Answer(ApiPaths::GetRecommendRoulettePlayerInfoUrl, R"({"code":"1","success":false})");
  Open();
  EXPECT_FALSE(Screen.Find("PlanSpinButton"));
  Save("agent/wheel-failed");
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("PlanSpinButton") && !Screen.Find("ReloadButton"); }));
}

TEST_F(ReferralWheel, ASpinThatTheServerGivesBackLateIsOfferedAllTheSame) {
  LogInAsNewPlayer();
  // No spins left, and the countdown runs out while the server still answers the same.
  Answer(ApiPaths::GetRecommendRoulettePlayerInfoUrl,
         R"({"code":"200","success":true,"data":{"spinCount":0,"rewardCount":2,"nextSpinTime":1000}})");
  Open();
  ASSERT_TRUE(Shows("00:00:00"));
  EXPECT_FALSE(Screen.Find("PlanSpinButton"));
  Sandbox.ClearFaults();
  // Nothing is tapped after the faults are cleared, so the popup has to ask again by itself.
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("PlanSpinButton"); }));
}

TEST_F(ReferralWheel, WithoutAWheelItSaysSoAndCloses) {
  Answer(ApiPaths::ActivityInfoUrl, R"({"code":"200","success":true,"data":{}})");
  // The activities already loaded and the cached answers both have to go, or the popup would find
  // the wheel there and never ask.
  ActivityData::Instance().CloseActivityData();
  ServiceCaches::Clear();
  int closes = 0;
  Dialogs().ShowPopRecommendRoulettePage([&] { ++closes; });
  EXPECT_TRUE(Shows(TextOf("CommonErrorMessage")));
  EXPECT_EQ(closes, 1);
  // The loading screen must not stay behind when the popup gives up.
  EXPECT_TRUE(WaitUntil([] { return !UILoading::Current()->IsShow(); }));
}

TEST_F(ReferralWheel, AStyleThatCannotBeLoadedClosesThePopup) {
  // Without this asset the default style cannot be built, so the popup has to close and call back
  // once.
  Screen.Assets.Remove("RecommendWheel_Default");
  int closes = 0;
  Dialogs().ShowPopRecommendRoulettePage([&] { ++closes; });
  ASSERT_TRUE(WaitUntil([&] { return closes == 1; }));
  EXPECT_TRUE(Closes(kWheelPopup));
  EXPECT_TRUE(WaitUntil([] { return !UILoading::Current()->IsShow(); }));
}

TEST_F(ReferralWheel, EveryStyleLoadsAndTheTickHidesThePopupForToday) {
  for (const QString style : {"KX7", "KX9", "Kx10", "KX11", "a", "b", "c", "custom"}) {
    Restyle(JsonValue::Object({{"style", style}}));
    Reopen();
    // Waits until the new style is in place: only "custom" has a bare wheel, the others must not.
    ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Wheel")->property("bare") == (style == "custom"); }));
    Save("agent/wheel-style-" + style);
  }
  Tap("NotShowButton");
  EXPECT_FALSE(PreferenceData::IsShowRecommendWheelByToDay());
}

TEST_F(ReferralWheel, APictureThatFailsDoesNotHoldBackTheOthers) {
  // Two pictures are missing and one has an empty address. The one for the spin button comes last,
  // so it only arrives if the failures before it do not stop the loading.
  const JsonValue pictures = JsonValue::Object({{"img_light", "/demo/missing.gif"},
                                                {"img_main2", ""},
                                                {"img_main", "/demo/missing.png"},
                                                {"btn_spin", "/demo/gift.gif"}});
  Restyle(JsonValue::Object({{"style", "custom"}, {"pictures", pictures}}));
  Open();
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("Wheel")->property("bareHub").toBool(); }));
}

TEST_F(ReferralWheel, OfTwoSwitchesOnlyTheSecondStays) {
  Open();
  const auto popup = Dialogs().GetOpenDialogWnd(kWheelPopup)->FindComponent<PopRecommendRoulettePage>();
  popup->ForceSwitch(RecommendWheelRouletteType::KX9);
  // Asked for without waiting for the first switch, so the two overlap.
  popup->ForceSwitch(RecommendWheelRouletteType::Kx10);
  ASSERT_TRUE(WaitUntil(
      [&] { return Screen.Find("Wheel")->property("metal") == 2 && !UILoading::Current()->IsShow(); }));
  // A single child shows that the first style was not left in the host beside the second.
  EXPECT_EQ(popup->RouletteHost->childItems().size(), 1);
}

}  // namespace
