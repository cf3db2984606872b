#include "core/push/AbstractWebsocketClient.h"

#include "core/log/LogStyle.h"
#include "engine/Clock.h"

void AbstractWebsocketClient::DebugLog(const QString& message, bool isError) const {
  if (!Settings->DebugMode) return;
  const int64_t ofMinute = Clock::Instance().Now().time_since_epoch().count() % 60'000;
  const QString line = QStringLiteral("[ %1 %2] %3")
                           .arg(LogExtensions::AddStyles("WebSocket", LogStyle::Blod),
                                QString::number(ofMinute * 10).rightJustified(6, u'0'), message);
  isError ? Console::Error(line) : Console::Info(line);
}
