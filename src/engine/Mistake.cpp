/*
 * Logs each mistake and then tells the one watcher, if there is any. A mutex guards the watcher's
 * seat.
 */
#include "engine/Mistake.h"

#include <mutex>
#include <utility>

namespace {

struct WatcherSeat {
  std::mutex Mutex;
  Mistake::Watcher Watcher;
};

// Never destroyed: errors may still come while the program ends.
WatcherSeat& TheWatcherSeat() {
  static auto* const seat = new WatcherSeat;
  return *seat;
}

}  // namespace

void Mistake::Report(const QString& text, ConsoleLevel level) {
  (level == ConsoleLevel::Error ? Console::Error : Console::Warning)(text);
  WatcherSeat& seat = TheWatcherSeat();
  const std::lock_guard lock(seat.Mutex);
  // Called under the lock, so once SetWatcher has returned on another thread, the old watcher no
  // longer runs. The logging above is done before the lock is taken.
  if (seat.Watcher) seat.Watcher(text);
}

bool Mistake::IsWatched() {
  const std::lock_guard lock(TheWatcherSeat().Mutex);
  return TheWatcherSeat().Watcher != nullptr;
}

Mistake::Watcher Mistake::SetWatcher(Watcher watcher) {
  const std::lock_guard lock(TheWatcherSeat().Mutex);
  return std::exchange(TheWatcherSeat().Watcher, std::move(watcher));
}
