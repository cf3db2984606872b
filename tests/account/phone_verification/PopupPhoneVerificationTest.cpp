/*
 * Plays a player's way through the phone verification popup against a sandbox server, and checks
 * the dialogs and errors shown as well as the requests sent. The fixture opens the popup with two
 * callbacks that add words to one string, so a test can tell which of them ran and in what order.
 * The usual path is login, popup, number, SMS code, submit. Proving the phone and claiming the
 * reward are separate requests, and the tests make them fail separately.
 */
#include "account/phone_verification/PopupPhoneVerification.h"

#include "data/PlayerInformation.h"
#include "support/fixtures/PlayFixture.h"

namespace {

struct PhoneVerificationTest : PlayFixture {
  static constexpr auto kKey = DialogManager::PopupPhoneVerificationAssetsName;
  static constexpr auto kNumber = "9123456780";

  void Open() {
    // The blank after "back" keeps the two words apart when both callbacks run, as in "back
    // close".
    Dialogs().ShowPopupPhoneVerification(
        SmsCaptchaType::Activity_SmsVerifyCode, [this] { Ran += "back "; }, [this] { Ran += "close"; });
    ASSERT_TRUE(Opens(kKey));
  }
  // Finds the popup anew at each call and dereferences it unchecked, so call it only while the
  // dialog is open.
  static PopupPhoneVerification& Popup() {
    return *Dialogs().GetOpenDialogWnd(kKey)->FindComponent<PopupPhoneVerification>();
  }
  QString AskForCode() {
    Type("PhoneField", kNumber);
    Tap("CaptchaButton");
    EXPECT_TRUE(WaitUntil([] { return Popup().CaptchaObj->IsWaitingSms(); }));
    return Sandbox.Control("GET", QString("code?to=") + kNumber)["code"].ToText();
  }

  QString Ran;
};

TEST_F(PhoneVerificationTest, TheRightCodePaysTheRewardAndAWrongOneKeepsTheForm) {
  LogInAsNewPlayer();
  Open();
  const QString code = AskForCode();
  Type("CodeField", "1");
  Tap("VerifyPhoneButton");
  // Without this wait the empty Ran below would prove nothing, as the answer could still be under
  // way.
  ASSERT_TRUE(WaitUntil([] { return !Popup().SubmitBtn->IsBusy(); }));
  EXPECT_EQ(Ran, "");

  Type("CodeField", code);
  Save("account/phone-verification");
  Tap("VerifyPhoneButton");
  ASSERT_TRUE(Closes(kKey));
  EXPECT_EQ(Ran, "close");
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/playerBonus/reward"), 1);
  EXPECT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 1; }));
  EXPECT_TRUE(WaitUntil([] { return PlayerInformation::Instance().PlayerData()->IsValidPhone; }));
}

TEST_F(PhoneVerificationTest, WithoutARewardItSaysSoAndClaimsNothing) {
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "profile-tasks"}, {"on", false}}));
  LogInAsNewPlayer();
  Open();
  // From here on the player uses only the keyboard.
  Screen.Keys.Type(AskForCode());
  // No field was tapped after AskForCode, so the typed code arrives only if the focus has moved to
  // the code field by itself.
  Screen.Keys.Press(Qt::Key_Return);
  EXPECT_TRUE(Shows(TextOf("BindSuccessful")));
  EXPECT_EQ(Ran, "close");
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/playerBonus/reward"), 0);
  EXPECT_TRUE(WaitUntil([] { return PlayerInformation::Instance().PlayerData()->IsValidPhone; }));
}

TEST_F(PhoneVerificationTest, NeitherANoNorAFailedClaimPassesInSilence) {
  // Clears the previous fault first, so that just the new one shapes the answer to this tap.
  const auto answer = [this](const char* path, const char* body) {
    Sandbox.ClearFaults();
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", body}}));
    Tap("VerifyPhoneButton");
  };
  LogInAsNewPlayer();
  Open();
  Type("CodeField", AskForCode());
  // The first refusal has the success code 200 but false as data; the second has an error code.
  // Both must read as a failure.
  for (const char* refusal :
       {R"({"code":"200","data":false,"message":"success"})", R"({"code":"9","message":"验证码错误"})"}) {
    answer("/player-api/verifyPlayerPhone", refusal);
    ASSERT_TRUE(Shows(TextOf("BindFailed")));
    // A toast left from the first round would satisfy the check of the second.
    ASSERT_TRUE(WaitUntil([&] { return !Screen.Find("ToastText"); }));
  }
  answer("/activity-api/playerBonus/reward", R"({"code":"9"})");
  EXPECT_TRUE(Shows(TextOf("BindSuccessful")));
  EXPECT_EQ(Ran, "close");
}

TEST_F(PhoneVerificationTest, AProofWhoseAnswerIsLostCounts) {
  LogInAsNewPlayer();
  Open();
  Type("CodeField", AskForCode());
  Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/verifyPlayerPhone"}, {"close", true}}));
  Tap("VerifyPhoneButton");
  ASSERT_TRUE(Closes(kKey));
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/playerBonus/reward"), 1);
}

TEST_F(PhoneVerificationTest, AnAmountAloneTellsOfTheReward) {
  LogInAsNewPlayer();
  Open();
  Type("CodeField", AskForCode());
  // The body has an amount but no list of rewards, and that must be enough to show 37.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", "/activity-api/playerBonus/reward"},
       {"body", R"({"code":"200","data":{"receiveStatus":true,"taskWay":"PHONE","amount":37}})"}}));
  Tap("VerifyPhoneButton");
  EXPECT_TRUE(Opens("PopupActivityBonus") && Shows("37"));
}

TEST_F(PhoneVerificationTest, ANumberIsCheckedAndGivingUpGoesBack) {
  Resize({360, 640});
  LogIn();
  // Eight digits, set before Open because the popup starts with the player's stored number.
  PlayerInformation::Instance().PlayerData()->Phone = "91234567";
  Open();
  EXPECT_TRUE(Popup().PhoneError->isVisible());
  EXPECT_FALSE(Popup().CaptchaObj->CaptchaButton->isVisible());
  EXPECT_FALSE(Popup().SubmitBtn->IsInteractable());
  Save("account/phone-verification-wrong");

  Type("PhoneField", "12345678901234");
  EXPECT_EQ(Popup().PhoneCodeObj->PhoneCode(), "12345678901234");
  EXPECT_TRUE(Popup().PhoneError->isVisible());

  ChangeSite(Json::Read<JsonValue>(
      QByteArray(R"({"phonePattern":{"regex":"^[6-9]\\d{9}$","minLength":10,"maxLength":10}})")));
  // Ten digits, but the pattern wants 6 to 9 in front, so the 5 fails it.
  Type("PhoneField", "5876543210");
  EXPECT_EQ(Popup().PhoneCodeObj->PhoneCode(), "5876543210");
  EXPECT_TRUE(Popup().PhoneError->isVisible());
  EXPECT_FALSE(Popup().CaptchaObj->CaptchaButton->isVisible());
  // Twelve digits: the leading 91 is dropped and the remaining 9876543210 fits the pattern.
  Type("PhoneField", "919876543210");
  EXPECT_EQ(Popup().PhoneCodeObj->PhoneCode(), "9876543210");
  EXPECT_TRUE(Popup().CaptchaObj->CaptchaButton->isVisible());
  Tap("CloseButton");
  EXPECT_EQ(Ran, "back close");
}

}  // namespace
