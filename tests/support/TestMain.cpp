#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QtWebEngineQuick>

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  QtWebEngineQuick::initialize();
  QGuiApplication application(argc, argv);
  return RUN_ALL_TESTS();
}
