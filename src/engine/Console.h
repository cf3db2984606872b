#pragma once

// The engine's own message channel: everything that the program says about itself goes through here, and
// whoever keeps a log listens. Secrets are masked before anybody hears a line.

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

// Whether anybody listens to lines of that level. Ask before you put a costly line together.
bool IsHeard(ConsoleLevel level);

// Both also take over Qt's own messages. An empty listener ends the listening.
// The log's ear: it hears the lines from the lowest level on.
void SetRecorder(ConsoleLevel lowest, Listener recorder);
// A second ear that hears every line.
void SetListener(Listener listener);

}  // namespace Console
