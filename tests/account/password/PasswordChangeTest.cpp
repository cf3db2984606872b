/*
 * Drives the reset-password window as a player would and compares what the client remembers
 * afterwards. The tests that check stored passwords log in, put a name and password into both
 * stores with Remember, open the window and submit three fields. Saved then reads the account list
 * back, while PreferenceData gives the password kept for the next login.
 */
#include "account/AccountScreens.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "data/account/AccountManager.h"

namespace {

struct PasswordChange : AccountScreens {
  void Open() {
    Lobby().OpenSecurityCenterResetPasswordWnd();
    ASSERT_TRUE(Reaches("SecurityCenterResetPasswordWnd"));
  }
  void FillIn(const QString& old, const QString& chosen, const QString& repeated) {
    Type("OldPasswordInput", old);
    Type("NewPasswordInput", chosen);
    Type("ConfirmPasswordInput", repeated);
  }
  void Submit(const QString& old, const QString& chosen, const QString& repeated) {
    FillIn(old, chosen, repeated);
    Tap("EditBtn");
  }
  // Writes the pair to the preferences and to the account list, because the tests check the two
  // places separately.
  static void Remember(const QString& name, const QString& password) {
    PreferenceData::SetLoginUserName(name);
    PreferenceData::SetLoginPassword(password);
    AccountManager::UseAccount(name, password);
  }
  // A name missing from the list gives an empty string, so a comparison with an expected password
  // fails. The match is case-sensitive.
  static QString Saved(const QString& name) {
    for (const auto& account : Await(AccountManager::LoadAccounts()).Accounts) {
      if (account.Username == name) return account.Password;
    }
    return {};
  }
};

TEST_F(PasswordChange, TheNewPasswordIsRememberedOnceTheServerHasIt) {
  Sandbox.Control("POST", "ask-new-password", JsonValue::Object({{"username", "9000000001"}}));
  LogIn();
  Remember("9000000001", "demo1234");
  Open();
  // The wrong old password does reach the server, and its refusal must leave both the stored
  // password and the popup flag as they were.
  Submit("wrong123", "fresh567", "fresh567");
  ASSERT_TRUE(IsAsked(ApiPaths::ChangePasswordUrl, 1));
  EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "demo1234");
  EXPECT_TRUE(PlayerInformation::Instance().PlayerData()->IsShowResetPopup);

  Submit("demo1234", "fresh567", "fresh567");
  ASSERT_TRUE(Shows("has been changed") && Reaches("LobbyHomeWnd"));
  EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "fresh567");
  EXPECT_EQ(Saved("9000000001"), "fresh567");
  EXPECT_FALSE(PlayerInformation::Instance().PlayerData()->IsShowResetPopup);
}

TEST_F(PasswordChange, ItIsRenewedUnderTheNameThatThePlayerHasTyped) {
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", "asha@example.com"}, {"password", "demo1234"}}));
  LogIn("asha@example.com");
  // Differs from the login name in case alone. An entry renewed under the server's spelling would
  // not be found by Saved below.
  Remember("Asha@Example.com", "demo1234");
  Open();
  Submit("demo1234", "fresh567", "fresh567");
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_EQ(Saved("Asha@Example.com"), "fresh567");
}

TEST_F(PasswordChange, AfterALostAnswerBothAreKeptForTheNextStart) {
  LogIn();
  Remember("9000000001", "demo1234");
  Open();
  // With the connection closed, the client can't know which password counts now, so it keeps both,
  // the old one first.
  Break(ApiPaths::ChangePasswordUrl, "close");
  Submit("demo1234", "fresh567", "fresh567");
  EXPECT_TRUE(Shows("may have changed"));
  EXPECT_TRUE(Lobby().IsCurrentWnd("SecurityCenterResetPasswordWnd"));
  EXPECT_EQ(Await(RememberedLogin::Load()).Passwords, (std::vector<QString>{"demo1234", "fresh567"}));
}

TEST_F(PasswordChange, AnotherRememberedAccountKeepsItsPassword) {
  LogIn();
  Remember("9000000777", "demo1234");
  Open();
  FillIn("demo1234", "fresh567", "fresh567");
  // The tap puts the focus into the last field, so that Return submits the form in place of
  // EditBtn.
  Tap("ConfirmPasswordInput");
  Screen.Keys.Press(Qt::Key_Return);
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_EQ(Await(PreferenceData::GetLoginPassword()), "demo1234");
  EXPECT_EQ(Saved("9000000777"), "demo1234");
}

TEST_F(PasswordChange, TheFieldsSayWhatIsWrong) {
  LogIn();
  Open();
  // The space, the hyphen and the accented letter are dropped, and the remaining 15 characters are
  // cut to 12.
  Type("OldPasswordInput", "a b-é1234567890xyz");
  EXPECT_EQ(Screen.Find<TextFieldItem>("InputField")->Text(), "ab1234567890");
  Submit("demo1234", "demo1234", "demo1234");
  EXPECT_TRUE(Shows("must differ"));
  Submit("demo1234", "fresh567", "fresh568");
  EXPECT_TRUE(Shows("don't match"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::ChangePasswordUrl), 0);
  Save("account/password");

  // Five characters are too few for the tip, yet this form is sent: the request count goes from 0
  // to 1 and the window stays open.
  Submit("demo1234", "short", "short");
  EXPECT_EQ(Reads("TipsText"), "6 to 12 letters or digits");
  EXPECT_TRUE(IsAsked(ApiPaths::ChangePasswordUrl, 1));
  EXPECT_TRUE(Lobby().IsCurrentWnd("SecurityCenterResetPasswordWnd"));
}

}  // namespace
