// Play, come back, and see the balance that the game has left.

#include "core/push/WebsocketManager.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/WebPage.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

JOURNEY(Play, ComesBackToTheNewBalanceByButtonAndByKickOut) {
  const auto page = [this] { return qobject_cast<CanvasWebViewHost*>(Find("WebViewHost")); };
  const auto winARound = [&] {
    LobbyScene::Instance()->OpenPlayGameWnd("Ruby Hall", "11", "1001", false);
    Await("the game", [&] { return page() && page()->IsPageShown() && !UILoading::Current()->IsShow(); });
    Sandbox.Control("PUT", "next-round", JsonValue::Object({{"reels", JsonValue::Array({5, 5, 5})}}));
    AskPage(*page(), "document.getElementById('spin').click()");
    EXPECT_TRUE(PageComesTo(*page(), "document.body.className == 'won'"));
  };
  const auto push = [this](const char* bizType, const JsonValue& content) {
    Sandbox.Control("POST", "push", JsonValue::Object({{"bizType", bizType}, {"content", content}}));
  };
  const auto balance = [this] { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); };
  const auto expectHomeWith = [this](const Decimal& amount) {
    Await("the home page", [] { return LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); });
    AwaitText(Money::Figure(amount));
    Await("the money", [this] { return !Sandbox.Control("GET", "provider-wallets").Contains(u"11"); });
  };

  Launch();
  Await("the lobby", [] {
    return WebsocketManager::IsOpen() && LobbyScene::Instance() &&
           LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd");
  });
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
  const Decimal first = balance();
  AwaitText(Money::Figure(first));
  winARound();
  push("recharge_add", 5);
  Await("the push", [this] { return Sandbox.RequestCount("/game-api/thirdPartyWallet/deposit") == 1; });
  EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 0);
  Save("play-game");
  Tap("BackButton");
  expectHomeWith(first + 440);

  winARound();
  push("KICKOUT_API_PLAYER", JsonValue::Object({{"apiId", "11"}}));
  AwaitText("The game's provider has ended your session.");
  expectHomeWith(first + 880);
  EXPECT_EQ(Sandbox.RequestCount("/game-api/thirdPartyWallet/fetchBalance"), 2);
}
