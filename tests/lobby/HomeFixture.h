#pragma once

#include "lobby/home/LobbyHomeWnd.h"
#include "shell/lobby/LobbyScene.h"
#include "support/Wait.h"
#include "support/fixtures/PlayFixture.h"
#include "support/stage/Screen.h"
#include "ui/layout/UIMoneBehaviourUtils.h"

// The fixture for tests of the home page, with data from the sandbox.
struct HomeFixture : PlayFixture {
  static constexpr auto kGameList = "/game-api/navigation/v2/getGameList";

  static LobbyHomeWnd& Home() { return *Lobby().GetLobbyComponent<LobbyHomeWnd>("LobbyHomeWnd"); }
  // A group of recommended games. The page is scrolled to it first, as groups far below the view have no
  // games yet.
  static GameRecommendUnit& Group(size_t index) {
    GameRecommendUnit& group = Home().LobbyGameRecommendGroup->GameRecommendUnits[index];
    if (group.ListGroup->Count() == 0)
      UIMoneBehaviourUtils::ScrollToChild(*Home().ScrollRect, *group.Object(), 0);
    return group;
  }

  // Scrolls the home page to the item and taps it.
  void TapOnPage(QQuickItem* item) {
    LayOutNow(Screen.Window.contentItem());
    Home().ScrollRect->ScrollTo({0, item->mapToItem(Home().ScrollRect->Content(), QPointF()).y() - 100});
    Screen.Finger.Tap(item);
  }

  void Break(const QString& path, const char* how, const JsonValue& value) const {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
  }
  void Refuse(const QString& path) const {
    Break(path, "body", R"({"code": "500", "message": "Try later"})");
  }

  // The words of all visible texts of that name inside the item.
  static QStringList TextsIn(const QQuickItem* item, const QString& name) {
    if (!item->isVisible()) return {};
    if (item->objectName() == name) return {qobject_cast<const TextItem*>(item)->Text()};
    QStringList texts;
    for (const QQuickItem* child : item->childItems()) texts << TextsIn(child, name);
    return texts;
  }

  void AwaitPictures() {
    EXPECT_TRUE(WaitUntil([&] { return !AwaitsPicture(Screen.Window.contentItem()); }, 30'000));
  }
  void SaveWithPictures(const QString& name) {
    AwaitPictures();
    Save(name);
  }

 private:
  static bool AwaitsPicture(const QQuickItem* item) {
    const auto* const slot = qobject_cast<const PictureSlot*>(item);
    return item->isVisible() && ((slot && slot->GetStatus() == PictureSlot::Loading) ||
                                 std::ranges::any_of(item->childItems(), AwaitsPicture));
  }
};
