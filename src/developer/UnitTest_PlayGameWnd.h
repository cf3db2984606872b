#pragma once

// UnitTest_PlayGameWnd opens a game's window without the lobby: from the site's data through a login to the
// game.

#include "lobby/play/PlayGameWnd.h"

class UnitTest_PlayGameWnd {
 public:
  // These values come from the environment, so that no password lies in a file.
  QString BaseURL = qEnvironmentVariable("TEST_TOOLS_BASE_URL");  // the line in use, unless it is given
  QString UserName = qEnvironmentVariable("TEST_TOOLS_USER_NAME");
  QString Password = qEnvironmentVariable("TEST_TOOLS_PASSWORD");
  QString ApiID = qEnvironmentVariable("TEST_TOOLS_API_ID");
  QString GameID = qEnvironmentVariable("TEST_TOOLS_GAME_ID");
  QString Title = qEnvironmentVariable("TEST_TOOLS_GAME_TITLE", GameID);

  Task<> Start(std::shared_ptr<PlayGameWnd> window) const;

 private:
  static Task<> FetchSiteData();
  Task<Ref<GameLink>> FetchGameLink() const;
};
