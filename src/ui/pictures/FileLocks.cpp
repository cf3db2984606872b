#include "ui/pictures/FileLocks.h"

#include <deque>
#include <unordered_map>

namespace {

// A path has an entry while it is held: those who wait for it.
std::unordered_map<QString, std::deque<Completion<bool>>>& Held() {
  static auto* const held = new std::unordered_map<QString, std::deque<Completion<bool>>>;
  return *held;
}

void HandOn(const QString& path) {
  auto& waiting = Held().at(path);
  std::erase_if(waiting, [](const Completion<bool>& turn) { return turn.IsDone(); });
  if (waiting.empty()) {
    Held().erase(path);
    return;
  }
  const Completion<bool> next = waiting.front();
  waiting.pop_front();
  next.Set(true);
}

}  // namespace

Task<FileLocks::Hold> FileLocks::ForPath(QString path, std::stop_token token) {
  if (const auto [entry, isFree] = Held().try_emplace(path); !isFree) {
    const Completion<bool> turn = entry->second.emplace_back();
    // Not inside the request to stop: the waiter would destroy this callback while it runs.
    const std::stop_callback giveUp(token, [turn] { PostToMain([turn] { turn.Set(false); }); });
    const bool isHeld = co_await turn.GetTask();
    if (!isHeld) co_return Hold();
  }
  co_return std::shared_ptr<QString>(new QString(path), [](const QString* held) {
    HandOn(*held);
    delete held;
  });
}
