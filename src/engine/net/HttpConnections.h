#pragma once

// The network library opens six connections to a host and reads all that come through one manager in one
// thread. So what must not wait for each other has a manager of its own: each server, and on a line each
// service.

#include <QNetworkAccessManager>

namespace HttpConnections {

// Stays at least as long as a reply of it.
QNetworkAccessManager& To(const QUrl& url);

// For one exchange that shares its connection with nobody.
QNetworkAccessManager* MakeManager(QObject* parent);

// For minutes the system goes on sending what a closed connection still holds. After this, those that hold
// something now discard it when they are closed. It closes none.
void LetClosingDiscard();

}  // namespace HttpConnections
