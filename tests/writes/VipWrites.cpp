/*
 * Each test brings a player to a screen where a reward, draw or jackpot write can be sent, then
 * hands LoseAnswer the write's path, the paths to be requested anew and a lambda that sends it.
 * The fixtures supply the way to the screen, and Taps supplies the way the test runs. All setup
 * has to be finished before LoseAnswer is called, as the lambda should do nothing but set off the
 * write.
 */
#include "agent/centre/AgentCentreFixture.h"
#include "services/jackpot/JackpotService.h"
#include "support/player/WheelSight.h"
#include "vip/club/VIPClubFixture.h"
#include "vip/jackpot/JackpotScreens.h"
#include "vip/jackpot/ranking/JackpotRankSheet.h"
#include "writes/LostAnswer.h"

namespace {

// Standing must name the same club that OpenAsFreshMember opens, here "vip". With another id the
// tests would wait for a reload that this window has no reason to request.
struct VIPWrites : VIPClubFixture, Taps {
  void OpenAsFreshMember() {
    LogInAsNewPlayer();
    Play(1500, 1000, 1000);
    Lobby().OpenVIPClubWnd("vip");
    ASSERT_TRUE(Reaches("VIPClubWnd"));
  }
  const QString Standing = ApiPaths::With(ApiPaths::GetVIPPlayer2, "vip");
};

struct JackpotWrites : JackpotScreens, Taps {
  void OpenJackpot() {
    LogIn();
    Open();
  }
};

struct ReferralWrites : AgentCentreFixture, Taps {};

}  // namespace

// Each TEST_P runs once per value of kTaps, so seven times, as Taps/VIPWrites.LuckyDrawUrl/0 to /6
// for example. A TEST_F of the same fixture runs once and gets no value.
INSTANTIATE_TEST_SUITE_P(Taps, VIPWrites, kTaps);
INSTANTIATE_TEST_SUITE_P(Taps, JackpotWrites, kTaps);
INSTANTIATE_TEST_SUITE_P(Taps, ReferralWrites, kTaps);

// Other chests wait beside the one that is tapped, so HasBrothers is set: further taps of a hasty
// player may claim those as well. "{}" is a success whose data names no payment.
TEST_P(VIPWrites, ApplyVIPRewardUrl) {
  OpenAsFreshMember();
  ScrollTo("TreasureChests");
  LoseAnswer(*this,
             {.Path = ApiPaths::ApplyVIPRewardUrl,
              .Reloads = {Standing, ApiPaths::GetAmountInfo},
              .HasBrothers = true,
              .ProvesNothing = "{}"},
             [&] { Tap("ReceiveBtn"); });
}

// Here the success that proves nothing carries "null", no data at all, instead of an empty object.
TEST_P(VIPWrites, ApplyVIPSpecialRewardUrl) {
  OpenAsFreshMember();
  ScrollTo("SetSpacialBonusObj");
  LoseAnswer(*this,
             {.Path = ApiPaths::ApplyVIPSpecialRewardUrl,
              .Reloads = {Standing, ApiPaths::GetAmountInfo},
              .After = LostAnswer::Button::LivesWhenDone,
              .ProvesNothing = "null"},
             [&] { Tap("DepositBonusBtn"); });
}

// Named for its story and not for its path, because AFriendsChest sends ReceiveBonus too.
TEST_P(VIPWrites, AWeeksLoss) {
  LogInAsNewPlayer();
  Play(3000, 2000, 0);
  // The loss has to be made before the sandbox moves on by seven days, and the window opened after
  // that.
  Sandbox.Control("POST", "day", JsonValue::Object({{"days", 7}}));
  Lobby().OpenWeekLossCompensationWnd("weekly-loss");
  ASSERT_TRUE(Reaches("WeekLossCompensationWnd"));
  LoseAnswer(*this,
             {.Path = ApiPaths::ReceiveBonus,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("ThisWeekEligibleReciveBtn"); });
}

TEST_P(VIPWrites, LuckyDrawUrl) {
  LogIn();
  Lobby().OpenRouletteWnd("vip-wheel");
  ASSERT_TRUE(Reaches("RouletteWnd") && Appears("Wheel"));
  LoseAnswer(*this,
             {.Path = ApiPaths::LuckyDrawUrl,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .After = LostAnswer::Button::LivesWhenDone},
             [&] { Tap("DrawBtn"); });
  // A prize is told after its spin. One that still spins would be told to the next test's player.
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("SpiningMask"); }, 20'000));
}

// The third value is Says and replaces kUnknown. After 500 is typed the player must read "750 ",
// so a mere "couldn't confirm" doesn't match.
TEST_P(JackpotWrites, ApplyJackpotExchange) {
  OpenJackpot();
  ScrollAndTap("RedeemOfferButton");
  ASSERT_TRUE(Opens(DialogManager::PopupJackpotExchangeAssetsName));
  Type("MoneyInputField", "500");
  LoseAnswer(
      *this,
      {ApiPaths::ApplyJackpotExchange, {ApiPaths::ScheduleJackpotExchange, ApiPaths::GetAmountInfo}, "750 "},
      [&] { Tap("SubmitButton"); });
}

