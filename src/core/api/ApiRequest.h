#pragma once

// One HTTP request described as data. Its sender fills it from ApiSettings, prepares it before each send, and
// every reply keeps it.

#include <QNetworkCookie>
#include <QUrl>
#include <concepts>
#include <optional>

#include "core/api/NameValues.h"
#include "core/cache/CacheProvider.h"
#include "core/common/Ref.h"

class ApiSettings;

enum class ApiAction { Get, Post, Put, Delete, GetTexture, DownloadFile, Byte };
enum class ApiContentType { Json, FormUrlencoded, FormData };

class ApiRequest {
 public:
  // Adds the defaults, each only where the request has none of its own.
  ApiRequest& MergeSettings(const ApiSettings& settings);

  ApiRequest& SetContentType(ApiContentType contentType, bool skipExists = false);
  ApiRequest& SetContentType(const QString& contentType, bool skipExists = false);

  // An absent value adds nothing.
  ApiRequest& AddQuery(const QString& name, const std::optional<QString>& value);
  ApiRequest& AddQuery(const QString& name, std::integral auto value) {
    return AddQuery(name, std::optional(QString::number(value)));
  }
  ApiRequest& AddQueries(const NameValues& parameters);
  // Fails when the form already holds the field.
  ApiRequest& AddForm(const QString& name, const std::optional<QString>& value);
  ApiRequest& AddForm(const QString& name, std::integral auto value) {
    return AddForm(name, std::optional(QString::number(value)));
  }

  ApiRequest& AddCookie(const QNetworkCookie& cookie);
  ApiRequest& AddCookie(const QString& name, const QString& value, const QString& path = {});

  // The request goes to an IP address and stands for this host.
  ApiRequest& SetIpConnectModeHostName(const QString& hostname);
  const QString& IpConnectModeHostName() const { return ipConnectModeHostName_; }

  bool IsGet() const { return Action == ApiAction::Get || Action == ApiAction::GetTexture; }
  // Whether the request goes to the chosen line or to one that is being probed. Only a line gets what names
  // the player and the device.
  bool IsForLine() const;
  // Whether the request was made in the present session. What the server says of an earlier login, or of the
  // visitor that the player was before, must not end this one.
  bool IsOfCurrentSession() const;
  // Whether the request was made for a login that has ended since. Its reply must not touch the next one.
  bool IsOfEndedSession() const;

  // The preparation before a send, in this order.
  void EnsuresUri();
  void EnsuresCacheKey();
  void EnsureHeaders(bool useWebRequest = true);

  ApiRequest& BuildUri();
  void AddCookieToHeader();
  // Keeps the cookies of a reply whose path is a beginning of the request's.
  void FilterPathAddSetCookie(const QString& cookieHeader);

  // The form as it travels in a body.
  QByteArray FormBody() const;

  NameValues Headers{Qt::CaseInsensitive};
  NameValues Query;
  NameValues Form;
  bool PathOnly = false;  // the path is used as it stands
  QString BaseURL;
  QString Path;
  QUrl Uri;
  QUrl UriWithHostname;  // cookies live under this one
  QString CacheKey;
  int MaxRetries = 0;
  float RetryInterval = 1;  // seconds
  QString PostData;
  QString UserAgent;
  ApiAction Action = ApiAction::Get;
  std::optional<::CacheProvider> CacheProvider;
  int Timeout = 30;             // seconds
  std::optional<int> CacheTTL;  // seconds; -1 never expires
  QString CacheSuffix;
  bool UseExpiredCache = false;
  // Checks the certificate against the host that the request stands for. It is never left unchecked.
  bool DisableCertificate = false;
  bool UseRequestEvent = true;
  bool UseResponseEvent = true;
  bool ForceAppendQuery = false;
  std::optional<ApiContentType> ContentType;
  bool IsFile = false;
  bool AppendCookie = true;
  QString SavePath;
  // Pays or changes something: whatever happens, it reaches the server at most once, and its screen alone
  // says what came of it.
  bool SendOnce = false;
  // The player doesn't wait for it: a failure is only logged.
  bool IsUnasked = false;
  // A whole URL that names a line that is being probed.
  bool ProbesLine = false;

 private:
  QString JoinQuery(bool sorted) const;

  QString ipConnectModeHostName_;
  // The line's address at the time of the merge. The settings may have changed since.
  QString mergedLine_;
  QString mergedUserAgent_;
};
