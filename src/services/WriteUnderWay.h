#pragma once

// Held while a write is on its way, of which the reply may change any figure.

#include "engine/Event.h"
#include "engine/scene/Wishes.h"

class WriteUnderWay {
 public:
  WriteUnderWay();
  ~WriteUnderWay();
  WriteUnderWay(const WriteUnderWay&) = delete;
  WriteUnderWay& operator=(const WriteUnderWay&) = delete;

  // One that never left the device has changed nothing.
  bool WasNeverSent = false;

  static int Unanswered();
  // How many have ended since the program began.
  static int Ended();
  // After the screen that has sent it.
  static Event<>& HasEnded();

 private:
  Wishes::Order order_;
};
