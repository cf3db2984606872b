/*
 * Takes accounts through their whole life against a sandbox server: registering, logging in and
 * out, guest upgrade, third-party login, password resets and profile edits. Requests are compared
 * with the expected text, and their effect is then read back through the profile or by logging in
 * with the new data. Verification codes come from the sandbox, so a code has to be sent before
 * CodeFor can fetch it. The player singleton, the default headers and the site data are shared
 * state that some tests change on purpose.
 */
#include "services/account/AccountService.h"

#include "core/api/ApiPaths.h"
#include "core/common/DeviceUtils.h"
#include "data/Balance.h"
#include "services/APIService.h"
#include "support/fixtures/ServiceTable.h"

namespace {

using namespace AccountService;

struct AccountServiceTest : SandboxServices {
  AccountServiceTest() { APIService::SetGlobalUserAgent(); }

  static void IsDone(bool done) { EXPECT_TRUE(done); }
  static bool GetsIn(const QString& username, const QString& password) {
    return Await(NormalLogin(username, password))->IsSuccess();
  }
  static Ref<PlayerInfoData> Profile() {
    DropKeptBalances();
    return Await(GetPlayerInfo())->Data;
  }
  // Asks the sandbox for the code it issued to this phone or mail address, in place of reading a
  // real message.
  QString CodeFor(const QString& receiver) const {
    return Sandbox.Control("GET", "code?to=" + receiver)["code"].ToText();
  }

  const QString Phone = "9111111111";
  const QString Mail = "asha@example.org";
};

}  // namespace

TEST_F(AccountServiceTest, AReferredPlayerRegistersLogsInAndOut) {
  // With this switch on, the site demands a code by SMS, so the first registration without one is
  // refused.
  Sandbox.Control("PUT", "site", JsonValue::Object({{"isRegisterSendSms", true}}));
  EXPECT_FALSE(Await(Register(Phone, "secret12", {}, {}, {}, {}, {}, {}, "1", {}))->IsSuccess());
  ExpectRequest("POST /player-api/register",
                {R"("c":null)", R"("validateSignup":null,"verificationType":null)"});

  Await(SendRegisterSmsVerifyCode(Phone, "91"));
  Expect("POST /player-api/register",
         {R"("c":"D100001","v":"promo")", R"("validateSignup":"9111111111","verificationType":"phone")"},
         Register(Phone, "secret12", {}, {}, "D100001", "promo", CodeFor(Phone), {}, "1", {}), IsDone);
  EXPECT_FALSE(GetsIn(Phone, "wrong123"));
  Expect("POST /player-api/passport/login.html",
         {"username=9111111111&password=secret12&captcha=ab&randomKey=cd"},
         NormalLogin(Phone, "secret12", "ab", "cd"),
         [&](const auto& data) { EXPECT_EQ(data->Username, Phone); });
  // The invitation "D100001" given at registration comes back as the referring player 100001,
  // without its letter.
  EXPECT_EQ(Profile()->RecommendUserId, "100001");
  EXPECT_TRUE(Profile()->IsValidPhone);

  auto& player = PlayerInformation::Instance();
  // The token is taken out of the player here, so finding it there again afterwards proves that
  // the account index restored it.
  const QString token = std::exchange(player.WsToken, {});
  Expect("GET /player-api/user/account/index", {}, GetSystemAccountIndexAsync(),
         [&](const auto& data) { EXPECT_EQ(data->SystemData->Username, Phone); });
  EXPECT_FALSE(token.isEmpty());
  EXPECT_EQ(player.WsToken, token);

  // The SID is copied before the logout, which clears it on the client. Starting a session with
  // the old value then shows that the server no longer accepts it.
  const QString session = player.SID;
  Expect("POST /player-api/passport/logout.html", {}, Logout(),
         [&](const auto&) { EXPECT_FALSE(player.IsLogin()); });
  PlayerInformation::BeginSession(session);
  EXPECT_FALSE(Profile()) << "the server has ended it, too";
}

