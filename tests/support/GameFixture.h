/*
 * Opens third-party games from the lobby and waits for them to appear. Plays starts a game through
 * the lobby and hands over to GameShows, which first waits for the web view and then for the
 * window to be on top.
 */
#pragma once

#include "data/PlayerInformation.h"
#include "lobby/play/PlayGameWnd.h"
#include "support/PlayFixture.h"
#include "support/WebPage.h"

struct GameFixture : PlayFixture {
  static constexpr auto kLinkPath = "/game-api/getGameLink.html";
  static constexpr auto kFetchPath = "/game-api/thirdPartyWallet/fetchBalance";

  static PlayGameWnd* Game() { return Lobby().GetLobbyComponent<PlayGameWnd>("PlayGameWnd"); }
  static CanvasWebViewHost& Page() { return *Game()->WebViewHost; }

  [[nodiscard]] bool GameShows() {
    return WaitForWeb([] { return Game() && Game()->IsShowWebView(); }) && Reaches("PlayGameWnd");
  }
  [[nodiscard]] bool Plays(const QString& apiId, const QString& gameId, bool isTrial = false) {
    Lobby().OpenPlayGameWnd("A game", apiId, gameId, isTrial);
    return GameShows();
  }
  static void Push(const QString& bizType, const QString& content = {}) {
    Lobby().PlayWebSocketEvent(bizType, content);
  }
  /* The text goes in unquoted as raw JSON, so "null" gives {"code":"200","data":null}, and a
     string must bring its own quotes. */
  void AnswerLinkWith(const QString& data) {
    Sandbox.AddFault(
        JsonValue::Object({{"path", kLinkPath}, {"body", R"({"code":"200","data":)" + data + "}"}}));
  }
  static bool IsAsked(const QString& popupKey) {
    return Dialogs().IsDialogLoading(popupKey) || Dialogs().CheckOpenDialogWnd(popupKey);
  }
};
