/*
 * Drives the account's security page, its forms and the phone window against a sandbox server, and
 * checks what the player sees, what is sent and what is paid. A window test logs in, opens the
 * page through the fixture, taps and types, and then reads the screen, the sandbox's record of
 * requests or the balance. Faults are set per API path just before the step that should meet them,
 * and must be cleared before a step that should succeed. Only the test of the security level calls
 * its rule directly, without a screen.
 */
#include "account/LogoutQuestion.h"
#include "account/security/SecurityRules.h"
#include "account/security/SecurityScreens.h"
#include "data/Balance.h"
#include "services/wallet/WithdrawService.h"
#include "support/QuickTime.h"

namespace {

// The assertions in these helpers end only the helper when they fail, not the test that called it.
// The test then goes on with the wrong window, so the first reported failure is the one to look
// at.
struct SecurityCenter : SecurityScreens {
  void Open() {
    Lobby().OpenSecurityCenterWnd();
    ASSERT_TRUE(Reaches("SecurityCenterWnd") && Appears("ResetPasswordArea"));
  }
  void Back() {
    Tap("BackButton");
    ASSERT_TRUE(Reaches("SecurityCenterWnd"));
  }
  // Gives an empty text both when the row has no visible button and when the button has no text. A
  // test that expects "" therefore says that the row offers nothing to press, not that the row
  // exists.
  QString ButtonOf(const QString& row) const {
    const QQuickItem* const button = Inside(row, "ItemButton");
    return button ? button->property("text").toString() : QString();
  }
  void OpenPhoneWindow() {
    Press("PhoneArea", "ItemButton");
    ASSERT_TRUE(Reaches("SecurityCenterPhoneEmailWnd"));
  }
  // The sandbox has no code for the number until the tap on CaptchaButton has reached it, so the
  // helper waits for one before it types. The number must be typed first, because SentCode looks
  // the code up by kNewPhone.
  void TypeTheSentCode() {
    Type("PhoneField", kNewPhone);
    Tap("CaptchaButton");
    ASSERT_TRUE(WaitUntil([&] { return !SentCode().isEmpty(); }));
    Type("CodeField", SentCode());
  }
  static bool IsBusy() { return UILoading::Current()->IsShow(); }
  // Hands the form a channel made from JSON instead of one that the server lists, so a test can
  // show combinations of fields that the sandbox's own channels needn't have.
  void OpenForm(const QString& channel) {
    Lobby().OpenSecurityCenterBindWnd(Json::Read<MonetaryInfoData>(channel.toUtf8()), {}, {});
    ASSERT_TRUE(Reaches("SecurityCenterBindWnd"));
  }
};

TEST(SecurityRulesTest, TheLevelCountsWhatApplies) {
  using enum SecurityLevel;
  // Each item is absent (-), open (o) or done (x): the phone, the withdrawal account, the password.
  const std::pair<QString, SecurityLevel> kCases[] = {
      {"ooo", VeryWeak}, {"oox", Moderate}, {"xox", Moderate}, {"xxo", Moderate}, {"xxx", Highest},
      {"-xx", Highest},  {"x-x", Highest},  {"--o", VeryWeak}, {"---", Unknown},  {"o--", Highest}};
  // A '-' in the third place leaves out the whole player, not just his password, so the first
  // letter then tells only whether the site shows the phone. For "xxo" two of three items are
  // done, which is Moderate; for "-xx" both of the two that apply are done, which is Highest.
  for (const auto& [items, level] : kCases) {
    PublicConfig site;
    site.IsShowBindPhone = items[0] != '-';
    site.IsShowBindAccount = items[1] != '-';
    PlayerInfoData player;
    // The number is filled in for each case, so an open phone is one that is known but not
    // verified. The level must follow IsValidPhone and not the mere presence of a number.
    player.Phone = "9000000002";
    player.IsValidPhone = items[0] == 'x';
    player.IsShowResetIcon = items[2] == 'o';
    const auto accounts = std::make_shared<FundAccountInfoData>();
    accounts->CryptoDatas.emplace_back().HasAccount = items[1] == 'x';
    EXPECT_EQ(SecurityRules::LevelOf(site, items[2] == '-' ? Ref<PlayerInfoData>() : player, accounts), level)
        << qPrintable(items);
  }
}

TEST_F(SecurityCenter, ShowsTheBoundAccountsOfEachKind) {
  LogIn();
  Open();
  EXPECT_EQ(Reads("LevelText"), "Highest");
  EXPECT_TRUE(Screen.Find("Channel usdt"));
  EXPECT_EQ(ButtonOf("PhoneArea"), "");
  EXPECT_FALSE(Screen.Find("EmailAddressArea"));
  Press("LegalBtn");
  EXPECT_TRUE(Shows("000012345678"));
  EXPECT_FALSE(Screen.Find("Channel usdt") || Screen.Find("Channel vcpay"));
  Save("account/security-highest");

  // The rule changes while the page is open. The test then visits another window and comes back
  // before it opens the form, which must now lack its save button and show the account as
  // read-only.
  Sandbox.Control("PUT", "withdraw-rules", JsonValue::Object({{"playerUpdateAccount", false}}));
  Press("ResetPasswordArea", "ItemButton");
  ASSERT_TRUE(Reaches("SecurityCenterResetPasswordWnd"));
  Back();
  // The return shows the usdt channel again, so the page has gone back to its first tab. That is
  // why LegalBtn must be pressed a second time before the bank card can be found.
  ASSERT_TRUE(Appears("Channel usdt"));
  Press("LegalBtn");
  Press("Channel bankcard");
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd") && Shows("Lotus Demo Bank"));
  EXPECT_FALSE(Screen.Find("EditBtn"));
  EXPECT_TRUE(Screen.Find("Field account")->findChild<TextFieldItem*>()->IsReadOnly());
  Save("account/security-locked");
}

TEST_F(SecurityCenter, ABoundAccountShowsInItsRowAndIsRewardedOnce) {
  LogInAsNewPlayer();
  Open();
  EXPECT_EQ(Reads("LevelText"), "Moderate");
  EXPECT_EQ(ButtonOf("AccountItem"), "");
  Save("account/security");
  Press("Channel usdt");
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd"));
  Type("Field address", "short");
  EXPECT_FALSE(CanSubmit());
  Save("account/security-bind");

  const QString address = "TDemo00000000000000000000000000042";
  Type("Field address", address);
  // The address alone is long enough now, but the form must stay closed until a network is chosen
  // as well. The earlier check with "short" can't show this, since both were wanting then.
  EXPECT_FALSE(CanSubmit()) << "over which network?";
  ChooseNetwork();
  // The first save is refused and goes through the Return key, the second succeeds and goes
  // through the button. So both ways to submit are covered, and the form is shown to stay usable
  // after a refusal. The tap on the field gives it the focus that the key needs.
  Refuse(ApiPaths::UpdatePlayerAccountURL);
  Tap("Field address");
  Screen.Keys.Press(Qt::Key_Return);
  ASSERT_TRUE(Shows("couldn't be saved"));
  Sandbox.ClearFaults();
  Press("EditBtn");
  ASSERT_TRUE(Shows("Withdrawal account saved"));
  ExpectRequest("POST " + ApiPaths::UpdatePlayerAccountURL, {R"("accountType":"TRC20")", address});
  Back();
  EXPECT_EQ(Screen.Find("Channel usdt")->property("infoValues").toStringList(),
            (QStringList{address, "TRC20"}));
  // Saving the account pays nothing by itself. The reward of 15 comes only with the press on the
  // row's button below, and the button must then vanish so that it can't be claimed again.
  EXPECT_EQ(Balance(), 0);
  Save("account/security-due");

  Press("AccountItem", "ItemButton");
  CloseReward();
  EXPECT_TRUE(WaitUntil([&] { return ButtonOf("AccountItem").isEmpty(); }));
  EXPECT_EQ(Balance(), 15);
}

TEST_F(SecurityCenter, ASaveWhoseAnswerIsLostIsLookedUp) {
  LogInAsNewPlayer();
  Open();
  Press("Channel usdt");
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd"));
  const QString address = "TDemo00000000000000000000000000042";
  Type("Field address", address);
  ChooseNetwork();
  // The reply can't be read, so the client knows neither success nor failure. It must say that the
  // account may have been saved, and keep the typed address for another try.
  Break(ApiPaths::UpdatePlayerAccountURL, "body", "no envelope");
  Press("EditBtn");
  ASSERT_TRUE(Shows("may have been saved"));
  EXPECT_EQ(Screen.Find("Field address")->findChild<TextFieldItem*>()->Text(), address);
  // This time the connection closes without a reply, yet the save must end in success. The client
  // can't have learned that from the answer to the save, so it has to come from looking at the
  // account on file.
  Break(ApiPaths::UpdatePlayerAccountURL, "close");
  Press("EditBtn");
  EXPECT_TRUE(Shows("Withdrawal account saved"));
}

TEST_F(SecurityCenter, ASavedAccountHoldsWhileTheServerStillTellsTheOldOne) {
  LogIn();
  for (const QString path : {ApiPaths::GetFundAccountURL, ApiPaths::GetWithdrawFieldsURL})
    Break(path, "late", 9000);
  // Reads the form's fields before the save, while the old account is still on file. The new
  // number must later win over what this read brought.
  ASSERT_TRUE(Await(WithdrawService::GetWithdrawFieldsAsync("bankcard", ""))->IsSuccess());
  Open();
  Press("LegalBtn");
  Press("Channel bankcard");
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd"));
  const QString number = "111122223333";
  // Looks the field up anew at each call, because the same name is used in the security form and
  // later in the withdrawal window. A pointer kept from the first window would not serve for the
  // second.
  const auto field = [&] { return Screen.Find("Field account")->findChild<TextFieldItem*>()->Text(); };
  Type("Field account", number);
  const QuickTime time;
  Press("EditBtn");
  ASSERT_TRUE(Shows("Withdrawal account saved"));
  EXPECT_EQ(field(), number);
  Back();
  // Counts the reads so far, so that the test can wait for one more after the refresh. Without
  // that wait the row could be checked before the old account had been asked for again, and the
  // test would prove nothing.
  const int reads = Sandbox.RequestCount(ApiPaths::GetFundAccountURL);
  Await(RefreshBalance());
  ASSERT_TRUE(IsAsked(ApiPaths::GetFundAccountURL, reads + 1));
  EXPECT_TRUE(Shows(number) && !Shows("000012345678"));
  Lobby().OpenWithdrawWnd();
  ASSERT_TRUE(Appears("Field account"));
  EXPECT_EQ(field(), number);
}

TEST_F(SecurityCenter, NoFinishedJobWaitsForWhatIsReadAnew) {
  constexpr int kMostSeconds = 10;
  LogInAsNewPlayer();
  Open();
  Press("Channel usdt");
  Type("Field address", "TDemo00000000000000000000000000042");
  ChooseNetwork();
  Break(ApiPaths::GetFundAccountURL, "delay", 60'000);
  {
    // The block ends this QuickTime before the next one is made for the password and the logout.
    const QuickTime time;
    Press("EditBtn");
    // The wait below ends as soon as nothing is loading. If the save had not yet begun, it would
    // end at once and the limit of 10 seconds would hold without meaning anything.
    ASSERT_TRUE(IsBusy());
    EXPECT_LT(time.SecondsUntil([] { return !IsBusy(); }), kMostSeconds) << "a linked account";
    EXPECT_TRUE(Shows("Withdrawal account saved"));
  }
  Lobby().OpenSecurityCenterResetPasswordWnd();
  Type("OldPasswordInput", "fresh1234");
  for (const char* field : {"NewPasswordInput", "ConfirmPasswordInput"}) Type(field, "fresh567");
  // These reads follow a changed password or a logout and take 60 seconds here. Both jobs must end
  // within kMostSeconds all the same, so neither may wait for them.
  for (const QString path : {ApiPaths::GetPlayerInfo, ApiPaths::IsShowGuestLogin})
    Break(path, "delay", 60'000);
  const QuickTime time;
  Press("EditBtn");
  const auto isClosed = [] { return !Lobby().IsCurrentWnd("SecurityCenterResetPasswordWnd"); };
  EXPECT_LT(time.SecondsUntil(isClosed), kMostSeconds) << "a changed password";

  bool isOut = false;
  LogoutQuestion::Ask(LogoutQuestion::Advice::None, [&] { isOut = true; });
  Tap("ComfirmBtn");
  EXPECT_LT(time.SecondsUntil([&] { return isOut; }), kMostSeconds) << "a logout";
}

TEST_F(SecurityCenter, BanksThatFailedAloneCanBeAskedAgain) {
  LogInAsNewPlayer();
  Refuse(ApiPaths::BankListUrl);
  Open();
  Press("LegalBtn");
  Press("Channel bankcard");
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd") && Appears("RetryBanksBtn"));
  // Without the list of banks there is nothing to choose from, so the form shows neither its
  // fields nor its save button. Only the retry is offered, and it must bring both back without
  // leaving the window.
  EXPECT_FALSE(Screen.Find("EditBtn") || Screen.Find("Field account"));
  Save("account/security-no-banks");
  Sandbox.ClearFaults();
  Press("RetryBanksBtn");
  EXPECT_TRUE(Appears("Field account") && Appears("EditBtn"));
}

TEST_F(SecurityCenter, TheFormSendsALoneProtocolAndEmptyOptionalFields) {
  LogIn();
  const QString protocol = R"({"formInputName":"accountType","fieldName":"Network","value":"B"})";
  const QString types = R"("channelId":"9","typeList":[{"code":"A","name":"a"},{"code":"B","name":"b"}])";
  const std::pair<QString, QString> kCases[] = {
      {QString(R"({%1,"fields":[%2]})").arg(types, protocol), R"("accountParams":{"accountType":"B"})"},
      {R"({"fields":[{"formInputName":"memo","fieldName":"Memo"}]})", R"("accountParams":{"memo":""})"},
      {"{}", R"("accountParams":{})"}};
  // The server answers each save with false, so no account gets bound and the next case starts
  // from the same state. The counter makes each round wait for its own request: 1, then 2, then 3.
  Answer(ApiPaths::UpdatePlayerAccountURL, "false");
  int saves = 0;
  for (const auto& [channel, sent] : kCases) {
    OpenForm(channel);
    Press("EditBtn");
    ASSERT_TRUE(IsAsked(ApiPaths::UpdatePlayerAccountURL, ++saves) && Shows("couldn't be saved"));
    ExpectRequest("POST " + ApiPaths::UpdatePlayerAccountURL, {sent});
    Lobby().ClearWnd();
  }
  // The protocol field still carries the value "B", but the channel has no typeList. A value
  // without a list to choose it from must not make the form ready to submit.
  OpenForm(QString(R"({"fields":[%1]})").arg(protocol));
  EXPECT_FALSE(CanSubmit()) << "there is no protocol to choose";
}

TEST_F(SecurityCenter, AnotherAddressHasNeitherTheNetworkNorTheMemoOfTheOneOnFile) {
  // The bound address is 34 letters T, and begun is its first 32. Going one letter too far and
  // back keeps network and memo, while begun + 'x' departs from the old address and loses both.
  // Returning from a wholly different address brings back the memo, but the network must be chosen
  // again.
  const QString old(34, 'T'), fresh(34, 'x'), begun = old.chopped(2);
  // The addresses that are typed over the bound one, one after another, and whether the form then still has
  // the network and the memo.
  const std::tuple<QStringList, bool, bool> kCases[] = {
      {{old + 'x', old}, true, true},  // a slip of the finger
      {{begun, old, ' ' + old}, true, true}, {{begun, begun + 'x'}, false, false},
      {{old + "xxx"}, false, false},  // pasted, and begins alike
      {{"", fresh}, false, false},           {{fresh, old}, false, true},
  };
  const QString channel = R"({"hasAccount":true,"updateAccount":true,"channelId":"9",
      "typeList":[{"code":"A","name":"Net A"},{"code":"B","name":"Net B"}],"fields":[
      {"formInputName":"accountType","fieldName":"Network","value":"B"},
      {"formInputName":"address","fieldName":"Address","required":true,"value":"%1"},
      {"formInputName":"memo","fieldName":"Memo","value":"111"}]})";
  LogIn();
  for (const auto& [addresses, hasNetwork, hasMemo] : kCases) {
    SCOPED_TRACE(qPrintable(addresses.join(", ")));
    OpenForm(channel.arg(old));
    const auto field = [&](const char* name) { return Screen.Find(name)->findChild<TextFieldItem*>(); };
    // Each text is set in one step, so the form sees exactly the listed stages and no letters in
    // between. What counts is the whole sequence, not just the last address.
    for (const QString& address : addresses) field("Field address")->SetText(address);
    EXPECT_EQ(Screen.Find("DropDownBtn")->property("text").toString() == "Net B", hasNetwork);
    EXPECT_EQ(CanSubmit(), hasNetwork);
    EXPECT_EQ(field("Field memo")->Text(), hasMemo ? "111" : "");
    Lobby().ClearWnd();
  }
}

TEST_F(SecurityCenter, ThePhoneWindowSaysWhatIsWrongAndKeepsWhatWasTyped) {
  LogInAsNewPlayer();
  Open();
  EXPECT_EQ(ButtonOf("PhoneArea"), "Link");
  OpenPhoneWindow();
  Type("PhoneField", "900000000");
  // The code is filled in first, so that the phone number is the only thing that can keep the form
  // from being submitted. Nine digits and twelve digits must both be refused.
  Type("CodeField", "000000");
  EXPECT_EQ(Reads("ErrorText"), "10 digits");
  EXPECT_FALSE(CanSubmit());
  Type("PhoneField", kNewPhone + "77");
  EXPECT_EQ(Reads("ErrorText"), "10 digits");
  EXPECT_FALSE(CanSubmit());
  Type("PhoneField", "+91 " + kNewPhone);
  EXPECT_EQ(Reads("ErrorText"), "");
  Save("account/security-phone");
  Tap("EditBtn");
  ASSERT_TRUE(IsAsked(ApiPaths::VerifyPlayerPhoneUrl, 1));
  // The quotation marks around the number prove that the "+91 " which was typed is not sent along.
  // The form must stay ready for another code, and no reward may be asked for.
  ExpectRequest("POST " + ApiPaths::VerifyPlayerPhoneUrl, {'"' + kNewPhone + '"', "000000"});
  EXPECT_TRUE(CanSubmit());
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::PlayerBonusRewardUrl), 0);
}

