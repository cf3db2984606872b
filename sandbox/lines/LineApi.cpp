// Tells a client at which addresses it finds the platform: by HTTP-DNS and a line list for the zw family of
// lines, by documents for the kx family. Both families probe an address here.

#include <QCommandLineParser>

#include "lines/OwnCertificate.h"
#include "platform/Area.h"

namespace {

const QString kSiteCode = QStringLiteral("demo");
const QString kLineDomain = QStringLiteral("api.sandbox.localhost");
const QString kLineServerDomain = QStringLiteral("first-1.sandbox.localhost");
const QString kBucketPath = QStringLiteral("/bucket/native_appConfig.html");
constexpr int kNotCertified = 603;

// Further addresses that the lists name in place of the sandbox's own. Each serves the whole platform.
struct OtherLines {
  std::map<QString, std::unique_ptr<HttpServer>> ByAddress;
};

class Roads {
 public:
  Roads(Router& router, Platform& platform)
      : Address(platform.Host() == "localhost" ? "127.0.0.1" : platform.Host()),
        platform_(platform),
        handler_(Areas::Serve(router, platform)) {}

  const QString Address;

  // The "sitesConfig.json" with which a client finds the platform by this family of lines, or by a fixed
  // address.
  JsonValue SettingsOf(const QString& family) {
    JsonValue assetHosts = JsonValue::Array();
    for (int host = 1; host <= 3; ++host)
      assetHosts.Append(QStringLiteral("%1/asset-host-%2/").arg(platform_.Url()).arg(host));
    JsonValue settings = JsonValue::Object({{"sid", platform_.Site["siteId"].ToInt64()},
                                            {"code", kSiteCode},
                                            {"hostnameOrAddress", platform_.Host()},
                                            {"port", QString::number(platform_.Port())},
                                            {"remoteResourceHostOrIPs", assetHosts},
                                            {"isLineable", family != "fixed"}});
    if (family == "fixed") return settings;
    if (family != "zw" && family != "kx") throw std::runtime_error("the roads are zw, kx and fixed");
    const int securePort = OpenSecurePort();
    settings.Set("lineType", family);
    settings.Set("certificateAuthority", QString::fromLatin1(authority_));
    if (family == "kx") {
      settings.Set("builtInDomains", JsonValue::Array({WithPort(Address, securePort)}));
      settings.Set("backupBuiltDomain",
                   JsonValue::Array({"http://" + WithPort(Address, platform_.Port()) + kBucketPath}));
      return settings;
    }
    settings.Set("httpDnsServer", WithPort(Address, platform_.Port()));
    settings.Set(
        "firstBossApiServers",
        JsonValue::Array({JsonValue::Object({{"domain", kLineServerDomain}, {"dnsAccount", "100001"}})}));
    settings.Set("secondBossApiServers", JsonValue::Array({JsonValue::Object({{"domain", Address}})}));
    settings.Set("firstBossApiPort", securePort);
    settings.Set("secondBossApiPort", securePort);
    return settings;
  }

  // Opens the named addresses, and closes all others together with their connections.
  void SetLines(const QStringList& addresses) {
    auto& lines = platform_.State<OtherLines>().ByAddress;
    std::erase_if(lines, [&](const auto& line) { return !addresses.contains(line.first); });
    for (const QString& address : addresses) {
      if (lines.contains(address)) continue;
      auto server = std::make_unique<HttpServer>(handler_);
      if (!server->Listen(address, platform_.Port())) throw std::runtime_error("no line can be opened there");
      lines[address] = std::move(server);
    }
  }

  JsonValue LineList() const {
    JsonValue ips = JsonValue::Array();
    for (const auto& [address, server] : platform_.State<OtherLines>().ByAddress) ips.Append(address);
    if (ips.Items().empty()) ips.Append(Address);
    return JsonValue::Object({{"Domain", kLineDomain}, {"Ips", ips}});
  }

