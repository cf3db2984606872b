#include "app/UIGlobal.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "support/player/WebPage.h"

JOURNEY(Web, APageOpensBeforeAndAfterAReloadAndMayBeOpenAtTheEnd) {
  const auto openPage = [this] {
    ExpectLobby();
    LobbyScene::Instance()->OpenWebViewWndByHtml("<h2>Rules</h2><p>Demonstration text.</p>", nullptr,
                                                 "Rules");
    const auto host = [this] { return qobject_cast<CanvasWebViewHost*>(Find("WebViewHost")); };
    Await("the page", [&] { return host() && host()->IsPageShown(); });
    EXPECT_EQ(AskPage(*host(), "document.querySelector('p').innerText"), "Demonstration text.");
  };
  Launch();
  openPage();
  UIGlobal::ReloadApp();
  openPage();
  Save("web-page");
}
