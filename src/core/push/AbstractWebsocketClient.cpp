#include "core/push/AbstractWebsocketClient.h"

#include "core/log/Log.h"
#include "core/log/LogStyle.h"

void AbstractWebsocketClient::DebugLog(const QString& message, bool isError) const {
  if (!Settings->DebugMode) return;
  const QString line =
      QStringLiteral("[ %1 %2] %3")
          .arg(LogExtensions::AddStyles("WebSocket", LogStyle::Blod), Log::Moment(), message);
  isError ? Console::Error(line) : Console::Info(line);
}
