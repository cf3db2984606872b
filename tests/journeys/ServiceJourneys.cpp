// Tests that the client goes on while one of the platform's services is down, except for what needs that
// service.

#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "support/servers/SandboxLogin.h"

namespace {

JOURNEY(Service, WhatFailsStaysAlone) {
  const auto all = JsonValue::Array(std::vector<JsonValue>(200, 502));
  for (const char* banners : {"/cms-api/*", "/merchant-api/*"}) Break(banners, "statuses", all);
  Launch();
  ExpectLobby();
  EXPECT_FALSE(WaitUntil([] { return UIGlobal::DialogManager().HttpErrorStatusWndInstance(); }, 1000));
  LogInAt(Sandbox);

  LobbyScene& lobby = *LobbyScene::Instance();
  const auto silence = [&](const char* service) {
    Sandbox.ClearFaults();
    Break(service, "delay", 60'000);
  };
  const auto opens = [this](const char* name) { return WaitUntil([&] { return Find(name); }, 10'000); };
  silence("/activity-api/*");
  lobby.OpenPlayGameWnd("Ruby Hall", "11", "1001", false);
  EXPECT_TRUE(opens("WebViewHost"));

  silence("/game-api/*");
  // The home page sends all its requests to the silent service anew.
  lobby.BackToLobbyHomeWnd();
  AwaitWindow("LobbyHomeWnd");
  lobby.OpenDepositWnd();
  EXPECT_TRUE(opens("SubmitBtn"));
}

}  // namespace
