#pragma once

// The settings of one WebSocket connection: where it goes, and how it is kept.

#include <chrono>
#include <optional>

#include "core/api/NameValues.h"

class QNetworkCookieJar;

struct WebSocketSettings {
  NameValues Headers;
  std::optional<int> Port = 80;
  QString Ip;  // without an address the connection goes to Hostname
  QString Hostname;
  QString Path = QStringLiteral("/api/msg/stomp/websocket");
  bool AllowRemoteDisconnect = true;
  bool DebugMode = true;
  int MaxRetries = 6;  // all reconnects in the life of a connection count, also successful ones
  std::optional<bool> ReconnectForever;
  int ReconnectInterval = 1;
  bool IsSSL = false;
  std::chrono::milliseconds KeepAliveInterval = std::chrono::seconds(10);

  QString Origin() const;
  WebSocketSettings& AddHeader(const QString& name, const QString& value);
  QString GetCookieValue(const QNetworkCookieJar& container, const QString& key) const;
};
