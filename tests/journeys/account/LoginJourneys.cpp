#include "data/PlayerInformation.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "ui/loading/UILoading.h"

JOURNEY(Login, ANewPlayerRegistersLogsOutAndComesBack) {
  const auto awaitPage = [this](const QString& page) {
    Await(page, [&] { return Find(page) && !UILoading::Current()->IsShow(); });
    // They move the buttons when they come.
    Await("the banners", [&] { return Find(page)->findChild<QQuickItem*>("Carousel")->height() > 0; });
    Save("login-" + page);
  };
  const auto awaitPlayer = [this] {
    Await("the player", [this] {
      const auto& profile = PlayerInformation::Instance().PlayerData();
      return profile && profile->Username == "9111111111" && !Find("SubmitButton");
    });
  };
  const auto logOut = [] {
    ::Await(AccountService::Logout());
    UIGlobal::DialogManager().ClearAllPopupDialog();
  };
  const auto input = [this](const QString& field) { return Find(field)->findChild<TextFieldItem*>(); };

  Launch();
  Await("the lobby",
        [] { return LobbyScene::Instance() && LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); });
  logOut();
  UIGlobal::DialogManager().ShowPopRegister();
  awaitPage("PopRegister");
  input("MailPhoneField")->SetText("9111111111");
  input("PasswordField")->SetText("abc123");
  input("CheckPasswordField")->SetText("abc123");
  for (const char* toggle : {"RealPhoneNumberToggle", "AgreeToggle"})
    qobject_cast<ButtonItem*>(Find(toggle))->Clicked.Raise();
  Tap("SubmitButton");
  awaitPlayer();
  Await("the bonus", [] { return UIGlobal::DialogManager().DialogBoxCount() > 0; });

  logOut();
  UIGlobal::DialogManager().ShowPopLogin();
  awaitPage("PopLogin");
  Tap("SubmitButton");
  awaitPlayer();
}
