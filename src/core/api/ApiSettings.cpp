/*
 * Joins scheme, host and port into a base URL on the first read and keeps the text. Changing the
 * host name, IP or port empties it, so the next read builds it anew. The settings and the cookie
 * jar are created on first use and shared by their callers.
 */
#include "core/api/ApiSettings.h"

#include <QCoreApplication>

#include "engine/Console.h"

ApiSettings::ApiSettings()
    : UserAgent(QStringLiteral("entertainment_android") + QCoreApplication::applicationVersion()) {}

const QString& ApiSettings::BaseURL() const {
  const QString& host = ip_.isEmpty() ? hostname_ : ip_;
  if (baseURL_.isEmpty() && port_ && !host.isEmpty()) {
    auto port = Globals::PROTOCOL_AND_PORTS.find(*port_);
    if (port == Globals::PROTOCOL_AND_PORTS.end()) {
      Console::Warning(QStringLiteral("无效的端口 %1 ,使用默认端口 80 代替").arg(*port_));
      // The table must keep its entry for 80, as the result is used below without another check.
      // Port 5000 thus gives http and 80, while port_ stays 5000.
      port = Globals::PROTOCOL_AND_PORTS.find(80);
    }
    baseURL_ = QStringLiteral("%1://%2:%3").arg(port->second, host, QString::number(port->first));
  }
  return baseURL_;
}

void ApiSettings::SetHostname(const QString& hostname) {
  hostname_ = hostname;
  baseURL_.clear();
}

void ApiSettings::SetIp(const QString& ip) {
  ip_ = ip;
  baseURL_.clear();
}

void ApiSettings::SetPort(std::optional<int> port) {
  port_ = port;
  baseURL_.clear();
}

namespace {

std::unique_ptr<QNetworkCookieJar> cookies;

}  // namespace

const std::map<int, QString> Globals::PROTOCOL_AND_PORTS = {
    {8989, QStringLiteral("https")}, {8787, QStringLiteral("http")}, {443, QStringLiteral("https")},
    {80, QStringLiteral("http")},    {8080, QStringLiteral("http")}, {24180, QStringLiteral("https")},
    {24080, QStringLiteral("https")}};

::ApiSettings& Globals::ApiSettings() {
  static ::ApiSettings settings;
  return settings;
}

QNetworkCookieJar& Globals::CookieContainer() {
  if (!cookies) cookies = std::make_unique<QNetworkCookieJar>();
  return *cookies;
}

void Globals::ClearCookies() {
  // References from CookieContainer() end here; its next call makes an empty jar.
  cookies.reset();
}
