#include "engine/Console.h"

#include <cstdio>
#include <mutex>

namespace {

std::mutex listenerMutex;
std::shared_ptr<const Console::Listener> currentListener;

void Say(ConsoleLevel level, const QString& text) {
  static const char* const kNames[] = {"debug", "info", "warning", "error"};
  std::shared_ptr<const Console::Listener> listener;
  {
    std::lock_guard lock(listenerMutex);
    listener = currentListener;
  }
  if (level >= ConsoleLevel::Warning || qEnvironmentVariableIsSet("CLIENT_VERBOSE")) {
    std::fprintf(stderr, "[%s] %s\n", kNames[static_cast<int>(level)], qUtf8Printable(text));
  }
  if (listener) (*listener)(level, text);
}

void TakeQtMessage(QtMsgType type, const QMessageLogContext& context, const QString& text) {
  const QString place =
      context.file ? QStringLiteral(" (%1:%2)").arg(context.file).arg(context.line) : QString();
  switch (type) {
    case QtDebugMsg:
      return Say(ConsoleLevel::Debug, text + place);
    case QtInfoMsg:
      return Say(ConsoleLevel::Info, text + place);
    case QtWarningMsg:
      return Say(ConsoleLevel::Warning, text + place);
    case QtCriticalMsg:
    case QtFatalMsg:
      return Say(ConsoleLevel::Error, text + place);
  }
}

}  // namespace

namespace Console {

void Debug(const QString& text) {
  Say(ConsoleLevel::Debug, text);
}
void Info(const QString& text) {
  Say(ConsoleLevel::Info, text);
}
void Warning(const QString& text) {
  Say(ConsoleLevel::Warning, text);
}
void Error(const QString& text) {
  Say(ConsoleLevel::Error, text);
}

void SetListener(Listener listener) {
  qInstallMessageHandler(TakeQtMessage);
  auto next = listener ? std::make_shared<const Listener>(std::move(listener)) : nullptr;
  std::lock_guard lock(listenerMutex);
  currentListener = std::move(next);
}

}  // namespace Console
