#pragma once

// Why a routine runs: which tap has started it, and whether the player waits for it. Tasks keep their cause
// across their waits.

#include <utility>

// Whether the player waits for what a routine does: see Unasked.
enum class Asked : char {
  Open,
  Answered,  // a write was answered: the player hears only of further writes
  Never,     // failures are only logged
};

struct Cause {
  ::Asked Asked = ::Asked::Open;
  // The number of the player's tap, 0 for none: see Wishes.
  int Tap = 0;

  static const Cause& Now();
};

namespace cause_detail {

inline constinit thread_local Cause now;

}  // namespace cause_detail

inline const Cause& Cause::Now() {
  return cause_detail::now;
}

// While a CauseScope lives, everything that starts has its cause. Never hold one across a co_await.
class [[nodiscard]] CauseScope {
 public:
  explicit CauseScope(const Cause& cause) : before_(std::exchange(cause_detail::now, cause)) {}
  ~CauseScope() { cause_detail::now = before_; }
  CauseScope(const CauseScope&) = delete;
  CauseScope& operator=(const CauseScope&) = delete;

  // Wraps an action that runs later, so that it keeps the present cause.
  template <class Action>
  static auto Kept(Action action) {
    return [action = std::move(action), cause = Cause::Now()]() mutable {
      const CauseScope kept(cause);
      action();
    };
  }

 private:
  Cause before_;
};
