// Journeys in which a player finds a game, plays it, and comes back to the balance that it has left him.

#include "core/push/WebsocketManager.h"
#include "engine/scene/ContentBox.h"
#include "engine/scene/TextFieldItem.h"
#include "journeys/Journey.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/player/Pointer.h"
#include "support/player/WebPage.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

namespace {

// Searches depth first and returns the first visible tile. A hidden item ends the search in its
// whole branch, so tiles of a page that isn't shown are passed over.
QQuickItem* FirstTileIn(QQuickItem* item) {
  if (!item->isVisible()) return nullptr;
  if (item->objectName() == "UnitButton") return item;
  for (QQuickItem* child : item->childItems()) {
    if (QQuickItem* const tile = FirstTileIn(child)) return tile;
  }
  return nullptr;
}

// Climbs to the search page that holds the field, so that a tile of the lobby isn't taken for a
// result. Gives null while there is no page or no result, which lets callers wait on it.
QQuickItem* FirstResultOf(QQuickItem* searchField) {
  QQuickItem* search = searchField;
  while (search && search->property("component") != "LobbySearchGame") search = search->parentItem();
  return search ? FirstTileIn(search) : nullptr;
}

}  // namespace

JOURNEY(Play, ComesBackToTheNewBalanceByButtonAndByKickOut) {
  const auto page = [this] { return qobject_cast<CanvasWebViewHost*>(Find("WebViewHost")); };
  // Takes a function instead of an item, because the item may not exist yet when the wait begins.
  const auto tapOnPage = [this](const std::function<QQuickItem*()>& find) {
    Await("something to tap", [&] { return find() && !UILoading::Current()->IsShow(); });
    QQuickItem* const item = find();
    LayOutNow(item->window()->contentItem());
    // An item in a scroll view may lie outside the visible part. It is scrolled to 100 below the
    // upper edge before the tap.
    if (ScrollViewItem* const view = ScrollViewItem::Around(item))
      view->ScrollTo({0, item->mapToItem(view->Content(), QPointF()).y() - 100});
    Pointer(item->window()).Tap(item);
  };
  const auto winARound = [&] {
    UIGlobal::DialogManager().ClearAllPopupDialog();
    // The search page may still be open from the first round, and then there is no need to open it
    // again.
    if (!Find("SearchInputField")) tapOnPage([this] { return Find("SearchButton"); });
    auto* const field = qobject_cast<TextFieldItem*>(Find("SearchInputField"));
    ASSERT_TRUE(field);
    field->Activate();
    field->SetText("ruby");
    field->Deactivate();
    tapOnPage([field] { return FirstResultOf(field); });
    Await("the game", [&] { return page() && page()->IsPageShown() && !UILoading::Current()->IsShow(); });
    // The reels are fixed before the spin, so that each round wins and the expected balance can be
    // told beforehand.
    Sandbox.Control("PUT", "next-round", JsonValue::Object({{"reels", JsonValue::Array({5, 5, 5})}}));
    EXPECT_EQ(AskPage(*page(), "document.title"), "Ruby Hall");
    AskPage(*page(), "document.getElementById('spin').click()");
    EXPECT_TRUE(PageComesTo(*page(), "document.body.className == 'won'"));
  };
  const auto push = [this](const char* bizType, const JsonValue& content) {
    Sandbox.Control("POST", "push", JsonValue::Object({{"bizType", bizType}, {"content", content}}));
  };
  const auto expectHomeWith = [this](const Decimal& amount) {
    Await("the home page", [] { return LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd"); });
    AwaitText(Money::Figure(amount));
    // The ledger may only be trusted for the next round once the provider's wallet, kept under 11,
    // is gone.
    Await("the money", [this] { return !Sandbox.Control("GET", "provider-wallets").Contains(u"11"); });
  };

  Launch();
  // Both ways of coming back use pushes, so the channel has to be open as well as the home page.
  Await("the lobby", [] {
    return WebsocketManager::IsOpen() && LobbyScene::Instance() &&
           LobbyScene::Instance()->IsCurrentWnd("LobbyHomeWnd");
  });
  // Deposited before the first balance is read, so the 100 is already part of it.
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
  const Decimal first = Balance();
  AwaitText(Money::Figure(first));
  winARound();
  push("recharge_add", 5);
  // The news of a deposit makes the client send one request to the game's wallet, and no popup may
  // cover the game meanwhile.
  Await("the push", [this] { return Sandbox.RequestCount("/game-api/thirdPartyWallet/deposit") == 1; });
  EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 0);
  Save("play-game");
  Tap("BackButton");
  // A round raises the balance by 440. The pushed 5 is mere news and isn't part of the sum.
  expectHomeWith(first + 440);

  winARound();
  push("KICKOUT_API_PLAYER", JsonValue::Object({{"apiId", "11"}}));
  AwaitText("The game's provider has ended your session.");
  // Two rounds make 2 × 440 = 880. This time no button is tapped: the push alone leads home.
  expectHomeWith(first + 880);
  // One request for each return, whether by button or by push.
  EXPECT_EQ(Sandbox.RequestCount("/game-api/thirdPartyWallet/fetchBalance"), 2);
}
