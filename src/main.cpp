#include <QGuiApplication>

#include "engine/storage/Paths.h"

int main(int argc, char** argv) {
  QGuiApplication application(argc, argv);
  Paths::ReadArguments(application.arguments());
  return 0;
}
