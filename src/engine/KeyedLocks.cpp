#include "engine/KeyedLocks.h"

Task<KeyedLocks::Hold> KeyedLocks::Take(QString key, std::stop_token token) {
  if (Lock& lock = locks_[key]; lock.Holders < holdersPerKey_) {
    ++lock.Holders;
  } else {
    const Completion<bool> turn = lock.Waiting.emplace_back();
    // The turn ends after the request to stop has returned: inside it, the waiter would destroy this callback
    // while it runs.
    const std::stop_callback giveUp(token, [turn] { PostToMain([turn] { turn.Set(false); }); });
    const bool isHeld = co_await turn.GetTask();
    if (!isHeld) co_return Hold();
  }
  co_return Hold(this, [key](KeyedLocks* locks) { locks->HandOn(key); });
}

void KeyedLocks::HandOn(const QString& key) {
  Lock& lock = locks_.at(key);
  std::erase_if(lock.Waiting, [](const Completion<bool>& turn) { return turn.IsDone(); });
  if (lock.Waiting.empty()) {
    if (--lock.Holders == 0) locks_.erase(key);
    return;
  }
  const Completion<bool> next = lock.Waiting.front();
  lock.Waiting.pop_front();
  next.Set(true);
}
