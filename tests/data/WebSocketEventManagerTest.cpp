/*
 * Checks that pushes reach the handlers of their type in the order of registration until each one
 * is ended, and that a handler that throws doesn't keep the push from the next.
 */
#include "data/WebSocketEventManager.h"

#include <gtest/gtest.h>

TEST(WebSocketEventManagerTest, AHandlerGetsThePushesOfItsTypeWhileItIsRegistered) {
  WebSocketEventManager registry;
  QString seen;
  auto first = registry.RegisterEventHandler(registry.EventVIP_UP, [&](const QString& content) {
    seen += "1" + content;
    throw std::runtime_error("a broken window");
  });
  auto second = registry.RegisterEventHandler(registry.EventVIP_UP, [&](const QString& content) {
    seen += "2" + content;
    // Adds a hundred types in the middle of a delivery, which must not upset it.
    for (int i = 0; i < 100; ++i)
      (void)registry.RegisterEventHandler(QString::number(i), [](const QString&) {});
  });
  registry.TriggerWebSocketEvent("vip_up", "a");
  registry.TriggerWebSocketEvent("VIP_UP", "b");
  first.End();
  registry.TriggerWebSocketEvent("vip_up", "c");
  second.End();
  registry.TriggerWebSocketEvent("vip_up", "d");
  // "VIP_UP" leaves no "b", because the case of a type counts.
  EXPECT_EQ(seen, "1a2a2c");
}
