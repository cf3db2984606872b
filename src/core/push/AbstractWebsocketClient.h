#pragma once

// The base of all WebSocket clients: their settings, the hook for their path, and their events, which are
// raised on the main thread.

#include "core/push/WebSocketSettings.h"
#include "engine/Task.h"
#include "engine/net/WebSocket.h"

class AbstractWebsocketClient : public std::enable_shared_from_this<AbstractWebsocketClient> {
 public:
  virtual ~AbstractWebsocketClient() = default;

  std::shared_ptr<WebSocketSettings> Settings;
  // Gives the path with its query, in place of the settings' own.
  std::function<Task<QString>(std::shared_ptr<WebSocketSettings>)> CustomUrlPath;

  Event<> OnOpenCall;
  Event<QString> OnMessage;
  Event<QString> OnError;
  Event<CloseEventArgs> OnClose;  // raised only for a drop that no reconnect follows

  virtual void Connect() = 0;
  virtual void Close() = 0;
  virtual void Send(const QString& message, std::function<void(bool wentOut)> completed) = 0;

 protected:
  void DebugLog(const QString& message, bool isError = false) const;
};

namespace WebsocketClientFactory {

template <std::derived_from<AbstractWebsocketClient> T>
std::shared_ptr<T> CreateWebsocketClient(std::shared_ptr<WebSocketSettings> settings) {
  auto client = std::make_shared<T>();
  client->Settings = std::move(settings);
  return client;
}

}  // namespace WebsocketClientFactory
