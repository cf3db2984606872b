/*
 * Drives logins, game links and the game's window from a panel of buttons, which a key filter on
 * the window creates and destroys. The buttons that call the server go through Attempt, so a
 * failure is logged and doesn't reach the player. RememberLogin is the one place that writes the
 * stored login: a successful test login and the save button fill it, the clear button empties it.
 */
#include "developer/TestTools.h"

#include <QKeyEvent>
#include <QQuickWindow>

#include "app/UIGlobal.h"
#include "data/PreferenceData.h"
#include "developer/UnitTest_PlayGameWnd.h"
#include "engine/Attempt.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneManager.h"
#include "services/account/AccountService.h"
#include "services/game/GameService.h"

REGISTER_COMPONENT(TestTools);

namespace {

class PanelKey : public QObject {
 public:
  using QObject::QObject;

 private:
  // Returning false passes an event on to the window. Only the press of F12 is kept from it.
  bool eventFilter(QObject*, QEvent* event) override {
    if (event->type() != QEvent::KeyPress || static_cast<QKeyEvent*>(event)->key() != Qt::Key_F12)
      return false;
    Guarded("the test panel", [this] {
      // The panel can also close itself with its own buttons. QPointer turns null once the object
      // is deleted, and IsDestroyed is asked as well, so the next F12 then creates a new panel.
      if (panel_ && !panel_->IsDestroyed()) return panel_->Destroy();
      panel_ =
          Scene::Instantiate(QUrl(QStringLiteral("qrc:/Developer/TestTools.qml")), SceneManager::RootLayer());
    });
    return true;
  }

  QPointer<SceneObject> panel_;
};

void RememberLogin(bool hasLoggedIn, bool withPassword, const QString& userName, const QString& password) {
  // The stored flag is the opposite of the parameter: after a login it is false, after clearing it
  // is true.
  PreferenceData::SetIsNeverLogin(!hasLoggedIn);
  PreferenceData::SetIsGuestLogin(false);
  PreferenceData::SetIsRecordPassword(withPassword);
  PreferenceData::SetIsRecordLogin(withPassword);
  PreferenceData::SetLoginUserName(userName);
  PreferenceData::SetLoginPassword(password);
  Preferences::Save();
}

}  // namespace

void TestTools::Install(QQuickWindow& window) {
  // The window is the filter's parent and deletes it, so nobody else has to hold it.
  window.installEventFilter(new PanelKey(&window));
}

void TestTools::OnCreate() {
  OnTap(loginBtn_, [this] { return Attempt("the test login", [&] { return TestNormalLogin(); }); });
  OnTap(gameLinkBtn_,
        [this] { return Attempt("the test of a game's link", [&] { return TestGetGameLink(); }); });
  OnTap(playGameBtn_, [this] {
    // Runs apart from the button's task, and TestPlayGameWnd is static, so the test goes on after
    // Destroy has taken the panel away.
    Forget("the test of a game's window", Attempt("the test of a game's window", TestPlayGameWnd));
    Destroy();
  });
  OnTap(logoutBtn_, [this] { return Attempt("the test logout", [&] { return TestLogout(); }); });
  OnTap(saveBtn_, [this] { SavePreferenceData(); });
  OnTap(clearBtn_, [] { ClearRecordLoginInfo(); });
  OnTap(closeBtn_, [this] { Destroy(); });
}

Task<> TestTools::TestNormalLogin() {
  Console::Info("UserName: " + UserName);
  const auto reply = co_await AccountService::NormalLogin(UserName, Password);
  // A missing or refused reply leaves the stored login as it was.
  if (reply && reply->IsSuccess()) SavePreferenceData();
}

Task<> TestTools::TestGetGameLink() {
  Console::Info("ApiID: " + ApiID + ", GameID: " + GameID);
  co_await GameService::GetGameLink(ApiID, GameID);
}

Task<> TestTools::TestPlayGameWnd() {
  const auto window =
      co_await UIGlobal::LoadComponent<PlayGameWnd>("PlayGameWnd", SceneManager::RootLayer(), true);
  // The temporary object lives until the whole co_await expression is done, so Start can use its
  // fields throughout.
  if (window) co_await UnitTest_PlayGameWnd().Start(window);
}

Task<> TestTools::TestLogout() {
  co_await AccountService::Logout();
}

void TestTools::SavePreferenceData() const {
  RememberLogin(true, IsRecordPassword, UserName, Password);
}

void TestTools::ClearRecordLoginInfo() {
  RememberLogin(false, false, {}, {});
}
