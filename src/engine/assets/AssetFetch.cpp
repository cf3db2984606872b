/*
 * Fetches one address with Qt's network classes and turns the reply into a task. A timer and a
 * byte limit both end the request through abort(), which makes the reply emit finished. The
 * finished handler is thus the one place that completes the task, with the body or with an error.
 */
#include "engine/assets/AssetFetch.h"

#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QPointer>
#include <stdexcept>

#include "engine/Clock.h"

AssetFetch StartAssetFetch(const QString& url, int limitMilliseconds, qint64 mostBytes,
                           std::function<void(qint64)> onProgress) {
  // Created on the first call, so the application object must exist by then; as its parent it also
  // deletes the manager.
  static auto* const manager = new QNetworkAccessManager(QCoreApplication::instance());

  QNetworkRequest request{QUrl(url)};
  request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
  request.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
  request.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
  QNetworkReply* const reply = manager->get(request);

  // The QPointer turns null when the reply is deleted, so a late call finds nothing to abort.
  const auto abort = [reply = QPointer(reply)] {
    if (reply) reply->abort();
  };
  auto limit = std::make_shared<ClockTimer>(Clock::Instance().After(limitMilliseconds, abort));
  QObject::connect(reply, &QNetworkReply::downloadProgress,
                   [reply, mostBytes, onProgress](qint64 received, qint64) {
                     // With a limit of 100, byte 100 still passes and 101 aborts, without a
                     // progress call.
                     if (received > mostBytes) return reply->abort();
                     if (onProgress) onProgress(received);
                   });

  const Completion<QByteArray> completion;
  QObject::connect(reply, &QNetworkReply::finished, [reply, completion, limit, url] {
    limit->Cancel();
    reply->deleteLater();
    const int status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // Redirects aren't followed, so a 302 can arrive without an error; the status check makes it
    // fail.
    if (reply->error() == QNetworkReply::NoError && status == 200) {
      completion.Set(reply->readAll());
    } else {
      completion.Fail(std::make_exception_ptr(std::runtime_error(
          (url + QStringLiteral(": status %1, ").arg(status) + reply->errorString()).toStdString())));
    }
  });
  return {completion.GetTask(), abort};
}
