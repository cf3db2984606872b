#pragma once

// The one gate for addresses that come from servers and pages. What is refused is logged and not opened.

#include <QString>
#include <QUrl>
#include <functional>
#include <optional>

#include "engine/Task.h"

namespace OutsideAddress {

// The address as people mean it who leave out "https://" before a host's name, or write a "%" that encodes
// nothing: Qt would then encode all others anew. All below read an address this way.
QString Complete(const QString& address);

// Payment and messenger apps have schemes of their own, so every scheme passes but those that lead to files,
// scripts or nowhere.
bool MayOpen(const QString& address);

// Hands the address to the system browser, or to the app that owns its scheme. False when nothing opens it,
// which the system may know only after a moment.
Task<bool> OpenInSystemBrowser(QString address);

// The address as a web view may load it: http and https only.
std::optional<QUrl> ForWebView(const QString& address);

// Whether headers that were meant for one address may follow a redirect to the other: it needs the same host
// and port. The usual step up from http to https is allowed, a step down never.
bool IsSameServer(const QUrl& from, const QUrl& to);

// For tests: opens addresses in place of the system. An empty launcher gives the system its place back.
void SetLauncher(std::function<bool(const QUrl&)> launcher);

}  // namespace OutsideAddress
