#include "core/api/ApiPaths.h"
#include "data/PlayerInformation.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "ui/UIComponent.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

namespace {

// What a player does on the Account tab.
struct OnTheAccountTab : Journey {
  void AwaitItem(const QString& name) {
    Await(name, [&] { return Find(name) && !UILoading::Current()->IsShow(); });
  }
  void OpenTab() {
    ExpectLobby();
    UIGlobal::DialogManager().ClearAllPopupDialog();
    Tap("MenuAccount");
    AwaitItem("VipEventButton");
  }
  void Choose(const QString& entry) {
    AwaitItem(entry);
    ScrollViewItem* const view = ScrollViewItem::Around(Find(entry));
    LayOutNow(view);
    view->ScrollTo({0, view->Offset().y() + Find(entry)->mapToItem(view, {0, 0}).y() - 100});
    Tap(entry);
  }
  void Fill(const QString& field, const QString& text) {
    AwaitItem(field);
    Find(field)->findChild<TextFieldItem*>()->SetText(text);
  }
  static QString Username() {
    const auto& profile = PlayerInformation::Instance().PlayerData();
    return profile ? profile->Username : QString();
  }
};

}  // namespace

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
  AwaitText("also speaks");
  Tap("CancelBtn");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Save("account");

  LobbyScene::Instance()->OpenSecurityCenterResetPasswordWnd();
  Fill("OldPasswordInput", "demo1234");
  Fill("NewPasswordInput", "fresh567");
  Fill("ConfirmPasswordInput", "fresh567");
  Tap("EditBtn");
  Await("the account page", [] { return LobbyScene::Instance()->IsCurrentWnd("PersonalWnd"); });

  UIGlobal::ReloadApp();
  ExpectLobby();
  EXPECT_EQ(Username(), "9000000001");
  EXPECT_TRUE(Sandbox.LastRequest(ApiPaths::Login)["body"].ToText().contains("fresh567"));
}

JOURNEY_OF(OnTheAccountTab, Account, ACodePaysOnceAndTheBalanceShowsIt) {
  Launch();
  OpenTab();
  const Decimal before = Sandbox.Control("GET", "ledger")["balance"].ToDecimal();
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
