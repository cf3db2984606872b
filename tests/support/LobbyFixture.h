#pragma once

#include "support/ServiceFixture.h"
#include "support/Stage.h"

class LobbyScene;
struct AssetsConfigData;

// The real lobby on a stage, with the app root and the home page open.
struct LobbyStage {
  explicit LobbyStage(QSize size);
  ~LobbyStage();

  // Loads the scene anew, in the language and skin of the moment.
  void LoadLobby();
  // Whether that window comes to the top and the overlay goes.
  [[nodiscard]] bool Reaches(const QString& wndName) const;
  // Until the home page, if it is open, has all its answers: they would else arrive in the middle of a test.
  static void AwaitHome();
  static LobbyScene& Lobby();
  // In place of the real window of that key, from now on.
  void OpenPlainWnd(const AssetsConfigData& config, std::function<void()> closeAction = {});
  void Swipe(QPointF from, QPointF by);

  Stage Screen;
  QStringList Log;
};

// With a local server as the line, which answers as the test tells it.
struct LobbyFixture : ServiceFixture, LobbyStage {
  explicit LobbyFixture(QSize size = {390, 844}) : LobbyStage(size) {}
};
