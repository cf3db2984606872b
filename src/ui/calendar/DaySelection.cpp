/*
 * Taps and drags both end in Pick, which puts two days in order and drops the proposal.
 */
#include "ui/calendar/DaySelection.h"

#include <algorithm>

void DaySelection::Tap(Day day, bool allowsRange) {
  if (IsFinished(allowsRange)) return Clear();
  if (day) Pick(picked_ ? picked_->First : *day, *day);
}

void DaySelection::BeginDrag(Day day) {
  dragStart_ = day;
  Drag(day);
}

void DaySelection::Drag(Day day) {
  // Beside the days, the last range stays.
  if (dragStart_ && day) Pick(*dragStart_, *day);
}

void DaySelection::Pick(std::chrono::local_days one, std::chrono::local_days other) {
  picked_ = {std::min(one, other), std::max(one, other)};
  proposed_.reset();
}
