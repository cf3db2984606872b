#include "start/ServerSetup.h"

#include <QHostAddress>
#include <QRegularExpression>

#include "app/google/GoogleSignInManager.h"
#include "core/assets/AddressableLoader.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/DeviceUtils.h"
#include "core/diagnostics/DiagnosticAddresses.h"
#include "core/lines/LineSwitcher.h"
#include "core/lines/LineSwitcherKX.h"
#include "core/push/WebsocketManager.h"
#include "core/text/StringUtils.h"
#include "data/JsonService.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "engine/net/Reachability.h"
#include "services/APIService.h"
#include "services/ServiceCaches.h"

namespace {

// The servers of a build whose settings name none. The sandbox plays them on this machine.
constexpr auto kBuiltInHttpDnsServer = "127.0.0.1:8787";

void UseBuiltInBossServers(LineSwitchOptions& options, const QString& idc) {
  const bool isTestCentre = idc == u"T";
  for (int number = 1; number <= (isTestCentre ? 0 : 3); ++number)
    options.FirstBossApiServers.emplace_back(QStringLiteral("first-%1.sandbox.localhost").arg(number),
                                             number == 1 ? "100001" : "100002");
  for (int number = 1; number <= (isTestCentre ? 2 : 6); ++number)
    options.SecondBossApiServers.emplace_back(QStringLiteral("second-%1.sandbox.localhost").arg(number));
}

// A host as a list or a setting names it, with its own port or else the build's.
struct HostAndPort {
  HostAndPort(const QString& text, const QString& buildPort)
      : Host(text), OwnPort(Utility::StringUtils::GetPort(text)), Port(OwnPort) {
    if (OwnPort) Host.truncate(text.lastIndexOf(u':'));
    bool isNumber = false;
    if (const int port = buildPort.toInt(&isNumber); isNumber && !Port) Port = port;
  }

  // Whether the host is a dotted address. Any other name is a domain, also one with digits in its labels.
  bool IsAddress() const {
    static const QRegularExpression kDottedAddress(QStringLiteral(R"(\A[0-9]{1,3}(\.[0-9]{1,3}){3}\z)"));
    return kDottedAddress.match(Host).hasMatch();
  }

  QString Host;
  std::optional<int> OwnPort;
  std::optional<int> Port;
};

// Points the requests at a server. Without a port they use 80, and never the port of the server before.
void UseLine(const QString& hostname, const QString& ip, std::optional<int> port) {
  ApiSettings& line = Globals::ApiSettings();
  line.SetHostname(hostname);
  line.SetIp(ip);
  line.SetPort(port.value_or(80));
  APIService::SetGlobalUserAgent();
}

template <class Switcher>
Task<> RunSwitcher(std::shared_ptr<Switcher> switcher, ServerSetup::OnProgress onProgress) {
  Subscription listening;
  if (onProgress) listening = switcher->OnProgressChange.Subscribe(onProgress);
  co_await switcher->RunAsync();
}

Task<LineCheckState> SetupWithKx(Ref<DravikSettings> settings, ServerSetup::OnProgress onProgress) {
  const QString siteId = QString::number(settings->SiteId);
  APIService::AddHeader("stid", siteId);
  APIService::AddHeader("code", settings->SiteCode.isNull() ? QStringLiteral("") : settings->SiteCode);
  APIService::AddHeader("deviceId", DeviceUtils::GetEngineDeviceIdRaw());
  APIService::SiteId = settings->SiteId;
  APIService::SiteCode = settings->SiteCode;
  APIService::AddHeader("client-type", "qv-android");

  std::vector<QString> domains = settings->BuiltInDomains;
  // Without built-in domains the cache needs its own key: under the site's id a device may hold domains that
  // were never signed, and those may lead anywhere.
  const QString cacheKey = domains.empty() ? siteId + "_signed" : siteId;
  if (const auto& defaults = SiteSettingData::Instance().DefaultLineDetectionData;
      domains.empty() && defaults)
    domains = defaults->KxDefaultBuiltInDomains;
  const std::vector<QString>& buckets = settings->BackupBuiltDomain;
  const auto switcher = std::make_shared<LineSwitcherKX>(QStringList(domains.begin(), domains.end()),
                                                         QStringList(buckets.begin(), buckets.end()));
  switcher->SetCacheKey(cacheKey);
  switcher->LoadCache();
  co_await RunSwitcher(switcher, onProgress);
  if (switcher->State != LineCheckState::Ok) co_return switcher->State;

  const HostAndPort found(switcher->Hostname, settings->Port);
  if (found.IsAddress()) {
    UseLine(found.Host, found.Host, found.OwnPort.value_or(80));
  } else {
    UseLine(found.Host, {}, found.Port);
  }
  co_return LineCheckState::Ok;
}

Task<LineCheckState> SetupWithZw(Ref<DravikSettings> settings, ServerSetup::OnProgress onProgress) {
  const auto switcher = std::make_shared<LineSwitcher>(ServerSetup::ZwOptions(*settings));
  co_await RunSwitcher(switcher, onProgress);
  if (switcher->State() == LineCheckState::Ok)
    UseLine(switcher->Hostname(), switcher->Ip(), switcher->Port());
  co_return switcher->State();
}

}  // namespace

