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
  // The day under the finger. Absent for a finger beside the days.
  using Day = std::optional<std::chrono::local_days>;

  // The picked days; the proposed ones until the player has picked any.
  std::optional<DayRange> Range() const { return picked_ ? picked_ : proposed_; }

  // Holds until the first pick, and takes none away.
  void Propose(DayRange range) { proposed_ = range; }
  void Clear() { *this = {}; }

  // The next tap clears what was picked.
  bool IsFinished(bool allowsRange) const {
    return picked_ && (!allowsRange || picked_->First != picked_->Last);
  }
  // Picks a day. The next tap picks a range where ranges are allowed, and the one after that clears the
  // selection.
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
