#pragma once

// The days that the player has picked in a calendar, and how his taps and drags change them.

#include <chrono>
#include <optional>

struct DayRange {
  std::chrono::local_days First;
  std::chrono::local_days Last;

  bool Contains(std::chrono::local_days day) const { return First <= day && day <= Last; }
  bool operator==(const DayRange&) const = default;
};

class DaySelection {
 public:
  // None for a finger beside the days.
  using Day = std::optional<std::chrono::local_days>;

  // What was picked, else what was proposed.
  std::optional<DayRange> Range() const { return picked_ ? picked_ : proposed_; }

  // Holds until the first pick, and takes none away.
  void Propose(DayRange range) { proposed_ = range; }
  void Clear() { *this = {}; }

  // The next tap clears what was picked.
  bool IsFinished(bool allowsRange) const {
    return picked_ && (!allowsRange || picked_->First != picked_->Last);
  }
  // From nothing to a day, from there to a range where ranges are allowed, and back to nothing.
  void Tap(Day day, bool allowsRange);

  void BeginDrag(Day day);
  void Drag(Day day);
  void EndDrag() { dragStart_.reset(); }

 private:
  void Pick(std::chrono::local_days one, std::chrono::local_days other);

  std::optional<DayRange> picked_;
  std::optional<DayRange> proposed_;
  Day dragStart_;
};
