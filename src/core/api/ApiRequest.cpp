#include "core/api/ApiRequest.h"

#include <QRegularExpression>
#include <stdexcept>

#include "core/api/ApiSettings.h"
#include "engine/Console.h"

namespace {

const QString kSessionHeader = QStringLiteral("SID");

// Sent to a line only, whoever put them on the request.
const QString kPrivateHeaders[] = {kSessionHeader, QStringLiteral("deviceNo"), QStringLiteral("deviceId"),
                                   QStringLiteral("Cookie"), QStringLiteral("Custom-User-Agent")};

bool IsWholeUrl(const QString& path) {
  return path.startsWith(QLatin1String("http"), Qt::CaseInsensitive);
}

QString ActionName(ApiAction action) {
  static const char* const kNames[] = {"Get", "Post", "Put", "Delete", "GetTexture", "DownloadFile", "Byte"};
  return QString::fromLatin1(kNames[static_cast<int>(action)]);
}

QUrl ParseUrl(const QString& text, const QString& complaint) {
  const QUrl url = text.startsWith(QLatin1Char('/')) ? QUrl::fromLocalFile(text) : QUrl(text);
  if (!url.isValid() || url.scheme().isEmpty()) {
    Console::Error(complaint + text);
    throw std::invalid_argument((complaint + text).toStdString());
  }
  return url;
}

int PortOf(const QUrl& url) {
  return url.port(url.scheme() == QLatin1String("https") ? 443 : 80);
}

// Whether the host is the line's, by its address or by its name.
bool NamesLine(const QString& host) {
  const auto& settings = Globals::ApiSettings();
  return host == QUrl(settings.BaseURL()).host() ||
         host.compare(settings.Hostname(), Qt::CaseInsensitive) == 0;
}

}  // namespace

ApiRequest& ApiRequest::MergeSettings(const ApiSettings& settings) {
  UserAgent = mergedUserAgent_ = settings.UserAgent;
  MaxRetries = settings.MaxRetries;
  RetryInterval = settings.RetryInterval;
  Timeout = settings.Timeout;
  BaseURL = mergedLine_ = settings.BaseURL();
  CacheProvider = settings.CacheProvider.value_or(::CacheProvider::Memory);
  ContentType = settings.ContentType;
  if (!settings.Ip().isEmpty() && !settings.Hostname().isEmpty() && !IsWholeUrl(Path)) {
    SetIpConnectModeHostName(settings.Hostname());
  } else {
    DisableCertificate = settings.DisableCertificate;
  }
  for (const auto& [name, value] : settings.DefaultHeaders) Headers.Add(name, value);
  for (const auto& [name, value] : settings.DefaultQuery) Query.Add(name, value);
  for (const auto& [name, value] : settings.DefaultForm) Form.Add(name, value);
  if (!settings.Language.isEmpty()) Headers.Set(QStringLiteral("_language"), settings.Language);
  return *this;
}

ApiRequest& ApiRequest::SetContentType(ApiContentType contentType, bool skipExists) {
  if (contentType == ApiContentType::Json) {
    SetContentType(QStringLiteral("application/json;charset=UTF-8"), skipExists);
  } else if (contentType == ApiContentType::FormUrlencoded) {
    SetContentType(QStringLiteral("application/x-www-form-urlencoded;charset=UTF-8"), skipExists);
  }
  ContentType = contentType;
  return *this;
}

ApiRequest& ApiRequest::SetContentType(const QString& contentType, bool skipExists) {
  const QString name = QStringLiteral("Content-Type");
  if (!skipExists || !Headers.Contains(name)) Headers.Set(name, contentType);
  return *this;
}

ApiRequest& ApiRequest::AddQuery(const QString& name, const std::optional<QString>& value) {
  if (value) Query.Set(name, *value);
  return *this;
}

ApiRequest& ApiRequest::AddQueries(const NameValues& parameters) {
  for (const auto& [name, value] : parameters) AddQuery(name, value);
  return *this;
}

ApiRequest& ApiRequest::AddForm(const QString& name, const std::optional<QString>& value) {
  if (value && !Form.Add(name, *value)) {
    throw std::invalid_argument("the form already holds the field " + name.toStdString());
  }
  return *this;
}

ApiRequest& ApiRequest::AddCookie(const QNetworkCookie& cookie) {
  EnsuresUri();
  if (!IsFile) Globals::CookieContainer().setCookiesFromUrl({cookie}, UriWithHostname);
  return *this;
}

ApiRequest& ApiRequest::AddCookie(const QString& name, const QString& value, const QString& path) {
  QNetworkCookie cookie(name.toUtf8(), value.toUtf8());
  cookie.setPath(path.isEmpty() ? QStringLiteral("/") : path);
  return AddCookie(cookie);
}

ApiRequest& ApiRequest::SetIpConnectModeHostName(const QString& hostname) {
  ipConnectModeHostName_ = hostname;
  DisableCertificate = true;
  return *this;
}

bool ApiRequest::IsForLine() const {
  if (ProbesLine) return true;
  // A path must begin with "/": any other would continue the host's name, and lead to another server.
  if (!PathOnly && Path.startsWith(u'/') && BaseURL == mergedLine_) return true;
  const QUrl line(Globals::ApiSettings().BaseURL());
  return Uri.scheme() == line.scheme() && PortOf(Uri) == PortOf(line) && NamesLine(Uri.host());
}

bool ApiRequest::IsOfCurrentSession() const {
  return Headers.Value(kSessionHeader) == Globals::ApiSettings().DefaultHeaders.Value(kSessionHeader);
}

bool ApiRequest::IsOfEndedSession() const {
  return !Headers.Value(kSessionHeader).isEmpty() && !IsOfCurrentSession();
}

