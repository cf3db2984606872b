// The only code that links the web engine.

#include <QBuffer>
#include <QCoreApplication>
#include <QHash>
#include <QQuickWebEngineProfile>
#include <QUuid>
#include <QWebEngineCookieStore>
#include <QWebEngineUrlRequestJob>
#include <QWebEngineUrlScheme>
#include <QWebEngineUrlSchemeHandler>

#include "engine/web/WebEngine.h"

namespace {

constexpr char kTextScheme[] = "page-text";

class WebEnginePlugin : public QWebEngineUrlSchemeHandler, public WebEngine {
 public:
  WebEnginePlugin() : QWebEngineUrlSchemeHandler(QCoreApplication::instance()) {
    QWebEngineUrlScheme scheme(kTextScheme);
    scheme.setSyntax(QWebEngineUrlScheme::Syntax::Host);
    QWebEngineUrlScheme::registerScheme(scheme);
  }

  QObject* AddressProfile(const QString& userAgent) override {
    QQuickWebEngineProfile*& profile = addressProfiles_[userAgent];
    if (!profile) {
      profile = new QQuickWebEngineProfile(this);
      if (!userAgent.isEmpty()) profile->setHttpUserAgent(userAgent);
    }
    return profile;
  }

  QObject* TextProfile() override {
    if (!textProfile_) {
      textProfile_ = new QQuickWebEngineProfile(this);
      textProfile_->cookieStore()->setCookieFilter([](const auto&) { return false; });
      textProfile_->installUrlSchemeHandler(kTextScheme, this);
    }
    return textProfile_;
  }

  QUrl Publish(const QByteArray& html, QObject* owner) override {
    const QString host = 'p' + QUuid::createUuid().toString(QUuid::Id128);
    pages_.insert(host, html);
    connect(owner, &QObject::destroyed, this, [this, host] { pages_.remove(host); });
    return QUrl(QStringLiteral("%1://%2/").arg(kTextScheme, host));
  }

  void requestStarted(QWebEngineUrlRequestJob* job) override {
    const QUrl url = job->requestUrl();
    if (url.path() != "/" || !pages_.contains(url.host()))
      return job->fail(QWebEngineUrlRequestJob::UrlNotFound);
    auto* const body = new QBuffer(job);
    body->setData(pages_.value(url.host()));
    job->reply("text/html", body);
  }

 private:
  // None has a storage name, so nothing of them reaches the disk.
  QHash<QString, QQuickWebEngineProfile*> addressProfiles_;
  QQuickWebEngineProfile* textProfile_ = nullptr;
  QHash<QString, QByteArray> pages_;
};

}  // namespace

extern "C" Q_DECL_EXPORT WebEngine* CreateWebEngine() {
  return new WebEnginePlugin;
}