TEST_F(AccountServiceTest, TheCaptchaIdTravelsOnlyWhenTheSiteAsksForCaptchas) {
  for (const bool isOn : {false, true}) {
    LobbyGameListData::Instance().SiteData = PublicConfig();
    LobbyGameListData::Instance().SiteData->CaptchaSwitch = isOn;
    Await(NormalLogin(Phone, "secret12", {}, {}, "solved-one"));
    const JsonValue request = Sandbox.LastRequest("/player-api/passport/login.html");
    // The solved captcha's id goes into the headers, and only when the site's switch is on; the
    // body stays free of captcha fields in both rounds.
    EXPECT_EQ(Json::Write(request["headers"]).contains("solved-one"), isOn);
    EXPECT_FALSE(request["body"].ToText().contains("captcha"));
  }
}

TEST_F(AccountServiceTest, AGuestBecomesAMemberByMailAndKeepsHisMoney) {
  // A missing value and an empty one are kept apart: the first goes out as null, the second as "".
  Expect("POST /player-api/guestRegister", {R"({"hashDeviceNo":")" + GuestName() + R"(","c":null,"v":""})"},
         GuestRegister({}, ""), IsDone);
  Expect("GET /player-api/isShowGuestLogin", {"hashDeviceNo=" + GuestName()}, IsShowGuestLoginAsync(),
         [](const auto& data) { EXPECT_TRUE(data->guest); });
  // A guest logs in with his guest name and uses the raw device id as password.
  ASSERT_TRUE(GetsIn(GuestName(), DeviceUtils::GetPreferredDeviceIdRaw()));
  Await(SendGuestUpgradeMailVerifyCode(Mail));
  Expect("POST /player-api/guestToFormal",
         {R"("validateSignup":"asha@example.org","verificationType":"mail","username":"asha@example.org")"},
         GuestToFormal(Mail, "secret12", "123", CodeFor(Mail), "2", {}, {}, {}), IsDone);
  ASSERT_TRUE(GetsIn(Mail, "secret12"));
  EXPECT_FALSE(Profile()->IsGuestPlayer);
  // The balance of 100 is read after logging in under the mail address, so the upgrade must have
  // kept the guest's account.
  Expect("GET /activity-api/activity/getAmountInfo", {}, GetAmountInfo(),
         [](const auto& data) { EXPECT_EQ(data->AvailableBalanceResult->Balance, Decimal(100)); });
}

TEST_F(AccountServiceTest, AGuestsVerifiedPhoneStaysSoUnlessHeRegistersAnother) {
  // The verified phone stays valid if the guest registers that same number or a mail address.
  // Registering 9222222222 replaces it with a number nobody has verified, so the mark is lost.
  for (const auto& [name, isVerified] : {std::pair(Phone, true), {"9222222222", false}, {Mail, true}}) {
    // Each round registers the same device as a guest, so the sandbox has to start afresh.
    Sandbox.Reset();
    Await(GuestRegister({}, ""));
    ASSERT_TRUE(GetsIn(GuestName(), DeviceUtils::GetPreferredDeviceIdRaw()));
    Await(SendSmsVerifyCode(Phone, "91"));
    ASSERT_TRUE(Await(VerifyPlayerPhone(Phone, CodeFor(Phone)))->IsSuccess());
    ASSERT_TRUE(Await(GuestToFormal(name, "secret12", {}, {}, "1", {}, {}, {}))->IsSuccess());
    EXPECT_EQ(Profile()->IsValidPhone, isVerified) << name.toStdString();
  }
}

TEST_F(AccountServiceTest, TheGoogleIdentityLogsInOnceItHasAnAccount) {
  const QString token = "sandbox-google-test-identity";
  Expect("POST /player-api/thirdparty/check",
         {R"({"accessToken":")" + token + R"(","tokenVendor":"GOOGLE"})"}, ThirdCheck(token, "GOOGLE"),
         [](bool isLinked) { EXPECT_FALSE(isLinked); });
  // Registering with the token and its vendor links the identity, and the check that gave false
  // before now gives true.
  ASSERT_TRUE(Await(Register(Phone, "secret12", token, "GOOGLE", {}, {}, {}, {}, "1", {}))->Data);
  EXPECT_TRUE(Await(ThirdCheck(token, "GOOGLE"))->Data);
  EXPECT_FALSE(Await(ThirdLogin("forged", "GOOGLE"))->IsSuccess());
  Expect("POST /player-api/passport/thirdpart.html", {"accessToken=" + token + "&tokenVendor=GOOGLE"},
         ThirdLogin(token, "GOOGLE"), [&](const auto&) { EXPECT_EQ(Profile()->Username, Phone); });
}

