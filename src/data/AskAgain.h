#pragma once

#include "engine/Event.h"

// Raised some time after requests got no answer, and again until the server answers. Whoever still lacks the
// data of such a request asks for them anew.
inline Event<>& AskAgain() {
  static Event<> event;
  return event;
}
