#pragma once

// A WriteUnderWay lives while a write is on its way, whose reply may change any figure.

#include "engine/Event.h"
#include "engine/scene/Wishes.h"

class WriteUnderWay {
 public:
  WriteUnderWay();
  ~WriteUnderWay();
  WriteUnderWay(const WriteUnderWay&) = delete;
  WriteUnderWay& operator=(const WriteUnderWay&) = delete;

  // Set for a write that never left the device, and so has changed nothing.
  bool WasNeverSent = false;

  static int Unanswered();
  // How many writes that left the device have ended since the program began.
  static int Ended();
  // Raised once the screen that sent the write has handled its reply.
  static Event<>& HasEnded();

 private:
  Wishes::Order order_;
};
