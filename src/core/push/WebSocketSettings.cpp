#include "core/push/WebSocketSettings.h"

#include <QNetworkCookie>
#include <QNetworkCookieJar>
#include <QUrl>

QString WebSocketSettings::Origin() const {
  const QString port =
      Port == 80 || Port == 443 ? QString() : ':' + (Port ? QString::number(*Port) : QString());
  return (IsSSL ? "https://" : "http://") + Hostname + port + '/';
}

WebSocketSettings& WebSocketSettings::AddHeader(const QString& name, const QString& value) {
  Headers.Set(name, value);
  return *this;
}

QString WebSocketSettings::GetCookieValue(const QNetworkCookieJar& container, const QString& key) const {
  QUrl url((Port == 443 || Port == 8989 ? "https://" : "http://") + Hostname + Path);
  url.setPort(Port.value_or(-1));
  QString value;
  for (const QNetworkCookie& cookie : container.cookiesForUrl(url)) {
    if (cookie.name() == key.toUtf8()) value = QString::fromUtf8(cookie.value());
  }
  return value;
}