TEST_F(SecurityCenter, AVerifiedPhoneWhoseClaimFailsIsPaidFromItsRow) {
  LogInAsNewPlayer();
  Open();
  OpenPhoneWindow();
  TypeTheSentCode();
  // Only the claim is refused, so the verification itself succeeds. The reward then has to be
  // fetched later from the phone's row, which must offer "Claim".
  Refuse(ApiPaths::PlayerBonusRewardUrl);
  // The phone number shows as verified even though the profile doesn't load.
  Break(ApiPaths::GetPlayerInfo, "delay", 30'000);
  Tap("CodeField");
  Screen.Keys.Press(Qt::Key_Return);
  ASSERT_TRUE(Shows(TextOf("BindSuccessful")) && Shows("Verified"));
  EXPECT_FALSE(Screen.Find("EditBtn") || Screen.Find("CodeField"));
  Save("account/security-verified");
  Sandbox.ClearFaults();
  Back();
  ASSERT_TRUE(WaitUntil([&] { return ButtonOf("PhoneArea") == "Claim"; }));
  // Slows the read of the reward's conditions, so that it is still under way when the popup opens.
  // The loading cover must be gone by then.
  Break(ApiPaths::GetPlayerBonusConditionUrl, "delay", 1000);
  Press("PhoneArea", "ItemButton");
  ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
  EXPECT_FALSE(UILoading::Current()->IsShow()) << "the amount that was won is covered";
  CloseReward();
  EXPECT_TRUE(WaitUntil([&] { return ButtonOf("PhoneArea").isEmpty(); }));
  EXPECT_EQ(Balance(), 10);
}

TEST_F(SecurityCenter, NobodyIsSentToBindAMailAddressForThatCannotBeDone) {
  ChangeSite(JsonValue::Object({{"isRegisterSendMail", true}}));
  LogInAsNewPlayer();
  Open();
  EXPECT_FALSE(Screen.Find("EmailAddressArea"));
  // Opens the mail form directly, since the page shows no row that leads to it. The second address
  // has 40 + 12 = 52 characters and breaks the limit of 36. Even a proper address with a code must
  // leave the button disabled.
  Lobby().OpenSecurityCenterPhoneEmailWnd(false);
  ASSERT_TRUE(Reaches("SecurityCenterPhoneEmailWnd"));
  Type("EmailField", "asha@");
  EXPECT_EQ(Reads("ErrorText"), TextOf("EmailAddressError"));
  Type("EmailField", QString(40, 'a') + "@example.org");
  EXPECT_EQ(Reads("ErrorText"), "At most 36 characters");
  Type("EmailField", "asha@example.org");
  Type("CodeField", "123456");
  EXPECT_FALSE(CanSubmit());
  Save("account/security-mail");
  Back();

  Cramp();
  Open();
  Save("account/security-small");
  Press("PhoneArea", "ItemButton");
  ASSERT_TRUE(Reaches("SecurityCenterPhoneEmailWnd"));
  Save("account/security-phone-small");
}

TEST_F(SecurityCenter, WhatFailedIsLeftOutAndCanBeAskedAgain) {
  LogInAsNewPlayer();
  Refuse(ApiPaths::GetFundAccountURL);
  // One read is refused and the other gives a reply that isn't JSON. Each may cost only its own
  // part of the page: the phone's row must still work, and a reload must bring both parts back.
  Break(ApiPaths::GetPlayerBonusConditionUrl, "body", "no JSON");
  Open();
  EXPECT_FALSE(Screen.Find("WithdrawalAccountArea") || Screen.Find("AwardText"));
  EXPECT_EQ(ButtonOf("PhoneArea"), "Link");
  Save("account/security-failed");
  Sandbox.ClearFaults();
  Press("ReloadButton");
  EXPECT_TRUE(Appears("Channel usdt") && Appears("AwardText"));
}

}  // namespace
