/*
 * Runs the code field against a sandbox server and checks the requests, the toasts and the wait
 * between two codes. Open builds a form and types the account, which decides whether the button
 * can be used. A tap sends the request, the answer raises a toast, and a code that was sent starts
 * a wait that SmsCaptchaManager stores, so that it outlives the form. Tests therefore collect
 * Toasts before they look at what an answer changed, and move the time themselves with Wait.
 */
#include "ui/inputs/SmsCaptcha.h"

#include "core/common/LocalTime.h"
#include "engine/storage/Paths.h"
#include "localization/MessageLibrary.h"
#include "support/servers/SandboxProcess.h"
#include "support/watch/ConsoleLines.h"
#include "ui/inputs/FormFixture.h"
#include "ui/loading/UILoading.h"

namespace {

using enum SmsCaptchaType;
using Texts = std::vector<std::string>;

const QString kPhone = "9876543210";
const QString kRegisterPath = "/player-api/sendRegisterSmsVerifyCode.html";

struct SmsCaptchaTest : FormFixture {
  // The sandbox is a member, so it exists before this body runs and its address is known before a
  // form can send anything.
  SmsCaptchaTest() { Globals::ApiSettings().SetBaseURL(Sandbox.Url()); }

  void Open(SmsCaptchaType type, const QString& account) {
    // The earlier form goes first, so that the lookups below find the new Account and Code.
    if (Form) Form->Destroy();
    Form = Make(R"(SceneObject {
      anchors.fill: parent
      TextField { objectName: "Account" }
      CodeField { objectName: "Code"; y: 100; width: 340 }
    })");
    Account = Find<TextFieldItem>("Account");
    Code = Unit<SmsCaptcha>("Code");
    // The wait lasts 300 seconds, and the last argument counts how often the input of a code has
    // ended.
    Code->SetData("+91", Account, type, 300, [this] { ++Ended; });
    Tap("Account");
    Keys.Type(account);
  }
  std::string Label() const { return Code->CaptchaButtonText->Text().toStdString(); }

  SandboxProcess Sandbox;
  // It becomes null when the form is deleted, so Open can also follow a test that destroyed the
  // form itself. The two plain pointers below belong to the form and hold only as long as it does.
  QPointer<SceneObject> Form;
  TextFieldItem* Account = nullptr;
  SmsCaptcha* Code = nullptr;
  int Ended = 0;
};

