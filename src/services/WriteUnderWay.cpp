#include "services/WriteUnderWay.h"

#include "engine/Task.h"

namespace {

int unanswered = 0;
int ended = 0;

}  // namespace

int WriteUnderWay::Unanswered() {
  return unanswered;
}

int WriteUnderWay::Ended() {
  return ended;
}

Event<>& WriteUnderWay::HasEnded() {
  static Event<> event;
  return event;
}

WriteUnderWay::WriteUnderWay() {
  ++unanswered;
}

WriteUnderWay::~WriteUnderWay() {
  --unanswered;
  if (!WasNeverSent) ++ended;
  PostToMain([] { HasEnded().Raise(); });
}
