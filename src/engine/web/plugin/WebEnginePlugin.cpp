// The only code that links the web engine.

#include <QBuffer>
#include <QCoreApplication>
#include <QHash>
#include <QQuickWebEngineProfile>
#include <QUuid>
#include <QWebEngineCookieStore>
#include <QWebEngineUrlRequestInterceptor>
#include <QWebEngineUrlRequestJob>
#include <QWebEngineUrlScheme>
#include <QWebEngineUrlSchemeHandler>

#include "engine/web/WebEngine.h"

namespace {

constexpr char kTextScheme[] = "page-text";

class HeaderInterceptor : public QWebEngineUrlRequestInterceptor {
 public:
  using QWebEngineUrlRequestInterceptor::QWebEngineUrlRequestInterceptor;

  void Add(const QUrl& url, const WebHeaders& headers, QObject* owner) {
    pages_.insert(owner, {AsRequested(url), headers});
    connect(owner, &QObject::destroyed, this, [this, owner] { pages_.remove(owner); });
  }

  void interceptRequest(QWebEngineUrlRequestInfo& request) override {
    if (request.resourceType() != QWebEngineUrlRequestInfo::ResourceTypeMainFrame) return;
    for (const auto& [url, headers] : std::as_const(pages_)) {
      if (url != AsRequested(request.requestUrl())) continue;
      for (const auto& [name, value] : headers) request.setHttpHeader(name, value);
    }
  }

 private:
  // The engine writes an address in its own way.
  static QString AsRequested(QUrl url) {
    if (url.path().isEmpty()) url.setPath("/");
    if (url.port() == (url.scheme() == "https" ? 443 : 80)) url.setPort(-1);
    return QUrl::fromPercentEncoding(url.toEncoded(QUrl::RemoveFragment | QUrl::NormalizePathSegments));
  }

  QHash<QObject*, std::pair<QString, WebHeaders>> pages_;
};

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
      profile->setUrlRequestInterceptor(headers_);
      profile->installUrlSchemeHandler(kTextScheme, this);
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

  void SendHeaders(const QUrl& url, const WebHeaders& headers, QObject* owner) override {
    headers_->Add(url, headers, owner);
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
  HeaderInterceptor* headers_ = new HeaderInterceptor(this);
  // None has a storage name, so nothing of them reaches the disk.
  QHash<QString, QQuickWebEngineProfile*> addressProfiles_;
  QQuickWebEngineProfile* textProfile_ = nullptr;
  QHash<QString, QByteArray> pages_;
};

}  // namespace

extern "C" Q_DECL_EXPORT WebEngine* CreateWebEngine() {
  return new WebEnginePlugin;
}
