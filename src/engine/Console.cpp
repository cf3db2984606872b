/*
 * Sends each line, from the program or from Qt, through Say, which masks it once and passes it to
 * the error stream and two ears, the recorder and the listener. A level that nobody hears is
 * dropped before the masking. Each ear guards its own listener, so lines may come from several
 * threads while one is being exchanged.
 */
#include "engine/Console.h"

#include <atomic>
#include <cstdio>
#include <mutex>

#include "engine/SecretMask.h"

namespace {

class Ear {
 public:
  void Set(ConsoleLevel lowest, Console::Listener listener) {
    auto next = listener ? std::make_shared<const Console::Listener>(std::move(listener)) : nullptr;
    std::lock_guard lock(mutex_);
    lowest_ = next ? static_cast<int>(lowest) : kDeaf;
    // The swap leaves the old listener in next, which is destroyed after the lock is released, so
    // its destructor may log without a deadlock.
    listener_.swap(next);
  }
  // Reads only the atomic level, so asking takes no lock.
  bool Hears(ConsoleLevel level) const { return static_cast<int>(level) >= lowest_; }
  void Tell(ConsoleLevel level, const QString& text) {
    std::unique_lock lock(mutex_);
    // The copy keeps the listener alive if another thread replaces it meanwhile. The call comes
    // after the unlock, so a listener may itself log or call Set.
    const auto listener = Hears(level) ? listener_ : nullptr;
    lock.unlock();
    if (listener) (*listener)(level, text);
  }

 private:
  // One above Error, so no level reaches it.
  static constexpr int kDeaf = static_cast<int>(ConsoleLevel::Error) + 1;
  std::mutex mutex_;
  std::atomic<int> lowest_ = kDeaf;
  std::shared_ptr<const Console::Listener> listener_;
};

// Never destroyed: lines may still come while the program ends.
struct Ears {
  Ear Recorder;
  Ear Listener;
};
Ears& TheEars() {
  static auto* const ears = new Ears;
  return *ears;
}

bool IsPrinted(ConsoleLevel level) {
  static const bool isVerbose = qEnvironmentVariableIsSet("CLIENT_VERBOSE");
  return level >= ConsoleLevel::Error || isVerbose;
}

void Say(ConsoleLevel level, const QString& text) {
  // Indexed by the level, so the order must be that of ConsoleLevel.
  static const char* const kNames[] = {"debug", "info", "warning", "error"};
  if (!Console::IsHeard(level)) return;
  const QString line = SecretMask::Apply(text);
  if (IsPrinted(level))
    std::fprintf(stderr, "[%s] %s\n", kNames[static_cast<int>(level)], qUtf8Printable(line));
  TheEars().Recorder.Tell(level, line);
  TheEars().Listener.Tell(level, line);
}

void TakeQtMessage(QtMsgType type, const QMessageLogContext& context, const QString& text) {
  // Qt may give no file, and then the text stands without a place.
  const QString place =
      context.file ? QStringLiteral(" (%1:%2)").arg(context.file).arg(context.line) : QString();
  switch (type) {
    case QtDebugMsg:
      return Say(ConsoleLevel::Debug, text + place);
    case QtInfoMsg:
      return Say(ConsoleLevel::Info, text + place);
    case QtWarningMsg:
      // Said of every text that takes its letters from a second font.
      if (text.contains(QLatin1String("OpenType support missing"))) return;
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

bool IsHeard(ConsoleLevel level) {
  return IsPrinted(level) || TheEars().Recorder.Hears(level) || TheEars().Listener.Hears(level);
}

void SetRecorder(ConsoleLevel lowest, Listener recorder) {
  qInstallMessageHandler(TakeQtMessage);
  TheEars().Recorder.Set(lowest, std::move(recorder));
}

// Starting at Debug makes IsHeard true for every level while a listener is set.
void SetListener(Listener listener) {
  qInstallMessageHandler(TakeQtMessage);
  TheEars().Listener.Set(ConsoleLevel::Debug, std::move(listener));
}

}  // namespace Console
