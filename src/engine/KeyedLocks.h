#pragma once

// Lets only a limited number of callers hold a key at a time. The others get it in the order in which they
// have asked, and their waiting blocks no thread. Use it on the main thread only; it must outlive its
// holders.

#include <QString>
#include <deque>
#include <memory>
#include <stop_token>
#include <unordered_map>

#include "engine/Task.h"

class KeyedLocks {
 public:
  // The key goes to the next caller when the last copy of its Hold is gone.
  using Hold = std::shared_ptr<void>;

  explicit KeyedLocks(int holdersPerKey) : holdersPerKey_(holdersPerKey) {}

  // Null when the token ended the wait.
  Task<Hold> Take(QString key, std::stop_token token = {});

 private:
  struct Lock {
    int Holders = 0;
    std::deque<Completion<bool>> Waiting;
  };

  void HandOn(const QString& key);

  int holdersPerKey_;
  // Locks that somebody holds at the moment.
  std::unordered_map<QString, Lock> locks_;
};
