// Tests the rewards for completing the profile while the server is slow to tell their conditions.

#include "account/security/SecurityScreens.h"
#include "data/AskAgain.h"
#include "data/SmsCaptchaManager.h"
#include "support/QuickTime.h"

namespace {

// Fills in the forms that earn a reward and times what follows while the rewards' conditions are
// slow to come. DelayConditions must run before Confirm, IsTold or SecondsUntil, because it
// creates the clock that they read.
struct BindRewardTest : SecurityScreens {
  void OpenNickname(const QString& name) {
    Dialogs().ShowEditNameWnd({});
    ASSERT_TRUE(Opens("EditNameWnd"));
    Type("NameField", name);
  }
  void FillPhone() {
    Type("PhoneField", kNewPhone);
    Tap("CaptchaButton");
    ASSERT_TRUE(WaitUntil([&] { return !SentCode().isEmpty(); }));
    Type("CodeField", SentCode());
    // The toast that the code was sent must have gone before the next one comes.
    ASSERT_TRUE(WaitUntil([&] { return !Screen.Find("ToastText"); }));
  }
  // Delays the rewards' conditions, and makes the clock run ten times as fast from here on.
  void DelayConditions() {
    // A case may have refused this same path while it filled in its form, and that refusal must
    // not stay in force beside the delay.
    Sandbox.ClearFaults();
    Break(ApiPaths::GetPlayerBonusConditionUrl, "delay", 2000);
    time_.emplace();
  }
  template <class Condition>
  double SecondsUntil(Condition condition) const {
    return time_->SecondsUntil(condition);
  }
  // Taps the button, and expects the answer to show within six seconds in spite of the delay.
  void Confirm(const QString& button, const char* answer) {
    Screen.Finger.Tap(Screen.Find(button));
    EXPECT_LT(SecondsUntil([&] { return Reads("ToastText") == TextOf(answer); }), 6);
  }
  [[nodiscard]] bool IsTold() const {
    return SecondsUntil(
               [] { return Dialogs().CheckOpenDialogWnd(DialogManager::PopupActivityBonusAssetsName); }) < 60;
  }
  [[nodiscard]] int Claims() const { return Sandbox.RequestCount(ApiPaths::PlayerBonusRewardUrl); }

