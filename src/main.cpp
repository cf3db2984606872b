#include <sys/eventfd.h>

#include <QGuiApplication>
#include <QSocketNotifier>
#include <csignal>
#include <cstdio>
#include <thread>

#include "engine/storage/Paths.h"
#include "start/Application.h"
#include "start/SingleInstance.h"
#ifdef DEVELOPER_TOOLS
#include "developer/TestTools.h"
#endif

namespace {

// A signal handler may only write; the event loop does the rest.
void QuitOnSignals(QCoreApplication& application) {
  static const int signalled = eventfd(0, EFD_CLOEXEC);
  if (signalled < 0) return;
  auto* const notifier = new QSocketNotifier(signalled, QSocketNotifier::Read, &application);
  QObject::connect(notifier, &QSocketNotifier::activated, [] { QCoreApplication::exit(0); });
  for (const int signal : {SIGTERM, SIGINT}) std::signal(signal, [](int) { eventfd_write(signalled, 1); });
}

// The next start waits for the player's folder, which a process that hangs would keep for ever.
void EndBy(std::chrono::seconds time, int exitCode) {
  std::thread([=] {
    std::this_thread::sleep_for(time);
    std::_Exit(exitCode);
  }).detach();
}

}  // namespace

int main(int argc, char** argv) {
  Application::PrepareProcess();
  QGuiApplication process(argc, argv);
  QuitOnSignals(process);
  Paths::ReadArguments(process.arguments());
  SingleInstance instance;
  if (!instance.Take()) {
    std::puts("The app is open already.");
    return 0;
  }
  Application client(process.arguments());
#ifdef DEVELOPER_TOOLS
  TestTools::Install(client.Window());
#endif
  const int exitCode = process.exec();
  EndBy(std::chrono::seconds(6), exitCode);
  return exitCode;
}