  // The document of the kx family, as it travels: Base64 without padding, with the first letter moved to the
  // end.
  QByteArray Document() {
    const QString secure = WithPort(Address, OpenSecurePort());
    JsonValue servers = JsonValue::Array();
    for (const auto& [address, server] : platform_.State<OtherLines>().ByAddress)
      servers.Append(WithPort(address, platform_.Port()));
    if (servers.Items().empty()) servers.Append(secure);
    const QByteArray base64 =
        Json::Write(JsonValue::Object(
                        {{"APP_IP", servers},
                         {"DEFEND_DOMAIN", JsonValue::Array({WithPort(Address, platform_.Port())})},
                         {"BUILT_IN_DOMAIN", JsonValue::Array({secure})},
                         {"BACK_UP_BUILT_IN_DOMAIN",
                          JsonValue::Array({"http://" + WithPort(Address, platform_.Port()) + kBucketPath})},
                         {"APP_GENERAL_DOMAIN", JsonValue::Array({kLineDomain})}}))
            .toBase64(QByteArray::OmitTrailingEquals);
    return base64.mid(1) + base64.front();
  }

 private:
  static QString WithPort(const QString& address, int port) { return address + ':' + QString::number(port); }

  // The port that speaks TLS. It is opened at the first need, since most runs do without.
  int OpenSecurePort() {
    if (!secure_) {
      const QSslConfiguration tls =
          MakeOwnCertificate("DNS:*.sandbox.localhost,DNS:localhost,IP:" + Address.toLatin1());
      auto server = std::make_unique<HttpServer>(handler_, tls);
      if (!server->Listen(Address, platform_.Options.value("secure-port").toUShort()))
        throw std::runtime_error("the secure port of " + Address.toStdString() + " is taken");
      authority_ = tls.localCertificate().toPem();
      secure_ = std::move(server);
    }
    return secure_->Port();
  }

  Platform& platform_;
  const HttpHandler handler_;
  std::unique_ptr<HttpServer> secure_;
  QByteArray authority_;
};

// Whether the request names this site. Its "domain" header is disguised by a run of random letters; "sig"
// tells where they begin, counted from the second letter, and how many they are.
bool NamesTheSite(const HttpRequest& request) {
  QByteArray domain = request.Headers.Get("domain");
  const QByteArrayList run = request.Headers.Get("sig").split(',');
  if (run.size() == 2) domain.remove(run[0].toInt() + 1, run[1].toInt());
  return domain.isEmpty() || domain == kLineDomain.toLatin1();
}

void WriteRoad(const JsonValue& settings, const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::WriteOnly)) throw std::runtime_error("the site's settings can't be written");
  file.write(Json::Write(settings));
}

}  // namespace

SANDBOX_AREA(Lines) {
  const auto roads = std::make_shared<Roads>(router, platform);

  router.Get("/{0}/d", [roads](const HttpRequest& request) {
    const QString host = request.Query.queryItemValue("host");
    JsonValue ips = JsonValue::Array();
    if (host.endsWith(".sandbox.localhost")) ips.Append(roads->Address);
    return PlainJson(JsonValue::Object({{"host", host}, {"ips", ips}, {"ttl", 60}}));
  });
  router.Get("/boss-api/app/line.html", [roads](const HttpRequest& request) {
    return request.Query.queryItemValue("code") == kSiteCode ? PlainJson(roads->LineList())
                                                             : HttpReply::NotFound();
  });
  for (const QString& path : {QStringLiteral("/__vaho/native_appConfig.html"), kBucketPath})
    router.Get(path,
               [roads](const HttpRequest&) { return HttpReply::Text(200, "text/html", roads->Document()); });
  router.Get("/__checkDo", [](const HttpRequest& request) {
    return NamesTheSite(request) ? HttpReply::Text(200, "text/plain", "OK\n")
                                 : HttpReply::Text(kNotCertified, "text/plain", "");
  });

  router.Control("GET", "road",
                 [roads](const JsonValue& order) { return roads->SettingsOf(order["line"].ToText()); });
  router.Control("PUT", "lines",
                 [roads](const JsonValue& order) { roads->SetLines(order["addresses"].As<QStringList>()); });

  if (platform.Options.isSet("sites-config"))
    WriteRoad(roads->SettingsOf(platform.Options.value("line")), platform.Options.value("sites-config"));
}
