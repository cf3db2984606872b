#pragma once

// The settings of a site in the shipped file "sitesConfig.json", by which one site's build differs from
// another's.

#include "core/json/Json.h"
#include "core/lines/LineAddress.h"

struct SiteInfo {
  int SiteId = 0;
  QString SiteCode;
  QString SiteSignature;
  QString SiteNote;
  int SiteSort = 0;
  QString RecommendUserInputCode;
  QString JpushAppkey;
  QString IsShowLogo;
  QString WxAppId;
  QString Lang;
  QString Idc;  // the letter of the site's data centre
  QString IsIntSite = QStringLiteral("true");
  QString Template;
  QString Theme;
  QString DynamicPicName;
  QString StaticPicUrl;
  QString ActiveDynamicPic;
  QString EventPlatform;
  QString EventTrackingID;
  QString EventTrackingToken;
  QString EventTrackingVersion;

  static constexpr auto Fields() {
    return std::tuple(Field("sid", &SiteInfo::SiteId), Field("code", &SiteInfo::SiteCode),
                      Field("s", &SiteInfo::SiteSignature), Field("note", &SiteInfo::SiteNote),
                      Field("sort", &SiteInfo::SiteSort),
                      Field("recommendUserInputCode", &SiteInfo::RecommendUserInputCode),
                      Field("jpushAppkey", &SiteInfo::JpushAppkey),
                      Field("isShowLogo", &SiteInfo::IsShowLogo), Field("wxAppId", &SiteInfo::WxAppId),
                      Field("lang", &SiteInfo::Lang), Field("idc", &SiteInfo::Idc),
                      Field("isIntSite", &SiteInfo::IsIntSite), Field("template", &SiteInfo::Template),
                      Field("theme", &SiteInfo::Theme), Field("dynamicPicName", &SiteInfo::DynamicPicName),
                      Field("staticPicUrl", &SiteInfo::StaticPicUrl),
                      Field("activeDynamicPic", &SiteInfo::ActiveDynamicPic),
                      Field("eventPlatform", &SiteInfo::EventPlatform),
                      Field("eventTrackingID", &SiteInfo::EventTrackingID),
                      Field("eventTrackingToken", &SiteInfo::EventTrackingToken),
                      Field("eventTrackingVersion", &SiteInfo::EventTrackingVersion));
  }
};

struct DravikSettings : SiteInfo {
  bool IsLineable = true;  // false uses the fixed host below
  QString WebSocketHostname;
  QString WebSocketPort;
  QString Port = QStringLiteral("80");
  QString HostnameOrAddress;
  bool UseCachedLine = true;
  bool IsIssueTracker = false;
  float IssueReportInterval = 60;
  QString LineType;  // "kx", or the other family
  std::vector<QString> RemoteResourceHostOrIPs;
  std::vector<QString> BuiltInDomains;
  std::vector<QString> BackupBuiltDomain;
  // The DNS service that the zw family asks in place of the built-in one.
  QString HttpDnsServer;
  std::vector<BossApiServerDomain> FirstBossApiServers;
  std::optional<int> FirstBossApiPort;
  std::vector<BossApiServerDomain> SecondBossApiServers;
  std::optional<int> SecondBossApiPort;
  QString RejectedLineIp;
  QString CertificateAuthority;  // PEM; trusted beside the system's own
  // The addresses of the network checks and of their reports. An empty one is never called.
  QString ReferenceAddress;
  QString IpInfo;
  QString ReportApiServer;

  static constexpr auto Fields() {
    return std::tuple_cat(
        SiteInfo::Fields(),
        std::tuple(Field("isLineable", &DravikSettings::IsLineable),
                   Field("wsHostname", &DravikSettings::WebSocketHostname),
                   Field("wsPort", &DravikSettings::WebSocketPort), Field("port", &DravikSettings::Port),
                   Field("hostnameOrAddress", &DravikSettings::HostnameOrAddress),
                   Field("useCachedLine", &DravikSettings::UseCachedLine),
                   Field("isIssueTracker", &DravikSettings::IsIssueTracker),
                   Field("issueReportInterval", &DravikSettings::IssueReportInterval),
                   Field("lineType", &DravikSettings::LineType, NullSkipped),
                   Field("remoteResourceHostOrIPs", &DravikSettings::RemoteResourceHostOrIPs, NullSkipped),
                   Field("builtInDomains", &DravikSettings::BuiltInDomains, NullSkipped),
                   Field("backupBuiltDomain", &DravikSettings::BackupBuiltDomain, NullSkipped),
                   Field("httpDnsServer", &DravikSettings::HttpDnsServer, NullSkipped),
                   Field("firstBossApiServers", &DravikSettings::FirstBossApiServers, NullSkipped),
                   Field("firstBossApiPort", &DravikSettings::FirstBossApiPort, NullSkipped),
                   Field("secondBossApiServers", &DravikSettings::SecondBossApiServers, NullSkipped),
                   Field("secondBossApiPort", &DravikSettings::SecondBossApiPort, NullSkipped),
                   Field("rejectedLineIp", &DravikSettings::RejectedLineIp, NullSkipped),
                   Field("certificateAuthority", &DravikSettings::CertificateAuthority, NullSkipped),
                   Field("referenceAddress", &DravikSettings::ReferenceAddress, NullSkipped),
                   Field("ipInfo", &DravikSettings::IpInfo, NullSkipped),
                   Field("reportApiServer", &DravikSettings::ReportApiServer, NullSkipped)));
  }
};
