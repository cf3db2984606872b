#pragma once

#include "support/ServiceFixture.h"
#include "support/Stage.h"

class LobbyScene;

// The real lobby on a stage, with the app root, a local server as the line, and the home page open.
struct LobbyFixture : ServiceFixture {
  explicit LobbyFixture(QSize size = {390, 844});
  ~LobbyFixture() override;

  // Loads the scene anew, in the language and skin of the moment.
  void LoadLobby();
  // Whether that window comes to the top and the overlay goes.
  [[nodiscard]] bool Reaches(const QString& wndName) const;
  static LobbyScene& Lobby();
  void Swipe(QPointF from, QPointF by);

  Stage Screen;
  QStringList Log;
};
