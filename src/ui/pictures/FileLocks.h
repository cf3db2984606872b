#pragma once

// FileLocks lets only one task at a time use a file of the picture cache.

#include "engine/KeyedLocks.h"

namespace FileLocks {

inline Task<KeyedLocks::Hold> ForPath(const QString& path, std::stop_token token = {}) {
  static auto* const locks = new KeyedLocks(1);
  return locks->Take(path, std::move(token));
}

}  // namespace FileLocks
