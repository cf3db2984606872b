#pragma once

// The engine's own message channel: everything that the program says about itself goes through here, and
// whoever keeps a log listens.

#include <QString>
#include <functional>

enum class ConsoleLevel { Debug, Info, Warning, Error };

namespace Console {

// Called on the thread that logs.
using Listener = std::function<void(ConsoleLevel level, const QString& text)>;

void Debug(const QString& text);
void Info(const QString& text);
void Warning(const QString& text);
void Error(const QString& text);

// Also takes over Qt's own messages. An empty listener ends the listening.
void SetListener(Listener listener);

}  // namespace Console
