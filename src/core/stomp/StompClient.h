#pragma once

// A client for a server that speaks STOMP 1.1 over SockJS. Its subscriptions outlast connections. Five
// seconds after a drop it raises OnClose and connects again, until MaxRetries attempts in a row have failed
// or the server has closed with status 1000. Here CustomUrlPath gives the whole URL.
// Nothing in the client calls it.

#include "core/push/AbstractWebsocketClient.h"
#include "core/push/WebSocketWithIP.h"
#include "core/stomp/StompMessage.h"

class StompClient : public AbstractWebsocketClient {
 public:
  using MessageCallBack = std::function<void(const QString& body)>;
  static constexpr int kReconnectMilliseconds = 5000;

  std::function<NameValues(const WebSocketSettings&)> CustomCookies;
  Event<> OnConnected;

  // Replaces the connection that exists. Throws without settings.
  void Connect() override;
  // No event and no reconnect follow.
  void Close() override;
  bool IsRunning() const { return IsOpen() && isConnected_; }

  // The first subscription of a destination holds. Throws for a destination with a line break.
  void Subscribe(const QString& destination, MessageCallBack onMessageCallBack);
  void UnSubscribe(const QString& destination);

  // "%20" for a letter below 256, "%u0E01" for one beyond; letters, digits and "@*_+-./" stay.
  static QString Escape(const QString& text);

 private:
  struct SubscriptionInfo {
    QString Destination;
    QString Id;  // the subscription's id on the present connection; empty until it has been sent
    MessageCallBack CallBack;
  };

  bool IsOpen() const { return client_ && client_->IsOpen(); }
  Task<> Start();
  std::unique_ptr<WebSocketWithIP> CreateClient(const QString& url) const;
  QString UrlOfSettings() const;
  void Listen();
  void TakeOpen();
  void TakeFrame(const StompMessage& frame);
  void DispatchMessage(const StompMessage& frame);
  void TakeClose(const CloseEventArgs& close);
  void SendSubscription(SubscriptionInfo& subscription);
  void SendFrame(const StompMessage& frame);
  void Send(const QString& message, std::function<void(bool wentOut)> completed) override;

  std::unique_ptr<WebSocketWithIP> client_;
  std::vector<Subscription> handlers_;
  std::vector<SubscriptionInfo> subscriptions_;
  ClockTimer reconnect_;
  uint64_t idSymbol_ = 0;
  int retryCount_ = 0;
  bool init_ = false;  // a start is under way
  bool isWanted_ = false;
  bool isConnected_ = false;
};

namespace WebsocketClientFactory {

inline std::shared_ptr<StompClient> CreateStompClient(std::shared_ptr<WebSocketSettings> settings) {
  return CreateWebsocketClient<StompClient>(std::move(settings));
}

}  // namespace WebsocketClientFactory
