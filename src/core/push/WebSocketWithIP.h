#pragma once

// A connection that goes to the address of its URL while it names another host. It keeps itself alive with
// pings, can connect again after a drop, and speaks the SockJS framing when told to.

#include "core/api/NameValues.h"
#include "engine/Clock.h"
#include "engine/net/WebSocket.h"

class WebSocketWithIP : public WebSocket {
 public:
  explicit WebSocketWithIP(QString url);

  QString Host;
  QString Origin;
  NameValues Headers;
  std::chrono::milliseconds KeepAliveInterval{0};
  Event<QString> OnMessage;

  WebSocketWithIP& WithSockJs();
  bool SockJs() const { return sockJs_; }
  void ConnectAsync();

 private:
  void ScheduleKeepAlive();
  void TakeSockJsFrame(const QString& frame);

  QString url_;
  bool sockJs_ = false;
  ClockTimer keepAlive_;
  std::vector<Subscription> subscriptions_;
};
