// The only code that links the web engine.

#include <QBuffer>
#include <QCoreApplication>
#include <QHash>
#include <QQuickWebEngineProfile>
#include <QUuid>
#include <QVariant>
#include <QWebEngineCookieStore>
#include <QWebEngineUrlRequestInterceptor>
#include <QWebEngineUrlRequestJob>
#include <QWebEngineUrlScheme>
#include <QWebEngineUrlSchemeHandler>

#include "engine/web/WebEngine.h"

namespace {

constexpr char kTextScheme[] = "page-text";

// Adds a view's headers to the request for its page. One interceptor serves all address profiles,
// so it finds the view by comparing addresses.
class HeaderInterceptor : public QWebEngineUrlRequestInterceptor {
 public:
  using QWebEngineUrlRequestInterceptor::QWebEngineUrlRequestInterceptor;

  void Add(const QUrl& url, const WebHeaders& headers, QObject* view) {
    pages_.insert(view, {AsRequested(url), headers});
    // The view is a bare pointer here, so its entry must go before the pointer dangles.
    connect(view, &QObject::destroyed, this, [this, view] { pages_.remove(view); });
  }

  void interceptRequest(QWebEngineUrlRequestInfo& request) override {
    // Pictures, scripts and inner frames never get the headers, even from the same address.
    if (request.resourceType() != QWebEngineUrlRequestInfo::ResourceTypeMainFrame) return;
    for (auto page = pages_.cbegin(); page != pages_.cend(); ++page) {
      const auto& [url, headers] = *page;
      if (url != AsRequested(request.requestUrl())) continue;
      if (!page.key()->property("sendsHeaders").toBool()) continue;
      for (const auto& [name, value] : headers) request.setHttpHeader(name, value);
      page.key()->setProperty("headersWentTo", request.requestUrl());
    }
  }

 private:
  // The engine writes an address in its own way.
  static QString AsRequested(QUrl url) {
    // Both sides of the comparison pass through here. For https, host "a" with port 443 and no
    // path becomes host "a" with path "/" and no port; -1 means no port to QUrl. Percent signs are
    // decoded last, so that "%41" equals "A".
    if (url.path().isEmpty()) url.setPath("/");
    if (url.port() == (url.scheme() == "https" ? 443 : 80)) url.setPort(-1);
    return QUrl::fromPercentEncoding(url.toEncoded(QUrl::RemoveFragment | QUrl::NormalizePathSegments));
  }

  QHash<QObject*, std::pair<QString, WebHeaders>> pages_;
};

// Makes the profiles and also answers their requests for published texts, which it keeps in pages_
// by host.
class WebEnginePlugin : public QWebEngineUrlSchemeHandler, public WebEngine {
 public:
  WebEnginePlugin() : QWebEngineUrlSchemeHandler(QCoreApplication::instance()) {
    // Qt wants a scheme registered before the engine is in use, so this can't wait for the first
    // profile.
    QWebEngineUrlScheme scheme(kTextScheme);
    // With this syntax the host belongs to the origin, so each published page has an origin of its
    // own.
    scheme.setSyntax(QWebEngineUrlScheme::Syntax::Host);
    QWebEngineUrlScheme::registerScheme(scheme);
  }

  std::shared_ptr<QObject> AddressProfile(const QString& player, const QString& userAgent) override {
    // Must come before the lookup, or a new player could get the profile of the last one.
    BeginFor(player);
    // The user agent belongs to a whole profile, hence one profile for each. Pages with the same
    // user agent share cookies.
    std::shared_ptr<QQuickWebEngineProfile>& profile = addressProfiles_[userAgent];
    if (!profile) {
      profile = NewProfile();
      if (!userAgent.isEmpty()) profile->setHttpUserAgent(userAgent);
      profile->setUrlRequestInterceptor(headers_);
      profile->installUrlSchemeHandler(kTextScheme, this);
    }
    return profile;
  }

  std::shared_ptr<QObject> TextProfile(const QString& player) override {
    BeginFor(player);
    if (!textProfile_) {
      textProfile_ = NewProfile();
      // Refusing in the filter covers both reading and setting cookies.
      textProfile_->cookieStore()->setCookieFilter([](const auto&) { return false; });
      textProfile_->installUrlSchemeHandler(kTextScheme, this);
    }
    return textProfile_;
  }

  void SendHeaders(const QUrl& url, const WebHeaders& headers, QObject* view) override {
    headers_->Add(url, headers, view);
  }

  QUrl Publish(const QByteArray& html, QObject* owner) override {
    // requestStarted looks pages up by QUrl::host(), which is in lower case; "p" and the hex
    // digits of the UUID are so already.
    const QString host = 'p' + QUuid::createUuid().toString(QUuid::Id128);
    pages_.insert(host, html);
    connect(owner, &QObject::destroyed, this, [this, host] { pages_.remove(host); });
    return QUrl(QStringLiteral("%1://%2/").arg(kTextScheme, host));
  }

  void requestStarted(QWebEngineUrlRequestJob* job) override {
    const QUrl url = job->requestUrl();
    // Only the root path is served: a relative "style.css" in a text asks for "/style.css" and
    // fails.
    if (url.path() != "/" || !pages_.contains(url.host()))
      return job->fail(QWebEngineUrlRequestJob::UrlNotFound);
    // The buffer has to live until the engine has read it, so the job owns it. It holds its own
    // share of the bytes, even if the page is withdrawn meanwhile.
    auto* const body = new QBuffer(job);
    body->setData(pages_.value(url.host()));
    job->reply("text/html", body);
  }

 private:
  void BeginFor(const QString& player) {
    // exchange gives back the former player. Clearing lets go of our references only; a profile
    // that a view still holds lives until that view is gone.
    if (std::exchange(player_, player) == player) return;
    addressProfiles_.clear();
    textProfile_.reset();
  }

  // Makes a profile without a storage name, so that nothing of it reaches the disk.
  std::shared_ptr<QQuickWebEngineProfile> NewProfile() {
    // The last reference may fall while a view is being destroyed, so the profile is deleted
    // later, from the event loop.
    return {new QQuickWebEngineProfile(this), [](QObject* profile) { profile->deleteLater(); }};
  }

  HeaderInterceptor* headers_ = new HeaderInterceptor(this);
  QString player_;
  QHash<QString, std::shared_ptr<QQuickWebEngineProfile>> addressProfiles_;
  std::shared_ptr<QQuickWebEngineProfile> textProfile_;
  QHash<QString, QByteArray> pages_;
};

}  // namespace

// WebEngine::Instance looks this function up by its plain name, which C linkage keeps. The object
// belongs to the application object, which must exist by now.
extern "C" Q_DECL_EXPORT WebEngine* CreateWebEngine() {
  return new WebEnginePlugin;
}
