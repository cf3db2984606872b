#include <gtest/gtest.h>

#include <QGuiApplication>

#include "start/Application.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  Application::PrepareProcess();
  QGuiApplication application(argc, argv);
  return RUN_ALL_TESTS();
}
