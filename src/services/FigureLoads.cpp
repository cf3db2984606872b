#include "services/FigureLoads.h"

#include "engine/Task.h"
#include "engine/Unasked.h"

namespace {

// Counts loads and writes, in their order.
int64_t moment = 0;
int64_t lastWrite = 0;
int unanswered = 0;

Event<>& Answered() {
  static Event<> event;
  return event;
}

}  // namespace

FigureLoads::Ticket::Ticket(LatestCall& calls)
    : LatestCall::Ticket(calls.Begin()), began_(++moment), isEarly_(unanswered > 0) {}

void FigureLoads::RenewBy(std::function<void()> load) {
  answers_ = Answered().Subscribe([this, load = std::move(load)] {
    if (!std::exchange(isEarly_, false)) return;
    const Unasked unasked;
    load();
  });
}

void FigureLoads::Show(const Ticket& load) {
  shown_ = load.began_;
  isEarly_ = load.isEarly_ || unanswered > 0;
}

bool FigureLoads::Hold() const {
  return shown_ > lastWrite;
}

WriteUnderWay::WriteUnderWay() {
  ++unanswered;
}

WriteUnderWay::~WriteUnderWay() {
  --unanswered;
  if (WasNeverSent) return;
  lastWrite = ++moment;
  // The screen that has sent it comes first.
  PostToMain([] { Answered().Raise(); });
}
