// Journeys in which the client finds a server by each family of lines, and another when that one dies.

#include "app/UIGlobal.h"
#include "core/api/ApiSettings.h"
#include "core/push/WebsocketManager.h"
#include "data/PlayerInformation.h"
#include "data/WebSocketEventManager.h"
#include "engine/storage/AtomicFile.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "support/Wait.h"
#include "support/servers/SandboxLogin.h"

namespace {

// The list holds just the new address, so the former line drops out of it.
QString OpenAnotherLine(const SandboxProcess& sandbox) {
  const QString address = Installation::DrawLoopbackAddress();
  sandbox.Control("PUT", "lines", JsonValue::Object({{"addresses", JsonValue::Array({address})}}));
  return address;
}

// Waits for the channel first and then deposits behind the client's back. Nothing here makes the
// client ask, so a balance of 100 has to become 600 by itself. Gives false if either wait is in
// vain.
bool ABalanceArrives(const SandboxProcess& sandbox) {
  const PlayerInformation& player = PlayerInformation::Instance();
  if (!WaitUntil(WebsocketManager::IsOpen)) return false;
  const Decimal before = player.PlayerData()->WalletBalance;
  sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
  return WaitUntil([&] { return player.PlayerData()->WalletBalance >= before + 500; });
}

JOURNEY(Lines, AZwLineDiesAndAReloadFindsAnother) {
  Player.ChooseRoad("zw");
  const QString first = OpenAnotherLine(Sandbox);
  Launch();
  ExpectLobby();
  EXPECT_EQ(Globals::ApiSettings().BaseURL(), "http://" + first + ":8787");
  EXPECT_TRUE(ABalanceArrives(Sandbox));

  const QString second = OpenAnotherLine(Sandbox);
  // The client still uses the first line here. The request is what makes it notice the loss and
  // show the prompt that Confirm() answers.
  AskForBalance();
  Confirm();
  // The address alone could change before the new lobby exists, so both are awaited.
  Await("the other line", [&] { return Globals::ApiSettings().Ip() == second && LobbyScene::Instance(); });
  ExpectLobby();
  EXPECT_TRUE(ABalanceArrives(Sandbox));
}

JOURNEY(Lines, AKxLineIsSecureNamesTheSiteAndIsRemembered) {
  Player.ChooseRoad("kx");
  Launch();
  ExpectLobby();
  EXPECT_EQ(Globals::ApiSettings().BaseURL(), "https://" + Sandbox.Host() + ":8989");
  const JsonValue headers = Sandbox.LastRequest("/player-api/siteConfig")["headers"];
  for (const char* name : {"stid", "code", "deviceid", "client-type", "tss", "domain", "sig"})
    EXPECT_FALSE(headers[name].ToText().isEmpty()) << name;
  EXPECT_TRUE(ABalanceArrives(Sandbox));
  EXPECT_EQ(Sandbox.LastRequest("/websocket-api/ws.do")["headers"]["stid"].ToText(), "1");

  // Forgets the requests of the first start, so that the count at the end covers the reload alone.
  Sandbox.Control("DELETE", "requests");
  UIGlobal::ReloadApp();
  // Without this wait, ExpectLobby() could be content with the old lobby before the reload has
  // taken it down.
  Await("the end of the channel", [&] { return Sandbox.Control("GET", "push")["open"].ToInt64() == 0; });
  ExpectLobby();
  EXPECT_EQ(Sandbox.RequestCount("/__vaho/native_appConfig.html"), 0);
}

// A start first requests the logo of the last one, then the assets' catalogue, and only then looks for a
// line. All three come from a server whose certificate only the site's own authority has signed.
JOURNEY(Lines, ASitesOwnAuthorityHoldsFromTheFirstRequestOn) {
  Player.ChooseRoad("kx");
  const QString server = "https://" + Sandbox.Host() + ":8989";
  // The shipped settings are read and written back with one entry changed, so the others stay as
  // they were.
  auto settings = Json::Read<JsonValue>(AtomicFile::Read(Player.Path("shipped/sitesConfig.json")).value());
  settings.Set("remoteResourceHostOrIPs", JsonValue::Array({server + "/asset-host-1/"}));
  Player.WriteSitesConfig(Json::Write(settings));
  // Written before Launch(), so that the logo's address is there for the client's first request.
  AtomicFile::Write(Player.Path("data/preferences.json"),
                    Json::Write(JsonValue::Object({{"last_logo_url", server + "/demo/logo.png"}})));
  Launch();
  ExpectLobby();
  EXPECT_EQ(Globals::ApiSettings().BaseURL(), server);
}

JOURNEY(Lines, WithoutALineThePlayerMayTryAgain) {
  Player.ChooseRoad("kx");
  Break("/__checkDo", "close");
  Launch();
  ExpectPrompt("LineDetectionNotAvailableLine");
  // While the fault lasts no line can be found, so it has to go before the prompt is confirmed and
  // the search begins again.
  Sandbox.ClearFaults();
  Confirm();
  ExpectLobby();
}

JOURNEY(Pushes, TheSocketDropsAndComesBack) {
  Launch();
  ExpectLobby();
  Await("the channel", WebsocketManager::IsOpen);
  Sandbox.Control("DELETE", "push");
  // The drop must be seen first. Otherwise ABalanceArrives() could take the old channel, not yet
  // closed, for the new one.
  Await("the drop", [] { return !WebsocketManager::IsOpen(); });
  EXPECT_TRUE(ABalanceArrives(Sandbox));

  QStringList heard, sent;
  const auto listening = WebSocketEventManager::Instance().RegisterEventHandler(
      "count", [&](const QString& content) { heard << content; });
  while (sent.size() < 1000) sent << QString::number(sent.size());
  // Asks for 1000 pushes in one burst. They are expected to carry "0" to "999", and comparing the
  // lists finds a wrong order as well as a wrong text.
  Sandbox.Control("POST", "push", JsonValue::Object({{"bizType", "count"}, {"burst", sent.size()}}));
  Await("all pushes", [&] { return heard.size() == sent.size(); });
  EXPECT_TRUE(heard == sent);
  Await("a ping", [&] { return Sandbox.Control("GET", "push")["pings"].ToInt64() > 0; });

  PlayerInformation::BeginSession("of the next player");
  // Checked without a wait, so the channel must be closed by the time BeginSession() returns.
  EXPECT_FALSE(WebsocketManager::IsOpen()) << "the former player's pushes would reach the next";
  LogInAt(Sandbox);
  EXPECT_TRUE(ABalanceArrives(Sandbox));

  PlayerInformation::EndSession();
  // Here the sandbox is asked, which shows that the connection has ended at the server's side too.
  Await("the end of the channel", [&] { return Sandbox.Control("GET", "push")["open"].ToInt64() == 0; });
}

}  // namespace