TEST_P(JackpotWrites, GiveUpJackpotExchange) {
  LogIn();
  const auto offer = Await(JackpotService::GetJackpotExchangeInfo())->Data;
  // The application is made through the service before the page opens, so that the page finds one
  // to give up. It needs the PeriodId of the current offer.
  ASSERT_TRUE(Await(JackpotService::ApplyExchange(offer->PeriodId, 500))->Data);
  Open();
  ScrollAndTap("GiveUpButton");
  ASSERT_TRUE(Appears("ComfirmBtn"));
  LoseAnswer(*this,
             {ApiPaths::GiveUpJackpotExchange, {ApiPaths::ScheduleJackpotExchange, ApiPaths::GetAmountInfo}},
             [&] { Tap("ComfirmBtn"); });
}

// Opening the page sends this write without a tap, so the lambda is Open itself and the ways of
// tapping don't apply. The prepared answer must be in place before that.
TEST_F(JackpotWrites, SetExchangeResultHasDisplayed) {
  LogIn();
  Answer(ApiPaths::ScheduleJackpotExchange, R"({"siteAmount":77.5,"status":"receivedNotify"})");
  // Says has to be emptied expressly. Left out, it would default to kUnknown and demand words
  // about a write that the player never ordered.
  LoseAnswer(*this, {.Path = ApiPaths::SetExchangeResultHasDisplayed, .Says = {}}, [&] { Open(); });
}

TEST_P(JackpotWrites, ApplyJackpotLottery) {
  OpenJackpot();
  ScrollAndTap("JoinButton");
  ASSERT_TRUE(Opens(DialogManager::PopupJackpotLotteryAssetsName));
  Type("JoinCurrencyInput", "12");
  LoseAnswer(
      *this,
      {ApiPaths::ApplyJackpotLottery, {ApiPaths::GetJackpotLotteryInfo, ApiPaths::GetAmountInfo}, "1,238 "},
      [&] { Tap("SubmitButton"); });
}

TEST_P(JackpotWrites, ReceiveJackpotReward) {
  OpenJackpot();
  ScrollAndTap("RightButton");
  // The reload below is yesterday's ranking, so the sheet must have turned to that day before the
  // claim is sent.
  ASSERT_TRUE(Reads("GameTitleText", TextOf("JackpotRankYesterday")));
  // The template hides this button, so it is clicked from the code.
  const auto& sheet = *Screen.Find<SceneObject>("JackpotRankSheet")->GetComponent<JackpotRankSheet>();
  LoseAnswer(*this,
             {.Path = ApiPaths::ReceiveJackpotReward,
              .Reloads = {ApiPaths::GetJackpotYesterdayRank, ApiPaths::GetAmountInfo},
              .ProvesNothing = R"({"receiveStatus":true})"},
             [&] { sheet.ReceiveButton->Clicked.Raise(); });
}

TEST_P(ReferralWrites, CommissionReceiveRewardUrl) {
  LogIn();
  OpenCentre(AgentTagType::Commission);
  LoseAnswer(*this,
             {.Path = ApiPaths::CommissionReceiveRewardUrl,
              .Reloads = {ApiPaths::CommissionBonusListUrl, ApiPaths::GetAmountInfo},
              .ProvesNothing = "{}"},
             [&] { Tap("GetBonusBtn"); });
}

// GetAmountInfo isn't among the reloads here, unlike in the other tapped writes above. Only the
// roulette's own player info must be requested anew.
TEST_P(ReferralWrites, GetRecommendRouletteSpinUrl) {
  LogInAsNewPlayer();
  Dialogs().ShowPopRecommendRoulettePage();
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Wheel"); }));
  LoseAnswer(*this, {ApiPaths::GetRecommendRouletteSpinUrl, {ApiPaths::GetRecommendRoulettePlayerInfoUrl}},
             [&] { Tap("HubButton"); });
}

TEST_P(ReferralWrites, AFriendsChest) {
  LogIn();
  OpenCentre(AgentTagType::Invite);
  // The chest used below is at index 4, the fifth, so at least five must exist before at(4) is
  // called.
  ASSERT_TRUE(WaitUntil([&] { return AllNamed("ClickBox").size() > 4; }));
  LoseAnswer(*this,
             {.Path = ApiPaths::ReceiveBonus,
              .Reloads = {ApiPaths::GetActivityDetailsUrl, ApiPaths::GetAmountInfo},
              .After = LostAnswer::Button::LivesWhenDone,
              .ProvesNothing = "null"},
             [&] { qobject_cast<ButtonItem*>(AllNamed("ClickBox").at(4))->Clicked.Raise(); });
}
