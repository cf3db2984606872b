#include "engine/OutsideAddress.h"

#include <QDesktopServices>

#include "engine/Console.h"

namespace OutsideAddress {

namespace {

std::function<bool(const QUrl&)> testLauncher;

// Only the scheme is told: the rest of an address may carry a token.
void LogRefusal(const char* by, const QUrl& url) {
  Console::Error(QStringLiteral("%1 did not open an address of the scheme \"%2\"")
                     .arg(QString::fromUtf8(by), url.scheme()));
}

}  // namespace

bool MayOpen(const QString& address) {
  static const QStringList kRefusedSchemes = {"", "about", "data", "file", "javascript"};
  const QUrl url(address.trimmed());
  return url.isValid() && !kRefusedSchemes.contains(url.scheme());
}

bool OpenInSystemBrowser(const QString& address) {
  const QUrl url(address.trimmed());
  const bool opened = MayOpen(address) && (testLauncher ? testLauncher(url) : QDesktopServices::openUrl(url));
  if (!opened) LogRefusal("the system browser", url);
  return opened;
}

std::optional<QUrl> ForWebView(const QString& address) {
  const QUrl url(address.trimmed());
  if (url.isValid() && !url.host().isEmpty() && (url.scheme() == "http" || url.scheme() == "https"))
    return url;
  LogRefusal("the web view", url);
  return std::nullopt;
}

bool IsSameServer(const QUrl& from, const QUrl& to) {
  const auto portOf = [](const QUrl& url) { return url.port(url.scheme() == "https" ? 443 : 80); };
  if (from.host() != to.host()) return false;
  if (from.scheme() == to.scheme()) return portOf(from) == portOf(to);
  return from.scheme() == "http" && portOf(from) == 80 && to.scheme() == "https" && portOf(to) == 443;
}

void SetLauncher(std::function<bool(const QUrl&)> launcher) {
  testLauncher = std::move(launcher);
}

}  // namespace OutsideAddress
