#pragma once

// What a routine goes back to. Tasks keep it across their waits.

#include <algorithm>
#include <utility>

// Whether the player waits for it: see Unasked.
enum class Wish : char {
  Open,
  Answered,  // he still hears of further writes
  None,      // nobody asked: failures are only logged
};

struct Cause {
  Wish Asked = Wish::Open;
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

 private:
  Cause before_;
};
