#pragma once

// The plain-text client of the push channel. A second after a drop it connects again, until it has done so
// MaxRetries times or the server has closed with status 1000.

#include "core/push/AbstractWebsocketClient.h"
#include "core/push/WebSocketWithIP.h"

class WebsocketClient : public AbstractWebsocketClient {
 public:
  static constexpr int kReconnectMilliseconds = 1000;

  // Replaces the connection that exists. Throws when the settings lack host name or port.
  void Connect() override;
  // No event and no reconnect follow.
  void Close() override;
  void Send(const QString& message, std::function<void(bool wentOut)> completed) override;
  bool IsOpen() const { return client_ && client_->IsOpen(); }

 protected:
  // Configured, but not connected.
  virtual Task<std::shared_ptr<WebSocketWithIP>> CreateClient();

 private:
  Task<> Start();
  void Listen();
  void TakeClose(const CloseEventArgs& close);

  std::shared_ptr<WebSocketWithIP> client_;
  std::vector<Subscription> subscriptions_;
  ClockTimer reconnect_;
  int retryCount_ = 0;
  bool init_ = false;  // a start is under way
  bool isWanted_ = false;
};
