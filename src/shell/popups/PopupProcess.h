#pragma once

// The popups that greet a player one after another: what a login leaves for them to do.

#include <functional>

class PopupProcess {
 public:
  // He is asked for a new password if his profile wants one.
  static inline bool IsShowResetPassword = false;

  // The run after a game that was left for another window than the home page.
  static void ExitPlayGameWndNotInLobbyHomeEvent(std::function<void()> endAction);

  // Holds the popup of a push until the end of the next run. It goes with the player whom it was meant for.
  static void RegisterWebSocketEvent(std::function<void()> handler);
  // Runs what is held, once each and in order.
  static void TriggerWebSocketEvents();
};
