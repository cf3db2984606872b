#include "data/PlayerInformation.h"
#include "engine/scene/ButtonItem.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "ui/loading/UILoading.h"

JOURNEY(Login, ANewPlayerRegistersLogsOutAndComesBack) {
  const auto awaitPage = [this](const QString& page) {
    // Buttons move when the banners above them appear, so the banners are awaited first.
    Await(page + " with its banners", [&] {
      const QQuickItem* const shown = Find(page);
      const auto* const banners = shown ? shown->findChild<QQuickItem*>("Carousel") : nullptr;
      return banners && banners->height() > 0 && !UILoading::Current()->IsShow();
    });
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

  Launch();
  Await("the lobby",
        [] { return LobbyScene::Instance() && LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); });
  logOut();
  UIGlobal::DialogManager().ShowPopRegister();
  awaitPage("PopRegister");
  Fill("MailPhoneField", "9111111111");
  Fill("PasswordField", "abc123");
  Fill("CheckPasswordField", "abc123");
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
