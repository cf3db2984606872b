#pragma once

// The network library opens six connections to a host and reads all that come through one manager in one
// thread. So what must not wait for each other has a manager of its own: each server, and on a line each
// service.

#include <QNetworkAccessManager>

namespace HttpConnections {

// The manager for requests to that address. It lives at least as long as its replies.
QNetworkAccessManager& To(const QUrl& url);

// Makes a manager for one exchange, which then shares its connection with no other.
QNetworkAccessManager* MakeManager(QObject* parent);

// Has the connections that still hold unsent bytes discard them when they are closed: the system would
// otherwise go on sending them for minutes. Closes none itself.
void LetClosingDiscard();

}  // namespace HttpConnections
