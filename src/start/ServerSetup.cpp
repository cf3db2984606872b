#include "start/ServerSetup.h"

#include <QRegularExpression>

#include "core/assets/FilePathMgr.h"
#include "data/PlayerInformation.h"
#include "engine/net/Reachability.h"
#include "services/APIService.h"
#include "services/ServiceCaches.h"
#include "services/site/JsonService.h"

namespace ServerSetup {

Task<LineCheckState> LinkCheckProcess(Ref<DravikSettings> settings, std::shared_ptr<AssetHostTurns> hosts) {
  if (!Reachability::IsOnline()) co_return LineCheckState::NetworkUnReachable;
  FilePathMgr::SiteTag = QString::number(settings->SiteId);
  Globals::ApiSettings().DisableCertificate = false;
  Globals::ApiSettings().DefaultHeaders.Clear();
  APIService::SetGlobalUserAgent();
  PlayerInformation::Instance().Clear();
  ServiceCaches::Clear();
  const Task<> asking = hosts->Ask(JsonService::LoadSiteSettingInfo);
  co_await asking;
  co_return SetupWithLine(*settings);
}

LineCheckState SetupWithLine(const DravikSettings& settings) {
  if (!settings.IsLineable) return SetupWithCustom(settings);
  Console::Error(
      QStringLiteral("the site's settings ask for a line search, but only a fixed host is supported"));
  return LineCheckState::NotAvailableLine;
}

LineCheckState SetupWithCustom(const DravikSettings& settings) {
  static const QRegularExpression kDottedAddress(QStringLiteral(R"(\A[0-9]{1,3}(\.[0-9]{1,3}){3}\z)"));
  if (settings.HostnameOrAddress.isEmpty()) {
    Console::Error(QStringLiteral("the site's settings name no host"));
    return LineCheckState::NotOk;
  }
  APIService::SetGlobalUserAgent();
  ApiSettings& line = Globals::ApiSettings();
  bool isNumber = false;
  if (const int port = settings.Port.toInt(&isNumber); isNumber) line.SetPort(port);
  if (kDottedAddress.match(settings.HostnameOrAddress).hasMatch()) {
    line.SetIp(settings.HostnameOrAddress);
  } else {
    line.SetHostname(settings.HostnameOrAddress);
  }
  return LineCheckState::Ok;
}

}  // namespace ServerSetup
