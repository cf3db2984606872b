/*
 * Keeps console lines from a chosen level up, so that a test can count or search them.
 */
#pragma once

#include <QStringList>
#include <mutex>

#include "engine/Console.h"

// Collects the console's lines for as long as this object lives.
class ConsoleLines {
 public:
  explicit ConsoleLines(ConsoleLevel lowest = ConsoleLevel::Debug) {
    Console::SetListener([this, lowest](ConsoleLevel level, const QString& text) {
      const std::lock_guard lock(mutex_);
      if (level >= lowest) lines_.append(text);
    });
  }
  // This clears the listener and brings no earlier one back, so two of these objects shouldn't
  // overlap.
  ~ConsoleLines() { Console::SetListener(nullptr); }

  QStringList All() const {
    // The lock lets lines arrive from other threads while the list is copied.
    const std::lock_guard lock(mutex_);
    return lines_;
  }
  int CountWith(const QString& text) const { return static_cast<int>(All().filter(text).size()); }

 private:
  mutable std::mutex mutex_;
  QStringList lines_;
};