 private:
  std::optional<QuickTime> time_;
};

// One way to earn a reward. FillIn stops before Button is tapped, so that the delay begins when
// the form is ready but nothing has been earned yet. Answer is the key of the toast's text, and
// Amount is the whole balance of a new player after the reward.
struct Earning {
  const char* What;
  int Amount;
  const char* Button;
  const char* Answer;
  void (*FillIn)(BindRewardTest& test);
};
// GoogleTest finds this by its name and prints the case in words instead of as raw bytes.
void PrintTo(const Earning& earning, std::ostream* out) {
  *out << earning.What;
}

struct LateRewardTest : BindRewardTest, testing::WithParamInterface<Earning> {};

TEST_P(LateRewardTest, HoldsNobodyUpAndIsPaidAllTheSame) {
  LogInAsNewPlayer();
  GetParam().FillIn(*this);
  DelayConditions();
  Confirm(GetParam().Button, GetParam().Answer);
  // The action is confirmed while the reward is still open. For a nickname the balance reads 0
  // here and 5 once the popup has come, with a single claim sent.
  EXPECT_EQ(Balance(), 0);
  EXPECT_TRUE(IsTold());
  EXPECT_EQ(Balance(), GetParam().Amount);
  EXPECT_EQ(Claims(), 1);
}

INSTANTIATE_TEST_SUITE_P(
    For, LateRewardTest,
    testing::Values(Earning{"a nickname", 5, "ConfirmButton", "RequestSuccess",
                            [](BindRewardTest& test) { test.OpenNickname("Asha"); }},
                    Earning{"a phone", 10, "VerifyPhoneButton", "BindSuccessful",
                            [](BindRewardTest& test) {
                              test.Dialogs().ShowPopupPhoneVerification(
                                  SmsCaptchaType::Activity_SmsVerifyCode, {});
                              ASSERT_TRUE(test.Opens(DialogManager::PopupPhoneVerificationAssetsName));
                              test.FillPhone();
                            }},
                    Earning{"a phone in the security centre", 10, "EditBtn", "BindSuccessful",
                            [](BindRewardTest& test) {
                              // The window requests the conditions when it opens. Without this fault it would
                              // know them before the code is typed.
                              test.Refuse(ApiPaths::GetPlayerBonusConditionUrl);
                              test.Lobby().OpenSecurityCenterPhoneEmailWnd(true);
                              ASSERT_TRUE(test.Reaches("SecurityCenterPhoneEmailWnd"));
                              test.FillPhone();
                            }},
                    Earning{"a withdrawal account", 15, "EditBtn", "EditWithdrawalAccountSuccessful",
                            [](BindRewardTest& test) {
                              test.Lobby().OpenRookieWnd("rookie");
                              ASSERT_TRUE(test.Reaches("RookieWnd"));
                              test.Press("Channel swiftpay", "UnitBtn");
                              test.FillWallet();
                              test.ScrollTo("EditBtn");
                            }}));

TEST_F(BindRewardTest, ALateRewardIsClaimedOnceAndForHimAloneWhoHasEarnedIt) {
  LogIn();
  DelayConditions();
  // Both changes are confirmed to the player while the conditions are late, yet together they may
  // lead to one claim only.
  for (const char* name : {"Asha", "Ravi"}) {
    OpenNickname(name);
    Confirm("ConfirmButton", "RequestSuccess");
  }
  EXPECT_TRUE(IsTold());
  // A second claim could still follow the popup, so the count is read after the requests have died
  // down.
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_EQ(Claims(), 1);

  Dialogs().ClearAllPopupDialog();
  LogInAsNewPlayer();
  OpenNickname("Mira");
  Confirm("ConfirmButton", "RequestSuccess");
  // Another player logs in while the new one's conditions are delayed. The count stays at 1, so
  // nothing is claimed in the name of the player who has come.
  LogIn();
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_EQ(Claims(), 1);
}

TEST_F(BindRewardTest, ALateTagShowsWhenItComes) {
  const struct {
    const char* Page;
    const char* Tag;
    void (*Open)();
  } cases[] = {
      {"SecurityCenterWnd", "AwardText", [] { Lobby().OpenSecurityCenterWnd(); }},
      {"SecurityCenterPhoneEmailWnd", "AwardText", [] { Lobby().OpenSecurityCenterPhoneEmailWnd(true); }},
      {"PersonalWnd", "RestNameBonusText", [] { Lobby().OpenPersonalWnd(); }},
  };
  LogInAsNewPlayer();
  DelayConditions();
  // The page has to be usable within 6 seconds without its tag, and the tag has to appear on the
  // open page within 60. Since it must be missing at first each time, the answer that the page
  // before has waited for doesn't count for the next.
  for (const auto& [page, tag, open] : cases) {
    SCOPED_TRACE(page);
    open();
    EXPECT_LT(SecondsUntil([&] { return Lobby().IsCurrentWnd(page) && !UILoading::Current()->IsShow(); }), 6);
    EXPECT_FALSE(Screen.Find(tag));
    EXPECT_LT(SecondsUntil([&] { return Screen.Find(tag); }), 60);
    Lobby().ClearWnd();
  }
}

TEST_F(BindRewardTest, ATagComesAfterAnOutageAndStaysInTheNext) {
  LogInAsNewPlayer();
  Refuse(ApiPaths::GetPlayerBonusConditionUrl);
  Lobby().OpenSecurityCenterWnd();
  ASSERT_TRUE(Reaches("SecurityCenterWnd"));
  ASSERT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_FALSE(Screen.Find("AwardText"));
  Sandbox.ClearFaults();
  // The page stays open. Raising this makes it ask again, now that the refusal is gone, and the
  // tag comes without reopening.
  AskAgain().Raise();
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("AwardText"); }));

  Refuse(ApiPaths::GetPlayerBonusConditionUrl);
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  // Without this wait the check could run before the refused answer is in, and would pass whatever
  // the failure did to the tag.
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_TRUE(Screen.Find("AwardText"));
}

}  // namespace