void ApiRequest::EnsuresUri() {
  if (BaseURL.isEmpty()) BaseURL = Globals::ApiSettings().BaseURL();
  BuildUri();
}

QString ApiRequest::JoinQuery(bool sorted) const {
  std::vector<NameValues::Pair> pairs(Query.begin(), Query.end());
  if (sorted) {
    std::stable_sort(pairs.begin(), pairs.end(), [](const auto& left, const auto& right) {
      return left.first.compare(right.first, Qt::CaseInsensitive) < 0;
    });
  }
  QString joined;
  for (const auto& [name, value] : pairs) {
    if (!joined.isEmpty()) joined += QLatin1Char('&');
    joined += name + QLatin1Char('=') + QString::fromLatin1(QUrl::toPercentEncoding(value));
  }
  return joined;
}

ApiRequest& ApiRequest::BuildUri() {
  const bool isWhole = PathOnly || IsWholeUrl(Path);
  if (!isWhole && BaseURL.isEmpty()) {
    throw std::invalid_argument(
        QStringLiteral("%1 请求 %2 失败, 请先设置 BaseURL").arg(ActionName(Action), Path).toStdString());
  }
  QString text = isWhole ? Path : BaseURL + Path;
  const bool hidesQuery = Action == ApiAction::GetTexture || Action == ApiAction::DownloadFile;
  if (!hidesQuery || ForceAppendQuery) {
    const QString query = JoinQuery(false);
    if (!query.isEmpty())
      text += (text.contains(QLatin1Char('?')) ? QLatin1Char('&') : QLatin1Char('?')) + query;
  }
  Uri = ParseUrl(text, QStringLiteral("请求失败,构建 ApiRequest Uri 包含无效的 url: "));
  IsFile = Uri.isLocalFile();
  UriWithHostname = Uri;
  if (!IsFile && !PathOnly && !ipConnectModeHostName_.isEmpty()) {
    UriWithHostname.setHost(ipConnectModeHostName_);
    if (!UriWithHostname.isValid()) {
      ParseUrl({}, QStringLiteral("请求失败,构建 ApiRequest UriWithHostname 包含无效的 url: ") +
                       ipConnectModeHostName_);
    }
  }
  return *this;
}

void ApiRequest::EnsuresCacheKey() {
  CacheKey = Path;
  const QString query = JoinQuery(true);
  if (!query.isEmpty())
    CacheKey += (Path.contains(QLatin1Char('?')) ? QLatin1Char('&') : QLatin1Char('?')) + query;
  if (!CacheSuffix.isEmpty()) CacheKey += QLatin1Char(':') + CacheSuffix;
}

void ApiRequest::EnsureHeaders(bool useWebRequest) {
  const bool isForLine = IsForLine();
  if (ContentType) SetContentType(*ContentType, true);
  // The global user agent holds the device id.
  const bool isGlobal = UserAgent == mergedUserAgent_ || UserAgent == Globals::ApiSettings().UserAgent;
  if (!UserAgent.isEmpty() && (isForLine || !isGlobal)) Headers.Set(QStringLiteral("User-Agent"), UserAgent);
  if (!isForLine) {
    for (const QString& name : kPrivateHeaders) Headers.Remove(name);
  }
  if (!ipConnectModeHostName_.isEmpty() && useWebRequest) {
    Headers.Add(QStringLiteral("domain"), ipConnectModeHostName_);
    AddCookie(QStringLiteral("host"), ipConnectModeHostName_);
  }
  AddCookieToHeader();
}

void ApiRequest::AddCookieToHeader() {
  if (IsFile || !AppendCookie) return;
  if (UriWithHostname.isEmpty()) {
    throw std::invalid_argument("属性 UriWithHostname (访问域名) 不能为空,请先执行 BuildUri");
  }
  const bool isForLine = IsForLine();
  // Another port of the line's host is another server.
  if (!isForLine && NamesLine(UriWithHostname.host())) return;
  QByteArray text;
  for (const auto& cookie : Globals::CookieContainer().cookiesForUrl(UriWithHostname)) {
    if (!isForLine && cookie.domain().startsWith(QLatin1Char('.')))
      continue;  // the line's, for its whole domain
    if (!text.isEmpty()) text += "; ";
    text += cookie.toRawForm(QNetworkCookie::NameAndValueOnly);
  }
  if (!text.isEmpty()) Headers.Set(QStringLiteral("Cookie"), QString::fromUtf8(text));
}

void ApiRequest::FilterPathAddSetCookie(const QString& cookieHeader) {
  static const QRegularExpression kSeparator(QStringLiteral("[,\n]"));
  static const QRegularExpression kPath(QStringLiteral("Path=([/\\w]*);"));
  static const QRegularExpression kRestOfDate(QStringLiteral("^\\s\\d"));
  QStringList cookies;
  for (const QString& piece : cookieHeader.split(kSeparator)) {
    if (!cookies.isEmpty() && kRestOfDate.match(piece).hasMatch()) {
      cookies.last() += QLatin1Char(',') + piece;
    } else {
      cookies.append(piece);
    }
  }
  for (const QString& cookie : std::as_const(cookies)) {
    const auto path = kPath.match(cookie);
    if (!path.hasMatch() || !Path.startsWith(path.captured(1))) continue;
    Globals::CookieContainer().setCookiesFromUrl(QNetworkCookie::parseCookies(cookie.trimmed().toUtf8()),
                                                 UriWithHostname);
  }
}

QByteArray ApiRequest::FormBody() const {
  QByteArray body;
  for (const auto& [name, value] : Form) {
    if (!body.isEmpty()) body += '&';
    body += QUrl::toPercentEncoding(name).replace("%20", "+") + '=' +
            QUrl::toPercentEncoding(value).replace("%20", "+");
  }
  return body;
}