TEST_F(AccountServiceTest, PasswordsAreResetWithACodeOnceAndChangedWithTheOldOne) {
  const QString demo = "9000000001";
  Await(SendSmsVerifyCode(demo, "91"));
  const QString code = CodeFor(demo);
  EXPECT_TRUE(Await(ResetPassword(demo, "second12", "second12", code))->Data);
  // The code was used up by the first reset, so the same one is refused although it was correct.
  EXPECT_FALSE(Await(ResetPassword(demo, "third123", "third123", code))->Data);
  ASSERT_TRUE(GetsIn(demo, "second12"));
  // The current password is second12 by now, so any other old password must be refused.
  EXPECT_FALSE(Await(ChangePasswordAsync("demo1234", "third123", "third123"))->Data);
  EXPECT_TRUE(Await(ChangePasswordAsync("second12", "third123", "third123"))->Data);
  EXPECT_TRUE(GetsIn(demo, "third123"));

  Await(Register(Mail, "first123", {}, {}, {}, {}, {}, {}, "2", {}));
  Await(SendMailVerifyCode(Mail));
  // A reset by mail sends neither the account's name nor a code. Under a different deviceNo it is
  // refused, and the next login proves that first123 still holds; once that account has logged in,
  // the same kind of call succeeds.
  Globals::ApiSettings().DefaultHeaders.Set("deviceNo", "another device");
  EXPECT_FALSE(Await(MailResetPassword("stolen12", "stolen12"))->Data);
  ASSERT_TRUE(GetsIn(Mail, "first123"));
  EXPECT_TRUE(Await(MailResetPassword("second12", "second12"))->Data);
  EXPECT_TRUE(GetsIn(Mail, "second12"));

  for (const QString path :
       {ApiPaths::ResetPassword, ApiPaths::ResetPasswordForMailUrl, ApiPaths::GuestRegister})
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", R"({"code":"200"})"}}));
  for (const auto& success : {ResetPassword(demo, "third123", "third123", "1"),
                              MailResetPassword("third123", "third123"), GuestRegister({}, {})})
    EXPECT_TRUE(Await(success)->Data) << "some servers say no more";
}

TEST_F(AccountServiceTest, NamePictureAndPhoneLast) {
  LogIn();
  QString picture;
  Expect("GET /player-api/getProfileIconPath", {}, GetProfileIconPathAsync(),
         [&](const QStringList& paths) { picture = paths.value(6); });
  // Members that are not being edited are sent as null.
  Expect("POST /player-api/editProfile",
         {R"({"id":"100001","nickname":"Asha","userId":null,"phone":null,"email":null,)"},
         EditProfileAsync("100001", "Asha", picture), IsDone);
  // Here the player's id travels as userId and id is null, the reverse of the edit above.
  Expect("POST /player-api/saveNickname.html", {R"({"id":null,"nickname":"Mira","userId":"100001",)"},
         SaveNickname("Mira", "100001"), IsDone);
  Await(SendSecurityCenterVerifyCode(Phone, "91"));
  // A wrong code is refused without spoiling the right one, which still works on the next line.
  EXPECT_FALSE(Await(VerifyPlayerPhone(Phone, "000000"))->Data);
  EXPECT_TRUE(Await(VerifyPlayerPhone(Phone, CodeFor(Phone)))->Data);
  const auto profile = Profile();
  // The later nickname wins over "Asha", while the picture from the first edit must survive the
  // saving of a nickname alone.
  EXPECT_EQ((QStringList{profile->Nickname, profile->ProfileIcon, profile->Phone}),
            (QStringList{"Mira", picture, Phone}));
}
