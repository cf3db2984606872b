#include "data/WebSocketEventManager.h"

Subscription WebSocketEventManager::RegisterEventHandler(const QString& bizType,
                                                         std::function<void(QString)> handler) {
  auto& event = eventHandlers_[bizType];
  if (!event) event = std::make_shared<Event<QString>>();
  return event->Subscribe(std::move(handler));
}

void WebSocketEventManager::TriggerWebSocketEvent(const QString& bizType, const QString& content) {
  // The event is held here, since a handler may register another type and so move the table.
  if (const auto event = eventHandlers_.value(bizType)) event->Raise(content);
}
