#include "journeys/account/OnTheAccountTab.h"

#include "ui/lists/PagedList.h"

JOURNEY_OF(OnTheAccountTab, Account, AChangedPasswordOpensTheNextStart) {
  Launch();
  OpenTab();
  Choose("LogoutBtn");
  Confirm();
  Tap("LoginButton");
  Fill("AccountField", "9000000001");
  Fill("PasswordField", "demo1234");
  Tap("SubmitButton");
  Await("the member", [&] { return Username() == "9000000001" && !Find("PopLogin"); });
  AwaitItem("VipEventButton");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Save("account");

  Choose("SecurityCenterBtn");
  ChooseIn("ResetPasswordArea", "ItemButton");
  Fill("OldPasswordInput", "demo1234");
  Fill("NewPasswordInput", "fresh567");
  Fill("ConfirmPasswordInput", "fresh567");
  Tap("EditBtn");
  AwaitWindow("SecurityCenterWnd");

  UIGlobal::ReloadApp();
  ExpectLobby();
  EXPECT_EQ(Username(), "9000000001");
  EXPECT_TRUE(Sandbox.LastRequest(ApiPaths::Login)["body"].ToText().contains("fresh567"));
}

JOURNEY_OF(OnTheAccountTab, Account, ACodePaysOnceAndTheBalanceShowsIt) {
  Launch();
  OpenTab();
  const Decimal before = Balance();
  Choose("RedemptionCodeBtn");
  Fill("CodeField", "WELCOME50");
  Tap("SubmitButton");
  AwaitText("Congratulations");
  Save("redeemed");
  Tap("CloseButton");
  Fill("CodeField", "WELCOME50");
  Tap("SubmitButton");
  AwaitText("You have used this code already");
  Tap("BackButton");
  Await("the new balance", [&] {
    const auto* const balance = qobject_cast<TextItem*>(Find("AmountText"));
    return balance && balance->Text() == Money::Text(before + 50);
  });
}

JOURNEY_OF(OnTheAccountTab, Account, ALanguageIsChosenByItsName) {
  Launch();
  OpenTab();
  Choose("LanguageListBtn");
  AwaitText("Português");
  Find("Content")->childItems().at(1)->findChild<ButtonItem*>()->Clicked.Raise();
  Await("the language",
        [] { return VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_pt_BR; });
  OpenTab();
  AwaitText("Saldo");
}

JOURNEY_OF(OnTheAccountTab, Account, AVerifiedPhoneIsRewardedOnce) {
  PayBonusesAtOnce();
  LaunchAsNewMember();
  OpenTab();
  const Decimal before = Balance();
  Choose("SecurityCenterBtn");
  ChooseIn("PhoneArea", "ItemButton");
  FillPhoneAndCode("PhoneField");
  Choose("EditBtn");
  AwaitText("Congratulations");
  Save("phone-rewarded");
  Tap("CloseButton");
  AwaitText("Verified");
  Tap("BackButton");
  AwaitWindow("SecurityCenterWnd");
  const auto hasButton = [this] {
    return Find("PhoneArea")->findChild<QQuickItem*>("ItemButton")->isVisible();
  };
  EXPECT_FALSE(hasButton());

  Tap("BackButton");
  AwaitText(Money::Text(before + 10));
  Choose("SecurityCenterBtn");
  AwaitItem("PhoneArea");
  EXPECT_FALSE(hasButton());
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::PlayerBonusRewardUrl), 1);
  EXPECT_EQ(Balance(), before + 10);
}

JOURNEY_OF(OnTheAccountTab, Account, AGuestAndAVisitorMeetTheirGates) {
  const auto expectLoginPopup = [this](const char* entry) {
    Choose(entry);
    Await(entry, [] {
      return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopLoginAndRegisterAssetsName);
    });
    UIGlobal::DialogManager().ClearAllPopupDialog();
    AwaitWindow("PersonalWnd");
  };
  Launch();
  OpenTab();
  EXPECT_FALSE(Find("SecurityCenterBtn"));
  expectLoginPopup("AccountUpgradeBtn");
  Choose("BetHistoryBtn");
  AwaitWindow("HistoryBetWnd");
  Tap("BackButton");

  Choose("LogoutBtn");
  Confirm();
  AwaitItem("PlayerNoLogin");
  for (const char* entry : {"SecurityCenterBtn", "AccountUpgradeBtn", "LogoutBtn"})
    EXPECT_FALSE(Find(entry)) << entry;
  for (const char* entry : {"BetHistoryBtn", "GiftCertificateBtn", "LoginButton"}) expectLoginPopup(entry);
  Choose("FAQBtn");
  AwaitWindow("QNAWnd");
}

JOURNEY_OF(OnTheAccountTab, Account, EveryPageOpensWithEmptyListsAndWithAFailingServer) {
  PayBonusesAtOnce();
  const std::pair<const char*, const char*> kPages[] = {{"AmountDetailsBtn", "AccountDetailWnd"},
                                                        {"PassbookDetailsBtn", "BonusDetailWnd"},
                                                        {"CommonGiftCertificateBtn", "CouponWnd"},
                                                        {"SecurityCenterBtn", "SecurityCenterWnd"},
                                                        {"BetHistoryBtn", "HistoryBetWnd"},
                                                        {"RedemptionCodeBtn", "RedeemCodeWnd"},
                                                        {"FAQBtn", "QNAWnd"}};
  const auto visitAll = [&] {
    for (const auto& [entry, window] : kPages) {
      Choose(entry);
      AwaitWindow(window);
      const auto* const list = LobbyScene::Instance()->GetLobbyObject(window)->findChild<PagedList*>();
      if (list) {
        Await("the list's end", [&] { return list->GetState() != PagedList::State::Loading; });
        EXPECT_EQ(list->RecordCount(), 0) << window;
      }
      Tap("BackButton");
      AwaitWindow("PersonalWnd");
    }
  };
  LaunchAsNewMember();
  OpenTab();
  visitAll();
  for (const char* family : {"/player-api/*", "/fund-api/*", "/activity-api/*", "/game-api/*", "/cms-api/*"})
    Break(family, "body", R"({"code":"9","message":"Not now"})");
  visitAll();
}
