#pragma once

#include "engine/Event.h"

// Some time after questions had no answer, and again while they have none. What they were to fill is empty:
// whoever shows it asks anew.
inline Event<>& AskAgain() {
  static Event<> event;
  return event;
}