namespace ServerSetup {

bool HasNetworkFor(const DravikSettings& settings) {
  const QString host = HostAndPort(settings.HostnameOrAddress, settings.Port).Host;
  const bool isOnThisMachine =
      !settings.IsLineable && (host == u"localhost" || QHostAddress(host).isLoopback());
  return isOnThisMachine || Reachability::IsOnline();
}

Task<LineCheckState> LinkCheckProcess(Ref<DravikSettings> settings, std::shared_ptr<AssetHostTurns> hosts,
                                      OnProgress onProgress) {
  if (!HasNetworkFor(*settings)) co_return LineCheckState::NetworkUnReachable;
  FilePathMgr::SiteTag = QString::number(settings->SiteId);
  Globals::ReferenceAddress = settings->ReferenceAddress;
  Globals::IpInfo = settings->IpInfo;
  Globals::ApiSettings().DisableCertificate = false;
  Globals::ApiSettings().DefaultHeaders.Clear();
  APIService::SetGlobalUserAgent();
  PlayerInformation::Instance().Clear();
  ServiceCaches::Clear();
  const Task<> asking = hosts->Ask(JsonService::LoadSiteSettingInfo);
  co_await asking;
  const LineCheckState state = co_await SetupWithLine(settings, onProgress);
  GoogleSignInManager::Instance().Init();
  co_return state;
}

Task<LineCheckState> SetupWithLine(Ref<DravikSettings> settings, OnProgress onProgress) {
  if (!settings->IsLineable) co_return SetupWithCustom(*settings);
  QString family = settings->LineType;
  if (const auto& defaults = SiteSettingData::Instance().DefaultLineDetectionData;
      family.isEmpty() && defaults)
    family = defaults->Type;
  if (family == u"kx") co_return co_await SetupWithKx(settings, onProgress);
  co_return co_await SetupWithZw(settings, onProgress);
}

LineSwitchOptions ZwOptions(const DravikSettings& settings) {
  const bool isIntSite = settings.IsIntSite == u"true";
  LineSwitchOptions options{
      .Code = settings.SiteCode,
      .S = settings.SiteSignature,
      .UseCache = settings.UseCachedLine,
      .UseRandomServer = true,
      .HttpDnsServer = settings.HttpDnsServer.isEmpty() ? kBuiltInHttpDnsServer : settings.HttpDnsServer,
      .FirstBossApiServers = settings.FirstBossApiServers,
      .FirstBossApiPort = settings.FirstBossApiPort,
      .SecondBossApiServers = settings.SecondBossApiServers,
      .SecondBossApiPort = settings.SecondBossApiPort,
      .ApiServer = settings.ReportApiServer,
      .SiteId = settings.SiteId,
      .IsPassOneStep = isIntSite && QStringList{"A", "S", "H", "V"}.contains(settings.Idc),
      .IsIntSite = isIntSite,
      .RejectedIp = settings.RejectedLineIp};
  if (options.FirstBossApiServers.empty() && options.SecondBossApiServers.empty())
    UseBuiltInBossServers(options, settings.Idc);
  return options;
}

LineCheckState SetupWithCustom(const DravikSettings& settings) {
  const HostAndPort fixed(settings.HostnameOrAddress, settings.Port);
  if (fixed.Host.isEmpty()) {
    Console::Error(QStringLiteral("the site's settings name no host"));
    return LineCheckState::NotOk;
  }
  if (fixed.IsAddress()) {
    UseLine(Globals::ApiSettings().Hostname(), fixed.Host, fixed.Port);
  } else {
    UseLine(fixed.Host, {}, fixed.Port);
  }
  return LineCheckState::Ok;
}

Task<LineCheckState> SetupWithQALine(Ref<DravikSettings> settings, OnProgress onProgress) {
  if (!settings->IsLineable) co_return SetupWithCustom(*settings);
  const QString url = QStringLiteral("%1siteConfigs/%2_%3.json")
                          .arg(AddressableLoader::HostProvider().Host(), settings->SiteCode,
                               QString::number(settings->SiteId));
  const SiteFile file = co_await SiteFile::Download(url);
  if (const auto named = file.IsGenuine() ? Json::TryRead<DravikSettings>(file.Bytes) : std::nullopt)
    co_return SetupWithCustom(*named);
  Console::Error("载入配置文件 " + url + " 失败");
  co_return co_await SetupWithLine(settings, onProgress);
}

void InitWebSocketManager() {
  // The push channel follows the address of the requests, so that it is secure wherever they are.
  const ApiSettings& line = Globals::ApiSettings();
  const QUrl requests(line.BaseURL());
  WebSocketSettings settings;
  settings.Ip = line.Ip();
  settings.Hostname = line.Hostname().isEmpty() ? requests.host() : line.Hostname();
  settings.Port = requests.port(80);
  settings.IsSSL = requests.scheme() == u"https";
  settings.Path = QStringLiteral("/websocket-api/ws.do");
  settings.ReconnectForever = false;
  for (const auto& [name, value] : APIService::CommonRequestHeader()) settings.AddHeader(name, value);
  WebsocketManager::Init(std::move(settings));
}

}  // namespace ServerSetup
