#pragma once

// The one set of request defaults and hooks, the shared cookies, and the scheme of each port.

#include <QNetworkCookieJar>
#include <functional>
#include <map>
#include <optional>

#include "core/api/ApiResponse.h"
#include "engine/Event.h"

// Hooks run in the order of subscription, each with the same subject. What the last one returns is used,
// unless it returns nothing or fails.
template <class T>
class HookList {
 public:
  using Hook = std::function<Ref<T>(Ref<T>)>;

  Subscription Subscribe(Hook hook) {
    auto slot = std::make_shared<Hook>(std::move(hook));
    std::erase_if(hooks_, [](const auto& known) { return known.expired(); });
    hooks_.push_back(slot);
    return Subscription(std::move(slot));
  }

  Ref<T> Invoke(Ref<T> subject) const {
    Ref<T> last;
    const auto hooks = hooks_;
    for (const auto& weak : hooks) {
      if (const auto hook = weak.lock()) {
        last = nullptr;
        Guarded("request hook", [&] { last = (*hook)(subject); });
      }
    }
    return last ? last : subject;
  }

 private:
  std::vector<std::weak_ptr<Hook>> hooks_;
};

class ApiSettings {
 public:
  ApiSettings();

  // Built from the line below when first read, and again after the line changed.
  const QString& BaseURL() const;
  void SetBaseURL(const QString& baseURL) { baseURL_ = baseURL; }
  const QString& Hostname() const { return hostname_; }
  void SetHostname(const QString& hostname);
  const QString& Ip() const { return ip_; }
  void SetIp(const QString& ip);
  std::optional<int> Port() const { return port_; }
  void SetPort(std::optional<int> port);

  Ref<ApiRequest> InvokeRequest(Ref<ApiRequest> request) const {
    return OnRequest.Invoke(std::move(request));
  }
  Ref<ApiResponse> InvokeResponse(Ref<ApiResponse> response) const {
    return OnResponse.Invoke(std::move(response));
  }

  NameValues DefaultHeaders{Qt::CaseInsensitive};
  NameValues DefaultQuery;
  NameValues DefaultForm;
  HookList<ApiRequest> OnRequest;
  HookList<ApiResponse> OnResponse;
  std::optional<ApiContentType> ContentType;
  bool DisableCertificate = false;
  QString UserAgent;
  QString Language;
  bool Debug = true;
  int MaxRetries = 0;
  float RetryInterval = 1;  // seconds
  int Timeout = 30;         // seconds
  std::optional<::CacheProvider> CacheProvider;

 private:
  mutable QString baseURL_;
  QString hostname_;
  QString ip_;
  std::optional<int> port_ = 80;
};

namespace Globals {

::ApiSettings& ApiSettings();

QNetworkCookieJar& CookieContainer();
void ClearCookies();

// The scheme that goes with a port; none for a port that no line uses.
extern const std::map<int, QString> PROTOCOL_AND_PORTS;

}  // namespace Globals
