// What the lobby does with the pushes that the app root hands on.

#include "app/push/PushDispatcher.h"
#include "data/WebSocketEventManager.h"
#include "shell/lobby/LobbyScene.h"

bool PushDispatcher::HasLobby() {
  return LobbyScene::Instance() != nullptr;
}

void PushDispatcher::HandToLobby(const QString& bizType, const QString& content) {
  LobbyScene::Instance()->PlayWebSocketEvent(bizType, content);
}

void LobbyScene::PlayWebSocketEvent(const QString& bizType, const QString& content) {
  WebSocketEventManager::Instance().TriggerWebSocketEvent(bizType, content);
}
