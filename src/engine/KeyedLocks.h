#pragma once

// A limited number of holders for each key, in the order of asking. Waiting blocks nothing. For the main
// thread; must outlive its holders.

#include <QString>
#include <deque>
#include <memory>
#include <stop_token>
#include <unordered_map>

#include "engine/Task.h"

class KeyedLocks {
 public:
  // The next one gets its turn when this goes.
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