TEST_F(SmsCaptchaTest, SendsOnceCountsDownAndTakesTheCode) {
  // Nine digits are too few for the site's rule, so the button is disabled until the "0" below
  // completes the number.
  Open(Register_SmsVerifyCode, kPhone.chopped(1));
  EXPECT_TRUE(Find("DisableCaptchaButton") && !Find("CaptchaButton"));
  Keys.Type("0");
  EXPECT_FALSE(Find("DisableCaptchaButton"));

  Tap("CaptchaButton");
  // This second tap comes before the answer and the one below during the wait. Neither may send:
  // the four taps of this test make two requests.
  Tap("CaptchaButton");
  EXPECT_EQ(Toasts(), Texts{"Code sent. Codes left today: 9"});
  EXPECT_EQ(Sandbox.LastRequest(kRegisterPath)["body"].ToText(),
            R"({"phoneNumber":"9876543210","countryCode":"+91"})");
  EXPECT_EQ(Label(), "300 S");
  Tap("CaptchaButton");

  const QString sent = Sandbox.Control("GET", "code?to=" + kPhone)["code"].ToText();
  ASSERT_EQ(sent.size(), 6);
  Finger.Tap(QPointF(40, 128));
  Keys.Type(sent);
  Keys.Press(Qt::Key_Return);
  EXPECT_EQ(Code->CaptchaText(), sent);
  EXPECT_EQ(Ended, 1);

  // One millisecond before the end the label still rounds up to a second. The last millisecond
  // frees the button and removes the stored entry.
  Wait(299'999);
  EXPECT_EQ(Label(), "1 S");
  Wait(1);
  EXPECT_EQ(Label(), "Send code");
  EXPECT_FALSE(SmsCaptchaManager::GetSmsCaptcha(kPhone, Register_SmsVerifyCode));
  Tap("CaptchaButton");
  Toasts();
  EXPECT_EQ(Sandbox.RequestCount(kRegisterPath), 2);
}

TEST_F(SmsCaptchaTest, EachKindAsksItsOwnEndpoint) {
  // The index is the number of the type, so this order has to follow the enum. The first six go to
  // a phone, the last three to a mail address.
  const char* const endpoints[] = {
      "sendSmsVerifyCode.html",       "sendSmsVerifyCode.html",     "sendRegisterSmsVerifyCode.html",
      "sendSecurityCenterVerifyCode", "sendActivityVerifyCode",     "sendGuestUpgradeSmsVerifyCode",
      "sendMailVerifyCode",           "sendRegisterMailVerifyCode", "sendGuestUpgradeMailVerifyCode"};
  for (int type = 0; type < std::ssize(endpoints); ++type) {
    const QString path = QString("/player-api/") + endpoints[type];
    // Two types share an endpoint, so the count is compared with the one before rather than with
    // 1.
    const int before = Sandbox.RequestCount(path);
    Open(SmsCaptchaType(type), type < 6 ? kPhone : "asha@example.com");
    Tap("CaptchaButton");
    EXPECT_TRUE(Toasts().at(0).starts_with("Code sent")) << type;
    EXPECT_EQ(Sandbox.RequestCount(path), before + 1) << type;
  }
}

TEST_F(SmsCaptchaTest, TheCoolDownOutlivesTheScreenAndFollowsNumberOrPlayer) {
  Open(Register_SmsVerifyCode, kPhone);
  Tap("CaptchaButton");
  // The form is gone before the answer is awaited, yet the wait begins: after 100 seconds a new
  // form shows 200.
  Form->Destroy();
  Toasts();
  Wait(100'000);

  Open(Register_SmsVerifyCode, kPhone);
  EXPECT_EQ(Label(), "200 S");
  Account->SetText("9000000002");
  EXPECT_EQ(Label(), "Send code");
  Account->SetText(kPhone);
  // The label isn't kept up while the form is inactive, but time counts all the same: 200 less 50
  // leaves 150.
  Form->SetActive(false);
  Wait(50'000);
  Form->SetActive(true);
  EXPECT_EQ(Label(), "150 S");

  // Once a player is logged in, the wait goes by the player. The 150 seconds left on the number
  // don't hold up a new code, and another number then shows the same 300.
  PlayerInformation::Instance().SID = "session";
  PlayerInformation::Instance().SetPlayerData(PlayerInfoData{.Username = "asha"});
  Open(Register_SmsVerifyCode, kPhone);
  Tap("CaptchaButton");
  Toasts();
  Account->SetText("9000000002");
  EXPECT_EQ(Label(), "300 S");
}

TEST_F(SmsCaptchaTest, AStoredEndIsTakenWithCare) {
  const auto labelWithEndIn = [&](int64_t milliseconds) {
    // The end is stored before the form opens, as if an earlier form had left it there.
    SmsCaptchaManager::UseSmsCaptcha(
        kPhone, Register_SmsVerifyCode,
        LocalTime::ToTicks(LocalTime::Now() + std::chrono::milliseconds(milliseconds)));
    Open(Register_SmsVerifyCode, kPhone);
    return Label();
  };
  // An end a whole day ahead is cut to the 300 seconds of the form. One that has passed, or is
  // less than a second away, counts as none and is removed from the store.
  EXPECT_EQ(labelWithEndIn(86'400'000), "300 S");
  EXPECT_EQ(labelWithEndIn(-5), "Send code");
  EXPECT_EQ(labelWithEndIn(900), "Send code");
  EXPECT_TRUE(SmsCaptchaManager::LoadSmsCaptchas().SmsCaptchas.empty());
}

TEST_F(SmsCaptchaTest, TheWaitHoldsWhenItCantBeStored) {
  // A directory in the place of the file makes storing fail, so the wait has to be held in memory.
  ASSERT_TRUE(QDir().mkpath(Paths::Data() + "/smsCaptcha.dat"));
  Open(Register_SmsVerifyCode, kPhone);
  Tap("CaptchaButton");
  Toasts();
  EXPECT_EQ(Label(), "300 S");
}

TEST_F(SmsCaptchaTest, EveryAnswerIsToldAndOnlyACodeThatWasSentStartsTheWait) {
  const auto overlay = UILoading::CreateUniversal(Window.contentItem());
  const auto sent = [](const QString& data) { return R"({"code":"200","data":)" + data + "}"; };
  const std::string notSent = "The code couldn't be sent. Please try again.";
  // The object is left open here; each case adds the kind of limit and the closing brace. A kind
  // without words of its own, such as WEEKLY, is told like FOREVER, without a period.
  const QString limited =
      R"({"sendSuccess":true,"countLimitEnabled":true,"remainingCount":2.0,"smsLimitType":)";
  const struct {
    SmsCaptchaType Type;
    QString Body;
    std::string Toast;
  } cases[] = {
      {Register_SmsVerifyCode, sent(R"({"sendSuccess":true})"), "Code sent"},
      {Register_SmsVerifyCode, sent(limited + R"("MONTHLY"})"), "Code sent. Codes left this month: 2"},
      {Register_SmsVerifyCode, sent(limited + R"("FOREVER"})"), "Code sent. Codes left: 2"},
      {Register_SmsVerifyCode, sent(limited + R"("WEEKLY"})"), "Code sent. Codes left: 2"},
      {Register_SmsVerifyCode, sent(R"({"sendSuccess":false})"), notSent},
      {Register_SmsVerifyCode, sent("null"), notSent},
      {Register_SmsVerifyCode, R"({"code":"SMS_SEND_LIMIT_EXCEED","message":"x"})",
       "You've used all your codes. Please try again later."},
      {Register_SmsVerifyCode, R"({"code":"500","message":"Taken"})", "Taken"},
      {Register_SmsVerifyCode, R"({"code":"500"})",
       MessageLibrary::GetTextString("ServiceConnenctFail").toStdString()},
      {Register_SmsVerifyCode, "<html>",
       "No answer came. Your code may have been sent, so give it a minute."},
      {Register_MailVerifyCode, sent("false"), notSent},
      {Register_MailVerifyCode, R"({"code":"500","message":"Taken"})", "Taken"},
  };
  for (const auto& each : cases) {
    // A case that sent a code leaves a wait for the same number, which would block the button in
    // the next one.
    SmsCaptchaManager::SaveSmsCaptchas({});
    Sandbox.ClearFaults();
    Sandbox.AddFault(JsonValue::Object({{"path", "/player-api/send*"}, {"body", each.Body}}));
    Open(each.Type, each.Type == Register_SmsVerifyCode ? kPhone : "asha@example.com");
    Tap("CaptchaButton");
    EXPECT_TRUE(overlay->IsShow());
    EXPECT_EQ(Toasts(), Texts{each.Toast});
    EXPECT_FALSE(overlay->IsShow());
    const bool wasSent = each.Toast.starts_with("Code sent");
    EXPECT_EQ(Code->IsWaitingSms(), wasSent) << each.Toast;
    // The store has to be filled exactly when the toast says that a code was sent. An unreadable
    // answer starts no wait, although the code may be on its way.
    EXPECT_NE(SmsCaptchaManager::LoadSmsCaptchas().SmsCaptchas.empty(), wasSent) << each.Toast;
  }

  Open(Register_SmsVerifyCode, "");
  // The handler is called directly and awaited, as a tap needs a button that is enabled.
  Await(Code->ClickSendCaptchaButton());
  EXPECT_EQ(Toasts(), Texts{"Enter your phone number or email first."});
  overlay->Destroy();
}

TEST_F(SmsCaptchaTest, PhoneNumbersGoByTheSitesRuleAndWithoutOneByNone) {
  EXPECT_TRUE(SmsCaptcha::CheckPhoneCode(kPhone));
  // The first begins with 1, the second has nine digits and the third eleven.
  for (const char* wrong : {"1876543210", "987654321", "98765432101"})
    EXPECT_FALSE(SmsCaptcha::CheckPhoneCode(wrong)) << wrong;

  const ConsoleLines errors(ConsoleLevel::Error);
  // A broken expression is skipped and logged once for both calls, but the lengths still hold: ten
  // digits pass in spite of the leading 1, and one digit fails.
  Site().PhonePattern->Regex = "([";
  EXPECT_TRUE(SmsCaptcha::CheckPhoneCode("1876543210"));
  EXPECT_FALSE(SmsCaptcha::CheckPhoneCode("1"));
  EXPECT_EQ(errors.All().size(), 1);

  // Site() may not be used after this, as it reads the value that is reset here.
  LobbyGameListData::Instance().SiteData.reset();
  EXPECT_TRUE(SmsCaptcha::CheckPhoneCode("123456789012345"));
  EXPECT_FALSE(SmsCaptcha::CheckSendMailCode("asha@example"));
}

}  // namespace
