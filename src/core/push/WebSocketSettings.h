#pragma once

// Where one WebSocket connection goes, and how it is kept.

#include <chrono>
#include <optional>

#include "core/api/NameValues.h"

class QNetworkCookieJar;

struct WebSocketSettings {
  NameValues Headers;
  std::optional<int> Port = 80;
  QString Ip;  // without one the connection goes to Hostname
  QString Hostname;
  QString Path = QStringLiteral("/api/msg/stomp/websocket");
  bool AllowRemoteDisconnect = true;
  bool DebugMode = true;
  int MaxRetries = 6;  // in the whole life of a connection, also when they succeed
  std::optional<bool> ReconnectForever;
  int ReconnectInterval = 1;
  bool IsSSL = false;
  std::chrono::milliseconds KeepAliveInterval = std::chrono::seconds(10);

  QString Origin() const;
  WebSocketSettings& AddHeader(const QString& name, const QString& value);
  QString GetCookieValue(const QNetworkCookieJar& container, const QString& key) const;
};
