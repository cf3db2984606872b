#pragma once

// A Mistake is something that only a developer can have got wrong: an unknown key, an unfilled placeholder,
// an error that nobody handled. For a player the program goes on, with a line in the log; a test fails.

#include <QString>
#include <functional>

#include "engine/Console.h"

namespace Mistake {

// Called on the thread that reports.
using Watcher = std::function<void(const QString& text)>;

// Logs the text and tells the watcher.
void Report(const QString& text, ConsoleLevel level = ConsoleLevel::Warning);

// Ask before a check that costs time.
bool IsWatched();
// Returns the one that watched until now.
Watcher SetWatcher(Watcher watcher);

}  // namespace Mistake
