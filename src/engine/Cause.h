#pragma once

// What a routine goes back to. Tasks keep it across their waits.

#include <utility>

// Whether the player waits for it: see Unasked.
enum class Asked : char {
  Open,
  Answered,  // he still hears of further writes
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

// While an object of this class lives, everything that starts has that cause. Never hold one across a
// co_await.
class [[nodiscard]] CauseScope {
 public:
  explicit CauseScope(const Cause& cause) : before_(std::exchange(cause_detail::now, cause)) {}
  ~CauseScope() { cause_detail::now = before_; }
  CauseScope(const CauseScope&) = delete;
  CauseScope& operator=(const CauseScope&) = delete;

  // An action that runs later, and still has the cause of now.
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
