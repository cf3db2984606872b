#include <execinfo.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <QGuiApplication>
#include <QTemporaryDir>
#include <csignal>

#include "engine/Console.h"
#include "start/Application.h"
#include "support/EntryPopups.h"

namespace {

// Keeps the test program, and those that it starts, out of the user's folders and key ring.
void MoveInto(const QString& home) {
  for (const char* name : {"HOME", "XDG_RUNTIME_DIR"}) qputenv(name, QFile::encodeName(home));
  for (const char* name : {"XDG_CACHE_HOME", "XDG_CONFIG_HOME", "XDG_DATA_HOME", "PULSE_SERVER"})
    qunsetenv(name);
  qputenv("DBUS_SESSION_BUS_ADDRESS", "disabled:");
}

// Prints the stack of a crash, because some crashes come only once in many runs. addr2line turns its offsets
// into names.
void PrintStackOnCrash() {
#if !__has_feature(address_sanitizer)
  std::signal(SIGSEGV, [](int number) {
    std::signal(number, SIG_DFL);
    void* frames[48];
    backtrace_symbols_fd(frames, backtrace(frames, std::size(frames)), STDERR_FILENO);
    std::raise(number);
  });
#endif
}

}  // namespace

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  PrintStackOnCrash();
  const QTemporaryDir home;
  MoveInto(home.path());
  Console::SetListener(nullptr);  // routes Qt's messages to the console, as the client does
  EntryPopups::SwitchOff();
  Application::PrepareProcess();
  QGuiApplication application(argc, argv);
  return RUN_ALL_TESTS();
}
