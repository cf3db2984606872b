#include "shell/entry/PopupTurn.h"

#include "engine/Guard.h"

// Those who wait are told a moment later: a popup runs its close action before it goes, and the next one may
// need the same key.
void PopupTurn::Tell(bool isClosed) {
  if (!std::exchange(hasRun_, true)) PostToMain([done = isClosed_, isClosed] { done.Set(isClosed); });
}

Task<bool> PopupTurn::UntilGone(const char* place, std::function<void(Action next)> open) {
  auto turn = std::make_shared<PopupTurn>();
  const Task<bool> isGone = turn->IsClosed();
  Guarded(place, [&] { open([turn] { turn->Run(); }); });
  turn.reset();
  co_return co_await isGone;
}
