#pragma once

// Tells whether a popup was closed or lost. All copies of its close action share a PopupTurn: when the last
// copy goes without having run, the popup has led the player elsewhere, or was never opened.

#include "engine/Task.h"

class PopupTurn {
 public:
  using Action = std::function<void()>;

  PopupTurn() = default;
  ~PopupTurn() { Tell(false); }
  PopupTurn(const PopupTurn&) = delete;
  PopupTurn& operator=(const PopupTurn&) = delete;

  // Ends with true when the popup has run its close action, with false when it was lost.
  Task<bool> IsClosed() const { return isClosed_.GetTask(); }
  void Run() { Tell(true); }

  // Opens a popup and ends when it is gone, at once if it doesn't open: true when it ran `next`. Never fails.
  static Task<bool> UntilGone(const char* place, std::function<void(Action next)> open);

 private:
  void Tell(bool isClosed);

  Completion<bool> isClosed_;
  bool hasRun_ = false;
};
