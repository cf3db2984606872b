/*
 * Lists the lobby's home page, its game windows and the recent wins.
 */
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

SWEEP(LobbyHomeWnd, Anybody) {
  // The home page is already open, so it is closed and opened anew.
  const auto comeBack = [](Close) {
    Lobby().CloseLobbyHomeWnd();
    Lobby().OpenLobbyHomeWnd();
  };
  return {.Open = comeBack, .RunsCloseAction = false};
}

SWEEP_WINDOW(LobbyGameWnd, Anybody, OpenLobbyGameWnd({}, {}, close));
SWEEP_WINDOW(PlayGameWnd, Demo, OpenPlayGameWnd("Ruby Hall", "11", "1001", false, {}, close));

SWEEP(PopupRecentWin, Anybody) {
  // Opens nothing itself; the tap does.
  return {.Open = [](Close) {}, .Taps = {"LobbyRecentWinUnit"}, .RunsCloseAction = false};
}

}  // namespace Sweep
