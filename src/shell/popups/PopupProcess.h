#pragma once

// The popups that greet a player one after another: what a login leaves for them to do.

class PopupProcess {
 public:
  // He is asked for a new password if his profile wants one.
  static inline bool IsShowResetPassword = false;
};
