#pragma once

// A developer's panel that logs in, with Google too, asks for a game's link, opens the game alone, and logs
// out without the screens. It also steps through the skins. It is in the program only when that is built with
// DEVELOPER_TOOLS; F12 then shows and hides it.

#include "ui/UIComponent.h"

class TestTools : public UIComponent {
 public:
  // These values come from the environment, so that no password lies in a file.
  bool IsRecordPassword = qEnvironmentVariableIntValue("TEST_TOOLS_RECORD_PASSWORD") != 0;
  QString UserName = qEnvironmentVariable("TEST_TOOLS_USER_NAME");
  QString Password = qEnvironmentVariable("TEST_TOOLS_PASSWORD");
  QString ApiID = qEnvironmentVariable("TEST_TOOLS_API_ID");
  QString GameID = qEnvironmentVariable("TEST_TOOLS_GAME_ID");

  static void Install(QQuickWindow& window);

  Task<> TestNormalLogin();
  Task<> TestGetGameLink();
  static Task<> TestPlayGameWnd();
  Task<> TestLogout();
  void SavePreferenceData() const;
  static void ClearRecordLoginInfo();

 protected:
  void OnCreate() override;

 private:
  Part<ButtonItem> loginBtn_{this, "TestLoginBtn"};
  Part<ButtonItem> gameLinkBtn_{this, "TestGameLinkBtn"};
  Part<ButtonItem> playGameBtn_{this, "TestPlayGameBtn"};
  Part<ButtonItem> logoutBtn_{this, "TestLogoutBtn"};
  Part<ButtonItem> saveBtn_{this, "TestSaveBtn"};
  Part<ButtonItem> clearBtn_{this, "TestClearBtn"};
  Part<ButtonItem> closeBtn_{this, "CloseButton"};
};
