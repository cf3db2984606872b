#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QTemporaryDir>

#include "engine/Console.h"
#include "start/Application.h"

namespace {

// Keeps this program and those it starts out of the user's folders and key ring.
void MoveInto(const QString& home) {
  for (const char* name : {"HOME", "XDG_RUNTIME_DIR"}) qputenv(name, QFile::encodeName(home));
  for (const char* name : {"XDG_CACHE_HOME", "XDG_CONFIG_HOME", "XDG_DATA_HOME"}) qunsetenv(name);
  qputenv("DBUS_SESSION_BUS_ADDRESS", "disabled:");
}

}  // namespace

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  const QTemporaryDir home;
  MoveInto(home.path());
  Console::SetListener(nullptr);  // Qt's messages take the road they take in the client
  Application::PrepareProcess();
  QGuiApplication application(argc, argv);
  return RUN_ALL_TESTS();
}
