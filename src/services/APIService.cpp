#include "services/APIService.h"

#include <QCoreApplication>

#include "core/common/DeviceUtils.h"
#include "core/common/VersionInfo.h"
#include "core/crypto/Base64Obfuscator.h"
#include "core/lines/LineSwitcherKX.h"
#include "core/text/ConvertUtils.h"

void APIService::SetGlobalUserAgent() {
  ApiSettings& settings = Globals::ApiSettings();
  const QString deviceId = DeviceUtils::GetEngineDeviceIdRaw();
  settings.UserAgent =
      QStringLiteral("app_qv_android-%1-deviceNo/%2").arg(QCoreApplication::applicationVersion(), deviceId);
  settings.DefaultHeaders.Set("Custom-User-Agent", settings.UserAgent);
  settings.DefaultHeaders.Add("deviceNo", DeviceUtils::Encode(deviceId));
  settings.DefaultHeaders.Set("Accept-Language",
                              EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage));
}

NameValues& APIService::CommonRequestHeader() {
  static NameValues headers(Qt::CaseInsensitive);
  return headers;
}

void APIService::AddHeader(const QString& key, const QString& value) {
  CommonRequestHeader().Set(key, value);
}

void APIService::AddCommonRequestHeader(ApiOperation& operation) {
  if (SiteId != 0 && !SiteCode.isEmpty()) {
    const QString site = Base64Obfuscator::Encrypt(QString::number(SiteId) + SiteCode);
    AddHeader(QStringLiteral("tss"), site + QString::number(ConvertUtils::ToTimestamp()));
  }
  for (const auto& [name, value] : CommonRequestHeader()) operation.Request().Headers.Set(name, value);
}

NameValues& LineSwitcherKX::CommonHeaders() {
  return APIService::CommonRequestHeader();
}

void LineSwitcherKX::AddCommonHeaders(ApiOperation& operation) {
  APIService::AddCommonRequestHeader(operation);
}

bool APIService::IsSSL(std::optional<int> port) {
  return port == 443 || port == 8989;
}
