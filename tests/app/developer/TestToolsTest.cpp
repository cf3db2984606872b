/*
 * Drives the developer panel the way a user does, against the sandbox server: F12 opens it, its
 * buttons log in, ask for a game link, sign in with Google, log out and clear the stored login.
 * The second test takes the same path to a game without the panel, with its input from environment
 * variables. Taps only start the work, so nearly every tap is followed by a wait for its effect.
 */
#include "developer/TestTools.h"

#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "support/fixtures/PlayFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct TestToolsTest : PlayFixture {
  void PressF12() {
    QKeyEvent press(QEvent::KeyPress, Qt::Key_F12, Qt::NoModifier);
    QCoreApplication::sendEvent(&Screen.Window, &press);
  }
};

TEST_F(TestToolsTest, LogsInRemembersAndForgets) {
  // Created first, so that the check for passwords near the end covers everything printed during
  // the test.
  const ConsoleLines lines;
  TestTools::Install(Screen.Window);
  PressF12();
  ASSERT_TRUE(Screen.Find("TestLoginBtn"));
  Save("developer/test-tools");
  TestTools* tools = nullptr;
  // Climbs from the button through its parents and stops at the nearest scene object that carries
  // the component.
  for (QQuickItem* item = Screen.Find("TestLoginBtn"); !tools; item = item->parentItem()) {
    if (const SceneObject* const object = SceneObject::Of(item)) tools = object->GetComponent<TestTools>();
  }
  tools->UserName = "9000000001";
  tools->Password = "wrong1234";
  tools->IsRecordPassword = true;
  tools->ApiID = "11";
  tools->GameID = "1001";
  // Called directly rather than by a tap, so the refused login is over before the check. Nothing
  // may be remembered from it, even with IsRecordPassword set.
  Await(tools->TestNormalLogin());
  EXPECT_TRUE(PreferenceData::IsNeverLogin());

  tools->Password = "demo1234";
  Tap("TestLoginBtn");
  ASSERT_TRUE(WaitUntil([] { return !PreferenceData::IsNeverLogin(); }));
  EXPECT_EQ(PreferenceData::GetLoginUserName() + Await(PreferenceData::GetLoginPassword()),
            "9000000001demo1234");

  const QString link = "/game-api/getGameLink.html";
  Tap("TestGameLinkBtn");
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(link) == 1; }));
  // The request must carry the GameID that was typed into the panel.
  EXPECT_TRUE(Sandbox.LastRequest(link)["body"].ToText().contains("1001"));
  EXPECT_FALSE(Globals::ApiSettings().DefaultHeaders.Value("SID").isEmpty());
  Tap("TestSignInBtn");
  EXPECT_TRUE(WaitUntil([&] { return lines.CountWith("The Google sign-in: success:") == 1; }));
  Tap("TestLogoutBtn");
  EXPECT_TRUE(WaitUntil([] { return Globals::ApiSettings().DefaultHeaders.Value("SID").isEmpty(); }));

  Tap("TestClearBtn");
  EXPECT_TRUE(PreferenceData::IsNeverLogin() && !PreferenceData::IsRecordPassword());
  EXPECT_EQ(PreferenceData::GetLoginUserName() + Await(PreferenceData::GetLoginPassword()), "");
  EXPECT_EQ(lines.CountWith("demo1234") + lines.CountWith("wrong1234"), 0);
  // The same key closes the panel again.
  PressF12();
  EXPECT_FALSE(Screen.Find("TestLoginBtn"));
}

TEST_F(TestToolsTest, OpensAGameWithoutTheLobby) {
  qputenv("TEST_TOOLS_USER_NAME", "9000000001");
  qputenv("TEST_TOOLS_PASSWORD", "demo1234");
  qputenv("TEST_TOOLS_API_ID", "11");
  qputenv("TEST_TOOLS_GAME_ID", "1001");
  Await(TestTools::TestPlayGameWnd());
  EXPECT_TRUE(Screen.Find("PlayGamePageHeaderV"));
  EXPECT_EQ(Sandbox.RequestCount("/game-api/getGameLink.html"), 1);
}

}  // namespace
