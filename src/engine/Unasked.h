#pragma once

// Whether the player waits for what starts now. He waits for what his tap has started, until a write of it
// has been answered: what is read anew after that may fail without a word. So may whatever a push, a timer or
// a page's side request starts. A task stays what it was across its waits.
//
// While an object of this class lives, everything that starts is of its kind. Never hold one across a
// co_await.

#include <algorithm>
#include <utility>

enum class Wish : char {
  Open,
  Answered,  // he still hears of further writes
  None,      // nobody asked: failures are only logged
};

class [[nodiscard]] Unasked {
 public:
  explicit Unasked(Wish wish = Wish::None) : before_(std::exchange(now_, wish)) {}
  ~Unasked() { now_ = before_; }
  Unasked(const Unasked&) = delete;
  Unasked& operator=(const Unasked&) = delete;

  // For what follows on something that has ended.
  static Unasked Afterwards() { return Unasked(std::max(now_, Wish::Answered)); }
  // An action that runs later, and is still what it is now.
  template <class Action>
  static auto Kept(Action action) {
    return [action = std::move(action), wish = now_] {
      const Unasked kept(wish);
      action();
    };
  }

  static Wish Now() { return now_; }
  static bool IsNow() { return now_ == Wish::None; }

 private:
  static inline constinit thread_local Wish now_ = Wish::Open;
  Wish before_;
};
