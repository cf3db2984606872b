#pragma once

// What a push, a timer or a page's side request starts isn't waited for by the player: its failures are
// logged and not shown. While an object of this class lives, everything that starts is of that kind, and
// tasks stay it across their waits. Never hold one across a co_await.

#include <utility>

class Unasked {
 public:
  explicit Unasked(bool isUnasked = true) : before_(std::exchange(isNow_, isUnasked)) {}
  ~Unasked() { isNow_ = before_; }
  Unasked(const Unasked&) = delete;
  Unasked& operator=(const Unasked&) = delete;

  static bool IsNow() { return isNow_; }

 private:
  static inline constinit thread_local bool isNow_ = false;
  bool before_;
};
