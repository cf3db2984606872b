#pragma once

// The one push channel of the process. The start points it at the chosen line, and the app root opens and
// closes it. Main thread only.

#include "core/push/WebSocketSettings.h"
#include "engine/Event.h"
#include "engine/net/WebSocket.h"

namespace WebsocketManager {

// Doesn't connect. A channel to an earlier line is closed.
void Init(WebSocketSettings webSocketSettings);

// The query of the socket's URL. A known key keeps its place.
void AddUrlArg(const QString& key, const QString& value);
void ClearUrlArg();

// Throws before Init.
void Connect();
void Close();
bool IsOpen();

inline Event<QString> OnMessage;
inline Event<> OnOpen;
inline Event<CloseEventArgs> OnEnd;  // the channel has given up: only Connect opens it again

// Counts messages: each call gives the next of 1, 2, …, 999, 0, 1, …
int MessageReceiveCounter();

}  // namespace WebsocketManager
