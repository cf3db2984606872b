#pragma once

// Work that runs once per key at a time: whoever asks for a key while its task runs gets that task.

#include <QString>
#include <unordered_map>

#include "engine/Task.h"

// Must outlive its tasks.
template <class T = void>
class SharedTasks {
 public:
  template <class Start>
  Task<T> Join(const QString& key, const Start& start) {
    if (const auto running = running_.find(key); running != running_.end()) return running->second;
    const Task<T> task = start();
    if (task.IsDone()) return task;
    const Task<T> shared = Run(key, task);
    running_.emplace(key, shared);
    return shared;
  }

  bool IsRunning(const QString& key) const { return running_.contains(key); }

 private:
  // The key is free again before those who wait go on.
  Task<T> Run(QString key, Task<T> task) {
    struct Leave {
      SharedTasks& Owner;
      const QString& Key;
      ~Leave() { Owner.running_.erase(Key); }
    };
    const Leave leave{*this, key};
    co_return co_await task;
  }

  std::unordered_map<QString, Task<T>> running_;
};
